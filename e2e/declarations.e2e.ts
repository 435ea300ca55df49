/*
 * Follows one ship declaration from a failed upload through a refused weight and a rejection to
 * its correction. The form is filled once, and each refusal is answered by changing just the part
 * at fault, so everything else must survive. The review decision is made through a helper rather
 * than on screen, and the history page is opened after it to show the result.
 */
import type { Page } from 'playwright-core'
import { it } from 'vitest'
import { decideReview, openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * Held in memory, so the file chooser can be answered without a file on disk.
 */
const picture = { name: 'paper.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64') }

async function attach(page: Page, label: string) {
  // The tap raises the chooser, so the wait has to be running already.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: `拍摄${label}` }).tap()])
  await chooser.setFiles(picture)
}

it('declares a barge through refusals and corrections', async () => {
  const page = await openPhone({ at: '/pages/shipDeclaration/form', user: 'shipowner' })
  const type = (label: string, text: string) => screen(page).getByPlaceholder(`请输入${label}`).fill(text)
  const declare = screen(page).getByRole('button', { name: '提交申报' })
  await screen(page).locator('[name=innerShipId]').tap()
  await page.locator('.su-popup').getByText('澜江运21 - 散装船').tap()
  await page.locator('.su-popup').getByText('确定', { exact: true }).tap()
  await type('货物名称', '黄沙')
  // Far above the 1200 tonnes the ship may carry. The later 1100 fits, so the weight refusal goes
  // away with this one change.
  await type('货物吨数', '9999')
  await type('货物去向', '江汐港区')
  await type('联系人姓名', '赵船东')
  await type('联系电话', '13800000004')
  await type('货代公司名称', '汐远船务代理')

  await planFailures({ path: 'uploadOSS', kind: 'refuse', msg: '文件不清晰', times: 1 })
  await attach(page, '上传文件')
  await page.getByText('文件不清晰').waitFor()
  await declare.tap()
  // The weight is wrong at this point too, but the failed upload is reported first. The weight
  // message can be expected only once the photo is through.
  await page.getByText('上传文件未上传成功，请重试或删除').waitFor()
  await screen(page).getByText('点此重试').tap()
  // The state mark disappears when the retry has succeeded. Declaring sooner would meet the upload
  // message again.
  await screen(page).locator('.s-photo-field__state').waitFor({ state: 'detached' })
  await declare.tap()
  await page.getByText('货物吨数超过船舶载重1200吨').waitFor()
  await type('货物吨数', '1100')
  await declare.tap()
  await page.getByText('船舶申报成功').waitFor()

  await decideReview({ account: 'shipowner', type: 'SHIP_DECLARATION', decision: 'reject' })
  await page.goto('#/pages/shipDeclaration/history')
  const card = screen(page).locator('.s-detail', { hasText: '黄沙' })
  await card.getByText('已拒绝').waitFor()
  await card.getByRole('button', { name: '修改' }).tap()
  await screen(page).getByPlaceholder('请输入货物名称').fill('河沙（水洗）')
  await screen(page).getByRole('button', { name: '保存修改' }).tap()
  // A new locator is needed because `card` is filtered by the old goods name, which the corrected
  // entry no longer contains.
  const corrected = screen(page).locator('.s-detail', { hasText: '河沙（水洗）' })
  await corrected.getByText('审核中').waitFor()
})
