/*
 * Builds the sample vehicles of accounts 2001 and 2002. vehicle() makes the common part and then,
 * by category, fills just one of two detail objects: categories 01 to 05 get a fresh one from
 * freight(), 06 and 07 the shared routine. The other is null, in step with vehicleType. Dates are
 * worked out once, at load.
 */
import { dayFromNow } from '../core'

const categories: Record<string, string> = { '01': '件散货车', '02': '集装箱车', '03': '其他货运', '04': '危险品车辆', '05': '普货油罐车', '06': '事务性车辆', '07': '辅助生产车辆' }
/**
 * Numeric keys are strings at run time, so the code '2' finds its colour; an unlisted code gives
 * '' in vehicle().
 */
const colors: Record<string, string> = { 1: '蓝', 2: '黄', 3: '绿', 4: '黄绿' }

/**
 * The names are Chinese and have to be encoded for the query string.
 */
const picture = (name: string) => `/admin/sys-file/show?fileName=${encodeURIComponent(name)}.jpg`
/**
 * Used for both policies of a freight vehicle, so they run over the same period.
 */
const insurance = { begin: dayFromNow(-125, '00:00:00'), end: dayFromNow(240, '00:00:00') }

/**
 * One object for all routine vehicles: a change made through one of them shows in the others.
 * Replace the object to change a single vehicle.
 */
const routine = {
  vehicleOwnerName: '澜汐顺达车队',
  vehicleOwnerPhone: '13800000002',
  vehicleOwnerAddress: '港城路18号',
  certificateType: '2',
  certificateNo: '91120000MA00000018',
  imgDrivingPermit: picture('行驶证'),
  imgVehicleBody: picture('车身'),
  imgDriverLicense: picture('驾驶证'),
  imgInsurePolicy: picture('保单'),
  imgVehicleRegister: '',
}

/**
 * The vehicle's numeric id is worked into the certificate numbers to keep them distinct. Its four
 * digits bring the vin to 17 characters, 6 + 4 + 7.
 */
function freight(at: number, category: string) {
  // Container trucks also get the trailer fields; for others the spread of false adds nothing.
  // Category 04 adds its two certificates in the same way.
  const isContainerTruck = category === '02'
  return {
    vehicleTypeCode: isContainerTruck ? 'H03' : 'H02',
    vehicleTypeName: isContainerTruck ? '集装箱半挂车' : '厢式货车',
    vehicleLength: isContainerTruck ? '13.75' : '9.6',
    vehicleAttribute: isContainerTruck ? '6' : '3',
    axleNum: isContainerTruck ? 6 : 3,
    vehicleLoadWeight: isContainerTruck ? 49 : 25,
    driverCertNo: `1201${at}0000218`,
    transportPermitNo: `津交运管字${at}号`,
    transportPermitDeadline: '2099-12-31 00:00:00',
    drivingPermitDeadline: dayFromNow(600, '00:00:00'),
    bizInsurer: '星河口保险',
    bizInsurerCode: 'I02',
    bizInsureNo: `SY${at}2026`,
    bizPremiumAmount: 100,
    bizInsureBegin: insurance.begin,
    bizInsureEnd: insurance.end,
    vehicleFullLoadWeight: isContainerTruck ? 49 : 25,
    owner: '澜汐顺达车队',
    userCharacter: '货运',
    vin: `LZGCL2${at}A000001`,
    issuingOrganizations: '交通管理支队',
    registerDate: dayFromNow(-900, '00:00:00'),
    issueDate: dayFromNow(-890, '00:00:00'),
    vehicleExaminedExpirationDate: dayFromNow(200, '00:00:00'),
    ...(isContainerTruck && { trailerPlate: `津${at}挂`, trailerWeight: 6.5, trailerLength: 12.4, trailerWidth: 2.5, trailerHight: 1.5, trailerRailHigh: '低', imgTrailer: picture('挂车') }),
    imgDrivingPermit: picture('行驶证'),
    imgTransportPermit: picture('道路运输证'),
    imgInsurePolicy: picture('交强险保单'),
    ...(category === '04' && { imgHazmatDriverCert: picture('驾驶员资格证'), imgHazmatEscortCert: picture('押运员资格证') }),
  }
}

/**
 * The id must end in two digits, as createTime goes back five days for each: 7104 was made 20 days
 * ago. The category must be a key of categories.
 */
function vehicle(id: string, accountId: string, plate: string, plateColorCode: string, contacts: string, contactPhone: string, category = '01') {
  // '05' is not above 5, so tank trucks still count as freight.
  const isRoutine = Number(category) > 5
  return {
    id,
    accountId,
    vehicle: plate,
    plateColorCode,
    plateColorName: colors[plateColorCode] ?? '',
    vehicleType: isRoutine ? '1' : '0',
    vehicleCategoryCode: category,
    vehicleCategoryName: categories[category]!,
    contacts,
    contactPhone,
    contactCertNo: isRoutine ? '120101198001010018' : '',
    remark: '',
    insurer: '潮平财产保险',
    insurerCode: 'I01',
    insureNo: `JQ${id}2026`,
    insureAmount: 20,
    insureBegin: insurance.begin,
    insureEnd: insurance.end,
    createUserName: contacts,
    createTime: dayFromNow(-Number(id.slice(-2)) * 5),
    vehicleFreightVO: isRoutine ? null : freight(Number(id), category),
    vehicleRoutineVO: isRoutine ? routine : null,
  }
}

/**
 * The generated rows take ids 7201 to 7214, so keep written ones out of that range.
 */
export const vehicles = [
  vehicle('7101', '2001', '津C12345', '2', '陈师傅', '13800000001'),
  vehicle('7102', '2001', '津AD08816', '4', '陈师傅', '13800000001'),
  vehicle('7103', '2001', '津B6K218', '1', '陈师傅', '13800000001', '06'),
  vehicle('7104', '2001', '津C60518', '2', '陈师傅', '13800000001', '02'),
  vehicle('7301', '2002', '津C88301', '2', '刘师傅', '13900001001', '02'),
  vehicle('7302', '2002', '津AD20617', '4', '何师傅', '13900001002', '02'),
  vehicle('7401', '2002', '津C51807', '2', '范师傅', '13900001004', '04'),
  vehicle('7402', '2002', '津AD30265', '3', '吕师傅', '13900001005', '05'),
  vehicle('7501', '2002', '津C46092', '2', '刘师傅', '13900001001', '03'),
  vehicle('7502', '2002', '津AF71530', '4', '何师傅', '13900001002', '03'),
  vehicle('7601', '2002', '津B2H590', '1', '王调度', '13800000002', '06'),
  ...Array.from({ length: 14 }, (_, at) => vehicle(String(7201 + at), '2002', `津C${70315 + at * 137}`, '2', ['刘师傅', '何师傅', '马师傅'][at % 3]!, `1390000${String(1001 + at)}`)),
]
