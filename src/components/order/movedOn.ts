import type { Order } from './order'
import type { Page } from '@/orlet/api/endpoint'
import type { OrderFilter } from '@/orlet/api/order'
import type { ApiReply } from '@/orlet/api/request'
import type { PageQuery } from '@/orlet/hooks/usePagination'
import { reading } from '@/orlet/api/answers'
import { whatChanged } from '@/orlet/hooks/whatChanged'

type Row = Pick<Order, 'orderId' | 'status'>

/** For what an order allows only as long as nobody has taken it. */
export const orderState = { terms: ({ status }: Row) => status, text: '订单状态已变化，请核对后重新操作' }

/** The same in a list of orders, which loads anew where one has moved on. */
export function movedOn(shown: Row, list: (query: PageQuery & OrderFilter) => Promise<ApiReply<Page<Row>>>, reload: () => unknown) {
  const { orderId } = shown
  return whatChanged({
    ...orderState,
    shown,
    look: reading(() => list({ current: 1, size: 10, orderId }), ({ records }) => records.find(row => row.orderId === orderId) ?? null),
    show: (_, differs) => differs && void reload(),
  })
}
