/*
 * Follows a value-added service from the shop to its use. A product's detail lists its packages,
 * an order names the chosen packages, and what was bought appears as a right that may still have
 * to be enabled. Rights and use records both carry `ivasOrderId`, which ties them to the order.
 */
import type { Id, Paged } from './endpoint'
import { answer, body, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

/** Value-added services. Money is in fen. */
export interface ServiceProduct {
  id: string
  productName: string
  salesVolume?: number
  productDes?: string
  currencyCode?: string
  minPrice?: number
  /** Path under the gateway's address. */
  attachmentUrl?: string
}

export interface ServicePackage {
  id: string
  feePrice: number
  /** How much of the service one package holds. */
  number: number
  unitName: string
  period: number
  /** "Y", "M" or "D". */
  periodUnit: string
  currencyCode: string
  paymentTypeName: string
  deductionMethod: string
  /** 0: the buyer enables the service after the purchase. */
  paymentMethodType: number
  otherProductInfo?: { fee_name: string }[]
}

/**
 * Carries neither `id` nor `minPrice`: the caller keeps the id it asked with and finds the prices
 * in `priceSetList`, which may be absent.
 */
export interface ServiceProductDetail extends Omit<ServiceProduct, 'id' | 'minPrice'> {
  serviceName: string
  /** Rich text. */
  productDetail?: string
  priceSetList?: ServicePackage[]
}

/**
 * `price` is text while each line's `setPrice` is a number, so a total that was summed up must be
 * converted before sending.
 */
export interface NewServiceOrder {
  remarks: string
  /** The total, as text. */
  price: string
  detailList: { goodsNum: number, productPriceSetId: Id, setPrice: number, startTime: string | number }[]
}

export interface ServiceOrder {
  id: string
  status: number
  orderPrice: number
  paymentTypeName: string
  makeOutBillTypeName: string
  buyerAccountName: string
  createUserName: string
}

export interface ServiceOrderItem {
  goodsNum: number
  setPrice: number
  makeOutBillTypeName: string
  paymentTypeName: string
  status: number
  buyerAccountName: string
  remarks?: string
  productName: string
  unitName: string
}

/** A bought service. */
export interface ServiceRight {
  id: string
  ivasOrderId: string
  /** 0 to be enabled, 1 enabled, -1 void. */
  status: number
  serviceName: string
  productName: string
  startTime?: string
  endTime?: string
  remainNumber: number
  number: number
  createUserName: string
  accountName: string
  createTime: string
  createAccountId: string
  productId: string
}

export interface ServiceUse {
  id: string
  ivasOrderId: string
  productCode: string
  productName: string
  /** 0: not billed. */
  isHasBill: number
  createUserName: string
  createTime: string
}

interface ProductFilter {
  productName?: string
  ivasTypeId?: Id
  /** Each sort is "L", "H" or empty. */
  priceSort?: string
  salesVolumeSort?: string
  createTimeSort?: string
}

/**
 * The two code filters take the codes that `getPayType` and `getOutBillType` list, not the names
 * shown beside them.
 */
interface OrderFilter {
  id?: string
  orderType?: Id
  paymentTypeCode?: string
  makeOutBillTypeCode?: string
  sellerAccountName?: string
  buyerAccountName?: string
}

export const fetchServiceTypeList = GET('/ivas/ivasType/getIvasTypeList', query(), listOf<{ id: string, serviceName: string, serviceCode: string }>())
export const getProductPage = GET('/ivas/product/getPage', query<Paged<ProductFilter>>(), pageOf<ServiceProduct>())
export const getProductAllFee = GET('/ivas/productPriceSet/getProductAllFee/{id}', answer<ServiceProductDetail>())
/**
 * No `answer` is declared, so the type checker knows nothing about the reply's `data`.
 */
export const ivasOrder = POST('/ivas/ivasOrder/newOrder', body<NewServiceOrder>())
export const getMyOrder = GET('/ivas/ivasOrder/getPage', query<Paged<OrderFilter>>(), pageOf<ServiceOrder>())
/**
 * Takes the order's id alone. The answer is a page, but the caller cannot ask for a further one; a
 * `total` above the length of `records` tells that rows are left out.
 */
export const getOrderDetail = GET('/ivas/ivasOrderDetail/getPageByOrderId/{orderId}', pageOf<ServiceOrderItem>())
/**
 * Filtering by `ivasOrderId` finds the rights that came from one order.
 */
export const getMyRights = GET('/ivas/ivasAccountEquity/getPage', query<Paged<{ ivasOrderId?: string, productName?: string, status?: Id }>>(), pageOf<ServiceRight>())
/**
 * Takes the id of the right, not that of the order or product, and sends no body. It concerns
 * rights whose `status` is 0.
 */
export const openEquity = PUT('/ivas/ivasAccountEquity/enableIvasService/{id}')
/**
 * Both filters are fields of a `ServiceRight`, so a right's row has what is needed to list the
 * matching uses. The right's own id is no filter here.
 */
export const getRecordList = GET('/ivas/productUseRecord/getDetailPage', query<Paged<{ createAccountId?: Id, productId?: Id }>>(), pageOf<ServiceUse>())
export const getOutBillType = GET('/ivas/outBillType/getAllOutBillType', listOf<{ makeOutBillTypeName: string, makeOutBillTypeCode: string }>())
export const getPayType = GET('/ivas/paymentType/getAllPaymentType', listOf<{ paymentTypeName: string, paymentTypeCode: string }>())
