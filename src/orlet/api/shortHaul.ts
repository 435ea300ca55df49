import type { Id, Paged } from './endpoint'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

/** Boxes that move between two places of the port. */
interface ShortHaulOrderBase {
  /** Of the record. */
  id: Id
  orderId: Id
  /** "0" waits to be accepted, "1" accepted, "2" on the way, "3" done, "-1" deleted, "-2" refused. */
  status: string
  /** Empty "E" or full "F". */
  isLoaded?: string
  /** "1": frame containers, whose prices are agreed with the acceptance. */
  rackFlag?: string | number
  startName?: string
  endName?: string
  vessel?: string
  voyage?: string
  blno?: string
  createTime?: string
}

export interface ShortHaulOrder extends ShortHaulOrderBase {
  startEntrust?: string
  endEntrust?: string
  uniqueCode?: string
  createAccountName?: string
}

export interface ShortHaulOrderDetail extends ShortHaulOrderBase {
  updateTime?: string
  orderShortType?: string | number
  businessType?: string
  cargoType?: string
  startTime?: string
  endTime?: string
  createUserName?: string
  remark?: string
  orderCargos?: (CargoLine & { ctnList?: { ctnno: string, seal?: string }[] })[]
  attachmentUrl?: string
  attachmentName?: string
}

type Price = number | null
/** In yuan. What the fleets of each level get is JSON text. */
export interface FramePrices {
  smallTake: Price
  doubleSmallTake: Price
  bigTake: Price
  smallPay: string | null
  doubleSmallPay: string | null
  bigPay: string | null
}

interface AcceptedOrder {
  orderId: Id
  rackPrice?: FramePrices
}

export interface OrderFilter {
  entrust: string
  blno: string
  uniqueCode: string
  status: string
  vessel: string
  voyage: string
  orderShortType: number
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

/** Drivers take an order by such a code. */
export interface DispatchCode extends Omit<QrCodeForm, 'orderId' | 'orderShortHaulId'> {
  id: Id
  /** 0 in force, 1 switched off. */
  status: number
  createTime: string
}

/** These lists page with `page` where others have `current`. */
interface QrCodeQuery {
  orderId: Id
  orderShortHaulId: Id
  page: number
  size: number
}

interface Boxes<Weight> {
  ctnNum: number
  ctnNo1: string
  weight1: Weight
  ctnNo2: string
  weight2: Weight
}

export interface TakenLoad extends Boxes<string> {
  orderId: Id
  /** Of the QR code. */
  id: Id
  orderShortHaulId: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
  orderCargoId: Id
}

export interface CompletedWaybill extends Boxes<number | null> {
  waybillNo: string
  receiveTime: string
}

interface WaybillBase {
  waybillNo: string
  /** "1" to be taken on, "2" to begin, "3" on the way, "5" done, "0" cancelled. */
  waybillStatus: string
  /** "0" not handed in for review, "1" under review, "2" refused, "3" passed. */
  checkStatus: string
  truckColorCode: string
  startName?: string
  endName?: string
  blno?: string
  startEntrust?: string
  endEntrust?: string
  ctnType?: string
  uniqueCode?: string
}

/** As drivers see it. */
export interface DriverWaybill extends WaybillBase {
  vehicle: string
  orderShortType?: string | number
  startCode: string
  endCode: string
  isLoaded: string
  ctnNum?: number
  ctnno1?: string
  weight1?: string
  ctnno2?: string
  weight2?: string
  ctnowner?: string
  addTime?: string
}

/** As fleets see it. */
export interface FleetWaybill extends WaybillBase {
  truckno: string
  vessel?: string
  voyage?: string
  ctnNo1?: string
  ctnNo2?: string
  /** Why the review refused it. */
  remark?: string
  completeTime?: string
}

interface Moments { startTime?: string, endTime?: string }
interface WaybillFilter extends Moments { entrust?: string, blno?: string, uniqueCode?: string }
/** Of the fleet's waybills, and of the trips that are counted. */
export interface TripFilter extends WaybillFilter { truckno?: string, ctnNo?: string }
export interface DriverFilter extends WaybillFilter { waybillNo?: string, vehicle?: string, orderShortType?: string }

/** Entered by hand. */
export interface EnteredWaybill extends Omit<WaybillOrder, 'id'> {
  orderShortHaulId: Id
  orderCargoId: Id
  ctnType: string
  ctnOwner: string
  vehicle: string
  plateColorCode: string
  plateColorName: string
  belongAccountId: Id | null
  belongAccountName: string
  ctnNo1: string
  /** Of the transfer that brought the box; none for one that was typed. */
  waybillNo1?: string | null
  weight1: number | null
  ctnNo2: string
  waybillNo2?: string | null
  weight2: number | null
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
  /** 0 in force, -1 stopped, -2 deleted, -3 under review, -4 refused. */
  status: number
  /** "L" for good, "S" until the deadline. */
  indate: string
  deadline?: string
  createTime?: string
  auditRemark?: string
  stopRemark?: string
}

/** A vehicle that can be added to the short-haul fleet. */
export interface FleetAccountVehicle {
  id: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
}

export interface FleetVehicleForm {
  vehicleId: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
  fleetAccountId?: Id
  fleetAccountName?: string
  indate: string
  /** Of a temporary one. */
  deadline: string | null
}

interface FleetVehicleSwitch {
  ids: Id[]
  /** 0 enables, -1 stops. */
  status: 0 | -1
  stopRemark?: string
}

// Orders
export const getShortHaulOrder = GET('/order/orderShortHaul/getPage', query<Paged<OrderFilter>>(), pageOf<ShortHaulOrder>())
export const getShortHaulOrderDetail = GET('/order/orderShortHaul/getInfoByOrderId', query('orderId'), answer<ShortHaulOrderDetail | null>())
export const acceptOrder = PUT('/order/orderShortHaul/accept', body<AcceptedOrder[]>())
export const rejectOrder = PUT('/order/orderShortHaul/reject', body<Id[]>())
export const delShortHaulOrder = DELETE('/order/orderShortHaul/delete', body<Id[]>())
export const getOrderListByWaybillNoAndBillNo = GET('/order/orderShortHaul/getOrderInfoByUniqueCode', query(), listOf<WaybillOrder>())
export const getGoodsInfoByUniqueCode = GET('/order/orderShortHaul/getOrderCargoByUniqueCode', query('uniqueCode'), listOf<CargoLine>())

// Dispatch QR codes
export const generateQrCode = POST('/order/orderShortHaulDispatch/insert', body<QrCodeForm>())
export const getQrCodeList = GET('/order/orderShortHaulDispatch/getPage', query<QrCodeQuery>(), pageOf<DispatchCode>())
export const updateQrCodeStatus = PUT('/order/orderShortHaulDispatch/switchStatus/{id}')
export const deleteQrCode = DELETE('/order/orderShortHaulDispatch', body<Id[]>())
export const takeOrder = POST('/order/orderShortHaulDispatch/agree', body<TakenLoad>())

// The driver's waybills
export const getWaybillPage = GET('/order/orderShortHaulDispatch/driver/getWaybill', query<Paged<DriverFilter>>(), pageOf<DriverWaybill>())
export const startWaybill = POST('/order/orderShortHaulDispatch/start', query('waybillNo'))
export const completeWaybill = POST('/order/orderShortHaulDispatch/complete', body<CompletedWaybill>())
export const delWaybillToDriver = DELETE('/order/waybillMain/driver/deleteShortHaulByWaybillNo', body<string[]>())
export const entryWaybillToDriver = POST('/order/waybillLand/manualEnterShortHaulToDriver', body<EnteredWaybill>())
export const getShortHaulStatisticsToDriver = GET('/order/waybillMain/getShortStatisticToDriver', query<Paged<TripFilter>>(), pageOf<DayTrips>())

// The fleet's waybills
export const getWaybillDetailPage = GET('/order/waybillMain/driver/transport/getPage', query<Paged<TripFilter>>(), pageOf<FleetWaybill>())
export const entryWaybill = POST('/order/waybillLand/manualEnterShortHaul', body<EnteredWaybill>())
export const delWaybillToFleet = DELETE('/order/waybillMain/user/deleteShortHaulByWaybillNo', body<string[]>())
export const getWaybillInfoByCarNoAndBillNo = GET('/order/waybillShortHaulTransfer/getByVehicleAndEntrust', query('vehicle', 'startEntrust', 'endEntrust'), listOf<TransferWaybill>())
export const getShortHaulStatistics = GET('/order/waybillMain/getShortStatistic', query<Paged<TripFilter>>(), pageOf<DayTrips>())

// Vehicles
export const getMyVehicle = GET('/industry/vehicleInfo/sort/getListToDriver', listOf<DriverVehicle>())
export const getVehiclePageToFleet = GET('/industry/vehicleShortHaul/fleet/page', query<Paged<{ vehicle?: string }>>(), pageOf<FleetVehicle>())
export const getVehicleListToFleet = GET('/industry/vehicleInfo/sort/getListToFleet', query('fleetAccountId'), listOf<FleetAccountVehicle>())
export const addVehicleToFleet = POST('/industry/vehicleShortHaul/fleet/insert', body<FleetVehicleForm>())
export const delVehiclesToFleet = DELETE('/industry/vehicleShortHaul/fleet/delete', body<Id[]>())
export const updateVehicleStatusToFleet = POST('/industry/vehicleShortHaul/fleet/enableOrDisable', body<FleetVehicleSwitch>())
/** No data when the truck belongs to no fleet. */
export const getVehicleByCarNoAndCarColor = GET('/industry/vehicleShortHaul/getFleet', query('vehicle', 'colorCode'), answer<{ fleetAccountId: Id, fleetAccountName: string } | null>())
