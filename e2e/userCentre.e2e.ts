/*
 * Checks the user centre through a change of account, an identity that ends and a code read from a
 * picture. What must be gone is counted only after a text of the new state has appeared, because
 * `count()` does not wait and would judge the old screen.
 */
import { Buffer } from 'node:buffer'
import QRCode from 'qrcode'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

const at = '/pages/index/user'

it('shows who is signed in, switches the account, and leads the user whose identity ended to the sign-in', async () => {
  const page = await openPhone({ at, user: 'fleet' })
  const shown = screen(page)
  await shown.getByText('12864.50元').waitFor()

  await shown.getByRole('button', { name: '切换账户' }).click()
  await shown.locator('.van-picker-column__item', { hasText: '王调度' }).click()
  await shown.getByText('确定', { exact: true }).click()
  await shown.getByText('320.00').waitFor()
  expect(await shown.getByText('澜汐顺达车队').count()).toBe(0)
  expect(await shown.getByText('我的运输订单').count()).toBe(0)

  // The failure waits for the next request to this path; going to the settings and back makes the
  // page ask again and meet it.
  await planFailures({ path: '/sku/skuHistory/page', kind: 'expired' })
  await shown.getByRole('button', { name: '设置' }).click()
  await page.goBack()
  await page.getByText('您的身份已过期，请重新登录').waitFor()
  await page.waitForURL(/login\?redirectUrl=/)
  await page.goBack()
  await shown.getByText('前往登录').waitFor()
  for (const trace of ['王调度', '账户余额', '消息通知'])
    expect(await shown.getByText(trace).count()).toBe(0)
})

it('opens what a code in a picture says when there is no camera', async () => {
  const page = await openPhone({ at, user: 'driver' })
  const scan = async (text: string) => {
    await page.getByRole('button', { name: '扫一扫' }).click()
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '相册' }).click()])
    await chooser.setFiles({ name: 'code.png', mimeType: 'image/png', buffer: Buffer.from(await QRCode.toBuffer(text)) })
  }
  await scan('{"type":"redirect","page":"/pages/none"}')
  await page.getByText('无效二维码').waitFor()
  // The scanner has to be gone before the next scan, or its "相册" button could be taken for that of
  // the new one.
  await page.getByRole('button', { name: '相册' }).waitFor({ state: 'detached' })
  await scan('/pages/goods/index?id=123')
  await page.waitForURL('**/#/pages/goods/index?id=123')
})
