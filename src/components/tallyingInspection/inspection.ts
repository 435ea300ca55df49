import type { Inspection } from '@/orlet/api/tallyConfirm'

/** Whether a record still counts, as its card shows it. */
export function inspectionState({ markDelete }: Inspection, valid: string) {
  return markDelete === '0' ? { status: valid, tone: 'good' } : markDelete === '1' ? { status: '已删除', tone: 'bad' } : {}
}
