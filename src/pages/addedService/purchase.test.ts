/*
 * Walks through the purchase of a service, from its detail page over the order form to the order
 * list, with the sandbox's wallet and orders read directly to see what was charged. Before each
 * test the home page is launched and the driver signed in. The shared helper choose leaves a test
 * on the order form.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage, signInPage } from '@/orlet/config/pages'
import { reLaunch, topPage } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { serviceOrders } from '../../../sandbox/data/addedServices'
import { users } from '../../../sandbox/data/users'
import { walletOf } from '../../../sandbox/data/wallet'
import { planFailure } from '../../../sandbox/failures'
import { arriveAt, find, screen, see, startApp, tap } from '../../../sandbox/testScreen'

beforeAll(() => startApp(homePage, signInPage, '/pages/addedService/detail', '/pages/addedService/submitOrder', '/pages/addedService/myOrder'), 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(({ username }) => username === 'driver')!))
})

/**
 * The stepper starts at 1, so a count of 3 takes two clicks.
 */
async function choose(packageName: string, count: number) {
  go('/pages/addedService/detail', { id: '101' })
  await see(packageName)
  tap(packageName)
  for (let more = 1; more < count; more++)
    screen().querySelector<HTMLElement>('.van-stepper__plus')!.click()
  // The page must show the full count before the purchase is tapped, as the order form is opened
  // from that choice.
  await vi.waitFor(() => expect(screen().querySelector('input')?.value).toBe(String(count)), 15_000)
  tap('立即购买')
  await arriveAt('/pages/addedService/submitOrder')
}
const isClosed = () => (find('立即下单') as HTMLButtonElement).disabled

// Three packages at 10.50 make 31.50, which the wallet holds as 3150 hundredths.
it('takes the exact price of several packages from the account, once they are agreed to', async () => {
  await choose('10次（12个月）', 3)
  await see('￥ 31.50')
  await see('账户余额抵扣')
  expect(isClosed()).toBe(true)
  tap('您已阅读并同意')
  await vi.waitFor(() => expect(isClosed()).toBe(false), 15_000)
  const before = walletOf('2001').balance

  // A refused order must leave the balance untouched and the button usable for another try.
  planFailure({ path: '/ivas/ivasOrder/newOrder', kind: 'refuse', msg: '系统维护中' })
  tap('立即下单')
  await see('系统维护中')
  expect(walletOf('2001').balance).toBe(before)
  // Two taps in a row must make one order: the difference below is 3150, not 6300.
  tap('立即下单')
  tap('立即下单')
  await arriveAt('/pages/addedService/myOrder')
  expect(before - walletOf('2001').balance).toBe(3150)
})

it('tells also who has no advance account yet that it holds too little', async () => {
  planFailure({ path: '/getAdvanceAccountInfo', kind: 'empty' })
  await choose('10次（12个月）', 1)
  await see('(余额不足)')
})

// The id has to travel inside redirectUrl, or the visitor would come back to a detail page without
// its service.
it('leads a visitor who buys to the sign-in, and back to the choice', async () => {
  useUserStore().clearToken()
  go('/pages/addedService/detail', { id: '101' })
  await see('100次（12个月）')
  tap('立即购买')
  await arriveAt(signInPage)
  expect(topPage.value?.query).toEqual({ redirectUrl: '/pages/addedService/detail?id=101' })
})

// Two packages at 480.00 make 960.00, stored as 96_000. The new order is expected at the front of
// the list.
it('asks for no balance where the service is paid for after its use', async () => {
  await choose('500次（2年）', 2)
  await see('￥ 960.00')
  tap('您已阅读并同意')
  await vi.waitFor(() => expect(isClosed()).toBe(false), 15_000)
  expect(screen().textContent).not.toContain('余额')
  tap('立即下单')
  await arriveAt('/pages/addedService/myOrder')
  expect(serviceOrders[0]).toMatchObject({ status: 0, orderPrice: 96_000 })
})
