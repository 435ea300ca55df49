/*
 * Turns work orders into waybills, both for new dispatches and for the sample list. newWaybill()
 * copies parties, route and prices from the order and numbers the result; sample() calls it and
 * then moves the row to a later status, with the times and files that go with it. The list is
 * built at load from the same counter, so the constants it uses must stand above it.
 */
import type { Waybill, WaybillLog } from '../../src/orlet/api/waybill'
import type { SampleWorkOrder } from './workOrders'
import { dayFromNow } from '../core'
import { workOrders } from './workOrders'

export interface SampleWaybill extends Waybill {
  /** Accounts of the two parties; the driver's user id. */
  issuer: string
  carrier: string
  driverUserId?: string
  createTime: string
  attachments: { id: string, waybillNo: Waybill['waybillNo'], attachmentName: string, attachmentUrl: string, createAccountName: string }[]
  logs: WaybillLog[]
}

const containers = ['TJLU3060214', 'TJLU3060229', 'TJLU3060241', 'TJLU3060256', 'TJLU3060262', 'TJLU3060278', 'TJLU3060283', 'TJLU3060299']
/**
 * Raised before use: the 24 samples take 52001 to 52024, the next dispatch 52025.
 */
let lastNo = 52000

interface Dispatch {
  waybillLand?: { driver?: string, tel?: string, truckno?: string, driverUserId?: Waybill['waybillId'] }
  ctnNum?: number
  totalWeight?: Waybill['totalWeight']
  remark?: string
}

/** What a dispatch makes of a work order. */
export function newWaybill(order: SampleWorkOrder, { waybillLand, ctnNum, totalWeight, remark }: Dispatch): SampleWaybill {
  const no = ++lastNo
  const isBox = order.cargoType === 'C'
  // Boxes are counted, one if nothing is given. Other cargo goes by weight, so its dispatch has to
  // give totalWeight, or the prices become NaN.
  const amount = isBox ? ctnNum ?? 1 : Number(totalWeight)
  const { id, issuer, carrier, businessType, cargoType, accountNameParta, accountNamePartb, prices, cargo: { ctnType, goodName, packName } } = order
  // Picks fields by name alone: a prefix followed by a capital, as in startAreaName or sendMobile.
  // Renaming such a field in workOrders.ts drops it from the waybill.
  const route = Object.fromEntries(Object.entries(order).filter(([key]) => /^(?:start|end|send|receive)[A-Z]/.test(key))) as Pick<Waybill, 'startCountryName' | 'startAreaName' | 'endCountryName' | 'endAreaName' | 'sendName' | 'sendMobile' | 'receiveName' | 'receiveMobile'>
  // businessType is a single letter, so includes() tests for W or R.
  const isWater = 'WR'.includes(businessType)
  // driverUserId stands after the spread of waybillLand so that its string form wins. Two boxes at
  // 95000 and 12000 make a totalPrice of 214000 and, with no weight given, a totalWeight of 48.
  // Each box gets its own cargo row; other cargo gets one row with the whole amount.
  return {
    ...route,
    waybillId: `66${no}`,
    waybillNo: `YD2026${no}`,
    workOrderId: id,
    issuer,
    carrier,
    createTime: dayFromNow(0),
    businessType,
    cargoType,
    accountNameParta,
    accountNamePartb,
    waybillStatus: 1,
    checkStatus: 0,
    syncFlag: '0',
    ...waybillLand,
    driverUserId: waybillLand?.driverUserId ? String(waybillLand.driverUserId) : undefined,
    remark,
    ctnNum: isBox ? amount : undefined,
    totalWeight: totalWeight ?? amount * 24,
    totalPrice: prices.reduce((sum, { unitPrice }) => sum + unitPrice * amount, 0),
    currencyCode: 'CNY',
    currencyName: '人民币',
    waybillCargoList: Array.from({ length: isBox ? amount : 1 }, (_, at) => ({
      id: `${no}${at}`,
      goodName,
      ctnType,
      ctnno: isBox ? containers[(no + at) % containers.length] : '',
      ctnowner: '',
      seal: '',
      amount: isBox ? 1 : amount,
      packName,
      loadingWeight: '',
      unloadingWeight: '',
      weight: '',
    })),
    workOrderPriceList: prices.map(price => ({ ...price, price: price.unitPrice * amount })),
    ...isWater && { vessel: '望澜之星', voyage: '2612S', blno: '', shipDate: '', bookingNo: '', businessNo: '', ctntrans: '' },
    attachments: [],
    logs: [{ logName: '派发', updateTime: dayFromNow(0), updateAccountName: accountNamePartb, remark: '' }],
  }
}

/**
 * Has no truckno, so samples add their own; the second sample goes without.
 */
const chen = { driver: '陈师傅', tel: '13800000001', driverUserId: '1001' }
const liu = { driver: '刘师傅', tel: '13900001001', driverUserId: '1101', truckno: '津C70452' }

function sample(order: number, waybillLand: Dispatch['waybillLand'], waybillStatus: number, checkStatus = 0, remark = '') {
  // Container samples give no weight and so get 24; the others get 30.
  const row = newWaybill(workOrders[order]!, { waybillLand, ctnNum: 1, totalWeight: workOrders[order]!.cargoType === 'C' ? undefined : 30, remark })
  // Status 3 yields the first file, 5 both; the filter drops the false entries. The first three
  // letters of a name later choose the picture.
  const files = [waybillStatus > 2 && `FHD-${dayFromNow(-1)}.jpg`, waybillStatus > 3 && `HZD-${dayFromNow(0)}.jpg`].filter(name => typeof name === 'string')
  return Object.assign(row, {
    waybillStatus,
    checkStatus,
    checkRemark: checkStatus === 2 ? '回执单看不清签章，请重新拍摄' : '',
    sendTime: waybillStatus > 2 ? dayFromNow(-1) : undefined,
    receiveTime: waybillStatus > 3 ? dayFromNow(0) : undefined,
    attachments: files.map((attachmentName, at) => ({ id: `${row.waybillId}${at}`, waybillNo: row.waybillNo, attachmentName, attachmentUrl: `/admin/sys-file/show?fileName=${attachmentName.slice(0, 3)}.jpg`, createAccountName: row.accountNamePartb })),
  })
}

/**
 * The first number is a position in workOrders, not an id, so inserting an order ahead of others
 * shifts these waybills. Positions 10 to 13 are water and rail orders and get no driver.
 */
export const waybills: SampleWaybill[] = [
  sample(3, { ...chen, truckno: '津C12345' }, 1),
  sample(3, chen, 1, 0, '走北环路，避开限行'),
  sample(3, { ...chen, truckno: '津C12345' }, 2),
  sample(3, { ...chen, truckno: '津C12345' }, 3),
  sample(2, { ...chen, truckno: '津AD08816' }, 3),
  sample(4, { ...chen, truckno: '津C12345' }, 5, 2),
  sample(4, { ...chen, truckno: '津C12345' }, 5, 3),
  sample(4, liu, 5, 1),
  sample(5, liu, 5, 1),
  ...[6, 6, 7, 7].map(order => sample(order, liu, 5, 3)),
  ...[1, 2, 3, 5].map(status => sample(10, undefined, status, status === 5 ? 1 : 0)),
  ...[2, 3].map(status => sample(11, undefined, status)),
  ...[2, 3, 5].map(status => sample(12, undefined, status, status === 5 ? 1 : 0)),
  ...[3, 5].map(status => sample(13, undefined, status, status === 5 ? 1 : 0)),
]
