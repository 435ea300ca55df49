/*
 * Walks through the port services: a pallet is offered, claimed and given to a driver, and a
 * long-term card is applied for, bought, paid and invoiced. Each journey fills its forms through
 * `row` and `button`, and meets refusals and dropped requests on the way, after which the same
 * form must go through without being filled in again. Decisions of the staff come from
 * `decideReview`, since the application under test cannot make them.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { decideReview, openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * Takes the last button whose name contains the text. The result is a single element, so its count
 * is 0 or 1; the first of several has to be asked of `screen(page)` directly.
 */
const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).last()
const row = (page: Page, name: string) => screen(page).locator(`[data-field="${name}"] .van-field`)
/**
 * Searches the whole page and not just the screen on top, so that dialogs and passing messages are
 * found wherever they are attached.
 */
const note = (page: Page, text: string) => page.getByText(text).first().waitFor()

async function openAt(user: string, path: string) {
  const page = await openPhone({ at: '/pages/index/user', user })
  await screen(page).getByText('我的').first().waitFor()
  // Changing the hash moves on inside the running application. The page is not loaded again, so
  // what it holds in memory stays.
  await page.evaluate(address => location.hash = `#${address}`, path)
  return page
}

it('offers cargo, has it claimed and sends a driver', async () => {
  const shipper = await openAt('shipper', '/pages/portService/pallet/my')
  await button(shipper, '+ 发布货盘').click()
  // The entrusts depend on the place of work. Opened too early, the field only asks for the place;
  // it is opened again once 北港货盘场 is chosen.
  await row(shipper, 'palletEntrusts').click()
  await note(shipper, '请先选择作业地点')
  await row(shipper, 'zyplaceName').click()
  await screen(shipper).getByText('北港货盘场').click()
  await row(shipper, 'palletEntrusts').click()
  await screen(shipper).getByPlaceholder('请选择委托').last().click()
  await screen(shipper).getByRole('button', { name: 'WT7102' }).click()
  await button(shipper, /确认选择/).click()
  await button(shipper, '添加').click()
  // What the entrust brings stands in the containers by itself.
  await expect.poll(() => row(shipper, 'ctnInfoList').locator('input').inputValue()).toBe('40RH×2')

  await shipper.getByPlaceholder('请输入货物名称').fill('冷冻水产')
  await button(shipper, '集港').click()
  await row(shipper, 'ctnOwner').click()
  await screen(shipper).getByText('远海集运').click()
  await shipper.getByPlaceholder('请输入联系人').fill('李经理')
  await shipper.getByPlaceholder('请输入联系方式').fill('13800000003')
  for (const city of ['startAreaCode', 'endAreaCode']) {
    await row(shipper, city).click()
    await shipper.getByRole('menuitemradio').first().click()
    await shipper.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  }
  await planFailures({ path: '/harbor/appoint/pallet', kind: 'refuse', msg: '该委托已在其他货盘中' })
  await button(shipper, '发布').click()
  await note(shipper, '该委托已在其他货盘中')
  // The refusal is closed and the form is sent again as it stands, which shows that it kept what
  // was entered.
  await shipper.getByRole('button', { name: '确定' }).click()
  await button(shipper, '发布').click()
  await screen(shipper).getByText('冷冻水产').waitFor()

  const fleet = await openAt('fleet', '/pages/portService/pallet/claim')
  await button(fleet, '+ 货盘认领').click()
  // The claimed pallet is a sample record with 铁矿粉, not the 冷冻水产 offered above. Its number is
  // typed in small letters and has to be found all the same.
  await screen(fleet).getByPlaceholder('请输入委托号').fill('wt8001')
  await screen(fleet).getByPlaceholder('请输入货盘码').fill('71002')
  await button(fleet, '查询').click()
  await screen(fleet).getByText('铁矿粉').waitFor()
  await button(fleet, '货盘认领').click()
  await screen(fleet).locator('.s-detail').filter({ hasText: '71002' }).getByRole('button', { name: '指派司机' }).click()
  await row(fleet, 'drivers').click()
  await screen(fleet).getByText(/刘师傅/).first().click()
  await button(fleet, /确认选择/).click()
  // Nine is typed, yet the card at the end of the journey has to show 7天.
  await screen(fleet).getByPlaceholder('请输入有效期').fill('9')
  // Nine drops are planned so that the request still fails if it is repeated. The empty
  // `planFailures()` below comes before the attempt that has to succeed.
  await planFailures({ path: '/pallet/dispatch', kind: 'drop', times: 9 })
  await button(fleet, '指派').click()
  await note(fleet, '指派失败')
  await planFailures()
  await fleet.getByRole('button', { name: '确定' }).click()
  await button(fleet, '指派').click()
  await screen(fleet).locator('.s-detail').filter({ hasText: '7天' }).waitFor()
})

it('applies for a card, buys, pays and has it invoiced', async () => {
  const page = await openAt('fleet', '/pages/portService/longTermCard/index')
  await button(page, '+ 申领').click()
  await row(page, 'carList').click()
  await screen(page).getByRole('button', { name: /津C·?70452/ }).click()
  await button(page, /确定/).click()
  await row(page, 'mtCompName').click()
  await screen(page).getByText('粮油码头有限公司').click()
  await note(page, '请上传该码头的码头协议')
  // The first terminal asks for an agreement to be uploaded, so the journey goes on with one that
  // does not.
  await row(page, 'mtCompName').click()
  await screen(page).getByText('北港集装箱码头').click()
  await button(page, '提交').click()
  await button(page, '作废').first().waitFor()
  // The approval waits until 作废 is offered for the application, so there is something to decide
  // on. The purchase below uses the same truck.
  await decideReview({ account: 'fleet', type: 'LONG_TERM_CARD', decision: 'approve' })

  await page.evaluate(() => location.hash = '#/pages/portService/longTermCard/buy')
  await screen(page).getByRole('button', { name: /津C·?70452/ }).first().click()
  await screen(page).getByText('合计100元').waitFor()
  await planFailures({ path: 'insertOrderMainAndDetail', kind: 'drop', times: 9 })
  await button(page, '提交订单').click()
  await note(page, '提交失败')
  await planFailures()
  await button(page, '提交订单').click()
  await button(page, '支付').first().waitFor()
  await screen(page).getByRole('button', { name: '支付' }).first().click()
  await button(page, '支付').click()

  // Payment is tried three times: refused by the gateway, cancelled at the provider, then
  // confirmed. Only the third may end in 支付成功.
  await planFailures({ path: '/order/pay/appOrder', kind: 'refuse', msg: '支付通道繁忙' })
  await button(page, '确认支付').click()
  await note(page, '支付通道繁忙')
  await page.getByRole('button', { name: '确定' }).click()
  // Turned down at the provider, nothing is paid.
  await button(page, '确认支付').click()
  await page.getByRole('button', { name: '取消' }).click()
  await note(page, '支付失败')
  await button(page, '确认支付').click()
  await page.getByRole('button', { name: '确定' }).click()
  await screen(page).getByText('支付成功').waitFor()
  await page.goBack()
  await screen(page).getByText('支付成功').waitFor()
  // The order must not be payable twice. The wait for 支付成功 comes first, because a count taken
  // while the page is still loading would be zero anyway.
  expect(await button(page, '支付').count()).toBe(0)

  await page.evaluate(() => location.hash = '#/pages/portService/invoice/applyList')
  await screen(page).locator('.s-detail__open').first().click()
  await button(page, /开票申请/).click()
  // Each pair names a field and the choice to take in it; the three are filled in this order
  // before the request is sent.
  for (const [field, choice] of [['invoiceChargeType', '长期卡工本费'], ['invoiceType', '电子普通发票'], ['compInvoice', '临港通达运输有限公司']] as const) {
    await row(page, field).click()
    await screen(page).getByText(choice).first().click()
  }
  await button(page, '确定').click()
  await screen(page).getByText('临港通达运输有限公司').first().waitFor()
})
