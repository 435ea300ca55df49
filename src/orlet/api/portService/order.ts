/*
 * Types and calls that take a port order from listing through payment and refund to its invoice.
 * `orderPay` posts the order ids and the total, then unwraps the answer twice: the text is JSON
 * whose `payData` is itself JSON text, and `lowerKeys` renames the parameters found there.
 * `refundApply` asks money back for chosen goods lines of one order. For invoices, `setInvoice`
 * names the account that gets them, `editInvoice` changes it, and `applyInvoice` sends the charge
 * type, invoice type and title. No state is kept here between calls.
 */
import type { InvoiceTitle } from '../compInvoice'
import type { Id, Paged } from '../endpoint'
import { parseJson } from '../../platform/json'
import { reading } from '../answers'
import { answer, body, GET, listOf, pageOf, POST, query } from '../endpoint'

/** What the port charges for one of its services. Amounts are yuan, shown as they come. */
export interface PortOrder {
  id: string
  orderNo: string
  businessId?: string
  /** A name, not a code. */
  orderCategoryName?: string
  orderStatus: string
  orderPrice?: Id
  /** What is to be paid, and later what was. */
  payPrice?: Id
  discountPrice?: Id
  refundPrice?: Id
  refundStatus?: string
  orderDesc?: string
  createUserName?: string
  createTime?: string
  endTime?: string
  payTime?: string
  /**
   * Optional like the two lists below, so a reader must allow for their absence; `InvoicingDetail`
   * carries one goods line and one payment instead of lists.
   */
  orderDetailVOS?: GoodsLine[]
  orderPayRecordVOList?: PaymentRecord[]
  orderRefundVOList?: RefundRecord[]
}

export interface GoodsLine {
  id: string
  goodsDesc?: string
  unitPrice?: Id
  quantity?: Id
  totalPrice?: Id
  remark?: string
}

export interface PaymentRecord {
  id: string
  payType?: string
  payPrice?: Id
  payFrom?: string
  payId?: string
  payer?: string
  wechatId?: string
  payTime?: string
  payStatus?: string
}

export interface RefundRecord {
  id: string
  refundType?: string
  businessStatus?: string
  refundReason?: string
  applyUserName?: string
  applyTime?: string
  auditUserName?: string
  auditTime?: string
  auditRemark?: string
  refundStatus?: string
  refundTime?: string
  refundPrice?: Id
  refundRecordId?: string
}

export interface PortOrderFilter {
  orderNo?: string
  startTime?: string
  endTime?: string
  orderCategoryName?: string
  orderStatus?: string
}

export interface OrderPayment {
  /** The phone's public address; empty when unknown. */
  createIp: string
  totalFee: string
  /**
   * A list, so one payment can settle several orders, with a single `totalFee` for the request.
   */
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

/** A port order on its way to an invoice. */
export interface InvoicingRecord {
  id: string
  orderId: string
  orderNo: string
  orderType?: string
  orderStatus: string
  orderPrice?: Id
  payPrice?: Id
  orderDesc?: string
  orderTime?: string
  payTime?: string
  endTime?: string
  invoiceApplyAccountName?: string
  invoiceTime?: string
  /** "0" not invoiced, "1" invoiced. */
  invoiceStatus: string
  invoiceHeaderAccountName?: string
}

export interface InvoicingDetail {
  vehicle?: string
  appointNo?: string
  entrustNo?: string
  zyplace?: string
  invoiceApplyAccountName?: string
  orderMainVO?: PortOrder
  orderDetailVO?: GoodsLine
  orderPayRecordVO?: PaymentRecord
}

export interface InvoiceApplication {
  /**
   * `InvoicingRecord` has both an `id` and an `orderId`, and these two lists are separate as well.
   * The compiler can't notice when they are swapped, because both are `Id[]`.
   */
  ids: Id[]
  orderIds: Id[]
  invoiceChargeType: { label: string, value: string, rate: Id }
  /** Of the code list "code_note_template". */
  invoiceType: string
  compInvoice: InvoiceTitle
}

export interface ChargeType {
  nameChargeType: string
  codeChargeType: string
  rate: Id
}

export const getOrderPage = GET('/harbor/appoint/orderMain/page', query<Paged<PortOrderFilter>>(), pageOf<PortOrder>())
export const getOrder = GET('/harbor/appoint/orderMain/{id}', answer<PortOrder>())
/** By the id of the business behind the order. */
export const getOrderContainer = GET('/harbor/appoint/orderMain/container/{id}', answer<Pick<PortOrder, 'orderRefundVOList'>>())
/** Order numbers joined by ",". */
export const getOrderInfo = GET('/harbor/appoint/orderMain/getOrderByOrderNoList', query<{ orderNoListStr: string }>(), listOf<PortOrder>())
/** The provider knows its parameters by names in small letters. */
function lowerKeys(value: unknown): unknown {
  // Arrays come first because `typeof` calls them objects too: the branch below would turn `[a,
  // b]` into an object with the keys "0" and "1".
  if (Array.isArray(value))
    return value.map(lowerKeys)
  // The truth test keeps null out, since `typeof null` is "object" and `Object.entries(null)`
  // throws. Nested content is renamed as well: `{ A: { B: "X" } }` gives `{ a: { b: "X" } }`. Keys
  // that differ only in case fall together, and the later one wins.
  if (value && typeof value === 'object')
    return Object.fromEntries(Object.entries(value).map(([key, content]) => [key.toLowerCase(), lowerKeys(content)]))
  // Strings, numbers, booleans and null end the recursion unchanged, so names lose their capitals
  // but values keep theirs.
  return value
}

/** Gives the parameters that the payment provider wants. */
export const orderPay = reading(
  POST('/harbor/appoint/order/pay/appOrder', body<OrderPayment>(), answer<string>()),
  text => lowerKeys(parseJson(parseJson<{ payData: string }>(text).payData)),
)
export const refundApply = POST('/harbor/appoint/order/pay/newApplyOrderOff', body<ItemRefund>())

export const getInvoiceSetPage = GET('/harbor/appoint/orderRedemption/getPageSet', query<Paged<{ orderNo?: string, invoiceApplyAccountName?: string, orderType?: string }>>(), pageOf<InvoicingRecord>())
export const getInvoiceNoSetPage = GET('/harbor/appoint/orderRedemption/getPageNotSet', query<Paged<{ orderNo?: string }>>(), pageOf<InvoicingRecord>())
export const getInvoice = GET('/harbor/appoint/orderRedemption/{id}', answer<InvoicingDetail>())
export const setInvoice = POST('/harbor/appoint/orderRedemption/setInvoice', body<InvoiceHandler>())
/**
 * Takes a whole `InvoiceHandler`, as `setInvoice` does, so the account's id and name must both be
 * sent even if one stays the same.
 */
export const editInvoice = POST('/harbor/appoint/orderRedemption/updateInvoice', body<InvoiceHandler>())
/**
 * The filter is a number while `InvoicingRecord.invoiceStatus` is a string, so a strict comparison
 * of the two is never true.
 */
export const getInvoicePage = GET('/harbor/appoint/orderRedemption/getPageInvoice', query<Paged<{ invoiceStatus: number }>>(), pageOf<InvoicingRecord>())
export const applyInvoice = POST('/harbor/appoint/orderRedemption/applyInvoice', body<InvoiceApplication>())
export const getCompInvoicePage = GET('/settlement/compInvoice/getCompInvoicePage', query<Paged>(), pageOf<InvoiceTitle>())
export const getInvoiceTypePage = GET('/settlement/invoiceChargeType/page', query<Paged<{ nameChargeType?: string }>>(), pageOf<ChargeType>())
