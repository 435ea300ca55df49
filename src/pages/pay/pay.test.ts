/*
 * Runs the cashier, the payment result and the recharge log against the sandbox gateway, and
 * checks expiryOf and the withdrawal helpers as plain functions. Before each test the pages go
 * back to the home page, the user signs in again and two orders are unpaid once more. Balances are
 * not set back here, so the payment test compares with a reading taken beforehand.
 */
import type { WithdrawalRules } from '@/orlet/api/pay'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { expiryOf } from '@/components/pay/payable'
import { homePage } from '@/orlet/config/pages'
import { yuanText } from '@/orlet/helper/money'
import { reLaunch } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'
import { useAppStore } from '@/orlet/store/app'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { addRecharge, goodsOrders, walletOf, yuan } from '../../../sandbox/data/wallet'
import { planFailure } from '../../../sandbox/failures'
import { answer, arriveAt, find, screen, see, startApp, tap } from '../../../sandbox/testScreen'
import { isComplete, isWithdrawable, ruleLines } from './withdrawal'

const cashier = '/pages/pay/index'

/**
 * Until the radio is rendered the query gives null and the click throws, which makes waitFor try
 * again for up to 15 seconds.
 */
const choose = (method: string) => vi.waitFor(() => screen().querySelector<HTMLElement>(`.van-radio[aria-label="${method}"]`)!.click(), 15_000)

beforeAll(() => startApp(homePage, cashier, '/pages/pay/result', '/pages/pay/recharge-log'), 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(({ username }) => username === 'fleet')!))
  // An order that one test has paid would otherwise stay paid for the tests after it.
  for (const order of goodsOrders.slice(0, 2))
    Object.assign(order, { status: 'unpaid' })
})

it('knows what can be paid with when it is the first screen', async () => {
  // With both lists emptied, the methods seen below can't be left over from what the app had
  // loaded at its start.
  useAppStore().$patch({ platform: { payment: [], recharge_payment: [] } })
  go(cashier, { id: '8801' })
  await see('微信支付')
  expect(screen().textContent).toContain('部分商品不支持')
  tap('立即支付')
  await see('请选择支付方式')
})

it('pays once when the answer is lost: the order tells that it is paid', async () => {
  const before = walletOf('2002').balance
  go(cashier, { id: '8801' })
  await choose('余额支付')
  await vi.waitFor(() => expect(find('立即支付').hasAttribute('disabled')).toBe(false), 15_000)
  // The payment is booked but its answer never arrives, so the page has to learn from the order
  // itself that it is paid.
  planFailure({ path: '/pay/prepare', kind: 'lost' })
  tap('立即支付')
  // The second tap must not start a second payment; the balance below has to fall by exactly one
  // fee.
  tap('立即支付')
  await answer('确定')
  await see('该订单已支付')
  expect(find('立即支付').hasAttribute('disabled')).toBe(true)
  expect(screen().textContent).not.toContain('微信支付')
  const { balance } = walletOf('2002')
  expect(before - balance).toBe(goodsOrders[0]!.fee)
  go(cashier, { id: '8802' })
  await see(`余额: ${yuanText(yuan(balance))}`.replaceAll('\xA0', ' '))
})

it('takes no payment while it does not know what became of the last one', async () => {
  go(cashier, { id: '8802' })
  await choose('余额支付')
  await vi.waitFor(() => expect(find('立即支付').hasAttribute('disabled')).toBe(false), 15_000)
  // Neither the payment nor the question about the order gets an answer, so the outcome stays open
  // until the result is refreshed.
  planFailure({ path: '/pay/prepare', kind: 'drop' }, { path: '/order/goodsOrder', kind: 'drop' })
  tap('立即支付')
  await answer('确定')
  await vi.waitFor(() => tap('刷新结果'), 15_000)
  await vi.waitFor(() => expect(find('立即支付').hasAttribute('disabled')).toBe(false), 15_000)
})

it('finds a recharge again that was not paid yet', async () => {
  addRecharge('2002', 12_300)
  go('/pages/pay/recharge-log')
  await vi.waitFor(() => tap('继续支付'), 15_000)
  await arriveAt(cashier)
  await see('￥ 123.00')
})

it('goes by the gateway\'s clock, not by that of a phone that is an hour late', async () => {
  const recharge = addRecharge('2002', 10_000)
  const now = Date.now()
  // By the true time this ended a minute ago, but by the phone's clock, an hour behind, 59 minutes
  // would be left.
  recharge.expires = now - 60_000
  const ask = globalThis.fetch
  vi.stubGlobal('fetch', async (...call: Parameters<typeof ask>) => {
    const answer = await ask(...call)
    answer.headers.set('date', new Date(now).toUTCString())
    return answer
  })
  // Only Date is replaced. Timers keep running, so the page and the waiting below still work.
  vi.useFakeTimers({ toFake: ['Date'], now: now - 3_600_000 })
  try {
    go(cashier, { id: recharge.order_sn, type: 'recharge' })
    await see('支付已过期')
  }
  finally {
    // Done even when the check fails, or the later tests would inherit the wrong clock and the
    // wrapped fetch.
    vi.useRealTimers()
    vi.unstubAllGlobals()
  }
})

it.each([
  ['8803', '订单已关闭', '支付成功'],
  ['8802', '支付结果确认中', '支付成功'],
])('shows the order %s as the gateway has it', async (id, shown, hidden) => {
  go('/pages/pay/result', { id })
  await arriveAt('/pages/pay/result')
  await see(shown)
  expect(screen().textContent).not.toContain(hidden)
})

it('reads the end of the time to pay in seconds and in milliseconds', () => {
  const order = { order_sn: '1', pay_fee: '1', status: 'unpaid' }
  // Seconds are multiplied by 1000, milliseconds stay as they are, and 0 stands for no end, as
  // does a missing ext below.
  expect([1_767_225_600, 1_767_225_600_000, 0].map(expired_time => expiryOf({ ...order, ext: { expired_time } }))).toEqual([1_767_225_600_000, 1_767_225_600_000, 0])
  expect(expiryOf(order)).toBe(0)
})

// 0.001 yuan is less than one fen and is refused. 0.29 is allowed although 0.29 * 100 is
// 28.999999999999996 in floating point.
it.each([['100', true], ['100.01', false], ['0', false], ['', false], ['0.001', false], ['0.29', true]])('withdraws %j of 100 yuan: %s', (amount, allowed) => {
  expect(isWithdrawable(amount, '100.00')).toBe(allowed)
})

it('asks each kind of account for what it has', () => {
  expect(isComplete({ type: 'wechat', account_name: '王' })).toBe(true)
  expect(isComplete({ type: 'alipay', account_name: '王' })).toBe(false)
  expect(isComplete({ type: 'bank', account_name: '王', account_no: '62' })).toBe(false)
})

it('puts the rules in words', () => {
  const rules: WithdrawalRules = { min_amount: 10, max_amount: 0, max_num: 3, num_unit: 'week', charge_rate: 0, charge_rate_format: '0', auto_arrival: 0, methods: [] }
  expect(ruleLines(rules).slice(0, 3)).toEqual(['单次提现金额 最少 10元; ', '每月最多可提现 3 次;', '提现申请后将审核后到账, 到账结果请查收对应渠道服务通知;'])
  // With no minimum, maximum or count, those lines drop out and the charge comes first.
  expect(ruleLines({ ...rules, min_amount: 0, max_num: 0, charge_rate_format: '0.6', auto_arrival: 1 })[0]).toBe('每次收取提现手续费 0.6%;')
})
