/*
 * Exercises the short-haul helpers without opening a screen. The text of a dispatch code is read
 * back through the scan parser, transfers are paired and dated, and box rows are run through the
 * form's own check. The fixtures are shared between the cases and only read by them.
 */
import type { DispatchCode, ShortHaulOrderDetail, TransferWaybill } from '@/orlet/api/shortHaul'
import { expect, it } from 'vitest'
import { readScanPayload } from '@/components/scan/scanPayload'
import { failedCheck } from '@/orlet/config/formRules'
import { boxRows } from './boxes'
import { dispatchCodeText } from './dispatchCode'
import { arrivalOf, pairOf } from './transfers'

/**
 * Numbers count up from HCXU4120317, so `box(1)` is HCXU4120318 and keeps the form of four letters
 * and seven digits.
 */
const box = (at: number) => ({ ctnno: `HCXU${4120317 + at}`, seal: 'S1' })
function orderOf(boxes: number): ShortHaulOrderDetail {
  return {
    id: '71',
    orderId: 'DD1',
    status: '1',
    startName: '白鹭湾场站',
    endName: '望澜码头',
    orderCargos: [{ id: '1893745520118046721', ctnType: '40HQ', ctnNum: boxes, ctnOwner: 'BHL', ctnList: Array.from({ length: boxes }, (_, at) => box(at)) }],
  }
}
const code = { id: '73', status: 0, effectiveDate: '2020-01-01 00:00:00', expiringDate: '2099-01-01 00:00:00' } as DispatchCode

// At 24 bytes or so a box, 200 of them pass the limit by far, so the text is written again without
// `ctnList`; `ctnNum` still tells how many there are. The `seal` of a box is left out either way.
it.each([[2, [box(0), box(1)].map(({ ctnno }) => ({ ctnno }))], [200, undefined]])('writes a code for %i boxes that a driver\'s scan takes an order by', (boxes, ctnList) => {
  const text = dispatchCodeText(orderOf(boxes), code)
  expect(new TextEncoder().encode(text).length).toBeLessThan(800)
  expect(readScanPayload(text)).toEqual({ page: '/pages/shortHaul/takeOrders', params: { rawData: text } })
  expect(JSON.parse(text)).toMatchObject({ orderId: 'DD1', id: '73', orderShortHaulId: '71', cargo: [{ id: '1893745520118046721', ctnNum: boxes }] })
  expect(JSON.parse(text).cargo[0].ctnList).toEqual(ctnList)
})

const transfer = (waybillNo: string | undefined, ctnNo: string, gateInTime = '', gateOutTime = '') => ({ waybillNo, ctnNo, ctnType: '20GP', gateInTime, gateOutTime }) as TransferWaybill
const day = (time: string) => `2026-07-01 ${time}:00`
/**
 * The cases below pick by index, so the order counts: A is the first row of W although B came
 * earlier.
 */
const transfers = [transfer('W', 'A', day('08:10'), day('09:00')), transfer('W', 'B', day('07:00')), transfer('V', 'C', day('07:55'), day('08:30')), transfer('', 'D'), transfer(undefined, 'E', day('06:00'))]

// C is alone on V, and D has an empty waybill number, which pairs with nothing.
it.each([[0, 'B'], [1, 'A'], [2, undefined], [3, undefined]])('pairs the boxes of one transfer: %i', (at, pair) => {
  expect(pairOf(transfers, transfers[at]!)?.ctnNo).toBe(pair)
})

// Only a waybill's first row counts: W gives 08:10 from A, not 07:00 from B. An undefined number
// does not match E, which has none either.
it.each([[['W', 'V'], day('07:55')], [['W', undefined], day('08:10')], [[undefined, undefined], undefined]])('takes the first time at a gate for the arrival: %j', (numbers, arrival) => {
  expect(arrivalOf(transfers, numbers)).toBe(arrival)
})

it.each([
  ['', '', '请填写箱号1'],
  ['HCXU4120325', '', '箱号重复'],
  ['HCXU412031', '', '箱号格式错误，应为四位大写字母加七位数字'],
  ['HCXU4120317', '0', '箱1重量必须为正数'],
  ['HCXU4120317', '24.5', undefined],
])('checks box %s of %s tonnes', (ctnNo1, weight1, message) => {
  const rows = boxRows(1, { isRequired: true, other: () => 'HCXU4120325' }).filter(row => 'key' in row)
  const values: Record<string, string> = { ctnNo1, weight1 }
  // Messages are sought in row order, so a fault in the number is told before one in the weight.
  expect(rows.map(({ key, rule }) => failedCheck(rule, values[key])).find(Boolean)).toBe(message)
})
