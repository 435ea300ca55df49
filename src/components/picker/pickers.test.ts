/*
 * Drives the picking screens in the running app against the sandbox's data and checks what they
 * hand back. `pick` opens a screen and returns a promise that settles when something is chosen or
 * the screen is left. The tests therefore keep the promise, wait for the rows, tap, and only then
 * await the answer. Each test starts on the home page with a fresh sign-in as 'fleet'.
 */
import type { PickingScreen } from '@/orlet/router'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { reLaunch, topPage } from '@/orlet/platform/pageStack'
import { back, pick } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { orders } from '../../../sandbox/data/shortHaul'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { find, screen, see, startApp, tap, type } from '../../../sandbox/testScreen'

/**
 * The generic keeps the literal path, so `port('vehicle')` has the type
 * '/pages/portService/components/vehicle' and fits what `pick` accepts; a plain string would not.
 */
const port = <Name extends string>(name: Name) => `/pages/portService/components/${name}` as const
const ship = <Name extends string>(name: Name) => `/pages/index/app/driver/components/${name}` as const

/**
 * Runs of white space shrink to one space, so line breaks in a row's markup don't matter to the
 * comparison.
 */
const rowNames = () => [...screen().querySelectorAll('.picker__row')].map(row => row.textContent?.trim().replace(/\s+/g, ' '))
/**
 * Compares the whole list in sequence, so a row that a search should have removed fails it too.
 */
const rowsShow = (...names: string[]) => vi.waitFor(() => expect(rowNames()).toEqual(names), 15_000)

beforeAll(() => startApp(homePage, port('vehicle')), 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(user => user.username === 'fleet')!))
})

// Where a screen hands over a whole record, only the telling fields are compared; plain values and
// label pairs must match exactly.
it.each<[path: PickingScreen, query: Record<string, string>, row: string, answer: unknown]>([
  [port('vehicle'), { type: 'special' }, '津C·51807范师傅', expect.objectContaining({ id: '7401', vehicle: '津C51807', contactPhone: '13900001004' })],
  [port('vehicle'), { type: 'routine' }, '津B·2H590事务性车辆', expect.objectContaining({ id: '7601' })],
  [port('confirmCompany'), { type: 'special' }, '粮油码头有限公司', { label: '粮油码头有限公司', value: '5103' }],
  [port('zyplace'), { type: 'container' }, '白鹭湾场站', 'C_DONGH'],
  [port('zyplace'), { type: 'pallet' }, '矿石货盘场', 'HP_ORE'],
  [port('port'), { type: 'longTermCard' }, '北港集装箱码头', expect.objectContaining({ value: '2005' })],
  [port('port'), { type: 'highway2' }, '望澜码头', expect.objectContaining({ label: '望澜码头' })],
  [port('inoutStation'), { type: 'highway1' }, '鹤洲场站', expect.objectContaining({ label: '鹤洲场站' })],
  [port('ctnOwner'), { type: 'pallet' }, '货主自备箱', 'SOC'],
  [port('appointCarrier'), { type: 'whiteList' }, '沙屿联运车队', expect.objectContaining({ id: '6104', partnerAccountName: '沙屿联运车队' })],
  [port('recipient'), {}, '澜汐顺达车队', expect.objectContaining({ id: '6101' })],
  [port('invoiceComp'), {}, '雁归通达运输有限公司', expect.objectContaining({ invoiceAccountName: '雁归通达运输有限公司' })],
  [port('invoiceChargeType'), {}, '堆存费 费目：6%', { label: '堆存费', value: 'FM03', rate: '6%' }],
  [port('vehicleCategory'), {}, '集装箱车', { label: '集装箱车', value: '02' }],
  [port('refundType'), {}, '退款', { label: '退款', value: 'TK' }],
  [ship('shipType'), {}, '驳船', expect.objectContaining({ label: '驳船', value: 'S06' })],
  [ship('countrySelect'), {}, '日本', { label: '日本', value: 'JP' }],
  [ship('registryPortSelect'), {}, '鹤洲港', { label: '鹤洲港', value: '鹤洲港' }],
])('%s %o hands over what was tapped', async (path, query, row, answer) => {
  const picked = pick(path, query)
  await vi.waitFor(() => expect(rowNames()).toContain(row), 15_000)
  // `rowNames` reads the same selector, so a name's index there is also the index of its element.
  screen().querySelectorAll<HTMLElement>('.picker__row')[rowNames().indexOf(row)]!.click()
  expect(await picked).toEqual(answer)
})

// The first list must shrink to the names that contain 车辆, which drops 件散货车. In the second, a
// small 'c70452' must still find 津C·70452.
it('searches a whole list at once and the gateway\'s pages in capitals', async () => {
  void pick(port('vehicleCategory'))
  await see('件散货车')
  type('搜索车辆类型', '车辆')
  await rowsShow('危险品车辆', '事务性车辆', '辅助生产车辆')
  type('搜索车辆类型', '轮船')
  await see('暂无数据')
  back()

  void pick(port('vehicle'), { type: 'bulk' })
  await see('津C·70315')
  type('搜索车牌', 'c70452')
  await rowsShow('津C·70452何师傅')
  back()
})

it('loads a whole list anew when it is pulled down', async () => {
  void pick('/pages/shortHaul/components/selectOrders')
  await see(orders[1]!.blno)
  // Changed behind the open screen's back: the row can appear only if pulling down asks the
  // sandbox again.
  orders[0]!.status = '1'
  topPage.value!.pullDown.forEach(run => run())
  await see(orders[0]!.blno)
})

it('offers what was chosen in the past', async () => {
  const picked = pick(port('zyplace'), { type: 'special' })
  await see('历史记录')
  // Looks only inside the chips, so a row of the same name in the list below can't satisfy the
  // test.
  await vi.waitFor(() => find('矿石码头', screen().querySelector<HTMLElement>('.ui-chips')!), 15_000)
  tap('矿石码头', screen().querySelector<HTMLElement>('.ui-chips')!)
  expect(await picked).toBe('B_ORE')
})

it('takes several, those of before included', async () => {
  // The first driver is tapped below and so taken out again; the second is never tapped and has to
  // survive.
  const before = [{ id: '8102', driver: '刘师傅', tel: '13900001001' }, { id: '1', driver: '离职司机', tel: '' }]
  const picked = pick(port('driver'), {}, { record: before })
  await see('马师傅')
  tap('刘师傅-13900001001')
  tap('马师傅-13900001003')
  tap('确认选择')
  // From 8102 and 1, tapping drops 8102 and adds 8104 at the end, which leaves 1 and 8104.
  expect((await picked)?.map(({ id }) => id)).toEqual(['1', '8104'])
})

it('can be tried again after a failure, and answers nothing when left', async () => {
  // Planned before the screen opens, so that its first request is the one refused.
  planFailure({ path: '/partner/list', kind: 'refuse', msg: '服务维护中' })
  const picked = pick(port('recipient'))
  await see('服务维护中')
  tap('重新加载')
  await see('沙屿联运车队')
  tap('返回')
  // Leaving settles the promise with undefined; it neither rejects nor stays open.
  expect(await picked).toBeUndefined()
})

it('lets nobody choose themselves as approver', async () => {
  void pick('/pages/oa/components/forms/oa-user-list')
  await see('合作单位')
  tap('打开合作单位')
  await see('李经理')
  // Rows that can be chosen are buttons with `aria-pressed`. A name that is not on the screen
  // throws here, so it can't pass for a disabled one.
  const isOffered = (name: string) => ![...screen().querySelectorAll<HTMLButtonElement>('[aria-pressed]')].find(row => row.textContent!.includes(name))!.disabled
  expect(['王调度', '李经理'].map(isOffered)).toEqual([false, true])
})
