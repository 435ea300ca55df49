import type { Id, Paged } from './endpoint'
import { answer, GET, pageOf, query } from './endpoint'

export interface Bill {
  id?: Id
  billNo: string
  /** 0 waits to be confirmed. */
  status: Id
  createAccountId: Id
  buyerParentAccountId: Id
  /** Money is in fen. */
  price?: number
  invoicePrice?: number
  sumVerificateAmount?: number
  priceUnitName?: string
  buyerAccountName?: string
  sellerAccountName?: string
  businessType?: string
  feeName?: string
  billMonth?: string
  createTime?: string
  payStatus?: Id
  invoiceStatus?: Id
  remarks?: string
}

export interface BillItem {
  id: string
  /** "L" road, "W" sea, "T" railway, "R" inland river, "S" a service; tells which fields are filled. */
  businessType?: string
  cargoName?: string
  accountNameParta?: string
  accountNamePartb?: string
  ioFlag?: string
  tradeType?: string
  waybillNo?: string
  waybillDesc?: string
  truckno?: string
  receiveTime?: string
  HBoxInfo?: string
  SBoxInfo?: string
  vessel?: string
  voyage?: string
  blno?: string
  businessNo?: string
  ctntrans?: string
  scheduleDate?: string
}

type Filter = Paged<{ billType: string, buyerAccountName?: string }>
type ItemFilter = Paged<{ id: Id, buyerAccountName?: string }>

const getItems = GET('/settlement/billDetailInfo/getDetailInfoByBillId/{id}', query<ItemFilter>(), pageOf<BillItem>())

export default {
  upPage: GET('/settlement/billMainInfo/upPage', query<Filter>(), pageOf<Bill>()),
  downPage: GET('/settlement/billMainInfo/downPage', query<Filter>(), pageOf<Bill>()),
  getById: GET('/settlement/billMainInfo/{id}', answer<Bill>()),
  /** The gateway wants the bill's id in the path and in the query. */
  getDetailInfoByBillId: (filter: ItemFilter) => getItems(filter.id, filter),
}
