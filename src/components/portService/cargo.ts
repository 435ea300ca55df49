/*
 * Lets one set of screens serve two cargo families: familyOf turns a type into a key, and
 * cargoFamilies gives the port calls and the name under it. The other helpers turn the codes of an
 * appointment into labels, tones and rows, with the visit status worded by the dictionary.
 */
import type { CargoAppointment } from '@/orlet/api/portService'
import * as portService from '@/orlet/api/portService'
import { getDictData, labelOf } from '@/orlet/hooks/getDictData'
import { confirmationRow } from './confirmation'

/** Special and other cargo have the same screens. */
export type CargoFamily = 'special' | 'other'

/**
 * Both families need the same keys, since a screen that picks one by CargoFamily can only use what
 * both have.
 */
export const cargoFamilies = {
  special: {
    name: '特种',
    history: portService.getSpecialList,
    toConfirm: portService.getSpecialConfirmList,
    toRelease: portService.getSpecialReleaseList,
    cancel: portService.delAppointSpecial,
    get: portService.getSpecial,
    getToConfirm: portService.getConfirmSpecial,
    add: portService.addSpecial,
    confirm: portService.confirmSpecial,
    refuse: portService.refuseSpecial,
    release: portService.releaseSpecial,
  },
  other: {
    name: '其他',
    history: portService.getOtherList,
    toConfirm: portService.getOtherConfirmList,
    toRelease: portService.getOtherReleaseList,
    cancel: portService.delAppointOther,
    get: portService.getOther,
    getToConfirm: portService.getConfirmOther,
    add: portService.addOther,
    confirm: portService.confirmOther,
    refuse: portService.refuseOther,
    release: portService.releaseOther,
  },
}

/**
 * Anything but exactly 'special', a missing type included, counts as other.
 */
export const familyOf = (type?: string): CargoFamily => type === 'special' ? 'special' : 'other'

export const cargoKinds = [
  { value: 1, label: '普货', tone: 'good' },
  { value: 2, label: '普危', tone: 'wait' },
  { value: 3, label: '危险品', tone: 'bad' },
]
/**
 * Codes may come as text or number: '2' and 2 both find 普危. An unknown code gives undefined.
 */
export const cargoKind = (code: unknown) => cargoKinds.find(({ value }) => value === Number(code))

/** Lists know a refusal by other letters too. */
export function confirmRow({ confirmState }: CargoAppointment) {
  // confirmationRow has words only for U, C and J, so every other state is passed on as J.
  return confirmationRow({ confirmState: confirmState === 'U' || confirmState === 'C' ? confirmState : 'J' })
}

const tones: Record<string, string> = { '0': 'wait', '9': 'good', '-1': 'bad', '10': 'bad' }

/** How far visits have come: in words on a card, and as a choice in the filter. */
export function useVisitStatus() {
  const { bulk_appoint_status: statuses } = getDictData('bulk_appoint_status')
  return {
    statuses,
    // A status without an entry in tones gets 'info'.
    statusOf: ({ status }: { status: string }) => ({ status: labelOf(statuses, status), tone: tones[status] ?? 'info' }),
  }
}

export function visitRows({ appointNo, createTime, zyplaceName }: CargoAppointment) {
  return [
    { label: '预约号', value: appointNo },
    { label: '预约时间', value: createTime },
    { label: '作业地点', value: zyplaceName },
  ]
}

/**
 * The anchors admit a single digit only, so '10' and '-1' don't match.
 */
export const isDeparting = (status: string) => /^[3-8]$/.test(status)
