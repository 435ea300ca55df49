import { getBulkEntrustDetailPage, getBulkEntrustPage, getContainerEntrustDetailPage, getContainerEntrustPage } from '@/orlet/api/portService'
import { getDictData } from '@/orlet/hooks/getDictData'

export type EntrustKind = 'container' | 'bulk'

/** What is asked where for each kind, and the code lists that name its places and states. */
export function useEntrustKinds() {
  const dicts = getDictData('container_appoint_place', 'bulk_appoint_place', 'container_appoint_status', 'bulk_appoint_status')
  return {
    container: { name: '集装箱委托', pages: getContainerEntrustPage, appointments: getContainerEntrustDetailPage, places: dicts.container_appoint_place, statuses: dicts.container_appoint_status },
    bulk: { name: '散杂货委托', pages: getBulkEntrustPage, appointments: getBulkEntrustDetailPage, places: dicts.bulk_appoint_place, statuses: dicts.bulk_appoint_status },
  }
}
