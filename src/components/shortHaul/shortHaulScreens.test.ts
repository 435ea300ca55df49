/*
 * Drives the screens for completing a trip, entering a waybill and picking cargo as a signed-in
 * driver. The screens are started once, and each test begins on the home page after a new sign-in.
 * The first two tests end by looking at the sandbox's `trips`, which shows what was really sent.
 * Nothing here resets those records, so a trip that one test completes or adds is still there for
 * the next.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { navigateTo, reLaunch } from '@/orlet/platform/pageStack'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { boxNumber, orders, transfers, trips } from '../../../sandbox/data/shortHaul'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { answer, find, openField, screen, see, startApp, tap, tapText, type, valueOf } from '../../../sandbox/testScreen'

const completion = '/pages/shortHaul/dispatch/completeOrder'
const entry = '/pages/shortHaul/dispatch/entered'
const picker = (name: string) => `/pages/shortHaul/components/${name}`

beforeAll(() => startApp(homePage, completion, entry, ...['selectOrders', 'selectVehicle', 'selectCtnNo', 'selectCargo'].map(picker)), 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(({ username }) => username === 'driver')!))
})
/**
 * Reads a field by its form key. It gives undefined while the field is not on the page, so that a
 * wait can go on polling it.
 */
const fieldText = (key: string) => screen().querySelector<HTMLInputElement>(`[data-field=${key}] :is(input, textarea)`)?.value

it('completes a trip with one box and sends nothing of a second one', async () => {
  const trip = trips.find(({ waybillStatus }) => waybillStatus === '3')!
  // One box is stated, yet leftovers of a second are passed along: `X` and `0` would both break
  // the rules of `boxRows`.
  navigateTo(completion, {}, { waybillNo: trip.waybillNo, ctnNum: 1, ctnno1: 'TB512', ctnno2: 'X', weight2: '0' })
  await see('运抵时间')
  await new Promise(resolve => setTimeout(resolve, 50))
  // The order's own number would pass, however it looks.
  type('请输入箱号1', 'TB51')
  await vi.waitFor(() => expect(valueOf('请输入箱号1')).toBe('TB51'), 15_000)
  tap('确认完成')
  await see('箱号格式错误，应为四位大写字母加七位数字')
  // Still under way: a failed check has to stop the form before the trip is changed.
  expect(trip.waybillStatus).toBe('3')
  type('请输入箱号1', boxNumber(7))
  await vi.waitFor(() => expect(valueOf('请输入箱号1')).toBe(boxNumber(7)), 15_000)
  tap('确认完成')
  await answer('确定')
  await vi.waitFor(() => expect(trip).toMatchObject({ waybillStatus: '5', ctnNo1: boxNumber(7), ctnNo2: '', weight2: null }), 15_000)
})

it('enters a waybill with nothing of the order or the truck that was chosen before, and without a fleet where the gateway tells none', async () => {
  // `useEntry` takes a refusal for the answer that there is no fleet, so the waybill can still be
  // sent.
  planFailure({ path: '/getFleet', kind: 'refuse', times: 9 })
  // Without `endEntrust` no transfers are looked up, and with a single cargo line `useEntry`
  // chooses it by itself, so the test need not.
  const [first, second] = orders.filter(({ status, endEntrust, orderCargos }) => ['1', '2'].includes(status) && endEntrust && orderCargos.length === 1)
  navigateTo(entry, { from: 'dispatch' })
  await openField('truck')
  await tapText('津C60518')
  planFailure({ path: '/getOrderCargoByUniqueCode', kind: 'slow', delay: 300 })
  await openField('order')
  await tapText(first!.blno)
  // The truck was chosen first, and its boxes are offered all the same.
  await vi.waitFor(() => find('选择箱号1').click(), 15_000)
  await tapText(transfers[0]!.ctnNo)
  // One tap fills both places: the box on the same waybill goes into the empty second one.
  await vi.waitFor(() => expect([fieldText('ctnNo1'), fieldText('ctnNo2')]).toEqual([transfers[0]!.ctnNo, transfers[1]!.ctnNo]), 15_000)
  // Sixteen characters keep the moment down to its minutes, such as "2026-07-01 08:10".
  expect(fieldText('receiveTime')).toBe(transfers[0]!.gateInTime.slice(0, 16))

  await openField('order')
  await tapText(second!.blno)
  // Both numbers came from a transfer, so the new order empties them.
  await vi.waitFor(() => expect([fieldText('ctnNo1'), fieldText('ctnNo2')]).toEqual(['', '']), 15_000)
  // Longer than the 300 ms planned above, so a late cargo answer has had time to arrive before the
  // form is sent.
  await new Promise(resolve => setTimeout(resolve, 400))
  type('请输入箱号1', boxNumber(9))
  await vi.waitFor(() => expect(fieldText('ctnNo1')).toBe(boxNumber(9)), 15_000)
  tap('提交')
  await answer('确定')
  await vi.waitFor(() => expect(trips[0]).toMatchObject({ uniqueCode: second!.uniqueCode, truckno: '津C60518', ctnNo1: boxNumber(9), ctnNo2: '' }), 15_000)
})

it('finds cargo by what stands in its title, however it is typed', async () => {
  navigateTo(picker('selectCargo'), {}, [{ id: '1', ctnType: '20GP', ctnNum: 1 }, { id: '2', ctnType: '40HQ', ctnNum: 3 }])
  await see('20GP 1')
  // Lower case on purpose: the title is made of type and count, "40HQ 3", and has to be found
  // regardless of case.
  type('搜索货物信息', '40hq 3')
  await vi.waitFor(() => expect([...screen().querySelectorAll('.picker__row strong')].map(title => title.textContent)).toEqual(['40HQ 3']), 15_000)
})
