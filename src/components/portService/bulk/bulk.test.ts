/*
 * Checks which bulk operations may share a truck, how the port's codes number them, and what a
 * filled form sends as bookings. Short texts such as "J M" go through trip(), which makes an
 * operation from a direction and a place code; the rules then look that code up in the places
 * listed here. The later cases cover truck data, booking again and plate numbers. Nothing is
 * changed between cases, so their order doesn't matter.
 */
import type { Operation } from './booking'
import type { BulkAppointment, ClaimedEntrust } from '@/orlet/api/portService'
import type { Vehicle } from '@/orlet/api/vehicle'
import { expect, it } from 'vitest'
import { bookAgain, bookingBody, isBookable, newBooking, operationOf, readAttribute, truckOf, truckOfVehicle } from './booking'
import { combinationName, conflictOf, joining, needsConfirmation } from './combination'

/**
 * Settings travel as JSON text in remarks, which stays undefined without them. The list below has
 * both 1 and '1' because placeHas compares as text and must accept either. The remarks of X are no
 * JSON, and the rows with X expect it to count as a place without marks.
 */
const place = (value: string, settings?: object) => ({ value, label: value, remarks: settings && JSON.stringify(settings) })
/** M takes several tickets, P one, W is a wing port; the port files 2200 as one. */
const places = [place('M', { multiple: 1 }), place('M2', { multiple: '1' }), place('P'), place('W', { wingPort: '1', multiple: 1 }), { ...place('X'), remarks: '坐标待补' }, place('2200', { wingPort: 1 })]

/** "J M" brings cargo to M. */
function trip(text: string, entrustNo = text): Operation {
  // An empty text leaves direction, place and entrust number empty, which stands for an operation
  // without an entrust. The same text twice gives the same entrust number, as in the row "S W"
  // with "S W".
  const [jsflag = '', zyplaceCode = ''] = text.split(' ')
  return { ...operationOf({ id: `id of ${entrustNo}`, entrustNo, jsflag, zyplaceCode } as ClaimedEntrust), bulkWeight: '12' }
}

// The order of the checks decides the note: a repeated entrust comes before wing ports, and the
// candidate's wing port before that of the present one. A direction other than J or S makes no
// pair, so "Z P" fits without a note.
it.each([
  ['J M', 'S P', true, '当前作业类型为双重'],
  ['S X', 'J P', true, '当前作业类型为双重'],
  ['S M', 'S M2', true, '当前作业类型为多票'],
  ['J M', 'J M2', true, '当前作业类型为多票'],
  ['S M', 'S P', false, '不符合多票'],
  ['J X', 'J M', false, '不符合多票'],
  ['S W', 'J M', false, '不可同时选择主港区和两翼港区委托'],
  ['S M', 'J W', false, '两翼港区只能存在一个委托'],
  ['S W', 'J W', false, '不可同时选择主港区和两翼港区委托'],
  ['S W', 'S W', false, '不可以重复选择委托'],
  ['Z P', 'S M', true, undefined],
])('%s joins %s: %s, %s', (candidate, present, fits, note) => {
  expect(joining(trip(candidate), trip(present), places)).toEqual({ fits, note })
})

// The name comes from the directions alone, so "J M" with "J P" is still called 多票 while the
// conflict tells that P takes only one. A missing entrust holds the conflict back until all are
// chosen.
it.each([
  [['S M'], '单趟', undefined, true],
  [['J M'], '单趟', undefined, false],
  [['S W'], '单趟', undefined, false],
  [['J M', 'S P'], '双重', undefined, true],
  [['S M', 'S M2'], '多票', undefined, true],
  [['J M', 'J P'], '多票', '不符合双重或多票', false],
  [['J M', 'S W'], '双重', '两翼港区只能存在一个委托', false],
  [['J M', ''], undefined, undefined, false],
  [[''], undefined, undefined, false],
])('%j is %s; conflict: %s; confirmed by a company: %s', (texts, name, conflict, isConfirmed) => {
  const trips = texts.map(text => trip(text))
  expect([combinationName(trips) || undefined, conflictOf(trips, places), needsConfirmation(trips, places)]).toEqual([name, conflict, isConfirmed])
})

/**
 * In a double trip J is number 1 wherever it stands, and the bulk type follows the place of number
 * 1. For "S P" with "J 2200" the numbers are 2 and 1, and 2200 makes the bulk type 2 for both.
 */
function taskOf(texts: string[]) {
  return bookingBody({ ...newBooking(), operations: texts.map(text => trip(text)) }, '', places)
    .map(({ taskType, bulkType, taskNum }) => `${taskType} ${bulkType} ${taskNum}`)
}

/** Task type, bulk type and number, as the port files them. */
it.each([
  [['S M'], ['0 0 1']],
  [['S 2200'], ['0 2 1']],
  [['S P', 'J M'], ['1 1 2', '1 1 1']],
  [['S P', 'J 2200'], ['1 2 2', '1 2 1']],
  [['S M', 'S M2'], ['2 4 1', '2 4 2']],
  [['J M', 'J M2'], ['2 3 1', '2 3 2']],
  // The assistant may hear of more than two.
  [['J M', 'J M2', 'S P'], ['1 1 1', '1 1 1', '1 1 2']],
])('files %j as %j', (texts, codes) => expect(taskOf(texts)).toEqual(codes))

it('sends a booking for each operation, with what belongs to it', () => {
  const truck = truckOf({ vehicleId: '7', vehicle: '津C70315', vehicleAttribute: '3' })
  const form = { ...newBooking(), ...truck, truck, confirmCompCode: '2005', confirmCompName: '北港', operations: [trip('S M'), trip('J P')] }
  const [first] = bookingBody(form, '3轴-载货汽车-25.5吨', places)
  expect(first).toMatchObject({ vehicleId: '7', axleNum: 3, vehicleLoadWeight: 25, bulkPalletId: 'id of S M', entrustNo: 'S M', bulkWeight: '12', bulkAmount: null, trailerPlate: null, remark: null, confirmCompCode: '2005', applySource: 'UNI' })
  expect(Object.keys(first!).filter(key => ['truck', 'hasCard', 'operations', 'id'].includes(key))).toEqual([])
  // Only an S operation outside the wing ports needs a confirming company, so the one still in the
  // form must not be sent with "J M" alone.
  expect(bookingBody({ ...form, operations: [trip('J M')] }, '', places)[0]).toMatchObject({ confirmCompCode: null, confirmCompName: null })
  expect(readAttribute('6轴-铰接列车-49吨')).toEqual({ axleNum: 6, vehicleLoadWeight: 49 })
})

it('leaves nothing of the former truck, and books again by the claim', () => {
  const former = truckOf({ vehicleId: '7', vehicle: '津C1', trailerPlate: '津1挂', transportPermitNo: '9', driverCertNo: '1' })
  const next = { ...former, ...truckOf({ vehicle: '津C2' }) }
  // Spreading a new truck over the old one clears it only if truckOf returns every key, also those
  // it wasn't given.
  expect(Object.values(next).filter(Boolean)).toEqual(['津C2'])
  // The operation takes its id from palletMainId, not from the appointment's own 97. Numbers
  // become the texts that the form holds, and null an empty one.
  const { operations } = bookAgain({ id: '97', palletMainId: 7001, entrustNo: 'WT1', bulkWeight: 18.5 as unknown, bulkAmount: null } as BulkAppointment)
  expect(operations).toEqual([expect.objectContaining({ id: '7001', entrustNo: 'WT1', bulkWeight: '18.5', bulkAmount: '' })])
})

it('takes from a vehicle\'s freight part what its top level leaves empty', () => {
  const freight = { driverCertNo: '120116', vehicleAttribute: '6', contacts: '旧' }
  const vehicle = { id: '7', vehicle: '津C1', contacts: '刘师傅', driverCertNo: undefined, vehicleAttribute: null, vehicleFreightVO: freight } as unknown as Vehicle
  expect(truckOfVehicle(vehicle)).toMatchObject({ vehicleId: '7', vehicle: '津C1', contacts: '刘师傅', driverCertNo: '120116', vehicleAttribute: '6' })
})

// The colour takes part in the decision: 津C12345 fails with 5 but passes with 2, even with spaces
// around it.
it.each([
  ['澜汐A12345', '5', true],
  ['津C12345', '5', false],
  ['A12345', '5', false],
  [' 津C12345 ', '2', true],
  ['津AD12345', '3', true],
  ['津A12345A', '4', true],
  ['津12345', '1', false],
  ['中A12345', '1', false],
])('takes the plate "%s" of colour %s: %s', (plate, color, passes) => expect(isBookable(plate, color)).toBe(passes))
