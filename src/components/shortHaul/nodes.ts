import type { DictItem } from '@/orlet/store/dict'
import { readJson } from '@/orlet/platform/json'

/** Whether trucks book their visits to a place, and the code that the bookings know it under. */
export function bookingAt(nodes: DictItem[], name?: string) {
  const node = nodes.find(({ label }) => label === name)
  const settings = readJson<{ canBook?: number, bookingCode?: string } | null>(node?.remarks)
  return { isKnown: Boolean(node?.remarks), isBookable: settings?.canBook === 1, bookingCode: settings?.bookingCode ?? '' }
}
