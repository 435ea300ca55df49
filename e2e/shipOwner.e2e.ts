/*
 * One transport is followed on two phones: the shipowner accepts the order and sets off, then the
 * shipper opens the same order and must see it under way. Both steps of the owner succeed at the
 * gateway while their answers get lost, so the screens have to find out what really happened.
 */
import type { Page } from 'playwright-core'
import { it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const button = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).first()
/**
 * Searches the whole page for the dialog, whereas the buttons above are sought within the screen.
 */
const agree = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '确定', exact: true }).tap()
const title = (page: Page, text: string) => screen(page).getByRole('heading', { level: 1, name: text, exact: true }).waitFor()

it('sails from the order of the market to its waybill while answers are lost, and the shipper reads it', async () => {
  const owner = await openPhone({ user: 'shipowner', at: '/pages/market/order/myQuote' })
  await button(owner, '查看订单').tap()
  await planFailures({ path: '/cblDistributionReceiving', kind: 'lost' })
  await button(owner, '接单').tap()
  await agree(owner)
  await title(owner, '待运输')

  await button(owner, /水路运单/).tap()
  await screen(owner).getByRole('tab', { name: '待运输' }).tap()
  await button(owner, '开始运输').tap()
  // The wait has to begin before the tap, or the chooser could open unnoticed.
  const [chooser] = await Promise.all([owner.waitForEvent('filechooser'), button(owner, '拍摄发货单').tap()])
  // A screenshot serves as the photo, which gives the upload a real JPEG without a stored file.
  await chooser.setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await owner.screenshot({ type: 'jpeg' }) })
  await screen(owner).getByText('已上传').waitFor()
  await planFailures({ path: '/waybillWaterage/deliver', kind: 'lost' })
  await button(owner, '提交申请').tap()
  // The owner learns that the waybill may have gone through; the tab for running transports then
  // has to show it.
  await owner.getByText(/运单\w+可能已经提交成功/).waitFor()
  await agree(owner)
  await screen(owner).getByRole('tab', { name: '运输中' }).tap()
  await screen(owner).getByText('袋装大豆粕').waitFor()

  const shipper = await openPhone({ user: 'shipper', at: '/pages/market/order/list?id=3' })
  await button(shipper, '订单详情').tap()
  await title(shipper, '运输中')
})
