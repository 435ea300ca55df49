import type { OrderFilter } from '@/orlet/api/order'

/** A list of orders asks for them by their state; with `waits` for trades that wait for a review instead. */
export interface ListFilter extends OrderFilter { waits?: boolean }

const states: [transport: string, service: string, filter: ListFilter][] = [
  ['全部', '全部', {}],
  ['待报价', '待报价', { confirmStatus: '2' }],
  ['待确认', '待确认', { confirmStatus: '0' }],
  ['待接单', '待接单', { status: '1', confirmStatus: '1' }],
  ['待运输', '待服务', { status: '2' }],
  ['运输中', '服务中', { status: '3' }],
  ['运输完成', '服务完成', { status: '4' }],
  ['订单完结', '订单完结', { status: '5' }],
  ['待评价', '待评价', { waits: true }],
  ['已取消', '已取消', { status: '7' }],
  ['售后', '售后', { platformIntervene: '1' }],
]

/** Each tab sets all that tells orders apart, so that nothing of the former one stays. */
export function orderTabs({ isService = false, reviews = false }) {
  return states.filter(([,, { waits }]) => reviews || !waits).map(([transport, service, filter]) => ({
    name: isService ? service : transport,
    // The number that was searched for goes with the tab; services keep it.
    filter: { status: '', confirmStatus: '', platformIntervene: '', waits: false, ...isService ? {} : { orderId: '' }, ...filter } as ListFilter,
  }))
}

/** What work orders and the parts of orders are filtered by. */
export const carriageModes = [{ label: '全部', value: '' }, { label: '公路运输类', value: 'L' }, { label: '铁路运输类', value: 'T' }, { label: '海运运输类', value: 'W' }, { label: '内河运输类', value: 'R' }]
export const cargoTypes = [{ label: '全部', value: '' }, { label: '集装箱', value: 'C' }, { label: '散货', value: 'S' }]
/** What a state means to the user, as `ui-tone-…`. */
export const orderTones: Record<string, string> = { 1: 'info', 2: 'good', 3: 'wait', 4: 'wait', 5: 'good' }
