/*
 * Types for consignments and the appointments booked against them, and for the places and
 * companies a booking can name; the container calls use the first two, the cargo calls the rest,
 * and nothing of them remains at run time.
 */
import type { Id } from '../endpoint'

/** A consignment that appointments are booked against. */
export interface Entrust {
  id: string
  entrustNo: string
  status: Id
  zyplace: string
  appointCarrierName: string
  entrustDescribe: string
  palletId: Id
  palletAccountName: string
  totalBox: Id
  alreadyJob: Id
  appointBox: Id
}

export interface EntrustFilter {
  entrustNo?: string
  appointCarrierName?: string
  status?: Id
}

export interface EntrustAppointment {
  id: string
  /** The plate. */
  vehicle: string
  plateColorCode: string
  status: Id
  appointNo: string
  createAccountName: string
  createTime: string
}

export interface WorkPlace {
  zyplaceName: string
  zyplaceCode: string
}

/** A company that confirms appointments. */
export interface ConfirmingCompany {
  accountName: string
  accountId: Id
}
