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
  /** Goes out with every page. `restart` changes it. */
  queryForm?: Filter
  pageList: (query: PageQuery & Filter) => Promise<ApiReply<Page<Row>>>
  size?: number
  /** Rows that were loaded show again at once when their filter comes back; pulling down loads them anew. */
  remembers?: boolean
}

/**
 * A list that loads page by page. The latest request wins, the page number rises only with a
 * page that came, and rows stay until newer ones are here.
 */
export function usePagination<Row, Filter extends object = object>({ queryForm = {} as Filter, pageList, size = 10, remembers = false }: Options<Row, Filter>) {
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
  let latest = 0
  let asked = 1

  interface Shown { rows: Row[], count: number, page: number, isComplete: boolean }
  const known = new Map<string, Shown>()
  function show(shown: Shown) {
    list.value = shown.rows
    total.value = shown.count
    current.value = shown.page
    status.value = shown.isComplete ? 'noMore' : 'more'
    failure.value = ''
    loading.value = false
    loaded.value = true
    if (remembers)
      known.set(JSON.stringify(filter), shown)
  }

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
    if (!isOk(reply)) {
      loading.value = false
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
    const records = reply.data?.records ?? []
    const count = reply.data?.total ?? records.length
    const rows = page === 1 ? records : [...list.value, ...records]
    show({ rows, count, page: page === 1 ? Math.max(1, Math.ceil(records.length / size)) : page, isComplete: rows.length >= count || !records.length })
  }

  /** Loads the current page anew, or with the argument 1 all that is there: whoever comes back from a record finds the place again. */
  const getDataList = (page = current.value) => load(page, page === 1 ? current.value : 1)

  /** Starts over at the top with another filter: the rows of the former one would pass for its answer. */
  async function restart(change: Partial<Filter> = {}) {
    Object.assign(filter, change)
    toTop.forEach(run => run())
    const shown = known.get(JSON.stringify(filter))
    if (shown) {
      // An answer to the former question comes too late.
      latest += 1
      return show(shown)
    }
    list.value = []
    loaded.value = false
    return load(1)
  }

  /** Asks again for the page that did not come. */
  const retry = () => load(asked)

  /** Loads the next page unless the list is complete or a request is under way. */
  function handleReachBottom() {
    if (status.value === 'more' && !loading.value && loaded.value)
      void load(current.value + 1)
  }

  onPullDownRefresh(() => load(1))
  onReachBottom(handleReachBottom)

  return reactive({ list, total, current, size, status, loading, loaded, failure, queryForm: filter, getDataList, restart, retry, handleReachBottom })
}

export type FilteredPaging<Row, Filter extends object> = ReturnType<typeof usePagination<Row, Filter>>
export type Paging<Row = unknown> = Omit<FilteredPaging<Row, object>, 'queryForm' | 'restart'>
