/*
 * Follows a purchase from the goods list to the seller's side, and checks the requests that the
 * filters send. The transport test changes the choice while prices are still being asked for, then
 * changes the price itself between the display and the order. Both purchases end in the same way:
 * the buyer's page yields the order number from its address, and a second phone, signed in as the
 * seller, searches for that number.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).last()

/** Confirms the order and tells its number. */
async function placeOrder(page: Page, detail: string) {
  await button(page, '立即下单').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.waitForURL(`**/#${detail}?id=*`)
  // The query stands behind the #, where the `search` of a URL would be empty, so the address is
  // cut at the question mark: `…_detail?id=FW1` gives `id=FW1` and then `FW1`.
  return new URLSearchParams(page.url().split('?')[1]).get('id')!
}

/** What the seller finds under the order's number. */
async function findAtSeller(list: string, orderId: string, text: string) {
  const seller = await openSignedIn('fleet', `/pages/business/order/${list}`)
  await screen(seller).getByRole('searchbox').fill(orderId)
  const orders = screen(seller).locator('.s-detail')
  // Holds as soon as fewer than two orders are left, so also for an empty list. The text awaited
  // next proves that one is there.
  await orders.nth(1).waitFor({ state: 'detached' })
  await orders.getByText(text).waitFor()
}

it('orders a transport for what it costs, however fast the choice changes', async () => {
  const page = await openPhone({ user: 'shipper' })
  await button(page, '公路运输').tap()
  await button(page, /石家庄/).tap()
  await button(page, '去购买').tap()
  const total = screen(page).locator('.select-head strong')
  await total.getByText('￥\xA02,800.00 起').waitFor()

  // The answer to the first change comes after that to the second one.
  await planFailures({ path: '/skuPriceDetail/search', kind: 'slow', delay: 1500 })
  await button(page, '20GP').tap()
  await total.getByText('正在查询报价').waitFor()
  // While the price is being asked for there is nothing to agree to, so ordering has to be barred.
  expect(await button(page, '立即下单').isDisabled()).toBe(true)
  await button(page, '40HQ').tap()
  await total.getByText('￥\xA02,800.00 起').waitFor()

  await button(page, '立即下单').tap()
  // Asks only that the message is in the page, as it may lie outside the view.
  await screen(page).getByText('请填写货物描述!').waitFor({ state: 'attached' })
  await screen(page).getByPlaceholder('请输入货物描述').fill('冷轧钢卷')
  for (const [side, name] of [['start', '李经理'], ['end', '周先生']] as const) {
    await screen(page).locator(`[data-field=${side}] .van-field`).tap()
    await button(page, new RegExp(`^${name}`)).tap()
    await screen(page).locator(`[data-field=${side}] .s-form__text`).waitFor()
  }
  // By now the delayed answer for 20GP may have come in. Had it been taken over, 1,996.00 would
  // stand here beside the choice 40HQ. The comparison is exact, hence the written no-break space.
  expect(await total.textContent()).toBe('￥\xA02,800.00 起')

  // Nobody orders at a price that has changed meanwhile, and nothing has to be chosen again.
  await button(page, '20GP').tap()
  await total.getByText('￥ 1,996.00 起').waitFor()
  // Raises the price in the real answer by 10000, which is 100.00 in the display: 1,996.00 becomes
  // 2,096.00. It is in place before the refusal, so the page meets the new price when it asks
  // again.
  await page.route('**/skuPriceDetail/search?**', async (route) => {
    const answer = await route.fetch()
    await route.fulfill({ response: answer, body: (await answer.text()).replace('187600', '197600') })
  })
  await planFailures({ path: '/order/orderMain', kind: 'refuse', msg: '价格已变动' })
  await button(page, '立即下单').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await total.getByText('￥ 2,096.00 起').waitFor()
  expect(await button(page, '20GP').getAttribute('aria-pressed')).toBe('true')
  // Presses again without a new plan, so the refusal above must have been used up by the first
  // press.
  const orderId = await placeOrder(page, '/pages/order/transport_detail')
  await screen(page).getByText('周先生').first().waitFor()
  await findAtSeller('transport_list', orderId, '冷轧钢卷')
})

it('finds a service and orders it', async () => {
  const page = await openPhone({ at: '/pages/goods/list', user: 'shipper' })
  await screen(page).getByRole('searchbox').fill('绑扎')
  await screen(page).getByRole('searchbox').press('Enter')
  // The end of the list has to be reached before counting, because `count` takes what is there at
  // that moment.
  await screen(page).getByText('没有更多数据了').waitFor()
  expect(await screen(page).locator('.goods-card').count()).toBe(1)
  await button(page, /框架箱绑扎/).tap()
  await button(page, '去购买').tap()
  await screen(page).getByPlaceholder('请输入备注').fill('共 6 箱')
  await findAtSeller('service_list', await placeOrder(page, '/pages/order/service_detail'), '框架箱绑扎加固，按箱计费')
})

it('narrows the search by what is shown, and by nothing else', async () => {
  const page = await openPhone({ at: '/pages/goods/list?businessType=W' })
  const cards = screen(page).locator('.goods-card')
  await cards.nth(2).waitFor()
  const asked = async (name: string) => {
    // Starts waiting before the tap, as the request could otherwise be gone already. Empty
    // parameters and `siteId` are dropped, so that the exact comparisons below see only what
    // narrows the search.
    const [request] = await Promise.all([page.waitForRequest(/\/sku\/skuMain\/buyer\/page\?/), button(page, name).tap()])
    return Object.fromEntries([...new URL(request.url()).searchParams].filter(([key, value]) => value && key !== 'siteId'))
  }
  await button(page, '筛选').tap()
  // The W from the address must give way to the L that belongs to this choice.
  expect(await asked('公路运输类')).toMatchObject({ category: '1', businessType: 'L' })
  // Compared as a whole, to prove that no `businessType` is left over from the choice before.
  expect(await asked('服务类')).toEqual({ category: '2', current: '1', size: '10' })
  expect(await asked('近一年')).toMatchObject({ category: '2', addTime: 'NEAR_YEAR' })
  expect(await asked('重置')).toEqual({ current: '1', size: '10' })
  await button(page, '确定').tap()
  await cards.first().tap()
  // Nobody is signed in here: searching is open to them, but a card leads to the login.
  await page.waitForURL('**/#/pages/index/login/login?**')
})
