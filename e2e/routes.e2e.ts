/*
 * One journey follows a shipper from the search form over the map and the wheels to a route with
 * one change, then through the order form to the list of orders. Wrong or refused steps come
 * before the right ones, to show that the form explains itself and keeps its entries. Going back
 * at the end must still find the search result.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

/** Opens a row of the form and takes an option from its wheel. */
async function take(page: Page, field: string, option?: string) {
  await screen(page).locator(`[name=${field}]`).tap()
  const wheel = page.locator('.su-popup')
  // Without an option, the wheel's current choice is confirmed as it stands.
  if (option)
    await wheel.getByText(option, { exact: true }).tap()
  await wheel.getByText('确定', { exact: true }).tap()
  // The next call looks for the same popup class and could otherwise catch this wheel while it is
  // closing.
  await wheel.waitFor({ state: 'detached' })
}

it('finds a route from a place on the map to a port abroad, and orders it', async () => {
  const page = await openPhone({ at: '/pages/query/search', user: 'shipper' })
  const query = screen(page).getByRole('button', { name: '查询' })
  await screen(page).locator('[name=startAddr]').fill('洛阳')
  await query.tap()
  // A typed place is not enough: the search waits until a point on the map has confirmed it.
  await screen(page).getByText('请在地图上确认起始地址').waitFor()
  await screen(page).getByRole('button', { name: '地图选点' }).first().tap()
  await screen(page).getByRole('button', { name: /工业路/ }).tap()
  await screen(page).getByRole('button', { name: '选择该地点' }).tap()

  await take(page, 'endCountryName', '韩国')
  await take(page, 'endName', '松岬')
  // Only 洛阳 was typed, so 洛阳市 shows that the place from the map has replaced the text.
  expect(await screen(page).locator('[name=startAddr]').inputValue()).toContain('洛阳市')
  await query.tap()
  const found = screen(page).locator('.s-detail', { hasText: '韩国 松岬' }).first()
  await found.getByRole('button', { name: '转1次' }).tap()
  await screen(page).getByText('天津市-滨海新区-澜汐').waitFor()
  await page.goBack()
  await found.getByRole('button', { name: '订购该路线' }).tap()

  const order = screen(page).getByRole('button', { name: '立即下单' })
  await screen(page).locator('[name=goodName]').fill('轴承')
  await order.tap()
  await screen(page).getByText('请填写箱数量').waitFor()
  await screen(page).locator('[name=ctnNum]').fill('2')
  // A single refusal: the goods must still be in the form afterwards, and the same button must
  // then succeed without new input.
  await planFailures({ path: 'routePlanOrder', kind: 'refuse', msg: '该航次已满', times: 1 })
  await order.tap()
  await page.getByText('该航次已满').waitFor()
  expect(await screen(page).locator('[name=goodName]').inputValue()).toBe('轴承')
  await order.tap()
  await page.getByText('下单成功！').waitFor()
  await page.waitForURL('**/#/pages/business/order/route_transport_list')
  await screen(page).getByText('轴承').first().waitFor()
  await page.goBack()
  await found.waitFor()
})
