import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

async function solvePuzzle(page: Page) {
  const slider = page.getByRole('slider')
  await page.getByAltText('缺了一块的图片').waitFor()
  const { x } = await (await page.request.get('/sandbox/gateway/sandbox/puzzle')).json()
  await slider.fill(String(x))
}

it('signs in through a wrong password and a lost connection, and leads to the screen that asked', async () => {
  const page = await openPhone({ at: '/pages/user/info' })
  const shown = screen(page)
  const password = shown.getByPlaceholder('请输入密码')
  const signIn = shown.getByRole('button', { name: '登录', exact: true })
  await shown.getByPlaceholder('请输入手机号/用户名').fill('driver')
  await password.fill('Harbour#2025')
  await shown.getByRole('checkbox', { name: /我已阅读并同意/ }).click()
  await signIn.tap()
  await solvePuzzle(page)
  await page.getByText('用户名或密码错误').waitFor()

  await password.fill('Harbour#2026')
  await page.context().setOffline(true)
  await signIn.tap()
  await page.getByText('图片加载失败，请点击重试').waitFor()
  await page.context().setOffline(false)
  await page.getByRole('button', { name: '重试' }).tap()
  await solvePuzzle(page)
  await page.waitForFunction(() => location.hash === '#/pages/user/info')
  await screen(page).getByText('陈师傅').waitFor()
})

it('signs a user out whose identity has expired, and shows nothing of theirs', async () => {
  const page = await openPhone({ at: '/pages/index/user', user: 'driver' })
  await screen(page).getByText('陈师傅').waitFor()
  await planFailures({ path: '/event/messageEvent/notRead', kind: 'expired' })
  await page.evaluate(() => location.hash = '#/pages/index/index')
  await page.evaluate(() => location.hash = '#/pages/index/user')
  await page.getByText('您的身份已过期，请重新登录').waitFor()
  expect(await screen(page).getByText('陈师傅').count()).toBe(0)
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBeNull()
})
