import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).last()
const agree = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '确定', exact: true }).tap()
const look = (page: Page) => page.getByRole('button', { name: '去核对' }).tap()

/** The number of the record that stands there in a list, the latest first. */
async function numberAt(page: Page, at: number) {
  const card = screen(page).locator('.s-detail').nth(at)
  await card.waitFor()
  return (await card.textContent())!.match(/[A-Z]{2,}\d{6,}/)![0]
}

it('sends one waybill when its answer and the look after it are lost', async () => {
  const driver = await openPhone({ user: 'driver', at: '/pages/driver/index' })
  const before = await numberAt(driver, 0)

  const fleet = await openPhone({ user: 'fleet', at: '/pages/market/order/myQuote' })
  await button(fleet, '查看订单').tap()
  await button(fleet, '接单').tap()
  await agree(fleet)
  await button(fleet, '指派').tap()
  for (const row of [/陈师傅/, /津C88301/]) {
    await screen(fleet).getByRole('checkbox', { name: row }).tap()
    await button(fleet, '下一步').tap()
  }
  const weight = screen(fleet).getByPlaceholder('请输入计划吨数')
  await weight.fill('36')
  await planFailures({ path: '/addDriverWaybill', kind: 'lost' }, { path: '/order/', kind: 'broken', times: 9 })
  await button(fleet, '派单').tap()
  await agree(fleet)
  await fleet.getByText('操作可能已经成功，请先核对').waitFor()
  await agree(fleet)
  await button(fleet, '派单').tap()
  await fleet.getByRole('button', { name: '取消', exact: true }).tap()
  expect(await weight.inputValue()).toBe('36')

  await planFailures()
  await driver.reload()
  await expect.poll(() => numberAt(driver, 1)).toBe(before)
})

it('places one order when its answer and the look after it are lost', async () => {
  const page = await openPhone({ user: 'shipper', at: '/pages/order/service_list' })
  const before = await numberAt(page, 0)
  await page.goto('#/pages/goods/list')
  await screen(page).locator('.goods-card').first().waitFor()
  await screen(page).getByRole('searchbox').fill('绑扎')
  await screen(page).getByRole('searchbox').press('Enter')
  await button(page, /框架箱绑扎/).tap()
  await button(page, '去购买').tap()
  const remark = screen(page).getByPlaceholder('请输入备注')
  await remark.fill('共 6 箱')
  await planFailures({ path: '/orderMain/service', kind: 'lost' }, { path: '/order/', kind: 'broken', times: 9 })
  await button(page, '立即下单').tap()
  await agree(page)
  await look(page)
  await page.waitForURL('**/service_list')
  await page.goBack()
  expect(await remark.inputValue()).toBe('共 6 箱')
  await planFailures()
  await button(page, '立即下单').tap()
  await look(page)
  await page.waitForURL('**/service_list')
  expect(await numberAt(page, 1)).toBe(before)
})

it('books one visit when the answer to it is lost', async () => {
  const page = await openPhone({ user: 'driver', at: '/pages/portService/container/index' })
  const before = await numberAt(page, 0)
  await button(page, '+ 新增预约').tap()
  for (const [field, choice] of [['zyplace', '北港集装箱码头'], ['vehicle', '津C·60518']]) {
    await screen(page).locator(`[name=${field}]`).tap()
    await button(page, choice!).tap()
  }
  for (const [field, choice] of [['glyhType', '不申请'], ['zyType', '提空']]) {
    await screen(page).locator(`[name=${field}]`).tap()
    await page.locator('.su-popup').getByText(choice!).tap()
    await page.locator('.su-popup').getByText('确定', { exact: true }).tap()
    await page.locator('.su-popup').waitFor({ state: 'detached' })
  }
  await screen(page).getByPlaceholder('请输入委托号').fill('WT269001')
  await planFailures({ path: '/appoint/container', kind: 'lost' })
  await button(page, '提交预约').tap()
  await look(page)
  await page.waitForURL('**/container/index')
  expect(await numberAt(page, 1)).toBe(before)
})
