import type { TripFilter } from '@/orlet/api/shortHaul'
import type { FormField } from '@/orlet/components/form'
import type { Days } from '@/orlet/ui/choose'
import { codeOf } from '@/orlet/helper/codeOf'
import { dayRange } from '@/orlet/helper/date'

/** What trips and their days are narrowed by. A day's trips open with the filter that it was counted with. */
export type TripQuery = Omit<TripFilter, 'startTime' | 'endTime'> & { days?: Days }

export const tripFilters: FormField<TripQuery>[] = [
  { key: 'entrust', label: '委托号', kind: 'text' },
  { key: 'blno', label: '提单号', kind: 'text' },
  { key: 'ctnNo', label: '箱号', kind: 'text', format: codeOf },
  { key: 'uniqueCode', label: '唯一编码', kind: 'text' },
  { key: 'days', label: '日期范围', kind: 'days', placeholder: '输入预约时间' },
]

/** Resets what a screen was opened with, too. */
export const noFilter = { truckno: undefined, entrust: undefined, blno: undefined, ctnNo: undefined, uniqueCode: undefined, days: undefined }

export function inMoments<Query extends { days?: Days }>({ days, ...query }: Query) {
  return { ...query, ...dayRange(days) }
}
