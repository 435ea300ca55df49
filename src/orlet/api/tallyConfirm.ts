import type { AnyRecord } from './answers'
import type { Id } from './endpoint'
import { anyPage, anyRecord, reading, readList } from './answers'
import { answer, body, DELETE, GET, POST, PUT, query } from './endpoint'

/** A truck is named by its plate followed by the word for the plate's colour: "津A12345黄". */

export interface Handover {
  id: Id
  wtno: string
  /** Of the clerk who takes over. */
  username: string
  name: string
}

export const getPassInfoByVehicle = GET('/harbor/tallyConfirm/getPassInfoByVehicle', query('vehicle'), anyRecord)
/** Plates without their colour. */
export const getDidEveRavEnterDoorTruckNoList = GET('/harbor/tallyConfirm/getDidEveRavEnterDoorTruckNoList', answer<string[]>())
export const addTallyConfirm = POST('/harbor/tallyConfirm/addOrUpdateTallyConfirm', query<AnyRecord>())
export const getTallyConfirmPage = GET('/harbor/tallyConfirm/getTallyConfirmPage', query(), anyPage)
export const getTallyConfirmInfoById = GET('/harbor/tallyConfirm/getTallyConfirmInfoById', query('id'), anyRecord)
export const delYsYktTask = DELETE('/harbor/tallyConfirm/deleteTallyConfirm', query('id'))
/** `sumNum` trucks were inspected for the entrust `text`. */
export const countLhWtInfo = GET('/harbor/tallyConfirm/countLhWtInfo', answer<{ text: string, sumNum: number }[]>())

export const getTallyWtnoBindPage = GET('/harbor/tallyConfirm/tallyWtnoBindPage', query(), anyPage)
export const getUnfinishedConsign = GET('/harbor/tallyConfirm/getUnfinishedConsign', query(), answer<{ consign: string, consignInfo: string }[]>())
export const addConfirmWtBind = POST('/harbor/tallyConfirm/addConfirmWtBind', query<{ wtno: string, vesselVoyage?: string, cargo?: string }>())
export const cancelWtBind = PUT('/harbor/tallyConfirm/cancelWtBind', query('id'))
export const selectConfirmUserName = GET('/harbor/tallyConfirm/selectConfirmUsername', answer<{ username: string, nickname: string }[]>())
export const changeConfirmWtBind = POST('/harbor/tallyConfirm/changeConfirmWtBind', body<Handover[]>())
export const getLhRecord = GET('/harbor/tallyConfirm/getLhChangeRecord', query(), anyPage)

export const getUnfinishedTruckByConsign = GET('/harbor/tallyConfirm/getUnfinishedTruckByConsign', query('cosignId'), answer<string[]>())
/** The type is "SG" for a shipment, "JG" for a receipt. */
export const getConfirmInfo = GET('/harbor/tallyConfirm/getConfirmInfo', query('truck', 'type'), anyRecord)
export const didEveRavFhConfirm = POST('/harbor/tallyConfirm/didEveRavFhConfirm', body<AnyRecord>())
export const didEveRavFhCancel = POST('/harbor/tallyConfirm/didEveRavFhCancel', body<AnyRecord>())
export const didEveRavShConfirm = POST('/harbor/tallyConfirm/didEveRavShConfirm', body<AnyRecord>())
export const didEveRavShCancel = POST('/harbor/tallyConfirm/didEveRavShCancel', body<AnyRecord>())
export const getTallyShipPage = GET('/harbor/tallyConfirm/getTallyShipPage', query(), anyPage)
export const getTallyReceivePage = GET('/harbor/tallyConfirm/getTallyReceivePage', query(), anyPage)

export const get24hourDataInfo = reading(GET('/harbor/tallyConfirm/retrieveDailyDataRecords', answer<string>()), text => readList(text))
/** Of the clerk's own shift with true, else of all. */
export const getSummaryDataInfo = reading(GET('/harbor/tallyConfirm/getSummaryDataInfo', query('onlyUser'), answer<string>()), text => readList(text))
