/*
 * Checks the helpers behind reviews with plain objects: what is read from a trade's stored text,
 * when a follow-up is allowed, and what is sent for phrases, stars and comments. The follow-up
 * cases pass their own clock, so they do not depend on the day of the run.
 */
import { expect, it } from 'vitest'
import { commentOf, phrasesIn, ratingsOf } from './newReview'
import { canFollowUp, tradeOf } from './review'

it('tells of a trade what its record holds', () => {
  const detail = JSON.stringify({ createTime: '2026-03-02 10:11:12.0', areaName: '滨海新区' })
  expect(tradeOf({ category: 2, businessType: 'C', detail })).toMatchObject({ createTime: '2026-03-02 10:11:12', text: '业务类型：仓储\n滨海新区' })
  // None of these texts holds a known field. Without cargo the second line of the text stays
  // empty, but the line break remains.
  for (const broken of [undefined, '', 'null', '{', '[]'])
    expect(tradeOf({ category: 1, businessType: 'L', cargoList: [], detail: broken }).text).toBe('业务类型：公路运输\n')
})

it('lets a review be followed up once, within fifteen days', () => {
  const createTime = '2026-03-02 10:00:00'
  const after = (days: number) => new Date(2026, 2, 2 + days, 10).getTime()
  // `after(0)` is the moment of the review itself. 14.9 days later is still in time, exactly 15 is
  // not.
  expect([14.9, 15].map(days => canFollowUp({ list: [], createTime }, after(0) + days * 86_400_000))).toEqual([true, false])
  // A missing `list` means no as well: only a list that is there and empty shows that nothing has
  // followed yet. Further down, an entry with an empty text still counts as a follow-up.
  expect(canFollowUp({ createTime }, after(1))).toBe(false)
  expect(canFollowUp({ list: [], createTime, riskTag: -1 }, after(1))).toBe(false)
  expect(canFollowUp({ createTime, list: [{ id: '1', commentContent: '', createTime }] }, after(1))).toBe(false)
})

it('reads account numbers digit by digit', () => {
  // The id is beyond 2^53, so reading it as a JavaScript number would round its last digits. It
  // has to come out as a string.
  expect(tradeOf({ detail: '{"create_account_id":1893745520118046721}' }).create_account_id).toBe('1893745520118046721')
})

it('sends the phrases that still stand in the text', () => {
  const [punctual, complete] = [{ id: '1', tagDescription: '准时送达' }, { id: '2', tagDescription: '单证齐全' }]
  const tapped = [complete, punctual, complete]
  // Each tap uses up one line of the text, so the phrase tapped twice is sent twice only while two
  // of its lines stand. With one line left, as in the next case, it is sent once.
  expect(phrasesIn('单证齐全：好评\n准时送达：好评\n单证齐全：好评\n', tapped)).toBe('2,1,2')
  expect(phrasesIn('单证齐全：好评\n很满意', tapped)).toBe('2')
  expect(phrasesIn('很满意', tapped)).toBe('')
})

it('sends stars as scores around zero, however often it tries', () => {
  const dimensions = [{ id: '7', dimensionName: '时效', sort: 1, weight: 2 }, { id: '8', dimensionName: '服务' }]
  const stars = { 7: 1, 8: 4.5 }
  // Three is taken from the stars: 1 becomes -2 and 4.5 becomes 1.5. `sort` is gone, and the
  // second call gives the same only if the first left its input unchanged.
  const ratings = [{ id: '7', dimensionName: '时效', weight: 2, ratingScore: -2 }, { id: '8', dimensionName: '服务', ratingScore: 1.5 }]
  expect([ratingsOf(dimensions, stars), ratingsOf(dimensions, stars)]).toEqual([ratings, ratings])
})

it.each([
  [1, 0, '2002', { skuId: '4001' }],
  [1, 1, '2003', { skuId: '4001' }],
  [2, 0, '2002', {}],
  [2, 1, '2003', {}],
] as const)('reviews the other side (trade type %i, party %i)', (tradeType, party, commentForAccount, more) => {
  const trade = { tradeId: 'DD1', skuId: '4001', createAccountId: '2003', createAccountName: '买方公司', belongAccountId: '2002', belongAccountName: '卖方公司' }
  const review = commentOf(trade, { tradeType, party }, { text: '好', isShowName: 1 })
  expect(review).toMatchObject({ tradeId: 'DD1', partyType: party, pid: 0, followId: 0, commentType: 0, commentForAccount, ...more })
  // `toMatchObject` lets extra fields pass, so the absence of `skuId` for a work order needs a
  // check of its own.
  expect('skuId' in review).toBe(tradeType === 1)
  expect(commentOf(trade, { tradeType, party }, { text: '好', isShowName: 1, followed: '9' })).toMatchObject({ pid: '9', followId: '9', commentType: 1 })
})
