/*
 * Holds the words for routine declarations: the list of audit states, and the rows that describe
 * one declaration.
 */
import type { RoutineDeclaration } from '@/orlet/api/portService'

export const routineStates = [
  { value: -1, label: '审核未通过', tone: 'bad' },
  { value: 0, label: '待审核', tone: '' },
  { value: 1, label: '已终审', tone: 'good' },
]

/** What a declaration tells on its card and on its own screen. */
export function routineRows({ attributeType, entryReason, markExpired, deadline }: RoutineDeclaration) {
  // Anything but 1 in markExpired, a missing value included, reads as not expired. The deadline
  // keeps only what precedes its first space.
  return {
    type: { label: '申报类型', value: Number(attributeType) === 1 ? '事务性车辆' : '辅助生产车辆' },
    reason: { label: '进港事由', value: entryReason },
    expired: { label: '是否到期', value: markExpired === 1 ? '已到期' : '未到期', tone: markExpired === 1 ? 'bad' : 'good' },
    deadline: { label: '截止日期', value: deadline?.split(' ')[0] },
  }
}
