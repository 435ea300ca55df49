/*
 * Checks the rules of transport.ts without mounting a screen: which step a waybill's state offers,
 * which messages an unfinished cargo line raises, and what an added container takes over from the
 * first. The cases share one waybill and spread it to vary its status, so it stays as declared.
 * Expected messages stand in the order of the fields, so moving a field in lineFields can fail a
 * case here.
 */
import type { Transport } from './transport'
import type { Waybill } from '@/orlet/api/waybill'
import { expect, it } from 'vitest'
import { failedCheck } from '@/orlet/config/formRules'
import { endSelect, endShipSelect, lineFields, nextLine, nextTransport, startSelect, startShipSelect, valuesOf } from './transport'

/**
 * The weight of 0 is on purpose: valuesOf has to turn it into empty text, while 24.5 becomes
 * '24.5'.
 */
const waybill = { waybillNo: 'YD1', cargoType: 'C', waybillCargoList: [{ id: '7', goodName: '瓷砖', ctnType: '20GP', ctnno: 'TJLU3060214', weight: 0, loadingWeight: 24.5 }] } as Waybill

it('offers the step that the waybill\'s own state allows', () => {
  const stepOf = (waybillStatus: number | string, byWater: boolean) => nextTransport({ ...waybill, waybillStatus }, byWater)
  expect([1, 2, '3', 5].map(status => stepOf(status, false))).toEqual([undefined, startSelect, endSelect, undefined])
  expect([2, 3, 5].map(status => stepOf(status, true))).toEqual([startShipSelect, endShipSelect, undefined])
  expect(nextTransport({ ...waybill, waybillStatus: 5, checkStatus: '2' }, true)).toMatchObject({ title: '重新上传', send: endShipSelect.send })
})

/** The messages of one line, in the order of the screen. */
function problems(transport: Transport, isBox: boolean, line: object, at = 0) {
  // A hidden field is skipped, as nobody could fill it in: by road the box owner and, at the
  // start, the seal raise nothing. A field without `visible` counts as shown.
  return lineFields(transport, isBox, at, []).flatMap(field => 'key' in field && (field.visible?.(line as never) ?? true) ? failedCheck(field.rule, (line as never)[field.key]) ?? [] : [])
}

it.each([
  ['starts by road with nothing but a photo', startSelect, true, {}, []],
  ['starts by water with a whole box number', startShipSelect, true, { ctnno: 'TJLU306021' }, ['箱号格式错误']],
  ['starts bulk by water without a box', startShipSelect, false, {}, []],
  ['ends by road with all of a box', endSelect, true, {}, ['请填写箱号', '请填写铅封号', '请填写装车重量', '请填写卸车重量', '请填写货物重量']],
  ['ends by water with the weights that it asks for', endShipSelect, true, { ctnno: 'TJLU3060214', seal: 'A1' }, ['请填写装船重量', '请填写卸船重量', '请填写货物重量']],
  ['takes no weight below 0', endSelect, false, { loadingWeight: '-1', unloadingWeight: '0', weight: '3' }, ['装车重量不能小于0']],
] as const)('%s', (_, transport, isBox, line, messages) => {
  expect(problems(transport, isBox, line)).toEqual(messages)
})

// The last argument puts the line at index 1. Only the line at index 0 must have its weights when
// the cargo is bulk.
it('asks for the weights of bulk once', () => {
  expect(problems(endShipSelect, false, {}, 1)).toEqual([])
})

it('adds a container as a new one', () => {
  const { lines } = valuesOf(waybill)
  expect(lines[0]).toMatchObject({ id: '7', loadingWeight: '24.5', weight: '' })
  expect(nextLine(startSelect, lines)).toMatchObject({ id: '', ctnno: '', goodName: '瓷砖', ctnType: '20GP', loadingWeight: '24.5' })
  expect(nextLine(endSelect, lines)).toMatchObject({ id: '', ctnno: '', ctnType: '20GP', loadingWeight: '' })
  expect(nextLine(endShipSelect, lines)).toMatchObject({ id: '', ctnType: '', goodName: '' })
})
