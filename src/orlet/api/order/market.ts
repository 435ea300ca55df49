import type { Amount } from '../../helper/money'
import type { Id, Paged } from '../endpoint'
import type { Contacts, OrderFilter, TransportOrder } from './transport'
import { anyList } from '../answers'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from '../endpoint'
import shops from '../shops'

/** The cargo of a source on the freight market. */
export interface MarketCargo {
  cftId: Id
  goodName: string
  amount?: Id
  ctnNum?: Id
  ctnType?: string
  /** Tonnes. */
  totalWeight?: Id
  /** Nothing is no limit. */
  planTrip?: Id | null
}

/** What a shipper has to be transported, offered on the freight market. */
export interface CargoSource extends Contacts {
  id: Id
  /** 0 effective, 1 being shipped, 2 complete, -1 closed, -2 expired. */
  status: number
  /** 1 when no more quotes are taken. */
  rfqSwitch: Id
  /** 0 a fixed price, 1 bidding below it. */
  cftType: Id
  /** 1 lorries, 2 ships, 3 either. */
  capacityType: Id
  /** Who may carry: 0 persons, 1 companies, 2 anyone. */
  transportType: Id
  cargoType: string
  /** Codes, joined by ",": of lorries or of ships. */
  vehicleCode: string
  vehicleLength: string
  /** Fen for each unit. */
  totalPrice: Amount
  currencyName: string
  currencyCode: string
  unitCode: string
  unitName: string
  /** Days. */
  prescription?: Id
  loadingTimeStart: string
  loadingTimeEnd: string
  deadline?: string
  startAreaName: string
  startAddress?: string
  endAreaName: string
  endAddress?: string
  remark?: string
  createAccountName: string
  /** Stored path of the publisher's logo. */
  log?: string
  countBiddingNum?: number
  cblDemandBaseVO: {
    id: Id
    contacts?: string
    contactMobile?: string
    /** 0 waits for the platform, 1 approved, others rejected. */
    checkStatus: Id
    checkRemark?: string
    createTime: string
    belongAccountName: string
  }
  cblDemandCftCargoBaseVO: MarketCargo
}

/** The filters of both markets; empty ones travel too. */
export type MarketFilter = Record<string, Id | null | undefined>

/** A carrier's offer on a cargo source. */
export interface Quote {
  id: Id
  cftId: Id
  /** 1 waits, 2 adopted, 3 traded, -1 rejected, -2 expired, -3 closed. */
  status: number
  totalPrice: Amount
  currencyName: string
  currencyCode: string
  unitCode: string
  unitName?: string
  ctnNum?: Id
  totalWeight?: Id
  capacityType: Id
  createTime: string
  deadline: string
  remark?: string
  createAccountName: string
  /** In the list of all own quotes, of the cargo source. */
  startAreaName?: string
  endAreaName?: string
  cftCompany?: string
  cargoType?: string
}

export interface QuoteForm extends Pick<Quote, 'unitCode' | 'unitName' | 'currencyName' | 'currencyCode' | 'capacityType' | 'remark' | 'deadline'> {
  /** Empty for a new one. */
  id: Id
  biddingId: ''
  cftId?: Id
  /** Fen, as text. */
  totalPrice: string | 0
  ctnNum: string
  totalWeight: string
}

interface Adoption extends Contacts {
  /** Of the quote. */
  id: Id
  cftId: Id
  taxPoints: string
  planTrip: number
  totalWeight?: Id
  startAddress: string
  endAddress: string
  /** In words, as the shipper saw it. */
  totalPrice: string
  remark?: string
  /** Container cargo only. */
  ctnNum: Id | null
}

export interface Truck {
  vehicleCode: string
  /** Metres; 0 and nothing are not chosen. */
  vehicleLength: Id
  amount: Id
}

export interface CargoShip {
  shipTypeCode: string
  cabinCapacity: Id
  shipLength: Id
  shipWidth: Id
  dwt: Id
  minLoadage: Id
  amount: Id
}

/** What a carrier writes to offer transport on the freight market. */
export interface CapacityForm {
  capacityType: Id
  truckList: Truck[]
  shipList: CargoShip[]
  startAreaCode: string
  startAreaName: string
  startCode: string
  startName: string
  startCoordinate: string
  startAddress: string
  endAreaCode: string
  endAreaName: string
  endCode: string
  endName: string
  endCoordinate: string
  endAddress: string
  deadline: string
  returnSign: string
  contacts: string
  contactMobile: string
  /** Stored path of the picture. */
  attachmentUrl: string
  attachmentName: string
  /** Markup. */
  capacityDesc: string
  remark: string
  orderSource: string
}

export interface Capacity extends CapacityForm {
  id: Id
  /** Names it where it is deleted. */
  demandId: Id
  /** 0 a person's, 1 a company's. */
  transportType: Id
  createUserId: Id
  createAccountId: Id
  compName?: string
  belongAccountName: string
  log?: string
  /** Of 5. */
  score?: number
  finishedWaybillCount: number
  createTime: string
}

export interface MarketTag {
  id: Id
  tagName: string
  tagType: number
}

export interface SkuUnit {
  unitCode: string
  unitName: string
}

// Freight market: cargo sources
export const publishedGoods = POST('/order/cblDemandCft/releaseSource', body())
export const updateSource = PUT('/order/cblDemandCft/modifySource', body())
export const marketGoodsList = GET('/order/cblDemandCft/checkSource/page', query<Paged<MarketFilter>>(), pageOf<CargoSource>())
export const getMySupplyDetails = GET('/order/cblDemandCft/supplyDetails/accountId', query<Paged<{ status: string, isBidding?: string }>>(), pageOf<CargoSource>())
export const getSupplyDetails = GET('/order/cblDemandCft/supplyDetails/{cftId}', answer<CargoSource>())
export const deleteSource = DELETE('/order/cblDemandCft/deleteSource', body<Id[]>())
/** Completes the cargo source, though it is a GET. */
export const finishCblDemandCft = GET('/order/cblDemandCft/{cftId}')
/** Stops the quoting, though it is a GET. */
export const closeCblDemandCft = GET('/order/cblDemandCft/bidding/{cftId}')
export const openBidding = POST('/order/cblDemandCft/openBidding/{cftId}')
export const getMyBidding = GET('/order/cblDemandCft/getMyBidding/{cftId}', pageOf<Quote>())
export const getBidding = GET('/order/cblDemandCft/getBidding/{cftId}', query<Paged<{ status: string }>>(), pageOf<Quote>())

// Freight market: quotes
export const addCftBidding = POST('/order/cftBidding', body<QuoteForm>())
export const updateBidding = PUT('/order/cftBidding/updateBidding', body<QuoteForm>())
export const closeBidding = PUT('/order/cftBidding/closeBidding/{id}')
export const getMyCftBidding = GET('/order/cftBidding/getMyCftBidding', query<Paged<{ status: string }>>(), pageOf<Quote>())
export const adoptQuote = PUT('/order/cftBidding/adoptQuote', body<Adoption>())
export const rejectOffer = PUT('/order/cftBidding/rejectOffer', body<Id[]>())
export const remainingNumber = GET('/order/cftBidding/adoptQuote/remainingNumber', query<{ cftId: Id }>(), answer<{ remainingTotalWeight: number }>())
export const getEffectiveBiddingNum = GET('/order/cftBidding/getEffectiveBiddingNum', answer<number>())
export const cblDistributionReceiving = PUT('/order/cftBidding/cblDistributionReceiving/{orderId}')

// Freight market: transport capacity
export const cblDemandTfc = GET('/order/cblDemandTfc/allPage', query<Paged<MarketFilter>>(), pageOf<Capacity>())
export const cblDemandTfcDetail = GET('/order/cblDemandTfc/{id}', answer<Capacity>())
export const postCblDemandTfc = POST('/order/cblDemandTfc', body<CapacityForm>())
export const updateTransport = PUT('/order/cblDemandTfc', body<CapacityForm>())
export const myTransportList = GET('/order/cblDemandTfc/myPage', query<Paged>(), pageOf<Capacity>())
export const delCblDemandTfc = DELETE('/order/cblDemandTfc/{demandId}')

// Freight market: orders
export const getBuyerCblOrderList = GET('/order/CblDemandOrder/getBuyerCblOrder', query<Paged<OrderFilter>>(), pageOf<TransportOrder>())
export const getSellerCblOrder = GET('/order/CblDemandOrder/getSellerCblOrder', query<Paged<OrderFilter>>(), pageOf<TransportOrder>())
export const getBuyerCblOrderInfo = GET('/order/CblDemandOrder/getBuyerCblOrderInfoById/{id}', answer<TransportOrder>())
export const getBuyerCblOrderInfoById = getBuyerCblOrderInfo
export const getSellerCblOrderInfo = GET('/order/CblDemandOrder/getSellerCblOrderInfoById/{id}', answer<TransportOrder>())
export const getBuyerCblOrderInfoBId = GET('/order/CblDemandOrder/getBuyerCblOrderInfoByCftBiddingId/{cftBiddingId}', answer<TransportOrder>())
export const getSellerCblOrderByBidId = GET('/order/CblDemandOrder/getSellerCblOrderInfoByCftBiddingId/{cftBiddingId}', answer<TransportOrder>())
export const getCblLog = GET('/order/cblLog/list/{id}', anyList)

// Tags, units, messaging
export const getMarketTag = GET('/order/cblTagLibrary/page', query(), pageOf<MarketTag>())
export const getcblTagLibrary = getMarketTag
export const getSkuUnitList = GET('/sku/skuUnit/list', query('businessType', 'cargoType', 'tpType'), listOf<SkuUnit>())
export const { getNimToken } = shops
