/*
 * Gives the words and tones for the state of a qualification application and for its kind.
 */
import type { QualifiedApply } from '@/orlet/api/portService'

const states: Record<string, { label: string, tone: string }> = {
  '-1': { label: '驳回', tone: 'bad' },
  '0': { label: '待审核', tone: '' },
  '1': { label: '已初审', tone: 'good' },
  '2': { label: '审核通过', tone: 'good' },
}
export const stateOf = ({ auditStatus }: QualifiedApply) => states[auditStatus ?? '']
/**
 * A missing mark becomes index -1, which finds nothing, so the result is undefined.
 */
export const applicationKind = ({ markCancel }: QualifiedApply) => ['申请资质', '申请注销'][markCancel ?? -1]
