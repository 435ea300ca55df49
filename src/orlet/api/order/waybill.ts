import type { Amount } from '../../helper/money'
import type { Id, Paged } from '../endpoint'
import type { Waybill, WaybillFilter } from '../waybill'
import { anyRecord } from '../answers'
import { answer, GET, listOf, pageOf, query } from '../endpoint'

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

// Waybills
export const baseWaybill = GET('/order/waybillMain/baseWaybillPartA', query<Paged<LineWaybillQuery>>(), pageOf<OrderWaybill>())
export const baseWaybillB = GET('/order/waybillMain/baseWaybillPartB', query<Paged<LineWaybillQuery>>(), pageOf<OrderWaybill>())
export const subOrderWaybillPartA = GET('/order/waybillMain/subOrderWaybillPartA', query<Paged<LineWaybillQuery>>(), pageOf<OrderWaybill>())
export const WaybillDetail = GET('/order/waybillMain/detail', query(), anyRecord)
/** What of a work order is on no waybill yet. */
export const getAmountB = GET('/order/waybillMain/getWaybillLeaveAmount/{workOrderId}', answer<number>())
export const getWaybillLand = GET('/order/waybillLand/pagePartA', query<Paged<WaybillFilter>>(), pageOf<Waybill>())
export const waybillRailway = GET('/order/waybillRailway/pagePartA', query<Paged<WaybillFilter>>(), pageOf<Waybill>())
export const getSeaPagePartA = GET('/order/waybillWaterage/oceanPagePartA', query<Paged<WaybillFilter>>(), pageOf<Waybill>())
export const getRiverPagePartA = GET('/order/waybillWaterage/riverPagePartA', query<Paged<WaybillFilter>>(), pageOf<Waybill>())
export const getShipownerWaybill = GET('/order/waybillWaterage/getShipownerWaybill', query<Paged<WaybillFilter>>(), pageOf<Waybill>())
export const getWaybillLandDetail = GET('/order/waybillLand/getWaybillLandDetail/{waybillNo}', answer<Waybill>())
export const getWaybillLandDetailByTransportId = GET('/order/waybillLand/getWaybillLandDetailByTransportId/{id}', anyRecord)
export const getWaybillWaterDetail = GET('/order/waybillWaterage/getWaybillWaterDetail/{waybillNo}', answer<Waybill>())
export const getWaybillServicePartA = GET('/order/waybillService/getWaybillServicePartA/{orderId}', listOf<ServiceBill>())
export const getWaybillServicePartB = GET('/order/waybillService/getWaybillServicePartB/{orderId}', listOf<ServiceBill>())
