/*
 * Translates between the path search and the cards that show its results. One function flattens
 * the two ends and the search options into a query with defaults filled in; the other condenses a
 * found route into totals, map points and steps. The query travels on inside each shaped route,
 * next to the untouched source data, so a card still knows which search it came from. Names and
 * coordinates pass through small helpers that put up with missing nodes and points.
 */
import type { Id } from './endpoint'
import type { Route, RoutePlace } from './goods'
import { fenToYuan } from '../helper/money'

/**
 * With "start" this yields startAddress, startLocode and so on. Partial covers only the text
 * fields: longitude, latitude and node id must be given for both ends.
 */
type EndOf<Side extends string> = Partial<Record<
  `${Side}${'Address' | 'AreaCode' | 'CountryCode' | 'CountryName' | 'AreaName' | 'Coordinate' | 'Name' | 'Locode'}`,
  string
> & Record<`${Side}${'Lon' | 'Lat'}`, number> & Record<`${Side}NodeId`, Id>>

export type RouteParameters = EndOf<'start'> & EndOf<'end'> & {
  fromAbroad?: boolean
  toAbroad?: boolean
  strategy?: string
  cargoTypeEnum?: string
  ctnType?: string
  unExpectBusinessTypes?: string
  unExpectAccountIds?: string
  unExpectSkuIds?: string
}

/** The path search finds an end in China by its place, one abroad by its country and port. */
export function buildPathQuery(found: RouteParameters) {
  // Only the exact code "CN" counts as China, so an end without a country code is treated as
  // abroad and loses its coordinates. The flags fromAbroad and toAbroad play no part here and are
  // merely passed on.
  const fromChina = found.startCountryCode === 'CN'
  const toChina = found.endCountryCode === 'CN'
  // The ends are not mirror images: a start abroad keeps its node id, area code and name, while an
  // end abroad has them blanked.
  return {
    startLon: fromChina ? found.startLon : null,
    startLat: fromChina ? found.startLat : null,
    startAddr: found.startAddress || '',
    startNodeId: found.startNodeId || '',
    startAreaCode: found.startAreaCode || '',
    startCountryCode: found.startCountryCode || '',
    startCountryName: found.startCountryName || '',
    startAreaName: fromChina ? found.startAreaName : '',
    startCoordinate: fromChina ? found.startCoordinate : '',
    startName: found.startName || '',
    startLocode: found.startLocode || '',
    endLon: toChina ? found.endLon : null,
    endLat: toChina ? found.endLat : null,
    endAddr: found.endAddress || '',
    endNodeId: toChina ? found.endNodeId : null,
    endAreaCode: toChina ? found.endAreaCode : null,
    endCountryCode: found.endCountryCode || '',
    endCountryName: found.endCountryName || '',
    endAreaName: toChina ? found.endAreaName : '',
    endCoordinate: toChina ? found.endCoordinate : '',
    endName: toChina ? found.endName : '',
    endLocode: found.endLocode || '',
    fromAbroad: found.fromAbroad || false,
    toAbroad: found.toAbroad || false,
    strategy: found.strategy || 'DEFAULT',
    cargoTypeEnum: found.cargoTypeEnum || 'C',
    ctnType: found.ctnType || '',
    unExpectBusinessTypes: found.unExpectBusinessTypes || '',
    unExpectAccountIds: found.unExpectAccountIds || '',
    unExpectSkuIds: found.unExpectSkuIds || '',
  }
}

export type PathQuery = ReturnType<typeof buildPathQuery>

/**
 * shapeRoute fills in neither of these two fields, hence both are optional.
 */
export type RouteOption = ReturnType<typeof shapeRoute> & {
  /** The same for all that one search has found. */
  foundAt?: number
  /** How many the user has asked for. */
  boxes?: number
}

/**
 * An empty nodeName falls through as a missing one does; then the last part of the area name is
 * taken, so "A-B-C" gives "C".
 */
const nameOf = (node?: RoutePlace) => node?.nodeName || node?.areaName?.split('-').pop() || ''
const nameOrCountry = (node?: RoutePlace) => nameOf(node) || node?.countryName || ''
const placeOf = ({ point }: RoutePlace) => ({ latitude: point?.lat ?? 0, longitude: point?.lon ?? 0 })
/**
 * Number() comes before the addition because an id type may hold text: "2" and 3 must give 5, not
 * "23". Missing values count as 0.
 */
const sum = (values: (Id | undefined)[]) => values.reduce<number>((total, value) => total + Number(value ?? 0), 0)

/** What the assistant's cards show of one route that the path search found; costs in yuan. */
export function shapeRoute(sourceData: Route, id: number, processedParams: PathQuery) {
  const nodes = sourceData.flatMap(segment => segment.type === 'node' ? segment.nodeData : [])
  const lines = sourceData.flatMap(segment => segment.type === 'line' ? segment.lineData : [])
  // Rounding to two places hides floating-point remains, and the outer Number strips trailing
  // zeros: 1.5 and 2 days become "3.50", then "3.5天". A route without segments gives empty names
  // and "0天".
  return {
    id,
    origin: nodes[0]?.areaName || '',
    destination: nodes.at(-1)?.areaName || '',
    totalDuration: `${Number(sum(lines.map(line => line.days)).toFixed(2))}天`,
    totalCost: fenToYuan(sum(lines.map(line => line.skuMain?.showPrice))),
    mapPoints: nodes.map(node => ({ name: nameOrCountry(node), ...placeOf(node) })),
    steps: lines.map((line, index) => ({
      type: line.businessTypeEnum === 'W' ? 'sea' : 'land',
      from: nameOf(nodes[index]),
      to: nameOrCountry(nodes[index + 1]),
      duration: `${line.days ?? 0}天`,
      distance: line.distances == null ? 0 : Number(line.distances).toFixed(2),
      cost: line.showPrice == null ? 0 : fenToYuan(line.showPrice),
      businessType: line.businessTypeEnum || '',
      transportType: line.skuTransportDetailAndPriceVos?.[0]?.businessType || '',
    })),
    nodes: nodes.map(node => ({
      name: nameOf(node),
      areaName: node.areaName || '',
      countryName: node.countryName || '',
      coordinate: placeOf(node),
    })),
    sourceData,
    processedParams,
  }
}
