import type { CargoAppointmentDetail, CargoBooking } from '@/orlet/api/portService'
import { ofTruck } from '@/components/portService/truck'

/** What the form holds: nothing typed yet is an empty text. */
export function newBooking() {
  return {
    zyplaceCode: '',
    zyplaceName: '',
    ...ofTruck({}),
    confirmCompCode: '' as string | number,
    confirmCompName: '',
    bulkWeight: '',
    bulkAmount: '',
    inType: undefined as number | undefined,
    inCargoType: undefined as number | undefined,
    inCargo: '',
    outType: undefined as number | undefined,
    outCargoType: undefined as number | undefined,
    outCargo: '',
  }
}
export type CargoForm = ReturnType<typeof newBooking>

/** A new booking that begins as an earlier one was. */
export function bookAgain(earlier: CargoAppointmentDetail): CargoForm {
  const form = newBooking()
  for (const key of Object.keys(form) as (keyof CargoForm)[])
    Object.assign(form, { [key]: earlier[key] ?? form[key] })
  return { ...form, bulkWeight: String(earlier.bulkWeight || ''), bulkAmount: String(earlier.bulkAmount || '') }
}

/** Only a loaded truck has cargo: what was said of it before it became an empty one stays behind. */
export function bookingBody(form: CargoForm): CargoBooking {
  const { bulkWeight, bulkAmount, inType = null, inCargoType = null, inCargo, outType = null, outCargoType = null, outCargo, ...chosen } = form
  return {
    ...chosen,
    startAreaName: null,
    bulkWeight: Number(bulkWeight) || null,
    bulkAmount: Number(bulkAmount) || null,
    inType,
    inCargoType: inType === 2 ? inCargoType : null,
    inCargo: inType === 2 ? inCargo.trim() || null : null,
    outType,
    outCargoType: outType === 2 ? outCargoType : null,
    outCargo: outType === 2 ? outCargo.trim() || null : null,
  }
}
