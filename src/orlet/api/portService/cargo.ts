import type { AnyRecord } from '../answers'
import type { Id, Paged } from '../endpoint'
import type { Vehicle } from '../vehicle'
import type { ConfirmingCompany, WorkPlace } from './entrust'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from '../endpoint'

/** A truck that comes for special or other cargo. */
export interface CargoAppointment {
  id: string
  appointNo: string
  /** The plate. */
  vehicle: string
  plateColorCode: string
  /** How far the visit has come, by `bulk_appoint_status`. */
  status: string
  createTime: string
  zyplaceName: string
  confirmCompName: string
  /** "U" waits, "C" is confirmed. */
  confirmState: string
  /** "0" may still be taken back, whatever the status. */
  confirmStatus: string
  /** "P" waits to be let through. */
  releaseStatus: string
}

/** What a truck comes for. Cargo is of kind 1 ordinary, 2 ordinary but hazardous, 3 dangerous. */
export interface CargoBooking {
  vehicleId?: Id
  vehicle: string | null
  plateColorCode?: string
  plateColorName?: string
  contacts: string | null
  contactPhone: string | null
  confirmCompCode?: Id
  confirmCompName: string | null
  zyplaceCode?: string
  zyplaceName: string | null
  startAreaName: null
  bulkAmount: number | null
  /** Kilograms. */
  bulkWeight: number | null
  /** 1 empty, 2 loaded; so is `outType`. */
  inType: number | null
  inCargoType: number | null
  inCargo: string | null
  outType: number | null
  outCargoType: number | null
  outCargo: string | null
  inPlace?: string
  outPlace?: string
  driverCertNo?: string
  remark?: string
  applySource?: 'UNI'
}

export interface CargoAppointmentDetail extends CargoAppointment, Omit<CargoBooking, keyof CargoAppointment> {
  /** Why it was refused. */
  confirmRemark?: string
  createUserName?: string
  updateTime?: string
  appointBulkLogVOList?: { status: string, createTime: string }[] | null
}

/** The truck of an appointment, as the port knows it. */
export interface CargoVehicle extends Pick<Vehicle, 'contacts' | 'contactPhone' | 'vehicleCategoryName' | 'insurer' | 'insureNo' | 'insureBegin' | 'insureEnd' | 'remark'> {
  /** Measures in metres and tonnes, permits, and stored paths of its papers. */
  vehicleFreightVO?: AnyRecord | null
}

export interface VoidApplication {
  /** 1 to void the appointment, 2 to leave the port. */
  applyType: number
  outHarborTime: string | null
  applyContents: string
  /** Stored path. */
  imgAttachment: string
  contacts: string
  contactPhone: string
  /** The appointment's id. */
  businessId: Id
}

export interface FiledApplication extends VoidApplication {
  id: string
  /** "0" waits, "1" is approved, "-1" rejected. */
  state: string
  auditRemark?: string
  createUserName: string
  createTime: string
  auditUserName?: string
  auditTime?: string
}

/** `startTime` and `endTime` are the first moments of the first and the last day. */
export interface CargoFilter {
  vehicle?: string
  startTime?: string
  endTime?: string
  status?: string
}

/** Special and other cargo are booked, confirmed and released in the same way. */
function appointments<Family extends 'special' | 'other'>(family: Family) {
  const path = `/harbor/appoint/${family}` as const
  return {
    page: GET(`${path}/page`, query<Paged<CargoFilter & { confirmState?: string }>>(), pageOf<CargoAppointment>()),
    confirmPage: GET(`${path}/confirmPage`, query<Paged<CargoFilter & { confirmState?: string }>>(), pageOf<CargoAppointment>()),
    releasePage: GET(`${path}/releasePage`, query<Paged<CargoFilter & { releaseState?: string }>>(), pageOf<CargoAppointment>()),
    get: GET(`${path}/{id}`, answer<CargoAppointmentDetail>()),
    getToConfirm: GET(`${path}/confirm/{id}`, answer<CargoAppointmentDetail>()),
    getToRelease: GET(`${path}/release/{id}`, answer<CargoAppointmentDetail>()),
    companies: GET(`${path}/auditComp/page`, query<Paged<{ accountName?: string }>>(), pageOf<ConfirmingCompany>()),
    pastCompanies: GET(`${path}/historyList`, listOf<ConfirmingCompany>()),
    pastPlaces: GET(`${path}/historyPlaceList`, query(), listOf<WorkPlace>()),
    add: POST(path, body<CargoBooking>()),
    confirm: POST(`${path}/confirm`, body<CargoAppointmentDetail>()),
    release: POST(`${path}/release`, body<CargoAppointmentDetail>()),
    refuse: POST(`${path}/refuse`, body<CargoAppointmentDetail>()),
    cancel: DELETE(`${path}/{id}`),
  }
}

export const {
  page: getSpecialList,
  confirmPage: getSpecialConfirmList,
  releasePage: getSpecialReleaseList,
  get: getSpecial,
  getToConfirm: getConfirmSpecial,
  getToRelease: getReleaseSpecial,
  companies: getSpecialConfirmCompPage,
  pastCompanies: getSpecialQualifieyHistory,
  pastPlaces: getSpecialHistoryPlace,
  add: addSpecial,
  confirm: confirmSpecial,
  release: releaseSpecial,
  refuse: refuseSpecial,
  cancel: delAppointSpecial,
} = appointments('special')

export const {
  page: getOtherList,
  confirmPage: getOtherConfirmList,
  releasePage: getOtherReleaseList,
  get: getOther,
  getToConfirm: getConfirmOther,
  getToRelease: getReleaseOther,
  companies: getOtherConfirmCompPage,
  pastCompanies: getOtherQualifieyHistory,
  pastPlaces: getOtherHistoryPlace,
  add: addOther,
  confirm: confirmOther,
  release: releaseOther,
  refuse: refuseOther,
  cancel: delAppointOther,
} = appointments('other')

/** These two serve both kinds of cargo. */
export const getSpecialVehicleById = GET('/harbor/appoint/special/getVehicleInfo', query('id'), answer<CargoVehicle | null>())
export const departures = POST('/harbor/appoint/special/departures', body<{ id: Id, outHarborTime: string }>())

/** Applications to void an appointment or to leave the port, for every kind of appointment. */
export const addAppointBulkApply = POST('/harbor/appointBulkApply/insertVoidApply', body<VoidApplication>())
export const getAppointBulkApply = GET('/harbor/appointBulkApply/getVoidApply', query<Paged<{ businessId: Id }>>(), pageOf<FiledApplication>())
export const undoAppointBulkApply = DELETE('/harbor/appointBulkApply/{id}')

export interface TransferableAppointment {
  id: string
  appointNo: string
  status: Id
  /** The plate. */
  vehicle: string
  plateColorCode: string
  createTime: string
  zyplaceName: string
  contacts: string
  contactPhone: string
}

/** The evidence that a truck carried waste. Photos are stored paths. */
export interface WasteTransfer {
  id: Id | null
  appointId: Id | null
  /** "1" when the load was weighed. */
  isWeighed: string
  imgVehicleHead: string
  imgEmptyTruck: string
  imgLoadingTruck: string
  imgWeight: string
  imgConfirmation: string
  imgPayment: string
}

export interface FiledWasteTransfer extends WasteTransfer, Omit<TransferableAppointment, 'id' | 'status'> {
  id: Id
  /** 0 waits, 1 is confirmed, -1 rejected, 2 returned to be changed. */
  status: number
  confirmRemark?: string
  appointStatus: string
  createUserName: string
}

export interface WasteTransferFilter {
  vehicle?: string
  status?: string
  startTime?: string
  endTime?: string
}

export const appointWasteTransfer = GET('/harbor/appointWasteTransfer/page', query<Paged<WasteTransferFilter>>(), pageOf<FiledWasteTransfer>())
export const getWasteTransfer = GET('/harbor/appointWasteTransfer/{id}', answer<FiledWasteTransfer>())
export const addWasteTransfer = POST('/harbor/appointWasteTransfer', body<WasteTransfer>())
export const editWasteTransfer = PUT('/harbor/appointWasteTransfer', body<WasteTransfer>())
export const delWasteTransfer = DELETE('/harbor/appointWasteTransfer', body<Id[]>())
export const getWasterAppointPage = GET('/harbor/appoint/other/getWasteTransferPage', query<Paged<{ vehicle?: string }>>(), pageOf<TransferableAppointment>())
