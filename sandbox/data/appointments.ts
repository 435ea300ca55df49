import { dayFromNow } from '../core'

const places = [['B_NORTH', '北港散货码头'], ['B_ORE', '矿石码头'], ['B_GRAIN', '粮油码头']] as const
/** Every state that a visit can be in. */
const statuses = ['0', '00', '01', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '-1']
const trucks = {
  special: [['津C51807', '2', '范师傅', '7401'], ['津AD30265', '3', '吕师傅', '7402']],
  other: [['津C46092', '2', '刘师傅', '7501'], ['津AF71530', '4', '何师傅', '7502']],
} as const

export type Family = keyof typeof trucks

/** The states of confirmation and release stand as lists ask for them; records name them in letters of their own. */
export function cargoAppointment(family: Family, at: number) {
  const status = statuses[at % statuses.length]!
  const [zyplaceCode, zyplaceName] = places[at % places.length]!
  const [vehicle, plateColorCode, contacts, vehicleId] = trucks[family][at % 2]!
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
    confirmCompName: '北港集装箱码头',
    confirmState: status === '0' || status === '00' ? '0' : status === '-1' ? '-1' : '1',
    confirmStatus: status === '0' ? '0' : '1',
    releaseState: ['8', '9'].includes(status) ? '1' : '0',
    outHarborTime: status === '9' ? dayFromNow(-at, '16:20:00') : '',
    createTime: dayFromNow(-at),
  }
}

const listOf = (family: Family) => Array.from({ length: 28 }, (_, at) => cargoAppointment(family, at))
export const cargoAppointments = { special: listOf('special'), other: listOf('other') }
