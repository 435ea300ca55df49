/*
 * Requests the categories and the first page of articles as soon as it is called, neither waiting
 * for the other. The tabs are computed from the categories, and each carries the filter for its
 * own.
 */
import type { Article } from '@/orlet/api/helpcenter'
import { computed } from 'vue'
import { fetchArticleList, fetchTree } from '@/orlet/api/helpcenter'
import { usePagination } from '@/orlet/hooks/usePagination'
import { useRecord } from '@/orlet/hooks/useRecord'

/** The help centre's articles with its categories as tabs. */
export function useArticles(options: { remembers?: boolean } = {}) {
  const categories = useRecord(fetchTree)
  void categories.load()
  // While there are no categories, 全部 is left out too.
  const tabs = computed(() => categories.value?.length ? [{ id: '0', name: '全部' }, ...categories.value].map(({ id, name }) => ({ name, filter: { cid: id } })) : [])

  const articles = usePagination<Article, { keyword: string, cid: string, title?: string }>({ queryForm: { keyword: '', cid: '', title: undefined }, pageList: fetchArticleList, ...options })
  void articles.getDataList(1)

  return { categories, tabs, articles }
}
