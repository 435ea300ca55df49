/*
 * Lets the parties of closed trades review each other, follow up and reply. What may still be
 * reviewed is not stored but worked out from the orders and the existing reviews, and the same
 * calculation both fills the waiting list and guards addReview. Lists share one set of query
 * filters and add the number of replies as they are read. New reviews and replies go to the front
 * of their lists.
 */
import type { Context, Hono } from 'hono'
import type { ServiceOrder, TransportOrder } from '../data/orders'
import { accountOf, cut, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { marketOrders } from '../data/market'
import { orders, serviceOrders, tradeOf } from '../data/orders'
import { dimensions, phrases, replies, reviews, workTradeOf } from '../data/reviews'
import { workOrders } from '../data/workOrders'

/**
 * Joins three sources into one new array on each call, so orders added or closed since are seen.
 */
const allOrders = () => [...orders, ...serviceOrders, ...marketOrders as TransportOrder[]] as (TransportOrder | ServiceOrder)[]

/** Closed trades in which this account takes part, and has written no review yet. */
function waiting(account: string | undefined, tradeType?: unknown, partyType?: unknown) {
  // Looks at the writer as well as the trade, so one party's review does not stop the other from
  // writing theirs.
  const isReviewed = (id: string) => reviews.some(({ tradeId, createAccountId }) => tradeId === id && createAccountId === account)
  // Trade type 2 means work orders. Issuer and carrier may both review those, so partyType plays
  // no part.
  if (Number(tradeType) === 2)
    return workOrders.filter(({ id, status, issuer, carrier }) => status === 5 && [issuer, carrier].includes(account!) && !isReviewed(id)).map(workTradeOf)
  // For other trades partyType decides which side must be this account: 1 takes belongAccountId,
  // anything else createAccountId.
  const side = Number(partyType) === 1 ? 'belongAccountId' : 'createAccountId'
  return allOrders().filter(order => order.status === 5 && order[side] === account && !isReviewed(order.orderId)).map(tradeOf)
}

/**
 * Counted on a copy at each read, so no stored count has to be kept in step when a reply is added.
 */
const withCount = (review: typeof reviews[number]) => ({ ...review, count: replies.filter(({ pid }) => pid === review.id).length })

function isAsked({ tradeType, partyType, averageScore }: typeof reviews[number], c: Context) {
  // A filter missing from the query takes the review's own value and so matches. With
  // averageScore=1 alone, reviews of both party types pass if their score is 1.
  const { tradeType: trade = tradeType, partyType: party = partyType, averageScore: score = averageScore } = c.req.query()
  return Number(trade) === tradeType && Number(party) === partyType && Number(score) === averageScore
}

export default (app: Hono) => {
  const path = '/comment/tradeComment'
  // Registers one list route. A review must pass the shared query filters and the route's own
  // test, which gets the context to look up the account or query.
  const list = (name: string, isListed: (review: typeof reviews[number], c: Context) => unknown) =>
    app.get(`${path}/${name}`, c => c.json(page(c, reviews.filter(review => isAsked(review, c) && isListed(review, c)).map(withCount))))
  list('getMyAllReview', (review, c) => review.createAccountId === accountOf(c)?.accountId)
  list('getForMyAllReview', (review, c) => review.commentForAccount === accountOf(c)?.accountId)
  // Keeps reviews whose partyType is 0 or unset.
  list('skuId/getReviews', ({ partyType }) => !partyType)
  list('shop/getReviews', ({ partyType, commentForAccount }, c) => !partyType && commentForAccount === c.req.query('accountId'))
  app.get(`${path}/MyReviewListVO`, c => c.json(page(c, waiting(accountOf(c)?.accountId, c.req.query('tradeType'), c.req.query('partyType')))))
  for (const name of ['getMyReview', 'getReviews']) {
    app.get(`${path}/${name}`, (c) => {
      const { tradeId, partyType } = c.req.query()
      // The query holds text, so partyType is compared as text. Without it nothing matches, since
      // String never returns undefined.
      return c.json(ok(reviews.filter(review => review.tradeId === tradeId && String(review.partyType) === partyType)))
    })
  }

  app.get('/comment/ratingDimension/user', c => c.json(ok(dimensions)))
  app.post('/comment/commentTag/tage', c => c.json(ok(phrases)))
  app.post(`${path}/addReview`, async (c) => {
    const { tradeCommentDTO: { commentTime, ...review }, tradeRatingDTO: ratings } = await c.req.json()
    const { accountId = '', accountName = '' } = accountOf(c) ?? {}
    // Searching the waiting list proves at once that the trade is closed, that this account is a
    // party to it and that it has not reviewed it yet.
    const trade = waiting(accountId, review.tradeType, review.partyType).find(({ tradeId }) => tradeId === review.tradeId)
    if (!trade)
      return c.json(refuse('该订单已评价'))
    // Only the sign of the sum is kept as averageScore, while single scores are stored 3 higher.
    // Ratings of 1, 1 and -1 sum to 1, giving an averageScore of 1 and stored scores of 4, 4 and
    // 2.
    const sum = ratings.reduce((sum: number, { ratingScore }: { ratingScore: number }) => sum + ratingScore, 0)
    // The order of the spreads matters: defaults come first, the client's review next, then the
    // trade as found here, and last the fields the client must not set. createAccountId is kept
    // for anonymous reviews too, because isReviewed and deletion depend on it.
    reviews.unshift({
      // Work orders have none: without it their reviews would stand under all goods.
      skuId: '',
      category: 0,
      ...review,
      ...trade,
      id: idOf(),
      createAccountId: accountId,
      createAccountName: review.isShowName === 1 ? accountName : '匿名用户',
      createUserId: userOf(c)!.userId,
      userAvatar: '',
      averageScore: Math.sign(sum),
      createTime: dayFromNow(0),
      ratingList: ratings.map((rating: { ratingScore: number }) => ({ ...rating, ratingScore: rating.ratingScore + 3 })),
      list: [],
    })
    return c.json(ok())
  })
  app.post(`${path}/addFollowReview`, async (c) => {
    const { followId, commentContent } = await c.req.json()
    const review = reviews.find(({ id }) => id === followId)
    // A review takes one follow-up, so a filled list refuses the next.
    if (!review || review.list.length)
      return c.json(refuse(review ? '该评价已追评' : '评价不存在'))
    review.list.push({ id: idOf(), commentContent, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  app.put(`${path}/delete`, async (c) => {
    const { commentId } = await c.req.json()
    // Matches only the account's own reviews, and one call removes the first match.
    const at = reviews.findIndex(({ id, createAccountId }) => commentId.includes(id) && createAccountId === accountOf(c)?.accountId)
    if (at < 0)
      return c.json(refuse('评价不存在'))
    reviews.splice(at, 1)
    return c.json(ok())
  })

  app.get(`${path}/getReplyReviews`, c => c.json(cut(c, replies.filter(({ pid }) => pid === c.req.query('id')))))
  app.post(`${path}/addReplyReview`, async (c) => {
    const { pid, commentForAccount, commentForAccountName, commentContent, isShowName } = await c.req.json()
    const { accountId = '', accountName = '' } = accountOf(c) ?? {}
    const reply = { id: idOf(), pid, createAccountId: accountId, createAccountName: isShowName === 1 ? accountName : '匿名用户', commentForAccount, commentForAccountName, commentContent }
    // Once stored, the reply is counted by withCount for the review whose id equals its pid.
    replies.unshift(reply)
    return c.json(ok(reply))
  })

  app.post('/comment/accountCommentScore/scores', c => c.json(ok({ score: 4.7 })))
  // Scores are matched by position: the first dimension gets 4.8, the second 4.6, the third 0. A
  // fourth would have no score in the JSON.
  app.post('/comment/accountDimensionScore/scores', c => c.json(ok(dimensions.map((dimension, at) => ({ ...dimension, score: [4.8, 4.6, 0][at] })))))
}
