import type { ContainerAppointmentDetail, Operation } from '@/orlet/api/portService'
import { emptyAsNull, ofTruck } from '@/components/portService/truck'
import { freshOperation, operationBody, operationsOf } from './operations'

/** What the form holds; nothing chosen yet is an empty text. */
export interface Booking {
  zyplace: string
  glyhType: string
  glyhCountry: string
  vehicleId?: string | number
  vehicle: string
  plateColorCode: string
  plateColorName: string
  contacts: string
  contactPhone: string
  /** One to four as soon as the place is known. */
  operations: Operation[]
}

/** A short-haul job for which a truck books its visit to one of the two ends. */
export interface Waybill {
  waybillNo: string
  startCode: string
  endCode: string
  selectedLocation: 'start' | 'end'
  /** The work place there, where that is known under another code. */
  bookingCode?: string
  /** Empty "E" or full "F". */
  isLoaded: string
  vehicle?: string
  truckColorCode?: string
  ctnNum?: string | number
  ctnType?: string
  ctnno1?: string
  ctnno2?: string
  startEntrust?: string
  endEntrust?: string
}

export const discountNames = { 0: '不申请', 1: '港口优惠', 2: '班列优惠' }

export function bookAgain(earlier: ContainerAppointmentDetail): Booking {
  const glyhType = String(earlier.glyhType ?? '')
  const operations = operationsOf(earlier.detailVOList ?? [], earlier.zyplace)
  return {
    ...ofTruck({ ...earlier, id: earlier.vehicleId as string }),
    zyplace: earlier.zyplace,
    glyhType,
    glyhCountry: glyhType === '2' ? earlier.glyhCountry ?? '' : '',
    operations: operations.length ? operations : [freshOperation()],
  }
}

export function placeOfWaybill({ bookingCode, selectedLocation, startCode, endCode }: Waybill) {
  return bookingCode || (selectedLocation === 'start' ? startCode : endCode)
}

/** Its boxes' weights stay behind: they are tonnes with the load, and a terminal wants the empty box in kilograms. */
export function operationOfWaybill(waybill: Waybill): Operation {
  const { selectedLocation, isLoaded, ctnNum, ctnType, ctnno1, ctnno2, startEntrust, endEntrust } = waybill
  const atStart = selectedLocation === 'start'
  const isEmpty = isLoaded === 'E'
  return {
    zyType: atStart ? (isEmpty ? '02' : '01') : (isEmpty ? '04' : '03'),
    entrustNo: (atStart ? startEntrust : endEntrust) || undefined,
    ctnNum: Number.parseInt(String(ctnNum)) || 1,
    ctnNo1: ctnno1 || '',
    ctnType1: ctnType || undefined,
    ctnNo2: ctnno2 || '',
    ctnType2: ctnType || undefined,
  }
}

export function bookingBody({ vehicleId, glyhType, glyhCountry, operations, ...booking }: Booking) {
  return {
    ...emptyAsNull(booking),
    ...vehicleId && { vehicleId },
    glyhType: glyhType || null,
    glyhCountry: (glyhType === '2' && glyhCountry) || null,
    axleNum: null,
    applySource: 'MALL-APP',
    appointContainerDetails: operations.map(operationBody),
  }
}
