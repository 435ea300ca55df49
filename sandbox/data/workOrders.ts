/*
 * Makes fourteen sample work orders in chosen states and exports their maker as well. An entry of
 * the list gives just what sets it apart; workOrder() adds defaults and takes ids and dates from
 * the position. Carrier, prices and vessel follow from businessType and cargoType. waybills.ts
 * picks orders by position, so new samples belong at the end.
 */
import { dayFromNow } from '../core'

/** Work orders that the shipper (account 2003) has issued to the fleet (2002) and to the shipping company (2004). */
const carriers = { 2002: '澜汐顺达车队', 2004: '望澜航运有限公司' }

/**
 * The keys start with a capital because placed() puts 'start' or 'end' before them: AreaName
 * becomes startAreaName.
 */
const places = {
  port: { CountryCode: 'CN', CountryName: '中国', AreaName: '天津市 - 滨海新区', Address: '北港集装箱码头 3 号门', Name: '北港' },
  inland: { CountryCode: 'CN', CountryName: '中国', AreaName: '河北省 - 石家庄市', Address: '城北物流园 12 号库', Name: '城北陆港' },
  coast: { CountryCode: 'CN', CountryName: '中国', AreaName: '山东省 - 青岛市', Address: '星河口 6 号泊位', Name: '星河口港' },
  river: { CountryCode: 'CN', CountryName: '中国', AreaName: '江苏省 - 南通市', Address: '江汐港区 2 号泊位', Name: '潮平港' },
  abroad: { CountryCode: 'KR', CountryName: '韩国', AreaName: '松岬', Address: '松岬港 2 号码头', Name: '松岬港' },
}

export function placed(side: 'start' | 'end', place: keyof typeof places) {
  return Object.fromEntries(Object.entries(places[place]).map(([key, value]) => [side + key, value])) as Record<`start${string}` | `end${string}`, string>
}

interface Sample {
  status: number
  endStatus?: number
  businessType?: 'L' | 'T' | 'W' | 'R'
  cargoType?: 'C' | 'S'
  from?: keyof typeof places
  to?: keyof typeof places
  /** Boxes or tonnes, as the cargo goes. */
  amount?: number
}

/**
 * Position 3 gives the id GD202630004 and a date three days back.
 */
export function workOrder(at: number, { status, endStatus = 0, businessType = 'L', cargoType = 'C', from = 'port', to = 'inland', amount = 4 }: Sample) {
  const id = `GD2026${String(30001 + at)}`
  const isBox = cargoType === 'C'
  // Road and rail go to the fleet, W and R to the shipping company. The result must be a key of
  // carriers, which supplies the name.
  const carrier = businessType === 'L' || businessType === 'T' ? '2002' : '2004'
  // newWaybill() charges by prices, not by priceList. A box costs 95000 + 12000; other cargo keeps
  // just the first entry, 5800 per tonne, since the second is charged by the box.
  return {
    id,
    workOrderId: id,
    orderId: `DD2026${String(80001 + at)}`,
    createTime: dayFromNow(-at),
    issuer: '2003',
    carrier,
    accountNameParta: '青螺进出口贸易有限公司',
    accountNamePartb: carriers[carrier],
    status,
    endStatus,
    endStatusRemark: endStatus === 3 ? '缺少两张回执单' : '',
    businessType,
    cargoType,
    belongAccountName: '青螺进出口贸易有限公司',
    ...placed('start', from),
    ...placed('end', to),
    sendName: '李经理',
    sendMobile: '13800000003',
    receiveName: '高库管',
    receiveMobile: '13900002001',
    priceList: isBox
      ? [
          { unitPrice: 95000, cargo: { ctnType: '20GP', emptyFull: 'F', amount: '2' } },
          { unitPrice: 90000, cargo: { ctnType: '20GP', emptyFull: 'F', amount: '1' } },
          { unitPrice: 42000, cargo: { ctnType: '20GP', emptyFull: 'E', amount: '1' } },
        ]
      : [],
    workOrderWaterageList: businessType === 'W' || businessType === 'R' ? [{ vessel: '望澜之星', voyage: '2612S' }] : [],
    amount,
    cargo: isBox
      ? { ctnType: '20GP', ctnNum: amount, amount, packName: '箱', goodName: '瓷砖' }
      : { ctnType: '', ctnNum: 0, amount, packName: '吨', goodName: '铁矿砂' },
    prices: [
      { id: `${at}1`, feeCategoryName: '运输', feeName: { L: '公路运费', T: '铁路运费', W: '海运费', R: '内河运费' }[businessType], unitName: isBox ? '箱' : '吨', currencyName: '人民币', unitPrice: isBox ? 95000 : 5800 },
      { id: `${at}2`, feeCategoryName: '港杂', feeName: '提箱费', unitName: '箱', currencyName: '人民币', unitPrice: 12000 },
    ].slice(0, isBox ? 2 : 1),
  }
}

/**
 * Follows workOrder(), so a field added there reaches newWaybill() without a second declaration.
 */
export type SampleWorkOrder = ReturnType<typeof workOrder>

/**
 * satisfies checks the entries against Sample, so an unknown place is a compile error.
 */
export const workOrders = ([
  { status: 1 },
  { status: 2 },
  { status: 2, cargoType: 'S', amount: 120 },
  { status: 3, amount: 6 },
  { status: 3, endStatus: 1, amount: 3 },
  { status: 3, endStatus: 3, amount: 2 },
  { status: 4, amount: 2 },
  { status: 5, amount: 2 },
  { status: -1 },
  { status: -2 },
  { status: 3, businessType: 'W', to: 'coast' },
  { status: 3, businessType: 'W', from: 'abroad', to: 'port' },
  { status: 3, businessType: 'R', cargoType: 'S', to: 'river', amount: 3000 },
  { status: 3, businessType: 'T', amount: 8 },
] satisfies Sample[]).map((sample, at) => workOrder(at, sample))
