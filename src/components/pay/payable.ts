import type { GoodsOrder } from '@/orlet/api/order/goods'
import type { ApiReply } from '@/orlet/api/request'
import type { RechargeOrder } from '@/orlet/api/trade'
import orderApi from '@/orlet/api/order'
import trade from '@/orlet/api/trade'

export type OrderKind = 'goods' | 'recharge'
export type PayableOrder = RechargeOrder & Partial<Pick<GoodsOrder, 'pay_mode'>> & { ext?: Partial<GoodsOrder['ext']> }

export const kindOf = (type?: string): OrderKind => type === 'recharge' ? 'recharge' : 'goods'

/** The gateway alone knows whether an order is paid. */
export const findPayable = (kind: OrderKind, number: string): Promise<ApiReply<PayableOrder>> => kind === 'recharge' ? trade.order(number) : orderApi.detail(number)

/** Gateways write such times in seconds, some in milliseconds. */
export function expiryOf({ ext }: PayableOrder) {
  const time = Number(ext?.expired_time ?? 0)
  return time < 1e11 ? time * 1000 : time
}
