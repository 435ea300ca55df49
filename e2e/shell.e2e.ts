/*
 * These journeys test moving between screens: the browser's history, the way to the sign-in, taps
 * that fall into a change of screen, and a screen whose code comes late. They read the position
 * from the hash and the history, and the screen from its heading.
 */
import { expect, it } from 'vitest'
import { openPhone, screen, usePhones } from './phone'

usePhones()

const title = (page: Awaited<ReturnType<typeof openPhone>>) => screen(page).locator('h1').textContent()

it('opens a linked screen over the home page and goes back to it with the browser', async () => {
  const page = await openPhone({ at: '/pages/public/policy-list' })
  expect(await title(page)).toContain('平台协议')
  // The linked screen was the first address opened, yet a step back must lead to the home page and
  // not out of the application.
  await page.goBack()
  await page.waitForFunction(() => location.hash === '#/pages/index/index')
  await page.goForward()
  expect(await title(page)).toContain('平台协议')
  await page.reload()
  expect(await title(page)).toContain('平台协议')
})

it('takes a visitor to the sign-in before a screen that needs a user', async () => {
  const page = await openPhone({ at: '/pages/user/info' })
  await page.waitForFunction(() => location.hash.startsWith('#/pages/index/login/login'))
})

it('leaves no dead steps in the history after a reload as a visitor', async () => {
  const page = await openPhone({ at: '/pages/user/info', user: 'fleet' })
  // Depth 1 means that the screen stands over the home page; measured earlier, the length could
  // still grow.
  await page.waitForFunction(() => history.state?.depth === 1)
  const length = await page.evaluate(() => history.length)
  // Without its token the reloaded page belongs to a visitor. The sign-in must then take the place
  // of an entry instead of adding one, so the length stays equal.
  await page.evaluate(() => localStorage.removeItem('token'))
  await page.reload()
  await page.waitForFunction(() => location.hash.startsWith('#/pages/index/login/login'))
  expect(await page.evaluate(() => history.length)).toBe(length)
})

it('presses nothing on the next screen with the second half of a double tap', async () => {
  const page = await openPhone({ at: '/pages/public/policy-list' })
  await screen(page).getByText('平台协议').waitFor()
  await page.evaluate(() => location.hash = '/pages/index/register/register')
  await screen(page).getByRole('heading', { name: '注册' }).waitFor()

  // The point is measured once because both taps must hit the same spot, whichever screen lies
  // there by then.
  const { x, y } = (await screen(page).getByRole('button', { name: '返回' }).boundingBox())!
  // If both taps counted, the first would lead back to the policies and the second would press the
  // back button there and end at home.
  await Promise.all([page.touchscreen.tap(x + 20, y + 20), page.touchscreen.tap(x + 20, y + 20)])
  await page.waitForTimeout(400)
  expect(await title(page)).toContain('平台协议')
  // The same spot does work once the change is over, so the check above did not pass by missing
  // the button.
  await page.touchscreen.tap(x + 20, y + 20)
  await page.waitForFunction(() => location.hash === '#/pages/index/index')
})

it('keeps the old screen, with the tapped thing pressed, until the next one can stand', async () => {
  const page = await openPhone()
  // Loads nothing ahead.
  await page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }))
  // An init script runs only in documents loaded after it was added, hence the reload.
  await page.reload()
  const news = screen(page).getByRole('button', { name: '资讯' })
  await news.waitFor()
  let deliver = () => {}
  // Holds every script requested after the home page has loaded, until deliver is called.
  const held = new Promise<void>(resolve => deliver = resolve)
  await page.route('**/assets/*.js', async (route) => {
    await held
    await route.continue()
  })
  // Not awaited yet, so that the state between the tap and the new screen can be looked at.
  const tapped = news.tap()
  await page.getByRole('progressbar', { name: '正在打开' }).waitFor()
  expect(await page.locator('.is-pressed').textContent()).toContain('资讯')
  expect(await page.getByText('常用功能').isVisible()).toBe(true)
  deliver()
  await tapped
  expect(await page.getByText('常用功能').isVisible()).toBe(false)
  await screen(page).getByRole('searchbox').waitFor()
})
