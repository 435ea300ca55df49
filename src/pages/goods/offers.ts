import type { LineChoice, LineQuery, LineType, NewOrderLine } from '@/orlet/api/goods'
import type { ApiReply } from '@/orlet/api/request'
import { reading } from '@/orlet/api/answers'
import goodsApi from '@/orlet/api/goods'

/** A departure, a vehicle or a kind of train to choose for a transport. */
export interface Offer extends LineChoice { trainType?: string }

export interface OfferKind {
  title: string
  /** What tells one from another. */
  keys: (keyof Offer)[]
  /** Left out where a code list holds them. */
  load?: (basis: LineQuery) => Promise<ApiReply<Offer[]>>
  /** Offered last, for what is none of them. */
  other?: Offer
  /** What the price search is told of it; nothing where only the seller can name a price. */
  price: (offer: Offer) => LineChoice | undefined
  /** What the order says of it. */
  order: (offer: Offer) => Partial<NewOrderLine>
}

const others = '其他'
/** Some of the gateway's texts are the word for no value. */
const isGiven = (value: unknown) => !['', 'null', 'undefined'].includes(String(value ?? ''))
const pickFrom = (offer: Offer, ...keys: (keyof Offer)[]): Offer => Object.fromEntries(keys.filter(key => isGiven(offer[key])).map(key => [key, offer[key]]))

function sailings(title: string, ...keys: (keyof Offer)[]): OfferKind {
  return {
    title,
    keys: ['vessel', ...keys],
    load: goodsApi.getShipDate,
    other: { vessel: others },
    price: offer => pickFrom(offer, 'vessel', ...keys),
    order: offer => ({ waterage: pickFrom(offer, 'vessel', 'voyage', 'shipDate') }),
  }
}

const kinds = {
  sea: sailings('船名 - 船期 - 航次', 'shipDate', 'voyage'),
  river: sailings('船期选择', 'shipDate', 'voyage'),
  looseByShip: sailings('船舶 - 船长 - 满载吃水 - 最大载重', 'shipLength', 'draft', 'dwt'),
  looseByRoad: {
    title: '车型选择',
    keys: ['vehicleName', 'vehicleLength'],
    load: goodsApi.getVehicleData,
    other: { vehicleName: others },
    price: offer => pickFrom(offer, 'vehicleCode', 'vehicleLength'),
    order: offer => ({ land: offer.vehicleName === others ? {} : pickFrom(offer, 'vehicleCode', 'vehicleName', 'vehicleLength') }),
  },
  train: {
    title: '班期选择',
    keys: ['scheduleDate'],
    load: reading(({ businessType: _, ...basis }: LineQuery) => goodsApi.getScheduleDate(basis), dates => dates.map(scheduleDate => ({ scheduleDate }))),
    other: { scheduleDate: others },
    price: ({ scheduleDate }) => scheduleDate === others ? undefined : { scheduleDate },
    order: ({ scheduleDate }) => ({ railway: scheduleDate === others ? {} : { scheduleDate } }),
  },
  cageTrain: {
    title: '班列类型',
    keys: ['trainType'],
    price: () => ({}),
    order: ({ trainType }) => ({ railway: { trainType } }),
  },
  flight: {
    title: '班次选择',
    keys: ['shiftNo', 'takeTime', 'landingTime'],
    load: goodsApi.getShiftNo,
    other: { shiftNo: others },
    price: ({ shiftNo }) => shiftNo === others ? undefined : { shiftNo },
    // It knows a flight only by its prices.
    order: () => ({}),
  },
} satisfies Record<string, OfferKind>

type Way = Pick<LineType, 'businessType' | 'tpType'>

/** Cars in their cages go by whole trains: no packing, no weight, no date. */
export const isCageTrain = ({ businessType, tpType }: Way, cargoType: string) => businessType === 'T' && tpType === 'CKD' && cargoType === 'S'

/** What else has to be chosen for a way of transport, if anything. */
export function offerKind(way: Way, cargoType: string): OfferKind | undefined {
  const isLoose = cargoType === 'S'
  switch (way.businessType) {
    case 'W': return isLoose ? kinds.looseByShip : kinds.sea
    case 'R': return isLoose ? kinds.looseByShip : kinds.river
    case 'T': return isCageTrain(way, cargoType) ? kinds.cageTrain : kinds.train
    case 'L': return isLoose ? kinds.looseByRoad : undefined
    case 'A': return kinds.flight
  }
}

export const offerText = ({ keys }: OfferKind, offer: Offer) => keys.map(key => offer[key]).filter(isGiven).join(' - ')
