import type { AnyRecord } from './answers'
import type { Id, Paged } from './endpoint'
import { anyList, anyPage, anyRecord } from './answers'
import { body, GET, POST, PUT, query } from './endpoint'

/** The driver's side of road waybills. */
export default {
  getDriverWaybill: GET('/order/waybillLand/getDriverWaybill', query<Paged<{ waybillStatus?: Id, truckno?: string, waybillNo?: string }>>(), anyPage),
  acceptWaybill: POST('/order/waybillLand/accept', body<{ waybillNo: Id, driver: string, tel: string, truckno: string }>()),
  deliverWaybill: POST('/order/waybillLand/deliver', body<AnyRecord>()),
  competedWaybill: POST('/order/waybillLand/competed', body<AnyRecord>()),
}

export { getShipownerWaybill, getWaybillLandDetail, getWaybillWaterDetail as getWaybillSeaDetail } from './order'
export const getDriverWaybillLandDetail = GET('/order/waybillLand/getDriverWaybillDetail/{waybillNo}', anyRecord)
export const getWaybillRialWayDetail = GET('/order/waybillRailway/getWaybillRialWayDetail/{waybillNo}', anyRecord)
export const getWaybillCargo = GET('/order/waybillCargo/{waybillNo}', anyList)
export const getWaybillPrice = GET('/order/waybillPrice/getWaybillPrice/{waybillNo}', anyList)
export const getLandFileInfo = GET('/order/waybillAttachment/list', query<{ waybillNo: Id }>(), anyList)
export const getLandLogList = GET('/order/waybillLog/list', query<{ waybillNo: Id }>(), anyList)
/** "3" approves, "2" rejects and needs a remark. */
export const waybillAudit = PUT('/order/waybillMain/waybillAudit', body<{ waybillId: Id, checkStatus: '3', remark?: string } | { waybillId: Id, checkStatus: '2', remark: string }>())

export const waterageDeliver = POST('/order/waybillWaterage/deliver', body<AnyRecord>())
export const waterageCompeted = POST('/order/waybillWaterage/competed', body<AnyRecord>())
export const acceptWaterOrder = POST('/order/waybillWaterage/accept', body<AnyRecord>())
