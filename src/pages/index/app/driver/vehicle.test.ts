import type { VehicleValues } from './vehicle'
import type { Vehicle } from '@/orlet/api/vehicle'
import { expect, it } from 'vitest'
import { failedCheck } from '@/orlet/config/formRules'
import { newVehicle, parseAxleClass, readVehicle, vehicleBody } from './vehicle'
import { vehicleCards, vehiclePictures } from './vehicleCards'
import { vehicleRows } from './vehicleRows'

/**
 * A truck with nothing left to ask for: the unchanged case below expects no problem. Each test
 * changes this base, so a new required field has to be added here, or unrelated cases fail.
 */
const entered: Partial<VehicleValues> = {
  vehicle: '津C12345',
  plateColorCode: '2',
  vehicleCategoryCode: '01',
  contacts: '陈师傅',
  contactPhone: '13900001001',
  vehicleTypeCode: 'H02',
  vehicleLength: '9.6',
  vehicleAttribute: '2',
  driverCertNo: '1201',
  drivingPermitDeadline: '2031-05-01',
  insurer: '星河口保险',
  insureNo: 'JQ1',
  insureAmount: '20',
  insureEnd: '2031-05-01',
  imgInsurePolicy: '/policy',
  imgDrivingPermit: '/licence',
}
/**
 * Later spreads win: defaults first, then the base, then the change under test.
 */
const vehicle = (more: Partial<VehicleValues> = {}) => ({ ...newVehicle(), ...entered, ...more })

/** As the gateway answers what it was sent. */
function stored(values: VehicleValues) {
  // The two parts are sent as DTO and answered as VO. Of the rest just the fields named below come
  // back, so one that vehicleBody newly puts at the top level must be added here to survive the
  // round trip.
  const { vehicleFreightDTO, vehicleRoutineDTO, ...record } = vehicleBody(values)
  return { id: record.id, vehicle: record.vehicle, plateColorCode: record.plateColorCode, vehicleType: record.vehicleType, vehicleCategoryCode: record.vehicleCategoryCode, insureBegin: record.insureBegin, vehicleFreightVO: vehicleFreightDTO, vehicleRoutineVO: vehicleRoutineDTO } as Vehicle
}

// Each row has a change to the base and the values expected after the round trip. The type of
// permit is worked out from its date: 2099-12-31 reads as 'long', 2030-01-02 as 'short', and no
// date as none. A trailer is blanked for category '01' and kept for '02'.
it.each([
  ['a permit that was never entered', {}, { transportPermitDeadline: '', transportPermitType: '' }],
  ['a permit without end', { transportPermitDeadline: '2099-12-31' }, { transportPermitType: 'long' }],
  ['a permit with an end', { transportPermitDeadline: '2030-01-02' }, { transportPermitDeadline: '2030-01-02', transportPermitType: 'short' }],
  ['papers and photos of a bulk truck', { imgRelyProtocol: '/a', imgVehicleHead: '/b', imgVehicleTail: '/c', vin: 'V1' }, { imgRelyProtocol: '/a', imgVehicleHead: '/b', imgVehicleTail: '/c', vin: 'V1' }],
  ['no trailer of a truck that has none', { trailerPlate: '津1挂', trailerTransportPermitDeadline: '2030-01-02' }, { trailerPlate: '', trailerTransportPermitDeadline: '' }],
  ['the trailer of a container truck', { vehicleCategoryCode: '02', trailerPlate: '津1挂' }, { trailerPlate: '津1挂' }],
  ['a plate of the port', { plateColorCode: '5', vehicle: 'A12345 ' }, { vehicle: 'A12345' }],
  ['the owner of a vehicle that visits', { vehicleType: '1', vehicleCategoryCode: '06', vehicleOwnerName: '王调度' }, { vehicleOwnerName: '王调度', vehicleTypeCode: '' }],
] satisfies [string, Partial<VehicleValues>, Partial<VehicleValues>][])('brings back %s', (_, change, expected) => {
  // Compares the listed fields alone; others may differ from what was entered.
  expect(readVehicle(stored(vehicle(change)), [])).toMatchObject(expected)
})

function firstProblem(values: VehicleValues) {
  const rows = vehicleRows(values, { plate_color: [], vehicle_length: [], vehicle_attribute: [], insure_comp: [] }, () => {})
  // Rows without a key have no value to check. The first message in row order wins, so a case that
  // expects a later message also shows that the rows before it passed.
  return rows.map(row => 'key' in row ? failedCheck(row.rule, values[row.key]) : undefined).find(Boolean)
}
/**
 * Fills in the other branch, vehicleType '1', up to the one paper that category '07' still asks
 * for and '06' doesn't.
 */
const routine = { vehicleType: '1', vehicleCategoryCode: '07', contactCertNo: '120101198001010018', vehicleOwnerName: '王', vehicleOwnerPhone: '13900001001', vehicleOwnerAddress: '港', certificateType: '1', certificateNo: '1', imgVehicleBody: '/a', imgDriverLicense: '/b' }

// Pairs of rows mark the limits. Insurance may begin on the day it ends, 2031-05-01, but not a day
// later; 4 tonnes need no permit number, 4.9 do. With a load of 25 the permit is asked for step by
// step: type, then date if 'short', then picture. The number 12900001001 passes as contactPhone
// but fails as the owner's phone.
it.each([
  [{}, undefined],
  [{ vehicleCategoryCode: '' }, '请选择车辆类型'],
  [{ vehicle: '津C1234' }, '请输入正确的车牌号'],
  [{ contacts: '阿依古丽·买买提' }, undefined],
  [{ contacts: 'Chen' }, '请输入正确联系人'],
  [{ contactPhone: '12900001001' }, undefined],
  [{ driverCertNo: '' }, '请填写从业资格证号'],
  [{ insureBegin: '2031-05-01' }, undefined],
  [{ insureBegin: '2031-05-02' }, '保险开始时间不能大于保险截止时间'],
  [parseAxleClass('2轴-载货汽车-4吨'), undefined],
  [parseAxleClass('2轴-载货汽车-4.9吨'), '车头道路运输证号不能为空'],
  [{ vehicleLoadWeight: 25, transportPermitNo: '1' }, '请选择运输证截止日类型'],
  [{ vehicleLoadWeight: 25, transportPermitNo: '1', transportPermitType: 'short' }, '请选择车头运输证截止日期'],
  [{ vehicleLoadWeight: 25, transportPermitNo: '1', transportPermitType: 'long' }, '请上传道路运输证'],
  [{ vehicleCategoryCode: '05' }, '请选择保险开始时间'],
  [{ vehicleCategoryCode: '04', insureBegin: '2030-01-01', imgTransportPermit: '/p' }, '请上传驾驶员资格证'],
  [{ ...routine, vehicleOwnerPhone: '12900001001' }, '手机号格式错误'],
  [{ ...routine }, '请上传车辆备案函'],
  [{ ...routine, vehicleCategoryCode: '06' }, undefined],
] satisfies [Partial<VehicleValues>, string | undefined][])('asks of a vehicle what it needs: %j', (change, problem) => {
  expect(firstProblem(vehicle(change))).toBe(problem)
})

it('shows a stored vehicle whose part is missing', () => {
  const bare = { vehicleType: '0', vehicleCategoryCode: '02', vehicleFreightVO: null } as Vehicle
  // A null part must still give all six cards, in this order.
  expect(vehicleCards(bare, []).map(({ title }) => title)).toEqual(['车辆详情', '补充信息', '挂车信息', '交强险信息', '商业险信息', '货运险信息'])
  // Pictures may be listed, but none may have a path.
  expect(vehiclePictures(bare).some(({ path }) => path)).toBe(false)
})
