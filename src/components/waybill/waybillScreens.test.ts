/*
 * Drives whole screens of the app against the sandbox: each test signs a user in, opens a page,
 * taps and types as that user would, and then checks the text on the screen or the sandbox's own
 * waybills. The app starts once and is taken back to the home page before each test. The waybills
 * array is shared and changed in place, so the tests look for a row by its state where they can.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { navigateTo, reLaunch, topPage } from '@/orlet/platform/pageStack'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { waybills } from '../../../sandbox/data/waybills'
import { planFailure } from '../../../sandbox/failures'
import { answer, find, screen, see, startApp, tap, type } from '../../../sandbox/testScreen'

const dispatch = '/pages/business/workOrder/assign_order'
const shipList = '/pages/driver/shipIndex'
const detail = '/pages/business/wayBill/detail_waybill'

/**
 * The name has to be among the sandbox's users; the `!` hides a wrong one from the type checker.
 */
const signIn = (name: string) => useUserStore().signIn(issueToken(users.find(user => user.username === name)!))
const button = (name: string) => vi.waitFor(() => find(name), 15_000)
async function agree(question: string) {
  await see(question)
  await answer('确定')
}
/**
 * The expect inside makes waitFor try again until the row is there, since the list arrives after
 * the page does. The name is matched as a part of the row's text.
 */
async function tick(name: string) {
  const row = await vi.waitFor(() => {
    const found = [...screen().querySelectorAll<HTMLElement>('[role=checkbox]')].find(one => one.textContent?.includes(name))
    expect(found, name).toBeTruthy()
    return found!
  }, 15_000)
  row.click()
}

beforeAll(() => startApp(homePage, dispatch, shipList, detail), 60_000)
// Just the page is reset here; waybills that one test has added or changed stay for the next.
beforeEach(() => reLaunch(homePage))

it('keeps who was ticked last, also on another page, and dispatches no more than is left', async () => {
  await signIn('fleet')
  navigateTo(dispatch, { id: 'GD202630003' })
  await tick('陈师傅')
  // The second tick leads to the warning that one driver is the limit. The later tick on the next
  // page has to win, which the saved waybill shows at the end: its driver is 冯师傅.
  await tick('刘师傅')
  tap('下一步')
  await see('仅能选择一名司机')
  ;(await button('下一页')).click()
  await tick('冯师傅')
  ;(await button('上一页')).click()
  await see('陈师傅')
  tap('下一步')
  tap('下一步')
  await see('计划数量必须小于剩余数量90')
  // One amount for each rule: nothing typed, zero, and 90.5 where 90 is left. Exactly 90 is then
  // accepted.
  for (const [amount, message] of [['', '请输入发货总重量'], ['0', '计划吨数必须大于0'], ['90.5', '计划吨数不能大于剩余数量']] as const) {
    type('请输入发货总重量', amount)
    tap('派单')
    await vi.waitFor(() => expect(screen().querySelector('.van-field__error-message')?.textContent).toBe(message), 15_000)
  }
  type('请输入发货总重量', '90')
  tap('派单')
  await agree('确认派单？')
  await see('恭喜您，派单成功！')
  // A dispatched waybill is expected at the front of the list.
  expect(waybills[0]).toMatchObject({ workOrderId: 'GD202630003', driver: '冯师傅', totalWeight: '90' })
  await vi.waitFor(() => expect(topPage.value?.path).toBe(homePage), 15_000)
})

it('dispatches also while nobody knows what is left', async () => {
  await signIn('fleet')
  // With this request refused the amount left is unknown, so there is no upper limit to compare
  // with and 5 has to go through.
  planFailure({ path: '/getWaybillLeaveAmount', kind: 'refuse' })
  navigateTo(dispatch, { id: 'GD202630003' })
  await tick('陈师傅')
  tap('下一步')
  tap('下一步')
  await button('请输入发货总重量')
  type('请输入发货总重量', '5')
  tap('派单')
  await agree('确认派单？')
  await see('恭喜您，派单成功！')
})

it.each(['refuse', 'odd'] as const)('has audited nothing until the gateway says so (%s)', async (kind) => {
  await signIn('shipper')
  const waybill = waybills.find(({ businessType, checkStatus }) => businessType === 'L' && checkStatus === 1)!
  navigateTo(detail, { no: String(waybill.waybillNo) })
  const audit = await button('审核')
  // Planned after the button has appeared and before it is clicked, so that the failure meets the
  // audit itself.
  planFailure({ path: '/waybillAudit', kind, msg: '运单正在处理' })
  audit.click()
  await agree('确认审核？')
  await see('运单正在处理')
  // Both the message and the stored status count: a screen that announced success too early would
  // fail here even with the waybill unchanged.
  expect(document.body.textContent).not.toContain('审核成功')
  expect(waybill.checkStatus).toBe(1)
})

it('finds a ship owner\'s waybill beyond the rows that have loaded', async () => {
  await signIn('shipowner')
  const first = waybills.find(({ businessType, waybillStatus }) => businessType === 'W' && waybillStatus === 1)!
  // 120 copies with numbers of their own, from YD-late-0 to YD-late-119, so the last one lies
  // beyond what loads at first.
  waybills.push(...Array.from({ length: 120 }, (_, at) => ({ ...first, waybillNo: `YD-late-${at}`, waybillId: `late${at}` })))
  navigateTo(shipList)
  await see(String(first.waybillNo))
  // Proves that the row was not loaded yet; without this the search could pass by filtering what
  // is already on the screen.
  expect(screen().textContent).not.toContain('YD-late-119')
  type('搜索运单号', 'late-119')
  await see('YD-late-119')
  expect(screen().querySelectorAll('.waybill-card')).toHaveLength(1)
})

it('names what is missing first where a ship carries several containers', async () => {
  await signIn('shipowner')
  const waybill = waybills.find(({ businessType, waybillStatus }) => businessType === 'W' && waybillStatus === 3)!
  const [line] = waybill.waybillCargoList!
  // The first container lacks its number and the second is a plain copy of the line. The box
  // number is the first required field at the end of a transport, so its message has to come
  // before those of later fields or lines.
  waybill.waybillCargoList = [{ ...line, ctnno: '' }, { ...line }]
  navigateTo(shipList)
  ;(await button('运输中')).click()
  ;(await button('运输结束')).click()
  await see('货物2')
  // The popup is given as the place to look, because the button that opened it bears the same
  // words.
  tap('运输结束', document.querySelector<HTMLElement>('.transport-popup')!)
  await vi.waitFor(() => expect(document.querySelector('.van-toast')?.textContent).toBe('请填写箱号'), 15_000)
})
