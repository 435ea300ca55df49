/*
 * Checks the functions behind the chat: splitting text, mentions, times, menus, cards, prices,
 * replies and forwarding. The clock stands at one fixed moment at the start of each test, because
 * relative times are measured from it and the batched search for answered messages waits on a
 * timer. The shared messaging store is cleared after each test, so that a stub put there doesn't
 * reach the next one.
 */
import type { AskedOrder } from './cards'
import type { KeptGoods } from '@/orlet/api/goods'
import type { ImMessage, ImStore } from '@/orlet/platform/imService'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { messaging } from '@/orlet/messaging/messaging'
import { callDuration } from './attachments'
import { goodsCard, orderCard, shownPrice } from './cards'
import { entriesOf, relativeMessageTime } from './entries'
import { forwarder } from './forwarder'
import { mentionsIn } from './mentions'
import { mediaAddress, segmentsOf, withoutLast } from './messageText'
import { repliedTo } from './replies'
import { menuOf } from './useMessageMenu'

const now = new Date('2026-04-18T10:00:00').getTime()
beforeEach(() => vi.useFakeTimers({ now }))
afterEach(() => {
  vi.useRealTimers()
  messaging.store = undefined
})

/**
 * A sent text from somebody else in a team; a test names only the fields that matter to it.
 */
function message(content: Partial<ImMessage> = {}): ImMessage {
  return { idClient: 'c', sessionId: 'team-t', scene: 'team', from: 'other', to: 't', time: now, type: 'text', status: 'sent', ...content }
}

// A link takes no Chinese characters and can't end in a bracket or full stop, so these fall to the
// next piece. Mentions match in any case but keep the spelling of the text. Emoji are replaced
// only after the split, and unknown names stay as typed.
it.each([
  ['见https://a.example/x?id=1。谢谢', ['text:见', 'link:https://a.example/x?id=1', 'text:。谢谢']],
  ['https://a.example/车辆', ['link:https://a.example/', 'text:车辆']],
  ['(https://a.example).', ['text:(', 'link:https://a.example', 'text:).']],
  ['https://a.example[OK]好', ['link:https://a.example', 'text:👌好']],
  ['叫 @li 来，@Li.', ['text:叫 ', 'mention:@li', 'text: 来，', 'mention:@Li', 'text:.']],
  ['[赞][不是表情]', ['text:👍[不是表情]']],
  ['', []],
])('reads "%s" in pieces', (body, pieces) => {
  expect(segmentsOf(body, ['@Li']).map(({ kind, text }) => `${kind}:${text}`)).toEqual(pieces)
})

// The family is several code points joined into one visible character and goes as a whole. A name
// in brackets counts as one character only at the very end.
it.each([['好[大笑]', '好'], ['[大笑]好', '[大笑]'], ['a👨‍👩‍👧', 'a'], ['好👍', '好'], ['', '']])('takes one character off "%s"', (text, left) => {
  expect(withoutLast(text)).toBe(left)
})

it('opens only addresses of the web', () => {
  expect(['https://a.example/x', 'javascript:alert(1)', 'data:text/html,x', 'file:///etc', '', undefined].map(mediaAddress)).toEqual(['https://a.example/x', '', '', '', '', ''])
})

it('tells where mentions stand, and forgets deleted ones', () => {
  const mentions = [{ account: 'a', appellation: '运营' }, { account: 'b', appellation: '调度' }]
  // The name with its @ is three characters long, and the end is exclusive: 0 to 3 and 7 to 10.
  // The account whose name is no longer in the text is left out.
  expect(mentionsIn('@运营 hi @运营', mentions)).toEqual({ a: { text: '@运营', segments: [{ start: 0, end: 3, broken: false }, { start: 7, end: 10, broken: false }] } })
  expect(mentionsIn('hi', mentions)).toBeUndefined()
})

it('writes the time above what came more than five minutes later, and shows no notices of changed teams', () => {
  // The gaps are 300,000 and 300,001 ms: exactly five minutes writes nothing, one millisecond more
  // does. The last message is then 109 full minutes old, which gives one hour. The notice is
  // filtered out before neighbours are compared, so its own time doesn't disturb the gaps.
  const times = [0, 300_000, 600_001].map(time => message({ time: now - 7_200_000 + time }))
  const entries = entriesOf([times[0]!, message({ type: 'notification', attach: { type: 'updateTeam' } }), ...times.slice(1)])
  expect(entries.map(({ above }) => above)).toEqual(['2026-04-18 08:00:00', '', ' 1小时前'])
})

const day = 86_400_000
// A unit serves only up to its limit. Seven days less an hour are 167 hours, too many for hours,
// so they become 6 days; 35 days would be 5 weeks, one too many, and give the date. A time
// slightly in the future counts as just now.
it.each([[-5000, '刚刚'], [59_999, '刚刚'], [60_000, ' 1分钟前'], [7 * day - 3_600_000, ' 6天前'], [34 * day, ' 4周前'], [35 * day, '2026-03-14']])('%i ms ago is "%s"', (ago, text) => {
  expect(relativeMessageTime(now - ago)).toBe(text)
})

// The last column follows the order of the menu. A place is not among the known kinds, so only
// deletion is left, as for the picture still on its way.
it.each([
  ['own text, just sent', { from: 'me', attach: { canRecall: true } }, '复制 撤回 删除 转发 回复'],
  ['own text, failed', { from: 'me', status: 'sendFailed', attach: { canRecall: true } }, '复制 删除'],
  ['own picture on its way', { from: 'me', type: 'image', status: 'sending' }, '删除'],
  ['a voice message', { type: 'audio' }, '删除 回复'],
  ['a call', { type: 'g2' }, '删除'],
  ['a place', { type: 'geo' }, '删除'],
] as [string, Partial<ImMessage>, string][])('offers for %s what fits', (_, content, actions) => {
  expect(menuOf(message(content), 'me').join(' ')).toBe(actions)
})

it('builds the cards that other clients read', () => {
  // Prices are in fen, so 123,450 is 1,234.50. The order card further down writes it without the
  // comma, at which parseFloat in shownPrice would stop reading.
  const skuDetail = { showPrice: 123_450, showPriceCurrencyCode: 'CNY', category: 1, skuAttachmentList: [{ attachmentUrl: '/p' }] }
  expect(goodsCard({ skuId: '1', skuName: '短驳', skuDetail } as unknown as KeptGoods)).toEqual({ skuId: '1', skuName: '短驳', imgUrl: '/p', unit: '￥', price: '1,234.50', category: 1 })
  expect(goodsCard({ skuDetail: { ...skuDetail, showPrice: -1 } } as unknown as KeptGoods)).toMatchObject({ price: '面议' })
  // Confirmation state 2 has no text of its own, so the status falls back to 待报价. A total of 0
  // means negotiable and keeps the currency's name; -1 gives a phrase without it.
  const order = { category: 1, status: '', confirmStatus: 2, totalPrice: 0, currencyName: '元' } as unknown as AskedOrder
  expect(orderCard(order)).toMatchObject({ price: '面议元', status: '待报价' })
  expect(orderCard({ ...order, totalPrice: -1 })).toMatchObject({ price: '以实际承运为准' })
  expect(orderCard({ ...order, category: 2, totalPrice: 123_450, currencyName: undefined, statusRemark: '进行中' })).toMatchObject({ price: '1234.50', status: '进行中' })
})

// The currency's name is cut off behind the number and the amount formatted anew, as CNY if there
// is none. Any negative amount gives the phrase for an order without a fixed price.
it.each([['2680.00', '￥\u00A02,680.00'], ['2680.00美元', '$\u00A02,680.00'], ['2680.00欧元', '2,680.00\xA0欧元'], ['面议元', '面议'], ['-0.01元', '以实际承运为准'], ['以实际承运为准', '以实际承运为准']])('shows an order at "%s" as "%s"', (price, text) => {
  expect(shownPrice({ orderId: 'DD1', price })).toBe(text)
})

it('counts a call in hours only when there are any', () => {
  expect([59, 3600, 0].map(duration => callDuration([{ duration }]))).toEqual(['00:59', '01:00:00', ''])
})

it('asks once for all answered messages that are not here, and again after a failure', async () => {
  // The first search fails; later ones find s1 but never s2.
  const findMessages = vi.fn(async () => [message({ idClient: 'old1', idServer: 's1', body: '旧的' })]).mockRejectedValueOnce({})
  const here = [message({ idClient: 'here', attach: { type: 'beReCallMsg' } })]
  messaging.store = reactive({ messagesOf: () => here, findMessages }) as unknown as ImStore
  const answer = (idClient: string, idServer?: string) => message({ ext: JSON.stringify({ yxReplyMsg: { ...message(), idClient, idServer } }) })
  const look = () => [repliedTo(answer('old1', 's1')), repliedTo(answer('old2', 's2'))]

  expect(repliedTo(message())).toBeUndefined()
  expect(repliedTo(answer('here'))).toBe('gone')
  // Both lookups go into one batch, which a single timer sends off. Its failure forgets that they
  // were asked for, so the next look queues them again.
  look()
  await vi.runAllTimersAsync()
  expect(look()).toEqual([undefined, undefined])
  await vi.runAllTimersAsync()
  expect(look()).toEqual([expect.objectContaining({ body: '旧的' }), 'gone'])
  // One call for each batch, the failed and the repeated one, not one for each message.
  expect(findMessages).toHaveBeenCalledTimes(2)
})

it('hands a message on once, however often it takes, and tells a lost comment from a lost message', async () => {
  const left = message({ from: 'me', status: 'sendFailed' })
  // Sending fails throughout, so the message can only arrive by being sent again through resend.
  const send = vi.fn().mockRejectedValue({})
  const resend = vi.fn(async () => {})
  const im = { account: 'me', messagesOf: () => [left], send, resend } as unknown as ImStore
  const forward = forwarder()
  const original = message({ body: '提箱', ext: '{"yxAitMsg":{}}', attach: { canRecall: true } })
  await expect(forward(im, 'p2p-a', original, '')).rejects.toEqual({})
  // The mentions in ext stay behind. canRecall is handed over as undefined, which this comparison
  // treats as absent.
  expect(send).toHaveBeenCalledExactlyOnceWith('p2p-a', { type: 'text', body: '提箱', attach: {} })
  // The failed message was kept for this conversation and is now resent. Then the comment fails,
  // which gives false instead of a rejection.
  expect(await forward(im, 'p2p-a', original, '看一下')).toBe(false)
  expect(resend).toHaveBeenCalledExactlyOnceWith(left)
  expect(send).toHaveBeenLastCalledWith('p2p-a', { type: 'text', body: '看一下' })
})
