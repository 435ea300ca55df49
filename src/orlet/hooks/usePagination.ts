import type { Page } from '../api/endpoint'
import type { ApiReply } from '../api/request'
import { reactive, ref, shallowRef } from 'vue'
import { failureText, isOk } from '../api/request'
import { toast } from '../platform/dialogs'
import { onPullDownRefresh, onReachBottom, usePage } from '../platform/pageStack'

export interface PageQuery {
  current: number
  size: number
}

interface Options<Row, Filter extends object> {
  /** Goes out with every page, and tells whose rows are whose: a tab has to stand in it. `restart` changes it. */
  queryForm?: Filter
  pageList: (query: PageQuery & Filter) => Promise<ApiReply<Page<Row>>>
  size?: number
}

/**
 * A list that loads page by page. The latest request wins, the page number rises only with a
 * page that came, and rows stay until newer ones are here.
 */
export function usePagination<Row, Filter extends object = object>({ queryForm = {} as Filter, pageList, size = 10 }: Options<Row, Filter>) {
  const { toTop } = usePage()
  const filter = reactive(queryForm) as Filter
  const list = shallowRef<Row[]>([])
  const total = ref(0)
  const current = ref(1)
  const status = ref<'more' | 'loading' | 'noMore'>('more')
  const loading = ref(false)
  /** Why the last request brought nothing; empty after a success. */
  const failure = ref('')
  /** False until the first answer. */
  const loaded = ref(false)
  const shown = reactive({ list, total, current, loaded })
  /** What showed for each filter: whoever returns to a tab in a dead spot finds its rows there. */
  const left = new Map<string, typeof shown>()
  const question = () => JSON.stringify(Object.entries(filter).filter(([, value]) => String(value ?? '')).sort())
  let latest = 0
  let asked = 1

  /** `pages` in one go, where several are to be loaded anew. */
  async function load(page: number, pages = 1) {
    const request = ++latest
    asked = page
    loading.value = true
    status.value = page > 1 ? 'loading' : 'more'
    const stays = page === 1 && list.value.length > 0
    const reply = await pageList({ current: page, size: size * pages, ...filter })
    if (request !== latest)
      return
    loading.value = false
    if (!isOk(reply)) {
      failure.value = failureText(reply)
      status.value = 'more'
      // A refusal of the whole list leaves nothing to show; a lost connection does.
      if (!reply.cause && page === 1) {
        list.value = []
        total.value = 0
      }
      // Above rows that stay, a failure would show out of sight.
      else if (stays && reply.cause !== 'expired') {
        void toast(failure.value, { waits: true })
      }
      return
    }
    const { records, total: count } = reply.data
    list.value = page === 1 ? records : [...list.value, ...records]
    total.value = count
    current.value = page === 1 ? Math.max(1, Math.ceil(records.length / size)) : page
    failure.value = ''
    loaded.value = true
    status.value = list.value.length >= count || !records.length ? 'noMore' : 'more'
  }

  /** Loads the current page anew, or with the argument 1 all that is there: whoever comes back from a record finds the place again. */
  const getDataList = (page = current.value) => load(page, page === 1 ? current.value : 1)

  /** Starts over at the top with another filter. It shows only rows of its own: those of the former one would pass for its answer. */
  function restart(change: Partial<Filter> = {}) {
    left.set(question(), { ...shown, loaded: list.value.length > 0 })
    Object.assign(filter, change)
    Object.assign(shown, left.get(question()) ?? { list: [], loaded: false })
    failure.value = ''
    toTop.forEach(run => run())
    return load(1)
  }

  /** Asks again for the page that did not come. */
  const retry = () => load(asked)

  /** Loads the next page unless the list is complete or a request is under way. No page follows a first one that isn't there. */
  function handleReachBottom() {
    if (status.value === 'more' && !loading.value && list.value.length)
      void load(current.value + 1)
  }

  onPullDownRefresh(() => load(1))
  onReachBottom(handleReachBottom)

  return reactive({ list, total, current, size, status, loading, loaded, failure, queryForm: filter, getDataList, restart, retry, handleReachBottom })
}

export type FilteredPaging<Row, Filter extends object> = ReturnType<typeof usePagination<Row, Filter>>
export type Paging<Row = unknown> = Omit<FilteredPaging<Row, object>, 'queryForm' | 'restart'>
