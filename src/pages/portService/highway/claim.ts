import type { ContainerAppointment, RefundApplication } from '@/orlet/api/portService'
import { inCapitals } from '@/orlet/helper/capitals'

const noBox = { No: null, StationType: null, StationName: null, StationTime: null, AppointNo: null, BlNo: null, LoadType: null, ForeignStation: null, PortStation: null, WharfName: null, StationId: undefined, WharfId: undefined, Vessel: undefined, Voyage: undefined }

/** The fields of one of the two boxes, all empty. */
function emptyBox(box: 'c1' | 'c2') {
  return Object.fromEntries(Object.entries(noBox).map(([name, value]) => [box + name, value])) as Partial<RefundApplication>
}

/** What the form holds: the claim, and whether it has a second box. */
export type Claim = RefundApplication & { hasSecond: boolean }

export function emptyClaim() {
  return ({
    vehicle: null,
    plateColorName: null,
    plateColorCode: null,
    contacts: null,
    contactPhone: null,
    appointTime: null,
    entryStation: null,
    exitStation: null,
    deductAmountNum: null,
    glyhType: null,
    ...emptyBox('c1'),
    ...emptyBox('c2'),
    appointNo: null,
    appointId: null,
    hasSecond: false,
  }) as Claim
}

/** What a claim takes from its appointment. The boxes of a former one went with that. */
export function ofAppointment({ id, appointNo, vehicleId, vehicle, plateColorCode, plateColorName, contacts, contactPhone, glyhType }: ContainerAppointment) {
  return {
    appointId: id,
    appointNo,
    vehicleId,
    vehicle,
    plateColorCode: plateColorCode ?? null,
    plateColorName: plateColorName ?? null,
    contacts,
    contactPhone,
    glyhType: String(glyhType ?? ''),
    ...emptyBox('c1'),
    ...emptyBox('c2'),
    hasSecond: false,
  }
}

/** What was filled in of the second box goes out as null. */
export function dropSecondBox(claim: Claim) {
  const filled = Object.entries(claim).filter(([name, value]) => name.startsWith('c2') && value !== undefined)
  Object.assign(claim, Object.fromEntries(filled.map(([name]) => [name, null])), { hasSecond: false })
}

export const isAmount = (text: unknown) => /^\d+(?:\.\d{1,2})?$/.test(String(text)) && Number(text) > 0

export const amountInWords = (text: unknown) => isAmount(text) ? inCapitals(text) : ''

export function claimBody({ hasSecond, ...claim }: Claim): RefundApplication {
  return { ...claim, deductAmountWords: amountInWords(claim.deductAmountNum), c1AppointNo: claim.appointNo, c2AppointNo: hasSecond ? claim.appointNo : null }
}
