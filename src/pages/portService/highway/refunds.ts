import type { DetailRow } from '@/orlet/components/detail'

type Kind = string | number
interface Named { value: Kind, label: string }

export const refundKinds = [{ value: '1', label: '港口优惠' }, { value: '2', label: '班列优惠' }]
export const passageKinds = [{ value: 1, label: '进' }, { value: 2, label: '出' }]
export const loadKinds = [{ value: 1, label: '装' }, { value: 2, label: '卸' }]

/** Codes come as numbers and as texts. */
export const nameOf = (kinds: Named[], code: unknown) => kinds.find(({ value }) => String(value) === String(code))?.label

const audits: Record<string, [word: string, tone?: string]> = { '0': ['未审核'], '1': ['已审核', 'good'], '-1': ['驳回', 'bad'] }

/** What the station or the terminal says to a box. */
export function auditRow(label: string, code?: number): DetailRow {
  const [value, tone] = audits[String(code)] ?? []
  return { label, value, tone }
}
