import type { Id } from '@/orlet/api/endpoint'
import type { Route, RouteLeg, RouteOffer, RoutePlace } from '@/orlet/api/goods'
import type { PathQuery } from '@/orlet/api/routeOption'

/** Where orders of planned routes are found. */
export const plannedOrders = '/pages/business/order/route_transport_list'

const endFields = ['CountryCode', 'CountryName', 'AreaCode', 'AreaName', 'Addr', 'Coordinate'] as const
type EndField = typeof endFields[number]
/** Where the search began and where it led: an order keeps to the user's own places. */
export type SearchedEnds = Pick<PathQuery, `${'start' | 'end'}${EndField}`>

/** What is entered for an order; nothing entered yet is an empty text. */
export interface RouteOrderForm {
  goodName: string
  /** Tonnes. */
  totalWeight: string
  amount: string
  packCode: string
  packName: string
  ctnType: string
  ctnNum: Id
  planShippingDate: string
  planArrivalDate: string
  remark: string
}

export function newRouteOrder(boxes: Partial<Pick<RouteOrderForm, 'ctnType' | 'ctnNum'>> = {}): RouteOrderForm {
  return { goodName: '', totalWeight: '', amount: '', packCode: '', packName: '', ctnType: '', ctnNum: '', planShippingDate: '', planArrivalDate: '', remark: '', ...boxes }
}

interface Ordered {
  route: Route
  ends: SearchedEnds
  /** "C" boxes, "S" bulk. */
  cargoType: string
  /** "0" from the search, "1" from the assistant. */
  orderSource: string
  /** The offer taken on each leg, the first one unless given. */
  chosen?: number[]
}

const blank = <Key extends string>(...keys: Key[]) => Object.fromEntries(keys.map(key => [key, ''])) as Record<Key, string>
const blankFee = () => blank('skuId', 'feeId', 'feeCategory', 'feeCategoryName', 'feeName', 'unitCode', 'unitName', 'unitPriceTake', 'unitPricePay', 'currencyName', 'currencyCode', 'remark', 'taxPoints')

/** The legs of a route in the order of travel, each with the places at its ends. */
export function legsOf(route: Route) {
  const placeAt = (at: number) => {
    const segment = route[at]
    return segment?.type === 'node' ? segment.nodeData : undefined
  }
  return route.flatMap((segment, at) => segment.type === 'line' ? [{ line: segment.lineData, from: placeAt(at - 1), to: placeAt(at + 1) }] : [])
}

/** An offer for one type of box has no price for the others. */
export function offerFits({ ctnType }: RouteOffer, cargoType: string, boxType: string) {
  return cargoType === 'S' || !ctnType || ctnType === boxType
}

function endAt(side: 'start' | 'end', { countryCode, countryName, areaCode, areaName, address, point }: RoutePlace) {
  return {
    [`${side}CountryCode`]: countryCode,
    [`${side}CountryName`]: countryName,
    [`${side}AreaCode`]: areaCode,
    [`${side}AreaName`]: areaName,
    [`${side}Addr`]: address ?? '',
    [`${side}Coordinate`]: point ? `${point.lon},${point.lat}` : '',
  }
}

function searchedEnd(side: 'start' | 'end', ends: SearchedEnds) {
  return Object.fromEntries(endFields.map(field => [`${side}${field}`, ends[`${side}${field}`]]))
}

/** What an order of this way makes, on whichever screen. */
export const madeOrder = (ends: SearchedEnds) => `route order ${[ends.startCountryCode, ends.startAreaCode, ends.endCountryCode, ends.endAreaCode]}`

/** The departure or the vehicle, as far as the offer names one. */
function transportOf({ businessTypeEnum: mode }: RouteLeg, offer: RouteOffer) {
  const { scheduleDate, trainType = '', vessel, voyage = '', shipDate = '', vehicleName, vehicleCode = '', vehicleLength = '' } = offer
  return {
    railway: { ...blank('scheduleDate', 'trainType'), ...mode === 'T' && scheduleDate && { scheduleDate, trainType } },
    waterage: {
      ...blank('ioFlag', 'tradeType', 'vessel', 'voyage', 'blno', 'shipDate', 'shipLength', 'dwt', 'minLoadage', 'draft'),
      ...(mode === 'W' || mode === 'R') && vessel && { vessel, voyage, shipDate },
    },
    land: { ...blank('vehicleCode', 'vehicleName', 'vehicleLength'), ...mode === 'L' && vehicleName && { vehicleCode, vehicleName, vehicleLength } },
  }
}

function pricesOf({ businessTypeEnum: mode }: RouteLeg, offer: RouteOffer, cargoType: string, boxType: string) {
  if (!['L', 'T', 'W', 'R'].includes(mode))
    return [blankFee()]
  return offerFits(offer, cargoType, boxType) ? offer.priceDetails ?? [] : []
}

/**
 * The order of a route as the gateway takes it: its one leg, or a line for the whole way with the
 * legs behind it. Nothing when there is no route, or a leg that nobody offers: an order with a
 * gap would be accepted, and the goods would be stranded.
 */
export function routeOrder({ route, ends, cargoType, orderSource, chosen = [] }: Ordered, form: RouteOrderForm) {
  const { planShippingDate, planArrivalDate, remark, ...cargo } = form
  const legs = legsOf(route)
  const isDirect = legs.length === 1
  const lines = legs.map(({ line, from, to }, at) => {
    const offer = line.skuTransportDetailAndPriceVos?.[chosen[at] ?? 0]
    return from && to && offer && {
      ...blank('skuId', 'prescription', 'startCode', 'startName', 'endCode', 'endName', 'siteId'),
      ...at === 0 ? searchedEnd('start', ends) : endAt('start', from),
      ...at === legs.length - 1 ? searchedEnd('end', ends) : endAt('end', to),
      pid: isDirect ? 0 : '',
      // The gateway's own spelling.
      seqencing: isDirect ? '' : at,
      businessType: line.businessTypeEnum,
      tpType: offer.tpType ?? '',
      cargoType: offer.cargoType ?? '',
      priceList: pricesOf(line, offer, cargoType, form.ctnType),
      ...transportOf(line, offer),
    }
  })
  if (!lines.length || !lines.every(Boolean))
    return
  const wholeWay = { ...searchedEnd('start', ends), ...searchedEnd('end', ends), businessType: 'M', tpType: 'PUY', pid: 0, cargoType }
  return {
    // An order from the search names the people and the sum, too: they are settled later.
    ...orderSource === '0' && blank('sendName', 'sendMobile', 'receiveName', 'receiveMobile', 'confirmStatus', 'totalPrice', 'currencyName', 'currencyCode'),
    planShippingDate,
    planArrivalDate,
    remark,
    orderSource,
    cargoType,
    lineList: isDirect ? lines : [wholeWay, ...lines],
    cargoDTO: { ...blank('cargoCode', 'cargoName', 'hsCode', 'mark', 'specialNote'), ...cargo, ...cargoType === 'S' && blank('ctnType', 'ctnNum') },
  }
}
