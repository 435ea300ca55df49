import { expect, it } from 'vitest'
import { processes } from '../sandbox/data/approvals'
import { openPhone, openSignedIn, screen, usePhones } from './phone'

usePhones()

const [repair, waiver] = processes

/** Anybody can send a link: it names what is shown, and decides nothing. */
it.each<[forged: string, user: string, address: string, shown: string, never: string]>([
  ['whose WeChat is bound', '', '/pages/index/login/bindPhone?uuId=stranger', '[aria-label=微信登录]', 'text=绑定手机号'],
  ['a ticked agreement', '', '/pages/index/login/login?res=true', '.s-agreement [aria-checked=false]', '.s-agreement [aria-checked=true]'],
  ['a decision on another request', 'tally', `/pages/oa/flow-detail/flow-detail?processId=${waiver!.id}&flowId=81&taskId=${repair!.steps[0]!.taskId}&nodeId=node_1&currentTab=0`, 'text=12,800.5', 'text=审批通过'],
  ['a price', 'fleet', '/pages/portService/order/pay?id=51001&totalPrice=0.01', 'text=120', 'text=0.01'],
  ['an order that is not shown', 'fleet', '/pages/shortHaul/order/components/takeOrder?orderId=DD202671006', 'text=接单 >> nth=0', 'text=上游下单价格'],
  ['words of the application', '', '/pages/public/error?errCode=1&errMsg=账户已冻结', 'text=重新加载', 'text=账户已冻结'],
])('takes from no link %s', async (_, user, address, shown, never) => {
  const page = user ? await openSignedIn(user, address) : await openPhone({ at: address })
  await screen(page).locator(shown).first().waitFor()
  expect(await screen(page).locator(never).count()).toBe(0)
})

it('still knows what a screen was handed after a reload, and when the browser goes forward to it', async () => {
  const page = await openSignedIn('fleet', '/pages/shortHaul/order/detail?orderId=DD202671006')
  const accept = screen(page).getByRole('button', { name: '接单' })
  await accept.tap()
  const prices = screen(page).getByText('上游下单价格').first()
  await prices.waitFor()
  await page.reload()
  await prices.waitFor()
  await page.goBack()
  await accept.waitFor()
  await page.goForward()
  await prices.waitFor()
})
