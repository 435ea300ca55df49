import { expect, it } from 'vitest'
import { openPhone, screen, usePhones } from './phone'

usePhones()

it('marks the section that is scrolled to and searches the functions', async () => {
  const page = await openPhone({ at: '/pages/index/app', user: 'fleet' })
  const tabs = screen(page).getByRole('navigation', { name: '功能分类' })
  const heading = (name: string) => screen(page).getByRole('heading', { name, exact: true })
  for (const name of ['港口预约', '通用服务', '运输作业']) {
    await tabs.getByRole('button', { name }).click()
    await page.waitForTimeout(100)
    expect(await tabs.locator('[aria-current=true]').textContent()).toContain(name)
    const [title, strip] = await Promise.all([heading(name).boundingBox(), tabs.boundingBox()])
    expect(title!.y - strip!.y - strip!.height).toBeLessThan(30)
  }
  const box = screen(page).getByRole('searchbox', { name: '查找应用' })
  await box.fill('车辆')
  await box.press('Enter')
  expect(await screen(page).getByRole('heading', { level: 2 }).allTextContents()).toEqual(['运力管理', '短倒运输', '港口预约'])
  await box.fill('司机')
  await box.press('Enter')
  await heading('短倒运输').waitFor({ state: 'detached' })
  const scrolled = () => screen(page).locator('main').evaluate(({ scrollTop }) => scrollTop)
  expect(await scrolled()).toBe(0)
  await box.fill('不存在')
  await box.press('Enter')
  await page.getByText('未搜索到相关服务功能').waitFor()
  expect(await heading('运力管理').count()).toBe(1)
  await box.fill('')
  await tabs.waitFor()
})

it('puts the chosen functions on the home page, nine at most', async () => {
  const page = await openPhone({ user: 'fleet' })
  await screen(page).getByRole('button', { name: '全部功能' }).click()
  await screen(page).getByRole('button', { name: '编辑' }).click()
  await screen(page).getByRole('button', { name: '司机管理 移除' }).click()
  const add = (name: string) => screen(page).getByRole('button', { name: `${name} 添加`, exact: true }).click()
  for (const name of ['集装箱预约', '散货预约', '路径规划', '公路运单', '我的报价', '客户管理'])
    await add(name)
  await add('货盘认领')
  await page.getByText('最多添加九个').waitFor()
  await screen(page).getByRole('button', { name: '保存' }).click()
  await page.getByText('保存成功').waitFor()
  await page.goBack()
  await screen(page).getByRole('button', { name: '集装箱预约' }).waitFor()
  expect(await screen(page).getByRole('button', { name: /司机管理|货盘认领/ }).count()).toBe(0)
})
