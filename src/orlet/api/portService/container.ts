import type { AnyRecord } from '../answers'
import type { Id, Page, Paged } from '../endpoint'
import type { Entrust, EntrustAppointment, EntrustFilter } from './entrust'
import { anyPage, anyRecord, reading, readList, readText } from '../answers'
import { answer, body, DELETE, GET, POST, query } from '../endpoint'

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
  orderno: string
  truckno: string
  zyplace: string
  orderuser: string
  /** Kilograms. */
  ctnInfos: { ctnno: string, ctntype: string, weight: Id }[]
}

export interface LoadingFeeQuery {
  entrustNo: string
  vessel: string
  voyage: string
  billno: string
  ctnnum: Id
  isfoodbox: Id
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

export interface RefundResult {
  id: string
  vehicle: string
  plateColorCode: string
  ctn1No: string
  ctn2No: string
  deductAmt: Id
  transAmt: Id
  refundAmt: Id
  preferentialType: Id
  exitTime: string
  cardNo: string
  entryStation: string
  exitStation: string
  remark: string
}

export const getContainerPage = GET('/harbor/appoint/container/page', query(), anyPage)
export const getContainer = GET('/harbor/appoint/container/{id}', anyRecord)
/** The answer names the orders that must be paid, if any. */
export const addContainer = POST('/harbor/appoint/container', body<AnyRecord>(), answer<{ orderNoList?: string[] } | null>())
export const delContainer = DELETE('/harbor/appoint/container/{id}')

export const getContainerConfirmPage = GET('/harbor/appoint/container/confirm/page', query(), anyPage)
export const confirmContainer = POST('/harbor/appoint/container/confirm', query<{ appointId: Id, detailId: Id }>())
export const rejectContainer = POST('/harbor/appoint/container/reject', query<{ appointId: Id, detailId: Id, reason: string }>())

export const getZyGuide = GET('/harbor/appoint/container/getZyGuide', query('appointNo', 'vehicle'), answer<GuideEntry[]>())
export const obtainOrderCtno = GET('/harbor/appoint/container/obtainOrderCtno', query('appointId'), answer<{ ctnNo: string, ctnType: string }[]>())
export const recordCtnWeight = POST('/harbor/appoint/container/recordCtnWeight', body<TareWeights>())
export const unitTurningQuery = reading(GET('/harbor/appoint/container/unitTurningQuery', query('appointId'), answer<string>()), text => readList(text))
/** Turns the box's door to the front ("F") or the back ("A"). */
export const unitTurningApply = POST('/harbor/appoint/container/unitTurningApply', body<DoorTurning & { targetDirection: 'F' | 'A' }>())
export const unitTurningCancel = POST('/harbor/appoint/container/unitTurningCancel', body<DoorTurning>())

/** Codes of the work places that take containers. */
export const getContainerHistoryPlace = GET('/harbor/appoint/container/getAppointPlace', query(), answer<string[]>())
/** Some of the numbers may be empty. */
export const getAppointEntrustNo = GET('/harbor/appoint/container/getAppointEntrustNo', query<{ zyPlace: string }>(), answer<string[]>())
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

export const getContainerEntrustPage = GET('/harbor/appoint/container/getEntrustPage', query<Paged<EntrustFilter>>(), answer<Page<Entrust>>())
export const getContainerEntrustDetailPage = GET('/harbor/appoint/container/getEntrustDetailPage', query<Paged<{ entrustNo: string, palletId?: Id }>>(), answer<Page<EntrustAppointment>>())

/** Refunds of the motorway's discount for container trucks. */
export const getHighWayPage = GET('/harbor/appoint/glyhRefundApply/page', query<Paged<{ vehicle?: string }>>(), anyPage)
export const getHighWay = GET('/harbor/appoint/glyhRefundApply/{id}', anyRecord)
export const addHighWay = POST('/harbor/appoint/glyhRefundApply', body<AnyRecord>())
export const getHighWayResultPage = GET('/harbor/appoint/glyhRefundApplyResult/page', query<Paged<{ vehicle?: string, ctnNo?: string }>>(), answer<Page<RefundResult>>())
/** The way in is "1", the way out "2". */
export const getGlyhInfo = GET('/harbor/appoint/glyhRefundApply/getGlyhInfo', query('appointNo', 'inOut'), answer<GatePassage | null>())
