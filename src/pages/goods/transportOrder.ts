/*
 * Turns the choices made for a transport into the order that the gateway takes. Each end starts as
 * a place read from the line, which can later carry a person and a chosen address; endOf then
 * spreads it into prefixed fields. The cargo type and the way decide which figures are sent and
 * which are blanked, and the kind of offer fills in the ship, train or lorry. Nothing here is
 * asked of the server or kept between calls.
 */
import type { Offer, OfferKind } from './offers'
import type { GoodsDetail, LineType, NewOrderLine, NewTransportOrder, PriceEntry, TransportLine } from '@/orlet/api/goods'
import { isCageTrain } from './offers'

/** Where a transport begins or ends, and who is there. */
export interface OrderPlace {
  /** Of the chosen address. */
  id?: string
  countryCode: string
  countryName: string
  areaCode: string
  areaName: string
  address: string
  name: string
  phone: string
}

/** An end of the line, where nobody has been chosen yet. */
export function placeOn(line: TransportLine, side: 'start' | 'end'): OrderPlace {
  // A field the line lacks becomes an empty string, so an order never carries undefined for a
  // place.
  const read = (key: 'CountryCode' | 'CountryName' | 'AreaCode' | 'AreaName' | 'Address') => line[`${side}${key}`] ?? ''
  return { countryCode: read('CountryCode'), countryName: read('CountryName'), areaCode: read('AreaCode'), areaName: read('AreaName'), address: read('Address'), name: '', phone: '' }
}

export interface TransportChoice {
  way: LineType
  cargoType: string
  /**
   * Sent for cargo type 'C' alone; any other cargo sends an empty string.
   */
  ctnType: string
  /**
   * Without it the order has an empty code and name.
   */
  cargoClass?: { currentCode: string, goodsName: string }
  kind?: OfferKind
  /**
   * Has to come from the same kind as above, since kind.order reads its fields. If either is
   * absent, waterage, railway and land stay empty.
   */
  offer?: Offer
  prices: PriceEntry[]
  start: OrderPlace
  end: OrderPlace
  packing: { value: string, label: string }
  /** How goods arrive that are put into boxes on the way. */
  arrival: string
  /**
   * Counts for cargo type 'C'; other cargo is sent as 1.
   */
  ctnNum: number
  /**
   * Left blank in the order of a cage train, whatever it holds.
   */
  totalWeight: number
  amount: number
  goodName: string
  remark: string
}

/**
 * The side becomes the prefix of each key: 'start' and Addr give startAddr.
 */
function endOf<Side extends 'start' | 'end'>(side: Side, { countryCode, countryName, areaCode, areaName, address }: OrderPlace) {
  const fields = { CountryCode: countryCode, CountryName: countryName, AreaCode: areaCode, AreaName: areaName, Addr: address, AreaCode1: [], Code: '', Name: '', Coordinate: '' }
  // Object.fromEntries forgets the key names, hence the cast. The compiler won't notice a key in
  // the table above that NewOrderLine doesn't have, so compare the two by hand when either
  // changes.
  return Object.fromEntries(Object.entries(fields).map(([key, value]) => [side + key, value])) as unknown as Pick<NewOrderLine, keyof NewOrderLine & `${Side}${string}`>
}

/** The order as the gateway takes it: only what belongs to the way that was chosen. */
export function transportOrder(goods: GoodsDetail, choice: TransportChoice): NewTransportOrder {
  const { way, cargoType, cargoClass, kind, offer, start, end, packing, remark } = choice
  const isBox = cargoType === 'C'
  // A cage train is cargo type 'S' as well, so isBox can't tell it apart from weighed loose goods.
  const isWeighed = !isCageTrain(way, cargoType)
  return {
    skuId: goods.id,
    skuImageUrl: goods.skuAttachmentList?.[0]?.attachmentUrl,
    orderSource: '1',
    cargoType,
    sendName: start.name,
    sendMobile: start.phone,
    receiveName: end.name,
    receiveMobile: end.phone,
    remark,
    tfig: way.tpType === 'STC' ? choice.arrival : undefined,
    cargoDTO: {
      planTrip: isWeighed ? 1 : '',
      totalWeight: isWeighed ? choice.totalWeight : '',
      ctnNum: isBox ? choice.ctnNum : 1,
      amount: choice.amount,
      goodName: choice.goodName,
      ctnType: isBox ? choice.ctnType : '',
      cargoCode: cargoClass?.currentCode ?? '',
      cargoName: cargoClass?.goodsName ?? '',
      remark: '',
      packCode: packing.value,
      packName: packing.label,
    },
    lineList: [{
      prescription: 0,
      ...endOf('start', start),
      ...endOf('end', end),
      siteId: 0,
      pid: 0,
      seqencing: 0,
      businessType: way.businessType,
      tpType: way.tpType,
      waterage: {},
      railway: {},
      land: {},
      ...(kind && offer && kind.order(offer)),
      priceList: choice.prices.map(({ skuPriceDetailEntity }) => skuPriceDetailEntity),
    }],
  }
}
