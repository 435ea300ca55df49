/*
 * Builds orders from one sample line and one sample item, and checks what reaches the gateway's
 * format for each way of transport. The helper fills in every choice at once, takes the kind of
 * offer from offerKind, and hands all of it to transportOrder. A test then passes when the fields
 * of the chosen way are filled and the others are blank or fixed.
 */
import type { Offer } from './offers'
import type { TransportChoice } from './transportOrder'
import type { GoodsDetail, LineType, TransportLine } from '@/orlet/api/goods'
import { expect, it } from 'vitest'
import { offerKind } from './offers'
import { placeOn, transportOrder } from './transportOrder'

/**
 * It has no endAreaCode, which shows how placeOn fills a gap. The cast allows a line with just the
 * fields these tests read.
 */
const line = { id: '1', typeList: [], startCountryCode: 'CN', startAreaCode: '120116', startAddress: '北港 3 号门', endCountryCode: 'KR' } as unknown as TransportLine
const goods = { id: '4001', category: 1, skuName: '运输', skuAttachmentList: [{ attachmentUrl: '/a.png' }] } satisfies GoodsDetail

/** Everything is set, whatever the way: what doesn't belong to it must stay behind. */
function order(businessType: string, tpType: string, cargoType: string, offer?: Offer) {
  // The kind follows from the way and the cargo type as in the real form, so a wrong pairing in
  // offerKind shows up here too.
  const way = { businessType, tpType } as LineType
  const choice: TransportChoice = {
    way,
    cargoType,
    offer,
    kind: offerKind(way, cargoType),
    ctnType: '40HQ',
    prices: [],
    start: placeOn(line, 'start'),
    end: placeOn(line, 'end'),
    packing: { value: '01', label: '袋' },
    arrival: 'R',
    ctnNum: 7,
    totalWeight: 25,
    amount: 3,
    goodName: '钢卷',
    remark: '',
  }
  return transportOrder(goods, choice)
}

/**
 * The length has to vanish from a sea order, which picks vessel, voyage and date alone.
 */
const ship = { vessel: '潮平之星', voyage: '261E', shipDate: '2026-05-01', shipLength: 98 }

// Each row gives way, type, cargo and offer, then what the line must hold. The lorry's length
// 'null' counts as not given and is dropped, and so is the dwt of the river ship.
it.each<[string, Parameters<typeof order>, object]>([
  ['sea', ['W', 'CY', 'C', ship], { waterage: { vessel: '潮平之星', voyage: '261E', shipDate: '2026-05-01' } }],
  ['any other ship', ['W', 'CY', 'C', { vessel: '其他' }], { waterage: { vessel: '其他' } }],
  ['river, loose', ['R', 'CY', 'S', { vessel: '信风七号', dwt: 6500 }], { waterage: { vessel: '信风七号' } }],
  ['rail', ['T', 'CY', 'C', { scheduleDate: '2026-05-02' }], { railway: { scheduleDate: '2026-05-02' } }],
  ['rail on any other day', ['T', 'CY', 'C', { scheduleDate: '其他' }], {}],
  ['cage train', ['T', 'CKD', 'S', { trainType: 'X2' }], { railway: { trainType: 'X2' } }],
  ['road, loose', ['L', 'CY', 'S', { vehicleName: '厢式货车', vehicleCode: 'H02', vehicleLength: 'null' }], { land: { vehicleName: '厢式货车', vehicleCode: 'H02' } }],
  ['road with any lorry', ['L', 'CY', 'S', { vehicleName: '其他' }], {}],
  ['road with boxes', ['L', 'CY', 'C'], {}],
  ['air', ['A', 'CY', 'S', { shiftNo: 'JG801' }], {}],
])('says how it goes: %s', (_, args, filled) => {
  // The expected part is spread last, so it replaces one of the three empty objects. A row with {}
  // therefore demands that all three stay empty.
  expect(order(...args).lineList).toEqual([expect.objectContaining({ businessType: args[0], tpType: args[1], waterage: {}, railway: {}, land: {}, ...filled })])
})

it('carries nothing that belongs to another way', () => {
  const boxes = order('W', 'CY', 'C', ship)
  expect(boxes).toMatchObject({ tfig: undefined, cargoDTO: { ctnType: '40HQ', ctnNum: 7, totalWeight: 25, planTrip: 1 } })
  // Loose cargo turns the 7 boxes into 1 and blanks the box type, while STC lets the arrival 'R'
  // through.
  expect(order('T', 'STC', 'S', { scheduleDate: '其他' })).toMatchObject({ tfig: 'R', cargoDTO: { ctnType: '', ctnNum: 1, totalWeight: 25 } })
  // A cage train has neither weight nor trip plan, though 25 was entered.
  expect(order('T', 'CKD', 'S', { trainType: 'X1' })).toMatchObject({ tfig: undefined, cargoDTO: { ctnType: '', totalWeight: '', planTrip: '' } })
})

it('names places as the gateway does', () => {
  const [one] = order('L', 'CY', 'C').lineList
  // The line's startAddress comes out as startAddr, and the missing area of the end as an empty
  // string.
  expect(one).toMatchObject({ startCountryCode: 'CN', startAreaCode: '120116', startAddr: '北港 3 号门', startAreaCode1: [], startCoordinate: '', endCountryCode: 'KR', endAreaCode: '' })
  // An empty attachment list must give no picture instead of throwing.
  expect(transportOrder({ ...goods, skuAttachmentList: [] }, { ...({} as TransportChoice), way: {} as LineType, start: placeOn(line, 'start'), end: placeOn(line, 'end'), packing: { value: '', label: '' }, prices: [] }).skuImageUrl).toBeUndefined()
})
