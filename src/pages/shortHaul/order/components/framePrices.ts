import type { FramePrices } from '@/orlet/api/shortHaul'

/** What the fleet gets for a container, and what it pays the fleets below it. */
export const sizes = [
  { name: '20*1', take: 'smallTake', pay: 'smallPay' },
  { name: '20*2', take: 'doubleSmallTake', pay: 'doubleSmallPay' },
  { name: '40*1', take: 'bigTake', pay: 'bigPay' },
] as const
type Size = (typeof sizes)[number]

/** Prices as they are typed, in yuan: by `take`, and by `pay` with the level of the fleet. */
export type Prices = Record<string, string>
export const payKey = ({ pay }: Size, level: string) => `${pay} ${level}`

/** The size whose containers would be carried for nothing, if there is one. */
export function unpaidSize(prices: Prices, levels: string[], among: readonly Size[] = sizes) {
  return among.find(size => Number(prices[size.take]) > 0 && !levels.some(level => Number(prices[payKey(size, level)]) > 0))
}

export function pricesBody(prices: Prices, levels: string[]): FramePrices {
  const parts = sizes.map((size) => {
    const paid = levels.filter(level => prices[payKey(size, level)]).map(fleetLevel => ({ fleetLevel, price: Number(prices[payKey(size, fleetLevel)]) }))
    return { [size.take]: Number(prices[size.take]) || null, [size.pay]: paid.length ? JSON.stringify(paid) : null }
  })
  return Object.assign({}, ...parts)
}
