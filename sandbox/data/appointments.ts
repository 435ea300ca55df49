/*
 * Makes up visits with special and other cargo, together with the logs, void applications and
 * waste transfers that belong to them. Nearly everything about a visit follows from its index, so
 * states, places and trucks come round in fixed cycles and a given index keeps its id and state.
 * The waste transfers copy fields from the finished list of other cargo, which therefore has to be
 * built before them.
 */
import { dayFromNow } from '../core'

const places = [['B_NORTH', '北港散货码头'], ['B_ORE', '矿石码头'], ['B_GRAIN', '粮油码头']] as const
/** Every state that a visit can be in. */
const statuses = ['0', '00', '01', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '-1']
/**
 * Each family needs exactly the two trucks that the index picks by at % 2. A row holds the plate,
 * the code of its colour, the driver and the vehicle id, in the order in which cargoAppointment
 * takes them apart.
 */
const trucks = {
  special: [['津C51807', '2', '范师傅', '7401'], ['津AD30265', '3', '吕师傅', '7402']],
  other: [['津C46092', '2', '刘师傅', '7501'], ['津AF71530', '4', '何师傅', '7502']],
} as const

/** What happened to a visit, the latest first. */
export function visitLog(status: string, createTime: string) {
  // The regular course; a visit has passed through everything before its present state. '00', '10'
  // and '-1' aren't on it, so their log is just '0' followed by the state itself.
  const way = ['0', '01', '1', '2', '3', '4', '5', '6', '7', '8', '9']
  // State '2' gives '0', '01', '1', '2' at 08:10, 09:10, 10:10 and 11:10 of the day of createTime,
  // then turned round. The longest course has eleven steps and ends at 18:10, so the hours stay
  // within the day.
  const course = way.includes(status) ? way.slice(0, way.indexOf(status) + 1) : ['0', status]
  return course.map((code, at) => ({ status: code, createTime: `${createTime.slice(0, 11)}${String(8 + at).padStart(2, '0')}:10:00` })).reverse()
}

export type Family = keyof typeof trucks

/** The states of confirmation and release stand as lists ask for them; records name them in letters of their own. */
export function cargoAppointment(family: Family, at: number) {
  // There are fourteen states and two trucks, so a given state always comes with the same truck,
  // while the three places move on: state '0' is at the first place for index 0 and at the third
  // for index 14.
  const status = statuses[at % statuses.length]!
  const [zyplaceCode, zyplaceName] = places[at % places.length]!
  const [vehicle, plateColorCode, contacts, vehicleId] = trucks[family][at % 2]!
  // confirmState and confirmStatus differ on purpose of their readers: for state '00' the first is
  // '0' and the second '1', and for '-1' the first is '-1' and the second again '1'. An odd index
  // only carries cargo out and an even one only brings it in, so the fields of the other direction
  // are null.
  return {
    id: String((family === 'special' ? 93001 : 94001) + at),
    appointNo: `${family === 'special' ? 'TZ' : 'QT'}2026${40001 + at}`,
    accountId: '2002',
    vehicleId,
    vehicle,
    plateColorCode: plateColorCode as string,
    contacts: contacts as string,
    contactPhone: '13900001001',
    status,
    zyplaceCode: zyplaceCode as string,
    zyplaceName: zyplaceName as string,
    confirmCompId: '2005',
    confirmCompCode: '2005',
    confirmCompName: '北港集装箱码头',
    confirmState: status === '0' || status === '00' ? '0' : status === '-1' ? '-1' : '1',
    confirmStatus: status === '0' ? '0' : '1',
    releaseState: ['8', '9'].includes(status) ? '1' : '0',
    outHarborTime: status === '9' ? dayFromNow(-at, '16:20:00') : '',
    confirmRemark: status === '-1' ? '到港时间与船期不符' : '',
    ...at % 2
      ? { inType: 1, inCargoType: null, inCargo: null, outType: 2, outCargoType: 1, outCargo: '废旧钢材' }
      : { inType: 2, inCargoType: family === 'special' ? 3 : 1, inCargo: family === 'special' ? '工业甲醇 UN1230' : '港机配件', outType: 1, outCargoType: null, outCargo: null },
    bulkWeight: 12000 + at * 150,
    bulkAmount: at % 3 ? 24 : null,
    createUserName: '王调度',
    createTime: dayFromNow(-at),
  }
}

/**
 * Twenty-eight visits are two full rounds of the fourteen states.
 */
const listOf = (family: Family) => Array.from({ length: 28 }, (_, at) => cargoAppointment(family, at))
export const cargoAppointments = { special: listOf('special'), other: listOf('other') }

/**
 * businessId points at the special visit with index 3, since 93001 + 3 is 93004; its state is '1'.
 * Changing the first id or the order of states changes what this application refers to.
 */
export const voidApplications = [{
  id: '95001',
  applyType: 1,
  state: '-1',
  auditRemark: '车辆已进港',
  applyContents: '货主改期',
  outHarborTime: '',
  contacts: '王调度',
  contactPhone: '13800000002',
  createUserName: '王调度',
  createTime: dayFromNow(-2),
  auditUserName: '孙站长',
  auditTime: dayFromNow(-1),
  imgAttachment: '/admin/sys-file/show?fileName=保函.jpg',
  businessId: '93004',
}]

const evidence = (name: string) => `/admin/sys-file/show?fileName=${name}.jpg`
/**
 * The index sets the transfer's own id, state and remark; the rest of the visit is copied, so a
 * later change to the visit doesn't show here. States run 0, 1, -1, 2, and only the last two carry
 * a remark.
 */
export function wasteTransfer(at: number, appointment: ReturnType<typeof cargoAppointment>) {
  const { id, appointNo, status, vehicle, plateColorCode, contacts, contactPhone, zyplaceName } = appointment
  return {
    id: String(96001 + at),
    appointId: id,
    appointNo,
    appointStatus: status,
    vehicle,
    plateColorCode,
    contacts,
    contactPhone,
    zyplaceName,
    status: [0, 1, -1, 2][at % 4]!,
    confirmRemark: ['', '', '非本港废料', '过磅单不清晰'][at % 4]!,
    isWeighed: '1',
    imgWeight: evidence('过磅单'),
    imgConfirmation: evidence('成交确认书'),
    imgEmptyTruck: evidence('空车车箱'),
    imgLoadingTruck: evidence('装货车箱'),
    imgVehicleHead: evidence('车头'),
    imgPayment: evidence('支付凭证'),
    createUserName: '王调度',
    createTime: dayFromNow(-at),
  }
}
export const wasteTransfers = Array.from({ length: 13 }, (_, at) => wasteTransfer(at, cargoAppointments.other[at]!))
