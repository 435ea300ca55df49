/*
 * Puts a filed application into words: its codes are looked up in small tables, and its fields
 * become the rows of a detail, two of them bound to a condition.
 */
import type { FiledApplication } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'

/** An application to void an appointment, or to let its truck leave the port. */
const types: Record<number, string> = { 1: '申请作废', 2: '申请离港' }
/**
 * Takes the code as number or text: '2' and 2 both give 申请离港.
 */
export const applicationType = (code: unknown) => types[Number(code)] ?? '未知类型'

/**
 * Keyed by text, because the state is compared as text below. A waiting application has no tone.
 */
const states: Record<string, [word: string, tone?: string]> = { '0': ['待审核'], '1': ['审核通过', 'good'], '-1': ['已驳回', 'bad'] }

/**
 * The reason for a rejection is marked as shown only for state '-1', the departure time only for
 * type 2.
 */
export function applicationRows(one: FiledApplication): DetailRow[] {
  const [state, tone] = states[one.state] ?? ['已驳回']
  return [
    { label: '任务类型', value: applicationType(one.applyType) },
    { label: '审核状态', value: state, tone },
    { label: '驳回原因', value: one.auditRemark, tone: 'bad', shown: one.state === '-1' },
    { label: '申请事由', value: one.applyContents },
    { label: '离港时间', value: one.outHarborTime, shown: Number(one.applyType) === 2 },
    { label: '联系人', value: one.contacts },
    { label: '联系方式', value: one.contactPhone, call: true },
    { label: '申请人', value: one.createUserName },
    { label: '申请时间', value: one.createTime },
    { label: '审核人', value: one.auditUserName },
    { label: '审核时间', value: one.auditTime },
    { label: '附件', value: one.imgAttachment, image: true },
  ]
}
