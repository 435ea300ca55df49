import type { AnyRecord } from '../answers'
import type { Id, Page, Paged } from '../endpoint'
import { parseJson } from '../../platform/json'
import { anyList, anyPage, anyRecord, reading } from '../answers'
import { answer, body, GET, POST, query } from '../endpoint'

export interface OrderPayment {
  /** The phone's public address; empty when unknown. */
  createIp: string
  totalFee: string
  orderIdList: string[]
  /** JSON text with `payFrom`. */
  orderPayRecord: string
  orderType: string
}

export interface ItemRefund {
  orderId: Id
  /** Joined by ",". */
  orderDetailIds: string
  refundType: 'TK'
  refundReason: string
  refundPrice: Id
}

/** Who gets the invoices of the paid orders `ids`. */
export interface InvoiceHandler {
  ids: Id[]
  invoiceApplyAccountId: Id
  invoiceApplyAccountName: string
}

export interface ChargeType {
  nameChargeType: string
  codeChargeType: string
  rate: Id
}

export const getOrderPage = GET('/harbor/appoint/orderMain/page', query(), anyPage)
export const getOrder = GET('/harbor/appoint/orderMain/{id}', anyRecord)
export const getOrderContainer = GET('/harbor/appoint/orderMain/container/{id}', anyRecord)
/** Order numbers joined by ",". */
export const getOrderInfo = GET('/harbor/appoint/orderMain/getOrderByOrderNoList', query<{ orderNoListStr: string }>(), anyList)
/** Gives the parameters that the payment provider wants. */
export const orderPay = reading(
  POST('/harbor/appoint/order/pay/appOrder', body<OrderPayment>(), answer<string>()),
  text => parseJson<Record<string, string>>(parseJson<{ payData: string }>(text).payData),
)
export const refundApply = POST('/harbor/appoint/order/pay/newApplyOrderOff', body<ItemRefund>())

export const getInvoiceSetPage = GET('/harbor/appoint/orderRedemption/getPageSet', query(), anyPage)
export const getInvoiceNoSetPage = GET('/harbor/appoint/orderRedemption/getPageNotSet', query(), anyPage)
export const getInvoice = GET('/harbor/appoint/orderRedemption/{id}', anyRecord)
export const setInvoice = POST('/harbor/appoint/orderRedemption/setInvoice', body<InvoiceHandler>())
export const editInvoice = POST('/harbor/appoint/orderRedemption/updateInvoice', body<InvoiceHandler>())
export const getInvoicePage = GET('/harbor/appoint/orderRedemption/getPageInvoice', query(), anyPage)
export const applyInvoice = POST('/harbor/appoint/orderRedemption/applyInvoice', body<AnyRecord>())
export const getCompInvoicePage = GET('/settlement/compInvoice/getCompInvoicePage', query<Paged>(), anyPage)
export const getInvoiceTypePage = GET('/settlement/invoiceChargeType/page', query<Paged<{ nameChargeType?: string }>>(), answer<Page<ChargeType>>())
