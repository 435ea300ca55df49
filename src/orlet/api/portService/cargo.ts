import type { AnyRecord } from '../answers'
import type { Id, Page, Paged } from '../endpoint'
import type { ConfirmingCompany, WorkPlace } from './entrust'
import { anyPage, anyRecord } from '../answers'
import { answer, body, DELETE, GET, POST, PUT, query } from '../endpoint'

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
    page: GET(`${path}/page`, query<Paged<CargoFilter & { confirmState?: string }>>(), answer<Page<CargoAppointment>>()),
    confirmPage: GET(`${path}/confirmPage`, query<Paged<CargoFilter & { confirmState?: string }>>(), answer<Page<CargoAppointment>>()),
    releasePage: GET(`${path}/releasePage`, query<Paged<CargoFilter & { releaseState?: string }>>(), answer<Page<CargoAppointment>>()),
    get: GET(`${path}/{id}`, anyRecord),
    getToConfirm: GET(`${path}/confirm/{id}`, anyRecord),
    getToRelease: GET(`${path}/release/{id}`, anyRecord),
    companies: GET(`${path}/auditComp/page`, query<Paged<{ accountName?: string }>>(), answer<Page<ConfirmingCompany>>()),
    pastCompanies: GET(`${path}/historyList`, answer<ConfirmingCompany[]>()),
    pastPlaces: GET(`${path}/historyPlaceList`, query(), answer<WorkPlace[]>()),
    add: POST(path, body<AnyRecord>()),
    confirm: POST(`${path}/confirm`, body<AnyRecord>()),
    release: POST(`${path}/release`, body<AnyRecord>()),
    refuse: POST(`${path}/refuse`, body<AnyRecord>()),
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
export const getSpecialVehicleById = GET('/harbor/appoint/special/getVehicleInfo', query('id'), anyRecord)
export const departures = POST('/harbor/appoint/special/departures', body<{ id: Id, outHarborTime: string }>())

/** Applications to void an appointment or to leave the port, for every kind of appointment. */
export const addAppointBulkApply = POST('/harbor/appointBulkApply/insertVoidApply', body<AnyRecord>())
export const getAppointBulkApply = GET('/harbor/appointBulkApply/getVoidApply', query<Paged<{ businessId: Id }>>(), anyPage)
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

export const appointWasteTransfer = GET('/harbor/appointWasteTransfer/page', query(), anyPage)
export const getWasteTransfer = GET('/harbor/appointWasteTransfer/{id}', anyRecord)
export const addWasteTransfer = POST('/harbor/appointWasteTransfer', body<AnyRecord>())
export const editWasteTransfer = PUT('/harbor/appointWasteTransfer', body<AnyRecord>())
export const delWasteTransfer = DELETE('/harbor/appointWasteTransfer', body<Id[]>())
export const getWasterAppointPage = GET('/harbor/appoint/other/getWasteTransferPage', query<Paged<{ vehicle?: string }>>(), answer<Page<TransferableAppointment>>())
