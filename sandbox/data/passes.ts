/*
 * Builds the papers that let vehicles into the port: routine passes, white lists and long-term
 * card applications, along with the files attached to them. Passes and applications borrow plates
 * and insurance dates from the vehicles of account 2002, going round that list again when it runs
 * out. States come from the position, so each one turns up among the samples.
 */
import { dayFromNow } from '../core'
import { vehicles } from './vehicles'

/**
 * Must not be empty: the remainder by a length of zero is NaN, so the lookup finds nothing and
 * loading fails at the first pass.
 */
const fleet = vehicles.filter(({ accountId }) => accountId === '2002')
const paper = '/admin/sys-file/show?fileName=样本.jpg'

export const routines = Array.from({ length: 12 }, (_, at) => {
  const vehicle = fleet[at % fleet.length]!
  // Shares its cycle of three with the status, so passes of type 2 are all refused ones and type 1
  // has the other two states.
  const attributeType = at % 3 === 2 ? 2 : 1
  const status = [0, 1, -1][at % 3]!
  const vehicleCategoryName = attributeType === 1 ? '事务性车辆' : '辅助生产车辆'
  // The deadline and markExpired are set separately and have to agree: index 6 still has 200 - 180
  // = 20 days left, index 7 ended 10 days ago, hence the test for more than 6. Change the two
  // together.
  return {
    id: String(63001 + at),
    accountId: '2002',
    vehicleId: vehicle.id,
    vehicle: vehicle.vehicle,
    plateColorCode: vehicle.plateColorCode,
    attributeType,
    vehicleCategoryName,
    entryReason: ['送餐车辆进港', '设备检修', '船员接送'][at % 3]!,
    deadline: dayFromNow(200 - at * 30, '00:00:00'),
    markExpired: at > 6 ? 1 : 0,
    status,
    statusName: { '0': '待审核', '1': '已终审', '-1': '审核不通过' }[status],
    auditRemark: status === -1 ? '车身照片不清晰' : '',
    createAccountName: '澜汐顺达车队',
    createUserName: '王调度',
    createTime: dayFromNow(-at * 9),
    vehicleVO: { insureEnd: vehicle.insureEnd, vehicleCategoryName },
  }
})

/**
 * Leaving days undefined means the entry does not expire: isExpiry is 0 and the date is empty.
 * Zero would count as a real date, today. Whatever identifies the vehicle or the company comes in
 * who and is spread last.
 */
function entry(id: string, type: 'C' | 'S', days: number | undefined, who: object) {
  return {
    id,
    type,
    isExpiry: days === undefined ? 0 : 1,
    expiryDate: days === undefined ? '' : dayFromNow(days, '00:00:00'),
    createUserName: '孙站长',
    createTime: dayFromNow(-30),
    ...who,
  }
}
/**
 * One entry for each case: without an end, ending in 60 days, and ended five days ago.
 */
export const vehicleWhiteList = [
  entry('64001', 'C', undefined, { vehicle: '津C70315', plateColorCode: '2', plateColorName: '黄' }),
  entry('64002', 'S', 60, { vehicle: '津AD20617', plateColorCode: '4', plateColorName: '黄绿' }),
  entry('64003', 'C', -5, { vehicle: '澜汐A12345', plateColorCode: '5', plateColorName: '澜汐-白' }),
]
export const fleetWhiteList = [
  entry('64101', 'C', undefined, { accountId: '2002', accountName: '澜汐顺达车队' }),
  entry('64102', 'S', 20, { accountId: '2021', accountName: '青螺通达运输有限公司' }),
]

export const cardApplications = Array.from({ length: 14 }, (_, at) => {
  const vehicle = fleet[at % fleet.length]!
  // Texts here, unlike the numbers of the routine passes, and the checks below compare them as
  // texts. With eight states and 14 applications, the first six come up twice.
  const status = ['0', '5', '1', '2', '-1', '3', '4', '6'][at % 8]!
  // Status 0 has no auditor and no audit time; all others were audited a day after they were made,
  // so index 1 dates from 6 days ago and its audit from 5. Index 0 has status 0, which keeps an
  // audit time in the future from appearing. Only -1 and 6 carry a remark, and only 5 has markCard
  // set.
  return {
    id: String(65001 + at),
    accountId: '2002',
    vehicle: vehicle.vehicle,
    plateColorCode: vehicle.plateColorCode,
    status,
    mtCompName: at % 2 ? '北港散货码头有限公司' : '北港集装箱码头',
    markDue: at > 10 ? 1 : 0,
    markIn: at % 3 ? 1 : 0,
    markRead: 1,
    markCard: status === '5' ? 1 : 0,
    insureEnd: vehicle.insureEnd,
    auditRemark: ['-1', '6'].includes(status) ? '保单照片不清晰' : '',
    remark: '',
    createUserName: '王调度',
    createAccountName: '澜汐顺达车队',
    createTime: dayFromNow(-at * 6),
    hcAuditUserName: status === '0' ? '' : '周审核',
    hcAuditTime: status === '0' ? '' : dayFromNow(-at * 6 + 1),
  }
})

/** What each account has on record; the fleet's is complete. */
export const papers: Record<string, { imgRoutineCommitment?: string, imgRoutineBusiness?: string, commitment?: string, agreements: { clientCode: string, clientName: string, imgPortAgreement: string, createTime: string }[] }> = {
  2002: {
    imgRoutineCommitment: paper,
    imgRoutineBusiness: paper,
    commitment: paper,
    agreements: [{ clientCode: '2005', clientName: '北港集装箱码头', imgPortAgreement: paper, createTime: dayFromNow(-60) }],
  },
}
/**
 * A single object, not one for each application, so it should be copied before a field is changed.
 */
export const cardFiles = { licenseFile: paper, legalPersonCertFront: paper, imgLongCardCommitment: paper, imgPortAgreement: paper, imgDrivingPermit: paper, imgInsurePolicy: paper }
export const routineFiles = { licenseFile: paper, imgRoutineCommitment: paper, imgRoutineBusiness: paper, imgDrivingPermit: paper, imgVehicleBody: paper, imgVehicleRegister: paper }
