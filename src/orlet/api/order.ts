import type { Amount } from '../helper/money'
import type { Id, Page, Paged } from './endpoint'
import type { Waybill, WaybillFilter } from './waybill'
import { chosenPaths } from '../config/chosenPaths'
import { anyList, anyPage, anyRecord } from './answers'
import { answer, body, DELETE, GET, POST, PUT, query } from './endpoint'
import shops from './shops'

// In names and paths, party A orders and party B performs.

export interface Contacts {
  sendName: string
  sendMobile: string
  receiveName: string
  receiveMobile: string
}

export interface OrderCargo {
  id?: Id
  goodName: string
  ctnType: string
  amount: number
  packName: string
  totalWeight: number
  ctnNum: number
}

/** What orders of transport, of services and of the freight market have in common. */
interface OrderBase extends Contacts {
  orderId: string
  orderTransportId: string
  /** 1 waits for the seller, 2 for the work to begin, 3 runs, 4 is done, 5 closed, 7 cancelled. */
  status: number
  statusRemark: string
  /** 2 the seller has not quoted, 0 the buyer has not agreed, 1 agreed. */
  confirmStatus: number
  /** 1 the platform was asked to intervene. */
  platformIntervene: number
  /** 0 as long as the platform has not dealt with that. */
  platformDealStatus: number
  businessType: string
  skuId: string
  skuName: string
  /** Stored path. */
  skuImageUrl?: string
  shopId: string
  /** The buyer. */
  createAccountId: string
  createAccountName: string
  /** The seller. */
  belongAccountId: string
  belongAccountName: string
  createTime: string
  remark?: string
  /** Fen; -1 when the real carriage decides. */
  totalPrice: Amount
  currencyCode: string
}

/** One transport order, or a part into which its seller has split it. */
export interface TransportOrder extends OrderBase {
  orderTransportLineId: string
  cargoType: string
  startCountryName: string
  startAreaName: string
  startAddress?: string
  endCountryName: string
  endAreaName: string
  endAddress?: string
  orderTransportWaterageList?: { vessel: string, shipDate?: string, voyage?: string }[]
  orderTransportRailwayList?: { scheduleDate: string }[]
  orderTransportCargoVO?: OrderCargo
  /** The work order behind an order of the freight market. */
  workOrderId?: string
}

/** A row in the seller's list of the parts of its orders. */
export interface SubOrder extends TransportOrder {
  /** Of the work order. */
  id: Id
  /** 1: the carrier says that the transport is complete. */
  endStatus?: Id
}

export interface ServiceOrder extends OrderBase {
  countryName?: string
  areaName?: string
  address?: string
  amount?: number
  priceDetailList?: FeeLine[]
}

export interface OrderFilter {
  orderId?: string
  status?: string
  confirmStatus?: string
  platformIntervene?: string
  businessType?: string
  cargoType?: string
  belongAccountName?: string
  skuName?: string
  category?: string
}

export interface FeeLine {
  feeCategoryName: string
  feeName: string
  unitName: string
  currencyName: string
  /** Fen. */
  unitPriceTake: Amount
  taxPoints?: string
}

/** One line of a route; the first of the list also holds the totals and, below it, the lines. */
export interface RouteNode {
  startCountryName?: string
  startAreaName?: string
  startName?: string
  endCountryName?: string
  endAreaName?: string
  endName?: string
  businessType?: string
  totalPrice?: Amount
  currencyCode?: string
  priceList?: FeeLine[]
  orderTotalPrice?: Amount
  orderCurrencyCode?: string
  children?: RouteNode[]
}

/** A transport line that has waybills. */
export interface WaybillTab {
  businessType: string
  orderTransportLineId: Id
  startCountryCode: string
  startCountryName: string
  startAreaName: string
  endCountryCode: string
  endCountryName: string
  endAreaName: string
}

export interface OrderLog {
  logName: string
  updateTime: string
  updateAccountName: string
  remark: string
}

interface AttachmentForm {
  orderId: Id
  orderTransportId?: Id
  attachmentName: string
  /** Stored path. */
  attachmentUrl: string
}

export interface OrderAttachment {
  attachmentName: string
  /** Stored path. */
  attachmentUrl: string
  createAccountName: string
}

/** A contract between two parties that an order can take. */
export interface Contract {
  id: Id
  contractName: string
  parta: string
  partb: string
  cargoType: string
  contractDesc: string
}

export interface OrderContract {
  contractId: Id
  contractName: string
  contractFileList: { fileName: string, url: string }[]
}

export interface ContractChoice {
  orderId: Id
  contractIdList: Id[]
}

/** A waybill in the lists below an order. */
export interface OrderWaybill {
  waybillNo: string
  waybillType: string
  businessType: string
  waybillStatus: Id
  currencyCode: string
  totalPrice: Amount
  accountNameParta: string
  accountNamePartb: string
  cargoType: string
  waybillCargoList?: { goodName?: string, ctnType?: string, ctnno?: string, amount?: Id }[]
  driver?: string
  tel?: string
  truckno?: string
  storename?: string
}

export interface ServiceBill {
  waybillId: Id
  waybillNo: string
  checkStatus: string | number
  waybillStatus: string | number
  accountNameParta: string
  accountNamePartb: string
  waybillDesc: string
  amount: number
  areaDetail?: string
  /** Why it was refused. */
  checkRemark?: string
}

interface LineWaybillQuery {
  businessType: string
  orderTransportLineId?: Id
  orderId?: Id
  orderChildId?: Id
}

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

/** An order of goods from the mall. */
export interface GoodsOrder {
  id: Id
  order_sn: string
  /** "unpaid", "closed" or another. */
  status: string
  pay_fee: string | number
  pay_mode?: string
  /** What the buyer may do, such as "comment". */
  btns: string[]
  items: GoodsOrderItem[]
  ext: {
    /** End of the time for paying; 0 is no limit. */
    expired_time: number
    /** Cash on delivery: "none", "disabled" or another when it is offered. */
    offline_status: string
  }
}

export interface GoodsOrderItem {
  id: Id
  btns: string[]
  goods_image: string
  goods_title: string
  goods_sku_text: string
  goods_price: string | number
  goods_num: number
}

export interface GoodsComment {
  item_id: Id
  /** 1 to 5. */
  level: number
  content: string
  images: string[]
}

export interface GoodsInvoice {
  /** "unpaid", "waiting" or "finish". */
  status: string
  status_text: string
  amount: string | number
  /** "company" has a tax number. */
  type: string
  type_text: string
  name: string
  tax_no: string
  invoice_amount: string | number
  finish_time: string
  create_time: string
  download_urls?: string[]
  order_items: Omit<GoodsOrderItem, 'btns'>[]
  order: { status_text: string, order_sn: string, create_time: string }
}

const paths = chosenPaths.order

/** Orders of goods; these answer with `error` in place of `code`. */
export default {
  detail: GET(paths.detail, answer<GoodsOrder>()),
  comment: POST(paths.comment, body<{ comments: GoodsComment[] }>()),
  invoice: GET(paths.invoice, answer<GoodsInvoice>()),
}

// Transport orders
export const fetchList = GET('/order/orderTransport/getBuyerOrderMainPage', query<Paged<OrderFilter>>(), answer<Page<TransportOrder>>())
export const fetchSellerList = GET('/order/orderTransport/getSellerOrderMainPage', query<Paged<OrderFilter>>(), answer<Page<TransportOrder>>())
export const getSellerOrderTransport = GET('/order/orderTransport/getSellerOrderTransportPage', query<Paged<OrderFilter & { orderTransportId?: string }>>(), answer<Page<SubOrder>>())
export const getBuyerRoutePlanOrderPage = GET('/order/orderTransport/getBuyerRoutePlanOrderPage', query<Paged<OrderFilter>>(), answer<Page<TransportOrder>>())
export const getSellerRoutePlanOrderPage = GET('/order/orderTransport/getSellerRoutePlanOrderPage', query(), anyPage)
export const getObj = GET('/order/orderTransport/getBuyerOrderInfoById/{orderId}', answer<TransportOrder>())
export const getSellerObj = GET('/order/orderTransport/getSellerOrderInfoById/{orderId}', answer<TransportOrder>())
export const getSuborderInfoById = GET('/order/orderTransport/getSuborderInfoById/{orderTransportId}', answer<TransportOrder>())
export const getObjCargo = GET('/order/orderTransportCargo/{orderId}', answer<OrderCargo>())
export const getOrderLine = GET('/order/orderTransportLine/queryPath', query('orderTransportId'), answer<RouteNode[]>())
export const getWaybillTab = GET('/order/orderTransportLine/getWaybillTab/{orderTransportId}', answer<WaybillTab[]>())
/** Data that is present means that the seller must choose contracts to accept the order. */
export const getIsNeedContract = GET('/order/orderConfiguration/{orderId}')
export const confirmOrder = PUT('/order/orderTransport/updateConfrimStatus/{orderId}', body<Contacts>())
export const businessConfirmOrder = PUT('/order/orderTransport/orderConfirmation/{orderId}')
export const orderCancel = PUT('/order/orderTransport/orderCancel/{orderId}')
export const endOrder = PUT('/order/orderTransport/endOrder/{orderId}')
export const transEed = PUT('/order/orderTransport/transEed/{id}')
export const addRoutePlanOrder = POST('/order/orderMain/routePlanOrder', body())

// Service orders
export const addServiceObj = POST('/order/orderMain/service', body(), answer<{ orderId: Id }>())
export const fetchServiceList = GET('/order/orderService/getBuyerOrderPage', query<Paged<OrderFilter>>(), answer<Page<ServiceOrder>>())
export const fetchSellerServiceList = GET('/order/orderService/getSellerOrderPage', query<Paged<OrderFilter>>(), answer<Page<ServiceOrder>>())
export const getServiceOrderInfo = GET('/order/orderService/getBuyerOrderInfoById/{orderId}', answer<ServiceOrder>())
export const getSellerServiceOrderInfo = GET('/order/orderService/getSellerOrderInfoById/{orderId}', answer<ServiceOrder>())
export const confirmServiceOrder = PUT('/order/orderService/updateConfirmStatus/{orderId}')
export const businessConfirmServiceOrder = PUT('/order/orderService/orderConfirmation/{orderId}')
export const serviceOrderCancel = PUT('/order/orderService/orderCancel/{orderId}')
export const startServiceOrder = PUT('/order/orderMain/startOrder/{orderId}')
export const serviceOrderComplete = PUT('/order/orderService/orderComplete/{orderId}')
export const serviceOrderFinish = PUT('/order/orderService/orderFinish/{orderId}')

// Intervention, logs, attachments, contracts
export const applyPlatformIntervention = POST('/order/orderTransport/applyPlatformIntervention', body<{ orderId: Id, remark: string }>())
export const cancelInterveneOrder = POST('/order/orderMain/cancelPlatformIntervention/{orderId}')
export const getOrderLog = GET('/order/orderLog/getLogPage', query<{ orderId: Id }>(), answer<Page<OrderLog>>())
export const getOrderStatusLog = GET('/order/orderLog/getOrderStatusLog/{id}', anyList)
export const addOrderAttachment = POST('/order/orderAttachment', body<AttachmentForm>())
export const getOrderFileList = GET('/order/orderAttachment/getList', query('orderId'), answer<OrderAttachment[]>())
export const getContractList = POST('/contract/contractMain/getContractList', body<{ partaAccountId: Id, partbAccountId: Id }>(), answer<Contract[]>())
export const relateOrderContract = POST('/order/orderContract/addRelation', body<ContractChoice>())
export const orderContractConfirm = POST('/order/orderContract', body<ContractChoice>())
export const getContracts = GET('/order/orderContract/getList', query('orderId'), answer<OrderContract[]>())

// Waybills
export const baseWaybill = GET('/order/waybillMain/baseWaybillPartA', query<Paged<LineWaybillQuery>>(), answer<Page<OrderWaybill>>())
export const baseWaybillB = GET('/order/waybillMain/baseWaybillPartB', query<Paged<LineWaybillQuery>>(), answer<Page<OrderWaybill>>())
export const subOrderWaybillPartA = GET('/order/waybillMain/subOrderWaybillPartA', query<Paged<LineWaybillQuery>>(), answer<Page<OrderWaybill>>())
export const WaybillDetail = GET('/order/waybillMain/detail', query(), anyRecord)
/** What of a work order is on no waybill yet. */
export const getAmountB = GET('/order/waybillMain/getWaybillLeaveAmount/{workOrderId}', answer<number>())
export const getWaybillLand = GET('/order/waybillLand/pagePartA', query<Paged<WaybillFilter>>(), answer<Page<Waybill>>())
export const waybillRailway = GET('/order/waybillRailway/pagePartA', query<Paged<WaybillFilter>>(), answer<Page<Waybill>>())
export const getSeaPagePartA = GET('/order/waybillWaterage/oceanPagePartA', query<Paged<WaybillFilter>>(), answer<Page<Waybill>>())
export const getRiverPagePartA = GET('/order/waybillWaterage/riverPagePartA', query<Paged<WaybillFilter>>(), answer<Page<Waybill>>())
export const getShipownerWaybill = GET('/order/waybillWaterage/getShipownerWaybill', query<Paged<WaybillFilter>>(), answer<Page<Waybill>>())
export const getWaybillLandDetail = GET('/order/waybillLand/getWaybillLandDetail/{waybillNo}', answer<Waybill>())
export const getWaybillLandDetailByTransportId = GET('/order/waybillLand/getWaybillLandDetailByTransportId/{id}', anyRecord)
export const getWaybillWaterDetail = GET('/order/waybillWaterage/getWaybillWaterDetail/{waybillNo}', answer<Waybill>())
export const getWaybillServicePartA = GET('/order/waybillService/getWaybillServicePartA/{orderId}', answer<ServiceBill[]>())
export const getWaybillServicePartB = GET('/order/waybillService/getWaybillServicePartB/{orderId}', answer<ServiceBill[]>())

// Freight market: cargo sources
export const publishedGoods = POST('/order/cblDemandCft/releaseSource', body())
export const updateSource = PUT('/order/cblDemandCft/modifySource', body())
export const marketGoodsList = GET('/order/cblDemandCft/checkSource/page', query<Paged<MarketFilter>>(), answer<Page<CargoSource>>())
export const getMySupplyDetails = GET('/order/cblDemandCft/supplyDetails/accountId', query<Paged<{ status: string, isBidding?: string }>>(), answer<Page<CargoSource>>())
export const getSupplyDetails = GET('/order/cblDemandCft/supplyDetails/{cftId}', answer<CargoSource>())
export const deleteSource = DELETE('/order/cblDemandCft/deleteSource', body<Id[]>())
/** Completes the cargo source, though it is a GET. */
export const finishCblDemandCft = GET('/order/cblDemandCft/{cftId}')
/** Stops the quoting, though it is a GET. */
export const closeCblDemandCft = GET('/order/cblDemandCft/bidding/{cftId}')
export const openBidding = POST('/order/cblDemandCft/openBidding/{cftId}')
export const getMyBidding = GET('/order/cblDemandCft/getMyBidding/{cftId}', answer<Page<Quote>>())
export const getBidding = GET('/order/cblDemandCft/getBidding/{cftId}', query<Paged<{ status: string }>>(), answer<Page<Quote>>())

// Freight market: quotes
export const addCftBidding = POST('/order/cftBidding', body<QuoteForm>())
export const updateBidding = PUT('/order/cftBidding/updateBidding', body<QuoteForm>())
export const closeBidding = PUT('/order/cftBidding/closeBidding/{id}')
export const getMyCftBidding = GET('/order/cftBidding/getMyCftBidding', query<Paged<{ status: string }>>(), answer<Page<Quote>>())
export const adoptQuote = PUT('/order/cftBidding/adoptQuote', body<Adoption>())
export const rejectOffer = PUT('/order/cftBidding/rejectOffer', body<Id[]>())
export const remainingNumber = GET('/order/cftBidding/adoptQuote/remainingNumber', query<{ cftId: Id }>(), answer<{ remainingTotalWeight: number }>())
export const getEffectiveBiddingNum = GET('/order/cftBidding/getEffectiveBiddingNum', answer<number>())
export const cblDistributionReceiving = PUT('/order/cftBidding/cblDistributionReceiving/{orderId}')

// Freight market: transport capacity
export const cblDemandTfc = GET('/order/cblDemandTfc/allPage', query<Paged<MarketFilter>>(), answer<Page<Capacity>>())
export const cblDemandTfcDetail = GET('/order/cblDemandTfc/{id}', answer<Capacity>())
export const postCblDemandTfc = POST('/order/cblDemandTfc', body<CapacityForm>())
export const updateTransport = PUT('/order/cblDemandTfc', body<CapacityForm>())
export const myTransportList = GET('/order/cblDemandTfc/myPage', query<Paged>(), answer<Page<Capacity>>())
export const delCblDemandTfc = DELETE('/order/cblDemandTfc/{demandId}')

// Freight market: orders
export const getBuyerCblOrderList = GET('/order/CblDemandOrder/getBuyerCblOrder', query<Paged<OrderFilter>>(), answer<Page<TransportOrder>>())
export const getSellerCblOrder = GET('/order/CblDemandOrder/getSellerCblOrder', query<Paged<OrderFilter>>(), answer<Page<TransportOrder>>())
export const getBuyerCblOrderInfo = GET('/order/CblDemandOrder/getBuyerCblOrderInfoById/{id}', answer<TransportOrder>())
export const getBuyerCblOrderInfoById = getBuyerCblOrderInfo
export const getSellerCblOrderInfo = GET('/order/CblDemandOrder/getSellerCblOrderInfoById/{id}', answer<TransportOrder>())
export const getBuyerCblOrderInfoBId = GET('/order/CblDemandOrder/getBuyerCblOrderInfoByCftBiddingId/{cftBiddingId}', answer<TransportOrder>())
export const getSellerCblOrderByBidId = GET('/order/CblDemandOrder/getSellerCblOrderInfoByCftBiddingId/{cftBiddingId}', answer<TransportOrder>())
export const getCblLog = GET('/order/cblLog/list/{id}', anyList)

// Tags, units, messaging
export const getMarketTag = GET('/order/cblTagLibrary/page', query(), answer<Page<MarketTag>>())
export const getcblTagLibrary = getMarketTag
export const getSkuUnitList = GET('/sku/skuUnit/list', query('businessType', 'cargoType', 'tpType'), answer<SkuUnit[]>())
export const { getNimToken } = shops
