/*
 * A shipper reviews an order, goes from it to its shop, follows the shop and finds review and shop
 * again. The steps build on each other, since the later screens read what the earlier ones stored.
 * Refusals in between must leave the input and the buttons usable.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).first()

it('reviews an order, follows its shop, and finds both again', async () => {
  const page = await openSignedIn('shipper', '/pages/user/my-rev?type=1')
  await button(page, /^评价$/).tap()
  await button(page, '提交').tap()
  await screen(page).getByText('请填写评分').first().waitFor()
  await button(page, '单证齐全').tap()
  await button(page, '一键好评').tap()

  // A refusal takes nothing of what was entered.
  await planFailures({ path: '/addReview', kind: 'refuse', msg: '系统繁忙，请稍后再试' })
  await button(page, '提交').tap()
  await page.getByText('系统繁忙，请稍后再试').waitFor()
  // The text was built by the two taps above, one on the topic and one on the praise, and has to
  // outlive the refusal.
  expect(await screen(page).locator('textarea').inputValue()).toBe('单证齐全：好评\n')
  // Listening starts before the tap, so the request cannot slip past; its body then shows that the
  // praise set all three ratings to 2.
  const asked = page.waitForRequest(/addReview/)
  await button(page, '提交').tap()
  await page.getByText('评价成功').waitFor()
  expect((await asked).postDataJSON().tradeRatingDTO.map(({ ratingScore }: { ratingScore: number }) => ratingScore)).toEqual([2, 2, 2])

  await screen(page).getByText('暂无该类订单').waitFor()
  await screen(page).getByRole('tab', { name: '已评价' }).tap()
  await button(page, /^追评$/).waitFor()
  await button(page, /望澜航运有限公司/).tap()
  await screen(page).getByText(/粉丝数 \d/).waitFor()
  // The anchors matter: a plain 关注 would also match 已关注 and could not tell the two states apart.
  await button(page, /^关注$/).waitFor()
  await planFailures({ path: '/shop/shopCollection', kind: 'refuse', msg: '操作过于频繁' })
  await button(page, /^关注$/).tap()
  await page.getByText('操作过于频繁').waitFor()
  await button(page, /^关注$/).tap()
  await button(page, '已关注').waitFor()
  await screen(page).getByRole('tab', { name: '评价' }).tap()
  await screen(page).getByText('单证齐全：好评').waitFor()

  await page.goto('#/pages/user/shops-collect')
  await button(page, /望澜航运有限公司/).waitFor()
})
