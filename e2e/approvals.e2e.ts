import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openSignedIn, photograph, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name })
const note = (page: Page, text: string) => page.getByText(text).waitFor()

async function sign(page: Page) {
  const pad = screen(page).locator('canvas')
  await pad.scrollIntoViewIfNeeded()
  const { x, y } = (await pad.boundingBox())!
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', at: number) => client.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + 40 + at * 30, y: y + 60 + at % 2 * 40 }] })
  await touch('touchStart', 0)
  for (const at of [1, 2, 3, 4])
    await touch('touchMove', at)
  await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

async function fillIn(page: Page, amount: string) {
  await page.goto('#/pages/oa/flow-list')
  await button(page, '滞留费减免').tap()
  await screen(page).getByPlaceholder('如 LXG2605180').fill('LXG2607001')
  await screen(page).getByPlaceholder('请输入申请减免').fill(amount)
  await screen(page).getByPlaceholder('请选择滞留原因').tap()
  await page.getByRole('button', { name: '确定', exact: true }).tap()
  await screen(page).getByPlaceholder('请输入情况说明').fill('查验排队')
  await photograph(page, '现场照片')
}

async function openTask(page: Page, amount: string) {
  await button(page, '王调度的滞留费减免申请').first().tap()
  await screen(page).getByText(amount).waitFor()
}

it('passes a signed request through two approvers after an earlier one was refused', async () => {
  const first = await openSignedIn('tally', '/pages/oa/task-pending')
  await openTask(first, '12,800.5')
  await button(first, '查看现场照片').waitFor()
  await button(first, '不通过').tap()
  await first.getByPlaceholder('请输入审核说明').fill('请附查验单')
  await first.getByRole('button', { name: '确定' }).tap()
  await note(first, '操作成功')

  const applicant = await openSignedIn('fleet', '/pages/oa/task-pending?type=started')
  await button(applicant, '滞留费减免').tap()
  await screen(applicant).getByText('[已结束]拒绝原因:请附查验单').waitFor()

  await fillIn(applicant, '1020.07')
  await screen(applicant).getByText('壹仟零贰拾元柒分').waitFor()
  await sign(applicant)
  await button(applicant, '清空').tap()
  await button(applicant, '确认提交').tap()
  await screen(applicant).getByText('请输入申请人签名').waitFor()
  await sign(applicant)
  await planFailures({ path: '/startProcessInstance', kind: 'refuse', msg: '流程繁忙，请重试' })
  await button(applicant, '确认提交').tap()
  await note(applicant, '流程繁忙，请重试')
  expect(await screen(applicant).getByPlaceholder('请输入情况说明').inputValue()).toBe('查验排队')
  await button(applicant, '确认提交').tap()
  await note(applicant, '提交成功')

  // The answer is lost: nobody hears of a success, but the request shows that it was one and can't be decided again.
  await first.reload()
  await openTask(first, '1,020.07')
  await planFailures({ path: '/completeTask', kind: 'lost' })
  await button(first, '审批通过').tap()
  await note(first, '网络连接失败')
  await screen(first).getByText('[已结束]通过').waitFor()
  expect(await button(first, '审批通过').count()).toBe(0)
  await first.goBack()
  await screen(first).getByText('暂无数据').waitFor()

  const second = await openSignedIn('terminal', '/pages/oa/task-pending')
  await openTask(second, '1,020.07')
  await button(second, '审批通过').tap()
  await note(second, '操作成功')
  await applicant.goto('#/pages/oa/task-pending?type=started')
  await expect.poll(() => screen(applicant).locator('.s-detail').first().textContent()).toContain('已完成')
})
