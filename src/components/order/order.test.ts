/*
 * Checks the wording of orders: route stops, prices, line names, and the kinds and sizes of
 * attached files. Routes are tried both as a single line and as a parent with children, since both
 * shapes must read alike.
 */
import type { FeeLine, WaybillTab } from '@/orlet/api/order'
import { expect, it } from 'vitest'
import { modeName } from '@/components/trade/words'
import { bytesToSize, kindOf } from './attachments'
import { feeRows, lineText, segmentsOf, stopsOf, totalText } from './order'

const start = { startCountryName: '中国', startAreaName: '天津', startName: '北港', businessType: 'L' }
const end = { endCountryName: '中国', endAreaName: '西安' }

it('reads the lines of a route however it comes', () => {
  // The rail line lacks a startName, so its stop is expected without a trailing dash.
  const road = { ...start, ...end, endName: '货场' }
  const rail = { ...start, startName: undefined, businessType: 'T' }
  expect(segmentsOf([road])).toEqual([road])
  expect(stopsOf([road])).toEqual([{ place: '中国-天津-北港', mode: 'L' }, { place: '中国-西安-货场' }])
  // The lines come from the parent's children, but the last stop is read from the parent's own
  // end.
  expect(segmentsOf([{ ...end, children: [road, rail] }])).toEqual([road, rail])
  expect(stopsOf([{ ...end, children: [road, rail] }]).map(({ place }) => place)).toEqual(['中国-天津-北港', '中国-天津', '中国-西安'])
  for (const none of [undefined, null, []])
    expect(stopsOf(none)).toEqual([])
})

it('says the same of an open price everywhere', () => {
  // The open price must be recognised as a number and as text.
  for (const open of [-1, '-1'])
    expect([totalText(open, 'USD'), feeRows({ unitPriceTake: open } as FeeLine).at(-1)!.value]).toEqual(['以实际承运为准', '以实际承运为准'])
  // Amounts are in fen, so 150000 reads 1,500.00. Zero is a real price, unlike -1.
  expect([totalText(150000, 'USD'), totalText(0, 'USD'), totalText(5, 'EUR')]).toEqual(['$\xA01,500.00', '$\xA00.00', '0.05\xA0EUR'])
})

it('names places abroad by their country', () => {
  // The start lies in CN and goes by its area; the end lies in KR and goes by its country, not its
  // area.
  const line = { businessType: 'A', startCountryCode: 'CN', startCountryName: '中国', startAreaName: '天津', endCountryCode: 'KR', endCountryName: '韩国', endAreaName: '松岬' } as WaybillTab
  expect(lineText(line)).toBe('空运运输(天津->韩国)')
  // A code without a name comes back as it is.
  expect(modeName('Z')).toBe('Z')
})

it('knows files by their endings, and their size in words', () => {
  expect(['REPORT.PDF', '清单.tar.gz', '箱号.jpeg', 'README'].map(kindOf)).toEqual(['pdf', 'zip', 'image', 'other'])
  // 500 stays below 1024 and keeps the unit B; 0 has its own answer without decimals.
  expect([0, 500, 1536, 30 * 1024 ** 2].map(bytesToSize)).toEqual(['0 B', '500.00 B', '1.50 KB', '30.00 MB'])
})
