/*
 * Takes one order through the hands of three users: the fleet accepts and dispatches it, the
 * driver transports it, the shipper audits the waybill. Each part needs the state that the one
 * before has left, so the order of the steps is fixed. Accepting and auditing are first tried over
 * a broken connection and then repeated.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true })
const tap = (page: Page, name: string) => button(page, name).first().click()
const told = (page: Page, text: string) => page.locator('.van-toast', { hasText: text }).waitFor()
/** Taps, and answers the question with yes. */
async function confirm(page: Page, name: string, note: string) {
  await tap(page, name)
  await page.getByRole('dialog').getByRole('button', { name: '确定', exact: true }).click()
  await told(page, note)
}
/** The reason is told, and nothing has happened. */
async function survives(page: Page, path: string, name: string) {
  await planFailures({ path, kind: 'drop', times: 9 })
  // The question is answered with yes as usual, but the notice must be that of the failure. The
  // button has to remain, as the caller presses it again.
  await confirm(page, name, '网络连接失败')
  await planFailures()
}

it('carries an adopted quote to its audited waybill', async () => {
  const fleet = await openPhone({ user: 'fleet', at: '/pages/market/order/myQuote' })
  await tap(fleet, '查看订单')
  await survives(fleet, '/cblDistributionReceiving', '接单')
  await confirm(fleet, '接单', '接单成功')

  await tap(fleet, '指派')
  for (const row of [/陈师傅/, /津C88301/]) {
    await screen(fleet).getByRole('checkbox', { name: row }).click()
    await tap(fleet, '下一步')
  }
  const weight = screen(fleet).getByPlaceholder('请输入计划吨数')
  // Ten times the weight dispatched below, to show that a waybill cannot exceed what is left of
  // the order.
  await weight.fill('960')
  await confirm(fleet, '派单', '派单数量超出工单剩余数量')
  await weight.fill('96')
  await confirm(fleet, '派单', '恭喜您，派单成功！')
  // With 96 nothing is left to dispatch, so the button has to go.
  await button(fleet, '指派').waitFor({ state: 'detached' })

  const driver = await openPhone({ user: 'driver', at: '/pages/driver/index' })
  await screen(driver).getByRole('button', { name: /^运单号/ }).first().click()
  await confirm(driver, '确认承接', '确认接单成功')
  for (const [step, photo, submit, note] of [['开始运输', '发货单', '提交申请', '开始运输成功'], ['运输结束', '回执单', '运输结束', '结束运输成功']] as const) {
    await tap(driver, step)
    // The wait for the file chooser has to be running before the tap opens it. A screenshot serves
    // as the photo, so a real JPEG is uploaded.
    const [chooser] = await Promise.all([driver.waitForEvent('filechooser'), tap(driver, `拍摄${photo}`)])
    await chooser.setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await driver.screenshot({ type: 'jpeg' }) })
    if (step === '运输结束') {
      for (const name of ['装车重量', '卸车重量', '货物重量'])
        await screen(driver).getByPlaceholder(`请输入${name}`).fill('96')
    }
    // On the second round the submitting button has the same name as the step, 运输结束, so the last
    // one is taken.
    await button(driver, submit).last().click()
    await told(driver, note)
  }

  // The carrier reads the waybill, the shipper judges it.
  await tap(fleet, '查看')
  await screen(fleet).getByRole('button', { name: /^运单编号/ }).click()
  await screen(fleet).getByText('审核中').waitFor()
  // Read only after 审核中 is shown, because `count` does not wait and an unfinished page would have
  // no button either.
  expect(await button(fleet, '审核').count()).toBe(0)

  const shipper = await openSignedIn('shipper', '/pages/market/order/list?id=4')
  await tap(shipper, '订单详情')
  await tap(shipper, '查看')
  await screen(shipper).getByRole('button', { name: /^运单编号/ }).click()
  await expect.poll(() => screen(shipper).getByText(/^(?:FHD|HZD)-/).count()).toBe(2)
  await survives(shipper, '/waybillAudit', '审核')
  await confirm(shipper, '审核', '审核成功')
  await button(shipper, '审核').waitFor({ state: 'detached' })
  // Before the audit the order was opened from the list with id=4; now it must be found in the one
  // with id=5.
  await shipper.goto('#/pages/market/order/list?id=5')
  await button(shipper, '订单详情').waitFor()
})
