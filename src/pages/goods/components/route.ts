import type { Area } from '@/orlet/api/address'
import type { GoodsFilter } from '@/orlet/api/goods'

export const sides = ['start', 'end'] as const
export type Side = typeof sides[number]

/** A country, and within China an area: the levels from the province down. */
export interface RouteEnd {
  country?: { countryName: string, countryCode: string }
  area?: Pick<Area, 'areaName' | 'areaCode'>[]
}
export type RouteChoice = Record<Side, RouteEnd>

/** One end of the route as the gateway's search takes it: the smallest area that was chosen, and its level. */
export function placeOf({ country, area }: RouteEnd) {
  const areas = country?.countryCode === 'CN' ? area ?? [] : []
  return {
    code: areas.at(-1)?.areaCode ?? country?.countryCode ?? '',
    level: country ? areas.length : '',
    name: areas.map(({ areaName }) => areaName).join(' - ') || country?.countryName || '',
  }
}

export function filterBy(side: Side, end: RouteEnd = {}): GoodsFilter {
  const { code, level, name } = placeOf(end)
  return { [`${side}Code`]: code, [`${side}CodeLv`]: level, [`${side}Name`]: name }
}
