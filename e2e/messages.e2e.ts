/*
 * Drives the message screens of the phone application and checks when the unread badge goes down
 * and how a link in a message body is followed. `usePhones` has to run at the top of the file,
 * because it registers the hooks that start the browser and the gateway behind every `openPhone`.
 * The first journey lives on the gateway's sample records, the second puts an answer of its own in
 * their place.
 */
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const folder = '/pages/Velquo/pages/Conversation'

it('counts a message as read once it was shown, not when it could not be loaded', async () => {
  const page = await openPhone({ at: `${folder}/index`, user: 'fleet' })
  // The locator is looked up anew at each use, so it still serves after leaving the list and
  // coming back.
  const badge = screen(page).locator('.message-row', { hasText: '通知' }).getByLabel(/^\d+ 条$/)
  await badge.waitFor()
  const before = Number(await badge.textContent())

  await planFailures({ path: '/event/messageEvent/18', kind: 'refuse', msg: '消息暂时无法读取' })
  await screen(page).getByRole('button', { name: '通知' }).tap()
  await screen(page).getByRole('button', { name: '运输订单已派车' }).first().tap()
  await screen(page).getByText('消息暂时无法读取').waitFor()
  await page.goBack()
  await page.goBack()
  expect(await badge.textContent()).toBe(String(before))

  await screen(page).getByRole('button', { name: '通知' }).tap()
  await screen(page).getByRole('button', { name: '运输订单已派车' }).first().tap()
  await screen(page).getByText('内容结束').waitFor()
  await page.goBack()
  await screen(page).getByRole('button', { name: '一键已读' }).waitFor()
  await page.goBack()
  // With 5 unread messages at the start, this waits for the label "4 条".
  await screen(page).getByLabel(`${before - 1} 条`).waitFor()

  await screen(page).getByRole('button', { name: '通知' }).tap()
  await screen(page).getByLabel('未读').first().waitFor()
  await screen(page).getByRole('button', { name: '一键已读' }).tap()
  await screen(page).getByLabel('未读').first().waitFor({ state: 'detached' })
  await page.goBack()
  await badge.waitFor({ state: 'detached' })
})

it('follows a link in a message with its long id intact, and asks before a web page', async () => {
  const page = await openPhone({ at: `${folder}/list?type=rec`, user: 'shipper' })
  // The id is odd and far above 2^53, where a JavaScript number can only step by 256. Turned into
  // a number anywhere on the way, it would reach the address with other last digits.
  const link = '<a data-path-code="GOODS" data-jump-params="{id:1893745520118046721}">查看商品</a>'
  await page.route(/\/event\/messagePublic\/\d+$/, route => route.fulfill({
    json: { code: 0, data: { title: '运费险', titleUrl: 'https://port.example/insurance', createTime: '2025-06-01 08:00:00', publicContent: link } },
  }))
  await screen(page).locator('.message-row').first().tap()
  await screen(page).getByRole('button', { name: '运费险' }).tap()
  await page.getByText('https://port.example/insurance').waitFor()
  await page.getByRole('button', { name: '取消' }).tap()
  await screen(page).getByText('查看商品').tap()
  await page.waitForURL('**/#/pages/goods/index?id=1893745520118046721')
})
