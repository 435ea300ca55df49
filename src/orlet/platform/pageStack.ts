import type { InjectionKey } from 'vue'
import { computed, inject, onBeforeMount, onBeforeUnmount, onMounted, ref, shallowReactive, shallowRef, watch } from 'vue'
import { homePage, pageMetaTable, tabPageList } from '../config/pages'
import { drafts } from './drafts'

/**
 * The screens that are open. Covered screens stay mounted with their input and scroll position,
 * and so do tab pages once they were visited. The browser's address and history follow the stack:
 * the stack is the truth, and `syncHistory` brings the browser in line after every change.
 */

export type PageQuery = Record<string, string>

export interface OpenPage {
  readonly id: number
  readonly path: string
  readonly query: PageQuery
  /** What the screen before handed over, apart from the address. */
  readonly record?: unknown
  /** Runs when the page has been closed. */
  readonly whenClosed: Set<() => void>
  readonly pullDown: Set<() => unknown>
  readonly reachBottom: Set<() => void>
  /** Scrolls the page to its top. */
  readonly toTop: Set<() => void>
  /** A picking page leaves its answer here for the page that opened it. */
  answer?: unknown
  /** A picking page whose answer is waited for: after a reload nobody does any more. */
  isAwaited?: boolean
}

interface HistoryState {
  depth: number
  /** Addresses of all open screens, so that a reload brings them back. */
  stack: string[]
  /** What each of them was handed. */
  records?: unknown[]
  awaited?: (boolean | undefined)[]
  /** Browsers bring windows back after days: what they showed is nobody else's affair. */
  owner?: string
}

let lastId = 0

function createPage(path: string, query: PageQuery = {}, record?: unknown): OpenPage {
  return { id: ++lastId, path, query, record, whenClosed: new Set(), pullDown: new Set(), reachBottom: new Set(), toTop: new Set() }
}

export function toAddress({ path, query }: Pick<OpenPage, 'path' | 'query'>) {
  const text = new URLSearchParams(query).toString()
  return text ? `${path}?${text}` : path
}

/** Reads an address as it stands behind the "#"; nothing for one that is no screen. */
export function parseAddress(address: string) {
  const [path = '', text] = address.split(/\?(.*)/s)
  return pageMetaTable.has(path) ? { path, query: Object.fromEntries(new URLSearchParams(text)) as PageQuery } : undefined
}

const stack = shallowReactive<OpenPage[]>([])
const visitedTabs = new Map<string, OpenPage>()
/** Screens below the top are mounted when they are first seen, so that a reload opens one, not all. */
const seen = new Set<OpenPage>()

export const topPage = computed(() => stack.at(-1))
export const openPages: readonly OpenPage[] = stack

/** The screen that the user sees: the top one, as soon as that can stand. */
export const frontPage = shallowRef<OpenPage>()
export const mountedPages = shallowRef<OpenPage[]>([])

function draw() {
  frontPage.value = topPage.value
  seen.add(topPage.value!)
  mountedPages.value = [...new Set([...visitedTabs.values(), ...stack])].filter(page => seen.has(page))
}

let showChange = (draw: () => void, follow: () => void) => {
  draw()
  follow()
}

/** Decides when a change of the stack is drawn, and when the browser's history follows it; both at once without this. */
export const showChangesBy = (way: typeof showChange) => showChange = way

/** False while the phone shows another application. */
export const inForeground = ref(true)
document.addEventListener('visibilitychange', () => inForeground.value = !document.hidden)

function settle(closed: OpenPage[]) {
  for (const page of closed) {
    if (stack.includes(page) || visitedTabs.get(page.path) === page)
      continue
    seen.delete(page)
    page.whenClosed.forEach(run => run())
  }
  if (isStarting)
    void syncHistory()
  else
    showChange(draw, syncHistory)
}
/** What lies below a linked screen is not drawn on the way there. */
let isStarting = false

export function navigateTo(path: string, query?: PageQuery, record?: unknown) {
  const page = createPage(path, query, record)
  stack.push(page)
  settle([])
  return page
}

export function redirectTo(path: string, query?: PageQuery, record?: unknown) {
  const page = createPage(path, query, record)
  settle(stack.splice(-1, 1, page))
  return page
}

export function switchTab(path: string, query: PageQuery = {}) {
  const known = visitedTabs.get(path)
  const page = known && !Object.keys(query).length ? known : createPage(path, query)
  visitedTabs.set(path, page)
  settle([...stack.splice(0, stack.length, page), ...(known ? [known] : [])])
}

/** Starts over at a screen; everything that was open is closed, tab pages included. */
export function reLaunch(path: string, query?: PageQuery) {
  const closed = [...new Set([...visitedTabs.values(), ...stack])]
  visitedTabs.clear()
  const page = createPage(path, query)
  if (tabPageList.includes(path))
    visitedTabs.set(path, page)
  stack.splice(0, stack.length, page)
  settle(closed)
}

/** Tells that the top page was opened for its answer. */
export function awaitAnswer() {
  stack.at(-1)!.isAwaited = true
  void syncHistory()
}

/** The last screen is never closed: going back from it leads home. */
export function navigateBack(delta = 1) {
  if (stack.length === 1 && !tabPageList.includes(stack[0]!.path))
    return switchTab(homePage)
  settle(stack.splice(Math.max(1, stack.length - delta)))
}

/**
 * What lies over the screen (a popup, a picker, an open menu) takes the back key first.
 * Returns the function that gives the key back.
 */
export function holdBackKey(close: () => void) {
  backHolders.push(close)
  if (stack.length === 1)
    void syncHistory()
  return () => {
    const at = backHolders.lastIndexOf(close)
    if (at >= 0)
      backHolders.splice(at, 1)
  }
}
const backHolders: (() => void)[] = []

const takesBack = () => backHolders.length > 0 || stack.length > 1 || !tabPageList.includes(stack[0]!.path)

/** Goes back as the phone's own key or gesture does. False when there is nothing to go back to. */
export function pressBack() {
  if (!takesBack())
    return false
  const close = backHolders.at(-1) ?? navigateBack
  close()
  return true
}

/** The popup or, without one, the screen that lies on top. */
export const topLayer = () => backHolders.at(-1) ?? topPage.value
/** Whether the user has closed it or gone elsewhere since it was the top one. */
export const hasLeft = (layer: ReturnType<typeof topLayer>) => layer !== topPage.value && !(backHolders as unknown[]).includes(layer)

let historyDepth = 0
let syncing = false
/** The bottom screen has two entries: back from it would leave the application, whatever waits for the key there. */
let hasSpareEntry = false
let awaitedMove: (() => void) | undefined

function historyState(depth: number): HistoryState {
  const open = stack.slice(0, depth + 1)
  return { depth, stack: open.map(toAddress), records: open.map(page => page.record), awaited: open.map(page => page.isAwaited), owner: drafts.owner() }
}

async function syncHistory() {
  if (syncing)
    return
  syncing = true
  while (historyDepth > stack.length - 1) {
    const depth = stack.length - 1
    const moved = new Promise<void>(resolve => awaitedMove = resolve)
    history.go(depth - historyDepth)
    await moved
    historyDepth = depth
  }
  while (historyDepth < stack.length - 1) {
    historyDepth += 1
    history.pushState(historyState(historyDepth), '', `#${toAddress(stack[historyDepth]!)}`)
  }
  history.replaceState(historyState(historyDepth), '', `#${toAddress(stack[historyDepth]!)}`)
  if (!historyDepth && !hasSpareEntry && takesBack()) {
    history.pushState(history.state, '')
    hasSpareEntry = true
  }
  syncing = false
}

/** Screens that were open here belong to whoever worked with them. */
const isOwn = ({ owner }: HistoryState) => !owner || owner === drafts.owner()

/** The road for addresses from outside, gates included. The browser's history also knows what a screen of it was handed. */
type OpenAddress = (address: string, record?: unknown) => void

/** Follows the browser's own back, forward and address bar. */
function followHistory(open: OpenAddress) {
  window.addEventListener('popstate', ({ state }: { state: HistoryState | null }) => {
    if (awaitedMove) {
      awaitedMove()
      awaitedMove = undefined
      return
    }
    if (!state) {
      // A link to the very address that is open replaces its entry.
      if (location.hash === `#${toAddress(stack.at(-1)!)}`)
        return void syncHistory()
      historyDepth += 1
      open(location.hash.slice(1))
      return void syncHistory()
    }
    const back = historyDepth - state.depth
    historyDepth = state.depth
    if (back >= 0) {
      hasSpareEntry &&= back > 0
      if (back > 1 && !backHolders.length)
        navigateBack(back)
      else if (!pressBack())
        return history.back()
      void syncHistory()
    }
    else {
      const address = state.stack.at(-1)
      if (address)
        open(address, isOwn(state) ? state.records?.at(-1) : undefined)
      void syncHistory()
    }
  })
}

/** Opens the first screen: those that a reload left open, else the one in the address, else home. */
export function startPages(open: OpenAddress, mayOpen: (path: string) => boolean) {
  const found = history.state as HistoryState | null
  historyDepth = found?.depth ?? 0
  const state = found && isOwn(found) ? found : undefined
  const restored = (state?.stack ?? []).map((address, at) => {
    const page = state?.awaited?.[at] ? undefined : parseAddress(address)
    return page && { ...page, record: state?.records?.[at] }
  }).filter(page => page !== undefined)
  isStarting = true
  if (restored.length && restored.every(page => mayOpen(page.path))) {
    stack.push(...restored.map(({ path, query, record }) => createPage(path, query, record)))
    if (tabPageList.includes(stack[0]!.path))
      visitedTabs.set(stack[0]!.path, stack[0]!)
    settle([])
  }
  else {
    const address = location.hash.slice(1)
    const target = parseAddress(address)
    if (target && tabPageList.includes(target.path) && mayOpen(target.path)) {
      switchTab(target.path, target.query)
    }
    else {
      switchTab(homePage)
      if (target)
        open(address, state?.records?.at(-1))
    }
  }
  isStarting = false
  draw()
  followHistory(open)
}

export const pageKey: InjectionKey<OpenPage> = Symbol('page')

/** The page that the calling component stands on. */
export function usePage(): OpenPage {
  const page = inject(pageKey, undefined)
  if (!page)
    throw new Error('There is no page here: pages are opened by the page stack')
  return page
}

export function onLoad(run: (query: PageQuery) => void) {
  const page = usePage()
  onBeforeMount(() => run(page.query))
}

function watchVisible(run: (visible: boolean) => void) {
  const page = usePage()
  onMounted(() => watch(() => inForeground.value && frontPage.value === page, run, { immediate: true, flush: 'post' }))
}

/** Each time the page comes to the front: when it opens, when it is uncovered, and with the application. */
export function onShow(run: () => void) {
  const page = usePage()
  watchVisible(visible => visible && run())
  watch(lateChanges, () => topPage.value === page && run())
}
/** Counts what was changed from screens the user had already left. */
export const lateChanges = ref(0)

export function onHide(run: () => void) {
  let shown = false
  watchVisible((visible) => {
    if (shown && !visible)
      run()
    shown = visible
  })
}

export const onUnload = onBeforeUnmount

function listen<T>(listeners: Set<T>, run: T) {
  listeners.add(run)
  onBeforeUnmount(() => listeners.delete(run))
}

/** The pull-down stays open until what `run` returns has settled. */
export function onPullDownRefresh(run: () => unknown) {
  listen(usePage().pullDown, run)
}

export function onReachBottom(run: () => void) {
  listen(usePage().reachBottom, run)
}
