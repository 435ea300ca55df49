/*
 * Makes up visits for bulk cargo, each built on a claim from the pallets, whose entrust number,
 * cargo and place it copies. The index sets the ids, the state and the age of a visit, and the
 * caller chooses the claim.
 */
import { dayFromNow } from '../core'
import { claims } from './pallets'

/** Every state that a visit can be in. */
const statuses = ['0', '00', '01', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '-1']

export function bulkAppointment(at: number, claim: (typeof claims)[number]) {
  // Fourteen states over twenty-seven visits: each comes up twice except '-1', which only index 13
  // has.
  const status = statuses[at % statuses.length]!
  const { entrustNo, nbwtno, palletId, cargoName, cargoDescribe, zyplaceCode, zyplaceName, jsflag } = claim
  // Only '0' counts as unconfirmed here, so '00' already has confirmState '1'.
  return {
    id: String(97001 + at),
    appointNo: `SH2026${50001 + at}`,
    accountId: '2002',
    vehicleId: '7201',
    vehicle: '津C70315',
    plateColorCode: '2',
    plateColorName: '黄',
    driverCertNo: '120172010000218',
    vehicleAttribute: '3',
    axleNum: 3,
    vehicleLoadWeight: 25,
    contacts: '刘师傅',
    contactPhone: '13900001001',
    palletMainId: claim.id,
    palletId,
    nbwtno,
    entrustNo,
    cargoName,
    cargoDescribe,
    zyplaceCode,
    zyplaceName,
    jsflag,
    bulkWeight: '18.5',
    bulkAmount: '' as string | null,
    status,
    confirmCompId: '2005',
    confirmCompCode: '2005',
    confirmCompName: '北港集装箱码头',
    /** As lists ask for it; records name it by a letter. */
    confirmState: status === '0' ? '0' : status === '-1' ? '-1' : '1',
    confirmStatus: status === '0' ? '0' : '1',
    confirmRemark: status === '-1' ? '该委托已完成' : '',
    remark: '',
    createUserName: '王调度',
    createTime: dayFromNow(-at),
    updateTime: dayFromNow(-at),
  }
}
/**
 * When the claims run out they start again from the first, so several visits can share one. There
 * must be at least one claim, or bulkAppointment has nothing to take apart.
 */
export const bulkAppointments = Array.from({ length: 27 }, (_, at) => bulkAppointment(at, claims[at % claims.length]!))
