/*
 * Checks the route search from form to question, and the figures shown for a found route. The
 * first tests change one search object step by step and compare what toQuery makes of it; the
 * others feed small tables of routes and fees to the functions that count and word them.
 */
import type { Route, RouteFee } from '@/orlet/api/goods'
import { expect, it } from 'vitest'
import { daysOf, endName, feePrice, feeTax, transfersOf } from './routes'
import { changeEnd, newSearch, placeOf, setPlace, toQuery } from './routeSearch'

const quay = { name: '三号库', province: '河南省', city: '洛阳市', district: '涧西区', address: '工业路 8 号', adcode: '410305', location: '112.4345,34.663' }
const korea = { endCountryCode: 'KR', endCountryName: '韩国' }
const node = { endName: '松岬', endNodeId: '521', endCoordinate: '129.07,35.17', endAddress: '3 号码头' }

it('asks for a way between two places in China', () => {
  const search = newSearch()
  setPlace(search, 'start', quay)
  setPlace(search, 'end', { ...quay, adcode: '120116', location: '117.8,38.9' })
  expect(toQuery(search)).toMatchObject({
    startAddr: '河南省洛阳市涧西区工业路 8 号三号库',
    startCoordinate: '112.4345,34.663',
    startLon: '112.4345',
    startLat: '34.663',
    startAreaCode: '410305',
    fromAbroad: false,
    toAbroad: false,
    endAreaCode: '120116',
    endNodeId: '',
    cargoTypeEnum: 'C',
  })
})

it('drops the coordinates of an address that was edited by hand', () => {
  const search = newSearch()
  setPlace(search, 'start', quay)
  // The text no longer equals the address built from the stored place, so placeOf rejects the
  // place and its coordinates and area code go out empty.
  search.startAddr += '东门'
  expect(placeOf(search, 'start')).toBeUndefined()
  expect(toQuery(search)).toMatchObject({ startCoordinate: '', startLon: '', startAreaCode: '' })
})

it('leads to a node abroad, and forgets it with its country', () => {
  const search = newSearch()
  setPlace(search, 'end', quay)
  changeEnd(search, korea)
  Object.assign(search, node)
  // The same country again is ignored. Were it not, the node assigned just before would be wiped
  // and the expectations below would fail.
  changeEnd(search, korea)
  const query = toQuery(search)
  // For an end abroad, endAddr carries the address of the node, and no area code is sent.
  expect(query).toMatchObject({ toAbroad: true, endNodeId: '521', endAddr: '3 号码头', endLon: '129.07', endAreaCode: '' })
  expect(endName(query, 'end')).toBe('韩国 松岬')
  // The quay is still stored under places, but endAddr is now empty and does not match it, so its
  // coordinates do not come back.
  changeEnd(search, { endCountryCode: 'CN', endCountryName: '中国' })
  expect(toQuery(search)).toMatchObject({ endNodeId: '', endAddr: '', endCoordinate: '' })
})

it.each([
  [[3], 0, 3],
  [[3, undefined, 2], 2, 5],
])('counts transfers and days of legs that take %j', (days, transfers, total) => {
  const stop = { type: 'node', nodeData: {} }
  // Builds stop, line, stop and so on, with one line for each entry. Three entries make three legs
  // and two transfers, and the missing number of days counts as 0, so 3 + 0 + 2 gives 5.
  const route = [stop, ...days.flatMap(days => [{ type: 'line', lineData: { days } }, stop])] as Route
  expect([transfersOf(route), daysOf(route)]).toEqual([transfers, total])
})

// Prices come in hundredths: 123450 reads as 1,234.50. A price or tax of -1 is a marker with its
// own words, as a number or as text, and an empty tax gives undefined.
it.each([
  [{ unitPriceTake: 123450, currencyCode: 'CNY', taxPoints: 9 }, '￥\xA01,234.50/趟', 9],
  [{ unitPriceTake: 150, currencyCode: 'EUR', taxPoints: '' }, '1.50\xA0EUR/趟', undefined],
  [{ unitPriceTake: '-1', currencyCode: 'CNY', taxPoints: '-1' }, '以实际承运为准', '免税'],
])('tells the price and the tax of %j', (fee, price, tax) => {
  const one = { unitName: '趟', ...fee } as RouteFee
  expect([feePrice(one), feeTax(one)]).toEqual([price, tax])
})
