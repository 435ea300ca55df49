import type { RouteQuery } from './routeSearch'
import type { Route, RouteFee } from '@/orlet/api/goods'
import { legsOf } from '@/components/route/routeOrder'
import { unitPriceText } from '@/components/trade/words'
import { newSearch, toQuery } from './routeSearch'

/** What is handed on from a result: the route, and the search that found it. */
export interface FoundRoute {
  route: Route
  search: RouteQuery
}

/** For a screen that was opened without a search. */
export const nothingFound: FoundRoute = { route: [], search: toQuery(newSearch()) }

export const transfersOf = (route: Route) => legsOf(route).length - 1
export const daysOf = (route: Route) => legsOf(route).reduce((sum, { line }) => sum + (Number(line.days) || 0), 0)

/** An end of the search in a list: the address in China, country and node abroad. */
export function endName(search: RouteQuery, side: 'start' | 'end') {
  const { [`${side}CountryCode`]: country, [`${side}Addr`]: address, [`${side}CountryName`]: countryName, [`${side}Name`]: name } = search as Record<string, unknown>
  return String(country === 'CN' ? address : `${countryName} ${name}`)
}

export const feePrice = ({ unitPriceTake, unitName, currencyCode }: RouteFee) => unitPriceText(unitPriceTake, currencyCode, unitName)

/** Nothing where no rate was stated. */
export function feeTax({ taxPoints }: RouteFee) {
  return Number(taxPoints) === -1 ? '免税' : taxPoints || undefined
}
