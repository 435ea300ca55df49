import type { AnyRecord } from './answers'
import type { Id, Page, Paged } from './endpoint'
import { anyPage, anyRecord } from './answers'
import { answer, body, GET, POST, PUT, query } from './endpoint'

/** Party A issues a work order, party B carries it out. */

export interface WorkOrderFilter {
  orderId?: Id
  workOrderId?: Id
  businessType?: string
  cargoType?: string
  status?: Id
  endStatus?: Id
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

export interface DispatchVehicle {
  /** The plate. */
  vehicle: string
  createAccountName: string
  carNumberColor: string
}

export default {
  /** `id` is the text of the scanned code; the answer is the driver's new waybill, if there is one. */
  workOrderDispatchAgree: POST('/order/workOrderDispatch/agree', body<{ id: string, waybillLand: { driverUserId: Id, driver: string, tel: string } }>(), answer<AnyRecord | null>()),
}

export const getWorkOrderA = GET('/order/workOrder/getWorkOrderPartA', query<Paged<WorkOrderFilter>>(), anyPage)
export const getWorkOrder = getWorkOrderA
export const getWorkOrderB = GET('/order/workOrder/getWorkOrderPartB', query<Paged<WorkOrderFilter>>(), anyPage)
export const getWorkOrderPartAById = GET('/order/workOrder/getWorkOrderPartAById/{id}', anyRecord)
export const getWorkOrderByIdPartB = GET('/order/workOrder/getWorkOrderByIdPartB/{id}', anyRecord)
export const getWorkOrderCargo = GET('/order/workOrderCargo/{id}', answer<WorkOrderCargo>())
export const getPayWorkOrderPrice = GET('/order/workOrderPrice/getPayWorkOrderPrice', query('workOrderId'), answer<WorkOrderPrice[]>())

/** Party B takes the work orders with these ids. */
export const updateWorkOrder12 = PUT('/order/workOrder/updateWorkOrderStatus12', body<Id[]>())
export const cancel = PUT('/order/workOrder/cancel', query('workOrderId'))
export const examineSuccess = PUT('/order/workOrder/examineSuccess', query('workOrderId', 'endStatusRemark'))
export const examineFail = PUT('/order/workOrder/examineFail', query('workOrderId', 'endStatusRemark'))

export const addDriverWaybill = POST('/order/waybillLand/addDriverWaybill', body<AnyRecord>())
export const workOrderWaybillPartA = GET('/order/waybillMain/workOrderWaybillPartA', query<Paged<{ businessType?: string, workOrderId: Id }>>(), anyPage)
export const getDriversByAccountId = GET('/industry/driverManagement/getDriversByAccountId', query<Paged>(), answer<Page<DispatchDriver>>())
export const getVehiclePage = GET('/industry/vehicle/page', query<Paged>(), answer<Page<DispatchVehicle>>())
export const getEstimatedPriceWaybill = POST('/order/estimatedPrice/waybill', query())
export { getAmountB } from './order'
