/*
 * Plays the tally clerk's work end to end: one test walks a whole shift, the other searches a day
 * list. The shift is a chain, since the entrust bound first is the one whose truck is inspected,
 * confirmed and at last handed over, so a step that is dropped or moved breaks those after it.
 * Failures are planned right before the tap that shall meet them; then the test looks at what the
 * screen kept and at how many records came of it.
 */
import type { Page } from 'playwright-core'
import { Buffer } from 'node:buffer'
import QRCode from 'qrcode'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const card = (page: Page, text: string) => screen(page).locator('.s-detail').filter({ hasText: text })
const row = (page: Page, text: string) => screen(page).locator('.picker__row').filter({ hasText: text })
/**
 * Without `exact` a name also matches in part: "委托绑定" would find "+ 委托绑定" too, and "查验" would find
 * "现场查验".
 */
const tap = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true }).click()
const accept = (page: Page) => page.locator('.van-dialog').getByText('确定', { exact: true }).click()

/** There is no camera, but a picture of the code will do. */
async function showCode(page: Page, text: string) {
  // The wait for the chooser begins together with the click; begun after it, it could miss the
  // event and hang.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '拍照识别' }).last().click()])
  await chooser.setFiles({ name: 'code.png', mimeType: 'image/png', buffer: Buffer.from(await QRCode.toBuffer(text)) })
}

it('works a shift at the bulk terminal: binds an entrust, inspects trucks, confirms their loads, hands over', async () => {
  const page = await openPhone({ at: '/pages/index/app', user: 'tally' })
  await tap(page, '委托绑定')
  await tap(page, '+ 委托绑定')
  await card(page, 'LH20264103').getByRole('button').click()
  await tap(page, '绑定委托')
  await card(page, 'LH20264103').getByText('周理货').waitFor()
  await page.goBack()

  // The truck at the gate has no pass; the next one is one tap away.
  await tap(page, '现场查验')
  await tap(page, '扫码')
  await showCode(page, '津C23407')
  await page.getByText('该车号无查验信息').waitFor()
  await tap(page, '继续扫码')
  await showCode(page, '津C20540')
  const pass = page.getByRole('dialog', { name: '待查验信息' })
  await pass.getByText('LH20264103').waitFor()
  await pass.getByText('津C·20540').waitFor()
  await planFailures({ path: '/addOrUpdateTallyConfirm', kind: 'refuse', msg: '系统维护中' })
  await tap(page, '查验')
  await accept(page)
  await page.getByText('系统维护中').waitFor()
  // The answer gets lost: the truck stays on screen until the clerk has looked whether it counts.
  await planFailures({ path: '/addOrUpdateTallyConfirm', kind: 'lost' })
  await tap(page, '查验')
  await accept(page)
  await pass.getByText('津C·20540').waitFor()
  await page.getByRole('button', { name: '去核对' }).click()
  // The lost answer hid a success: the gateway had recorded the inspection, and the look-up shows
  // it.
  await card(page, '津C·20540').getByText('已查验').waitFor()
  await page.getByRole('tab', { name: '已绑定的委托' }).click()
  // `exact` matters here, as a loose "3" would also be found in the number LH20264103 itself.
  await card(page, 'LH20264103').getByText('3', { exact: true }).waitFor()
  await page.goBack()

  await tap(page, '发货确认')
  // Two taps on one name: the first opens the list from the menu, the second is the list's own
  // button for a new confirmation.
  await tap(page, '发货确认')
  await screen(page).getByPlaceholder('请选择委托').click()
  await row(page, 'LH20264103').click()
  await screen(page).getByPlaceholder('请选择车辆').click()
  await row(page, '津C·20540').click()
  await tap(page, '确认发货')
  await accept(page)
  await card(page, '津C·20540').getByText('已确认').waitFor()
  // The ship stays chosen: the next trucks are there at once.
  await tap(page, '发货确认')
  await row(page, '津C·21272').click()
  await screen(page).getByText('发货未确认').waitFor()
  await page.goBack()
  await page.goBack()

  await tap(page, '委托绑定')
  await card(page, 'LH20264103').getByRole('button').first().click()
  await tap(page, '交接班(1)')
  await page.getByPlaceholder('请选择交班理货人').click()
  await page.getByRole('dialog', { name: '交班理货人' }).getByText('确定', { exact: true }).click()
  // Neither the answer nor the look after it comes: what was chosen stays, and goes out no second time.
  const handOver = () => page.getByRole('dialog', { name: '交接班' }).getByRole('button', { name: '确认' }).click()
  // The first plan loses the answer to the handover, the second breaks the list by which the app
  // would find out whether it counted.
  await planFailures({ path: '/changeConfirmWtBind', kind: 'lost' }, { path: '/tallyWtnoBindPage', kind: 'broken', times: 9 })
  await handOver()
  await page.getByText('网络连接失败').waitFor()
  expect(await page.getByPlaceholder('请选择交班理货人').inputValue()).toBe('吴理货')
  // With no plans given, the look-up works again and the second confirmation can learn what became
  // of the first.
  await planFailures()
  await handOver()
  // `count()` reads once without waiting, so it is polled until the entrust has left the list.
  await expect.poll(() => card(page, 'LH20264103').count()).toBe(0)
  await tap(page, '交班记录')
  await card(page, '周理货 -> 吴理货').getByText('玉米').waitFor()
  // Two confirmations, one record: a handover sent twice would show a second card here.
  expect(await card(page, '周理货 -> 吴理货').count()).toBe(1)
})

it('finds ships as the table shows them, and nothing by what it leaves out', async () => {
  const page = await openPhone({ at: '/pages/portService/tallyingInspection/dayData/index', user: 'tally' })
  const search = screen(page).getByPlaceholder('请输入船名/航次')
  await search.fill('潮平之星/2416E')
  await screen(page).getByText('津C10000').waitFor()
  // A field without a value turns into "null" when it is joined into a text, and a search over
  // such text would find it.
  await search.fill('null')
  await screen(page).getByText('暂无数据').waitFor()
})
