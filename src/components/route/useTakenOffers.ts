import type { Route } from '@/orlet/api/goods'
import { computed, reactive } from 'vue'
import { useDraft } from '@/orlet/hooks/useDraft'
import { drafts } from '@/orlet/platform/drafts'
import { legsOf } from './routeOrder'

/** The assistant's orders let nobody change a truck: one that was taken in an order from the search is not theirs. */
type Asked = 'search' | 'assistant'
const nameOf = (asked: Asked) => `taken offers of the ${asked}`

/**
 * The position of the offer taken on each leg, the first one to begin with. It stays as long as what is entered for
 * the order, which would otherwise go to another ship at another price. A route found anew may list its offers in
 * another order: the very same one is taken, or the first.
 */
export function useTakenOffers(route: Route, asked: Asked) {
  const legs = legsOf(route).map(({ line }) => line.skuTransportDetailAndPriceVos?.map(offer => JSON.stringify(offer)) ?? [])
  const taken = reactive<Record<number, string>>({})
  useDraft(() => taken, { name: nameOf(asked) })
  return {
    chosen: computed(() => legs.map((offers, leg) => Math.max(0, offers.indexOf(taken[leg] ?? '')))),
    take: (leg: number, offer: number) => taken[leg] = legs[leg]![offer]!,
  }
}

export const forgetTakenOffers = (asked: Asked) => drafts.forget(nameOf(asked))
