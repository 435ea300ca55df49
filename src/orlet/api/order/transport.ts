import type { Amount } from '../../helper/money'
import type { Id, Paged } from '../endpoint'
import { anyPage } from '../answers'
import { answer, body, GET, listOf, pageOf, POST, PUT, query } from '../endpoint'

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

// Transport orders
export const fetchList = GET('/order/orderTransport/getBuyerOrderMainPage', query<Paged<OrderFilter>>(), pageOf<TransportOrder>())
export const fetchSellerList = GET('/order/orderTransport/getSellerOrderMainPage', query<Paged<OrderFilter>>(), pageOf<TransportOrder>())
export const getSellerOrderTransport = GET('/order/orderTransport/getSellerOrderTransportPage', query<Paged<OrderFilter & { orderTransportId?: string }>>(), pageOf<SubOrder>())
export const getBuyerRoutePlanOrderPage = GET('/order/orderTransport/getBuyerRoutePlanOrderPage', query<Paged<OrderFilter>>(), pageOf<TransportOrder>())
export const getSellerRoutePlanOrderPage = GET('/order/orderTransport/getSellerRoutePlanOrderPage', query(), anyPage)
export const getObj = GET('/order/orderTransport/getBuyerOrderInfoById/{orderId}', answer<TransportOrder>())
export const getSellerObj = GET('/order/orderTransport/getSellerOrderInfoById/{orderId}', answer<TransportOrder>())
export const getSuborderInfoById = GET('/order/orderTransport/getSuborderInfoById/{orderTransportId}', answer<TransportOrder>())
export const getObjCargo = GET('/order/orderTransportCargo/{orderId}', answer<OrderCargo>())
export const getOrderLine = GET('/order/orderTransportLine/queryPath', query('orderTransportId'), listOf<RouteNode>())
export const getWaybillTab = GET('/order/orderTransportLine/getWaybillTab/{orderTransportId}', listOf<WaybillTab>())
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
export const fetchServiceList = GET('/order/orderService/getBuyerOrderPage', query<Paged<OrderFilter>>(), pageOf<ServiceOrder>())
export const fetchSellerServiceList = GET('/order/orderService/getSellerOrderPage', query<Paged<OrderFilter>>(), pageOf<ServiceOrder>())
export const getServiceOrderInfo = GET('/order/orderService/getBuyerOrderInfoById/{orderId}', answer<ServiceOrder>())
export const getSellerServiceOrderInfo = GET('/order/orderService/getSellerOrderInfoById/{orderId}', answer<ServiceOrder>())
export const confirmServiceOrder = PUT('/order/orderService/updateConfirmStatus/{orderId}')
export const businessConfirmServiceOrder = PUT('/order/orderService/orderConfirmation/{orderId}')
export const serviceOrderCancel = PUT('/order/orderService/orderCancel/{orderId}')
export const startServiceOrder = PUT('/order/orderMain/startOrder/{orderId}')
export const serviceOrderComplete = PUT('/order/orderService/orderComplete/{orderId}')
export const serviceOrderFinish = PUT('/order/orderService/orderFinish/{orderId}')
