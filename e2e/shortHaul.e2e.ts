/*
 * The first journey passes a short-haul order from the fleet's phone to the driver's by a picture
 * of its QR code, and ends in the fleet's statistics. The second enters a waybill by hand while
 * lookups and answers fail, and must end with exactly one. Both depend on order: each step works
 * on what the step before has stored, and planned failures are set just before the tap that meets
 * them.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const card = (page: Page, text: string) => screen(page).locator('.s-detail').filter({ hasText: text })
const row = (page: Page, text: string) => screen(page).locator('.picker__row').filter({ hasText: text })
/**
 * Names must match exactly, since 接单 is also part of 扫码接单.
 */
const tap = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true }).click()
const accept = (page: Page) => page.locator('.van-dialog').getByText('确定', { exact: true }).click()

/**
 * The name serves twice, in the field's placeholder and as the title of its dialog. The choice has
 * two stages, so 下一步 comes before 确定.
 */
async function chooseMoment(page: Page, name: string, { later = false } = {}) {
  await screen(page).getByPlaceholder(`请选择${name}`).click()
  const popup = page.getByRole('dialog', { name })
  // Takes the item right after the selected one in the first column, which puts the end later than
  // a start left at its preset.
  if (later)
    await popup.locator('.van-picker-column').nth(0).locator('.van-picker-column__item--selected + *').click()
  await popup.getByRole('button', { name: '下一步' }).click()
  await popup.getByRole('button', { name: '确定', exact: true }).click()
}

it('follows a short-haul order from its acceptance to the day\'s trips', async () => {
  const fleet = await openPhone({ at: '/pages/index/app', user: 'fleet' })
  await tap(fleet, '短倒订单')
  const order = card(fleet, 'DX260700')
  await order.getByRole('button', { name: '接单' }).click()
  await accept(fleet)
  await order.getByText('已接单').waitFor()
  await order.getByRole('button', { name: '查看' }).click()
  await tap(fleet, '二维码管理')
  await chooseMoment(fleet, '开始时间')
  await chooseMoment(fleet, '结束时间', { later: true })
  await tap(fleet, '生成二维码')
  await card(fleet, '启用').first().getByRole('button', { name: '预览' }).click()
  // This picture is all that passes from one phone to the other; the driver's page has to read the
  // code out of it.
  const code = await screen(fleet).getByRole('img', { name: '接单二维码' }).screenshot()

  const driver = await openPhone({ at: '/pages/index/app', user: 'driver' })
  await tap(driver, '短倒接单')
  // Used for both trips. The picture goes in through the album, so no camera is needed.
  const take = async () => {
    await tap(driver, '扫码接单')
    const [chooser] = await Promise.all([driver.waitForEvent('filechooser'), driver.getByRole('button', { name: '相册' }).last().click()])
    await chooser.setFiles({ name: 'code.png', mimeType: 'image/png', buffer: code })
  }
  await take()
  await screen(driver).getByPlaceholder('请选择车辆').click()
  await row(driver, '津C·60518').click()
  // Others scan the same code: which of its boxes this is, only the driver knows.
  await screen(driver).getByPlaceholder('请选择箱号').click()
  await driver.getByRole('dialog', { name: '箱号1' }).getByText('确定', { exact: true }).click()
  // Truck and box are chosen by now; the second tap after the refusal must do without choosing
  // them again.
  await planFailures({ path: '/orderShortHaulDispatch/agree', kind: 'refuse', msg: '系统维护中' })
  await tap(driver, '接单')
  await driver.getByText('系统维护中').waitFor()
  await tap(driver, '接单')
  const trip = card(driver, 'DB202680041')
  await trip.getByRole('button', { name: '开始运输' }).click()
  await accept(driver)
  await trip.getByRole('button', { name: '完成运输' }).click()
  await tap(driver, '确认完成')
  await accept(driver)
  await trip.getByText('完成', { exact: true }).waitFor()

  // The next trip takes two taps: truck and cargo are there. It shows, whatever was searched before.
  await screen(driver).getByPlaceholder('输入运单号检索').fill('DB202680041')
  await card(driver, 'DB202680001').waitFor({ state: 'detached' })
  await take()
  await tap(driver, '接单')
  // The search still held DB202680041, which does not match DB202680042. The new trip can show
  // only if the search no longer applies.
  await card(driver, 'DB202680042').getByText('待运输').waitFor()

  await fleet.goto('#/pages/shortHaul/statics/index')
  const today = card(fleet, '趟次').first()
  // DB202680041 is finished and DB202680042 still waits, and the day's card has to show an exact
  // 1.
  await today.getByText('1', { exact: true }).waitFor()
  await today.getByRole('button', { name: '查看' }).click()
  await card(fleet, 'DB202680041').getByText('津C·60518').waitFor()
})

it('enters one waybill by hand, with its fleet, though answers and the look after them are lost', async () => {
  const driver = await openPhone({ at: '/pages/shortHaul/dispatch/index', user: 'driver' })
  await tap(driver, '录入运单')
  // The key finds the field by its data attribute, and the name picks the row in the list that
  // opens.
  const choose = async (key: string, name: string) => {
    await screen(driver).locator(`[data-field=${key}] .van-field`).click()
    await row(driver, name).click()
  }
  // The fleet of the truck cannot be looked up at first. The driver is told so after submitting
  // and can go on.
  await planFailures({ path: '/getFleet', kind: 'broken', times: 2 })
  await choose('order', 'BL2607112')
  await choose('truck', '津C·60518')
  const box = screen(driver).getByPlaceholder('请输入箱号1', { exact: true })
  // Typed in small letters on purpose: the form and the list must both show HCXU7700123.
  await box.fill('hcxu7700123')
  await tap(driver, '提交')
  await accept(driver)
  await driver.getByText('车辆所属车队查询失败').waitFor()
  await accept(driver)

  // The waybill is stored but its answer is lost, and the list that could prove it is broken too.
  // The driver cannot know yet whether the entry exists.
  await planFailures({ path: '/manualEnterShortHaul', kind: 'lost' }, { path: '/driver/getWaybill', kind: 'broken', times: 9 })
  await tap(driver, '提交')
  await accept(driver)
  const look = () => driver.getByRole('button', { name: '去核对' }).click()
  await look()
  await screen(driver).getByText('服务器开小差啦').waitFor()
  await driver.goBack()
  // Back from the broken list, the form must still hold its entries, now with the fleet that could
  // not be found before.
  await screen(driver).getByText('所属车队：澜汐顺达车队').waitFor()
  expect(await box.inputValue()).toBe('HCXU7700123')
  // No confirmation follows this time: the tap has to lead to 去核对 again instead of sending the
  // waybill once more.
  await tap(driver, '提交')
  // Called without arguments it ends the planned failures, so the list can load at last.
  await planFailures()
  await look()
  await card(driver, 'HCXU7700123').waitFor()
  // Submitted twice by the driver, the waybill may exist only once.
  expect(await card(driver, 'HCXU7700123').count()).toBe(1)
})
