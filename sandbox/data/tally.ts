/*
 * Builds sample data for the tally clerks of a bulk quay. Twelve entrusts are the base: trucks
 * point to them by reference, while bindings, handovers, histories and weighings copy their
 * fields. Trucks 0 to 23 have an entrust but no inspection, 24 to 47 are inspected, and 48 and 49
 * have no entrust. The slices below rely on these borders, so they must move together.
 */
import { dayFromNow } from '../core'

/**
 * Four entries, so the last one falls on the same entrusts (at % 4 === 3) whose billNumber is
 * empty.
 */
const ships = ['潮平之星-2416E', '望澜晨光-0718', '长河明珠-2603N', 'null-null']
const goods = ['铁矿石', '大豆', '玉米', '热轧钢卷', '动力煤']
const owners = ['青螺进出口贸易有限公司', '东篱钢贸有限公司', '雁归粮油有限公司']

/** Whom entrusts can be handed to. */
export const clerks = [['tally', '周理货'], ['tally02', '吴理货'], ['tally03', '郑理货'], ['tally04', '冯理货']]
  .map(([username, nickname]) => ({ username: username!, nickname: nickname! }))

/** Cargo that trucks bring to ships and take from them. */
export const entrusts = Array.from({ length: 12 }, (_, at) => ({
  consign: String(61001 + at),
  wtno: `LH2026${4101 + at}`,
  ship: ships[at % ships.length]!,
  cargo: goods[at % goods.length]!,
  client: owners[at % owners.length]!,
  billNumber: at % 4 === 3 ? '' : `TJ2604${180 + at}`,
  direction: at % 2 ? '疏港' : '集港',
  planWeight: 1200 + at * 150,
}))

/** Trucks inside the gate; the last ones have no entrust. */
export const trucks = Array.from({ length: 50 }, (_, at) => ({
  id: String(62001 + at),
  truck: `津C${20418 + at * 61}黄`,
  entrust: at < 48 ? entrusts[at % entrusts.length] : undefined,
  allocWeight: 28 + at % 6,
  weight1: 15.2,
  weight2: 44.6 + at % 6,
  confirm: at % 8 === 5 ? '1' : '',
  confirm2: '',
}))

/**
 * The truck must have an entrust, or the destructuring throws. netweight is rounded to one decimal
 * to drop floating-point noise: 44.6 - 15.2 is stored as 29.4.
 */
export function inspection(at: number, { truck, entrust, allocWeight, weight1, weight2 }: (typeof trucks)[number], clerk: string, time: string) {
  const { wtno, ship, cargo, client, billNumber } = entrust!
  // 'null-null' becomes two empty strings. A ship's name can't contain a hyphen itself, as the
  // voyage is taken from the second part.
  const [vessel, voyage] = ship.split('-').map(part => part === 'null' ? '' : part)
  return {
    id: String(63001 + at),
    vehicle: truck,
    markDelete: '0',
    status: at % 7 === 6 ? '10' : '1',
    stateDesc: at % 7 === 6 ? '已驳回' : '已放行',
    wtno,
    client,
    department: '北港散货码头',
    receive: client,
    consigner: '云帆矿业有限公司',
    transportClient: '澜汐顺达车队',
    gateOutTime: '',
    cargo,
    weight: allocWeight,
    originWeight: allocWeight,
    amount: 1,
    vessel,
    voyage,
    blno: billNumber,
    sendPlace: '北港',
    receivePlace: '东篱',
    storage: `B${at % 9}-0${at % 4}`,
    metageFull: weight2,
    metageEmpty: weight1,
    netweight: Number((weight2 - weight1).toFixed(1)),
    metageEnd: time,
    confirmUserOne: clerk,
    confirmTimeOne: time,
    confirmUserTwo: '',
    confirmTimeTwo: '',
    remark: at % 5 ? '' : '雨天加盖苫布',
  }
}
/** The last trucks were inspected already. */
export const inspections = trucks.slice(24, 48).map((truck, at) => inspection(at, truck, clerks[at % 2]!.nickname, dayFromNow(-at / 8)))

/**
 * Copies the entrust, so changing a binding leaves the entrust as it is. The username must be one
 * of clerks, or the nickname lookup throws.
 */
const binding = (at: number, username: string) => ({ id: String(64001 + at), username, ...entrusts[at]!, vesselVoyage: entrusts[at]!.ship, name: clerks.find(clerk => clerk.username === username)!.nickname, createTime: dayFromNow(-at / 8) })
export const bindings = [binding(0, 'tally'), binding(1, 'tally'), binding(3, 'tally'), binding(4, 'tally02')]

/**
 * Fourteen rows over twelve entrusts, so the last two repeat entrusts 0 and 1.
 */
export const handovers = Array.from({ length: 14 }, (_, at) => ({
  id: String(65001 + at),
  ...entrusts[at % entrusts.length]!,
  vesselVoyage: entrusts[at % entrusts.length]!.ship,
  createUserName: clerks[1 + at % 3]!.nickname,
  name: clerks[0]!.nickname,
  createTime: dayFromNow(-1 - at / 2, '07:55:00'),
}))

/** Who let which load go or come, by the code of the direction. */
function history(first: number) {
  // These 18 trucks all have an entrust. Rows 4, 10 and 16 are cancellations.
  return trucks.slice(24, 42).map(({ truck, entrust }, at) => ({
    id: String(first + at),
    truck,
    operateType: at % 6 === 4 ? 'cancel' : 'confirm',
    consignNo: entrust!.wtno,
    billNumber: entrust!.billNumber,
    ship: entrust!.ship,
    cargo: entrust!.cargo,
    client: entrust!.client,
    createUserName: clerks[at % 2]!.nickname,
    createTime: dayFromNow(-at / 6),
  }))
}
/**
 * Both lists cover the same trucks; the start ids keep their rows apart.
 */
export const confirmations = { SG: history(66001), JG: history(67001) }

/** A busy day at the weighbridge. */
export const weighings = Array.from({ length: 2000 }, (_, at) => {
  const { ship, billNumber, client, planWeight } = entrusts[at % entrusts.length]!
  // Every fifth truck has only its first weight so far: record2 stays '' and weight2 0.
  const isFull = at % 5 > 0
  // record1 lies 40/2100 of a day, about 27 minutes, before record2, and 2000 rows at this step
  // stay within one day.
  return {
    ship,
    billnumber: billNumber,
    billNo: `B${at % 30}-0${at % 4}`,
    stackPosition: `B${at % 30}-0${at % 4}`,
    truck: `津C${10000 + at * 7}`,
    record1: dayFromNow(-(at + 40) / 2100),
    weight1: 15.2,
    record2: isFull ? dayFromNow(-at / 2100) : '',
    weight2: isFull ? 46.8 : 0,
    allocWeight: 28 + planWeight % 7,
    confirm: isFull ? '是' : '',
    confirm2: '',
    confirmer: clerks[at % 4]!.nickname,
    type_New: ['疏港', '集港', '内转'][at % 3],
    ticket: `P26${40000 + at}`,
    client,
  }
})
