/*
 * Plans routes between two places and turns a chosen one into an order. A search resolves both
 * ends to known places, picks the transport modes by whether an end lies abroad, and builds an
 * alternating list of nodes and lines. Distances are estimated from coordinates, and days and
 * prices follow from them. An ordered route goes into the shared orders, where the order routes
 * take over.
 */
import type { Hono } from 'hono'
import type { Route, RouteLeg, RouteOffer, RoutePlace } from '../../src/orlet/api/goods'
import type { Place } from '../data/places'
import { accountOf, dayFromNow, idOf, ok, refuse } from '../core'
import { orders } from '../data/orders'
import { places } from '../data/places'

function fee(feeCategoryName: string, feeName: string, unitPriceTake: number, taxPoints: number, unitName = '箱') {
  return { feeCategoryName, feeName, unitPriceTake, unitName, currencyCode: 'CNY', currencyName: '人民币（元）', taxPoints }
}

const vessels = ['望澜之星', '云帆明珠', '雁归号']

/** Who carries the goods on a leg, and for how much. */
function offersOf(mode: string, distance: number): RouteOffer[] {
  const offer = { tpType: mode === 'L' ? 'DOOR' : 'CY', cargoType: 'C', businessType: mode }
  if (mode === 'L')
    return [{ ...offer, vehicleName: '集装箱半挂车', vehicleCode: 'H03', vehicleLength: 13.75, priceDetails: [fee('运输', '公路运费', Math.round(distance * 650), 9), fee('港杂', '提箱费', 10000, -1)] }]
  if (mode === 'T')
    return [{ ...offer, scheduleDate: '每周二、五', trainType: '集装箱班列', priceDetails: [fee('运输', '铁路运费', Math.round(distance * 320), 9)] }]
  // Later ships are cheaper. For 1000 km the first sails in 4 days as 026E for 180000, the second
  // in 7 days as 027E for 160000, and the third in 10 days as 028E with -1 in place of a price.
  return vessels.map((vessel, at) => ({
    ...offer,
    vessel,
    shipName: vessel,
    voyage: `0${26 + at}E`,
    shipDate: dayFromNow(4 + at * 3).slice(0, 10),
    // The last ship carries one type of box only, and names its price on request.
    ctnType: at === 2 ? '40HQ' : '',
    priceDetails: [fee('运输', '海运费', at === 2 ? -1 : Math.round(distance * 180) - at * 20000, 0), fee('港杂', '装卸包干费', 98000, 6)],
  }))
}

const kilometresPerDay: Record<string, number> = { L: 700, T: 450, W: 400 }

function leg(mode: string, from: RoutePlace, to: RoutePlace): RouteLeg {
  // Straight-line estimate at 111 km per degree, with longitude shortened by 0.8. Points 3 degrees
  // of latitude and 5 of longitude apart give hypot(3, 4) * 111 = 555. Points so close that this
  // rounds to 0 count as 20, which keeps days and price above zero.
  const distances = Math.round(Math.hypot(from.point!.lat - to.point!.lat, (from.point!.lon - to.point!.lon) * 0.8) * 111) || 20
  const offers = offersOf(mode, distances)
  // Adds up the first offer alone. A negative price stands for none and counts as 0. By road, 555
  // km give 360750 + 10000 = 370750.
  const showPrice = offers[0]!.priceDetails!.reduce((sum, { unitPriceTake }) => sum + Math.max(0, Number(unitPriceTake)), 0)
  // Begun days count in full: 555 km take 1 day by road and 2 by rail.
  return { businessTypeEnum: mode, days: Math.ceil(distances / kilometresPerDay[mode]!), distances, showPrice, skuMain: { showPrice }, useSku: true, skuTransportDetailAndPriceVos: offers }
}

const stop = ({ name, ...place }: Place): RoutePlace => ({ nodeName: name, ...place })

/**
 * Needs one mode fewer than stops. Modes L, W with three stops give node, line, node, line, node;
 * the last stop has no mode at its index and so adds no line.
 */
function routeBy(modes: string[], stops: RoutePlace[]): Route {
  return stops.flatMap((nodeData, at): Route => [
    { type: 'node', nodeData },
    ...at < modes.length ? [{ type: 'line' as const, lineData: leg(modes[at]!, nodeData, stops[at + 1]!) }] : [],
  ])
}

/** An end of a search as a place; unknown ones lie near the port. */
function endOf(side: 'start' | 'end', query: Record<string, string>): RoutePlace {
  const read = (field: string) => query[side + field] ?? ''
  const names = [read('AreaName'), read('Name'), read('Addr')].join()
  // Takes the first place whose area code matches or whose name occurs in the sent texts, then the
  // first in the same country, then the first of all. The order of places therefore matters.
  const known = places.find(({ name, areaCode }) => areaCode === read('AreaCode') || names.includes(name)) ?? places.find(({ countryCode }) => countryCode === read('CountryCode')) ?? places[0]!
  // Sent values replace those of the known place, but its area code stays. A longitude that is
  // missing, 0 or not a number spreads to nothing, and the known point remains.
  return {
    ...stop(known),
    nodeName: read('Name') || known.name,
    ...read('Addr') && { address: read('Addr') },
    ...Number(read('Lon')) && { point: { lon: Number(read('Lon')), lat: Number(read('Lat')) } },
  }
}

export default (app: Hono) => {
  app.post('/sku/pathPlanningLog', c => c.json(ok()))
  app.get('/sku/PathSearch', (c) => {
    const query = c.req.query()
    const [start, end] = [endOf('start', query), endOf('end', query)]
    const harbour = stop(places[0]!)
    const isAbroad = end.countryCode !== 'CN' || start.countryCode !== 'CN'
    // Compares the resolved places, so two addresses in one area give an empty list.
    if (start.areaCode === end.areaCode)
      return c.json(ok([]))
    if (!isAbroad)
      return c.json(ok([routeBy(['L'], [start, end]), routeBy(['T'], [start, end])]))
    const viaHarbour = [start, harbour, end]
    // One end is the harbour itself, so a single sea leg is enough. Both ends cannot be, since
    // equal areas have returned above.
    if ([start, end].some(({ areaCode }) => areaCode === harbour.areaCode))
      return c.json(ok([routeBy(['W'], [start, end])]))
    // The modes are written for goods leaving China. For a start abroad they are reversed, so L, W
    // becomes W, L and the sea leg comes first.
    return c.json(ok([['L', 'W'], ['T', 'W']].map(modes => routeBy(start.countryCode === 'CN' ? modes : modes.toReversed(), viaHarbour))))
  })

  app.post('/order/orderMain/routePlanOrder', async (c) => {
    const { lineList, cargoDTO, cargoType, remark } = await c.req.json()
    const account = accountOf(c)
    if (!account)
      return c.json(refuse('请先登录'))
    // Refuses a missing list and an empty one, because the lines below read its first and last
    // entries.
    if (!lineList?.length)
      return c.json(refuse('订单缺少运输路线'))
    const [{ startCountryName, startAreaName, startAddr, endCountryName, endAreaName, endAddr }] = lineList
    // At least one route plan order must exist. It supplies what the request lacks, such as the
    // seller and isRoutePlan, which brings the new order into the buyer's route plan list.
    const sample = orders.find(({ isRoutePlan }) => isRoutePlan)!
    // Ends are named by the part after the last dash, so "A-B" gives B, and an empty area falls
    // back to the country. Mode and picture follow the last line of the route.
    orders.unshift({
      ...sample,
      orderId: `DD${idOf().slice(-9)}`,
      orderTransportId: `YS${idOf().slice(-9)}`,
      createAccountId: account.accountId,
      createAccountName: account.accountName,
      status: 1,
      confirmStatus: 2,
      statusRemark: '待报价',
      platformIntervene: 0,
      createTime: dayFromNow(0),
      businessType: lineList.at(-1).businessType,
      cargoType,
      remark,
      startCountryName,
      startAreaName,
      startAddress: startAddr,
      endCountryName,
      endAreaName,
      endAddress: endAddr,
      skuName: `${startAreaName.split('-').at(-1) || startCountryName}—${endAreaName.split('-').at(-1) || endCountryName} 路径规划`,
      skuImageUrl: `/admin/picture/${({ L: 'truck-0', T: 'train-2' } as Record<string, string>)[lineList.at(-1).businessType] ?? 'ship-1'}`,
      totalPrice: -1,
      orderTransportCargoVO: cargoDTO,
      log: [{ logName: '下单', updateTime: dayFromNow(0), updateAccountName: account.accountName, remark: '' }],
    })
    return c.json(ok())
  })
}
