/*
 * Plays conversations through understand, one server reply at a time, with the sandbox answering
 * the lookups of trucks and entrusts. The function keeps nothing between calls: each test hands
 * the reservation it got back into the next call, and a forgotten hand-over would start from
 * nothing. Failures are planned just before the call they are meant for. The last test covers
 * cleanQuestion alone.
 */
import type { Reservation, Stated } from './reservation'
import type { ExtractionReply } from '@/orlet/api/aiChat'
import { beforeEach, expect, it } from 'vitest'
import { storage } from '@/orlet/platform/storage'
import { planFailure } from '../../../sandbox/failures'
import { cleanQuestion, understand } from './reservation'

/**
 * Shared by the tests, which works because understand builds a new reservation instead of changing
 * the one it is given.
 */
const nothing: Reservation = { stated: {}, entrusts: [] }
/**
 * By default the server believes itself complete; a test overrides only what it is about.
 */
function reply(type: string, fields: Stated, more: Partial<ExtractionReply> = {}): ExtractionReply {
  return { success: true, session_id: 's', reservation_type: type, fields, missing_fields: [], is_complete: true, next_question: '请核对', ...more }
}

/** The fleet, whose trucks and entrusts stand in the sandbox. */
beforeEach(() => storage.set('token', `Bearer 1002.${Date.now() + 60_000}.2002`))

/**
 * Names the plate under truckno, one of the two keys that are read for it.
 */
const box = (truckno: string) => reply('CONTAINER', { zyplace: 'PSA', truckno })

// The reply holds nothing but place and plate, so contact and trailer can only come from the
// record.
it('takes the truck from the account\'s records, with the person whom these name', async () => {
  const [known, answer] = await understand(nothing, box('津C88301'), '津C88301')
  expect(known.truck).toMatchObject({ vehicleId: '7301', vehicle: '津C88301', contacts: '刘师傅', trailerPlate: '津7301挂' })
  expect(answer).toMatchObject({ isComplete: true, content: '请核对' })
})

// The correcting text holds both plates, and the server's truckno decides between them. The failed
// lookup must clear the first truck, or the old one would be booked.
it('looks every corrected plate up: one that is not registered leaves no truck, however often it is repeated', async () => {
  const [first] = await understand(nothing, box('津C88301'), '津C88301')
  const [second, answer] = await understand(first, box('津B88888'), '车牌从津C88301改成津B88888')
  expect(second.truck).toBeUndefined()
  expect(answer).toEqual({ content: '车辆 津B88888 尚未在系统中注册。请选择：', suggestions: [{ text: '去车辆维护', action: 'go_vehicle_maintenance' }] })
  // The text names no plate, but as no truck is held, the stated one is looked up again and fails
  // again.
  const [, again] = await understand(second, box('津B88888'), '提交')
  expect(again.isComplete).toBeFalsy()
  const [third] = await understand(second, box('津AD20617'), '津ad20617')
  expect(third.truck?.vehicleId).toBe('7302')
})

// The gateway also finds 津C88301 for 津C8830, so only an exact match may count. A dropped request
// says nothing about the truck and must not be reported as an unregistered one.
it('does not take a part of a plate for the whole, nor a lost answer for an unknown truck', async () => {
  const [part, unknown] = await understand(nothing, box('津C8830'), '')
  expect([part.truck, unknown.content]).toEqual([undefined, '车辆 津C8830 尚未在系统中注册。请选择：'])
  planFailure({ path: '/vehicleInfo/page', kind: 'drop' })
  const [, lost] = await understand(nothing, box('津C88301'), '')
  expect(lost).toEqual({ content: '网络异常，请稍后重试' })
})

// Completeness is overruled while the truck is lacking: the question is the client's own, and the
// suggestions are the fleet's plates.
it('asks on where the server believes itself complete without a truck', async () => {
  const [, answer] = await understand(nothing, reply('CONTAINER', { zyplace: 'PSA' }), '北港')
  expect(answer).toMatchObject({ isComplete: false, content: '请提供车牌号' })
  expect(answer.suggestions).toEqual([{ text: '津C88301' }, { text: '津AD20617' }])
})

// Each part that may be null is null here. The truck already held must stay without another
// lookup.
it('goes on where the server has nothing to say', async () => {
  const nothingSaid = { fields: null, missing_fields: null, next_question: null, suggestions: null } as const
  const [known] = await understand(nothing, box('津C88301'), '')
  const [next, answer] = await understand(known, { ...box(''), ...nothingSaid, is_complete: false }, '嗯')
  expect([next, answer]).toEqual([known, { content: '', isComplete: false, suggestions: [] }])
  // Without a reservation type the reply is not merged at all, and the missing question still
  // becomes an empty text.
  expect((await understand(known, { ...box(''), ...nothingSaid, reservation_type: undefined }, '嗯'))[1].content).toBe('')
})

// The new type starts from an empty reservation, so neither the truck nor the place of the
// container visit is left.
it('forgets what belonged to another kind of visit', async () => {
  const [first] = await understand(nothing, box('津C88301'), '')
  const [second] = await understand(first, reply('OTHER', { zyplaceCode: 'B_ORE' }, { is_complete: false, missing_fields: ['vehicle'] }), '其他预约')
  expect(second).toEqual({ type: 'OTHER', stated: { zyplaceCode: 'B_ORE' }, entrusts: [] })
})

// The user's pick changes company but not the stated code, which stays 1. Hearing 1 again is
// therefore no change and 9 is kept, whereas 2 differs and takes over.
it('takes the confirming company that was named, and keeps the one that the user picked since', async () => {
  const named = (confirmCompCode: string) => reply('SPECIAL', { confirmCompCode, confirmCompName: `码头${confirmCompCode}` }, { is_complete: false })
  const [first] = await understand(nothing, named('1'), '')
  expect(first.company).toEqual({ confirmCompCode: '1', confirmCompName: '码头1' })
  const picked = { confirmCompCode: '9', confirmCompName: '码头9' }
  const [second] = await understand({ ...first, company: picked }, named('1'), '')
  expect(second.company).toEqual(picked)
  const [third] = await understand(second, named('2'), '')
  expect(third.company?.confirmCompCode).toBe('2')
})

// The plate is said only once, in the first reply; the later ones rely on the truck already held.
it('looks every corrected entrust up, and keeps the quantity that was stated for each', async () => {
  const truck = { truckno: '津C70315' }
  const [first] = await understand(nothing, reply('BULK', { ...truck, entrustNo: 'WT8011', bulkWeight: '30' }), '')
  expect(first.entrusts).toMatchObject([{ id: '7002', bulkWeight: '30', balance: { leftWeight: expect.any(Number) } }])

  // The weight goes from 30 to 35 while WT8012 is the one named, so 35 belongs to it and WT8011
  // keeps its 30.
  const [second] = await understand(first, reply('BULK', { entrustNo: 'WT8012', entrustList: [{ entrustNo: 'WT8011' }, { entrustNo: 'WT8012' }], bulkWeight: '35' }), '')
  expect(second.entrusts.map(({ id, bulkWeight }) => [id, bulkWeight])).toEqual([['7002', '30'], ['7003', '35']])

  // The weight is the other one's, said again; then it is meant.
  const [pieces] = await understand(second, reply('BULK', { entrustNo: 'WT8011', bulkWeight: '35', bulkAmount: '5' }), '委托WT8011的预装件数改成5')
  // Before this, 35 was neither changed nor in the text, so only the pieces were taken. Now the
  // text contains 35, so WT8011 gets it, and its 5 pieces stay.
  const [same] = await understand(pieces, reply('BULK', { entrustNo: 'WT8011', bulkWeight: '35', bulkAmount: '5' }), '委托WT8011的预装重量改成35')
  expect([pieces, same].map(({ entrusts }) => entrusts.map(({ bulkWeight, bulkAmount }) => [bulkWeight, bulkAmount]))).toEqual([[['30', '5'], ['35', undefined]], [['35', '5'], ['35', undefined]]])

  // An unknown number without a list replaces the whole trip: WT8011 is gone, not joined.
  const [third] = await understand(first, reply('BULK', { entrustNo: 'WT8013' }), '')
  expect(third.entrusts.map(({ id }) => id)).toEqual(['7004'])

  // A failed lookup empties the trip, so that WT8011 can't be booked in place of the number that
  // was meant.
  const [fourth, answer] = await understand(first, reply('BULK', { entrustNo: 'WT0' }), '')
  expect([fourth.entrusts, answer]).toEqual([[], { content: '暂未查询到委托号 WT0，请重新输入' }])
})

// The balance is only for display, so losing it leaves the entrust found and the reservation
// complete.
it('books an entrust whose remaining tonnage nobody could tell', async () => {
  planFailure({ path: 'getConsignBalance', kind: 'drop' })
  const [known, answer] = await understand(nothing, reply('BULK', { truckno: '津C70315', entrustNo: 'WT8011' }), '')
  expect([known.entrusts[0]!.balance, answer.isComplete]).toEqual([undefined, true])
})

// Nested brackets go from the inside out. A half-width opening with a full-width closing is no
// pair and stays. Runs of spaces shrink to one, and four line breaks to two.
it.each([
  ['请提供车牌号（如：津C12345）', '请提供车牌号'],
  ['委托号（在单据（右上角）上）是？', '委托号是？'],
  ['半边(不成对）', '半边(不成对）'],
  ['一  二\n\n\n\n三 ', '一 二\n\n三'],
  [undefined, ''],
])('leaves the examples out of a question: %j', (question, shown) => {
  expect(cleanQuestion(question)).toBe(shown)
})
