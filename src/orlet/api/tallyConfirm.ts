import type { Id, Paged } from './endpoint'
import { reading, readList } from './answers'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

/** A truck is named by its plate followed by the word for the plate's colour: "津A12345黄". Ship and voyage are joined by "-", "null" for what is missing. */

/** What a truck was let into the terminal with. It goes back whole when the truck is inspected. */
export interface TruckPass {
  vehicle: string
  wtno?: string
  vessel?: string
  voyage?: string
  cargo?: string
  department?: string
  blno?: string
  client?: string
  remark?: string
}

export interface Inspection extends TruckPass {
  id: Id
  /** "1" when it was made void. */
  markDelete: string
  status: string
  stateDesc?: string
  receive?: string
  consigner?: string
  transportClient?: string
  gateOutTime?: string
  /** Tonnes. */
  weight?: number
  originWeight?: number
  amount?: number
  sendPlace?: string
  receivePlace?: string
  storage?: string
  metageFull?: number
  metageEmpty?: number
  netweight?: number
  metageEnd?: string
  confirmUserOne?: string
  confirmTimeOne?: string
  confirmUserTwo?: string
  confirmTimeTwo?: string
}

/** `sumNum` trucks were inspected for the entrust `text`. */
export interface InspectedEntrust {
  text?: string
  sumNum?: number
}

/** An entrust that a clerk works. */
export interface BoundEntrust {
  id: Id
  wtno: string
  cargo?: string
  vesselVoyage?: string
  /** Of the clerk. */
  name?: string
  createTime?: string
}

/** `consignInfo` joins ship and voyage, cargo and number by "|". */
export interface OpenEntrust {
  consign: string
  consignInfo?: string
}

export interface Clerk {
  username: string
  nickname: string
}

interface Handover {
  id: Id
  wtno: string
  /** Of the clerk who takes over. */
  username: string
  name: string
}

export interface HandoverRecord extends BoundEntrust {
  createUserName?: string
}

/** Where the load of a truck stands. It goes back whole, with `confirmId`. */
export interface TruckLoad {
  id: Id
  truck: string
  /** That it was shipped, and that it was received. */
  confirm?: unknown
  confirm2?: unknown
  consignNo?: string
  ship?: string
  client?: string
  cargo?: string
  billNumber?: string
  consignTypeDisplay?: string
  ticket?: string
  allocWeight?: number
  finishTruckCount?: number
  planWeight?: number
  finishWeight?: number
  remainWeight?: number
  guessRemainWeight?: number
  weight?: number
  record1?: string
  weight1?: number
  record2?: string
  weight2?: number
}
type ConfirmedLoad = TruckLoad & { confirmId: Id }

export interface LoadRecord {
  id: Id
  truck?: string
  operateType: string
  consignNo?: string
  billNumber?: string
  ship?: string
  cargo?: string
  client?: string
  createUserName?: string
  createTime?: string
}

export interface Weighing {
  ship?: string
  billnumber?: string
  billNo?: string
  stackPosition?: string
  truck?: string
  record1?: string
  weight1?: number
  record2?: string
  weight2?: number
  allocWeight?: number
  confirm?: string
  confirm2?: string
  confirmer?: string
  type_New?: string
  ticket?: string
  client?: string
}

export interface ShiftLine {
  ship?: string
  billNumber?: string
  cargo?: string
  plan_Weight?: number
  sumNetWeight?: number
  truckCount?: number
  sumTruckCount?: number
}

interface Moments { startTime?: string, endTime?: string }
type EntrustQuery = Paged<Moments & { wtno?: string }>

// Inspection
export const getPassInfoByVehicle = GET('/harbor/tallyConfirm/getPassInfoByVehicle', query('vehicle'), answer<TruckPass | null>())
/** Plates without their colour. */
export const getDidEveRavEnterDoorTruckNoList = GET('/harbor/tallyConfirm/getDidEveRavEnterDoorTruckNoList', listOf<string>())
export const addTallyConfirm = POST('/harbor/tallyConfirm/addOrUpdateTallyConfirm', query<TruckPass>())
export const getTallyConfirmPage = GET('/harbor/tallyConfirm/getTallyConfirmPage', query<Paged<Moments & { vehicle?: string, entrustNo?: string }>>(), pageOf<Inspection>())
export const getTallyConfirmInfoById = GET('/harbor/tallyConfirm/getTallyConfirmInfoById', query('id'), answer<Inspection | null>())
export const delYsYktTask = DELETE('/harbor/tallyConfirm/deleteTallyConfirm', query('id'))
export const countLhWtInfo = GET('/harbor/tallyConfirm/countLhWtInfo', listOf<InspectedEntrust>())

// Entrusts of a clerk
export const getTallyWtnoBindPage = GET('/harbor/tallyConfirm/tallyWtnoBindPage', query<EntrustQuery>(), pageOf<BoundEntrust>())
export const getUnfinishedConsign = GET('/harbor/tallyConfirm/getUnfinishedConsign', query(), listOf<OpenEntrust>())
export const addConfirmWtBind = POST('/harbor/tallyConfirm/addConfirmWtBind', query<{ wtno?: string, vesselVoyage?: string, cargo?: string }>())
export const cancelWtBind = PUT('/harbor/tallyConfirm/cancelWtBind', query('id'))
export const selectConfirmUserName = GET('/harbor/tallyConfirm/selectConfirmUsername', listOf<Clerk>())
export const changeConfirmWtBind = POST('/harbor/tallyConfirm/changeConfirmWtBind', body<Handover[]>())
export const getLhRecord = GET('/harbor/tallyConfirm/getLhChangeRecord', query<Paged<{ wtno?: string, entrustNo?: string }>>(), pageOf<HandoverRecord>())

// Loads that were shipped or received
export const getUnfinishedTruckByConsign = GET('/harbor/tallyConfirm/getUnfinishedTruckByConsign', query('cosignId'), listOf<string>())
/** The type is "SG" for a shipment, "JG" for a receipt. */
export const getConfirmInfo = GET('/harbor/tallyConfirm/getConfirmInfo', query('truck', 'type'), answer<TruckLoad | null>())
export const didEveRavFhConfirm = POST('/harbor/tallyConfirm/didEveRavFhConfirm', body<ConfirmedLoad>())
export const didEveRavFhCancel = POST('/harbor/tallyConfirm/didEveRavFhCancel', body<ConfirmedLoad>())
export const didEveRavShConfirm = POST('/harbor/tallyConfirm/didEveRavShConfirm', body<ConfirmedLoad>())
export const didEveRavShCancel = POST('/harbor/tallyConfirm/didEveRavShCancel', body<ConfirmedLoad>())
export const getTallyShipPage = GET('/harbor/tallyConfirm/getTallyShipPage', query<EntrustQuery>(), pageOf<LoadRecord>())
export const getTallyReceivePage = GET('/harbor/tallyConfirm/getTallyReceivePage', query<EntrustQuery>(), pageOf<LoadRecord>())

// Figures
export const get24hourDataInfo = reading(GET('/harbor/tallyConfirm/retrieveDailyDataRecords', answer<string>()), text => readList<Weighing>(text))
/** Of the clerk's own shift with true, else of all. */
export const getSummaryDataInfo = reading(GET('/harbor/tallyConfirm/getSummaryDataInfo', query('onlyUser'), answer<string>()), text => readList<ShiftLine>(text))
