/*
 * Looks at the start page as users and visitors meet it: its goods, its functions, failed loading,
 * small screens, the choice of site and pages handed over in the address. Failures are planned
 * before the phone opens, because the page asks for its data while loading. Navigation is judged
 * by the address hash, where the router keeps its path. Opening a phone without a user gives a
 * visitor, whom protected functions send to the login page.
 */
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

it('shows prices, sales and the functions of a company, and brings a clerk to the drivers', async () => {
  const page = await openPhone({ user: 'fleet' })
  const home = screen(page)
  await home.getByRole('button', { name: '司机管理' }).waitFor()
  const goods = home.locator('.goods-grid li')
  // The lower ones are drawn a moment later.
  await goods.nth(7).getByText('人购买').waitFor({ state: 'attached' })
  // Prices are put together from several elements, so runs of white space are reduced to one blank
  // before matching.
  const texts = (await goods.allTextContents()).map(text => text.replace(/\s+/g, ' '))
  expect(texts[0]).toMatch(/￥ 2,680\.00起\s*1,280\+人购买/)
  expect(texts[6]).toMatch(/￥ 面议\s*40人购买/)
  expect(texts[7]).toMatch(/50\+人购买/)
  await home.getByRole('button', { name: '司机管理' }).tap()
  await page.waitForFunction(() => location.hash === '#/pages/index/app/driverManagement/list')
})

it('keeps its functions and what did load when the rest fails, and tries again', async () => {
  // Two sources fail in different ways while the others answer, so the page must show what did
  // load beside its offer to try again.
  await planFailures(
    { path: '/search/shopInfo/getByBusinessId', kind: 'broken' },
    { path: '/admin/site/list', kind: 'refuse' },
  )
  const page = await openPhone()
  const home = screen(page)
  await home.getByRole('button', { name: '进店' }).first().waitFor()
  await home.getByRole('button', { name: '重新加载' }).tap()
  await home.getByText('澜汐顺达车队').first().waitFor()
  await home.getByRole('button', { name: '扫码接单', exact: true }).tap()
  await page.waitForFunction(() => location.hash.startsWith('#/pages/index/login/login'))
})

it.each([[320, 568], [360, 640]])('keeps the assistant off the buttons of a small phone (%i × %i)', async (width, height) => {
  const page = await openPhone({ user: 'fleet' })
  await page.setViewportSize({ width, height })
  // The page starts over at the small size, so the assistant is placed as it would be on such a
  // phone.
  await page.reload()
  const covered = async () => {
    const { x, y } = (await screen(page).getByRole('button', { name: '路径规划AI小助手' }).boundingBox())!
    const buttons = await Promise.all((await screen(page).locator('.function-grid button').all()).map(button => button.boundingBox()))
    // Guards against an empty grid, for which the list of covered buttons would be empty as well.
    expect(buttons.length).toBeGreaterThan(5)
    // Returns the buttons that overlap a 50 by 50 square at the assistant's corner. With the
    // assistant at x 260, a button from 200 with a width of 60 ends at 260 and does not count,
    // since touching edges are no overlap.
    return buttons.filter(box => box!.x < x + 50 && box!.x + box!.width > x && box!.y < y + 50 && box!.y + box!.height > y)
  }
  expect(await covered()).toEqual([])
  await screen(page).getByRole('button', { name: '增值服务' }).tap()
  await page.waitForURL('**/addedService/index')
  await page.goBack()
  // Polled, because the page and the assistant may still be moving into place after the return.
  await expect.poll(covered).toEqual([])
})

it('starts over in the site that was chosen', async () => {
  const page = await openPhone()
  await screen(page).getByRole('button', { name: /切换站点，当前：澜汐/ }).tap()
  await page.getByText('北湾港').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await screen(page).getByRole('button', { name: /当前：北湾港/ }).waitFor()
  // The value is stored as JSON, so the quotation marks belong to it and the id is the string 2,
  // not a number.
  expect(await page.evaluate(() => localStorage.getItem('currentSiteId'))).toBe('"2"')
})

it('opens a page that it was handed, once, and no other address', async () => {
  // Encoded twice, so that one decoding still leaves a single intact parameter: `/pages` becomes
  // `%2Fpages` and then `%252Fpages`.
  const handed = (target: string) => `/pages/index/index?page=${encodeURIComponent(encodeURIComponent(target))}`
  const page = await openPhone({ at: handed('/pages/public/policy-list') })
  await page.waitForFunction(() => location.hash === '#/pages/public/policy-list')
  await page.reload()
  await screen(page).getByText('平台协议').first().waitFor()
  // Going back must show the start page itself. If it obeyed the address a second time, the user
  // could never get out of the handed page.
  await page.goBack()
  await screen(page).getByText('常用功能').waitFor()

  const other = await openPhone({ at: handed('https://example.com') })
  await screen(other).getByText('常用功能').waitFor()
  // The end of the pattern is left open because the query may still follow the path.
  expect(new URL(other.url()).hash).toMatch(/^#\/pages\/index\/index/)
})
