/*
 * Books a container truck and claims a toll back, each from the form through to the record it
 * produces. `take` handles rows answered on a wheel within the form, and `choose` handles rows
 * that lead to another screen. The booking test passes one appointment between the driver, the
 * terminal and the gate, tied together by the number read from the driver's card. Its steps must
 * keep their order, since each party acts on what the one before left.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { insist, lookAndReturn, openPhone, passGate, planFailures, screen, usePhones } from './phone'

usePhones()

/** Opens a row of the form and takes what stands on its wheel, or another option. */
async function take(page: Page, field: string, option?: string) {
  await screen(page).locator(`[name=${field}]`).tap()
  const wheel = page.locator('.su-popup')
  // With no option given, the wheel's current pick is accepted as it stands.
  if (option)
    await wheel.getByText(option, { exact: true }).tap()
  const next = wheel.getByText('下一步', { exact: true })
  const confirm = wheel.getByText('确定', { exact: true })
  // Some wheels offer 下一步 and others 确定, and `or` takes the one present. Both at once would be
  // ambiguous and make the tap fail.
  await next.or(confirm).tap()
  // Time fields have a second step: `appointTime` is tapped through 下一步 and then 确定, while
  // `c1LoadType` is finished after one tap.
  if (field.endsWith('Time'))
    await confirm.tap()
  // The next call looks for the same popup class, so this one has to be gone first.
  await wheel.waitFor({ state: 'detached' })
}

/** Opens a row of the form and chooses on the screen that it leads to. */
async function choose(page: Page, field: string, name: string) {
  await screen(page).locator(`[name=${field}]`).tap()
  await screen(page).getByRole('button', { name }).last().tap()
}

it('books a container truck, has it confirmed, guides it to its box and sees it leave', async () => {
  const page = await openPhone({ at: '/pages/portService/container/index', user: 'driver' })
  await screen(page).getByRole('button', { name: '+ 新增预约' }).tap()
  await choose(page, 'zyplace', '北港集装箱码头')
  await choose(page, 'vehicle', '津C·60518')
  const book = screen(page).getByRole('button', { name: '提交预约' })
  // Sent too early on purpose: the form must name the missing choice and keep the two already
  // made.
  await book.tap()
  await page.getByText('请选择高速优惠').last().waitFor()
  await take(page, 'glyhType')
  await take(page, 'zyType', '提空')
  // Typed in lower case so that the later check for WT269001 also covers the change to capitals.
  await screen(page).getByPlaceholder('请输入委托号').fill('wt269001')

  // Nine drops leave room for repeated attempts at the same request. The empty call below ends the
  // plan before the booking is sent again.
  await planFailures({ path: '/appoint/container', kind: 'drop', times: 9 })
  await book.tap()
  await lookAndReturn(page)
  await planFailures()
  expect(await screen(page).getByPlaceholder('请输入委托号').inputValue()).toBe('WT269001')
  await book.tap()
  await insist(page)
  await screen(page).getByText('预约成功，请等待码头确认').waitFor()
  await screen(page).getByText('津C·60518').waitFor()
  await screen(page).getByRole('button', { name: '返回' }).last().tap()
  const card = screen(page).locator('.s-detail').first()
  await card.getByText('待确认').waitFor()
  // The number is created with the booking, so it is read from the card and then used to find the
  // same appointment at the terminal and at the gate.
  const appointNo = (await card.getByText(/^JZX/).textContent())!.trim()

  const terminal = await openPhone({ at: '/pages/portService/container/confirmList', user: 'terminal' })
  const operation = screen(terminal).locator('.s-detail', { hasText: appointNo })
  await operation.getByRole('button', { name: '确认' }).tap()
  await terminal.locator('.van-dialog__confirm').tap()
  await operation.getByText('已确认').waitFor()

  // `card` is looked up afresh at each use, so it still works after the reload. It stands for the
  // first card in the list, which must remain this booking.
  await page.reload()
  await card.getByText('预约成功').waitFor()
  await card.getByRole('button', { name: '作业指南' }).tap()
  await screen(page).getByText('PSA提送箱作业指南').waitFor()
  await screen(page).getByText('走3号通道').waitFor()
  await page.goBack()

  // The gate is passed twice with the same number before the appointment is expected to be 已完成,
  // with four steps in its log.
  await passGate(appointNo)
  await passGate(appointNo)
  await card.getByRole('button', { name: '津C·60518' }).tap()
  await screen(page).getByText('已完成').waitFor()
  await screen(page).getByRole('button', { name: '作业日志' }).tap()
  expect(await page.locator('.process-step').count()).toBe(4)
})

it('claims the toll of an appointment back', async () => {
  const page = await openPhone({ at: '/pages/portService/highway/index', user: 'fleet' })
  await screen(page).getByRole('button', { name: '+ 退费申请' }).tap()
  await screen(page).locator('[name=appointNo]').tap()
  await screen(page).locator('.s-detail', { hasText: '已完成' }).first().getByRole('button').first().tap()
  await screen(page).getByRole('button', { name: '确定' }).tap()
  await take(page, 'appointTime')
  await screen(page).getByPlaceholder('请输入入收费站').fill('望澜北')
  await screen(page).getByPlaceholder('请输入出收费站').fill('港城东')
  const amount = screen(page).getByPlaceholder('请输入扣费金额').first()
  // Half a fen cannot be paid, so 0.005 must be refused. 86.05 then reads 捌拾陆元 for 86 yuan and 伍分
  // for 5 fen, with no 角 because the first decimal is zero.
  await amount.fill('0.005')
  await screen(page).getByRole('button', { name: '提交' }).tap()
  await page.getByText('请输入正确的扣费金额').first().waitFor()
  await amount.fill('86.05')
  expect(await screen(page).locator('[name=deductAmountWords]').inputValue()).toBe('捌拾陆元伍分')
  await take(page, 'c1StationType')
  await choose(page, 'c1StationName', '沙屿场站')
  await take(page, 'c1StationTime')
  await choose(page, 'c1No', 'U4')
  // The container was picked by the fragment U4, so its full number is read back here to recognise
  // the new claim in the list.
  const box = await screen(page).locator('[name=c1No]').inputValue()
  await take(page, 'c1LoadType')
  await choose(page, 'c1WharfName', '望澜码头')

  await planFailures({ path: 'glyhRefundApply', kind: 'refuse', times: 1 })
  await screen(page).getByRole('button', { name: '提交' }).tap()
  // The refusal has to be seen before the second tap, which sends the same form again with nothing
  // re-entered.
  await page.locator('.van-toast').waitFor()
  await screen(page).getByRole('button', { name: '提交' }).tap()
  const card = screen(page).locator('.s-detail').first()
  await card.getByText(box).waitFor()
  await card.getByRole('button').first().tap()
  await screen(page).getByText('捌拾陆元伍分').waitFor()
})
