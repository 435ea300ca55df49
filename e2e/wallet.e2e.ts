/*
 * Follows money through purchase, recharge and withdrawal, and checks each in the records it
 * leaves. The amounts build on one another: 320.00 and a recharge of 100.00 make 420.00, and an
 * order of 396.00 leaves 24.00. Lost answers, slow answers, double taps and reloads come in
 * between, and the number of cards with an amount tells whether anything was carried out twice.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openSignedIn, planFailures, screen, usePhones, useService } from './phone'

usePhones()

const card = (page: Page, text: string) => screen(page).locator('.s-detail').filter({ hasText: text })
const button = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true })
const answer = (page: Page, name: string) => page.locator('.van-dialog').getByText(name, { exact: true }).tap()
const goBack = (page: Page) => button(page, '返回').tap()

it('buys a service with a recharge in between, uses it, and finds all of it in the ledgers', async () => {
  const page = await openSignedIn('driver', '/pages/addedService/index')
  await screen(page).getByRole('button', { name: /箱货跟踪服务/ }).tap()
  await button(page, '100次（12个月）').tap()
  await screen(page).getByText('请前往控制台-我的权益启用').waitFor()
  await screen(page).locator('.van-stepper input').fill('4')
  // Four packages at 99.00 each, which is more than the 320.00 in the account and so forces the
  // recharge.
  await screen(page).getByText('￥ 396.00').waitFor()
  await button(page, '立即购买').tap()

  // 320.00 are too little; reading the agreement loses nothing.
  await screen(page).getByText('(余额不足)').waitFor()
  await screen(page).locator('textarea').fill('请开通到车队账号')
  await button(page, '《禾川智运增值服务协议》').tap()
  await button(page, '同意').tap()
  expect(await screen(page).locator('textarea').inputValue()).toBe('请开通到车队账号')
  expect(await screen(page).getByRole('checkbox').getAttribute('aria-checked')).toBe('true')

  await button(page, '去充值').tap()
  await button(page, '￥ 100.00').tap()
  await button(page, '确认充值').tap()
  await screen(page).getByText('￥ 100.00').waitFor()
  // The clock is running, so any second of minute 14 or 15 will do, with or without the hours in
  // front.
  await screen(page).getByText(/^1[45]:\d\d$|00:1[45]:\d\d/).waitFor()
  await button(page, '立即支付').tap()
  await page.getByText('请选择支付方式').waitFor()
  // Whoever leaves while a payment is being prepared does not pay.
  await screen(page).getByText('微信支付').tap()
  await planFailures({ path: '/pay/prepare', kind: 'slow', delay: 800 })
  // Listening starts before the tap. The delay of 800 ms leaves time to go back first, and
  // awaiting the response makes sure that it arrived while the user was away.
  const prepared = page.waitForResponse('**/pay/prepare')
  await button(page, '立即支付').tap()
  await page.goBack()
  await prepared
  await page.goForward()
  await screen(page).getByText('微信支付').tap()
  await button(page, '立即支付').tap()
  await answer(page, '确定')
  await screen(page).getByText('支付成功').waitFor()
  await goBack(page)
  await screen(page).getByText('420.00').waitFor()
  await goBack(page)

  // The order is placed, but its answer never arrives: it is looked up, not placed again.
  await planFailures({ path: '/ivas/ivasOrder/newOrder', kind: 'lost' })
  await button(page, '立即下单').tap()
  await answer(page, '留在此页')
  await button(page, '立即下单').tap()
  await answer(page, '去核对')
  // Two taps on the order button have left one order; a second one would make this 2.
  await expect.poll(() => card(page, '396.00').count()).toBe(1)

  await page.goto('#/pages/addedService/myRights')
  // A locator is evaluated anew at each use, and this one stops matching once the right is
  // enabled. The order number is therefore read first and finds the card from then on.
  const right = card(page, '待启用')
  const orderId = (await right.locator('h2').textContent())!.trim().replace('订单号：', '')
  await right.getByRole('button', { name: '启用' }).tap()
  await page.getByText('启用成功').waitFor()
  await useService(orderId)
  await page.reload()
  // Four packages of 100 uses make 400, and the one just used leaves 399. That use happened
  // outside the page, hence the reload before.
  await card(page, orderId).getByText('399', { exact: true }).waitFor()
  await card(page, orderId).getByRole('button', { name: '使用记录' }).tap()
  await card(page, orderId).waitFor()

  await page.goto('#/pages/index/record/recordInfo')
  // Each ledger card shows the amount and the balance after it: 420.00 - 396.00 = 24.00.
  await card(page, '-￥ 396.00').getByText('￥ 24.00', { exact: true }).waitFor()
  await card(page, '+￥ 100.00').getByText('￥ 420.00', { exact: true }).waitFor()
  await screen(page).getByRole('tab', { name: '收入' }).tap()
  await expect.poll(() => card(page, '支出').count()).toBe(0)
})

it('withdraws once, however often it is tapped, and asks each kind of account for its own fields', async () => {
  // The account that comes by itself does not replace the one that the user chooses meanwhile.
  await planFailures({ path: '/user/account', kind: 'slow', delay: 5000 })
  const page = await openSignedIn('fleet', '/pages/pay/withdraw')
  // The request with an empty type is the page's own, for an account nobody has chosen yet. It is
  // held back for 5 seconds, so the user's choice comes first.
  const firstAccount = page.waitForResponse(reply => reply.url().endsWith('/user/account?type='))
  await screen(page).getByText('5,180.00').waitFor()
  await screen(page).getByText('提现至', { exact: true }).tap()
  await page.getByText('支付宝账户').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await button(page, '添加').tap()
  await page.getByPlaceholder('请输入您的真实姓名').fill('王调度')
  await page.getByPlaceholder('请输入支付宝 邮箱/手机号').fill('settle@example.com')
  await page.getByRole('button', { name: '保存' }).tap()
  // Only after the late answer is in can the next two lines show that it did not push out the
  // chosen account.
  await firstAccount
  await screen(page).getByText('王调度').waitFor()
  await screen(page).getByRole('button', { name: '提现至 支付宝账户' }).waitFor()

  const amount = screen(page).getByPlaceholder('请输入提现金额')
  // One fen above the balance of 5,180.00. The 5 tried next is within the balance and is refused
  // by a different rule, with its own message.
  await amount.fill('5180.01')
  await button(page, '确认提现').tap()
  await page.getByText('请输入正确的提现金额').waitFor()
  await amount.fill('5')
  await button(page, '确认提现').tap()
  await page.getByText('提现金额不符合规则').waitFor()
  await amount.fill('180')
  await planFailures({ path: '/pay/withdraw', kind: 'slow', delay: 500 })
  // Both clicks happen in one go inside the page, before it can render a disabled button; two taps
  // from outside would leave it time for that.
  await button(page, '确认提现').evaluate((control: HTMLElement) => {
    control.click()
    control.click()
  })
  await answer(page, '查看记录')
  await card(page, '￥ 180.00').getByText('待审核').waitFor()
  expect(await card(page, '￥ 180.00').count()).toBe(1)
  await goBack(page)
  await screen(page).getByText('5,000.00').waitFor()

  // Neither the answer nor the look after it arrives, and the user taps on.
  await amount.fill('200')
  await planFailures({ path: '/pay/withdraw', kind: 'lost' }, { path: '/pay/withdraw', kind: 'broken', times: 9 })
  await button(page, '确认提现').tap()
  await answer(page, '去核对')
  await page.waitForURL('**/withdraw-log')
  await goBack(page)
  // Ends the planned failures, so that the next tap can find the withdrawal which the gateway did
  // carry out.
  await planFailures()
  expect(await amount.inputValue()).toBe('200')
  await button(page, '确认提现').tap()
  await answer(page, '去核对')
  await card(page, '￥ 200.00').waitFor()
  expect(await card(page, '￥ 200.00').count()).toBe(1)
})

it('withdraws once when the page is loaded anew while that is sent, in another window too', async () => {
  const page = await openSignedIn('fleet', '/pages/pay/withdraw')
  const withdraw = async (window: Page) => {
    await button(window, '修改').waitFor()
    await screen(window).getByPlaceholder('请输入提现金额').fill('120')
    await button(window, '确认提现').tap()
  }
  await button(page, '修改').waitFor()
  // The gateway has acted, and its answer is still on the way.
  const acted = new Promise(resolve => page.route('**/pay/withdraw', route => route.fetch().then(resolve)))
  await withdraw(page)
  await acted
  await page.reload()
  // A page of the same context shares its storage with the first, as a second window of one
  // browser does.
  const other = await page.context().newPage()
  await other.goto('#/pages/pay/withdraw')
  for (const window of [other, page]) {
    await withdraw(window)
    await answer(window, '去核对')
    await card(window, '￥ 120.00').waitFor()
    // Three attempts in two windows, one withdrawal.
    expect(await card(window, '￥ 120.00').count()).toBe(1)
    await goBack(window)
  }
})
