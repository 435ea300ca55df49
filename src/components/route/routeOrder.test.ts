/*
 * Checks how a route, the searched ends and the form become one order, and that chosen offers are
 * kept apart by who asked. `place` and `leg` build the nodes and lines that alternate in a route.
 * `order` fills in defaults that a case can override, and `linesOf` goes straight to the lines of
 * the result.
 */
import type { RouteOrderForm } from './routeOrder'
import type { Route, RouteOffer } from '@/orlet/api/goods'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import { buildPathQuery } from '@/orlet/api/routeOption'
import { routeOrder } from './routeOrder'
import { useTakenOffers } from './useTakenOffers'

const place = (areaName: string) => ({ type: 'node', nodeData: { areaName, areaCode: '1', countryCode: 'CN', countryName: '中国', address: `${areaName}路1号`, point: { lat: 39, lon: 117.5 } } }) as const
const leg = (businessTypeEnum: string, ...offers: Partial<RouteOffer>[]) => ({ type: 'line', lineData: { businessTypeEnum, skuTransportDetailAndPriceVos: offers as RouteOffer[] } }) as const
/**
 * The expected price lists hold `own` too, so prices must be handed on whole and not rebuilt from
 * known fields.
 */
const fees = [{ feeName: '海运费', unitPriceTake: 12345, own: 'kept' }] as unknown as RouteOffer['priceDetails']
/**
 * The second departure is for "40HC" while the form asks for "20GP"; the first names no box type.
 * The cases about prices rest on this difference.
 */
const sea = leg('W', { tpType: 'CY', vessel: '海星', voyage: '01E', priceDetails: fees }, { tpType: 'CY', vessel: '海月', voyage: '02E', shipDate: '2026-08-01', ctnType: '40HC', priceDetails: fees })
const road = leg('L', { tpType: 'DOOR', vehicleName: '平板车', vehicleCode: 'P', vehicleLength: 13, priceDetails: fees })

const ends = buildPathQuery({ startCountryCode: 'CN', startAreaName: '洛阳', startAddress: '工厂', startCoordinate: '112,34', endCountryCode: 'US', endCountryName: '美国' })
const form: RouteOrderForm = { goodName: '轴承', totalWeight: '12.5', amount: '', packCode: '', packName: '', ctnType: '20GP', ctnNum: 2, planShippingDate: '2026-08-01', planArrivalDate: '', remark: '' }
const order = (route: Route, more: { chosen?: number[], cargoType?: string } = {}) => routeOrder({ route, ends, cargoType: 'C', orderSource: '1', ...more }, form)
const linesOf = (...args: Parameters<typeof order>) => order(...args)!.lineList as any[]

it('orders a direct route as one line between the searched places', () => {
  const { lineList, cargoDTO, ...head } = order([place('洛阳'), sea, place('洛杉矶')])!
  expect(head).toEqual({ planShippingDate: '2026-08-01', planArrivalDate: '', remark: '', orderSource: '1', cargoType: 'C' })
  expect(cargoDTO).toMatchObject({ goodName: '轴承', ctnNum: 2, hsCode: '' })
  expect(lineList).toHaveLength(1)
  // Both ends come from the search and not from the nodes: the start is "工厂", not "洛阳路1号". The
  // part for the other means of transport is still sent, with empty fields.
  expect(lineList[0]).toMatchObject({ startAddr: '工厂', endCountryName: '美国', pid: 0, seqencing: '', businessType: 'W', tpType: 'CY', priceList: fees, waterage: { vessel: '海星', voyage: '01E', blno: '' }, land: { vehicleName: '' } })
})

it('puts the legs of a route with transfers behind a line for the whole way', () => {
  // Two legs give three lines. The one for the whole way has the `pid` 0 and the type "M"; the
  // legs have an empty `pid` and count from 0.
  const [whole, first, second] = linesOf([place('洛阳'), road, place('天津'), sea, place('洛杉矶')])
  expect(whole).toMatchObject({ startAddr: '工厂', endCountryName: '美国', businessType: 'M', tpType: 'PUY', pid: 0, cargoType: 'C' })
  // A transfer takes its address from the node. Longitude goes first, so lat 39 and lon 117.5
  // become "117.5,39".
  expect(first).toMatchObject({ startAddr: '工厂', endAddr: '天津路1号', endCoordinate: '117.5,39', pid: '', seqencing: 0, land: { vehicleName: '平板车', vehicleLength: 13 } })
  expect(second).toMatchObject({ startAreaName: '天津', endCountryName: '美国', pid: '', seqencing: 1 })
})

it('takes the chosen departure, with its prices only where they are for this cargo', () => {
  const route: Route = [place('洛阳'), sea, place('洛杉矶')]
  // Offers count from 0, so 1 is the second departure. Its prices are for another box than the
  // form's, so the line keeps the ship but has no prices.
  expect(linesOf(route, { chosen: [1] })[0]).toMatchObject({ waterage: { vessel: '海月', shipDate: '2026-08-01' }, priceList: [] })
  // With the cargo type "S" the box type no longer matters, and the same departure keeps its
  // prices.
  expect(linesOf(route, { chosen: [1], cargoType: 'S' })[0].priceList).toEqual(fees)
})

it('sends no boxes with bulk, also when they were entered for another order', () => {
  // The form still holds "20GP" and 2 here; both must be emptied on the way out.
  expect(order([place('洛阳'), sea, place('洛杉矶')], { cargoType: 'S' })!.cargoDTO).toMatchObject({ goodName: '轴承', ctnType: '', ctnNum: '' })
})

it.each<[string, Route]>([
  ['no route', []],
  ['a leg that nobody offers', [place('洛阳'), road, place('天津'), leg('W'), place('洛杉矶')]],
  ['a leg that leads nowhere', [place('洛阳'), road]],
])('makes no order of %s', (_, route) => {
  // One unusable leg is enough to give undefined for the whole order, rather than an order with a
  // gap.
  expect(order(route)).toBeUndefined()
})

it('leaves what an order from the search has taken out of the assistant\'s plan', async () => {
  const route = [place('洛阳'), sea, place('洛杉矶')]
  // Offer 1 is taken for leg 0 under "search". Under "assistant" the very same route object must
  // still stand at offer 0.
  useTakenOffers(route, 'search').take(0, 1)
  await nextTick()
  expect((['search', 'assistant'] as const).map(asked => useTakenOffers(route, asked).chosen.value)).toEqual([[1], [0]])
})
