import type { AnyRecord } from '../answers'
import type { Id, Page, Paged } from '../endpoint'
import type { ApiReply } from '../request'
import { anyPage, anyRecord } from '../answers'
import { answer, body, DELETE, GET, POST, PUT, query } from '../endpoint'

/** A pallet is an offer of cargo: its owner publishes it, a carrier claims it and sends drivers. */

/** An entrust that an offer can be made from. */
export interface OfferEntrust {
  id?: string
  wtNo: string
  remark: string
  amount: Id
  ctnInfo: string
  checkCod?: string
}

export interface ClaimedEntrust {
  id: string
  palletId: Id
  /** The internal number. */
  nbwtno: string
  entrustNo: string
  cargoName: string
  cargoDescribe: string
  zyplaceCode: string
  zyplaceName: string
  jsflag: Id
  palletAccountName: string
  bulkWeight?: Id
  bulkAmount?: Id
  remark: string
}

export interface PalletClaim {
  id: string
  palletId: Id
  palletCode: string
  palletType: Id
  entrustNo: string
  cargoName: string
  zyplaceName: string
  jsflag: Id
  palletAccountName: string
  createTime: string
}

export interface Dispatch {
  id: string
  dispatchDriverUserName: string
  validityDays: Id
  createTime: string
  deadline: string
  remark: string
}

export interface NewPartner {
  partnerAccountId: Id
  partnerAccountName: string
  licenseNo: string
  partnerName: string
  partnerPhone: string
}

export type Partner = NewPartner & { id: string, createTime: string }

export const getMyPalletList = GET('/harbor/appoint/pallet/page', query(), anyPage)
export const getMyPallet = GET('/harbor/appoint/pallet/{id}', anyRecord)
export const addPallet = POST('/harbor/appoint/pallet', body<AnyRecord>())
export const putPallet = PUT('/harbor/appoint/pallet', body<AnyRecord>())
export const closePallet = DELETE('/harbor/appoint/pallet/{id}')
export const getMyWtInfo = GET('/harbor/appoint/pallet/getMyWtInfo', query(), answer<OfferEntrust[]>())
/** `wtCode` is the entrust's verification code. */
export const getWtnInfoByVerCode = GET('/harbor/appoint/pallet/getWtInfoByVerCode', query<{ wtPlace: string, wtNo: string, wtCode: string }>(), answer<OfferEntrust | null>())
export const getWtnInfoByVoyage = GET('/harbor/appoint/pallet/getWtInfoByVoyage', query<{ wtPlace: string, wtNo: string, eShipNam: string, voyage: string, billNo: string }>(), answer<OfferEntrust | null>())

export const getClaimPage = GET('/harbor/appoint/pallet/claim/page', query<Paged<{ entrustNo?: string }>>(), answer<Page<ClaimedEntrust>>())
export const claimPallet = POST('/harbor/appoint/pallet/claim', body<{ palletId: Id }>())
export const getPalletEntrustPage = GET('/harbor/appoint/pallet/claim/getEntrustPage', query(), answer<Page<PalletClaim>>())
/** `claimStatus` is 1 when the account has claimed the offer already. */
export const getPallet = GET('/harbor/appoint/pallet/claim/getEntrustInfo', query<{ entrustNo?: string, palletCode?: string }>(), answer<{ palletMainVO: AnyRecord | null, bulkPalletVO: AnyRecord | null, claimStatus: number }>())
export const dispatchDriver = POST('/harbor/appoint/pallet/dispatch', body<AnyRecord>())
export const getDispatchPage = GET('/harbor/appoint/pallet/dispatch/getDispatchPage', query(), answer<Page<Dispatch>>())
export const delDispatch = DELETE('/harbor/appoint/pallet/dispatch/{id}')

export const getCustomerRelationshipPage = GET('/harbor/appoint/partner/page', query<Paged<{ partnerAccountName?: string }>>(), answer<Page<Partner>>())
const partnerList = GET('/harbor/appoint/partner/list', query())
/** All partner companies. The gateway sends the bare list, which is given back like every answer. */
export async function getPartnerFleet(filter?: object) {
  const reply = await partnerList(filter) as ApiReply<Partner[]> | Partner[]
  return Array.isArray(reply) ? { code: 0, data: reply } : reply
}
export const getCustomerRelationshipList = getPartnerFleet
export const addCustomerRelationship = POST('/harbor/appoint/partner', body<NewPartner>())
export const deleteCustomerRelationship = DELETE('/harbor/appoint/partner/{id}')
export const getAccountInfo = GET('/admin/account/getAccountInfo', query<{ accountName: string }>(), answer<{ id: Id, licenseNo: string } | null>())
