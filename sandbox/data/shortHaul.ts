/*
 * Builds sample short-haul data from plain indexes: orders, one code record, truck trips, boxes
 * carried over and a fleet's trucks. The lists are filled once at load. Orders come first, since
 * codes reads orders[1] and trips copies route and cargo values out of them; a later change to an
 * order doesn't reach trips already made. boxNumber() is fed separate index ranges, up to 252 for
 * orders, 300 to 437 for trips and 501 to 503 for transfers, so these lists share no box.
 */
import { dayFromNow } from '../core'

const places = [['PSA', '北港集装箱码头'], ['C_DONGH', '白鹭湾场站'], ['XDF', '望澜码头'], ['KXZX', '空箱中心'], ['GT', '铁路换装场']]
const ships = [['澜汐之星', '2618E'], ['望澜晨光', '0718'], ['长河明珠', '2603N']]
/**
 * Index 1 gives BHTU5128236. Up to index 616 the sum has seven digits; beyond that slice(-7) cuts
 * off the leading one.
 */
export const boxNumber = (at: number) => `${['HCXU', 'BHTU', 'JGSU'][at % 3]}${String(5120317 + at * 7919).slice(-7)}`

/**
 * Different moduli keep the fields from changing in step. Index 5, for instance, gets status '0',
 * the route PSA to C_DONGH, orderShortType '2' and rackFlag '1'.
 */
function order(at: number, status = ['0', '1', '2', '3', '-2'][at % 5]!) {
  const [startCode, startName] = places[at % 5]!
  const [endCode, endName] = places[(at + 1) % 5]!
  const [vessel, voyage] = ships[at % 3]!
  // Two to five boxes, fewer than ten, so at * 10 + box of one order doesn't run into the next.
  const count = at % 4 + 2
  return {
    id: String(71001 + at),
    orderId: `DD20267${1001 + at}`,
    accountId: '2002',
    status,
    orderShortType: String(at % 7 === 6 ? 1 : at % 7 === 5 ? 2 : 0),
    businessType: 'L',
    cargoType: 'C',
    isLoaded: at % 2 ? 'F' : 'E',
    rackFlag: at % 10 === 5 ? '1' : '0',
    startCode: startCode!,
    startName: startName!,
    endCode: endCode!,
    endName: endName!,
    vessel: vessel!,
    voyage: voyage!,
    blno: `BL2607${110 + at}`,
    startEntrust: `WT26${5100 + at}`,
    endEntrust: at % 3 ? `WT26${5600 + at}` : '',
    uniqueCode: `DX${260700 + at}`,
    waybillNo: `YD20268${1001 + at}`,
    startTime: dayFromNow(0, '06:00:00'),
    endTime: dayFromNow(3, '18:00:00'),
    createTime: dayFromNow(-at / 3),
    updateTime: dayFromNow(-at / 3),
    createAccountName: '北港集装箱码头',
    createUserName: '孙站长',
    remark: at % 4 ? '' : '夜间从 5 号闸口进场',
    attachmentUrl: at % 3 ? '' : '/admin/sys-file/show?fileName=提箱清单.pdf',
    attachmentName: at % 3 ? '' : '提箱清单.pdf',
    orderCargos: [
      { id: String(72001 + at * 2), ctnType: '40HQ', ctnNum: count, ctnOwner: 'BHL', ctnList: Array.from({ length: count }, (_, box) => ({ ctnno: boxNumber(at * 10 + box), seal: `S${7000 + at * 10 + box}` })) },
      ...at % 2 ? [{ id: String(72002 + at * 2), ctnType: '20GP', ctnNum: 1, ctnOwner: 'SOC', ctnList: [] }] : [],
    ],
    rackPrice: undefined as object | undefined,
  }
}
/**
 * Derived from order(), so a field added there is in the type at once.
 */
export type Order = ReturnType<typeof order>
export const orders = Array.from({ length: 26 }, (_, at) => order(at))

/**
 * Bound to orders[1]; ctnNum 4 matches that order's three 40HQ and one 20GP.
 */
export const codes = [{ id: '73001', orderId: orders[1]!.orderId, orderShortHaulId: orders[1]!.id, effectiveDate: dayFromNow(-1, '06:00:00'), expiringDate: dayFromNow(2, '20:00:00'), ctnNum: 4, remark: '白班', status: 0, createTime: dayFromNow(-1) }]

/** One truck's trip. Drivers and fleets are told of it under different names. */
export function trip(at: number, { startCode, startName, endCode, endName, vessel, voyage, blno, startEntrust, endEntrust, uniqueCode, isLoaded, orderShortType, orderCargos }: Order, state: object = {}) {
  // The first three trips are still under way and have no completeTime.
  const done = at > 2
  // Three trips a day, at 08:20, 12:20 and 16:20: index 7 falls two days back at 12:20.
  const time = dayFromNow(-Math.floor(at / 3), `${String(8 + at % 3 * 4).padStart(2, '0')}:20:00`)
  return {
    waybillNo: `DB2026${80001 + at}`,
    driverAccountId: '2001',
    fleetAccountId: '2002',
    waybillStatus: done ? '5' : String(at % 2 + 2),
    checkStatus: done ? String(at % 4) : '0',
    truckno: '津C60518',
    truckColorCode: '2',
    startCode,
    startName,
    endCode,
    endName,
    vessel,
    voyage,
    blno,
    startEntrust,
    endEntrust,
    uniqueCode,
    isLoaded,
    orderShortType,
    // Two large boxes fit no truck.
    ctnType: at % 4 === 1 ? '20GP' : orderCargos[0]!.ctnType,
    ctnowner: orderCargos[0]!.ctnOwner,
    ctnNum: at % 4 === 1 ? 2 : 1,
    ctnNo1: boxNumber(at + 300),
    ctnNo2: at % 4 === 1 ? boxNumber(at + 400) : '',
    weight1: '12.5',
    weight2: at % 4 === 1 ? '11' : '',
    remark: at % 4 === 2 ? '箱号与闸口记录不符' : '',
    addTime: time,
    completeTime: done ? time : '',
    ...state,
  }
}
/**
 * More trips than orders, so trips 26 to 39 use orders 0 to 13 again.
 */
export const trips = Array.from({ length: 40 }, (_, at) => trip(at, orders[at % 26]!))

/** Boxes that the trucks carried over from another yard. */
export const transfers = [
  { vehicle: '津C60518', waybillNo: 'ZZ202690001', ctnNo: boxNumber(501), ctnType: '20GP', gateInTime: dayFromNow(0, '07:55:00'), gateOutTime: dayFromNow(0, '08:30:00') },
  { vehicle: '津C60518', waybillNo: 'ZZ202690001', ctnNo: boxNumber(502), ctnType: '20GP', gateInTime: dayFromNow(0, '08:10:00'), gateOutTime: dayFromNow(0, '09:00:00') },
  { vehicle: '津C60518', waybillNo: 'ZZ202690002', ctnNo: boxNumber(503), ctnType: '40HQ', gateInTime: dayFromNow(0, '10:05:00'), gateOutTime: '' },
]

/**
 * The first truck has the plate used in trips and transfers. Odd positions get 'S' with a
 * deadline, even ones 'L' with null.
 */
export const fleetTrucks = [0, -1, -3, -4, 0, 0].map((status, at) => ({
  id: String(74001 + at),
  vehicle: at ? `津C${81206 + at * 311}` : '津C60518',
  plateColorCode: '2',
  fleetAccountId: '2002',
  fleetAccountName: '澜汐顺达车队',
  status,
  indate: at % 2 ? 'S' : 'L',
  deadline: at % 2 ? dayFromNow(30, '23:59:00') : null as string | null,
  createTime: dayFromNow(-at * 4),
  auditRemark: status === -4 ? '行驶证照片不清晰' : '',
  stopRemark: status === -1 ? '年检未过' : '',
}))
