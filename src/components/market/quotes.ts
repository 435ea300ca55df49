import type { Id } from '@/orlet/api/endpoint'
import type { Quote } from '@/orlet/api/order'
import { closeBidding } from '@/orlet/api/order'
import { useAction } from '@/orlet/hooks/useAction'
import { go } from '@/orlet/router'

/** A quote's status in words: on all own quotes, on those on one source, and as the owner of the source reads it. */
const statuses: Record<number, { tone: string, all: string, own: string, received: string }> = {
  '1': { tone: 'wait', all: '待采用', own: '有效', received: '有效' },
  '2': { tone: 'good', all: '已采用', own: '达成交易', received: '采用报价' },
  '3': { tone: 'good', all: '交易完成', own: '交易完成', received: '交易完成' },
  '-1': { tone: 'bad', all: '驳回', own: '未采用', received: '未采用' },
  '-2': { tone: 'off', all: '过期', own: '过期', received: '过期' },
  '-3': { tone: 'off', all: '取消报价', own: '关闭', received: '关闭' },
}
export function quoteStatus({ status }: Quote, reader: 'all' | 'own' | 'received') {
  return { status: statuses[status]?.[reader], tone: statuses[status]?.tone }
}

export function useQuoteClosing(question: string, done: () => unknown) {
  return useAction({
    ask: { title: '关闭报价', content: question },
    call: (id: Id) => closeBidding(id),
    success: '关闭成功',
    done,
  })
}

/** The order that an adopted quote has become. */
export function openOrder({ id }: Quote, type?: 'buyer') {
  go('/pages/market/order/driver_detail', { type, cftId: id })
}
