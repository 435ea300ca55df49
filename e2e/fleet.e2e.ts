/*
 * Fills in the forms for trucks, ships and drivers, has them refused, mends them and looks for the
 * result in the lists. Rows are addressed by their `data-field`, and small helpers cover the ways
 * of answering one: typing, a picking screen, a bottom popup and the plate keyboard. Several tests
 * leave the form or reload it midway, so they also rely on the saved draft. After a refusal only
 * the offending value is changed, which shows that the rest was kept.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openSignedIn, photograph, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true })
/**
 * Only the row itself is found here. Popups and the plate keyboard are looked for from the page,
 * outside the row.
 */
const row = (page: Page, field: string) => screen(page).locator(`[data-field=${field}]`)
const fill = (page: Page, field: string, text: string) => row(page, field).locator('input').fill(text)

async function choose(page: Page, field: string, option: string) {
  await row(page, field).locator('.van-field').click()
  // The option is tapped on the current screen, since the row leads to a picking screen; `confirm`
  // stays on the form and works in a popup instead.
  await screen(page).getByText(option, { exact: true }).click()
}

/** Takes what a popup offers first. */
async function confirm(page: Page, field: string) {
  await row(page, field).locator('.van-field').click()
  await page.locator('.van-popup--bottom').getByText('确定', { exact: true }).click()
  // A popup still closing could catch the next click, and the next call looks for the same class.
  await page.locator('.van-popup--bottom').waitFor({ state: 'hidden' })
}

async function typePlate(page: Page, plate: string) {
  await row(page, 'vehicle').getByRole('button').first().click()
  // One key is pressed per character, seven for 津C88301. No closing button is pressed: the
  // keyboard goes away after the last key, so a plate that is too short would leave the wait below
  // hanging.
  for (const key of plate)
    await page.locator('.plate-keys').getByRole('button', { name: key, exact: true }).click()
  await page.locator('.plate-keys').waitFor({ state: 'hidden' })
}

it('adds a truck with its papers, is refused, mends it and finds it in the list', async () => {
  const page = await openSignedIn('fleet', '/pages/index/app/driver/list_vehiclemanagement')
  await button(page, '+ 新增车辆').click()
  // Submitted empty, so that the form names the first choice that is missing.
  await button(page, '提交信息').click()
  await page.locator('.van-toast', { hasText: '请选择车辆类型' }).waitFor()

  await choose(page, 'vehicleCategoryCode', '件散货车')
  await row(page, 'plateColorCode').locator('.van-field').click()
  await page.getByRole('radio', { name: '黄色', exact: true }).click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await typePlate(page, '津C88301')
  await fill(page, 'contacts', '刘师傅')
  await fill(page, 'contactPhone', '13900001001')
  await choose(page, 'vehicleTypeCode', '厢式货车')
  await choose(page, 'vehicleLength', '9.6米')
  await choose(page, 'vehicleAttribute', '3轴-载货汽车-25吨')
  await fill(page, 'driverCertNo', '12010000218')

  // Looking for the next paper takes a while: the phone has closed the page meanwhile.
  await page.waitForURL('**/addcars*')
  await page.reload()
  await page.getByText('已恢复上次填写的内容').waitFor()
  // What was entered before the reload is not typed again, so the submission depends on the
  // restored draft.
  await fill(page, 'transportPermitNo', '津交运管字218号')
  await confirm(page, 'transportPermitType')
  await confirm(page, 'drivingPermitDeadline')
  await confirm(page, 'insurer')
  await fill(page, 'insureNo', 'JQ2026218')
  await fill(page, 'insureAmount', '20')
  await confirm(page, 'insureEnd')
  await photograph(page, '交强险保单照片', '行驶证图片', '车头道路运输证')

  await planFailures({ path: '/vehicleInfo', kind: 'drop', times: 9 })
  await button(page, '提交信息').click()
  await page.getByText('网络连接失败').waitFor()
  await planFailures()
  await button(page, '提交信息').click()
  await page.getByText('车辆津C88301已存在').waitFor()
  // Cancelling the message returns to the filled form, where the plate is the one value replaced.
  await page.getByText('取消', { exact: true }).click()
  await typePlate(page, '津C88309')
  // The method is checked too, so that reading from the same path is not mistaken for the
  // submission. The wait begins before the click that sends it.
  const sent = page.waitForRequest(request => request.method() === 'POST' && request.url().endsWith('/vehicleInfo'))
  await button(page, '提交信息').click()
  // These values are derived by the form: the load of 25 from the choice 3轴-载货汽车-25吨, and the
  // colour 黄 from 黄色. No step here types the 2099 deadline.
  expect((await sent).postDataJSON()).toMatchObject({
    vehicle: '津C88309',
    plateColorName: '黄',
    vehicleFreightDTO: { vehicleLoadWeight: 25, transportPermitDeadline: '2099-12-31 00:00:00', imgTransportPermit: expect.stringContaining('fileName=') },
  })

  await screen(page).getByText('津C·88309').click()
  await screen(page).getByText('3轴-载货汽车-25吨').waitFor()
  await page.goBack()
  await button(page, '+ 新增车辆').click()
  // The row has to be on screen first, since `count()` does not wait. A stored truck must leave no
  // draft behind for the next one.
  await row(page, 'contacts').waitFor()
  expect(await page.getByText('已恢复上次填写的内容').count()).toBe(0)
})

it('adds a ship, is refused, mends it; a ship that did not load cannot be stored over', async () => {
  const page = await openSignedIn('shipowner', '/pages/index/app/driver/list_shipmanagement')
  await button(page, '+ 新增船舶').click()
  await button(page, '提交信息').click()
  // An empty form shows exactly eight messages, so adding or dropping a required field changes
  // this number.
  expect(await screen(page).locator('.van-field__error-message').count()).toBe(8)
  // Entries keep their written order. The call sign goes in as bx19 and is expected as BX19 on the
  // detail page.
  for (const [field, text] of Object.entries({ shipCode: 'BHLH1', cusNo: '9012345', shipNameEn: 'WANG LAN XIN 9', shipNameCn: '望澜新9', shipCompany: '望澜航运有限公司', shipLength: '98.5', callsign: 'bx19' }))
    await fill(page, field, text)
  await choose(page, 'shipTypeCode', '散货船')
  await choose(page, 'registryPort', '澜汐港')
  await choose(page, 'shipNationality', '中国')
  await confirm(page, 'buileddate')
  await photograph(page, '适航证书')
  await button(page, '提交信息').click()
  await page.getByText('船舶代码BHLH1已存在').waitFor()
  await fill(page, 'shipCode', 'BHX9')
  await button(page, '提交信息').click()
  await screen(page).getByText('BHX9').click()
  await screen(page).getByText('BX19').waitFor()
  await screen(page).getByRole('button', { name: '适航证书' }).waitFor()
  // The list has to be loaded again before a failure is planned, so that the refusal meets the
  // ship being opened for editing. The wait is set up before going back, as the request follows at
  // once.
  const listed = page.waitForResponse('**/getShipInfoByComp*')
  await page.goBack()
  await listed

  await planFailures({ path: '/shipInfo/', kind: 'refuse', msg: '查询超时' })
  await screen(page).getByRole('button', { name: '修改' }).first().click()
  await page.getByText('查询超时').waitFor()
  // With the ship not loaded, submitting would store an empty form over it, so the button must be
  // absent.
  expect(await button(page, '提交信息').count()).toBe(0)
  await page.getByText('重新加载').click()
  await button(page, '提交信息').waitFor()
})

it('invites a driver and removes one', async () => {
  const page = await openSignedIn('fleet', '/pages/index/app/driverManagement/list')
  await button(page, '新 增').click()
  // A driver has to be looked up before being added. The next lookup finds nobody, and then only
  // the phone number is changed.
  await button(page, '提交').click()
  await page.getByText('请先查询司机').waitFor()
  await fill(page, 'driver', '郭师傅')
  await fill(page, 'tel', '13900002009')
  await button(page, '查询').click()
  await page.getByText('未查询到该司机的资质信息').waitFor()
  await fill(page, 'tel', '13900002001')
  await button(page, '查询').click()
  await screen(page).getByText('120102198503120018').waitFor()
  await button(page, '提交').click()
  await page.getByText('添加司机成功').waitFor()
  await page.goBack()
  await screen(page).getByText('13900002001').waitFor()
  // The first entry is deleted and the driver just added must vanish, so the list has to show the
  // newest one on top.
  await button(page, '删除').first().click()
  await page.getByText('确认删除当前司机信息吗？').waitFor()
  await page.getByText('确定', { exact: true }).click()
  await screen(page).getByText('13900002001').waitFor({ state: 'detached' })
})

it('returns to the form when a picking screen was loaded anew', async () => {
  const page = await openSignedIn('fleet', '/pages/index/app/driver/addcars')
  await fill(page, 'contacts', '王调度')
  await row(page, 'vehicleTypeCode').locator('.van-field').click()
  await screen(page).getByText('厢式货车', { exact: true }).waitFor()
  // The reload happens on the picking screen, which has lost the form it was to answer. The form
  // must come back with its draft, and picking must work again.
  await page.reload()
  await screen(page).getByText('已恢复上次填写的内容').waitFor()
  await choose(page, 'vehicleTypeCode', '厢式货车')
  // The chosen value arrives some time after the return to the form, so it is polled rather than
  // read once.
  await expect.poll(() => row(page, 'vehicleTypeCode').locator('input').inputValue()).toBe('厢式货车')
})
