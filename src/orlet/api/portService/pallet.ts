/*
 * Types and calls for offering cargo, claiming it and sending drivers, with the partner companies
 * beside them. The owner looks up entrusts through `getMyWtInfo` or one of the two `getWtnInfo`
 * calls and describes them in the `Pallet` given to `addPallet`. The carrier reads the offer with
 * `getPallet`, whose `claimStatus` shows an earlier claim, passes its id to `claimPallet`, and
 * names drivers in `dispatchDriver`. `getPartnerFleet` is the one function here that reshapes its
 * reply.
 */
import type { AnyRecord } from '../answers'
import type { Id, Paged } from '../endpoint'
import type { ApiReply } from '../request'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from '../endpoint'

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

export interface ContainerCount {
  /** Of the code list "ctn_type". */
  ctnType: string
  ctnNum: number
}

/** An entrust as its offer keeps it. */
export interface PalletEntrust {
  /**
   * `OfferEntrust` has `wtNo` and `checkCod` where this type has `entrustNo` and `checkCode`, so a
   * found entrust has to be mapped field by field before it goes into an offer.
   */
  entrustNo: string
  checkCode?: string
  entrustDescribe?: string
  amount?: Id
  ctnInfo?: string
}

/** An offer of cargo. This application publishes those of containers only. */
export interface Pallet {
  /**
   * Null is allowed for an offer that has no id yet; `getMyPalletList` and `getPallet` narrow it
   * to a string for offers that are stored.
   */
  id: string | null
  /** "C" containers, "S" bulk, "J" general cargo. */
  palletType: string
  palletCode?: string
  status?: number
  zyplaceCode: string
  zyplaceName: string
  cargoName: string
  /** "J" into the port, "S" out of it. */
  jsflag?: string
  ctnOwner: string
  appointCarrier: Id | null
  appointCarrierName: string | null
  /**
   * The structured form of `ctnInfo`: a stored "40HQx2;20GPx1" stands for two entries, with
   * `ctnNum` 2 and 1. Nothing here converts one into the other.
   */
  ctnInfoList: ContainerCount[]
  /**
   * The empty string has to be ruled out before arithmetic: `'' + 1` gives "1", not a number.
   */
  palletAmount: number | ''
  /** As stored: "40HQx2;20GPx1". */
  ctnInfo?: string
  /**
   * Differs by one letter from the stored `palletEntrust`, which may be absent or null, while this
   * list is required.
   */
  palletEntrusts: PalletEntrust[]
  /** As stored. */
  palletEntrust?: (PalletEntrust & { remark?: string })[] | null
  entrustInfo?: string
  contacts: string
  contactPhone: string
  startAreaCode: string
  startAreaName: string
  startAddress: string
  endAreaCode: string
  endAreaName: string
  endAddress: string
  deadline: string | null
  palletWeight: string
  palletUnit?: string
  cargoDescribe: string
  consignee: string
  consigneePhone: string
  remark: string
  applySource: 'UNI'
  createUserName?: string
  createAccountName?: string
  createTime?: string
}

export interface PalletFilter {
  entrustInfo?: string
  palletCode?: string
  cargoName?: string
  startTime?: string
  endTime?: string
}

export interface DriverDispatch {
  palletId: Id
  /**
   * A separate id from `palletId`, and the one that `getDispatchPage` filters by to list the
   * drivers sent.
   */
  bulkPalletId: Id
  validityDays: Id | null
  remark: string
  /**
   * Several drivers can be sent in one request, and each entry may carry its own `validityDays`
   * and `remark` beside those of the whole request.
   */
  dispatchList: {
    dispatchDriverUser: string
    dispatchDriverUserId?: Id
    dispatchDriverUserName: string
    dispatchDriverAccountId?: Id
    validityDays?: Id
    remark?: string
  }[]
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

export const getMyPalletList = GET('/harbor/appoint/pallet/page', query<Paged<PalletFilter>>(), pageOf<Pallet & { id: string }>())
export const getMyPallet = GET('/harbor/appoint/pallet/{id}', answer<Pallet>())
export const addPallet = POST('/harbor/appoint/pallet', body<Partial<Pallet>>())
/**
 * The path holds no id, so the offer to change must be named by `id` in the body. `Partial` makes
 * that field optional, so the compiler won't report its absence.
 */
export const putPallet = PUT('/harbor/appoint/pallet', body<Partial<Pallet>>())
export const closePallet = DELETE('/harbor/appoint/pallet/{id}')
export const getMyWtInfo = GET('/harbor/appoint/pallet/getMyWtInfo', query<{ zyPlace: string, wtType?: string, startTime?: string, endTime?: string }>(), listOf<OfferEntrust>())
/** `wtCode` is the entrust's verification code. */
export const getWtnInfoByVerCode = GET('/harbor/appoint/pallet/getWtInfoByVerCode', query<{ wtPlace: string, wtNo: string, wtCode: string }>(), answer<OfferEntrust | null>())
/**
 * Finds an entrust by ship, voyage and bill number in place of the verification code; callers must
 * handle a null answer.
 */
export const getWtnInfoByVoyage = GET('/harbor/appoint/pallet/getWtInfoByVoyage', query<{ wtPlace: string, wtNo: string, eShipNam: string, voyage: string, billNo: string }>(), answer<OfferEntrust | null>())

export const getClaimPage = GET('/harbor/appoint/pallet/claim/page', query<Paged<{ entrustNo?: string }>>(), pageOf<ClaimedEntrust>())
export const claimPallet = POST('/harbor/appoint/pallet/claim', body<{ palletId: Id }>())
export const getPalletEntrustPage = GET('/harbor/appoint/pallet/claim/getEntrustPage', query<Paged<{ entrustNo?: string, palletCode?: string, cargoName?: string, zyplaceCode?: string }>>(), pageOf<PalletClaim>())
/** `claimStatus` is 1 when the account has claimed the offer already. */
export const getPallet = GET('/harbor/appoint/pallet/claim/getEntrustInfo', query<{ entrustNo?: string, palletCode?: string }>(), answer<{ palletMainVO: (Pallet & { id: string }) | null, bulkPalletVO: AnyRecord | null, claimStatus: number } | null>())
export const dispatchDriver = POST('/harbor/appoint/pallet/dispatch', body<DriverDispatch>())
export const getDispatchPage = GET('/harbor/appoint/pallet/dispatch/getDispatchPage', query<Paged<{ bulkPalletId: Id }>>(), pageOf<Dispatch>())
export const delDispatch = DELETE('/harbor/appoint/pallet/dispatch/{id}')

export const getCustomerRelationshipPage = GET('/harbor/appoint/partner/page', query<Paged<{ partnerAccountName?: string }>>(), pageOf<Partner>())
/**
 * Declared without an answer type, because the reply may lack the usual wrapper; `getPartnerFleet`
 * supplies the type.
 */
const partnerList = GET('/harbor/appoint/partner/list', query())
/** All partner companies. The gateway sends the bare list, which is given back like every answer. */
export async function getPartnerFleet(filter?: object) {
  // The cast admits both forms of reply, so that the array test below can tell them apart.
  const reply = await partnerList(filter) as ApiReply<Partner[]> | Partner[]
  // A bare `[a, b]` becomes `{ code: 0, data: [a, b] }`, and an empty list is wrapped the same
  // way. A reply that is already wrapped passes unchanged, with whatever code it carries.
  return Array.isArray(reply) ? { code: 0, data: reply } : reply
}
/**
 * A second name for the same function, giving the list without pages, unlike
 * `getCustomerRelationshipPage`.
 */
export const getCustomerRelationshipList = getPartnerFleet
export const addCustomerRelationship = POST('/harbor/appoint/partner', body<NewPartner>())
/**
 * Takes the `id` that `Partner` adds to `NewPartner`, not the `partnerAccountId`.
 */
export const deleteCustomerRelationship = DELETE('/harbor/appoint/partner/{id}')
/**
 * Gives the account id and licence number that a `NewPartner` needs, from the account's name; the
 * answer can be null, so check it before reading either.
 */
export const getAccountInfo = GET('/admin/account/getAccountInfo', query<{ accountName: string }>(), answer<{ id: Id, licenseNo: string } | null>())
