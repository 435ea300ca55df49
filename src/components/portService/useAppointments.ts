import type { Page } from '@/orlet/api/endpoint'
import type { ApiReply } from '@/orlet/api/request'
import type { PageQuery } from '@/orlet/hooks/usePagination'
import type { Days } from '@/orlet/ui/choose'
import { usePagination } from '@/orlet/hooks/usePagination'
import { useEvent } from '@/orlet/platform/events'

/** What every list of appointments can be narrowed by; each adds its own. */
export interface AppointmentQuery {
  vehicle?: string
  days?: Days
}

interface WireDays { startTime?: string, endTime?: string }

/** The rows of an `AppointmentList`: asked for when the screen opens and whenever some screen has changed a record. */
export function useAppointments<Row, Query extends AppointmentQuery = AppointmentQuery>(
  page: (query: PageQuery & Omit<Query, 'days'> & WireDays) => Promise<ApiReply<Page<Row>>>,
  { query = {} as Query, size }: { query?: Query, size?: number } = {},
) {
  const paging = usePagination<Row, Query>({
    queryForm: query,
    size,
    pageList: ({ days, ...rest }) => page({ ...rest, ...days && { startTime: `${days[0]} 00:00:00`, endTime: `${days[1]} 00:00:00` } }),
  })
  const reload = () => void paging.getDataList(1)
  useEvent('reloadList', reload)
  reload()
  return paging
}
