/*
 * Drives the router through real navigation and checks three things against each other: the open
 * screens, the address and the browser's history. Tests call the router or move the history
 * directly, then read `openPages` and `topPage`. Screens change first and the history follows
 * later, so `settled` has to pass before a test touches `history` or reads its state. The screens
 * and the history outlive a test, which is why each one begins with a relaunch of the home page.
 * The dialogs are mocked, so a question is answered by whatever `modal` resolves with.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { homePage, pageMetaTable, signInPage, tabPageList } from './config/pages'
import { modal, toast } from './platform/dialogs'
import { drafts } from './platform/drafts'
import { holdBackKey, openPages, parseAddress, reLaunch, toAddress, topPage } from './platform/pageStack'
import { answerPick, back, go, openAddress, pick, redirect, startRouter } from './router'
import { useModalStore } from './store/modal'
import { useUserStore } from './store/user'

// Vitest hoists this above the imports, so the router itself gets these dialogs. `modal` declines
// by default; a test that needs consent queues a single true.
vi.mock('./platform/dialogs', () => ({
  modal: vi.fn(async () => false),
  toast: vi.fn(),
  showLoading: vi.fn(),
  hideLoading: vi.fn(),
}))

const paths = () => openPages.map(page => page.path)
/** The profile has just come: nobody asks for it again. */
const signedIn = { isLogin: true, userInfo: { userId: '1' }, lastUpdateTime: Date.now() }
/**
 * A screen without a gate, so tests about history and queries need no rights.
 */
const openGate = '/pages/shipSchedule/route'

/** The browser's address and history have caught up with the open screens. */
function settled() {
  return vi.waitFor(() => {
    expect(location.hash).toBe(`#${toAddress(topPage.value!)}`)
    // `depth` counts from zero: home with one screen over it gives depth 1 and a `stack` of two
    // addresses, the bottom one first.
    expect(history.state).toMatchObject({ depth: openPages.length - 1, stack: openPages.map(toAddress) })
  })
}

beforeAll(() => {
  // `startRouter` hands over a gate check that reads the user store, so a Pinia must be active
  // before it runs.
  setActivePinia(createPinia())
  startRouter()
})

beforeEach(async () => {
  // The router looks up its stores at each call, so a new Pinia takes effect although the router
  // was started earlier.
  setActivePinia(createPinia())
  vi.clearAllMocks()
  reLaunch(homePage)
  await settled()
})

it('lets nobody past a certification gate without a sign-in, and keeps the tabs in their places', () => {
  // `closedGate` looks at `auth` first. A page with a certification gate but no `auth` would ask a
  // visitor to certify instead of to sign in.
  expect([...pageMetaTable.values()].filter(({ meta }) => (meta?.personalAuth || meta?.enterpriseAuth) && !meta.auth)).toEqual([])
  expect(tabPageList).toEqual(['/pages/index/index', '/pages/index/user', '/pages/index/app', '/pages/Velquo/pages/Conversation/index', '/pages/market/transport/list', '/pages/market/goods/list', '/pages/market/personal', '/pages/index/news/news'])
})

// Params win over the query in the path, and each value becomes a string: `a=1` with `{ b: 2 }`
// gives `{ a: '1', b: '2' }`. An object target takes only its own params, so `y` is lost, and its
// `url` is not split at the question mark, so `?a=1` makes it an unregistered path that is
// ignored.
it.each<[target: Parameters<typeof go>[0], params: object | undefined, path: string, query: object]>([
  [`${openGate}?a=1`, { b: 2 }, openGate, { a: '1', b: '2' }],
  [`${openGate}?`, { b: false }, openGate, { b: 'false' }],
  [{ url: openGate, params: { id: 3 } }, { y: 1 }, openGate, { id: '3' }],
  ['https://port.example/a?b=c&d=张', { title: 'x' }, '/pages/public/webview', { url: 'https%3A%2F%2Fport.example%2Fa%3Fb%3Dc%26d%3D%E5%BC%A0', title: 'x' }],
  ['/', undefined, homePage, {}],
  ['', undefined, homePage, {}],
  [{ url: `${openGate}?a=1` }, undefined, homePage, {}],
  ['action:other', undefined, homePage, {}],
])('goes to %j with %j', (target, params, path, query) => {
  go(target, params as Record<string, unknown>)
  // Can be read at once: `enter` awaits only when a signed-in user meets a closed gate.
  expect(topPage.value).toMatchObject({ path, query })
})

it('hands values over as they are, also after a reload', async () => {
  // Values that one decoding too many would change or break: `%20` would turn into a space, and
  // `%E5%BC` is two bytes of a three-byte character, on which `decodeURIComponent` throws.
  const query = {
    percent: '100% %20 %E5%BC',
    marks: 'a&b=c#d?e+f \\ /',
    json: JSON.stringify({ name: '"张三"', lines: Array.from({ length: 200 }, (_, line) => `第${line}行\n`) }),
    empty: '',
  }
  go(openGate, query)
  expect(topPage.value!.query).toEqual(query)
  await settled()
  expect(parseAddress(location.hash.slice(1))).toEqual({ path: openGate, query })
  // A query inside a target is split but not decoded, so the escapes arrive as written.
  go(`${openGate}?text=%7B%22a%22%3A1%7D`)
  expect(topPage.value!.query).toEqual({ text: '%7B%22a%22%3A1%7D' })
})

it('keeps a record that is handed over out of the address, and through a reload', async () => {
  const driver = reactive({ name: '张三' })
  go(openGate, { id: 1 }, { record: driver })
  // `go` has copied the record through JSON by now, so later edits do not reach the open screen.
  // The copy is also a plain object, which the history can store where it would refuse a reactive
  // proxy.
  driver.name = ''
  expect(topPage.value!.record).toEqual({ name: '张三' })
  await settled()
  expect(history.state.records.at(-1)).toEqual({ name: '张三' })
  expect(toAddress(topPage.value!)).toBe(`${openGate}?id=1`)
})

it('opens the share sheet for its action', () => {
  go('action:showShareModal', { a: 1 })
  expect(useModalStore().share).toBe(true)
  expect(paths()).toEqual([homePage])
})

// Each row gives the rights, the target, the screen expected on top and the question expected, if
// any. The transport detail has both certification gates, and the personal one is asked about
// first.
it.each([
  ['a visitor', {}, '/pages/order/transport_detail', signInPage, undefined],
  ['a visitor on a tab', {}, '/pages/market/goods/list', signInPage, undefined],
  ['an uncertified person', signedIn, '/pages/order/transport_detail', homePage, '实名认证后方可使用更多功能'],
  ['a certified person', { ...signedIn, isPersonalAuth: true }, '/pages/order/transport_detail', homePage, '企业认证后方可使用更多功能'],
  ['an enterprise', { ...signedIn, isPersonalAuth: true, isEnterpriseAuth: true }, '/pages/order/transport_detail', '/pages/order/transport_detail', undefined],
  ['a visitor of an open page', {}, '/pages/chart/grid/index', '/pages/chart/grid/index', undefined],
])('checks the gates for %s', async (_, rights, target, top, question) => {
  useUserStore().$patch(rights)
  go(target)
  // The question comes only after `askProfile` has been awaited, so an immediate check would miss
  // it.
  if (question)
    await vi.waitFor(() => expect(modal).toHaveBeenCalled())
  expect(topPage.value!.path).toBe(top)
  // The way back is the screen the visitor stood on, not the refused target, because `go` passes
  // no return address.
  if (top === signInPage)
    expect(topPage.value!.query).toEqual({ redirectUrl: homePage })
  if (question)
    expect(modal).toHaveBeenCalledExactlyOnceWith({ title: '温馨提示', content: question, confirmText: '前往认证', cancelText: '暂不认证' })
  else
    expect(modal).not.toHaveBeenCalled()
})

it('asks nobody to certify before the profile tells whether they are', async () => {
  const user = useUserStore()
  user.isLogin = true
  // Answers without filling in the profile. `userId` stays empty, so `askProfile` reports a failed
  // connection and `enter` stops before any question.
  const getInfo = vi.spyOn(user, 'getInfo').mockResolvedValueOnce(undefined)
  go('/pages/order/price_detail')
  await vi.waitFor(() => expect(toast).toHaveBeenCalled(), 15_000)
  getInfo.mockImplementationOnce(async () => void user.$patch({ ...signedIn, isPersonalAuth: true }))
  go('/pages/order/price_detail')
  await vi.waitFor(() => expect(topPage.value!.path).toBe('/pages/order/price_detail'), 15_000)
  expect(modal).not.toHaveBeenCalled()
})

it('lets in who was certified meanwhile', async () => {
  const user = useUserStore()
  // A profile updated at 0 is out of date, so the closed gate has it fetched again. The reply
  // opens the enterprise gate, and the second `closedGate` in `enter` finds nothing left to ask.
  user.$patch({ ...signedIn, isPersonalAuth: true, lastUpdateTime: 0 })
  vi.spyOn(user, 'getInfo').mockImplementationOnce(async () => void (user.isEnterpriseAuth = true))
  go('/pages/order/transport_detail')
  await vi.waitFor(() => expect(topPage.value!.path).toBe('/pages/order/transport_detail'), 15_000)
  expect(modal).not.toHaveBeenCalled()
})

it('offers the certification that comes first', async () => {
  useUserStore().$patch(signedIn)
  vi.mocked(modal).mockResolvedValueOnce(true)
  go('/pages/order/price_detail')
  await vi.waitFor(() => expect(topPage.value!.path).toBe('/pages/user/auth/human'), 15_000)
})

it('replaces the top screen, but switches to tab pages', () => {
  go('/pages/shipSchedule/filter')
  redirect(openGate)
  expect(paths()).toEqual([homePage, openGate])
  // `open` checks for a tab before it looks at `replace`, so the whole stack gives way, home
  // included.
  redirect('/pages/index/user')
  expect(paths()).toEqual(['/pages/index/user'])
})

it('goes back by one or several screens, and home from the last', () => {
  go(openGate)
  go('/pages/shipSchedule/filter')
  go('/pages/query/list')
  // Four screens are open. The sign of the count is dropped, so -1 closes one; the delta of 2 then
  // closes two more and leaves home.
  back(-1)
  back({ delta: 2 })
  expect(paths()).toEqual([homePage])
  reLaunch(openGate)
  back()
  expect(paths()).toEqual([homePage])
})

it('brings home what was picked, or nothing', async () => {
  const agreement = '/pages/public/contract-text'
  // `pick` runs up to its promise without an await for a visitor, so the picking screen is already
  // on top when the next line answers it.
  const picked = pick(agreement)
  answerPick<typeof agreement>(true)
  expect(await picked).toBe(true)
  const cancelled = pick(agreement)
  back()
  expect(await cancelled).toBeUndefined()
  // The gate puts the sign-in on top instead of the picking screen. `pick` sees a different path
  // and resolves at once, where waiting would never end.
  expect(await pick('/pages/order/price_detail' as typeof agreement)).toBeUndefined()
})

it('follows the browser back', async () => {
  go(openGate, { a: '1 %' })
  go('/pages/shipSchedule/filter')
  await settled()
  const bottom = openPages[1]

  history.back()
  // Compares identity: going back must uncover the same page object, not build an equal one from
  // the address.
  await vi.waitFor(() => expect(topPage.value).toBe(bottom), 15_000)
  await settled()
  go('/pages/query/list')
  await settled()
  // One jump over two entries has to close both screens.
  history.go(-2)
  await vi.waitFor(() => expect(paths()).toEqual([homePage]), 15_000)
  await settled()
})

it('lets what lies over the screen take the back key', async () => {
  go(openGate)
  await settled()
  const close = vi.fn()
  const release = holdBackKey(close)
  history.back()
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce(), 15_000)
  // The browser has already gone back one entry here, so the history must be brought level with
  // the screen that stayed.
  await settled()
  expect(topPage.value!.path).toBe(openGate)
  release()
  history.back()
  await vi.waitFor(() => expect(topPage.value!.path).toBe(homePage), 15_000)
})

it('leaves the bottom screen only when nothing there waits for the back key', async () => {
  const leave = vi.spyOn(history, 'back')
  // `release` is declared on the next line, which works because `close` runs only once the back
  // key arrives.
  const close = vi.fn(() => release())
  const release = holdBackKey(close)
  await settled()
  // Uses `go(-1)` because `history.back` is spied on: `leave` must count only the calls the
  // application makes itself.
  history.go(-1)
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce(), 15_000)
  await settled()
  expect(paths()).toEqual([homePage])

  // A bottom screen other than home leads home first and does not leave.
  reLaunch(openGate)
  await settled()
  history.go(-1)
  await vi.waitFor(() => expect(paths()).toEqual([homePage]), 15_000)
  expect(leave).not.toHaveBeenCalled()

  // Held and released at once, so nothing waits any more, and going back from home now leaves the
  // application.
  holdBackKey(close)()
  history.go(-1)
  await vi.waitFor(() => expect(leave).toHaveBeenCalledOnce(), 15_000)
})

it('opens an address that was typed, gates included', async () => {
  location.hash = `#${openGate}?a=1`
  // A null state marks an entry the application did not write, so the screen has to come from the
  // address alone.
  window.dispatchEvent(new PopStateEvent('popstate', { state: null }))
  await settled()
  expect(topPage.value).toMatchObject({ path: openGate, query: { a: '1' } })
})

it('opens a page of somebody else from a link only when the user agrees', async () => {
  const link = '/pages/public/webview?url=https%3A%2F%2Fport.example%2F&title=登录'
  openAddress(link)
  expect(modal).toHaveBeenCalledWith(expect.objectContaining({ content: 'https://port.example/' }))
  await settled()
  expect(paths()).toEqual([homePage])

  vi.mocked(modal).mockResolvedValueOnce(true)
  openAddress(link)
  await vi.waitFor(() => expect(topPage.value).toMatchObject({ path: '/pages/public/webview', query: { url: 'https%3A%2F%2Fport.example%2F' } }))
  // Only `url` is taken from the link, so a link cannot give the foreign page a title of its own
  // choosing.
  expect(topPage.value!.query).not.toHaveProperty('title')
})

it('brings open screens back after a reload, and what they were handed to its user alone', () => {
  drafts.claim('1 1')
  const reload = () => {
    const record = { name: '张三' }
    reLaunch(homePage)
    // Imitates what a reload finds: the state of two screens, with `records` in step with `stack`,
    // so home has undefined. `owner` matches the first claim and not the second, which brings the
    // screen back without its record.
    history.replaceState({ depth: 1, stack: [homePage, openGate], records: [undefined, record], owner: '1 1' }, '', `#${openGate}`)
    startRouter()
    return topPage.value
  }
  expect(reload()).toMatchObject({ path: openGate, record: { name: '张三' } })
  drafts.claim('1 2')
  expect(reload()).toMatchObject({ path: openGate, record: undefined })
})
