/*
 * Pins down what the schedule page searches for at first, and how the world map is turned to have
 * the Pacific in its middle. The map tests go from a single longitude through whole outlines to
 * the pins and lines of routes. The filter tests look at the form's own state as well as at the
 * query that toQuery makes of it.
 */
import type { MapRoute } from '@/orlet/api/route'
import type { Outlines } from '@/orlet/utils/mapFiles'
import { expect, it } from 'vitest'
import { areaName, filterOf, toQuery } from './schedule'
import { pinsOf, shifted, shiftOutlines } from './worldMap'

it.each([[120, -60], [-74, 106], [-30, 150], [-29.9, -209.9]])('draws the longitude %d at %d', (longitude, drawn) => {
  expect(shifted(longitude)).toBeCloseTo(drawn)
})

// The land from -60 to -10 straddles the cut at -30: its western part runs from 120 to 150, its
// eastern part from -210 to -190. The other two lie on one side of the cut and stay whole.
it('draws a land on both sides of the cut at both ends of the map', () => {
  const land = (...longitudes: number[]) => ({ type: 'Feature', properties: { name: '' }, geometry: { type: 'Polygon', coordinates: [longitudes.map(longitude => [longitude, 70])] } })
  const outlines = { type: 'FeatureCollection', features: [land(-60, -10), land(100, 110), land(-100, -90)] } as Outlines
  const drawn = shiftOutlines(outlines).features.map(({ geometry }) => (geometry.coordinates as number[][][][]).map(([ring]) => ring!.map(([longitude]) => longitude)))
  expect(drawn).toEqual([[[120, 150], [-210, -190]], [[-80, -70]], [[80, 90]]])
})

function route(businessType: string, [startNodeName, startCoordinate, startAreaCode = '1']: string[], [endNodeName, endCoordinate, endAreaCode = '1']: string[]) {
  return ({ businessType, startNodeName, startCoordinate, startAreaCode, endNodeName, endCoordinate, endAreaCode }) as MapRoute
}
const home = ['码头', '117,38', '120116']

// 雪见 at 140.1 instead of 140 counts as another node, so it appears again under T. The last route
// keeps the pin of 圣林 but draws no line, as "x" gives its start no longitude.
it('places each node once, and the home port in place of all that lie in its district', () => {
  const { home: homes, O, T, other, lines } = pinsOf([
    route('O', home, ['雪见', '140,36']),
    route('T', ['雪见', '140,36'], ['另一码头', '117.1,38.1', '120116']),
    route('T', ['雪见', '140.1,36'], ['草原', '77,43']),
    route('R', ['江汐', ''], ['松岬', '127,37']),
    route('O', ['坏', 'x,1'], ['圣林', '-46,-24']),
  ])
  expect(homes).toEqual([{ name: '澜汐港', value: [117.7932 - 180, 38.9846] }])
  expect([O, T, other].map(pins => pins.map(({ name }) => name))).toEqual([['雪见', '圣林'], ['雪见', '草原'], ['松岬']])
  expect(lines).toHaveLength(1)
})

it('begins with the exports of the home city, and asks for the whole world as no country', () => {
  expect(toQuery(filterOf())).toMatchObject({ startCountryCode: 'CN', startAreaCode: '120100', endCountryCode: '', endCountryName: '全球', ioFlag: 'O', tradeType: '1' })
  expect(filterOf(0)).toMatchObject({ startAreaCode: '', endAreaCode: '', endCountryCode: 'CN', ioFlag: '', tradeType: '0' })
  // Here the world still has its own code, because toQuery has not been applied.
  expect(filterOf(1)).toMatchObject({ startCountryCode: '全球', endAreaCode: '120100', ioFlag: 'I' })
})

it('leaves only the first "中国" out of a name', () => {
  expect(areaName('中国-天津市')).toBe('天津市')
  expect(areaName('中国中国城')).toBe('中国城')
})
