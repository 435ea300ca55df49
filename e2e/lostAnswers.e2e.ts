/*
 * Loses the answer to a change that was sent, and in several cases the reads that follow it too,
 * then repeats the action as an uncertain user would. What counts is that one record results and
 * that the entered text survives the failure. Where new records head a list, the number on top is
 * noted before the change and must stand in second place afterwards. Failures are planned just
 * before the deciding press, so that the steps leading up to it run undisturbed.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * Takes the last match, as one name may stand on several buttons and Playwright refuses to tap an
 * ambiguous locator.
 */
const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).last()
const agree = (page: Page) => page.locator('.van-dialog').getByRole('button', { name: '确定', exact: true }).tap()
const look = (page: Page) => page.getByRole('button', { name: '去核对' }).tap()

/** The number of the record that stands there in a list, the latest first. */
async function numberAt(page: Page, at: number) {
  // Counting starts at 0. With the list A, B before a change, one new record N gives N, A, B, so A
  // moves from 0 to 1. It would still stand at 0 if nothing was made, and at 2 after a duplicate.
  const card = screen(page).locator('.s-detail').nth(at)
  await card.waitFor()
  // Takes the first run of at least two capitals and six digits, such as FW202660004. A card
  // without one makes the test fail here, as there is no match to index.
  return (await card.textContent())!.match(/[A-Z]{2,}\d{6,}/)![0]
}

/** From the moment that something was sent to `change`, whatever is asked of `look` is lost; and the answer as well. */
async function loseFrom(page: Page, change: string, look: string) {
  let isSent = false
  await planFailures({ path: change, kind: 'lost' })
  // Reads pass through until the change has left the page, so the screen can still load what it
  // needs beforehand. After that they are aborted. `fallback` hands a request on to other handlers
  // instead of sending it straight out.
  await page.route(url => url.pathname.includes(look), route => isSent ? route.abort() : route.fallback())
  // Listens for one request at a time and renews itself until the change is seen. With a lasting
  // listener the next GET would set `isSent` back to false, and the look after the change would
  // get through.
  page.once('request', function notice(request) {
    isSent = request.method() !== 'GET' && request.url().includes(change)
    if (!isSent)
      page.once('request', notice)
  })
}
async function findSignal(page: Page) {
  await planFailures()
  // The flag in `loseFrom` stays true once set, so the reads come back only when its route is
  // removed.
  await page.unrouteAll()
}

// The fleet quotes first, because the shipper's half adopts that very quote. Each half fails,
// fails again, gets its connection back and then presses once more.
it('makes one quote, and adopts it once, when the answers and the looks after them are lost', async () => {
  const field = (page: Page, key: string) => screen(page).locator(`[data-field=${key}]`)
  const confirm = (page: Page) => button(page, '确认报价').tap()
  const fleet = await openSignedIn('fleet', '/pages/market/goods/list')
  await screen(fleet).locator('.ui-card', { hasText: '热轧钢卷' }).first().getByRole('button', { name: '详情' }).tap()
  await button(fleet, '立即报价').tap()
  await field(fleet, 'totalPrice').locator('input').fill('93.5')
  await field(fleet, 'totalWeight').locator('input').fill('60')
  await field(fleet, 'deadline').locator('.van-field').tap()
  // This picker has two pages: the first is left with 下一步, the second is closed with 确定.
  for (const step of ['下一步', '确定'])
    await fleet.locator('.van-picker__toolbar:visible').getByText(step, { exact: true }).tap()
  await loseFrom(fleet, '/order/cftBidding', '/order/cblDemandCft/')
  await confirm(fleet)
  await agree(fleet)
  // The second press comes while the reads are still lost, so the page cannot find out whether the
  // first one arrived. It has to report the failure and keep the form as it was.
  await confirm(fleet)
  await fleet.getByText('网络连接失败，请稍后重试').waitFor()
  expect(await field(fleet, 'totalPrice').locator('input').inputValue()).toBe('93.5')
  await findSignal(fleet)
  await confirm(fleet)
  await button(fleet, '已报价').waitFor()
  await fleet.locator('.su-popup').waitFor({ state: 'hidden' })
  await button(fleet, '我的报价').tap()
  await screen(fleet).locator('.ui-card').first().waitFor()
  // Three presses of 确认报价 lie behind this count. If a repeat had been stored as a quote of its
  // own, there would be a second card.
  expect(await screen(fleet).locator('.ui-card').count()).toBe(1)

  const shipper = await openSignedIn('shipper', '/pages/market/goods/my_goods')
  await screen(shipper).locator('.ui-card', { hasText: '热轧钢卷' }).first().getByRole('button', { name: '详情' }).tap()
  await button(shipper, '查看报价').tap()
  // The price typed as 93.5 is shown with two decimals, which tells this quote from others on the
  // same cargo.
  const quote = screen(shipper).locator('.ui-card', { hasText: '93.50' })
  await quote.getByRole('button', { name: '采用' }).tap()
  await field(shipper, 'sendName').locator('input').fill('夜班李经理')
  await field(shipper, 'taxPoints').locator('.van-field').tap()
  await shipper.locator('.van-picker__toolbar:visible').getByText('确定', { exact: true }).tap()
  // Set up only now, after the form is filled in, so that opening the quotes and the form is not
  // affected.
  await loseFrom(shipper, '/adoptQuote', '/getBidding/')
  await confirm(shipper)
  await shipper.getByText('网络连接失败').first().waitFor()
  await confirm(shipper)
  // The text awaited after the first press is contained in this longer one, so only this wait
  // tells the second outcome from the first.
  await shipper.getByText('网络连接失败，请稍后重试').first().waitFor()
  expect(await field(shipper, 'sendName').locator('input').inputValue()).toBe('夜班李经理')
  await findSignal(shipper)
  await confirm(shipper)
  await quote.getByText('采用报价', { exact: true }).waitFor()
  await shipper.locator('.su-popup').waitFor({ state: 'hidden' })
})

it('refuses an appointment once, and asks for no reason any more when the list shows that', async () => {
  const page = await openSignedIn('terminal', '/pages/portService/container/confirmList')
  await screen(page).getByRole('button', { name: '驳回' }).first().tap()
  const reason = page.getByPlaceholder('请输入驳回理由')
  await reason.fill('箱号有误')
  // Both the answer to the refusal and the reading of the list fail, so the first attempt ends
  // without knowing what became of it.
  await planFailures({ path: '/container/reject', kind: 'lost' }, { path: '/container/confirm/page', kind: 'broken' })
  const refuse = page.locator('.su-popup__footer').getByRole('button', { name: '确定' })
  await refuse.tap()
  await agree(page)
  await page.getByText('网络连接失败').waitFor()
  expect(await reason.inputValue()).toBe('箱号有误')
  // No reset comes before this second press. It must learn that the appointment is already dealt
  // with and close the form, as a reason has no use any more.
  await refuse.tap()
  await agree(page)
  await page.getByText('该预约已处理，请刷新').waitFor()
  await reason.waitFor({ state: 'hidden' })
})

it.each([
  ['market', '/pages/market/order/myQuote', '查看订单'],
  ['work', '/pages/index/app/driver/list_dispatching', '查看详情'],
])('sends one waybill of a %s order when its answer and the look after it are lost', async (kind, at, open) => {
  const driver = await openPhone({ user: 'driver', at: '/pages/driver/index' })
  // Has to be read before the fleet sends anything, since it is the mark against which the new
  // waybill is counted.
  const before = await numberAt(driver, 0)

  const fleet = await openPhone({ user: 'fleet', at })
  if (kind === 'work')
    await screen(fleet).getByRole('tab', { name: '待接单' }).tap()
  await button(fleet, open).tap()
  await button(fleet, '接单').tap()
  await agree(fleet)
  await button(fleet, '指派').tap()
  for (const row of [/陈师傅/, /津C88301/]) {
    await screen(fleet).getByRole('checkbox', { name: row }).tap()
    await button(fleet, '下一步').tap()
  }
  const boxes = screen(fleet).getByRole('button', { name: '箱数量' })
  if (kind === 'work') {
    await boxes.tap()
    await fleet.getByText('单托').tap()
    await fleet.locator('.van-picker__confirm').tap()
  }
  // The two kinds of order use different forms, and the placeholder of the weight differs with
  // them.
  const weight = screen(fleet).getByPlaceholder(/^请输入(?:计划吨数|发货总重量)$/)
  await weight.fill('36')
  // The reads are broken nine times over, so that repeated looks do not get through by chance
  // while the outcome is still open.
  await planFailures({ path: '/addDriverWaybill', kind: 'lost' }, { path: '/order/', kind: 'broken', times: 9 })
  await button(fleet, '派单').tap()
  await agree(fleet)
  await fleet.getByText('操作可能已经成功，请先核对').waitFor()
  await agree(fleet)
  await button(fleet, '派单').tap()
  // Pressing 派单 again brings up a question first. Cancelling it must leave the weight in the form.
  await fleet.getByRole('button', { name: '取消', exact: true }).tap()
  expect(await weight.inputValue()).toBe('36')

  await planFailures()
  await driver.reload()
  // Polls because the reloaded list fills in its own time. The former top number in second place
  // means exactly one new waybill.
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
  // The list must have been reached before going back, or the step back would leave from the wrong
  // page.
  await page.waitForURL('**/service_list')
  await page.goBack()
  expect(await remark.inputValue()).toBe('共 6 箱')
  await planFailures()
  // The remark is still there, so this sends the same order again. This time no confirmation is
  // answered: the page must lead straight to the check, and the list below shows that no second
  // order was made.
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
    // The next round finds its popup by the same class, so the old one must be gone before another
    // field is tapped.
    await page.locator('.su-popup').waitFor({ state: 'detached' })
  }
  await screen(page).getByPlaceholder('请输入委托号').fill('WT269001')
  await planFailures({ path: '/appoint/container', kind: 'lost' })
  await button(page, '提交预约').tap()
  await look(page)
  await page.waitForURL('**/container/index')
  expect(await numberAt(page, 1)).toBe(before)
})

it('asks each step of a service its own question after the answer to the one before was lost', async () => {
  const page = await openSignedIn('fleet', '/pages/business/order/service_detail?id=FW202660004')
  await planFailures({ path: '/startOrder', kind: 'lost' })
  await button(page, '开始服务').tap()
  await page.getByText('是否确认开始服务？').waitFor()
  await agree(page)
  // This button appears only if the page has noticed that the service was started, although the
  // answer to that was lost.
  await button(page, '服务结束').tap()
  await page.getByText('是否确认服务结束？').waitFor()
  // `count` does not wait, so it is read after the question is shown. Doubts about the first step
  // must not turn into a 仍要提交 for the second.
  expect(await page.getByRole('button', { name: '仍要提交' }).count()).toBe(0)
  await agree(page)
  await button(page, '服务完结').waitFor()
})
