/*
 * Builds the form of a bulk booking and turns it into the bodies that are sent. The truck's fields
 * lie flat in the form and come from `truckOf`, whether the source is a vehicle's record or
 * nothing yet; each cargo is an operation made by `operationOf`. `bookingBody` finally joins the
 * one truck with each operation, so a form with two operations gives two bodies.
 */
import type { BulkAppointment, BulkBooking, BulkTruck, ClaimedEntrust } from '@/orlet/api/portService'
import type { Vehicle } from '@/orlet/api/vehicle'
import type { DictItem } from '@/orlet/store/dict'
import { isAnyPlate, isPortPlate, portPrefix } from '@/components/plate/plate'
import { emptyAsNull } from '@/components/portService/truck'
import { needsConfirmation, taskCodes } from './combination'

/**
 * Weight and amount are texts here, so that a field can be blank.
 */
export type Operation = Omit<ClaimedEntrust, 'palletAccountName' | 'remark' | 'bulkWeight' | 'bulkAmount'> & { bulkWeight: string, bulkAmount: string }

export interface BulkForm extends BulkTruck {
  /** What the truck's own record says: it can't be changed here. Nothing for a plate that was typed. */
  truck: BulkTruck | null
  /** The truck has a long-term card. */
  hasCard: boolean
  confirmCompCode: string | number
  confirmCompName: string
  remark: string
  operations: Operation[]
}

/** All that a booking holds of its truck: another truck leaves nothing of the former one. */
export function truckOf(source: Partial<BulkTruck> = {}): BulkTruck {
  // Missing and null both become an empty text, and numbers become text, so each key is present
  // and overwrites the former truck's.
  const text = (key: keyof BulkTruck) => String(source[key] ?? '')
  return {
    vehicleId: source.vehicleId ?? null,
    vehicle: text('vehicle'),
    plateColorCode: text('plateColorCode'),
    plateColorName: text('plateColorName'),
    driverCertNo: text('driverCertNo'),
    trailerPlate: text('trailerPlate'),
    trailerTransportPermitNo: text('trailerTransportPermitNo'),
    transportPermitNo: text('transportPermitNo'),
    vehicleAttribute: text('vehicleAttribute'),
    contacts: text('contacts'),
    contactPhone: text('contactPhone'),
  }
}

/** The freight part of a vehicle's record has what its top level leaves empty. */
export function truckOfVehicle({ vehicleFreightVO, ...vehicle }: Vehicle) {
  // Drops the empty values of the top level, which would otherwise overwrite those of the freight
  // part when spread after them. A 0 counts as a value and stays.
  const known = Object.entries({ ...vehicle, vehicleId: vehicle.id }).filter(([, value]) => value || value === 0)
  return truckOf({ ...vehicleFreightVO, ...Object.fromEntries(known) })
}

/**
 * Picks only the fields of an operation, so a whole record may be passed in. Weight and amount
 * start blank whatever the source holds.
 */
export function operationOf(entrust: Partial<Omit<ClaimedEntrust, 'bulkWeight' | 'bulkAmount'>> = {}): Operation {
  const { id = '', palletId = '', nbwtno = '', entrustNo = '', jsflag = '', zyplaceCode = '', zyplaceName = '', cargoName = '', cargoDescribe = '' } = entrust
  return { id, palletId, nbwtno, entrustNo, jsflag, zyplaceCode, zyplaceName, cargoName, cargoDescribe, bulkWeight: '', bulkAmount: '' }
}

export const newBooking = (): BulkForm => ({ ...truckOf(), truck: null, hasCard: false, confirmCompCode: '', confirmCompName: '', remark: '', operations: [operationOf()] })

/** What a booking takes from an earlier one beside its truck. */
export function bookAgain(earlier: BulkAppointment) {
  // `palletMainId` replaces the earlier booking's own `id`, because an operation's `id` is sent as
  // `bulkPalletId`. A weight or amount of 0 turns blank.
  const { palletMainId, bulkWeight, bulkAmount, confirmCompCode, confirmCompName, remark } = earlier
  return {
    confirmCompCode: confirmCompCode ?? '',
    confirmCompName: confirmCompName ?? '',
    remark: remark ?? '',
    operations: [{ ...operationOf({ ...earlier, id: String(palletMainId ?? '') }), bulkWeight: String(bulkWeight || ''), bulkAmount: String(bulkAmount || '') }],
  }
}

/**
 * Unlike `isPlate` for colour 5, this demands the prefix: 澜汐A12345 passes, A12345 alone does not.
 */
const portPlate = new RegExp(`^${portPrefix}[A-Z\\d]{5,6}$`)
/** Plates as records keep them, the port's own with their prefix. */
export const isBookable = (plate: unknown, color: string) => isPortPlate(color) ? portPlate.test(String(plate)) : isAnyPlate(plate)

/** Labels read "6轴-铰接列车-49吨". */
export function readAttribute(label = '') {
  // The example gives 6 and 49, as parsing stops at the first character that is no digit. An empty
  // label gives NaN for both.
  const [axles = '', , load = ''] = label.split('-')
  return { axleNum: Number.parseInt(axles), vehicleLoadWeight: Number.parseInt(load) }
}

/**
 * `truck` and `hasCard` are taken out by name to keep them from reaching the bodies through
 * `form`.
 */
export function bookingBody({ truck, hasCard, operations, confirmCompCode, confirmCompName, ...form }: BulkForm, attribute: string, places: DictItem[]): BulkBooking[] {
  // The codes are worked out from all operations together; `taskNums` runs parallel to them and is
  // read by position.
  const { taskType, taskNums, bulkType } = taskCodes(operations)
  // Decided once for the whole booking. If no confirmation is needed, the company goes out as null
  // even when the form still holds one.
  const isConfirmed = needsConfirmation(operations, places)
  return operations.map(({ id, palletId, nbwtno, entrustNo, jsflag, zyplaceCode, zyplaceName, bulkWeight, bulkAmount }, at) => emptyAsNull({
    ...form,
    vehicle: form.vehicle.trim(),
    ...readAttribute(attribute),
    nbwtno,
    bulkType,
    bulkPalletId: id,
    palletId,
    bulkWeight,
    bulkAmount,
    confirmCompCode: isConfirmed ? confirmCompCode : null,
    confirmCompName: isConfirmed ? confirmCompName : null,
    entrustNo,
    jsflag,
    taskType,
    taskNum: taskNums[at]!,
    zyplaceCode,
    zyplaceName,
    applySource: 'UNI',
  }))
}
