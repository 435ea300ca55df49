import type { DetailRow } from '@/orlet/components/detail'

/** For filters, which name the states in numbers where records have letters. */
export const confirmStates = [{ value: '0', label: '待确认' }, { value: '1', label: '已确认' }, { value: '-1', label: '已驳回' }]

/** What the confirming company said of an appointment. */
const states: Record<string, [word: string, tone?: string]> = { U: ['待确认'], C: ['已确认', 'good'], J: ['已驳回', 'bad'] }

export function confirmationRow({ confirmState = '' }: { confirmState?: string }): DetailRow {
  const [value, tone] = states[confirmState] ?? []
  return { label: '确认状态', value, tone }
}

export function confirmationRows(one: { confirmState?: string, confirmRemark?: string }): DetailRow[] {
  return [confirmationRow(one), { label: '驳回原因', value: one.confirmRemark, tone: 'bad', shown: one.confirmState === 'J' }]
}
