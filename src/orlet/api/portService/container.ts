import type { Id, Paged } from '../endpoint'
import type { Entrust, EntrustAppointment, EntrustFilter } from './entrust'
import { reading, readList, readText } from '../answers'
import { answer, body, DELETE, GET, listOf, pageOf, POST, query } from '../endpoint'

/** One thing that a truck does at a terminal: picks up or brings in one or two boxes. */
export interface Operation {
  /** Picks up a full ("01") or an empty box ("02"), brings in a full ("03") or an empty one ("04"). */
  zyType?: string
  entrustNo?: string
  verCode?: string
  billno?: string
  ctnNum: number
  ctnNo1: string
  ctnType1?: string
  /** Kilograms. */
  ctnWeight1?: Id
  ctnTrade1?: string
  markFoodBox?: string
  ctnNo2: string
  ctnType2?: string
  ctnWeight2?: Id
  ctnTrade2?: string
  ctnOwn2?: string
  /** The loading fee in yuan. */
  amount?: Id
}

export interface ContainerBooking {
  zyplace: string
  glyhType: string | null
  glyhCountry: string | null
  vehicleId?: Id
  vehicle: string
  plateColorCode: string
  plateColorName: string
  axleNum: Id | null
  contacts: string
  contactPhone: string
  /** Where the cargo comes from. */
  startAddress?: string
  applySource: string
  appointContainerDetails: Partial<Operation>[]
}

/** A box of an appointment. */
export interface AppointedBox {
  id: Id
  zyType: string
  entrustNo?: string
  /** Of the entrust. */
  verCode?: string
  billno?: string
  billNo?: string
  ctnNo?: string
  ctnType?: string
  ctnWeight?: Id
  ctnTrade?: string
  ctnOwn?: string
  markFoodBox?: string
  zyplace?: string
  amount?: Id
  receipt?: string
  vessel?: string
  voyage?: string
}

/** What the terminal's gate noted of a box. */
export interface GateRecord {
  id: Id
  /** In "I", out "O". */
  inOutCyId: string
  billNo?: string
  contractNo?: string
  cntr?: string
  sealNo?: string
  cntrSizCod?: string
  cntrTypCod?: string
  /** "E" for an empty box. */
  efid?: string
  /** "I" for an import. */
  ieid?: string
  inOutCyTim?: string
}

/** All money in yuan. */
export interface AppointmentOrder {
  id: Id
  orderNo: string
  payPrice: Id
  orderStatus: string
  refundPrice?: Id
  refundStatus?: Id
  createUserName: string
  orderFrom: string
  createTime: string
  payTime?: string
  endTime?: string
}

export interface AppointmentRefund {
  id: Id
  refundRecordId?: string
  refundPrice: Id
  businessStatus: Id
  refundStatus: Id
  applyUserName?: string
  applyTime?: string
  auditTime?: string
  auditRemark?: string
  refundTime?: string
}

/** An appointment as lists show it. */
export interface ContainerAppointment {
  id: string
  appointNo: string
  vehicleId?: Id
  /** The plate. */
  vehicle: string
  plateColorCode: string
  plateColorName: string
  contacts: string
  contactPhone: string
  status: string
  zyplace: string
  /** The operations in words. */
  zyTypeList: string
  /** Yuan. */
  amount?: Id
  /** "1" where the terminal still takes tare weights. */
  tzflag?: string
  /** "1" where it turns boxes. */
  tkflag?: string
  /** 0 none, 1 the port's, 2 that of the rail service. */
  glyhType?: Id | null
  createUserName: string
  createTime: string
}

export interface ContainerAppointmentDetail extends ContainerAppointment {
  glyhCountry?: string | null
  updateTime?: string
  /** "U" while it waits to be confirmed. */
  markConfirm?: string
  logVOList?: { status: string, createTime: string }[] | null
  detailVOList?: AppointedBox[] | null
  inoutVOList?: GateRecord[] | null
  orderMainVO?: AppointmentOrder | null
  orderRefundVOList?: AppointmentRefund[] | null
}

export interface AppointmentFilter {
  vehicle?: string
  zyplace?: string
  status?: string
  startTime?: string
  endTime?: string
  /** 1: only those with a discount on the motorway. */
  applyGkyh?: number
}

/** An operation that waits for the party that confirms it. */
export interface ConfirmableOperation {
  id: string
  appointId: Id
  detailId: Id
  vehicle: string
  plateColorCode: string
  status: string
  appointNo: string
  appointTime: string
  entrustNo?: string
  zyplace: string
  /** "U" waits, "C" is confirmed, "J" rejected. */
  markConfirm: string
}

/** The terminal's own record of a booking. */
export interface ContainerContract {
  billno: string
  contractno: string
  vessel: string
  voyage: string
  ctntype: string
  ctnowner: string
}

/** Where in the yard a truck finds its box. */
export interface GuideEntry {
  workTypeName: string
  unitNo: string
  unitOperatorCode: string
  unitSizeCode: string
  unitTypeCode: string
  orderNo: string
  unitPosition: string
  notes: string
  printTime: string
}

interface DoorTurning {
  zyplace: string
  appointId: Id
  unitNo: string
  truckPlateNo: string
  notes?: string
}

export interface TareWeights {
  orderno: string | null
  truckno: string | null
  zyplace: string | null
  orderuser: string | null
  /** Kilograms. */
  ctnInfos: { ctnno: string, ctntype: string, weight: Id }[]
}

export interface LoadingFeeQuery {
  entrustNo: string
  vessel: string
  voyage: string
  billno: string
  ctnnum: Id
  isfoodbox?: Id
  zyplace: string
}

/** What the motorway's gate saw of a truck. */
export interface GatePassage {
  glyhType: Id
  gateTime: string
  gateName: string
  container1: string
  container1Size: string
  container2: string
  container2Size: string
  truckPic: string
  container1Pic: string
  container2Pic: string
  tailTruckPic: string
}

interface RefundBox {
  No: string | null
  /** In 1, out 2. */
  StationType: number | null
  StationName: string | null
  StationId?: Id | null
  StationTime: string | null
  AppointNo: string | null
  BlNo: string | null
  /** Loaded 1, unloaded 2. */
  LoadType: number | null
  ForeignStation: string | null
  PortStation: string | null
  WharfName: string | null
  WharfId?: Id | null
  Vessel?: string | null
  Voyage?: string | null
  /** 0 waits, 1 approved, -1 rejected. */
  StationAudit?: number
  WharfAudit?: number
}

/** A claim for the toll of a truck with one or two boxes: `c1No`, `c2No` … */
export type RefundApplication = { [Key in keyof RefundBox as `c1${Key}` | `c2${Key}`]: RefundBox[Key] } & {
  id?: Id
  vehicleId?: Id
  vehicle: string | null
  plateColorCode: string | null
  plateColorName: string | null
  contacts: string | null
  contactPhone: string | null
  appointTime: string | null
  entryStation: string | null
  exitStation: string | null
  /** Yuan, as typed. */
  deductAmountNum: string | null
  deductAmountWords?: string
  /** The port's 1, that of the rail service 2. */
  glyhType: Id | null
  appointNo: string | null
  appointId: Id | null
  createAccountName?: string
  createTime?: string
}

export interface RefundResult {
  id: string
  vehicle: string
  plateColorCode: string
  ctn1No: string
  ctn2No: string
  deductAmt: Id
  transAmt: Id
  refundAmt: Id | null
  preferentialType: Id
  exitTime: string
  cardNo: string
  entryStation: string
  exitStation: string
  remark: string
}

export const getContainerPage = GET('/harbor/appoint/container/page', query<Paged<AppointmentFilter>>(), pageOf<ContainerAppointment>())
export const getContainer = GET('/harbor/appoint/container/{id}', answer<ContainerAppointmentDetail>())
/** The answer names the orders that must be paid, if any. */
export const addContainer = POST('/harbor/appoint/container', body<ContainerBooking>(), answer<{ orderNoList?: string[] } | null>())
export const delContainer = DELETE('/harbor/appoint/container/{id}')

export const getContainerConfirmPage = GET('/harbor/appoint/container/confirm/page', query<Paged<AppointmentFilter & { confirmState?: string }>>(), pageOf<ConfirmableOperation>())
export const confirmContainer = POST('/harbor/appoint/container/confirm', query<{ appointId: Id, detailId: Id }>())
export const rejectContainer = POST('/harbor/appoint/container/reject', query<{ appointId: Id, detailId: Id, reason: string }>())

export const getZyGuide = GET('/harbor/appoint/container/getZyGuide', query('appointNo', 'vehicle'), listOf<GuideEntry>())
export const obtainOrderCtno = GET('/harbor/appoint/container/obtainOrderCtno', query('appointId'), listOf<{ ctnNo: string, ctnType: string }>())
export const recordCtnWeight = POST('/harbor/appoint/container/recordCtnWeight', body<TareWeights>())
export const unitTurningQuery = reading(GET('/harbor/appoint/container/unitTurningQuery', query('appointId'), answer<string>()), text => readList(text))
/** Turns the box's door to the front ("F") or the back ("A"). */
export const unitTurningApply = POST('/harbor/appoint/container/unitTurningApply', body<DoorTurning & { targetDirection: 'F' | 'A' }>())
export const unitTurningCancel = POST('/harbor/appoint/container/unitTurningCancel', body<DoorTurning>())

/** Codes of the work places that take containers. */
export const getContainerHistoryPlace = GET('/harbor/appoint/container/getAppointPlace', query(), listOf<string>())
/** Some of the numbers may be empty. */
export const getAppointEntrustNo = GET('/harbor/appoint/container/getAppointEntrustNo', query<{ zyPlace: string }>(), listOf<string>())
/** `contractno` is the entrust number. */
export const getCabinOrderInfo = reading(
  GET('/harbor/appoint/container/getCabinOrderInfo', query<{ zyplace: string, ctnNo1?: string, ctnNo2?: string }>(), answer<string | null>()),
  text => readText<Partial<ContainerContract>>(text),
)
const readContract = (data: { data?: string } | null) => readText<ContainerContract>(data?.data)
export const queryContractInfo = reading(GET('/harbor/appoint/container/queryContractInfo', query<{ entrustNo: string, zyplace: string }>(), answer<{ data?: string } | null>()), readContract)
export const queryContractInfo2 = reading(GET('/harbor/appoint/container/queryContractInfo2', query<{ billno: string, zyplace: string }>(), answer<{ data?: string } | null>()), readContract)
/** Yuan. */
export const appointCharging = GET('/harbor/appoint/container/appointCharging', query<LoadingFeeQuery>(), answer<Id>())

export const getContainerEntrustPage = GET('/harbor/appoint/container/getEntrustPage', query<Paged<EntrustFilter>>(), pageOf<Entrust>())
export const getContainerEntrustDetailPage = GET('/harbor/appoint/container/getEntrustDetailPage', query<Paged<{ entrustNo: string, palletId?: Id }>>(), pageOf<EntrustAppointment>())

/** Refunds of the motorway's discount for container trucks. */
export const getHighWayPage = GET('/harbor/appoint/glyhRefundApply/page', query<Paged<{ vehicle?: string }>>(), pageOf<RefundApplication>())
export const getHighWay = GET('/harbor/appoint/glyhRefundApply/{id}', answer<RefundApplication>())
export const addHighWay = POST('/harbor/appoint/glyhRefundApply', body<RefundApplication>())
export const getHighWayResultPage = GET('/harbor/appoint/glyhRefundApplyResult/page', query<Paged<{ vehicle?: string, ctnNo?: string }>>(), pageOf<RefundResult>())
/** The way in is "1", the way out "2". */
export const getGlyhInfo = GET('/harbor/appoint/glyhRefundApply/getGlyhInfo', query('appointNo', 'inOut'), answer<GatePassage | null>())
