/*
 * Makes up the container visits of three accounts with their boxes, gate records and orders, and
 * derives applications for toll refunds from them; contracts and refund results stand beside these
 * as plain tables. A visit follows entirely from its index and account: these choose state, place
 * and truck, and the place and box types then decide on amounts and flags. Loading the module also
 * adds the orders of visits in state '05' to the shared portOrders. The refunds pick from the
 * finished visits, so they have to come after them.
 */
import type { AppointedBox, ContainerAppointmentDetail, GateRecord, RefundApplication, RefundResult } from '../../src/orlet/api/portService'
import { dayFromNow, idOf } from '../core'
import { portOrder, portOrders } from './portOrders'

export type Appointment = ContainerAppointmentDetail & { accountId?: string, applyGkyh: number }

const types = { '01': '提重', '02': '提空', '03': '进重', '04': '进空' }
/**
 * Gives each type once, in the order of first appearance: two boxes of '03' give '进重', and '01'
 * with '04' gives '提重,进空'.
 */
export const typesInWords = (boxes: { zyType?: string }[]) => [...new Set(boxes.map(({ zyType }) => types[zyType as keyof typeof types]))].join(',')

/**
 * Indexes 0, 1 and 2 give HCXU4120317, BHTU4128236 and JGSU4136155, the same numbers that the
 * contracts below name. Changing the start or the step would part the two.
 */
const boxNumber = (at: number) => `${['HCXU', 'BHTU', 'JGSU'][at % 3]}${String(4120317 + at * 7919).slice(-7)}`

/**
 * The place decides which numbers a box has: at XSL there is no entrustNo, and only LYGKY fills
 * billno beside billNo. The type decides the rest: '02' has no container number yet, and only '03'
 * has a weight, which is 2200, 3800 or 5400.
 */
function box(at: number, zyplace: string, zyType: string): AppointedBox {
  return {
    id: `${at}`,
    zyType,
    entrustNo: zyplace === 'XSL' ? undefined : `WT26${5000 + at}`,
    billno: zyplace === 'LYGKY' ? `BL26${7000 + at}` : undefined,
    billNo: `BL26${7000 + at}`,
    ctnNo: zyType === '02' ? undefined : boxNumber(at),
    ctnType: ['20GP', '40HQ', '40GP'][at % 3],
    ctnWeight: zyType === '03' ? 2200 + (at % 3) * 1600 : undefined,
    ctnTrade: zyType === '03' ? '1' : undefined,
    ctnOwn: '0',
    markFoodBox: zyplace.startsWith('C_') ? '0' : undefined,
    zyplace,
    amount: zyplace.startsWith('C_') ? 60 : 0,
    vessel: '青螺之星',
    voyage: `26${String(10 + at % 80)}E`,
  }
}

/** What the terminal's gate writes down of a truck that passes. */
export function gateRecords({ detailVOList }: Appointment, way: 'I' | 'O', time = dayFromNow(0)): GateRecord[] {
  // Types '03' and '04' pass on the way in, the other two on the way out, so a visit with '01' and
  // '04' yields one record for each way. '40HQ' is split into '40' and 'HQ', and a missing type
  // gives two empty strings. The seal takes its digits from the date, so time has to start with
  // one in the form 2026-05-18, which gives S260518.
  return (detailVOList ?? []).filter(({ zyType }) => (way === 'I') === ['03', '04'].includes(zyType)).map(({ billNo, entrustNo, ctnNo, ctnType = '', zyType }) => ({
    id: idOf(),
    inOutCyId: way,
    billNo,
    contractNo: entrustNo,
    cntr: ctnNo,
    sealNo: zyType === '01' || zyType === '03' ? `S${time.slice(2, 10).replaceAll('-', '')}` : undefined,
    cntrSizCod: ctnType.slice(0, 2),
    cntrTypCod: ctnType.slice(2),
    efid: zyType === '02' || zyType === '04' ? 'E' : 'F',
    ieid: way === 'I' ? 'E' : 'I',
    inOutCyTim: time,
  }))
}

/** The states that an appointment went through. */
const ways: Record<string, string[]> = { '00': ['00'], '01': ['00', '01'], '02': ['00', '01', '02'], '03': ['00', '01', '02', '03'], '04': ['00', '04'], '05': ['05'], '10': ['00', '10'], '-1': ['00', '01', '-1'] }
/**
 * Nine places and eight states have no common factor, and that is why 72 visits cover every pair.
 * With a tenth place the pairs would repeat after 40 and half of them would never occur.
 */
export const places = ['PSA', 'XDF', 'C_YYYQ', 'C_DONGH', 'XYT', 'LYGKY', 'LYGDT', 'KXZX', 'XSL']
const trucks = [['7301', '津C88301', '2', '刘师傅', '13900001001'], ['7302', '津AD20617', '4', '何师傅', '13900001002']] as const
const ownTruck = ['7104', '津C60518', '2', '陈师傅', '13800000001'] as const
const colours = { 2: '黄色', 4: '黄绿色' }

/** What the port wants for a visit. */
export const bookingOrder = (id: string, accountId: string, price: number, status = '1') => ({ ...portOrder(id, accountId, 'AP', [price], status), orderFrom: '手机应用' })

/** Every state at every terminal comes up within 72 of them. */
function appointment(at: number, accountId: string): Appointment {
  const status = ['01', '02', '00', '05', '03', '04', '10', '-1'][at % 8]!
  const zyplace = places[at % places.length]!
  const [vehicleId, vehicle, plateColorCode, contacts, contactPhone] = accountId === '2001' ? ownTruck : trucks[at % 2]!
  // Three visits share a day, at 17:20, 13:20 and 09:20, so a rising index goes back in time.
  const createTime = dayFromNow(-Math.floor(at / 3), `${String(17 - at % 3 * 4).padStart(2, '0')}:20:00`)
  // Whoever claims a toll back names the box, and who fetches an empty one has none yet.
  const zyTypes = zyplace === 'KXZX' ? ['02'] : [[zyplace === 'PSA' ? '04' : '02'], ['03', '03'], ['01', '04']][at % 3]!
  // Doubling the index leaves room for two boxes per visit, so box ids don't collide within one
  // account.
  const detailVOList = zyTypes.map((zyType, which) => box(at * 2 + which, zyplace, zyType))
  // Two boxes of the same type travel under one entrust number; '01' with '04' keep their own.
  if (zyTypes[0] === zyTypes[1])
    detailVOList[1]!.entrustNo = detailVOList[0]!.entrustNo
  // Counts the full rounds through the nine places. A place always returns at the same at % 9, so
  // the round is what lets glyhType vary there: PSA goes 1, 2, 0 and XDF goes 0, 1.
  const round = Math.floor(at / 9)
  const glyhType = zyplace === 'PSA' ? (round + 1) % 3 : zyplace === 'XDF' ? round % 2 : 0
  // Places starting with C_ cost 60 a box whatever the state; elsewhere only state '05' costs
  // anything, namely 120. An amount of 0 means that there is no order.
  const amount = zyplace.startsWith('C_') ? 60 * zyTypes.length : status === '05' ? 120 : 0
  // Index 3 of account 2002 is in state '05' at C_DONGH with one box, so its order is 72003 over
  // 60 with status '0'. States other than '05' and '04' look up undefined, which makes
  // bookingOrder use its default '1'.
  const order = amount ? bookingOrder(`7${accountId.slice(-1)}${String(at).padStart(3, '0')}`, accountId, amount, { '05': '0', '04': '-2' }[status]) : undefined
  // State '05' always has an amount above 0, so the order exists here.
  if (status === '05')
    portOrders.push(order!)
  // The log gives each step one hour more than the one before. The longest has four steps and
  // starts at 17:20 at the latest, so it ends by 20:20 on the same day.
  const made: Appointment = {
    id: `${accountId}${88001 + at}`,
    appointNo: `JZX26${accountId.slice(-1)}${30001 + at}`,
    accountId,
    vehicleId,
    vehicle,
    plateColorCode,
    plateColorName: colours[plateColorCode],
    contacts,
    contactPhone,
    status,
    zyplace,
    zyTypeList: typesInWords(detailVOList),
    amount,
    tzflag: detailVOList.some(({ ctnNo }) => ctnNo) ? '1' : '0',
    tkflag: '1',
    glyhType,
    glyhCountry: glyhType === 2 ? 'KZ' : null,
    applyGkyh: glyhType ? 1 : 0,
    createUserName: { 2001: '陈师傅', 2002: '王调度', 2003: '李经理' }[accountId]!,
    createTime,
    updateTime: createTime,
    markConfirm: status === '00' ? 'U' : status === '10' ? 'J' : 'C',
    logVOList: ways[status]!.map((step, hour) => ({ status: step, createTime: `${createTime.slice(0, 11)}${String(Number(createTime.slice(11, 13)) + hour).padStart(2, '0')}:20:00` })).reverse(),
    detailVOList,
    inoutVOList: [],
    orderMainVO: order ?? null,
    orderRefundVOList: amount && status === '04' ? [{ id: `R${at}`, refundRecordId: `TK26${1000 + at}`, refundPrice: amount, businessStatus: 0, refundStatus: 3, applyUserName: contacts, applyTime: createTime, auditTime: createTime, auditRemark: '未作业，同意退款', refundTime: createTime }] : [],
  }
  // Added only now because gateRecords reads the boxes of the finished visit. State '02' has come
  // in, and '03' has also gone out, so it gets both sets.
  if (status === '02' || status === '03')
    made.inoutVOList!.push(...gateRecords(made, 'I', createTime))
  if (status === '03')
    made.inoutVOList!.push(...gateRecords(made, 'O', createTime))
  return made
}

export const containerAppointments = [
  ...Array.from({ length: 72 }, (_, at) => appointment(at, '2002')),
  ...Array.from({ length: 18 }, (_, at) => appointment(at, '2001')),
  ...Array.from({ length: 8 }, (_, at) => appointment(at, '2003')),
]

export const entrustNumbers = ['WT265001', 'WT265002', 'WT265003', '']

/** The depots' contracts, by entrust number and by bill. */
export const contracts = [
  { contractno: 'WT265001', billno: 'BL267001', vessel: '青螺之星', voyage: '2611E', ctntype: '40HQ', ctnowner: 'HCX', box: 'HCXU4120317' },
  { contractno: 'WT265002', billno: 'BL267002', vessel: '望澜晨光', voyage: '2612W', ctntype: '20GP', ctnowner: 'BHT', box: 'BHTU4128236' },
  { contractno: 'WT265003', billno: 'BL267003', vessel: '澜汐远帆', voyage: '2613E', ctntype: '40GP', ctnowner: 'JGS', box: 'JGSU4136155' },
  // Nobody has entrusted it yet.
  { contractno: '', billno: 'BL267009', vessel: '澜汐远帆', voyage: '2613E', ctntype: '40GP', ctnowner: 'JGS', box: '' },
]

/** The latest appointment is still to be claimed for. */
function refund(at: number, accountId: string): RefundApplication & { accountId: string } {
  // The index has to stay within the visits that have applyGkyh set. Account 2002 has ten of them,
  // of which the first is skipped, so exactly the nine refunds made below are possible. Fewer
  // visits or another rule for glyhType would leave this undefined.
  const { id, appointNo, vehicle, plateColorCode, plateColorName, contacts, contactPhone, createTime, detailVOList, glyhType } = containerAppointments.filter(one => one.accountId === accountId && one.applyGkyh)[at + 1]!
  const [first, second] = detailVOList!
  const port = glyhType === 1
  const passage = { StationType: 1, StationName: '沙屿场站', StationTime: createTime, AppointNo: appointNo, LoadType: 2, WharfName: '北港集装箱码头', ...port ? { Vessel: '青螺之星', Voyage: '2611E', BlNo: `BL26${7100 + at}` } : { ForeignStation: '阿拉木图', PortStation: '阿拉山口' } }
  // Puts the box's prefix before every key, so No and StationType become c1No and c1StationType.
  // The second box gets its c2 fields only if it has a number; otherwise the spread adds nothing.
  const ofBox = (which: 'c1' | 'c2', No: string) => Object.fromEntries(Object.entries({ No, ...passage, StationAudit: [0, 1, -1][at % 3], WharfAudit: [0, 1, 0][at % 3] }).map(([key, value]) => [which + key, value]))
  return {
    id: `GS${accountId}${at}`,
    accountId,
    appointId: id,
    appointNo,
    vehicle,
    plateColorCode,
    plateColorName,
    contacts,
    contactPhone,
    appointTime: createTime,
    entryStation: '望澜北',
    exitStation: '港城东',
    deductAmountNum: '86.5',
    deductAmountWords: '捌拾陆元伍角',
    glyhType: glyhType!,
    ...ofBox('c1', first?.ctnNo ?? boxNumber(at)),
    ...second?.ctnNo && ofBox('c2', second.ctnNo),
    createAccountName: contacts,
    createTime,
  } as RefundApplication & { accountId: string }
}

export const refunds = [...Array.from({ length: 9 }, (_, at) => refund(at, '2002')), refund(0, '2001')]

/**
 * Every fourth result, from index 0 on, has no refundAmt yet, and only odd indexes have a second
 * box.
 */
export const refundResults: RefundResult[] = Array.from({ length: 25 }, (_, at) => ({
  id: `HS${at}`,
  vehicle: trucks[at % 2]![1],
  plateColorCode: trucks[at % 2]![2],
  ctn1No: boxNumber(at),
  ctn2No: at % 2 ? boxNumber(at + 40) : '',
  deductAmt: 86.5,
  transAmt: 43.25,
  refundAmt: at % 4 ? 43.25 : null,
  preferentialType: at % 3 ? '1' : '2',
  exitTime: dayFromNow(-at, '14:06:00'),
  cardNo: `1201${String(22080000 + at * 37)}`,
  entryStation: '望澜北',
  exitStation: '港城东',
  remark: '',
}))
