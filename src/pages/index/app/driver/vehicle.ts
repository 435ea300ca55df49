/*
 * Turns a stored vehicle into flat form values and back. readVehicle lays the freight or the
 * routine part over empty values, and vehicleBody splits them again into one of the two parts. The
 * field lists steer both ways, so a new field has to join the list of its part to be read and
 * sent. traitsOf decides from type, category and rated load which fields are stored.
 */
import type { Vehicle } from '@/orlet/api/vehicle'
import type { DictItem } from '@/orlet/store/dict'
import { isPortPlate, portPrefix } from '@/components/plate/plate'
import { vehicleTypeOf } from '@/components/vehicle/categories'
import { labelOf } from '@/orlet/hooks/getDictData'

/** The fields of a vehicle's record, by the part of it that they belong to. */
const ownFields = [
  'id',
  'vehicle',
  'plateColorCode',
  'plateColorName',
  'vehicleCategoryCode',
  'vehicleCategoryName',
  'contacts',
  'contactPhone',
  'contactCertNo',
  'remark',
  'insurer',
  'insurerCode',
  'insureNo',
  'insureAmount',
  'insureBegin',
  'insureEnd',
] as const
const freightFields = [
  'vehicleTypeCode',
  'vehicleTypeName',
  'vehicleLength',
  'vehicleLoadWeight',
  'vehicleAttribute',
  'axleNum',
  'driverCertNo',
  'transportPermitNo',
  'transportPermitDeadline',
  'drivingPermitDeadline',
  'bizInsurer',
  'bizInsurerCode',
  'bizInsureNo',
  'bizPremiumAmount',
  'bizInsureBegin',
  'bizInsureEnd',
  'cargoInsurer',
  'cargoInsurerCode',
  'cargoInsureNo',
  'cargoInsurance',
  'cargoInsureBegin',
  'cargoInsureEnd',
  'imgDrivingPermit',
  'imgInsurePolicy',
  'imgTransportPermit',
  'imgRelyProtocol',
  'imgVehicleHead',
  'imgVehicleTail',
  'imgHazmatDriverCert',
  'imgHazmatEscortCert',
  'imgBizInsurePolicy',
  'imgCargoInsurePolicy',
] as const
const licenceFields = [
  'vehicleFullLoadWeight',
  'owner',
  'userCharacter',
  'vin',
  'issuingOrganizations',
  'registerDate',
  'issueDate',
  'vehicleExaminedExpirationDate',
] as const
const trailerFields = [
  'trailerPlate',
  'trailerTransportPermitNo',
  'trailerTransportPermitDeadline',
  'trailerWeight',
  'trailerLength',
  'trailerWidth',
  'trailerHight',
  'trailerRailHigh',
  'imgTrailer',
  'imgTrailerTransportPermit',
] as const
/**
 * imgDrivingPermit and imgInsurePolicy also stand in freightFields. The form has one key for both,
 * which works because a vehicle is read from and sent to one part.
 */
const routineFields = [
  'vehicleOwnerName',
  'vehicleOwnerPhone',
  'vehicleOwnerAddress',
  'certificateType',
  'certificateNo',
  'imgDrivingPermit',
  'imgInsurePolicy',
  'imgVehicleBody',
  'imgDriverLicense',
  'imgVehicleRegister',
] as const

type Field = (typeof ownFields | typeof freightFields | typeof licenceFields | typeof trailerFields | typeof routineFields)[number]

/** All that the form holds, as text; days without their time. */
export type VehicleValues = Record<Exclude<Field, 'axleNum' | 'vehicleLoadWeight'>, string> & {
  /** Numbers once an axle class was chosen. */
  axleNum: string | number
  vehicleLoadWeight: string | number
  vehicleType: string
  /** Whether the permit has an end: "long", "short", or not told yet. Only the day is stored. */
  transportPermitType: string
}

/** What proves who owns a vehicle. */
export const ownerDocuments = [{ label: '居民身份证', value: '1' }, { label: '企业营业执照', value: '2' }]

/** Stored for a permit without end. */
export const noEnd = '2099-12-31'

/**
 * Goes by the end of the name, so a new day field must end in one of these words. Otherwise its
 * time is not cut off on reading and not added on storing.
 */
const isDay = (field: string) => /(?:Deadline|Begin|End|Date)$/.test(field)

function read(fields: readonly Field[], record: object = {}) {
  return Object.fromEntries(fields.map((field) => {
    // A zero stays as "0"; null and missing values become empty text.
    const text = String((record as Record<string, unknown>)[field] ?? '')
    return [field, isDay(field) ? text.slice(0, 10) : text]
  }))
}

export function newVehicle(): VehicleValues {
  const fields = [ownFields, freightFields, licenceFields, trailerFields, routineFields].flat()
  return { ...read(fields), vehicleType: '0', transportPermitType: '' } as VehicleValues
}

/** An axle class reads "3轴-…-25吨": axles and rated load. */
export function parseAxleClass(label: string): Partial<VehicleValues> {
  // "3轴-…-25吨" gives 3 axles and a load of 25, as parsing stops at the unit. A label with fewer
  // than three parts gives no fields, so merging the result overwrites nothing.
  const [axles = '', , load] = label.split('-')
  return load ? { axleNum: Number.parseInt(axles), vehicleLoadWeight: Number.parseFloat(load) } : {}
}

/** A stored vehicle as the form shows it. What the form does not know goes back as it came. */
export function readVehicle(record: Vehicle, axleClasses: DictItem[]): VehicleValues {
  const { vehicleFreightVO: freight, vehicleRoutineVO: routine } = record
  // Later spreads win: empty values first, then the raw record, then its cleaned fields. If both
  // parts are there, the routine one is taken.
  const values: VehicleValues = {
    ...newVehicle(),
    ...record as object,
    ...read(ownFields, record),
    ...(routine ? read(routineFields, routine) : freight && read([...freightFields, ...licenceFields, ...trailerFields], freight)),
    vehicleType: String(record.vehicleType ?? vehicleTypeOf(record.vehicleCategoryCode)),
  }
  // fullPlate puts the prefix back on storing; left in here, it would be there twice.
  if (isPortPlate(values.plateColorCode))
    values.vehicle = values.vehicle.replace(portPrefix, '')
  const { transportPermitDeadline: end } = values
  // An empty day leaves the type empty, 2099-12-31 gives "long" and another day "short". The
  // comparison works because read has already cut off the time.
  values.transportPermitType = end && (end === noEnd ? 'long' : 'short')
  return Object.assign(values, parseAxleClass(labelOf(axleClasses, values.vehicleAttribute)))
}

/** What a vehicle is decides what its form asks for and what is stored. */
export function traitsOf({ vehicleType, vehicleCategoryCode: category, vehicleLoadWeight }: Pick<VehicleValues, 'vehicleType' | 'vehicleCategoryCode' | 'vehicleLoadWeight'>) {
  // Category 04 sets both isHazardous and isTanker, 05 just isTanker. The load limit is exclusive:
  // 4.5 is not heavy, and an empty load counts as 0.
  const isFreight = vehicleType === '0'
  const carries = (...categories: string[]) => isFreight && categories.includes(category)
  return {
    isFreight,
    isBulkTruck: carries('01'),
    isContainerTruck: carries('02'),
    isHazardous: carries('04'),
    isTanker: carries('04', '05'),
    hasLicenceDetails: carries('01', '02'),
    isHeavy: isFreight && Number(vehicleLoadWeight) > 4.5,
  }
}

export function fullPlate({ vehicle, plateColorCode }: Pick<VehicleValues, 'vehicle' | 'plateColorCode'>) {
  return (isPortPlate(plateColorCode) ? portPrefix : '') + vehicle.trim()
}

const atMidnight = (day?: string | number) => day ? `${day} 00:00:00` : null

/**
 * The way back from read: an empty day becomes null, another one gets midnight, as in "2099-12-31
 * 00:00:00", and other missing values become empty text.
 */
function part(fields: readonly Field[], values: Partial<VehicleValues>) {
  return Object.fromEntries(fields.map(field => [field, isDay(field) ? atMidnight(values[field]) : values[field] ?? '']))
}

/** What is sent to store a vehicle. */
export function vehicleBody({ transportPermitType, ...values }: VehicleValues) {
  // One of the two parts is null. Trailer fields of a freight vehicle other than a container truck
  // are sent blank, whereas licence fields are left out of the part unless the category is 01 or
  // 02.
  const { isFreight, isContainerTruck, hasLicenceDetails } = traitsOf(values)
  return {
    ...values,
    ...part(['insureBegin', 'insureEnd'], values),
    vehicle: fullPlate(values),
    vehicleFreightDTO: isFreight
      ? {
          ...part(freightFields, values),
          ...part(trailerFields, isContainerTruck ? values : {}),
          ...(hasLicenceDetails && part(licenceFields, values)),
        }
      : null,
    vehicleRoutineDTO: isFreight ? null : part(routineFields, values),
  }
}
