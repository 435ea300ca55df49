/*
 * Plays orders from both sides, the buyer's and the seller's, on phones that share one gateway.
 * What happens outside the application, such as a quote or a departure, is set off with
 * `moveOrder`, and failures are planned just before the step that should meet them. The helpers
 * `tap`, `confirm` and `title` act on the screen on top and wait for its outcome, so each step
 * starts from a known state. The journeys in this file share the gateway's records too, so an
 * order changed in one stays changed for those after it.
 */
import type { Page } from 'playwright-core'
import { readFile } from 'node:fs/promises'
import { expect, it } from 'vitest'
import { moveOrder, openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * A plain string matches any button whose name contains it, and the first match is taken. Where
 * that is too loose, pass an anchored pattern such as `/^详情$/`, which passes over a button named
 * 订单详情.
 */
const tap = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).first().click()
/** Answers the question and waits for what the application says. */
async function confirm(page: Page, button: string, note: string) {
  // The second tap is looked for inside the dialog, because the form beneath may have a button of
  // the same name, as with 确定 when the buyer accepts the price.
  await tap(page, button)
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByText(note, { exact: true }).waitFor()
}
const title = (page: Page, text: string) => screen(page).getByRole('heading', { level: 1, name: text, exact: true }).waitFor()

it('takes an order from the request to the reviews', async () => {
  const id = 'DD202680001'
  // Each phone has a browser context of its own, so both users stay signed in side by side.
  const [buyer, seller] = await Promise.all([
    openPhone({ at: '/pages/order/transport_list?id=1&type=buyer', user: 'shipper' }),
    openPhone({ at: '/pages/business/order/transport_list', user: 'fleet' }),
  ])
  await screen(buyer).getByText(`订单编号：${id}`).waitFor()
  await tap(buyer, '订单详情')
  await screen(buyer).getByText('等待商家报价').waitFor()

  await moveOrder('quote', id)
  await buyer.goBack()
  await screen(buyer).getByRole('tab', { name: '待确认' }).click()
  await tap(buyer, '订单详情')
  await tap(buyer, '报价确认')
  await screen(buyer).getByPlaceholder('请输入收货人姓名').fill('吴先生')
  // Nobody agrees to a price that was not on the screen.
  await screen(buyer).getByText('1,100.00').waitFor()
  // The price on the buyer's screen is now out of date: 1,100.00 is shown while the gateway holds
  // 1,150.00. The wait just before matters, since otherwise the form might load the newer price at
  // once and there would be nothing to refuse. Agreement succeeds only after the new price has
  // appeared.
  await moveOrder('quote', id)
  await tap(buyer, '确定')
  await buyer.getByText('报价已变更，请核对后再确认').waitFor()
  await screen(buyer).getByText('1,150.00').waitFor()
  await confirm(buyer, '确定', '订单确认成功')
  await title(buyer, '待接单')
  await screen(buyer).getByText('吴先生').waitFor()

  // A refusal leaves the order as it is, and tells why.
  await screen(seller).getByRole('tab', { name: '待接单' }).click()
  await screen(seller).getByRole('searchbox').fill(id)
  await screen(seller).getByRole('heading', { name: /买方/ }).nth(0).click()
  await title(seller, '待接单')
  await planFailures({ path: '/order/orderConfiguration', kind: 'refuse', msg: '订单正在处理，请稍后再试' })
  await confirm(seller, '接单', '订单正在处理，请稍后再试')
  // `confirm` does not fit here, because agreeing leads to the list of contracts and not to a
  // note. The note 接单成功 comes only after a contract has been chosen.
  await tap(seller, '接单')
  await seller.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await title(seller, '合同列表')
  await confirm(seller, '选择', '接单成功')
  await title(seller, '待运输')

  // The departure is made at the gateway, behind the back of the open page, so the page is
  // reloaded before the receipt is confirmed.
  await moveOrder('depart', id)
  await seller.reload()
  await confirm(seller, '确认收货', '确认收货成功')
  await title(seller, '运输完成')
  await confirm(seller, '订单完结', '订单完结成功')
  await title(seller, '订单完结')
  await screen(seller).getByText('暂无买家评价').waitFor()

  await seller.goBack()
  await screen(seller).getByRole('tab', { name: '待评价' }).click()
  await tap(seller, '评价')
  await seller.waitForURL(url => url.hash.includes('/pages/user/add-rev?'))
  // The route lives behind the `#`, so `searchParams` of the whole address would be empty. For
  // `#/pages/user/add-rev?category=1&type=rev`, the part after the question mark is
  // `category=1&type=rev`.
  const query = new URLSearchParams(new URL(seller.url()).hash.split('?')[1])
  expect(Object.fromEntries(query)).toMatchObject({ category: '1', type: 'rev', role: 'seller' })
})

it('stores attachments only when they have arrived, and opens them by their kind', async () => {
  const page = await openPhone({ at: '/pages/order/transport_detail?id=DD202680007', user: 'shipper' })
  await tap(page, '更多功能')
  await page.getByRole('button', { name: '附件上传' }).click()
  await title(page, '附件上传')

  async function choose(names: string[]) {
    // The wait for the chooser starts together with the tap; started afterwards, it could miss the
    // event.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '选择附件')])
    // The content carries the file's name, so a download can be traced back to the file that was
    // chosen.
    await chooser.setFiles(names.map(name => ({ name, mimeType: 'application/pdf', buffer: Buffer.from(`%PDF ${name}`) })))
  }
  await tap(page, '提交')
  await page.getByText('请选择附件').waitFor()
  // Without a network the upload fails but the file stays in the list, and it blocks submitting
  // until it is uploaded again or deleted.
  await page.context().setOffline(true)
  await choose(['提单（正本）.pdf'])
  await page.getByText('上传失败，请检查网络后重试').waitFor()
  await tap(page, '提交')
  await page.getByText('“提单（正本）.pdf”未上传成功，请重试或删除').waitFor()
  await page.context().setOffline(false)
  await tap(page, '重新上传')
  await screen(page).getByRole('progressbar').waitFor({ state: 'detached' })

  await choose(['提单（正本）.pdf', '舱单.pdf'])
  // One entry is left from the first choice and one is new: files of the same name are kept apart,
  // not merged.
  expect(await screen(page).getByText('提单（正本）.pdf').count()).toBe(2)
  await tap(page, '删除舱单.pdf')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await screen(page).getByText('舱单.pdf').waitFor({ state: 'detached' })
  await screen(page).getByRole('progressbar').first().waitFor({ state: 'detached' })
  // The uploads have ended by now, so going offline here hits the submission itself.
  await page.context().setOffline(true)
  await tap(page, '提交')
  await page.getByText('网络连接失败，请稍后重试').waitFor()
  await page.context().setOffline(false)
  // The first file is stored, but its answer is lost: it is not stored again.
  await planFailures({ path: '/orderAttachment', kind: 'slow', delay: 0 }, { path: '/orderAttachment', kind: 'lost' })
  await tap(page, '提交')
  await page.getByText('网络连接失败，请稍后重试').waitFor()
  await tap(page, '提交')
  await page.getByText('上传成功').waitFor()

  const file = screen(page).getByRole('button', { name: '提单（正本）.pdf' })
  await file.nth(1).waitFor()
  // Two is the exact number: both copies of 提单（正本）.pdf, while 舱单.pdf was deleted. A file stored
  // again by the repeated submission would make it three.
  expect(await file.count()).toBe(2)
  const [download] = await Promise.all([page.waitForEvent('download'), file.first().click()])
  expect(download.suggestedFilename()).toBe('提单（正本）.pdf')
  expect(await readFile(await download.path(), 'utf8')).toBe('%PDF 提单（正本）.pdf')
  // This image was not uploaded above but belongs to the order's sample records. It opens in a
  // preview, where the PDF came as a download.
  await tap(page, '装箱单.png')
  await page.locator('.van-image-preview img').waitFor()
})

it('cancels and judges only what the gateway confirms, and keeps the tab of a filter that is reset', async () => {
  const buyer = await openPhone({ at: '/pages/order/transport_list?id=3', user: 'shipper' })
  const cards = screen(buyer).locator('.s-detail')
  await cards.first().waitFor()
  const waiting = await cards.count()
  await planFailures({ path: '/orderCancel', kind: 'odd', msg: '商家正在接单' })
  await confirm(buyer, '取消', '商家正在接单')
  expect(await cards.count()).toBe(waiting)
  await confirm(buyer, '取消', '取消成功')
  // Cards count from 0, so with three cards this waits until the one at index 2 is gone, which
  // leaves two at most.
  await cards.nth(waiting - 1).waitFor({ state: 'detached' })

  await screen(buyer).getByRole('tab', { name: '待运输' }).click()
  await tap(buyer, '筛选')
  await buyer.getByRole('button', { name: '海运运输' }).click()
  await buyer.getByRole('button', { name: '确定' }).click()
  await screen(buyer).getByText('海运运输').first().waitFor()
  await tap(buyer, '筛选')
  await buyer.getByRole('button', { name: '重置' }).click()
  await screen(buyer).getByText('内河运输').first().waitFor()
  // The set folds equal labels into one, so any number of cards passes as long as each says 待运输.
  // It is polled because the list may still be changing after the reset.
  await expect.poll(async () => new Set(await screen(buyer).locator('.s-detail__head > span').allTextContents())).toEqual(new Set(['待运输']))

  // Bills are judged by those who receive them.
  const seller = await openPhone({ at: '/pages/business/order/transport_detail?id=DD202680007', user: 'fleet' })
  await tap(seller, /^详情$/)
  await screen(seller).getByText('审核状态：审核中').first().waitFor()
  // `count` does not wait. The line before makes sure that the bills are on the screen, or zero
  // would prove nothing.
  expect(await screen(seller).getByRole('button', { name: '审核', exact: true }).count()).toBe(0)
  const judge = await openPhone({ at: '/pages/order/transport_detail?id=DD202680007', user: 'shipper' })
  await tap(judge, /^详情$/)
  await tap(judge, /^审核$/)
  // A rejection without a remark has to be turned down first; the same button works once the
  // reason is filled in.
  await judge.getByRole('button', { name: '不通过' }).click()
  await judge.getByText('备注不能为空！').waitFor()
  await judge.getByPlaceholder('请输入备注').fill('缺少绑扎照片')
  await judge.getByRole('button', { name: '不通过' }).click()
  await judge.getByText('审核不通过').waitFor()
  await screen(judge).getByText('缺少绑扎照片').waitFor()
})
