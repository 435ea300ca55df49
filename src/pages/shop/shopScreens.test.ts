/*
 * Drives the shop list, a shop's own page and the replies to a review through the sandbox app, by
 * tapping and reading the screen as a user would. Each test starts from the home page, signed in
 * as the shipper. Planned failures show what the pages do when the gateway refuses or its answer
 * is lost, and the sandbox's own records show what was really stored. Those records are not reset
 * here between tests, so the review test counts from what it finds.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { reLaunch } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { followed } from '../../../sandbox/data/mall'
import { replies, reviews } from '../../../sandbox/data/reviews'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { find, screen, see, startApp, tap } from '../../../sandbox/testScreen'

const directory = '/pages/shop/list'
const home = '/pages/shop/index'
const comments = '/pages/goods/comment/list'

const signIn = (username: string) => useUserStore().signIn(issueToken(users.find(user => user.username === username)!))
const textsOf = (selector: string) => [...screen().querySelectorAll(selector)].map(({ textContent }) => textContent!.trim())
const showsSoon = (selector: string, texts: string[]) => vi.waitFor(() => expect(textsOf(selector)).toEqual(texts), 15_000)
/**
 * Tries again until the tap succeeds, for buttons that appear or become usable only after a
 * request.
 */
const tapSoon = (name: string) => vi.waitFor(() => tap(name), 15_000)

beforeAll(() => startApp(homePage, directory, home, comments), 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await signIn('shipper')
})

it('lists the shops that its menus name, in one order at a time', async () => {
  go(directory)
  const names = '.shop-card strong'
  await vi.waitFor(() => expect(textsOf(names)).toHaveLength(6), 15_000)
  async function choose(menu: string, entry: string) {
    tap(menu)
    await tapSoon(entry)
  }
  await choose('信用评分', '4.8分以上')
  await showsSoon(names, ['澜汐顺达车队', '北港集装箱码头'])
  await choose('销量', '销量从高到低')
  await showsSoon(names, ['北港集装箱码头', '澜汐顺达车队'])
  await choose('评分', '评分从低到高')
  await showsSoon(names, ['澜汐顺达车队', '北港集装箱码头'])
  // Choosing an order by score has put the sales menu back to its plain name, while the score
  // filter stays in force.
  expect(textsOf('.menu-bar button')).toEqual(['店铺资质', '4.8分以上', '销量', '评分从低到高', '开店时长'])
  await choose('店铺资质', '码头')
  // The qualification narrows the two shops left by the score filter; it does not replace that
  // filter.
  await showsSoon(names, ['北港集装箱码头'])
})

it('follows a shop when the gateway has said so', async () => {
  go(home, { id: '3002' })
  await see('粉丝数 120')
  await vi.waitFor(() => find('关注'), 15_000)
  planFailure({ path: '/shop/shopCollection', kind: 'odd', msg: '店铺已打烊' })
  tap('关注')
  await see('店铺已打烊')
  // The failed attempt must leave no trace in the sandbox; only the second tap raises the fans
  // from 120 to 121.
  expect(followed.get('1003')).not.toContain('3002')
  await tapSoon('关注')
  await vi.waitFor(() => find('已关注'), 15_000)
  await see('粉丝数 121')
})

it('answers a review once, never with nothing, and not one\'s own', async () => {
  const review = reviews[0]!
  const before = replies.length
  go(comments, { id: review.skuId })
  await tapSoon('7 展开评论')
  await see('评论 7')
  // The shipper cannot reply here, so the test goes on as the fleet.
  expect((find('发送') as HTMLButtonElement).disabled).toBe(true)

  reLaunch(homePage)
  await signIn('fleet')
  go(comments, { id: review.skuId })
  await tapSoon('7 展开评论')
  await see('评论 7')
  tap('发送')
  await see('请输入评论')
  const box = screen().querySelector('textarea')!
  const write = (text: string, into = box) => {
    into.value = text
    // Setting the value from code fires no event, and the page learns of the text only through
    // this one.
    into.dispatchEvent(new Event('input'))
  }
  write('欢迎再来')
  tap('发送')
  // The second tap comes before the first is answered, and must not store a second reply.
  tap('发送')
  await see('8 收起评论')
  expect(replies).toHaveLength(before + 1)
  expect(replies[0]).toMatchObject({ commentContent: '欢迎再来', commentForAccount: review.createAccountId })

  // It stands among the replies although its answer was lost; what was written stays until that is seen.
  write('随时联系')
  planFailure({ path: '/addReplyReview', kind: 'lost' })
  await vi.waitFor(() => tap('发送'), 15_000)
  await see('9 收起评论')
  // The reply was stored, hence two more than before, but the text stays in the box because the
  // page got no answer.
  expect([replies.length, box.value]).toEqual([before + 2, '随时联系'])

  // The new ones have moved the pages: some of the first page come again.
  tap('点击加载更多')
  // Seven replies and the two new ones make nine: those that come again with the next page must
  // not be shown twice.
  await vi.waitFor(() => expect(screen().querySelectorAll('.review-replies article')).toHaveLength(9), 15_000)

  // The box of a reply goes with its answer, which counts as well.
  const reply = screen().querySelector<HTMLElement>('.review-replies article:last-of-type')!
  tap('回复', reply)
  await vi.waitFor(() => write('下次见', reply.querySelector('textarea')!), 15_000)
  tap('发送', reply)
  await see('10 收起评论')
  expect(reply.querySelector('textarea')).toBeNull()

  reLaunch(homePage)
  go(comments, { id: review.skuId, status: '未开售' })
  await tapSoon('10 展开评论')
  // Waits for the replies to be there, as otherwise the missing buttons would prove nothing.
  await see('欢迎再来')
  expect(textsOf('.review-replies button')).not.toContain('回复')
})
