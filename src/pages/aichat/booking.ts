/*
 * Turns a finished reservation into the request that the matching appointment form would send. The
 * table visits picks the function by reservation type; each one joins what was said with the
 * truck's record through truckOf, lets the form's own body builder shape the result and posts it.
 * The reservation must hold its truck by then. operationsOf and truckOf also feed the card, so
 * that it shows what is booked.
 */
import type { Reservation, ReservationType, Stated } from './reservation'
import type { Operation } from '@/orlet/api/portService'
import type { DictItem } from '@/orlet/store/dict'
import { bookingBody as bulkBody, newBooking as newBulk, operationOf } from '@/components/portService/bulk/booking'
import { bookingBody as cargoBody, newBooking as newCargo } from '@/components/portService/cargoBooking'
import { bookingBody as containerBody } from '@/components/portService/container/booking'
import { addContainer, addOther, addSpecial, declareAppointBulk } from '@/orlet/api/portService'
import { labelOf } from '@/orlet/hooks/getDictData'

/** A work as the server names its parts, in the words of the appointment forms. */
export function operationOfWork(work: Stated): Operation {
  // The count may come as text or number: "2" and 2 both mean a pair, while a missing one gives
  // NaN and so a single box. For a single box the second number is blanked even if one was said.
  const isPair = Number(work.ctnnum) === 2
  return {
    zyType: work.zytype,
    entrustNo: work.wtno,
    billno: work.billno,
    verCode: work.vercode,
    ctnNum: isPair ? 2 : 1,
    markFoodBox: work.markFoodBox,
    ctnNo1: work.ctnno1 ?? '',
    ctnType1: work.ctn1Type,
    ctnWeight1: work.ctn1Weight,
    ctnTrade1: work.ctn1Trade,
    ctnNo2: isPair ? work.ctnno2 ?? '' : '',
    ctnType2: work.ctn2Type,
    ctnWeight2: work.ctn2Weight,
    ctnTrade2: work.ctn2Trade,
    ctnOwn2: work.ctn2Own,
  }
}
/** What was read out of speech may lack its list, or hold gaps. */
export const operationsOf = ({ stated }: Reservation) => ([stated.orderDetails].flat() as (Stated | null | undefined)[]).flatMap(work => work ? operationOfWork(work) : [])

/** The truck with the person whom the user named, or else with the one in its record. */
export function truckOf({ truck, stated }: Reservation) {
  // An empty text falls back to the record as well as a missing one. The truck has to be set,
  // since its contacts are read without a check.
  return { ...truck!, contacts: stated.contacts || truck!.contacts, contactPhone: stated.contactPhone || truck!.contactPhone }
}

/**
 * The axle count and the source address are laid over the finished body, as they are not among the
 * fields handed to its builder.
 */
function bookContainer(reservation: Reservation) {
  const { zyplace, glyhType, glyhCountry = '', axlenumber = null, startAddress } = reservation.stated
  const { vehicleId, vehicle, plateColorCode, plateColorName, contacts, contactPhone } = truckOf(reservation)
  // Named one by one, so that trailer and permit fields of the record stay out of the booking. A
  // null id becomes undefined.
  const truck = { vehicleId: vehicleId ?? undefined, vehicle, plateColorCode, plateColorName, contacts, contactPhone }
  const booking = { ...truck, zyplace, glyhType: String(glyhType ?? ''), glyhCountry, operations: operationsOf(reservation) }
  return addContainer({ ...containerBody(booking), axleNum: axlenumber, startAddress })
}

/**
 * Later spreads win: the blank form first, then the truck, then the confirming company. The
 * vehicle attribute is also handed over as its label.
 */
function bookBulk(reservation: Reservation, { places, attributes }: BookingLists) {
  const { entrusts, company, stated: { remark = '' } } = reservation
  // The form holds quantities as text, so a missing one becomes an empty text rather than
  // "undefined".
  const operations = entrusts.map(entrust => ({ ...operationOf(entrust), bulkWeight: String(entrust.bulkWeight ?? ''), bulkAmount: String(entrust.bulkAmount ?? '') }))
  const truck = truckOf(reservation)
  return declareAppointBulk(bulkBody({ ...newBulk(), ...truck, ...company, remark, operations }, labelOf(attributes, truck.vehicleAttribute), places))
}

/**
 * Serves SPECIAL and OTHER, which differ in the endpoint and in the driver's certificate, held
 * back here and added for SPECIAL alone.
 */
function bookCargo(reservation: Reservation) {
  const { type, stated, company } = reservation
  const { driverCertNo, ...truck } = truckOf(reservation)
  const blank = newCargo()
  // Keeps only keys that the blank form has, and drops null so that a gap in the speech doesn't
  // wipe out a default. Zero and empty text do pass.
  const pick = (from: object) => Object.fromEntries(Object.entries(from).filter(([key, value]) => key in blank && value != null))
  const { remark, inPlace, outPlace } = stated
  // The truck comes after what was said, so the plate and other fields of its record win over
  // stated fields of the same name.
  const body = { ...cargoBody({ ...blank, ...pick(stated), ...pick(truck), ...company }), remark, inPlace, outPlace, applySource: 'UNI' as const }
  return type === 'SPECIAL' ? addSpecial({ ...body, driverCertNo }) : addOther(body)
}

export interface BookingLists { places: DictItem[], attributes: DictItem[] }

/** Sends what the forms of the port's services would send. */
export const visits: Record<ReservationType, {
  /**
   * Takes the dictionaries for every type, though only the bulk booking reads them.
   */
  book: (reservation: Reservation, lists: BookingLists) => ReturnType<typeof addSpecial>
  /** Where the appointment shows. */
  list: string
  /** Among which companies the one is chosen that confirms it. */
  companies?: string
}> = {
  CONTAINER: { book: bookContainer, list: '/pages/portService/container/index' },
  BULK: { book: bookBulk, list: '/pages/portService/bulk/index', companies: 'bulk' },
  SPECIAL: { book: bookCargo, list: '/pages/portService/special/list', companies: 'special' },
  OTHER: { book: bookCargo, list: '/pages/portService/other/list', companies: 'other' },
}
