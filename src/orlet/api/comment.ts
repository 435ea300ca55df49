import type { Id, Paged } from './endpoint'
import { answer, body, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

/**
 * Reviews of a trade. `tradeType`: 1 an order, 2 a work order. `partyType`: 0 the buyer's, 1 the seller's,
 * 2 a third party's. `category`: 1 transport order, 2 service order, 3 freight-market order.
 */
export interface Review {
  id: string
  tradeId: string
  tradeType?: number
  category?: number
  partyType?: number
  commentContent: string
  /** Above 0 good, 0 middle, below 0 bad. */
  averageScore?: number
  createTime: string
  createAccountId?: Id
  createAccountName: string
  createUserId?: Id
  userAvatar?: string
  commentForAccount?: Id
  /** 1 the reviewer's name is shown, -1 not. */
  isShowName?: number
  /** -1: no follow-up is offered. */
  riskTag?: number
  shopId?: string
  shopName?: string
  skuId?: string
  skuName?: string
  businessType?: string
  /** The number of replies. */
  count?: number
  ratingList?: { id: string, dimensionName: string, ratingScore: number }[]
  /** The reviewer's follow-ups. */
  list?: { id: string, commentContent: string, createTime: string }[]
  /** Of a transport order that waits for its review. */
  cargoList?: { cargoType: string, ctnType?: string }[]
  /** JSON text: the trade as it was. */
  detail?: string
}

export interface ReviewReply {
  id: string
  createAccountId: Id
  createAccountName: string
  commentForAccount: Id
  commentForAccountName: string
  commentContent: string
}

/** What every kind of review says about its trade and its author. */
interface NewComment {
  tradeType: number
  /** 0, or the review that is answered or followed up. */
  pid: Id
  followId: Id
  tradeId: Id
  skuId?: Id
  skuName?: string
  commentForAccount: Id
  commentForAccountName: string
  partyType: number
  /** 0 review, 1 follow-up, 2 reply. */
  commentType: number
  commentContent: string
  isShowName: number
}

export interface NewFollowUp extends NewComment {
  commentTime: string
}

export interface NewReply extends NewComment {
  commentForUserId: Id
}

export interface NewReview {
  tradeCommentDTO: NewFollowUp & {
    /** 1 allowed, -1 not. */
    allowReply: number
    /** Ids of the quick phrases, joined by ",". */
    commentTagId: string
    commentStatus: number
  }
  tradeRatingDTO: (Omit<RatingDimension, 'sort'> & { ratingScore: number })[]
}

export interface RatingDimension {
  id: string
  dimensionName: string
  sort?: number
  /** Goes back with the score, as it came. */
  [key: string]: unknown
}

export interface ReviewedOrder {
  orderId: string
  skuId: string
  skuName: string
  /** The seller. */
  belongAccountId: string
  belongAccountName: string
  /** The buyer. */
  createAccountId: string
  createAccountName: string
  category: number
}

interface TradeQuery {
  tradeId: Id
  tradeType: number
  partyType: number
}

type ReviewFilter = Paged<{ partyType?: number, tradeType?: number, category?: number }>

export default {
  getAccountScore: POST('/comment/accountCommentScore/scores', body<{ accountIdentity: number }>(), answer<{ score: number }>()),
  getShopRevTag: POST('/comment/accountDimensionScore/scores', body<{ accountIdentity: number }>(), listOf<{ id: string, dimensionName: string, score: number }>()),
  getGoodsRevList: GET('/comment/tradeComment/skuId/getReviews', query<Paged<{ skuId: Id, averageScore?: Id }>>(), pageOf<Review>()),
  getShopRevList: GET('/comment/tradeComment/shop/getReviews', query<Paged<{ accountId: Id, averageScore?: Id }>>(), pageOf<Review>()),
  getSubRevList: GET('/comment/tradeComment/getReplyReviews', query<Paged<{ id: Id }>>(), pageOf<ReviewReply>()),
  replyRev: POST('/comment/tradeComment/addReplyReview', body<NewReply>(), answer<ReviewReply>()),
  addRev: POST('/comment/tradeComment/addReview', body<NewReview>()),
  addAfterRev: POST('/comment/tradeComment/addFollowReview', body<NewFollowUp>()),
  deleteRevs: PUT('/comment/tradeComment/delete', body<{ commentId: Id[] }>()),
  getMyRevs: GET('/comment/tradeComment/getMyReview', query<TradeQuery>(), listOf<Review>()),
  getMyBeRevs: GET('/comment/tradeComment/getReviews', query<TradeQuery>(), listOf<Review>()),
  getAllMyRevs: GET('/comment/tradeComment/getMyAllReview', query<ReviewFilter>(), pageOf<Review>()),
  getAllForMyRevs: GET('/comment/tradeComment/getForMyAllReview', query<ReviewFilter>(), pageOf<Review>()),
  getWaitRevList: GET('/comment/tradeComment/MyReviewListVO', query<ReviewFilter>(), pageOf<Partial<Review>>()),
  getQuick: POST('/comment/commentTag/tage', body<{ dealType: number, partyType: number }>(), listOf<{ id: string, tagDescription: string }>()),
  getDimension: GET('/comment/ratingDimension/user', query<{ tradeType: number, partyType: number }>(), listOf<RatingDimension>()),
  getBuyerOrderInfo: GET('/order/orderTransport/getBuyerOrderInfoById/{id}', answer<ReviewedOrder>()),
  getSellerOrderInfo: GET('/order/orderTransport/getSellerOrderInfoById/{id}', answer<ReviewedOrder>()),
  getBuyerServiceInfo: GET('/order/orderService/getBuyerOrderInfoById/{id}', answer<ReviewedOrder>()),
  getSellerServiceInfo: GET('/order/orderService/getSellerOrderInfoById/{id}', answer<ReviewedOrder>()),
  getBuyerCblOrderInfo: GET('/order/CblDemandOrder/getBuyerCblOrderInfoById/{id}', answer<ReviewedOrder>()),
  getSellerCblOrderInfo: GET('/order/CblDemandOrder/getSellerCblOrderInfoById/{id}', answer<ReviewedOrder>()),
}
