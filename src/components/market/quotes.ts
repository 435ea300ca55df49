import type { Id } from '@/orlet/api/endpoint'
import type { CargoSource, Quote } from '@/orlet/api/order'
import type { ApiReply } from '@/orlet/api/request'
import type { Paging } from '@/orlet/hooks/usePagination'
import { computed, reactive } from 'vue'
import { allPages } from '@/orlet/api/answers'
import { closeBidding, getBidding, getSupplyDetails } from '@/orlet/api/order'
import { isOk } from '@/orlet/api/request'
import { useAction } from '@/orlet/hooks/useAction'
import { go } from '@/orlet/router'
import { termsOf } from './market'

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

/** A received quote as its carrier asks by now, refused once it waits no longer. */
export async function askWaitingQuote({ cftId, id }: Quote): Promise<ApiReply<Quote>> {
  const isMeant = (one: Quote) => one.id === id
  const reply = await allPages<Quote>(page => getBidding(cftId, { ...page, status: '1' }), found => found.some(isMeant))
  if (!isOk(reply))
    return reply
  const quote = reply.data.find(isMeant)
  return quote ? { ...reply, data: quote } : { code: 1, msg: '该报价已变更，请重新选择' }
}

/** What its carrier may change of a quote, and whether they still may. */
const stateOf = (quote: Quote) => [quote.status, termsOf(quote), quote.deadline, quote.remark].join()

/** What `QuotedPrice` shows from a list of own quotes. The source comes first: it may have changed since. */
export function useQuotePopup(quotes: Paging<Quote>) {
  const popup = reactive<{ show: boolean, goodsInfo?: CargoSource, cftId?: Id, quote?: Quote }>({ show: false })
  const hasWaiting = (cftId?: Id) => quotes.list.some(one => one.cftId === cftId && one.status === 1)
  const isDone = computed(() => {
    const { quote, cftId } = popup
    return quote
      ? quotes.list.some(one => one.id === quote.id && stateOf(one) !== stateOf(quote))
      : hasWaiting(cftId)
  })
  const opening = (worksOn: (quote: Quote) => Partial<typeof popup>, check?: (quote: Quote) => string | false) => useAction({
    check,
    call: ({ cftId }: Quote) => getSupplyDetails(cftId),
    loading: '加载中',
    done: (goodsInfo, quote) => Object.assign(popup, { goodsInfo, ...worksOn(quote), show: true }),
  }).run
  return {
    popup,
    isDone,
    change: opening(quote => ({ quote, cftId: undefined })),
    quoteAgain: opening(({ cftId }) => ({ quote: undefined, cftId }), ({ cftId }) => hasWaiting(cftId) && '该货源已报价'),
  }
}

export function useQuoteClosing(question: string, reload: () => unknown) {
  return useAction({
    ask: { title: '关闭报价', content: question },
    call: (id: Id) => closeBidding(id),
    success: '关闭成功',
    reload,
  })
}

/** The order that an adopted quote has become. */
export function openOrder({ id }: Quote, type?: 'buyer') {
  go('/pages/market/order/driver_detail', { type, cftId: id })
}
