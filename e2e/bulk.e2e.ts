import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { insist, openPhone, photograph, planFailures, screen, stay, usePhones } from './phone'

usePhones()

const card = (page: Page, text: string) => screen(page).locator('.s-detail').filter({ hasText: text })
const field = (page: Page, key: string, at = 0) => screen(page).locator(`[data-field=${key}]`).nth(at)
const valueOf = (page: Page, key: string) => field(page, key).locator('input').inputValue()
const tap = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true }).click()
const accept = (page: Page) => page.locator('.van-dialog').getByText('确定', { exact: true }).click()

async function openFunction(user: string, name: string) {
  const page = await openPhone({ at: '/pages/index/app', user })
  await tap(page, name)
  await screen(page).locator('.s-detail').first().waitFor()
  return page
}

async function chooseEntrust(page: Page, operation: number, number: string) {
  await field(page, 'entrustNo', operation).locator('.van-field').click()
  await card(page, number).getByRole('button').click()
}

it('books a truck that brings one cargo and takes another, for the company that confirms it', async () => {
  const page = await openFunction('fleet', '散货预约')
  await tap(page, '+ 新增预约')
  await tap(page, '选择')
  await screen(page).getByRole('button', { name: '津C·70315' }).click()
  expect(await valueOf(page, 'vehicleAttribute')).toBe('3轴-载货汽车-25吨')

  // Another plate is another truck.
  await field(page, 'vehicle').locator('input').fill('津C99999')
  await expect.poll(() => valueOf(page, 'driverCertNo')).toBe('')
  expect(await valueOf(page, 'contacts')).toBe('')
  await tap(page, '选择')
  await screen(page).getByRole('button', { name: '津C·70315' }).click()

  await chooseEntrust(page, 0, 'WT8002')
  await tap(page, '确定')
  await tap(page, '+ 添加更多作业')
  await chooseEntrust(page, 1, 'WT8014')
  await page.getByText('不可同时选择主港区和两翼港区委托').waitFor()
  await card(page, 'WT8011').getByRole('button').click()
  await page.getByText('当前作业类型为双重').waitFor()
  await tap(page, '确定')
  await screen(page).getByText('您当前正在进行双重作业').waitFor()
  for (const at of [0, 1])
    await field(page, 'bulkWeight', at).locator('input').fill('12.5')

  await field(page, 'confirmCompName').locator('.van-field').click()
  await screen(page).getByRole('button', { name: '北港集装箱码头' }).first().click()

  await planFailures({ path: '/harbor/appoint/bulk', kind: 'drop', times: 9 })
  await tap(page, '提交预约')
  await stay(page)
  expect(await field(page, 'bulkWeight', 1).locator('input').inputValue()).toBe('12.5')
  await planFailures()
  await tap(page, '提交预约')
  await insist(page)
  await page.getByText('预约成功').first().waitFor()
  await card(page, 'SH202650028').getByText('WT8002').waitFor()

  const terminal = await openFunction('terminal', '散货预约确认')
  await card(terminal, 'SH202650028').getByRole('button').click()
  await tap(terminal, '确认')
  await accept(terminal)
  await terminal.getByText('确认成功').waitFor()
  await card(terminal, 'SH202650028').getByText('已确认').waitFor()
})

it('books a truck with dangerous cargo, and applies for another one to leave the port', async () => {
  const page = await openFunction('fleet', '特种货运预约')
  await tap(page, '+ 新增预约')
  for (const [key, choice] of [['zyplaceName', '粮油码头'], ['vehicle', '津C·51807'], ['confirmCompName', '粮油码头有限公司']]) {
    await field(page, key!).locator('.van-field').click()
    await screen(page).locator('.picker__row').filter({ hasText: choice }).first().click()
  }
  await field(page, 'inType').getByText('重进').click()
  await field(page, 'outType').getByText('空出').click()
  await field(page, 'inCargoType').locator('.van-field').click()
  await page.getByRole('radio', { name: '危险品' }).click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await field(page, 'inCargo').locator('input').fill('工业甲醇 UN1230')
  await planFailures({ path: '/harbor/appoint/special', kind: 'odd', msg: '该车辆已有预约' })
  await tap(page, '提交预约')
  await page.getByText('该车辆已有预约').waitFor()
  await accept(page)
  expect(await valueOf(page, 'inCargo')).toBe('工业甲醇 UN1230')
  await tap(page, '提交预约')
  await page.getByText('预约成功').first().waitFor()

  await card(page, 'TZ202640007').getByRole('button', { name: '申请离港' }).click()
  await tap(page, '确定')
  await screen(page).getByText('请输入人申请事由').waitFor()
  await field(page, 'applyContents').locator('textarea').fill('卸货完毕')
  await field(page, 'outHarborTime').locator('.van-field').click()
  await page.getByRole('button', { name: '下一步' }).click()
  await page.locator('.van-picker__confirm:visible').click()
  await field(page, 'contacts').locator('input').fill('王调度')
  await field(page, 'contactPhone').locator('input').fill('13800000002')
  await photograph(page, '附件')
  await planFailures({ path: '/insertVoidApply', kind: 'refuse', msg: '车辆未过磅' })
  await tap(page, '确定')
  await page.getByText('车辆未过磅').waitFor()
  await accept(page)
  await tap(page, '确定')
  await page.getByText('申请成功').waitFor()
  const filed = card(page, '卸货完毕')
  await filed.getByText('待审核').waitFor()
  await filed.getByRole('button', { name: '撤销' }).click()
  await accept(page)
  await screen(page).getByText('暂无数据').waitFor()
  // The next application begins without the photo of this one.
  await screen(page).getByText('新增申请').click()
  await field(page, 'imgAttachment').getByRole('button', { name: '拍摄附件' }).waitFor()
})

it('refuses one truck with a reason that outlives a failure, and lets another through the gate', async () => {
  const page = await openFunction('terminal', '其他货运确认')
  await card(page, 'QT202640001').getByRole('button').first().click()
  await tap(page, '驳回')
  const dialog = page.getByRole('dialog', { name: '驳回', exact: true })
  await dialog.locator('textarea').fill('船期已改')
  await planFailures({ path: '/other/refuse', kind: 'odd', msg: '系统维护中' })
  await dialog.getByRole('button', { name: '确定' }).click()
  await accept(page)
  await page.getByText('系统维护中').waitFor()
  await accept(page)
  await dialog.getByRole('button', { name: '确定' }).click()
  await accept(page)
  await page.getByText('驳回成功').waitFor()
  await card(page, 'QT202640001').getByText('已驳回').first().waitFor()
  await card(page, 'QT202640001').getByRole('button').first().click()
  await screen(page).getByText('船期已改').waitFor()

  const gate = await openFunction('terminal', '其他车辆放行')
  await card(gate, 'QT202640003').getByRole('button').first().click()
  await tap(gate, '放行')
  await accept(gate)
  await gate.getByText('放行成功').waitFor()
  await card(gate, 'QT202640003').getByText('已放行').first().waitFor()
})

it('shows where a work place lies and plans the way there', async () => {
  const page = await openFunction('fleet', '散货预约')
  await screen(page).getByRole('button', { name: '矿石码头，查看地图' }).first().click()
  await screen(page).locator('img.leaflet-tile-loaded').first().waitFor()
  await screen(page).locator('img.leaflet-marker-icon').waitFor()
  await tap(page, '导航')
  const [planner] = await Promise.all([page.context().waitForEvent('page'), page.getByText('高德地图').click()])
  expect(decodeURIComponent(planner.url())).toContain('/navigation?to=117.8279,38.9534,矿石码头')
})
