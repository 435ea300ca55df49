/*
 * Checks the talk that turns typed wishes into routes: how plans and box counts are heard in a
 * sentence, how missing details are asked for, and which route is handed to the callback. Each
 * test gets a fresh conversation in the shared variable, and the answers come from the sandbox,
 * where failures and delays can be planned.
 */
import type { RouteOption } from '@/orlet/api/routeOption'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { navigateTo, pageKey, topPage } from '@/orlet/platform/pageStack'
import { planFailure } from '../../../sandbox/failures'
import { boxesIn, planIn, useRouteTalk } from './useRouteTalk'

const take = vi.fn<(route: RouteOption) => void>()
let talk: ReturnType<typeof useRouteTalk>

beforeEach(() => {
  take.mockClear()
  navigateTo('/pages/routePlan/index')
  // The composable runs inside the setup of an empty component, which is given the current page
  // under pageKey as a real screen would have it.
  mount({
    setup() {
      talk = useRouteTalk(take)
      return () => null
    },
  }, { global: { provide: { [pageKey as symbol]: topPage.value } } })
})

/** Asks, and does not wait until the answer is written out. */
async function ask(text: string) {
  // The promise is kept rather than awaited at once. When waiting ends the answer is there, and
  // stop cuts short the writing out, after which the promise settles.
  const answer = talk.send(text)
  await vi.waitFor(() => expect(talk.isWaiting.value).toBe(false), 15_000)
  talk.stop()
  return answer
}
const lastWords = () => talk.messages.at(-1)!.content

// The result is an index that starts at 0, and the first plan named wins: a sentence with plan
// three and then plan one gives 2.
it.each([
  ['我选方案二', 1],
  ['方案3吧', 2],
  ['方案三还是方案一', 2],
  ['第二个', undefined],
  ['方案十', undefined],
])('hears which plan is meant: %s', (text, plan) => {
  expect(planIn(text)).toBe(plan)
})

// A count is taken only when it is clear. Two factories are not two boxes, and a sentence with two
// different counts gives undefined.
it.each([
  ['从洛阳运两个40尺高箱到青屿', 2],
  ['12个20GP', 12],
  ['十个集装箱', 10],
  ['十二个集装箱', undefined],
  ['两个工厂的集装箱', undefined],
  ['2个20尺箱和3个40尺箱', undefined],
])('hears how many boxes are meant, or does not guess: %s', (text, boxes) => {
  expect(boxesIn(text)).toBe(boxes)
})

it('asks for what is missing, then finds routes and hands over the one that is named', async () => {
  await ask('从洛阳运到韩国')
  expect(lastWords()).toMatch(/^请问运到韩国的哪个港口/)
  await ask('青屿')
  // The answer arrives as two messages, first the one with the routes and then the one with the
  // plans.
  const [cards, plans] = talk.messages.slice(-2)
  expect(cards!.routes).toHaveLength(2)
  expect(lastWords()).toContain(`最优方案预计时间${plans!.plans![0]!.totalDuration}`)
  await talk.send('方案二')
  expect(take.mock.calls[0]![0].id).toBe(2)
})

it('means the newest search when a plan is said, and its own when a button is tapped', async () => {
  await ask('从洛阳到青屿')
  const first = talk.messages.at(-1)!
  await ask('从保定到樱屿')
  // A spoken plan refers to the latest search, whereas choose is told which message it belongs to.
  // The calls therefore end in 樱屿 first and 青屿 second.
  await talk.send('方案一')
  talk.choose(first, 0)
  expect(take.mock.calls.map(([{ steps }]) => steps.at(-1)!.to)).toEqual(['樱屿', '青屿'])
})

it.each([
  ['route-parameters', /^处理路线信息失败: /],
  ['PathSearch', /^获取路线方案失败: /],
])('says that %s failed, and listens on', async (path, words) => {
  planFailure({ path, kind: 'drop' })
  expect(await ask('从洛阳到青屿')).toBe(true)
  expect(lastWords()).toMatch(words)
  expect(talk.isWaiting.value).toBe(false)
})

it('tells a search that found no way from one that failed', async () => {
  await ask('从澜汐到澜汐')
  expect(talk.messages.some(({ foundNothing }) => foundNothing)).toBe(true)
})

it('drops the answer to a question that was broken off', async () => {
  planFailure({ path: 'route-parameters', kind: 'slow', delay: 50 })
  const first = talk.send('从洛阳到青屿')
  // Stopped while the slowed answer is still on its way. If that answer were still accepted, two
  // messages with routes would be counted at the end instead of one.
  talk.stop()
  await first
  await vi.waitFor(() => expect(lastWords()).toBe('请求已中断'), 15_000)
  await ask('从保定到樱屿')
  expect(talk.messages.filter(({ routes }) => routes)).toHaveLength(1)
})
