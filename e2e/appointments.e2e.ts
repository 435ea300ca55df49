import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const list = (page: Page) => screen(page).locator('.s-detail')
const cardOf = (page: Page, number: string) => list(page).filter({ hasText: number })

/** What the list asks for when `act` makes it load anew. */
async function askedBy(page: Page, path: string, act: () => Promise<unknown>) {
  const [request] = await Promise.all([page.waitForRequest(one => one.url().includes(path)), act()])
  return Object.fromEntries(new URL(request.url()).searchParams)
}

/** From the applications, as the gates know the user there. */
async function openFunction(user: string, name: string) {
  const page = await openPhone({ at: '/pages/index/app', user })
  await screen(page).getByRole('button', { name, exact: true }).click()
  await list(page).first().waitFor()
  return page
}

it('fills a form with what is picked on other screens', async () => {
  const page = await openFunction('fleet', '特种货运预约')
  await page.goto('#/pages/portService/container/add')
  await screen(page).locator('[data-field=zyplace] .van-field').click()
  await screen(page).getByRole('searchbox', { name: '搜索作业地点' }).fill('白鹭')
  await screen(page).getByRole('button', { name: '白鹭湾场站' }).click()
  await screen(page).locator('[data-field=vehicle] .van-field').click()
  await page.goBack()
  await screen(page).locator('[data-field=vehicle] .van-field').click()
  await screen(page).getByRole('button', { name: '津C·88301' }).click()
  const valueOf = (field: string) => screen(page).locator(`[data-field=${field}] input`).inputValue()
  expect([await valueOf('zyplace'), await valueOf('vehicle'), await valueOf('contacts')]).toEqual(['白鹭湾场站', '津C88301', '刘师傅'])
})

it('narrows the history of appointments and takes one back', async () => {
  const page = await openFunction('fleet', '特种货运预约')
  await screen(page).locator('.s-list-page__tools').getByRole('button', { name: '筛选' }).click()
  const sheet = page.getByRole('dialog', { name: '条件筛选' })
  await sheet.getByRole('button', { name: '待确认' }).first().click()
  await sheet.getByPlaceholder('请输入车牌号').fill('51807')
  const path = '/appoint/special/page'
  expect(await askedBy(page, path, () => sheet.getByRole('button', { name: '筛选' }).click())).toEqual({ current: '1', size: '10', vehicle: '51807', confirmState: '0' })
  expect(await screen(page).getByRole('searchbox').inputValue()).toBe('51807')
  await screen(page).locator('.s-list-page__tools').getByRole('button', { name: '筛选' }).click()
  expect(await askedBy(page, path, () => sheet.getByRole('button', { name: '重置' }).click())).toEqual({ current: '1', size: '10' })
  await sheet.getByRole('button', { name: '筛选' }).click()

  const first = cardOf(page, 'TZ202640001')
  await planFailures({ path: '/appoint/special/93001', kind: 'odd', msg: '车辆已进港' })
  for (const outcome of ['车辆已进港', '作废成功']) {
    await first.getByRole('button', { name: '作废' }).click()
    await page.getByRole('button', { name: '确定' }).click()
    await page.getByText(outcome).waitFor()
    if (outcome === '车辆已进港')
      await page.getByRole('button', { name: '确定' }).click()
  }
  await first.getByText('已作废').waitFor()
  expect(await first.getByRole('button', { name: '作废' }).count()).toBe(0)
})

it('records when trucks left, each with a time of its own', async () => {
  const page = await openFunction('terminal', '其他货运确认')
  const dialog = page.getByRole('dialog', { name: '离港', exact: true })
  const chooseTime = async () => {
    await dialog.locator('.van-field').click()
    await page.getByRole('button', { name: '下一步' }).click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  const confirm = dialog.getByRole('button', { name: '确定' })
  await cardOf(page, 'QT202640006').getByRole('button', { name: '离港' }).click()
  await confirm.click()
  await dialog.getByText('请选择离港时间').last().waitFor()
  await chooseTime()
  await planFailures({ path: '/special/departures', kind: 'refuse', msg: '车辆未过磅' })
  await confirm.click()
  await page.getByText('车辆未过磅').waitFor()
  await page.locator('.van-dialog').getByText('确定').click()
  expect(await dialog.locator('input').inputValue()).toMatch(/^\d{4}-/)
  await confirm.click()
  await page.getByText('离港成功').waitFor()
  await cardOf(page, 'QT202640006').getByText('已离港').waitFor()
  await cardOf(page, 'QT202640007').getByRole('button', { name: '离港' }).click()
  expect(await dialog.locator('input').inputValue()).toBe('')
  // The answer is lost, and the list shows that it was done.
  await chooseTime()
  await planFailures({ path: '/special/departures', kind: 'lost' })
  await confirm.click()
  await cardOf(page, 'QT202640007').getByText('已离港').waitFor()
  await dialog.waitFor({ state: 'hidden' })
})
