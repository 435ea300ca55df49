import type { AnyRecord } from '../answers'
import type { Id, Page, Paged } from '../endpoint'
import { anyPage, anyRecord } from '../answers'
import { answer, body, DELETE, GET, POST, PUT, query } from '../endpoint'

/** Stored paths. */
export interface RoutineDocuments {
  imgRoutineCommitment?: string
  imgRoutineBusiness?: string
}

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
  status: string
  mtCompName?: string
  createTime?: string
  /** 1 when the card has run out. */
  markDue?: number
  insureEnd?: string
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
export const getRoutineList = GET('/harbor/appoint/routine/page', query(), anyPage)
export const getRoutine = GET('/harbor/appoint/routine/{id}', anyRecord)
export const addRoutine = POST('/harbor/appoint/routine', body<AnyRecord>())
export const delRoutine = DELETE('/harbor/appoint/routine', query<{ id: Id, attributeType: Id }>())
export const getRoutineAttachment = GET('/harbor/appoint/routine/viewFile', answer<RoutineDocuments | null>())
export const getRoutineAllAttachment = GET('/harbor/appoint/routine/appointFile', query<{ id: Id }>(), anyRecord)
/** Stored paths; one at a time. */
export const uploadRoutineAttachment = POST('/harbor/appoint/routine/uploadFile', query<{ commitmentFile: string } | { businessFile: string }>())

export const getLongTremCardList = GET('/harbor/appoint/bulkLongTremCard/page', query<Paged<CardFilter>>(), answer<Page<CardApplication>>())
export const getLongTermCard = GET('/harbor/appoint/bulkLongTremCard/{id}', anyRecord)
export const addLongTermCard = POST('/harbor/appoint/bulkLongTremCard', body<AnyRecord[]>())
export const delLongTermCard = DELETE('/harbor/appoint/bulkLongTremCard', body<Id[]>())
export const getLongTermCardAllAttachment = GET('/harbor/appoint/bulkLongTremCard/getFile', query<{ id: Id }>(), anyRecord)
/** The stored path of the account's letter; without one the gateway refuses, or leaves it empty. */
export const getLongTermCardCommitment = GET('/harbor/appoint/bulkLongTremCard/getCommitment', query(), answer<string | null>())
export const setLongTermCardCommitment = POST('/harbor/appoint/bulkLongTremCard/uploadCommitment', query<{ commitmentFile: string }>())
export const getLongTermCardPortAgreement = GET('/harbor/appoint/bulkLongTremCard/getPortAgreement', query<{ clientCode?: string }>(), answer<(PortAgreement & { createTime: string })[]>())
export const setLongTermCardPortAgreement = POST('/harbor/appoint/bulkLongTremCard/uploadDockXy', body<PortAgreement>())
export const getLongTermCardRecordList = GET('/harbor/appoint/bulkLongTremCard/cardPage', query<Paged<CardFilter & { longTremCardId: string }>>(), answer<Page<CardChange>>())
export const getLongTermCardAvailableAppointList = GET('/harbor/appoint/bulkLongTremCard/availableAppoint', query<Paged<{ vehicle?: string, cardType?: number }>>(), answer<Page<CardOffer>>())
export const submitLongTermCardOrder = POST('/harbor/appoint/order/pay/insertOrderMainAndDetail', body<CardOrder>())
/** Whether the plate holds a valid card. */
export const checkLongTermCardVehicle = GET('/harbor/appoint/bulkLongTremCard/checkLongTermCard', query<{ vehicle: string }>(), answer<boolean>())

export const getVehicleWhiteListPage = GET('/harbor/appoint/vehicleWhitelist/page', query<Paged<WhiteListFilter>>(), anyPage)
export const addVehicleWhiteList = POST('/harbor/appoint/vehicleWhitelist', body<AnyRecord>())
export const editVehicleWhiteList = PUT('/harbor/appoint/vehicleWhitelist', body<AnyRecord>())
export const delWhiteVehicle = DELETE('/harbor/appoint/vehicleWhitelist', body<Id[]>())
export const getCompWhiteListPage = GET('/harbor/appoint/bulkCompWhitelist/page', query<Paged<WhiteListFilter>>(), anyPage)
export const addCompWhiteList = POST('/harbor/appoint/bulkCompWhitelist', body<AnyRecord>())
export const editCompWhiteList = PUT('/harbor/appoint/bulkCompWhitelist', body<AnyRecord>())
export const delCompWhiteList = DELETE('/harbor/appoint/bulkCompWhitelist', body<Id[]>())
