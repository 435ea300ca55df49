import type { Page } from '@/orlet/api/endpoint'
import type { ApiReply } from '@/orlet/api/request'
import type { PageQuery } from '@/orlet/hooks/usePagination'
import type { Days } from '@/orlet/ui/choose'
import { dayRange } from '@/orlet/helper/date'
import { usePagination } from '@/orlet/hooks/usePagination'
import { onShow } from '@/orlet/platform/pageStack'

/** What every list of appointments can be narrowed by; each adds its own. */
export interface AppointmentQuery {
  vehicle?: string
  days?: Days
}

/** The rows of an `AppointmentList`: asked for each time the screen comes to the front: another one may have changed a record. */
export function useAppointments<Row, Query extends AppointmentQuery = AppointmentQuery>(
  page: (query: PageQuery & Omit<Query, 'days'> & { startTime?: string, endTime?: string }) => Promise<ApiReply<Page<Row>>>,
  { query = {} as Query, size }: { query?: Query, size?: number } = {},
) {
  const paging = usePagination<Row, Query>({
    queryForm: query,
    size,
    pageList: ({ days, ...rest }) => page({ ...rest, ...dayRange(days) }),
  })
  onShow(() => void paging.getDataList(1))
  return paging
}
