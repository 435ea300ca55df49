/*
 * Writes reviews for closed orders and for work orders in state 4, then replies to the first of
 * those reviews. Orders and work orders are first brought to a common trade shape, and the two
 * parties are passed beside it, so one builder serves both. The replies read the first review
 * while the module loads, so the list must not be empty by then.
 */
import type { ServiceOrder, TransportOrder } from './orders'
import type { SampleWorkOrder } from './workOrders'
import { dayFromNow } from '../core'
import { orders, serviceOrders, tradeOf } from './orders'
import { workOrders } from './workOrders'

export const dimensions = ['时效', '服务', '货物完好'].map((dimensionName, at) => ({ id: `${701 + at}`, dimensionName, sort: at, weight: 1 }))

export const phrases = ['准时送达', '沟通顺畅', '单证齐全', '箱况良好'].map((tagDescription, at) => ({ id: `${801 + at}`, tagDescription }))

/** What lists of reviews tell of a work order; its accounts are numbers there. */
export function workTradeOf({ id, businessType, issuer, carrier, accountNameParta, accountNamePartb, createTime }: SampleWorkOrder) {
  // `detail` is JSON put together by hand. The account ids stand without quotation marks and must
  // be numeric, and the names must hold no quotation mark or backslash, or the text no longer
  // parses.
  return {
    id,
    tradeId: id,
    tradeType: 2,
    businessType,
    detail: `{"createTime":"${createTime}.0","create_account_id":${issuer},"create_account_name":"${accountNameParta}","belong_account_id":${carrier},"belong_account_name":"${accountNamePartb}"}`,
  }
}

/**
 * Orders have these fields already; work orders name them otherwise and are mapped below.
 */
interface Parties { createAccountId: string, createAccountName: string, belongAccountId: string, belongAccountName: string }

/** Written by the buyer (`partyType` 0) or the seller (1). */
function reviewOf(trade: ReturnType<typeof tradeOf> | ReturnType<typeof workTradeOf>, parties: Parties, partyType: number, at: number) {
  // The order of keys matters: `trade` replaces the three defaults before it, and its own id is
  // then replaced by the review's. Position 3 gives 20007 for the buyer and 20008 for the seller.
  // The scores of the three dimensions are 5, 4.5 and 4, and only buyers' reviews at odd positions
  // have a follow-up.
  return {
    skuId: '',
    skuName: '',
    category: 0,
    ...trade,
    id: `${20001 + at * 2 + partyType}`,
    partyType,
    createAccountId: partyType ? parties.belongAccountId : parties.createAccountId,
    createAccountName: partyType ? parties.belongAccountName : parties.createAccountName,
    createUserId: partyType ? '1002' : '1003',
    userAvatar: '',
    commentForAccount: partyType ? parties.createAccountId : parties.belongAccountId,
    commentContent: partyType ? '单证齐全，付款及时' : '准时送达，箱况良好',
    averageScore: [1, 0, -1][at % 3]!,
    createTime: dayFromNow(-at * 8, '10:11:12'),
    isShowName: 1,
    allowReply: 1,
    ratingList: dimensions.map(({ id, dimensionName }, place) => ({ id, dimensionName, ratingScore: 5 - place / 2 })),
    list: at % 2 && !partyType ? [{ id: `${at}1`, commentContent: '后续合作愉快', createTime: dayFromNow(-1, '09:00:00') }] : [],
  }
}

export type SampleReview = ReturnType<typeof reviewOf>

/** Of closed orders the buyer's review, and of every other one the seller's; the third one waits for both. */
const ofOrders = [...orders, ...serviceOrders].filter(({ status }) => status === 5).flatMap((order: TransportOrder | ServiceOrder, at) =>
  [0, 1].slice(0, at === 2 ? 0 : 1 + at % 2).map(partyType => reviewOf(tradeOf(order), order, partyType, at)))

/**
 * The fixed position 9 gives the id 20019, which is free as long as fewer than ten orders are
 * closed and one work order is in state 4.
 */
const reviewedWork = workOrders.filter(({ status }) => status === 4).map(work => reviewOf(workTradeOf(work), {
  createAccountId: work.issuer,
  createAccountName: work.accountNameParta,
  belongAccountId: work.carrier,
  belongAccountName: work.accountNamePartb,
}, 0, 9))

/**
 * Reviews of orders come first, so the replies below belong to an order whenever one has been
 * reviewed.
 */
export const reviews: SampleReview[] = [...ofOrders, ...reviewedWork]

/** Newest first, under the review that they answer. */
export const replies = Array.from({ length: 7 }, (_, at) => ({
  id: `${30007 - at}`,
  pid: reviews[0]!.id,
  createAccountId: at % 2 ? '2004' : reviews[0]!.commentForAccount,
  createAccountName: at % 2 ? '望澜航运有限公司' : '澜汐顺达车队',
  commentForAccount: reviews[0]!.createAccountId,
  commentForAccountName: reviews[0]!.createAccountName,
  commentContent: at % 2 ? '请问当天能提箱吗？' : '感谢信任，期待再次合作',
}))
