import type { InjectionKey } from 'vue'
import type { DictItem } from '@/orlet/store/dict'

export interface StepsLook {
  direction: 'vertical' | 'horizontal'
  primaryColor: string
  errorColor: string
}

/** What each step takes from the timeline around it. */
export const stepsLook: InjectionKey<StepsLook> = Symbol('steps look')

export type StepStatus = 'finish' | 'process' | 'wait' | 'error' | ''

/** What happened to an appointment, and when. */
export interface LogEntry {
  label: string
  value: string
  highlight: true
  operateTime: string
}

/** Stands in place of the time of what has not happened yet. */
export const pending = '待执行'

/** The steps of a job log; what has no name in the code list is no step for the user. */
export function logEntries(log: { status: string, createTime: string }[] | null | undefined, statuses: DictItem[]): LogEntry[] {
  return (log ?? []).flatMap(({ status, createTime }) => {
    const item = statuses.find(({ value }) => value === String(status))
    return item ? [{ label: item.label, value: item.value, highlight: true, operateTime: createTime }] : []
  })
}
