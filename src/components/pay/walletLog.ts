/*
 * Adapts a shop list to the app's pagination by translating the query on the way out and the
 * answer on the way back.
 */
import type { ShopPage, ShopPageQuery } from '@/orlet/api/endpoint'
import type { ApiReply } from '@/orlet/api/request'
import type { PageQuery } from '@/orlet/hooks/usePagination'
import { reading } from '@/orlet/api/answers'
import { usePagination } from '@/orlet/hooks/usePagination'
import { onShow } from '@/orlet/platform/pageStack'

/** A list of the shop, whose pages are counted and wrapped in another way. */
export function useWalletLog<Row>(size: number, call: (query: ShopPageQuery) => Promise<ApiReply<ShopPage<Row>>>) {
  const load = reading(call, ({ data, total }) => ({ records: data, total }))
  const entries = usePagination<Row>({
    size,
    pageList: ({ current, size }: PageQuery) => load({ page: current, list_rows: size }),
  })
  // Each showing starts again at page 1, so entries added meanwhile turn up.
  onShow(() => entries.getDataList(1))
  return entries
}

/**
 * Status 2 is good and -1 bad; any other number, such as 0, waits.
 */
export const toneOf = (status: number) => ({ '-1': 'bad', '2': 'good' })[String(status)] ?? 'wait'
