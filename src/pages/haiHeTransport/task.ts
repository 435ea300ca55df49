import type { ShipTask } from '@/orlet/api/haiHeTransport'
import dayjs from 'dayjs'

/** Where a task stands, and whether its log can be opened. */
export function taskState({ status, shipDate = '' }: Pick<ShipTask, 'status' | 'shipDate'>) {
  if (Number(status) === 1)
    return { status: '已结束', tone: 'good', isOpen: true }
  if (String(status) !== '0')
    return { status: '未知状态', tone: 'wait', isOpen: false }
  return shipDate.slice(0, 10) > dayjs().format('YYYY-MM-DD')
    ? { status: '未开始', tone: 'wait', isOpen: false }
    : { status: '进行中', tone: 'info', isOpen: true }
}
