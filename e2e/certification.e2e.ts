/*
 * Drives the certification forms as a user would, cutting the connection at chosen requests and
 * checking that nothing entered is lost and that no result is shown too early. The first test is
 * one continuous story: the person is certified before the company form opens, and each review
 * decision falls on the submission made just before it. The other two tests open the person's form
 * as another user and look at photo recognition alone. Cuts made with a page route affect that one
 * page, while planned failures and review decisions go through the shared helpers.
 */
import type { Page } from 'playwright-core'
import { fileURLToPath } from 'node:url'
import { expect, it } from 'vitest'
import { decideReview, insist, lookAndReturn, openPhone, photograph, planFailures, screen, usePhones } from './phone'

usePhones()

const photo = fileURLToPath(new URL('../public/static/auth/sfztx.png', import.meta.url))

/**
 * The abort lapses after one matching request, so the next attempt gets through without removing
 * the route. The trailing `*` also matches a path with a query. Await this before the action that
 * sends the request.
 */
const loseConnection = (page: Page, path: string) => page.route(`**${path}*`, route => route.abort('connectionreset'), { times: 1 })

const decide = (decision: string, remark = '') => decideReview({ account: 'newcomer', type: 'ENTERPRISE', decision, remark })

it('certifies a person and then their company through lost connections and a rejection', async () => {
  const page = await openPhone({ at: '/pages/user/auth/human', user: 'newcomer' })
  const submitPerson = () => page.getByText('同意提供上述信息进行认证').click()
  const agree = () => page.getByRole('button', { name: '同意', exact: true }).click()
  await photograph(page, '身份证头像面', '身份证国徽面')
  // The reload drops everything held in page memory, so the label ending in 已拍摄 shows that the
  // photos were kept elsewhere.
  await page.reload()
  await page.getByRole('button', { name: '身份证国徽面，已拍摄' }).waitFor()
  await loseConnection(page, '/getCertifyId')
  await submitPerson()
  await agree()
  await page.getByText('网络连接失败').waitFor()
  await submitPerson()
  await agree()
  await loseConnection(page, '/getCertifyInfoById')
  await page.getByText('识别通过').click()
  await page.getByText('重新加载').waitFor()
  // `count()` reads at once and does not wait, so it has to follow the wait for the reload offer.
  // Before that, zero would prove nothing.
  expect(await page.getByText('实名认证成功').count()).toBe(0)
  await page.getByText('重新加载').click()
  await page.getByText('实名认证成功').waitFor()
  // Chinese text is percent-encoded in an address. Without decoding, the name could never be found
  // and the check would pass whatever the address held.
  expect(decodeURIComponent(page.url())).not.toContain('刘晓航')

  await page.goto('#/pages/user/auth/enterprise')
  await photograph(page, '企业营业执照', '法人身份证头像面', '法人身份证国徽面', '企业logo')
  await page.locator('[name=entName]').fill('澜汐晓舫物流有限公司')
  await page.reload()
  await page.getByRole('button', { name: '企业logo，已拍摄' }).waitFor()
  await photograph(page, '企业营业执照')
  await screen(page).getByPlaceholder('请选择所属站点').click()
  // `nth` counts from zero, so this picks the second site, which the request below carries as
  // siteId '2'.
  await page.locator('.van-picker-column__item').nth(1).click()
  await screen(page).getByText('确定', { exact: true }).click()
  await loseConnection(page, '/enterpriseCertify')
  const submitCompany = () => page.getByText('提交认证').click()
  await submitCompany()
  await lookAndReturn(page)
  // The wait starts before the tap and is awaited later, because the request may leave before
  // `insist` returns. Started earlier still, it would catch the aborted first attempt.
  const sent = page.waitForRequest('**/enterpriseCertify')
  await submitCompany()
  await insist(page)
  expect((await sent).postDataJSON()).toMatchObject({ siteId: '2', isOperate: '0', entName: '澜汐晓舫物流有限公司' })
  await page.getByText('企业认证审核中').waitFor()

  await decide('reject', '营业执照不清晰')
  await page.reload()
  await page.getByText('失败原因：营业执照不清晰').waitFor()
  await loseConnection(page, '/currentEnterpriseInfo')
  await page.getByText('重试').click()
  await page.getByText('重新加载').waitFor()
  // With the current company data not loaded, the form must not offer submission.
  expect(await page.getByText('提交认证').count()).toBe(0)
  await page.getByText('重新加载').click()
  // Nothing is filled in again after the rejection, so this submission rests on the data that was
  // loaded back.
  await submitCompany()
  await page.getByText('企业认证审核中').waitFor()

  await decide('approve')
  await page.goto('#/pages/user/auth/enterprise')
  await page.getByText('变更认证').waitFor()
  await screen(page).getByText('北湾港').waitFor()
})

it('takes a new photo in place of one that the gateway could not read', async () => {
  const page = await openPhone({ at: '/pages/user/auth/human', user: 'driver' })
  await planFailures({ path: 'idCardEmblemIdentify', kind: 'refuse', msg: '未识别到证件' })
  // The click itself raises the chooser event, so waiting for it has to begin first. The button
  // name stops at the comma and therefore matches whichever state follows it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '身份证国徽面，' }).click()])
  await chooser.setFiles(photo)
  await page.getByText('确定', { exact: true }).click()
  await Promise.all([page.waitForEvent('filechooser'), page.getByText('点此重新拍摄').click()])
})

it('keeps what the user typed while a photo was being read', async () => {
  const page = await openPhone({ at: '/pages/user/auth/human', user: 'driver' })
  const name = page.getByPlaceholder('请填写姓名')
  // An empty value is falsy, so this waits until the form has put a name in. Otherwise that late
  // value could replace the typed one and blur the result.
  await page.waitForFunction(() => document.querySelector<HTMLInputElement>('[name=name]')?.value)
  // The typing happens while the request is held back, so the new name is in place before
  // recognition can answer.
  await page.route('**/idCardProfileIdentify', async (route) => {
    await name.fill('陈小海')
    await route.continue()
  })
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '身份证头像面，' }).click()])
  await chooser.setFiles(photo)
  // The notice must first appear. Waiting only for its absence would succeed before the upload had
  // begun.
  await page.getByText('上传中').waitFor()
  await page.getByText('上传中').waitFor({ state: 'detached' })
  expect(await name.inputValue()).toBe('陈小海')
})
