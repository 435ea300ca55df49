import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { insist, openPhone, openSignedIn, planFailures, screen, stay, usePhones } from './phone'

usePhones()

async function say(page: Page, text: string) {
  await screen(page).locator('textarea').fill(text)
  await screen(page).getByRole('button', { name: '发送' }).tap()
}
const lineOf = (page: Page, label: string) => screen(page).locator('.reservation-card').last().locator('dl > div', { hasText: label })

it('books two empty boxes in a conversation, with a correction whose answer is lost', async () => {
  const page = await openPhone({ at: '/pages/aichat/index', user: 'driver' })
  await say(page, '明天八点提两个40尺空箱')
  await screen(page).getByRole('button', { name: '津C60518' }).tap()
  await screen(page).getByRole('button', { name: '北港集装箱码头' }).tap()
  await screen(page).getByText('请提供委托号').waitFor()
  await say(page, 'wt269001')
  await lineOf(page, '箱数').getByText('2个').waitFor()
  const first = screen(page).locator('.reservation-card').first()

  await planFailures({ path: '/port_reservation', kind: 'drop', times: 9 })
  await say(page, '委托号改成WT269002')
  await screen(page).getByText('网络异常，请稍后重试').waitFor()
  await planFailures()
  await screen(page).getByRole('button', { name: '重新发送' }).tap()
  await lineOf(page, '委托号').getByText('WT269002').waitFor()
  expect(await first.getByRole('button', { name: '提交', exact: true }).count()).toBe(0)

  await screen(page).getByRole('button', { name: '提交', exact: true }).tap()
  await page.getByRole('button', { name: '确定', exact: true }).tap()
  const card = screen(page).locator('.s-detail').first()
  await card.getByText('津C·60518').waitFor()
  await card.getByText('提空').waitFor()
  await page.goBack()
  await screen(page).getByText('已提交预约').waitFor()
  expect(await screen(page).getByRole('button', { name: '提交', exact: true }).count()).toBe(0)
})

it('books once, whoever leaves while it is sent or after its answer was lost', async () => {
  const page = await openSignedIn('driver', '/pages/aichat/index')
  const submit = screen(page).getByRole('button', { name: '提交', exact: true })
  const book = async () => {
    await submit.tap()
    await page.getByRole('button', { name: '确定', exact: true }).tap()
  }
  const leaveAndReturn = async () => {
    await page.locator('.van-dialog').waitFor({ state: 'hidden' })
    await page.goBack()
    await page.waitForURL(/user$/)
    await page.goto('#/pages/aichat/index')
  }
  let sent = 0
  page.on('request', request => sent += Number(request.method() === 'POST' && request.url().endsWith('/harbor/appoint/container')))

  await say(page, '提一个40尺空箱，津C60518，雁归堆场，WT269011')
  await planFailures({ path: '/harbor/appoint/container', kind: 'slow', delay: 2500 })
  await book()
  await page.getByText('提交中').waitFor()
  await leaveAndReturn()
  await screen(page).getByText('已提交预约').waitFor()
  expect(sent).toBe(1)

  await say(page, '委托号改成WT269012')
  await planFailures({ path: '/harbor/appoint/container', kind: 'lost' })
  await book()
  await stay(page)
  await leaveAndReturn()
  await submit.tap()
  await page.getByRole('button', { name: '去核对' }).tap()
  await page.waitForURL(/container/)
  expect(sent).toBe(2)
})

it('plans a route by voice and orders it, after an order whose answer was lost', async () => {
  const page = await openPhone({ at: '/pages/routePlan/robotEntry', user: 'shipper' })
  const microphone = page.getByLabel('沙箱麦克风')
  const hears = async (text: string) => {
    await microphone.fill(text)
    await microphone.press('Enter')
  }
  await hears('我要路径规划')
  await screen(page).getByText('集装箱运输规划小助手').waitFor()
  await page.locator('output', { hasText: '请问您的运输需求是什么呢？' }).waitFor()
  await hears('从洛阳运两个四十尺高箱到青屿')
  await screen(page).getByText('感谢您的耐心等待，以下是2种可选方案').waitFor()
  await hears('方案五')
  await screen(page).getByText('请选择方案', { exact: true }).waitFor()
  await hears('方案二')
  await screen(page).getByText('铁路运输').waitFor()
  await screen(page).getByRole('button', { name: '船期2' }).tap()
  await screen(page).getByRole('button', { name: '添加货物信息' }).tap()
  await screen(page).locator('[name=goodName]').fill('轴承样件')
  await page.reload()
  await screen(page).getByText('已恢复上次填写的内容').waitFor()
  await page.goBack()
  await screen(page).getByRole('button', { name: '船期2', pressed: true }).waitFor()
  await screen(page).getByRole('button', { name: '添加货物信息' }).tap()

  await planFailures({ path: 'routePlanOrder', kind: 'drop', times: 9 })
  const order = screen(page).getByRole('button', { name: '确认下单' })
  await order.tap()
  const look = page.locator('.van-dialog__confirm')
  await look.waitFor()
  await planFailures()
  await look.tap()
  await screen(page).locator('.s-detail').first().waitFor()
  expect(await screen(page).getByText('轴承样件').count()).toBe(0)
  await page.goBack()
  await order.tap()
  await insist(page)
  await screen(page).getByText('轴承样件').waitFor()
})

it('orders a plan within the conversation, once', async () => {
  const page = await openSignedIn('shipper', '/pages/routePlan/index')
  await screen(page).getByRole('button', { name: '键盘输入' }).tap()
  await screen(page).getByRole('button', { name: '快捷提问' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '从洛阳运两个40尺高箱到青屿' }).tap()
  await screen(page).getByRole('button', { name: '方案2', exact: true }).tap()
  await screen(page).getByText('铁路运输').waitFor()
  await screen(page).getByRole('button', { name: '船期2' }).tap()
  await page.goBack()

  await screen(page).getByRole('button', { name: '40HQ 点击可修改' }).waitFor()
  const order = screen(page).getByRole('button', { name: '确认并询价' })
  await order.tap()
  await page.locator('[name=goodName]').fill('样品瓷砖')
  expect(await page.locator('[name=ctnNum]').inputValue()).toBe('2')
  await planFailures({ path: 'routePlanOrder', kind: 'drop', times: 9 })
  const sent = page.waitForRequest(request => request.url().includes('routePlanOrder') && request.method() === 'POST')
  await page.getByRole('button', { name: '确认选择' }).tap()
  expect((await sent).postData()).toContain('云帆明珠')
  await stay(page)
  await planFailures()
  await order.tap()
  await insist(page)
  await page.getByRole('button', { name: '查看询价进度' }).tap()
  await screen(page).getByText('样品瓷砖').waitFor()
  await page.goBack()
  await screen(page).getByText('✓ 询价成功').waitFor()
  expect(await order.count()).toBe(0)
})
