import type { Id, Paged } from '../endpoint'
import type { ConfirmingCompany, Entrust, EntrustAppointment, EntrustFilter, WorkPlace } from './entrust'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from '../endpoint'

export interface ConsignBalance {
  balanceWeight: Id
  allWeight: Id
  leftWeight: Id
  declarationWeight: Id
}

/** A truck as appointments for bulk cargo know it. */
export interface BulkTruck {
  vehicleId?: Id | null
  /** The plate. */
  vehicle: string
  plateColorCode: string
  plateColorName: string
  driverCertNo: string
  trailerPlate: string
  trailerTransportPermitNo: string
  transportPermitNo: string
  /** Of the code list "vehicle_attribute". */
  vehicleAttribute: string
  contacts: string
  contactPhone: string
}

/** One operation of a truck; two that are booked together share the truck. */
export interface BulkBooking extends BulkTruck {
  nbwtno: string
  bulkType: string
  /** The claim's id. */
  bulkPalletId: Id
  palletId: Id
  axleNum: number
  /** Tonnes. */
  vehicleLoadWeight: number
  bulkWeight: string
  bulkAmount: string | null
  confirmCompCode: Id | null
  confirmCompName: string | null
  remark: string
  entrustNo: string
  jsflag: Id
  taskType: string
  taskNum: number
  zyplaceCode: string
  zyplaceName: string
  applySource: 'UNI'
}

export interface BulkAppointment extends BulkBooking {
  id: string
  appointNo: string
  /** How far the visit has come, by `bulk_appoint_status`. */
  status: string
  /** "0" may still be taken back, whatever the status. */
  confirmStatus?: string
  /** "U" waits, "C" is confirmed, "J" rejected. */
  confirmState?: string
  confirmRemark?: string
  palletMainId: Id
  cargoName: string
  cargoDescribe?: string
  createUserName: string
  createTime: string
  updateTime?: string
  appointBulkLogVOList?: { status: string, createTime: string }[] | null
}

/** `startTime` and `endTime` are the first moments of the first and the last day. */
export interface BulkFilter {
  vehicle?: string
  entrustNo?: string
  zyplaceCode?: string
  startTime?: string
  endTime?: string
  status?: string
  completeState?: string
}

export const getAppointBulkPage = GET('/harbor/appoint/bulk/page', query<Paged<BulkFilter>>(), pageOf<BulkAppointment>())
export const getAppointBulk = GET('/harbor/appoint/bulk/{id}', answer<BulkAppointment>())
export const declareAppointBulk = POST('/harbor/appoint/bulk', body<BulkBooking[]>())
export const delBulk = DELETE('/harbor/appoint/bulk/{id}')

export const getBulkConfirmPage = GET('/harbor/appoint/bulk/getConfirmPage', query<Paged<BulkFilter & { confirmState?: string }>>(), pageOf<BulkAppointment>())
export const getConfirmPage = getBulkConfirmPage
export const confirmAppointBulk = POST('/harbor/appoint/bulk/confirm', body<{ appointId: Id }>())
export const rejectAppointBulk = POST('/harbor/appoint/bulk/reject', body<{ appointId: Id, confirmRemark: string }>())

export const getBulkConfirmCompPage = GET('/harbor/appoint/bulk/getBulkQualifieyPage', query<Paged<{ accountName?: string }>>(), pageOf<ConfirmingCompany>())
export const getBulkQualifieyHistory = GET('/harbor/appoint/bulk/historyCompList', listOf<ConfirmingCompany>())
export const getBulkHistoryPlace = GET('/harbor/appoint/bulk/historyPlaceList', query(), listOf<WorkPlace>())
/** What is left of the entrust with the internal number `cgno`. */
export const getConsignBalance = GET('/harbor/appoint/bulk/getConsignBalance', query<{ cgno: string }>(), answer<ConsignBalance>())
export const getBulkEntrustPage = GET('/harbor/appoint/bulk/getEntrustPage', query<Paged<EntrustFilter>>(), pageOf<Entrust>())
export const getBulkEntrustDetailPage = GET('/harbor/appoint/bulk/getEntrustDetailPage', query<Paged<{ entrustNo: string, palletId?: Id }>>(), pageOf<EntrustAppointment>())

/** A company asks to be allowed to book bulk appointments, or to be taken off that list. */
export interface QualifiedApply {
  id: string | null
  applyAccountId: Id | null
  applyAccountName: string | null
  contactPhone: string
  address: string
  /** Stored paths. */
  certFront: string
  certBack: string
  licenseFile: string
  transLicenseFile: string
  remark: string
  /** -1 refused, 0 waiting, 1 checked, 2 passed. */
  auditStatus?: number
  /** 1 asks to be taken off. */
  markCancel?: number
  auditRemark?: string
  createTime?: string
}

/** Applications to be allowed to book bulk appointments. */
export const getQualifiedApplyPage = GET('/harbor/appointBulkQualifiedApply/page', query<Paged>(), pageOf<QualifiedApply & { id: string }>())
export const getQualifiedApply = GET('/harbor/appointBulkQualifiedApply/{id}', answer<QualifiedApply>())
export const addQualifiedApply = POST('/harbor/appointBulkQualifiedApply/save', body<QualifiedApply>())
export const editQualifiedApply = PUT('/harbor/appointBulkQualifiedApply/update', body<QualifiedApply>())
export const cancelQualifiedApply = POST('/harbor/appointBulkQualifiedApply/cancellationApply', body<QualifiedApply>())
export const delQualifiedApply = DELETE('/harbor/appointBulkQualifiedApply/{id}')
