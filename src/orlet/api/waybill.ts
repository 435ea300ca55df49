import type { Amount } from '../helper/money'
import type { AnyRecord } from './answers'
import type { Id, Paged } from './endpoint'
import { answer, body, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

/** Weights are tonnes; they go out as they were typed. */
export interface WaybillCargo {
  id?: Id
  goodName?: string
  ctnType?: string
  /** Number and owner of the container. */
  ctnno?: string
  ctnowner?: string
  seal?: string
  amount?: Id
  packName?: string
  loadingWeight?: Id
  unloadingWeight?: Id
  weight?: Id
}

export interface WaybillPrice {
  id?: Id
  feeCategoryName?: string
  feeName: string
  /** Fen. */
  unitPrice: Amount
  price?: Amount
  currencyName: string
  unitName: string
}

/** What a waybill is sent with; the gateway adds the rest. */
export interface ProofAttachment {
  waybillNo: Id
  attachmentName: string
  /** Stored path. */
  attachmentUrl: string
}

export interface WaybillAttachment extends ProofAttachment {
  id: Id
  createAccountName: string
}

export interface WaybillLog {
  logName: string
  updateTime: string
  updateAccountName: string
  remark: string
}

/** The ship's journey, on waybills of the sea and the rivers. */
export interface Voyage {
  vessel: string
  voyage: string
  /** Bill of lading. */
  blno: string
  shipDate: string
  bookingNo: string
  businessNo: string
  /** Transport terms. */
  ctntrans: string
}

/** One transport of a work order. Party A issued the order, party B carries it. */
export interface Waybill extends Partial<Voyage> {
  waybillId: Id
  waybillNo: Id
  waybillType?: string
  workOrderId: Id
  businessType?: string
  /** 1 dispatched, 2 accepted, 3 in transport, 5 completed. */
  waybillStatus: Id
  /** The issuer's audit: 0 not submitted, 1 waits for it, 2 rejected, 3 passed. */
  checkStatus: Id
  /** Why it was rejected. */
  checkRemark?: string
  /** "0": not yet handed on to the port's systems. */
  syncFlag?: string
  /** 1: the carrier's own transport, which has no prices. */
  selfSupport?: Id
  /** "C" containers, anything else bulk. */
  cargoType: string
  accountNameParta: string
  accountNamePartb: string
  startCountryCode?: string
  startCountryName: string
  startAreaName: string
  startAddress?: string
  endCountryCode?: string
  endCountryName: string
  endAreaName: string
  endAddress?: string
  driver?: string
  truckno?: string
  tel?: string
  sendName: string
  sendMobile: string
  receiveName: string
  receiveMobile: string
  sendTime?: string
  receiveTime?: string
  remark?: string
  totalWeight?: Id
  ctnNum?: Id
  /** Fen. */
  totalPrice?: Amount
  currencyCode?: string
  currencyName?: string
  waybillCargoList?: WaybillCargo[]
  workOrderPriceList?: WaybillPrice[]
  attachmentList?: ProofAttachment[]
}

export interface WaybillFilter {
  waybillStatus?: Id
  checkStatus?: Id
  truckno?: string
  waybillId?: string
}

/** The driver's side of road waybills. */
export default {
  getDriverWaybill: GET('/order/waybillLand/getDriverWaybill', query<Paged<{ waybillStatus?: Id, truckno?: string, waybillNo?: string }>>(), pageOf<Waybill>()),
  acceptWaybill: POST('/order/waybillLand/accept', body<{ waybillNo: Id, driver: string, tel: string, truckno: string }>()),
  deliverWaybill: POST('/order/waybillLand/deliver', body<Waybill>()),
  competedWaybill: POST('/order/waybillLand/competed', body<Waybill>()),
}

export { getShipownerWaybill, getWaybillLandDetail, getWaybillWaterDetail as getWaybillSeaDetail } from './order'
export const getDriverWaybillLandDetail = GET('/order/waybillLand/getDriverWaybillDetail/{waybillNo}', answer<Waybill>())
export const getWaybillRialWayDetail = GET('/order/waybillRailway/getWaybillRialWayDetail/{waybillNo}', answer<Waybill>())
export const getWaybillCargo = GET('/order/waybillCargo/{waybillNo}', listOf<WaybillCargo>())
export const getWaybillPrice = GET('/order/waybillPrice/getWaybillPrice/{waybillNo}', listOf<WaybillPrice>())
export const getLandFileInfo = GET('/order/waybillAttachment/list', query<{ waybillNo: Id }>(), listOf<WaybillAttachment>())
export const getLandLogList = GET('/order/waybillLog/list', query<{ waybillNo: Id }>(), listOf<WaybillLog>())
/** "3" approves, "2" rejects and needs a remark. */
export const waybillAudit = PUT('/order/waybillMain/waybillAudit', body<{ waybillId: Id, checkStatus: '3', remark?: string } | { waybillId: Id, checkStatus: '2', remark: string }>())

export const waterageDeliver = POST('/order/waybillWaterage/deliver', body<Waybill>())
export const waterageCompeted = POST('/order/waybillWaterage/competed', body<Waybill>())
export const acceptWaterOrder = POST('/order/waybillWaterage/accept', body<AnyRecord>())
