/*
 * Checks that charts tell missing data from real data, using routes that abort, delay or replace
 * single answers. Each route is set before the step that makes the page ask. The first test works
 * on the ships' screen with otherwise served data, and the second supplies its own figures under a
 * fixed date.
 */
import { expect, it } from 'vitest'
import { openPhone, screen, usePhones } from './phone'

usePhones()

/**
 * The charts share one path and differ by `type`, so the query has to be part of the pattern.
 */
const report = (type: number) => `**/getChartInfo?type=${type}`

it('never takes a missing answer for a free berth, nor another tab\'s ships for its own', async () => {
  const page = await openPhone({ at: '/pages/index/app', user: 'terminal' })
  await page.route(report(20), route => route.abort(), { times: 1 })
  // Holding this answer for a second lets the tab be switched before it arrives.
  await page.route(report(15), async (route) => {
    await new Promise(resolve => setTimeout(resolve, 1000))
    await route.continue()
  })
  await screen(page).getByText('船舶作业').tap()
  const berth = screen(page).getByRole('button', { name: /^泊位24，/ })
  // `--` stands for an unknown state, not for zero ships. The button is found by the start of its
  // label, so it is still found when the rest changes.
  await expect.poll(() => berth.getAttribute('aria-label')).toBe('泊位24，--')
  await screen(page).getByText('点此重试').tap()
  await expect.poll(() => berth.getAttribute('aria-label')).toBe('泊位24，1条船')

  const ships = screen(page).getByRole('table', { name: '今日船舶动态' })
  await screen(page).getByRole('tab', { name: '计划靠离泊' }).tap()
  const late = page.waitForResponse(report(15))
  await screen(page).getByRole('tab', { name: '已离泊作业' }).tap()
  // `finished()` waits for the whole body, so the late answer has had its chance to disturb the
  // other tab's table before that is read.
  await (await late).finished()
  await ships.getByRole('columnheader', { name: '靠泊时间' }).waitFor()
  expect(await ships.getAttribute('aria-rowcount')).toBe('7')
})

it('draws a January without figures, and names from the gateway as text', async () => {
  const page = await openPhone({ user: 'terminal' })
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  // This fixes what `Date` reports but lets timers run on. Next year's 2 January is a month that
  // the supplied January and February figures must not fill by mistake.
  await page.clock.setFixedTime(new Date(`${new Date().getFullYear() + 1}-01-02T09:00:00`))
  const name = '<img src="x" alt="unsafe">'
  // The series name is markup on purpose. Shown as text it can be found by its characters; parsed
  // as HTML it would become an image with the alt text looked for below.
  await page.route(report(7), route => route.fulfill({ json: { code: 0, data: Object.fromEntries(['8%', '8+%'].map(key => [key, { month: ['1月', '2月'], MonthsData: [{ name, value: [3, 4] }] }])) } }))
  await page.goto('#/pages/chart/express/index')
  await screen(page).getByText('暂无数据').waitFor()
  await screen(page).getByRole('img', { name: '全港吞吐量累计同比情况 8%指标' }).tap()
  await expect.poll(() => screen(page).getByText(name).count()).toBe(2)
  expect(await screen(page).getByAltText('unsafe').count()).toBe(0)
  expect(errors).toEqual([])
})
