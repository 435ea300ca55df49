/*
 * Checks which rows each terminal asks for, which message stops a wrong operation, and what is
 * sent in the end. rowsOf builds the form rows of one operation, and problem runs their rules in
 * row order up to the first message. The remaining cases follow earlier appointments and
 * short-haul waybills into a new booking.
 */
import type { Operation } from '@/orlet/api/portService'
import { expect, it } from 'vitest'
import { ofTruck } from '@/components/portService/truck'
import { failedCheck } from '@/orlet/config/formRules'
import { bookAgain, bookingBody, operationOfWaybill, placeOfWaybill } from './booking'
import { operationBody, operationFields, operationsOf } from './operations'

/**
 * Later values win, so more can also replace the defaults, such as a ctnNum of 2.
 */
const operation = (zyType?: string, more: Partial<Operation> = {}): Operation => ({ zyType, ctnNum: 1, ctnNo1: '', ctnNo2: '', ...more })

/**
 * The own operation must be the same object as in all: sharedRules tells the others apart by
 * identity, and a copy would count as its own twin.
 */
function rowsOf(zyplace: string, own: Operation, { all = [own], discount = '' } = {}) {
  // Box titles have no key and no rule, so they are left out.
  return operationFields(own, { zyplace, all, discount, boxTypes: [], chooseType: async () => {} }).filter(row => 'key' in row)
}

/** The first thing that keeps an operation from being booked. */
function problem(zyplace: string, own: Operation, context?: { all?: Operation[], discount?: string }) {
  // Gives the first message in the order of the rows, or undefined when all pass. A case must
  // therefore satisfy the rows above the one it is about.
  return rowsOf(zyplace, own, context).map(({ key, rule }) => failedCheck(rule, own[key])).find(Boolean)
}

/** What every terminal asks for: type and number of boxes. A star marks what can't stay empty. */
it.each([
  ['PSA', '01', 1, 'entrustNo* verCode ctnNo1'],
  ['PSA', '03', 1, 'ctnNo1* ctnType1* ctnWeight1* ctnTrade1*'],
  ['PSA', '04', 2, 'entrustNo* verCode ctnNo1* ctnNo2* ctnOwn2'],
  ['XDF', '03', 2, 'ctnNo1* ctnType1* ctnWeight1* ctnTrade1* ctnNo2* ctnType2* ctnWeight2* ctnTrade2* ctnOwn2'],
  ['LYGKY', '01', 1, 'entrustNo* ctnNo1* ctnType1*'],
  ['LYGKY', '02', 1, 'entrustNo* ctnNo1 ctnType1'],
  ['LYGKY', '03', 2, 'entrustNo* ctnNo1* ctnType1* ctnWeight1* ctnNo2* ctnType2* ctnWeight2*'],
  ['LYGDT', '02', 1, 'entrustNo* verCode ctnNo1 ctnType1'],
  ['LYGDT', '04', 1, 'entrustNo verCode ctnNo1* ctnType1* ctnWeight1'],
  ['C_YYYQ', '01', 1, 'billno markFoodBox ctnNo1 ctnType1'],
  ['C_YYYQ', '02', 1, 'entrustNo billno markFoodBox ctnNo1 ctnType1'],
  ['C_DONGH', '03', 1, 'billno ctnNo1* ctnType1* ctnWeight1*'],
  ['C_DONGH', '04', 2, 'entrustNo* billno ctnNo1* ctnType1* ctnNo2* ctnType2*'],
  ['XYT', '03', 2, 'entrustNo* ctnNo1 ctnType1 ctnNo2 ctnType2'],
  ['KXZX', '02', 1, 'entrustNo* ctnNo1 ctnType1'],
  ['KXZX', '04', 1, 'entrustNo* ctnNo1* ctnType1*'],
  ['XSL', '02', 1, 'ctnNo1 ctnType1'],
  ['XSL', '04', 1, 'ctnNo1* ctnType1*'],
])('%s asks for operation %s with %i box(es): %s', (zyplace, zyType, ctnNum, asked) => {
  const rows = rowsOf(zyplace, operation(zyType, { ctnNum })).map(({ key, required }) => key + (required ? '*' : ''))
  // Type and number of boxes are asked for everywhere, so the table leaves them out.
  expect(rows.filter(row => !/^(?:zyType|ctnNum)/.test(row)).join(' ')).toBe(asked)
})

// The row exists only with discount '1' at a terminal whose billno is 'discount'. PSA has no such
// row, so nothing is missing there, and discount '2' asks for nothing at XSL. The hyphen in BL-1
// breaks the pattern of letters and digits.
it('wants the bill of lading together with the port\'s discount, where the terminal gives it', () => {
  const own = operation('02', { entrustNo: 'WT1' })
  expect(problem('LYGKY', own, { discount: '1' })).toBe('请填写提单号')
  expect(problem('XSL', { ...own, billno: 'BL-1' }, { discount: '1' })).toBe('请输入正确的提单号')
  expect(problem('XSL', own, { discount: '2' })).toBeUndefined()
  expect(problem('PSA', own, { discount: '1' })).toBeUndefined()
})

const box = 'HCXU4120317'
// Each row checks its first operation against all. Two boxes and one more in the same direction
// make 3, over the limit of 2. An entrust number may not repeat even across directions. XYT needs
// no box number, but once one is given its type is required. KXZX offers only 02 and 04, so 01
// gets the same message as no type at all.
it.each<[string, string, Operation[]]>([
  ['只能选择两提两进', 'XSL', [operation('01'), operation('01', { entrustNo: 'A' }), operation('02')]],
  ['不能存在相同作业类型的作业', 'XSL', [operation('01'), operation('01')]],
  ['最多只能有两个箱子', 'XSL', [operation('01', { ctnNum: 2 }), operation('02')]],
  ['委托号重复', 'XYT', [operation('01', { entrustNo: 'A' }), operation('03', { entrustNo: 'A' })]],
  ['请输入正确的委托号', 'XYT', [operation('01', { entrustNo: 'A-1' })]],
  ['箱号重复', 'XSL', [operation('01', { ctnNo1: box }), operation('03', { ctnNo1: box })]],
  ['箱号重复', 'XSL', [operation('01', { ctnNum: 2, ctnNo1: box, ctnNo2: box })]],
  ['请输入正确箱号', 'XSL', [operation('01', { ctnNo1: `箱${box}` })]],
  ['请选择箱号1箱型', 'XYT', [operation('03', { entrustNo: 'A', ctnNo1: box })]],
  ['请输入大于0的整数', 'LYGDT', [operation('03', { ctnNo1: box, ctnType1: '20GP', ctnWeight1: '0220' })]],
  ['请选择作业类型', 'KXZX', [operation('01', { entrustNo: 'A' })]],
])('refuses operations that don\'t go together: %s', (message, zyplace, all) => {
  expect(problem(zyplace, all[0]!, { all })).toBe(message)
})

it('neither sends a second box that is no longer shown nor lets it stand in the way', () => {
  // With ctnNum 1 the second box is only left over from before.
  const single = operation('01', { ctnNo1: '', ctnNo2: box, ctnType2: '20GP', ctnOwn2: '1', verCode: undefined })
  // The second number is blanked and its other data dropped. Undefined values go too, but empty
  // texts stay.
  expect(operationBody(single)).toEqual({ zyType: '01', ctnNum: 1, ctnNo1: '', ctnNo2: '' })
  const other = operation('03', { ctnNo1: box, ctnType1: '20GP' })
  // boxesOf reads the second number only when ctnNum is 2, so the leftover one doesn't count as a
  // repeat.
  expect(problem('XSL', other, { all: [single, other] })).toBeUndefined()
})

const line = (zyType: string, entrustNo: string | undefined, ctnNo: string) => ({ id: '9', zyType, entrustNo, ctnNo, ctnType: '20GP', amount: 60, receipt: '已受理' })

it('books again by entrust and type, without what belonged to the earlier appointment', () => {
  // Boxes with the same type and entrust form one operation: C and D both have 02 and WT1 and
  // become one with two boxes. Type 99 is none of the four known ones and is dropped.
  const operations = operationsOf([line('01', undefined, 'A'), line('04', undefined, 'B'), line('02', 'WT1', 'C'), line('02', 'WT1', 'D'), line('99', 'WT2', 'E')], 'XSL')
  expect(operations.map(({ zyType, ctnNum, ctnNo1, ctnNo2 }) => [zyType, ctnNum, ctnNo1, ctnNo2])).toEqual([['01', 1, 'A', ''], ['04', 1, 'B', ''], ['02', 2, 'C', 'D']])
  // id, amount and receipt belong to the old appointment and must not reach the new one.
  expect(Object.keys(operationBody(operations[2]!)).sort()).toEqual(['ctnNo1', 'ctnNo2', 'ctnNum', 'ctnType1', 'ctnType2', 'entrustNo', 'zyType'])

  const truck = { vehicleId: '7', vehicle: '津C1', plateColorCode: '2', plateColorName: '黄色', contacts: '刘师傅', contactPhone: '1' }
  // PSA asks for box type and weight only with 03, so 20GP and 2200 of this 02 box are not taken
  // over. The numeric glyhType 2 becomes text, and only with '2' does the country stay.
  const again = bookAgain({ ...truck, id: '1', appointNo: 'J1', status: '03', zyplace: 'PSA', zyTypeList: '', createUserName: '', createTime: '', glyhType: 2, glyhCountry: 'KZ', detailVOList: [{ ...line('02', 'WT1', 'C'), ctnWeight: '2200' }] })
  expect(bookingBody(again)).toEqual({
    ...truck,
    zyplace: 'PSA',
    glyhType: '2',
    glyhCountry: 'KZ',
    axleNum: null,
    applySource: 'MALL-APP',
    appointContainerDetails: [{ zyType: '02', entrustNo: 'WT1', ctnNum: 1, ctnNo1: 'C', ctnNo2: '' }],
  })
})

it('leaves nothing of the former truck', () => {
  const former = ofTruck({ id: '7', vehicle: '津C1', plateColorCode: '2', plateColorName: '黄色', contacts: '刘师傅', contactPhone: '1' })
  // ofTruck has to return every key, or the spread would keep the former driver's contacts.
  expect({ ...former, ...ofTruck({ vehicle: '津C2' }) }).toEqual({ vehicleId: undefined, vehicle: '津C2', plateColorCode: '', plateColorName: '', contacts: '', contactPhone: '' })
})

it.each([
  ['start', 'E', '02', 'WTS', 'P9'],
  ['start', 'F', '01', 'WTS', 'P9'],
  ['end', 'E', '04', 'WTE', 'P9'],
  ['end', 'F', '03', 'WTE', ''],
] as const)('books the %s of a short haul with a box that is %s as %s', (selectedLocation, isLoaded, zyType, entrustNo, bookingCode) => {
  // A ctnNum of '0' parses to 0 and falls back to 1 box. The weight is given here to show that it
  // isn't carried over.
  const waybill = { waybillNo: 'D1', startCode: 'A', endCode: 'B', startEntrust: 'WTS', endEntrust: 'WTE', ctnNum: '0', ctnType: '20GP', weight1: '24.5', selectedLocation, isLoaded, bookingCode }
  // Without a booking code the place is that of the chosen end, here endCode B.
  expect(placeOfWaybill(waybill)).toBe(bookingCode || 'B')
  expect(operationOfWaybill(waybill)).toEqual({ zyType, entrustNo, ctnNum: 1, ctnNo1: '', ctnType1: '20GP', ctnNo2: '', ctnType2: '20GP' })
})
