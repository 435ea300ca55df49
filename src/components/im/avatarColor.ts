/*
 * Draws a random colour for an account, then finds it again in memory or, failing that, in
 * storage.
 */
import { storage } from '@/orlet/platform/storage'

const colors = ['#60CFA7', '#53C3F3', '#537FF4', '#854FE2', '#BE65D9', '#E9749D', '#F9B751']
const known = new Map<string, string>()

/** Drawn once for each account, and kept on the phone. */
export function colorOf(account: string) {
  const key = `__yx_avatar_color_${account}__`
  let color = known.get(key) ?? storage.get(key)
  // A stored colour that the list no longer holds is drawn anew.
  if (!color || !colors.includes(color)) {
    color = colors[Math.floor(Math.random() * colors.length)]!
    storage.set(key, color)
  }
  known.set(key, color)
  return color
}
