import type { Id, Page } from './endpoint'
import { anyPage, anyRecord } from './answers'
import { answer, body, DELETE, GET, POST, PUT, query } from './endpoint'

interface AcceptedOrder {
  orderId: Id
  /** Prices of a frame-container order, as JSON text. */
  rackPrice?: string | null
}

/** An order that a waybill can be entered for. */
export interface WaybillOrder {
  id: Id
  orderId: Id
  uniqueCode: string
  waybillNo: string
  blno: string
  startName: string
  endName: string
  startEntrust: string
  endEntrust: string
}

export interface CargoLine {
  /** Becomes the `orderCargoId` of a waybill. */
  id: Id
  ctnType: string
  ctnNum: number
  ctnOwner: string
}

interface QrCodeForm {
  orderId: Id
  orderShortHaulId: Id
  effectiveDate: string
  expiringDate: string
  ctnNum: number
  remark: string
}

/** These lists page with `page` where others have `current`. */
interface QrCodeQuery {
  orderId: Id
  orderShortHaulId: Id
  page: number
  size: number
}

interface Boxes {
  ctnNum: number
  ctnNo1: string
  weight1: string | number
  ctnNo2?: string
  weight2?: string | number
}

interface TakenLoad extends Boxes {
  orderId: Id
  /** Of the QR code. */
  id: Id
  orderShortHaulId: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
  orderCargoId: Id
}

interface CompletedWaybill extends Boxes {
  waybillNo: string
  receiveTime: string
}

/** One day and its number of trips. */
export interface DayTrips {
  id: Id
  endTime: string
  round: number
}

export interface TransferWaybill {
  waybillNo: string
  ctnNo: string
  ctnType: string
  gateInTime: string
  gateOutTime: string
}

export interface DriverVehicle {
  vehicle: string
  plateColorCode: string
  plateColorName: string
  contacts: string
}

export interface FleetVehicle {
  id: Id
  vehicle: string
  plateColorCode: string
  status: number
  indate: string
  deadline: string
  createTime: string
  auditRemark: string
  stopRemark: string
}

/** A vehicle that can be added to the short-haul fleet. */
export interface FleetAccountVehicle {
  id: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
}

interface FleetVehicleForm {
  vehicleId: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
  fleetAccountId: Id
  fleetAccountName: string
  indate: string
  deadline: string
}

interface FleetVehicleSwitch {
  ids: Id[]
  /** 0 enables, -1 stops. */
  status: 0 | -1
  stopRemark?: string
}

// Orders
export const getShortHaulOrder = GET('/order/orderShortHaul/getPage', query(), anyPage)
export const getShortHaulOrderDetail = GET('/order/orderShortHaul/getInfoByOrderId', query('orderId'), anyRecord)
export const acceptOrder = PUT('/order/orderShortHaul/accept', body<AcceptedOrder[]>())
export const rejectOrder = PUT('/order/orderShortHaul/reject', body<Id[]>())
export const delShortHaulOrder = DELETE('/order/orderShortHaul/delete', body<Id[]>())
export const getOrderListByWaybillNoAndBillNo = GET('/order/orderShortHaul/getOrderInfoByUniqueCode', query(), answer<WaybillOrder[]>())
export const getGoodsInfoByUniqueCode = GET('/order/orderShortHaul/getOrderCargoByUniqueCode', query('uniqueCode'), answer<CargoLine[]>())

// Dispatch QR codes
export const generateQrCode = POST('/order/orderShortHaulDispatch/insert', body<QrCodeForm>())
export const getQrCodeList = GET('/order/orderShortHaulDispatch/getPage', query<QrCodeQuery>(), anyPage)
export const updateQrCodeStatus = PUT('/order/orderShortHaulDispatch/switchStatus/{id}')
export const deleteQrCode = DELETE('/order/orderShortHaulDispatch', body<Id[]>())
export const takeOrder = POST('/order/orderShortHaulDispatch/agree', body<TakenLoad>())

// The driver's waybills
export const getWaybillPage = GET('/order/orderShortHaulDispatch/driver/getWaybill', query(), anyPage)
export const startWaybill = POST('/order/orderShortHaulDispatch/start', query('waybillNo'))
export const completeWaybill = POST('/order/orderShortHaulDispatch/complete', body<CompletedWaybill>())
export const delWaybillToDriver = DELETE('/order/waybillMain/driver/deleteShortHaulByWaybillNo', body<string[]>())
export const entryWaybillToDriver = POST('/order/waybillLand/manualEnterShortHaulToDriver', body())
export const getShortHaulStatisticsToDriver = GET('/order/waybillMain/getShortStatisticToDriver', query(), answer<Page<DayTrips>>())

// The fleet's waybills
export const getWaybillDetailPage = GET('/order/waybillMain/driver/transport/getPage', query(), anyPage)
export const entryWaybill = POST('/order/waybillLand/manualEnterShortHaul', body())
export const delWaybillToFleet = DELETE('/order/waybillMain/user/deleteShortHaulByWaybillNo', body<string[]>())
export const getWaybillInfoByCarNoAndBillNo = GET('/order/waybillShortHaulTransfer/getByVehicleAndEntrust', query('vehicle', 'startEntrust', 'endEntrust'), answer<TransferWaybill[]>())
export const getShortHaulStatistics = GET('/order/waybillMain/getShortStatistic', query(), answer<Page<DayTrips>>())

// Vehicles
export const getMyVehicle = GET('/industry/vehicleInfo/sort/getListToDriver', answer<DriverVehicle[]>())
export const getVehiclePageToFleet = GET('/industry/vehicleShortHaul/fleet/page', query(), answer<Page<FleetVehicle>>())
export const getVehicleListToFleet = GET('/industry/vehicleInfo/sort/getListToFleet', query('fleetAccountId'), answer<FleetAccountVehicle[]>())
export const addVehicleToFleet = POST('/industry/vehicleShortHaul/fleet/insert', body<FleetVehicleForm>())
export const delVehiclesToFleet = DELETE('/industry/vehicleShortHaul/fleet/delete', body<Id[]>())
export const updateVehicleStatusToFleet = POST('/industry/vehicleShortHaul/fleet/enableOrDisable', body<FleetVehicleSwitch>())
/** No data when the truck belongs to no fleet. */
export const getVehicleByCarNoAndCarColor = GET('/industry/vehicleShortHaul/getFleet', query('vehicle', 'colorCode'), answer<{ fleetAccountId: Id, fleetAccountName: string } | null>())
