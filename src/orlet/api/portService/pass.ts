import type { Id, Paged } from '../endpoint'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from '../endpoint'

/** Stored paths. */
export interface RoutineDocuments {
  imgRoutineCommitment?: string
  imgRoutineBusiness?: string
}

/** Asks the port to let a vehicle in that carries no freight. */
export interface RoutineDeclaration {
  id: string
  vehicleId: string
  vehicle: string
  plateColorCode: string
  /** 1 on business, 2 auxiliary production; new ones send it as text. */
  attributeType: number | string
  vehicleCategoryName: string
  entryReason: string
  /** The end of the vehicle's insurance. */
  deadline: string
  markExpired: number
  /** -1 refused, 0 waiting, 1 passed. */
  status: number
  statusName?: string
  auditRemark?: string
  createAccountName?: string
  createUserName?: string
  createTime: string
  vehicleVO?: { insureEnd?: string, vehicleCategoryName: string }
}

export interface RoutineFilter {
  vehicle?: string
  startTime?: string
  endTime?: string
  status?: number
  attributeType?: number
  markExpired?: number
}

/** Whom a port's gate lets in without asking: a vehicle, or all of a partner's fleet. */
export interface WhiteListEntry {
  id: string
  vehicle?: string
  plateColorCode?: string
  plateColorName?: string
  accountId?: string
  accountName?: string
  /** "C" containers, "S" bulk cargo. */
  type: string
  /** 0 for good, 1 until `expiryDate`. */
  isExpiry: number
  expiryDate?: string | null
  createUserName?: string
  createTime?: string
}

/** By the names of their fields; stored paths. */
export type Attachments = Record<string, string | null>

export interface PortAgreement {
  /** Of the terminal company. */
  clientCode: string
  clientName: string
  /** Stored path. */
  imgPortAgreement: string
}

/** One filter for both lists: plates for vehicles, names for fleets. */
export interface WhiteListFilter {
  vehicle?: string
  accountName?: string
  /** "C" containers, "S" bulk cargo. */
  type?: string
}

/** A long-term card on its way to a vehicle; the application's review stands in `status`. */
export interface CardApplication {
  id: string
  vehicle: string
  plateColorCode: string
  status: Id
  mtCompName?: string
  createTime?: string
  /** 1 when the card has run out. */
  markDue?: number
  insureEnd?: string
  auditRemark?: string
  remark?: string
  markIn?: number | string
  markRead?: number | string
  markCard?: number | string
  createUserName?: string
  createAccountName?: string
  hcAuditUserName?: string
  hcAuditTime?: string
  portAuditUserName?: string
  portAuditTime?: string
  fqAuditUserName?: string
  fqAuditTime?: string
  ywcAuditUserName?: string
  ywcAuditTime?: string
}

export interface NewCardApplication {
  vehicleId: string
  vehicle: string
  plateColorCode: string
  plateColorName: string
  axleNum?: Id
  mtCompCode: string
  mtCompName: string
  insureEnd: string
  remark: string
  /** "1" for vehicles that move cargo within the port. */
  markIn: string
}

export interface CardChange {
  id: string
  vehicle: string
  plateColorCode: string
  markCard?: number
  createTime?: string
  cardOperation?: number | null
  orderStatus?: string
  accountName?: string
  cardNo?: string
  cardNoOld?: string
}

/** A card that can be bought; prices are yuan. */
export interface CardOffer {
  id: string
  vehicle: string
  plateColorCode: string
  orderType: string
  mtCompName?: string
  unitPrice: number
  /** An order for it waits for its payment. */
  isPay?: boolean
  orderId?: string
}

export interface CardOrder {
  orderType: string
  orderMainAddDTO: {
    orderCategoryCode: 'GTK'
    wayCode: 'WX_APP'
    orderFrom: 'MALL-APP'
    orderType: string
    orderPrice: number
    payPrice: number
    orderDetails: { unitPrice: number }[]
  }
  orderGoodsInfos: { id: string, title: string, describe: string, price: number, type: 'GTK', feeOrderType: string }[]
}

export interface CardFilter {
  vehicle?: string
  startTime?: string
  endTime?: string
  status?: string
}

/** Vehicles that enter the port on business, without cargo. */
export const getRoutineList = GET('/harbor/appoint/routine/page', query<Paged<RoutineFilter>>(), pageOf<RoutineDeclaration>())
export const getRoutine = GET('/harbor/appoint/routine/{id}', answer<RoutineDeclaration>())
export const addRoutine = POST('/harbor/appoint/routine', body<Partial<RoutineDeclaration>>())
export const delRoutine = DELETE('/harbor/appoint/routine', query<{ id: Id, attributeType: Id }>())
export const getRoutineAttachment = GET('/harbor/appoint/routine/viewFile', answer<RoutineDocuments | null>())
export const getRoutineAllAttachment = GET('/harbor/appoint/routine/appointFile', query<{ id: Id }>(), answer<Attachments>())
/** Stored paths; one at a time. */
export const uploadRoutineAttachment = POST('/harbor/appoint/routine/uploadFile', query<{ commitmentFile: string } | { businessFile: string }>())

export const getLongTremCardList = GET('/harbor/appoint/bulkLongTremCard/page', query<Paged<CardFilter>>(), pageOf<CardApplication>())
export const getLongTermCard = GET('/harbor/appoint/bulkLongTremCard/{id}', answer<CardApplication>())
export const addLongTermCard = POST('/harbor/appoint/bulkLongTremCard', body<NewCardApplication[]>())
export const delLongTermCard = DELETE('/harbor/appoint/bulkLongTremCard', body<Id[]>())
export const getLongTermCardAllAttachment = GET('/harbor/appoint/bulkLongTremCard/getFile', query<{ id: Id }>(), answer<Attachments>())
/** The stored path of the account's letter; without one the gateway refuses, or leaves it empty. */
export const getLongTermCardCommitment = GET('/harbor/appoint/bulkLongTremCard/getCommitment', query(), answer<string | null>())
export const setLongTermCardCommitment = POST('/harbor/appoint/bulkLongTremCard/uploadCommitment', query<{ commitmentFile: string }>())
export const getLongTermCardPortAgreement = GET('/harbor/appoint/bulkLongTremCard/getPortAgreement', query<{ clientCode?: string }>(), listOf<PortAgreement & { createTime: string }>())
export const setLongTermCardPortAgreement = POST('/harbor/appoint/bulkLongTremCard/uploadDockXy', body<PortAgreement>())
export const getLongTermCardRecordList = GET('/harbor/appoint/bulkLongTremCard/cardPage', query<Paged<CardFilter & { longTremCardId: string }>>(), pageOf<CardChange>())
export const getLongTermCardAvailableAppointList = GET('/harbor/appoint/bulkLongTremCard/availableAppoint', query<Paged<{ vehicle?: string, cardType?: number }>>(), pageOf<CardOffer>())
export const submitLongTermCardOrder = POST('/harbor/appoint/order/pay/insertOrderMainAndDetail', body<CardOrder>())
/** Whether the plate holds a valid card. */
export const checkLongTermCardVehicle = GET('/harbor/appoint/bulkLongTremCard/checkLongTermCard', query<{ vehicle: string }>(), answer<boolean>())

export const getVehicleWhiteListPage = GET('/harbor/appoint/vehicleWhitelist/page', query<Paged<WhiteListFilter>>(), pageOf<WhiteListEntry>())
export const addVehicleWhiteList = POST('/harbor/appoint/vehicleWhitelist', body<Partial<WhiteListEntry>>())
export const editVehicleWhiteList = PUT('/harbor/appoint/vehicleWhitelist', body<Partial<WhiteListEntry>>())
export const delWhiteVehicle = DELETE('/harbor/appoint/vehicleWhitelist', body<Id[]>())
export const getCompWhiteListPage = GET('/harbor/appoint/bulkCompWhitelist/page', query<Paged<WhiteListFilter>>(), pageOf<WhiteListEntry>())
export const addCompWhiteList = POST('/harbor/appoint/bulkCompWhitelist', body<Partial<WhiteListEntry>>())
export const editCompWhiteList = PUT('/harbor/appoint/bulkCompWhitelist', body<Partial<WhiteListEntry>>())
export const delCompWhiteList = DELETE('/harbor/appoint/bulkCompWhitelist', body<Id[]>())
