/*
 * Follows applications for qualifications through photos, failures, rejection, withdrawal and
 * approval. The applicant acts in the page while `decide` plays the staff at the gateway,
 * sometimes while the page still shows the older state. `openSignedIn` is used throughout, because
 * these screens open only after the user is known. Requests are watched in some places, where the
 * screen alone cannot tell what was sent.
 */
import type { Page } from 'playwright-core'
import { fileURLToPath } from 'node:url'
import { expect, it } from 'vitest'
import { decideReview, openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

const photo = fileURLToPath(new URL('../public/static/portService/driver-front.jpg', import.meta.url))

async function takePhoto(page: Page, button: string) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), screen(page).getByRole('button', { name: button }).click()])
  // Returns as soon as the file is handed over, not when it is stored. The journeys need that gap
  // to meet a failed or a slow upload.
  await chooser.setFiles(photo)
}

async function chooseToday(page: Page, field: string) {
  await screen(page).locator(`[data-field=${field}] .van-field`).click()
  await page.getByText('确定', { exact: true }).click()
  // The popup has to be gone before the next step, or it could catch the tap meant for the form.
  await page.locator('.van-popup--bottom').waitFor({ state: 'detached' })
}

const decide = (account: string, type: string, decision: string, remark = '') => decideReview({ account, type, decision, remark })

const send = (page: Page) => screen(page).getByRole('button', { name: '提交认证' }).click()

it('takes a driver from the first photo through a rejection to the approval', async () => {
  const page = await openSignedIn('shipowner', '/pages/user/qualify/index')
  await screen(page).getByRole('button', { name: '司机' }).click()
  await screen(page).getByRole('button', { name: '拍摄驾驶证主页' }).click()
  // Planned before the photo is chosen, because choosing it starts the upload. A tap on the
  // message 图片模糊 then uploads the same photo again, without a new choice.
  await planFailures({ path: 'uploadOSS', kind: 'refuse', msg: '图片模糊' })
  await takePhoto(page, '从相册选择')
  await page.getByText('图片模糊').click()
  await screen(page).getByRole('button', { name: '驾驶证主页，已拍摄' }).waitFor()
  await send(page)
  await screen(page).getByText('请上传驾驶证正反面').waitFor()
  await screen(page).getByRole('button', { name: '拍摄驾驶证副页' }).click()
  await takePhoto(page, '拍照')
  await chooseToday(page, 'driverLicenseEndtime')

  // Both kinds of failure must show the gateway's message and leave the form ready to send. The
  // kind is part of the message, so a note still standing from the first round cannot satisfy the
  // second.
  for (const kind of ['refuse', 'odd'] as const) {
    await planFailures({ path: '/sysQualifyApply', kind, msg: `${kind}：站点不可用` })
    await send(page)
    await page.getByText(`${kind}：站点不可用`).waitFor()
  }
  await send(page)
  await page.getByText('您的司机认证申请已提交，请等待客服审核').waitFor()
  await page.getByText('确定', { exact: true }).click()
  await page.getByText('司机认证审核中').waitFor()

  await decide('shipowner', 'TRUCKER', 'reject', '照片反光')
  await page.reload()
  await page.getByText('失败原因：照片反光').waitFor()
  // While the state of the application is unknown, no form may be offered. The failure is awaited
  // first, because `count` looks only once.
  await planFailures({ path: '/getQualifyApplyByType', kind: 'refuse', msg: '查询失败' })
  await page.getByText('重试').click()
  await page.getByText('查询失败').waitFor()
  expect(await page.getByText('提交认证').count()).toBe(0)
  await page.getByText('重新加载').click()
  // The wait begins before the tap and is awaited after it, so the request cannot slip by. Sending
  // after a rejection has to be a PUT with the existing id: it changes the old application and
  // does not add a second.
  const changed = page.waitForRequest(request => request.method() === 'PUT')
  await send(page)
  expect((await changed).postDataJSON()).toMatchObject({ id: expect.any(String), qualifyApplyType: 'TRUCKER', auditRemark: '照片反光' })
  await page.getByText('确定', { exact: true }).click()

  await decide('shipowner', 'TRUCKER', 'approve')
  await screen(page).getByRole('button', { name: '返回' }).last().click()
  await screen(page).getByRole('button', { name: '司机' }).click()
  await page.getByText('驾驶证有效期').waitFor()
})

it('renews and withdraws a company qualification and ends at the one list', async () => {
  const page = await openSignedIn('fleet', '/pages/user/companyQualify/index')
  await screen(page).getByRole('button', { name: '场站资质认证审核失败' }).click()
  await screen(page).getByRole('button', { name: '再次申请' }).click()
  // `exact` is needed because 不存在 contains 存在. This choice makes two more fields required, hence
  // the count of 2 below; the opposite choice lifts them.
  await screen(page).getByText('存在', { exact: true }).click()
  await send(page)
  expect(await page.getByText('请填写该项数据').count()).toBe(2)
  await screen(page).getByText('不存在', { exact: true }).click()
  await send(page)
  await page.getByText('确定', { exact: true }).click()
  await screen(page).getByRole('button', { name: '场站资质认证审核中' }).click()
  await screen(page).getByRole('button', { name: '撤 销' }).waitFor()
  // The decision falls while the applicant's screen still offers to withdraw. The withdrawal must
  // then fail with a note, and the screen must catch up with the rejection.
  await decide('fleet', 'STATION', 'reject', '资料不全')
  await screen(page).getByRole('button', { name: '撤 销' }).click()
  await page.getByText('申请状态已变更').waitFor()
  await screen(page).getByText('失败原因：资料不全').waitFor()

  await screen(page).getByRole('button', { name: '再次申请' }).click()
  await send(page)
  await page.getByText('确定', { exact: true }).click()
  await screen(page).getByRole('button', { name: '场站资质认证审核中' }).click()
  await screen(page).getByRole('button', { name: '撤 销' }).click()
  await page.getByText('确定', { exact: true }).click()
  await screen(page).getByText('认证您的场站资质').waitFor()
  // A single step back has to reach the user centre, so the applications sent and withdrawn above
  // may not leave screens piled up in the history.
  await page.goBack()
  await page.waitForURL('**/pages/index/user')
})

it('does not send an application while a photo is on its way', async () => {
  const page = await openSignedIn('shipper', '/pages/user/companyQualify/apply_qualify?type=SHIP_COMPANY')
  await takePhoto(page, '拍摄水路运输许可证')
  await chooseToday(page, 'waterTransportPermitEndtime')
  // Phones end the application while its camera is open.
  await page.reload()
  // The photo taken before the reload has to be there again without a new upload.
  await screen(page).getByRole('button', { name: '水路运输许可证，已拍摄' }).waitFor()
  // The delay of 1500 ms keeps the second photo on its way long enough for the tap on 提交认证 to come
  // too early.
  await planFailures({ path: 'uploadOSS', kind: 'slow', delay: 1500 })
  await takePhoto(page, '拍摄安全生产许可证')
  await send(page)
  await page.getByText('安全生产许可证正在上传，请稍候').waitFor()
  await page.getByText('上传中').waitFor({ state: 'detached' })
  const sent = page.waitForRequest(request => request.method() === 'POST' && request.url().endsWith('/sysQualifyApply'))
  await send(page)
  // The application may go out only with the stored photo's address in it, which is told by
  // `fileName=`.
  expect((await sent).postDataJSON().safetyPermit).toContain('fileName=')
})
