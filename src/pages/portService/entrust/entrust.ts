import { getBulkEntrustDetailPage, getBulkEntrustPage, getContainerEntrustDetailPage, getContainerEntrustPage } from '@/orlet/api/portService'
import { getDictData } from '@/orlet/hooks/getDictData'

export const entrustStates = [
  { value: 0, label: '未认领', tone: '' },
  { value: 1, label: '已关闭', tone: 'bad' },
  { value: 2, label: '已认领', tone: 'info' },
  { value: 3, label: '运输中', tone: 'info' },
  { value: 4, label: '已完结', tone: 'info' },
  { value: 5, label: '已归档', tone: 'good' },
]
export function entrustState(status: unknown) {
  return status === null || status === undefined ? { label: '--', tone: '' } : entrustStates.find(({ value }) => value === Number(status))
}

export type EntrustKind = 'container' | 'bulk'

/** What is asked where for each kind, and the code lists that name its places and states. */
export function useEntrustKinds() {
  const dicts = getDictData('container_appoint_place', 'bulk_appoint_place', 'container_appoint_status', 'bulk_appoint_status')
  return {
    container: { name: '集装箱委托', pages: getContainerEntrustPage, appointments: getContainerEntrustDetailPage, places: dicts.container_appoint_place, statuses: dicts.container_appoint_status },
    bulk: { name: '散杂货委托', pages: getBulkEntrustPage, appointments: getBulkEntrustDetailPage, places: dicts.bulk_appoint_place, statuses: dicts.bulk_appoint_status },
  }
}
