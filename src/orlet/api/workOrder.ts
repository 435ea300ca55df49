import type { Amount } from '../helper/money'
import type { Id, Paged } from './endpoint'
import type { Waybill } from './waybill'
import { answer, body, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

/** Party A issues a work order, party B carries it out. */

export interface WorkOrderFilter {
  orderId?: Id
  workOrderId?: Id
  businessType?: string
  cargoType?: string
  status?: Id
  endStatus?: Id
}

/** What lists and details read of a work order. */
export interface WorkOrder {
  id: string
  orderId: string
  createTime?: string
  /** 1 waits for the carrier, 2 accepted, 3 in transport, 4 carried, 5 closed, -1 refused, -2 cancelled. */
  status: number
  /** The carrier's application to complete it: 0 none, 1 applied, 2 approved, 3 rejected. */
  endStatus: number
  endStatusRemark?: string
  /** Transport mode: L road, T rail, W sea, R river. */
  businessType: string
  /** "C" containers, anything else bulk. */
  cargoType: string
  belongAccountName: string
  startCountryCode: string
  startCountryName: string
  startAreaName: string
  startAddress: string
  endCountryCode: string
  endCountryName: string
  endAreaName: string
  endAddress: string
  /** Ports. */
  startName?: string
  endName?: string
  sendName: string
  sendMobile: string
  receiveName: string
  receiveMobile: string
  /** `unitPrice` is fen per box; "E" is an empty one. */
  priceList?: { unitPrice: Amount, cargo: { ctnType: string, emptyFull: string, amount: Id } }[]
  workOrderWaterageList?: { vessel: string, voyage: string }[]
}

/** Its details name both parties. */
export interface ReviewedWorkOrder extends WorkOrder {
  createAccountId: string
  createAccountName: string
  belongAccountId: string
}

export interface WorkOrderCargo {
  ctnType: string
  ctnNum: number
  amount: number
  packName: string
  goodName: string
}

export interface WorkOrderPrice {
  id: string
  feeName: string
  unitName: string
  currencyName: string
  /** Fen. */
  unitPrice: number
}

export interface DispatchDriver {
  driver: string
  tel: string
  driverUserId: Id
  idNumber: string
}

/** Makes a road waybill of a work order. What was not asked for is left out. */
export interface NewRoadWaybill {
  workOrderId: Id
  ctnNum?: number
  totalWeight?: Id
  remark?: string
  waybillLand: DispatchDriver & { truckno?: string }
}

export interface DispatchVehicle {
  /** The plate. */
  vehicle: string
  createAccountName: string
  carNumberColor: string
}

export default {
  /** `id` is the text of the scanned code; the answer is the driver's new waybill, if there is one. */
  workOrderDispatchAgree: POST('/order/workOrderDispatch/agree', body<{ id: string, waybillLand: { driverUserId: Id, driver: string, tel: string } }>(), answer<Waybill | null>()),
}

export const getWorkOrderA = GET('/order/workOrder/getWorkOrderPartA', query<Paged<WorkOrderFilter>>(), pageOf<WorkOrder>())
export const getWorkOrder = getWorkOrderA
export const getWorkOrderB = GET('/order/workOrder/getWorkOrderPartB', query<Paged<WorkOrderFilter>>(), pageOf<WorkOrder>())
export const getWorkOrderPartAById = GET('/order/workOrder/getWorkOrderPartAById/{id}', answer<ReviewedWorkOrder>())
export const getWorkOrderByIdPartB = GET('/order/workOrder/getWorkOrderByIdPartB/{id}', answer<ReviewedWorkOrder>())
export const getWorkOrderCargo = GET('/order/workOrderCargo/{id}', answer<WorkOrderCargo>())
export const getPayWorkOrderPrice = GET('/order/workOrderPrice/getPayWorkOrderPrice', query('workOrderId'), listOf<WorkOrderPrice>())

/** Party B takes the work orders with these ids. */
export const updateWorkOrder12 = PUT('/order/workOrder/updateWorkOrderStatus12', body<Id[]>())
export const cancel = PUT('/order/workOrder/cancel', query('workOrderId'))
export const examineSuccess = PUT('/order/workOrder/examineSuccess', query('workOrderId', 'endStatusRemark'))
export const examineFail = PUT('/order/workOrder/examineFail', query('workOrderId', 'endStatusRemark'))

export const addDriverWaybill = POST('/order/waybillLand/addDriverWaybill', body<NewRoadWaybill>())
export const workOrderWaybillPartA = GET('/order/waybillMain/workOrderWaybillPartA', query<Paged<{ businessType?: string, workOrderId: Id }>>(), pageOf<Waybill>())
export const getDriversByAccountId = GET('/industry/driverManagement/getDriversByAccountId', query<Paged>(), pageOf<DispatchDriver>())
export const getVehiclePage = GET('/industry/vehicle/page', query<Paged>(), pageOf<DispatchVehicle>())
export const getEstimatedPriceWaybill = POST('/order/estimatedPrice/waybill', query())
export { getAmountB } from './order'
