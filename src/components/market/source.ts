/*
 * Converts cargo sources between the flat values that a form edits and the nested bodies that the
 * gateway takes. A new source starts from newSource, or from sourceOfOrder when a sub-order
 * supplies the cargo, and leaves through sourceBody. One already on the market enters through
 * changesOf and leaves through changeBody. Both ways out turn yuan into fen and add the split
 * times, so form values must still be in yuan when they get there.
 */
import type { Id } from '@/orlet/api/endpoint'
import type { CargoSource, TransportOrder } from '@/orlet/api/order'
import { formatDate } from '@/orlet/helper/date'
import { fenToYuan } from '@/orlet/helper/money'
import { yuanToFen } from '@/orlet/helper/yuanToFen'
import { emptyRoute } from './route'

/** What every form of a cargo source holds. */
export interface SourceTerms {
  cargoType: string
  ctnNum: Id
  ctnType: string
  totalWeight: Id
  loadingTimeStart: string
  loadingTimeEnd: string
  deadline: string
  prescription: Id
  /**
   * 1 asks for vehicles and 2 for ships; wantedRows shows its fields by this number.
   */
  capacityType: number
  /**
   * 0 is a real choice here, individuals; 1 means companies and 2 either of them.
   */
  transportType: number
  /**
   * Codes joined by commas, three at most, of vehicles or ships depending on capacityType.
   */
  vehicleCode: string
  vehicleLength: string
  remark: string
  /**
   * 0 offers a fixed price, 1 asks for bids.
   */
  cftType: number
  /** Yuan. */
  totalPrice: string
  unitCode: string
  unitName: string
  contacts: string
  contactMobile: string
  /**
   * Optional because changesOf supplies no packing, while amountRow reads it for new sources.
   */
  packCode?: string
  packName?: string
}

/**
 * Inferred from the blank form, so a field added there also reaches the source part of sourceBody
 * unless it is taken out by name.
 */
export type NewSource = ReturnType<typeof newSource>

export function newSource() {
  return {
    ...emptyRoute,
    orderCargoId: null as Id | null,
    orderId: '' as Id,
    orderTransportId: 0 as Id,
    planTrip: '' as Id,
    contacts: '',
    contactMobile: '',
    sendName: '',
    sendMobile: '',
    receiveName: '',
    receiveMobile: '',
    cargoType: 'C',
    goodName: '',
    packCode: '',
    packName: '',
    ctnType: '',
    ctnNum: '' as Id,
    amount: '' as Id,
    totalWeight: '' as Id,
    loadingTimeStart: '',
    loadingTimeEnd: '',
    deadline: '',
    prescription: 1 as Id,
    capacityType: 1,
    transportType: 0,
    vehicleCode: '',
    vehicleLength: '',
    remark: '',
    cftType: 0,
    totalPrice: '',
    unitCode: '',
    unitName: '',
  }
}

/** The cargo of a sub-order, put on the market for it. */
export function sourceOfOrder(order: TransportOrder, orderTransportId: Id): NewSource {
  const { orderTransportCargoVO: cargo } = order
  // A sub-order's source falls back to zero quantities and one trip, where a blank form has empty
  // texts.
  const source = { ...newSource(), ctnNum: 0 as Id, amount: 0 as Id, totalWeight: 0 as Id, planTrip: 1 as Id }
  // Cargo fields win over order fields of the same name; a missing cargo adds nothing.
  const known = { ...order, ...cargo } as Partial<NewSource>
  // Copying by name keeps unrelated order fields out of the request. Null and undefined fall back
  // to the default, but 0 and '' from the order stand: planTrip 4 stays 4, a missing one becomes
  // 1.
  for (const key of [...Object.keys(emptyRoute), 'orderId', 'cargoType', 'sendName', 'sendMobile', 'receiveName', 'receiveMobile', 'goodName', 'packCode', 'packName', 'ctnType', 'amount', 'ctnNum', 'totalWeight', 'planTrip'])
    Object.assign(source, { [key]: known[key as keyof NewSource] ?? source[key as keyof NewSource] })
  return { ...source, orderTransportId, orderCargoId: cargo?.id ?? null, capacityType: order.businessType === 'R' ? 2 : 1 }
}

/** The gateway also takes day and time apart. */
function halvesOf(times: Pick<SourceTerms, 'loadingTimeStart' | 'loadingTimeEnd' | 'deadline'>) {
  // Cuts by position, so times must read like '2026-01-05 10:00:00', which gives '2026-01-05' and
  // '10:00'. An empty time gives two empty halves.
  return Object.fromEntries((['loadingTimeStart', 'loadingTimeEnd', 'deadline'] as const).flatMap(key =>
    [[`${key}Date`, times[key].slice(0, 10)], [`${key}Time`, times[key].slice(11, 16)]]))
}

/** The form as the gateway takes it: the demand, the source and its cargo apart, the price in fen. */
export function sourceBody({ orderCargoId, planTrip, contacts, contactMobile, goodName, packCode, packName, ctnType, ctnNum, amount, totalWeight, ...source }: NewSource) {
  return {
    orderCargoId,
    cblDemandBaseDTO: { orderSource: '1', demandType: '', contacts, contactMobile },
    cblDemandCftBaseDTO: {
      id: 0,
      demandId: 0,
      startCountryCode: 'CN',
      startCountryName: '中国',
      endCountryCode: 'CN',
      endCountryName: '中国',
      currencyName: '人民币（元）',
      currencyCode: 'CNY',
      status: 0,
      businessType: '',
      lcl: 0,
      rfqSwitch: 0,
      ...source,
      ...halvesOf(source),
      totalPrice: yuanToFen(source.totalPrice),
    },
    cblDemandCftCargoBaseDTO: { id: 0, cftId: 0, cargoCode: '', cargoName: '', goodName, packCode: amount === '' ? '' : packCode, packName, hsCode: '', mark: '', ctnType, amount, specialNote: '', ctnNum, totalWeight, planTrip },
  }
}

/** What can be changed of a source that is on the market. */
export function changesOf({ id, cblDemandBaseVO: base, cblDemandCftCargoBaseVO: cargo, ...source }: CargoSource) {
  // Missing times become '' because halvesOf slices them later. Number() matches the numeric
  // options of the radio rows, and fen '150' becomes '1.50' yuan.
  return {
    id,
    contacts: base?.contacts ?? '',
    contactMobile: base?.contactMobile ?? '',
    loadingTimeStart: formatDate(source.loadingTimeStart) ?? '',
    loadingTimeEnd: formatDate(source.loadingTimeEnd) ?? '',
    deadline: formatDate(source.deadline) ?? '',
    transportType: Number(source.transportType),
    vehicleCode: source.vehicleCode ?? '',
    vehicleLength: source.vehicleLength ?? '',
    remark: source.remark ?? '',
    cftType: Number(source.cftType),
    totalPrice: fenToYuan(source.totalPrice),
    unitCode: source.unitCode,
    unitName: source.unitName,
    totalWeight: cargo?.totalWeight ?? '',
    prescription: source.prescription ?? '',
    capacityType: Number(source.capacityType),
    cargoType: source.cargoType,
    ctnNum: cargo?.ctnNum ?? '',
    ctnType: cargo?.ctnType ?? '',
  }
}

/**
 * The halves are cut from the edited times, and the converted price comes after the spread to
 * replace the yuan: '1.50' goes back as '150'.
 */
export function changeBody(changes: ReturnType<typeof changesOf>) {
  return { ...changes, ...halvesOf(changes), lcl: 0, planTrip: '', totalPrice: yuanToFen(changes.totalPrice) }
}
