/*
 * These journeys cover who is signed in: the way through password and puzzle, an expired identity,
 * a change of user or account seen from a second window, and a refused token. They share helpers
 * that sign out and in through the real screens. After each change, nothing of the former user may
 * remain, while somebody who comes back as the same user finds the screen and the input again.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * Waits for the picture first, so that x is asked for the puzzle then on show. The sandbox tells
 * the position, and filling the slider with it takes the place of dragging.
 */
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
  // This password is wrong, but that comes out only after the puzzle, so each attempt has to solve
  // one.
  await password.fill('Harbour#2025')
  await shown.getByRole('checkbox', { name: /我已阅读并同意/ }).click()
  await signIn.tap()
  await solvePuzzle(page)
  await page.getByText('用户名或密码错误').waitFor()

  // Only the password is entered again; the user name and the agreement have to survive the
  // refusal.
  await password.fill('Harbour#2026')
  // Offline, the puzzle's picture cannot load. Its own retry must be enough once the connection is
  // back, without another tap on the sign-in button.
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
  // Leaves the screen and returns to it, so that it asks the gateway again and meets the expired
  // identity.
  await page.evaluate(() => location.hash = '#/pages/index/index')
  await page.evaluate(() => location.hash = '#/pages/index/user')
  await page.getByText('您的身份已过期，请重新登录').waitFor()
  expect(await screen(page).getByText('陈师傅').count()).toBe(0)
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBeNull()
})

/**
 * Needs a signed-in page. It returns only after the application has moved to the user screen, so a
 * following goto does not collide with that move.
 */
async function signOut(page: Page) {
  await page.goto('#/pages/public/setting')
  await screen(page).getByRole('button', { name: '退出登录' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.waitForURL('**/#/pages/index/user')
}

/** Signs out here and in as somebody else, as the sign-in screen does. */
async function signInAs(page: Page, user: string) {
  const shown = screen(page)
  await signOut(page)
  await page.goto('#/pages/index/login/login')
  await shown.locator('.s-agreement').getByRole('checkbox').tap()
  await shown.getByPlaceholder('请输入手机号/用户名').fill(user)
  await shown.getByPlaceholder('请输入密码').fill('Harbour#2026')
  await shown.getByRole('button', { name: '登录', exact: true }).tap()
  await solvePuzzle(page)
  await page.waitForURL('**/#/pages/index/index')
}

it('starts over in every window when one signs in somebody else or changes the account', async () => {
  const page = await openPhone({ at: '/pages/index/user', user: 'shipper' })
  await screen(page).getByText('李经理').waitFor()
  // A second window of the same context shares local storage, and with it the token, with the
  // first.
  const other = await page.context().newPage()
  await other.goto('#/pages/user/address/list')
  await screen(other).getByText('地址').first().waitFor()

  await signInAs(page, 'fleet')
  // Nothing was touched in this window: the change made in the first one has to send it home.
  await other.waitForURL('**/#/pages/index/index')
  await other.goto('#/pages/user/info')
  await screen(other).getByText('王调度').first().waitFor()

  // What is begun for the company never goes out for the person, even before the profile tells who that is.
  const question = screen(other).getByRole('textbox')
  await other.goto('#/pages/user/helpcenter/asks/add')
  await question.fill('公司账户的问题')
  // A handler that neither answers nor continues leaves the request pending, so this window's
  // profile does not arrive during the change.
  await other.route('**/admin/user/info*', () => {})
  await page.goto('#/pages/user/info')
  await screen(page).getByText('切换', { exact: true }).tap()
  await page.locator('.van-picker').getByText('王调度').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.waitForURL('**/#/pages/index/user')
  await other.getByText('当前账户已变更').waitFor()
  await other.waitForURL('**/#/pages/index/index')
  await other.getByRole('button', { name: '确定' }).tap()
  await other.goto('#/pages/user/helpcenter/asks/add')
  // The same form opens empty, although the question typed for the company was never sent.
  expect(await question.inputValue()).toBe('')

  await signOut(page)
  await other.waitForURL('**/#/pages/index/index')
})

it('comes back to the form that was being filled in when a new token is refused', async () => {
  const page = await openPhone({ at: '/pages/index/user', user: 'shipper' })
  await screen(page).getByText('李经理').waitFor()
  await page.goto('#/pages/public/feedback')
  const field = screen(page).getByRole('textbox').first()
  await field.fill('闸口排队时间过长')
  await planFailures({ path: '/auth/oauth2/token', kind: 'refuse', msg: '已失效' })
  // Plays a page that goes to the background and returns, which makes the application renew its
  // token and run into the planned refusal. The property has to be configurable, or defining it a
  // second time would throw.
  for (const hidden of [true, false]) {
    await page.evaluate((value) => {
      Object.defineProperty(document, 'hidden', { configurable: true, value })
      document.dispatchEvent(new Event('visibilitychange'))
    }, hidden)
  }
  await page.getByText('用户身份过期，请重新登录').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()
  const shown = screen(page)
  await shown.getByPlaceholder('请输入手机号/用户名').fill('shipper')
  await shown.getByPlaceholder('请输入密码').fill('Harbour#2026')
  await shown.getByRole('checkbox', { name: /我已阅读并同意/ }).click()
  await shown.getByRole('button', { name: '登录', exact: true }).tap()
  await solvePuzzle(page)
  // Signing in leads back to the form rather than to the home page, and the text is still there
  // because the user is the same.
  await page.waitForURL('**/#/pages/public/feedback')
  expect(await field.inputValue()).toBe('闸口排队时间过长')
})
