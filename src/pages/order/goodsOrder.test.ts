/*
 * Drives the order detail page against the sandbox gateway to show that an order is gone only
 * after the gateway has agreed. The app starts and signs in once, then one test deletes the same
 * order twice, first refused and then accepted.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { goodsOrders } from '../../../sandbox/data/wallet'
import { planFailure } from '../../../sandbox/failures'
import { answer, arriveAt, screen, see, startApp, tap } from '../../../sandbox/testScreen'

const detail = '/pages/order/detail'
const isKept = () => goodsOrders.some(({ id }) => id === '8803')

beforeAll(async () => {
  await startApp(homePage, detail)
  await useUserStore().signIn(issueToken(users.find(({ username }) => username === 'fleet')!))
}, 60_000)

it('deletes a closed order once the gateway agrees', async () => {
  go(detail, { id: '8803' })
  await see('退款成功')

  // The plan is used up by the first attempt, so the same taps further down succeed.
  planFailure({ path: '/order/goodsOrder/8803', kind: 'refuse' })
  tap('删除订单')
  await answer('确定')
  await vi.waitFor(() => expect(document.body.textContent).toContain('操作被拒绝'), 15_000)
  expect(isKept()).toBe(true)
  expect(screen().textContent).toContain('交易关闭')

  tap('删除订单')
  await answer('确定')
  await arriveAt(homePage)
  expect(isKept()).toBe(false)
})
