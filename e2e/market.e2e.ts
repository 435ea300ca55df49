/*
 * Plays cargo and capacity trading between shipper, carrier and driver, with several phones open
 * at once on the same data. Small helpers work the form fields, which are found by their
 * `data-field`, and wait until a picker has closed before the next one is opened. Submissions are
 * first made to fail and then repeated, which shows that the form has survived. Other tests let
 * one side change a price, a quote or an offer while the other still has the old one on the
 * screen; the stale form must then be held back, show the new value and keep what was typed.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { insist, lookAndReturn, openSignedIn, photograph, planFailures, screen, textIn, usePhones } from './phone'

usePhones()

/**
 * The exact name matters, as 修改 would otherwise match 修改信息 and 修改货源 as well.
 */
const tap = (page: Page, name: string) => screen(page).getByRole('button', { name, exact: true }).first().click()
const row = (page: Page, key: string) => screen(page).locator(`[data-field=${key}]`)
/**
 * Replaces the whole content, so an empty text clears the field.
 */
const type = (page: Page, key: string, text: string) => row(page, key).locator('input, textarea').fill(text)
/**
 * Waits for a toast with this very text, so that one left from an earlier step is not mistaken for
 * it.
 */
const told = (page: Page, text: string) => page.locator('.van-toast', { hasText: text }).waitFor()

/** Opens a field's picker and leaves it with what stands there. */
async function take(page: Page, key: string, ...steps: string[]) {
  await row(page, key).locator('.van-field').click()
  for (const step of [...steps, '确定'])
    await page.locator('.van-picker__toolbar:visible').getByText(step, { exact: true }).click()
  // The locator sees only visible toolbars, so this ends when the picker is hidden as well as when
  // it is removed. Without the wait the next `take` could press 确定 in the closing one.
  await page.locator('.van-picker__toolbar:visible').waitFor({ state: 'detached' })
}
/**
 * A moment is picked on two pages: 下一步 leaves the first, and the 确定 that `take` adds closes the
 * second.
 */
const takeMoment = (page: Page, key: string) => take(page, key, '下一步')

async function chooseArea(page: Page, key: string, ...names: string[]) {
  await row(page, key).locator('.van-field').click()
  // Each name is looked for in the panel of its own level. In 天津市, 天津市, 滨海新区 the first two are
  // alike, and only the panel tells province from city.
  for (const [level, name] of names.entries())
    await page.locator('.van-cascader .van-tab__panel').nth(level).getByText(name, { exact: true }).click()
  await page.locator('.van-cascader').waitFor({ state: 'detached' })
  // The field takes over the choice in its own time, so its text is polled for the last name.
  await expect.poll(() => textIn(row(page, key))).toContain(names.at(-1))
}
async function pickLorry(page: Page) {
  await row(page, 'vehicleCode').locator('.van-field').click()
  // The button of this screen is named with a space, 确 定, and the exact match in `tap` would not
  // find it without.
  for (const name of ['13米', '平板半挂车', '确 定'])
    await tap(page, name)
}

/** A popup that looks by itself what became of it stays open. */
const readOn = (page: Page) => page.locator('.van-dialog', { hasText: '请先核对' }).getByRole('button', { name: '确定' }).click()

/** A refusal and a lost connection are told, and are no success. */
async function survives(page: Page, path: string, button: string, look = lookAndReturn) {
  // The refusal shows up as a toast with the given text; how a broken connection shows differs
  // between forms, so the caller passes `look` for it. Whatever `look` does, it must leave the
  // form open, because the next round and then the caller press the same button again.
  for (const kind of ['refuse', 'drop'] as const) {
    // A browser tries again by itself when a connection breaks.
    await planFailures({ path, kind, msg: '请重试', times: 9 })
    await tap(page, button)
    await (kind === 'refuse' ? told(page, '请重试') : look(page))
    // Cleared in each round, as up to nine failures were planned and the rest would hit the
    // caller's next press.
    await planFailures()
  }
}

it('trades cargo from the posting to the adopted quote', async () => {
  const shipper = await openSignedIn('shipper', '/pages/market/goods/post_goods')
  await chooseArea(shipper, 'startAreaName', '天津市', '天津市', '滨海新区')
  // Confirms the place that the picker offers first, which also fills in the address. Both belong
  // to 滨海新区, so choosing another area two lines below must empty them again; the posted data is
  // checked for that.
  await take(shipper, 'startName')
  expect(await row(shipper, 'startAddress').locator('input').inputValue()).toBe('港湾路 1 号')
  await chooseArea(shipper, 'startAreaName', '山西省', '太原市', '小店区')
  await chooseArea(shipper, 'endAreaName', '天津市', '天津市', '滨海新区')
  await screen(shipper).getByText('散货', { exact: true }).click()
  await type(shipper, 'totalWeight', '60')
  for (const key of ['loadingTimeStart', 'loadingTimeEnd', 'deadline'])
    await takeMoment(shipper, key)
  await type(shipper, 'goodName', '袋装水泥')
  await screen(shipper).getByText('竞价', { exact: true }).click()
  await type(shipper, 'totalPrice', '95.5')
  await pickLorry(shipper)
  // Going to ships and back to lorries drops the chosen lorry. The form must therefore refuse to
  // submit until `pickLorry` has run a second time.
  for (const kind of ['船', '车'])
    await row(shipper, 'capacityType').getByText(kind, { exact: true }).click()
  await tap(shipper, '提交信息')
  await told(shipper, '至少选择一种车型')
  await pickLorry(shipper)

  await survives(shipper, '/releaseSource', '提交信息')
  expect(await row(shipper, 'totalPrice').locator('input').inputValue()).toBe('95.5')
  // Begins to wait only after the failed attempts, so that it catches the request of the
  // successful one.
  const posted = shipper.waitForRequest(request => request.url().endsWith('/releaseSource'))
  await tap(shipper, '提交信息')
  await insist(shipper)
  // What depended on the first area has to be sent empty. The price typed as 95.5 goes out in
  // hundredths, as the text 9550, and 13米 as the bare 13.
  expect((await posted).postDataJSON().cblDemandCftBaseDTO).toMatchObject({
    startAreaName: '山西省-太原市-小店区',
    ...{ startCode: '', startName: '', startCoordinate: '', startAddress: '' },
    ...{ vehicleCode: 'H04', vehicleLength: '13', totalPrice: '9550', unitCode: 'T' },
  })
  await told(shipper, '发布成功')

  const fleet = await openSignedIn('fleet', '/pages/market/goods/list')
  await screen(fleet).locator('.ui-card', { hasText: '袋装水泥' }).getByRole('button', { name: '详情' }).click()
  await tap(fleet, '立即报价')
  // One more than the 60 that were posted. The missing price is told first; with 95.51, just 0.01
  // above the 95.5 asked, both limits are reported.
  await type(fleet, 'totalWeight', '61')
  await type(fleet, 'totalPrice', '')
  await takeMoment(fleet, 'deadline')
  await tap(fleet, '确认报价')
  await told(fleet, '请输入报价')
  await type(fleet, 'totalPrice', '95.51')
  await tap(fleet, '确认报价')
  await told(fleet, '报价不能高于最大价格')
  await screen(fleet).getByText('抢单重量不能超过货源重量').waitFor()
  await type(fleet, 'totalPrice', '90')
  await type(fleet, 'totalWeight', '60')
  // The popup stays open after a broken connection, so `readOn` only closes the dialog instead of
  // leaving the page and returning.
  await survives(fleet, '/cftBidding', '确认报价', readOn)
  await tap(fleet, '确认报价')
  await insist(fleet)
  await told(fleet, '发布报价成功')
  await screen(fleet).getByRole('button', { name: '已报价' }).waitFor()

  await shipper.goto('#/pages/market/goods/my_goods')
  await screen(shipper).locator('.ui-card', { hasText: '袋装水泥' }).getByRole('button', { name: '详情' }).click()
  await tap(shipper, '查看报价')
  await tap(shipper, '采用')
  for (const [key, text] of Object.entries({ sendName: '李经理', sendMobile: '13900020001', startAddress: '城南仓储园', receiveName: '韩主管', receiveMobile: '13900020002', endAddress: '港湾路 1 号' }))
    await type(shipper, key, text)
  await take(shipper, 'taxPoints')
  // On this form a broken connection is told by a toast, so waiting for that is all there is to do
  // before pressing again.
  await survives(shipper, '/adoptQuote', '确认报价', page => told(page, '网络连接失败'))
  await tap(shipper, '确认报价')
  await told(shipper, '采用报价成功')
  await screen(shipper).getByText('采用报价', { exact: true }).last().waitFor()

  await fleet.goto('#/pages/market/order/myQuote')
  await screen(fleet).getByRole('button', { name: '查看订单' }).first().click()
  await fleet.waitForURL('**/pages/market/order/driver_detail?cftId=*')
})

it('holds a changed quote to its source, and adopts what the carrier asks by now', async () => {
  const shipper = await openSignedIn('shipper', '/pages/market/goods/my_goods')
  await screen(shipper).locator('.ui-card', { hasText: '热轧钢卷' }).first().getByRole('button', { name: '详情' }).click()
  await tap(shipper, '查看报价')
  // The shipper's list is loaded with the old price before the driver changes it. That makes the
  // screen stale on purpose.
  await screen(shipper).getByText('92.00').waitFor()

  const driver = await openSignedIn('driver', '/pages/market/order/myQuote')
  await screen(driver).locator('.ui-card', { hasText: '92.00' }).getByRole('button', { name: '修改' }).click()
  // Price and weight both lie above what the cargo allows, and a change has to be held to the same
  // limits as a first quote.
  await type(driver, 'totalPrice', '100.01')
  await type(driver, 'totalWeight', '321')
  await tap(driver, '确认报价')
  await told(driver, '报价不能高于最大价格')
  await screen(driver).getByText('抢单重量不能超过货源重量').waitFor()
  await type(driver, 'totalPrice', '99.5')
  await type(driver, 'totalWeight', '60')
  await tap(driver, '确认报价')
  await told(driver, '修改成功')

  // Pressed on the list that was loaded at 92.00. The form must nevertheless open with 99.50 and a
  // weight of 60, so it cannot rely on what the list had.
  await tap(shipper, '采用')
  const reads = (key: string) => textIn(row(shipper, key))
  expect(await reads('totalWeight')).toBe('60')
  expect(await reads('价格')).toBe('￥ 99.50/吨')
  await screen(shipper).locator('.market-card__price', { hasText: '99.50' }).waitFor()

  // Once more, while the shipper fills in the form.
  await type(shipper, 'remark', '仅限白班')
  await take(shipper, 'taxPoints')
  await screen(driver).locator('.ui-card', { hasText: '99.50' }).getByRole('button', { name: '修改' }).click()
  await type(driver, 'totalPrice', '99.9')
  await tap(driver, '确认报价')
  await told(driver, '修改成功')
  // The form still shows 99.50 while the quote stands at 99.90. The first press may only bring the
  // new price and a notice; the remark stays, and it takes a second press to adopt.
  await tap(shipper, '确认报价')
  await told(shipper, '报价已变更，请核对后再确认')
  await expect.poll(() => reads('价格')).toBe('￥ 99.90/吨')
  expect(await reads('remark')).toBe('仅限白班')
  await tap(shipper, '确认报价')
  await told(shipper, '采用报价成功')
})

it('quotes the price that the shipper asks by now', async () => {
  const fleet = await openSignedIn('fleet', '/pages/market/goods/list')
  const shipper = await openSignedIn('shipper', '/pages/market/goods/my_goods')
  // Both open the same cargo before the price changes, so that the fleet's form starts from
  // 2850.00.
  for (const page of [fleet, shipper])
    await screen(page).locator('.ui-card', { hasText: '瓷砖' }).first().getByRole('button', { name: '详情' }).click()
  await tap(fleet, '立即报价')
  const price = row(fleet, 'totalPrice').locator('input')
  expect(await price.inputValue()).toBe('2850.00')
  await type(fleet, 'ctnNum', '1')
  await takeMoment(fleet, 'deadline')

  await tap(shipper, '更多功能')
  await shipper.getByText('修改货源').click()
  await type(shipper, 'totalPrice', '2600')
  await tap(shipper, '修改信息')
  await told(shipper, '修改成功')

  // Must not send 2850.00 silently, nor 2600.00 unseen: the press is held back, the new price
  // appears in the field, and the entered 1 is kept.
  await tap(fleet, '确认报价')
  await told(fleet, '货源已变更，请核对后重新提交')
  expect([await price.inputValue(), await row(fleet, 'ctnNum').locator('input').inputValue()]).toEqual(['2600.00', '1'])
  // Whoever has no quotes yet may get no list of them either.
  await planFailures({ path: '/getMyBidding', kind: 'empty', times: 9 })
  await tap(fleet, '确认报价')
  await told(fleet, '发布报价成功')
  // Takes back what is left of the nine planned failures.
  await planFailures()
})

it('quotes again after a rejection', async () => {
  const fleet = await openSignedIn('fleet', '/pages/market/order/myQuote')
  await tap(fleet, '重新报价')
  // Only weight and deadline are entered, so the form has to bring along whatever else a quote
  // needs.
  await type(fleet, 'totalWeight', '60')
  await takeMoment(fleet, 'deadline')
  await tap(fleet, '确认报价')
  await told(fleet, '发布报价成功')
  await screen(fleet).getByRole('button', { name: '已报价' }).waitFor()
})

it('keeps what the market was narrowed to, and forgets lorries when ships are asked for', async () => {
  const page = await openSignedIn('driver', '/pages/market/goods/list')
  // Has to be called before the tap that causes the request. The filter text picks the request
  // meant from others to the same list; an empty text takes the next one, whatever it asks for.
  const asked = (filter: string) => page.waitForRequest(request => request.url().includes('/checkSource/page') && request.url().includes(filter)).then(request => Object.fromEntries(new URL(request.url()).searchParams))
  const chip = (group: string, name: string) => page.getByRole('group', { name: group, exact: true }).getByRole('button', { name, exact: true })
  await tap(page, '筛选')
  await chip('运力类型', '车').click()
  await tap(page, '选择车辆规格')
  await screen(page).getByText('平板半挂车').click()
  // Waits until the lorry is marked as chosen, not merely listed, before the filter is narrowed
  // further.
  await chip('车辆规格', '平板半挂车').and(page.locator('[aria-pressed=true]')).waitFor()
  await tap(page, '选择目的地')
  await screen(page).locator('.van-field', { hasText: '目的地' }).click()
  await page.locator('.van-cascader').getByText('河北省', { exact: true }).click()
  await page.locator('.su-popup__footer:visible').getByText('确定').click()
  const narrowed = asked('endCode=130000')
  await tap(page, '确定')
  // Only a province was chosen, hence level 1 for the destination, and the untouched start is sent
  // empty.
  expect(await narrowed).toMatchObject({ capacityType: '1', vehicleCode: 'H04', endCode: '130000', endCodeLv: '1', startCode: '' })
  await page.locator('.su-popup__footer:visible').getByText('确定').click()

  const search = screen(page).getByRole('searchbox')
  await search.fill('唐山')
  await search.press('Enter')
  const shown = () => screen(page).locator('.trade-route').allTextContents()
  // `every` is also true for an empty list. That is why the length is checked separately after the
  // return.
  await expect.poll(async () => (await shown()).every(route => route.includes('唐山'))).toBe(true)

  await tap(page, '详情')
  // Waits from here for whatever the list asks on return. It has to carry the earlier filters
  // without anybody setting them again.
  const returned = asked('')
  await page.goBack()
  expect(await returned).toMatchObject({ vehicleCode: 'H04', endCode: '130000' })
  expect((await shown()).length).toBeGreaterThan(0)
  expect((await shown()).every(route => route.includes('唐山'))).toBe(true)
  await tap(page, '筛选')
  const ships = asked('capacityType=2')
  await chip('运力类型', '船').click()
  // Type and length describe lorries and must be emptied with the change to ships, while the
  // destination applies to both and stays.
  expect(await ships).toMatchObject({ capacityType: '2', vehicleCode: '', vehicleLength: '', endCode: '130000' })
})

it('offers capacity, and changes nothing of it that did not load', async () => {
  const page = await openSignedIn('fleet', '/pages/market/transport/post_transport')
  await screen(page).locator('.van-field', { hasText: '车辆类型' }).click()
  // The second length replaces the first: after 9.6米 and then 4.2米 only 4.2米 may be left.
  for (const name of ['9.6米', '厢式货车', '4.2米', '确 定'])
    await tap(page, name)
  expect(await screen(page).locator('.van-field', { hasText: '车长' }).getByRole('textbox').inputValue()).toBe('4.2米')
  await photograph(page, '宣传图片')
  await chooseArea(page, 'startAreaName', '天津市', '天津市', '滨海新区')
  await chooseArea(page, 'endAreaName', '河北省', '石家庄市', '长安区')
  await takeMoment(page, 'deadline')
  await type(page, 'contacts', '调度室')
  await type(page, 'contactMobile', '13900030001')
  await screen(page).getByRole('textbox', { name: '运力描述' }).pressSequentially('每日两班')
  await survives(page, '/cblDemandTfc', '提交信息')
  await tap(page, '提交信息')
  await insist(page)
  await told(page, '发布成功')

  await page.goto('#/pages/market/transport/my_transport')
  await screen(page).locator('.s-detail__open').first().click()
  await screen(page).getByText('每日两班').waitFor()

  await planFailures({ path: '/cblDemandTfc/', kind: 'refuse', msg: '查询失败' })
  await tap(page, '修改')
  await screen(page).getByText('查询失败').waitFor()
  // A form that could not load its data must not offer to submit, or blanks could overwrite the
  // stored offer. The error is awaited first, since `count` does not wait.
  expect(await screen(page).getByRole('button', { name: '提交信息' }).count()).toBe(0)
  await tap(page, '重新加载')
  await screen(page).getByRole('textbox', { name: '运力描述' }).getByText('每日两班').waitFor()
  await type(page, 'contacts', '夜班调度')
  // A colleague changes it meanwhile: neither loses what the other has entered.
  const colleague = await openSignedIn('fleet', page.url().split('#')[1]!)
  await type(colleague, 'contactMobile', '13900030002')
  await tap(colleague, '提交信息')
  await told(colleague, '修改成功')
  // The first press meets the colleague's change and is held back. The new number moves into the
  // field, while the contact typed here stays.
  await tap(page, '提交信息')
  await told(page, '内容已变更，请核对后重新提交')
  await expect.poll(() => textIn(row(page, 'contactMobile'))).toBe('13900030002')
  // Registered after the press that was held back, so it can only catch a change sent by the next
  // one.
  const changed = page.waitForRequest(request => request.method() === 'PUT')
  await tap(page, '提交信息')
  // The description and the lorry were not touched in this form, yet they must be sent along
  // complete, the length as the number 4.2.
  expect((await changed).postDataJSON()).toMatchObject({ id: expect.any(String), contacts: '夜班调度', capacityDesc: expect.stringContaining('每日两班'), truckList: [{ vehicleCode: 'H02', vehicleLength: 4.2, amount: 1 }] })
})
