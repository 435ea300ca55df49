/*
 * Runs the hooks as screens would, each mounted with a page of its own, while failures are planned
 * for single gateway paths and the dialogs are spies. Most tests start an action or load a list,
 * let the answer fail, come late or reach a screen that has been left, and then count toasts,
 * questions and calls. Drafts and the page stack are shared between tests and must be reset before
 * each. Drafts named "unanswered" plus the action's `makes` show whether an outcome is still in
 * doubt.
 */
import type { ApiReply } from '../api/request'
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { planFailure } from '../../../sandbox/failures'
import { callGateway } from '../api/request'
import { homePage } from '../config/pages'
import { modal, toast } from '../platform/dialogs'
import { drafts } from '../platform/drafts'
import { navigateTo, pageKey, reLaunch } from '../platform/pageStack'
import { getDictData } from './getDictData'
import { useAction } from './useAction'
import { usePagination } from './usePagination'
import { useRecord } from './useRecord'
import { useSelection } from './useSelection'
import { choiceChanged, whatChanged } from './whatChanged'

// Vitest lifts this above the imports, so the hooks get the spies too. The modal says yes unless a
// test overrides it.
vi.mock('../platform/dialogs', () => ({ toast: vi.fn(async () => {}), modal: vi.fn(async () => true), showLoading: vi.fn(), hideLoading: vi.fn() }))

beforeEach(() => {
  // Forgets the recorded calls but keeps the default answers given above.
  vi.clearAllMocks()
  drafts.claim()
  reLaunch(homePage)
})

/** Calls a hook as a screen does that has just opened. */
function onScreen<T>(setup: () => T) {
  const page = navigateTo('/pages/public/faq')
  // Mounting runs setup at once, so the result is there when the function returns.
  let result: T
  mount({ setup: () => void (result = setup()), render: () => null }, { global: { provide: { [pageKey as symbol]: page } } })
  return result!
}

it.each([
  ['refuse', '余额不足'],
  ['odd', '余额不足'],
  ['drop', '网络连接失败，请稍后重试'],
  ['expired', '您的身份已过期，请重新登录'],
] as const)('tells a failure once (%s)', async (kind, told) => {
  planFailure({ path: '/save', kind, msg: '余额不足' })
  // No row expects the fallback: each kind of failure has a text of its own.
  const { run } = onScreen(() => useAction({ call: () => callGateway({ url: '/save' }), fallback: '保存失败' }))
  expect(await run()).toBe(false)
  // The whole list is compared, so a second message would fail as well.
  expect(vi.mocked(toast).mock.calls.map(([text]) => text)).toEqual([told])
})

// Each row ends with the number of toasts and of questions expected.
it.each([
  ['looks at the record again where it stays', { makes: 'payment', lookUp: undefined }, 'lost', 1, 0],
  ['leaves no form without an answer that must be read', { makes: 'payment', leave: vi.fn(), reload: vi.fn(), lookUp: undefined }, 'lost', 0, 1],
  ['leads to where the outcome shows where it would have left', { makes: 'payment', leave: vi.fn() }, 'lost', 0, 1],
  ['takes what can\'t be done twice for a lost connection', { leave: vi.fn() }, 'lost', 1, 0],
  ['takes a change of what was made for one, too', { makes: () => undefined, leave: vi.fn() }, 'lost', 1, 0],
  ['knows that a refusal was none', { makes: 'payment', leave: vi.fn() }, 'refuse', 1, 0],
] as const)('%s when nobody knows whether it was done', async (_, options, kind, toasts, questions) => {
  planFailure({ path: '/save', kind })
  const lookUp = vi.fn()
  // The options are spread last, so a row with `lookUp: undefined` takes the spy away.
  const { run } = onScreen(() => useAction({ call: () => callGateway({ url: '/save', method: 'POST' }), lookUp, ...options }))
  expect(await run()).toBe(false)
  // The lookup is expected as often as the question, since the modal says yes; where the row took
  // it away, the spy must stay unused.
  expect([toast, modal, lookUp].map(told => vi.mocked(told).mock.calls.length)).toEqual([toasts, questions, 'lookUp' in options ? 0 : questions])
})

it('makes nothing twice, from another screen either, unless the user says so', async () => {
  planFailure({ path: '/pay', kind: 'lost' })
  const call = vi.fn(() => callGateway({ url: '/pay', method: 'POST' }))
  const open = (id: number) => onScreen(() => useAction({ ask: '确认支付？', makes: `payment ${id}`, call, lookUp: () => {} })).run
  // This payment is lost, which leaves payment 1 in doubt for the runs below.
  await open(1)()
  // Drops the first question, so that only the four later ones are compared.
  vi.mocked(modal).mockClear()
  const run = open(1)
  // The user declines to submit again, so the count of calls stays at 1.
  vi.mocked(modal).mockResolvedValueOnce(false)
  await run()
  expect(call).toHaveBeenCalledTimes(1)
  // Payment 2 is not in doubt and gets the plain question. The next run repeats payment 1 after a
  // warning, and its answer settles the doubt, so the last one is asked plainly again: 1 + 3 = 4
  // calls.
  await open(2)()
  await run()
  await run()
  expect(call).toHaveBeenCalledTimes(4)
  // Its own question comes each time.
  expect(vi.mocked(modal).mock.calls.map(([{ content, confirmText }]) => [content!.split('\n')[0], confirmText]))
    .toEqual(['仍要提交', undefined, '仍要提交', undefined].map(confirmText => ['确认支付？', confirmText]))
})

it('gives a second try the answer to the first while that is under way', async () => {
  // Keeps the promise open until the test answers it.
  let answer!: (reply: ApiReply<unknown>) => void
  const call = vi.fn(() => new Promise<ApiReply<unknown>>(resolve => answer = resolve))
  const open = () => onScreen(() => useAction({ makes: 'withdrawal', call })).run
  const first = open()()
  // The call need not happen in the same tick as the run.
  await vi.waitFor(() => expect(call).toHaveBeenCalled())
  // Whoever loads the page anew now must not withdraw twice.
  expect(drafts.read('unanswered withdrawal')).toBeTruthy()
  const second = open()()
  // Gives the second run a full turn of the event loop, in which a wrong second call would show.
  await new Promise(resolve => setTimeout(resolve))
  answer({ code: 0, data: 1 })
  expect(await Promise.all([first, second])).toEqual([true, true])
  expect(call).toHaveBeenCalledTimes(1)
  // A known outcome removes the mark.
  expect(drafts.read('unanswered withdrawal')).toBeUndefined()
})

it('tells nobody the answer to what the user before has sent', async () => {
  const answers: ((reply: ApiReply<unknown>) => void)[] = []
  const call = vi.fn(() => new Promise<ApiReply<unknown>>(resolve => answers.push(resolve)))
  const open = () => onScreen(() => useAction({ makes: 'withdrawal', call })).run
  const runs = []
  // The same `makes` under another owner must not join the first request: the calls go from 1 to
  // 2.
  for (const owner of ['1001', '1002']) {
    drafts.claim(owner)
    runs.push(open()())
    await vi.waitFor(() => expect(call).toHaveBeenCalledTimes(runs.length))
  }
  // Comes while the second user owns the drafts, and must not remove that user's mark.
  answers[0]!({ code: 0, data: 1 })
  await runs[0]
  expect(drafts.read('unanswered withdrawal')).toBeTruthy()
  answers[1]!({ code: 0, data: 1 })
  await runs[1]
  expect(drafts.read('unanswered withdrawal')).toBeUndefined()
})

it('doubts nothing any more that the screen shows as done', async () => {
  // With the answer lost, the screen stays open and the mark stands until `isDone` turns true.
  planFailure({ path: '/quote', kind: 'lost' })
  const isDone = ref(false)
  const close = vi.fn()
  const { run } = onScreen(() => useAction({ makes: 'quote 1', isDone: () => isDone.value, close, call: () => callGateway({ url: '/quote', method: 'POST' }) }))
  await run()
  expect([close.mock.calls.length, Boolean(drafts.read('unanswered quote 1'))]).toEqual([0, true])
  isDone.value = true
  // Lets the watchers of `isDone` run.
  await nextTick()
  expect([close.mock.calls.length, Boolean(drafts.read('unanswered quote 1'))]).toEqual([1, false])
})

// After the reply come the text expected back and the price shown afterwards. A refusal leaves
// nothing shown, while a missing answer keeps the old price.
it.each<[name: string, present: ApiReply<{ price: number, seen: number } | null>, text: string | undefined, price: number | undefined]>([
  ['the same', { code: 0, data: { price: 1, seen: 2 } }, undefined, 1],
  ['another price', { code: 0, data: { price: 3, seen: 2 } }, '价格已变更', 3],
  ['a refusal', { code: 1, msg: '已下架' }, '已下架', undefined],
  ['no answer', { code: -1, cause: 'unanswered' }, '网络连接失败，请稍后重试', 1],
])('sends only what was shown: %s', async (_, present, text, price) => {
  let shown: { price: number, seen: number } | null = { price: 1, seen: 1 }
  // Only `terms` are compared: in the first row `seen` goes from 1 to 2 and still nothing counts
  // as changed.
  expect(await whatChanged({ shown, look: async () => present, show: now => shown = now, terms: ({ price }) => price, text: '价格已变更' })).toBe(text)
  expect(shown?.price).toBe(price)
})

it('sends no chosen row that has left its list', async () => {
  const chosen = useSelection<{ id: number, price: number }>()
  chosen.rows = [{ id: 1, price: 5 }, { id: 2, price: 5 }]
  const reload = vi.fn()
  // Row 1 is missing from this list and row 2 is unchanged.
  const check = () => choiceChanged(chosen, { list: async () => ({ code: 0, data: { records: [{ id: 3, price: 5 }, { id: 2, price: 5 }], total: 2 } }), reload })
  // The checks run one after the other. The first drops row 1 and reloads, so the second finds the
  // remaining choice in order.
  expect([await check(), await check()]).toEqual(['所选记录已变更，请核对后重新提交', undefined])
  expect([chosen.rows, reload.mock.calls.length]).toEqual([[{ id: 2, price: 5 }], 1])
})

it.each([['refuse', 1], ['broken', 0], ['drop', 0]] as const)('takes only the gateway\'s own refusal for one (%s)', async (kind, times) => {
  // Every kind is planned with the same message, so the text alone can't make a failure count as a
  // refusal.
  planFailure({ path: '/save', kind, msg: '余额不足' })
  const refused = vi.fn(() => true)
  await onScreen(() => useAction({ call: () => callGateway({ url: '/save' }), refused })).run()
  expect(refused).toHaveBeenCalledTimes(times)
})

it.each([['one row', [7], 1], ['the record itself', [], 0]] as const)('says that %s may have been done, and stays where another row may have moved up', async (_, args, questions) => {
  // Built by hand, so that only the arguments of `run` differ between the rows.
  const call = async (): Promise<ApiReply> => ({ code: -1, msg: '请求超时', cause: 'unanswered', mayHaveWorked: true })
  await onScreen(() => useAction<unknown, number[]>({ call, reload: () => {} })).run(...args)
  expect(vi.mocked(modal).mock.calls.length).toBe(questions)
  // Exactly one of the two speaks, never both.
  expect(vi.mocked(toast).mock.calls.length).toBe(1 - questions)
  // Searched together, because the row decides which of them carries the words.
  expect(JSON.stringify([vi.mocked(modal).mock.calls, vi.mocked(toast).mock.calls])).toContain('操作可能已经成功')
})

it('sends nothing for whoever has left while it was checked', async () => {
  const call = vi.fn(async () => ({ code: 0, data: 1 }))
  // `void` makes the check return undefined, as `choiceChanged` does when nothing has changed, so
  // only the page left behind can stop the call.
  const { run } = onScreen(() => useAction({ check: async () => void reLaunch(homePage), call }))
  expect(await run()).toBe(false)
  expect(call).not.toHaveBeenCalled()
})

it.each([[true, 1], [false, 0]])('leads on only from the screen that asked (%s)', async (stays, times) => {
  const leave = vi.fn()
  const { run } = onScreen(() => useAction({ call: async () => ({ code: 0, data: 1 }), leave }))
  // Not awaited, so the page can change before the answer is handled.
  const running = run()
  if (!stays)
    reLaunch(homePage)
  // The action has succeeded either way; only leading on depends on the page.
  expect(await running).toBe(true)
  expect(leave).toHaveBeenCalledTimes(times)
})

it.each(['refuse', 'odd', 'drop'] as const)('tells once that a record could not be loaded anew (%s)', async (kind) => {
  // The first load is answered here, later ones go to the gateway and meet the planned failure.
  const call = vi.fn((): Promise<ApiReply<any>> => callGateway({ url: '/record' })).mockResolvedValueOnce({ code: 0, data: { id: 1 } })
  const record = onScreen(() => useRecord(call))
  await record.load()
  planFailure({ path: '/record', kind, msg: '无权查看' })
  await record.load()
  // The record already shown survives the failed reload.
  expect(record.value).toEqual({ id: 1 })
  expect(toast).toHaveBeenCalledTimes(1)
})

it('offers another try when a file did not come', async () => {
  // Silences the one error that is expected here.
  vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  // The call rejects instead of giving a reply, and `load` must turn that into a failure text
  // without throwing.
  const record = onScreen(() => useRecord(() => Promise.reject(new Error('No file'))))
  await record.load()
  expect(record.failure).toBe('网络连接失败，请稍后重试')
})

it.each(['refuse', 'odd'] as const)('leaves no rows of a list that was refused, and asks for none behind them (%s)', async (kind) => {
  const pageList = vi.fn((): Promise<ApiReply<any>> => callGateway({ url: '/rows' })).mockResolvedValueOnce({ code: 0, data: { records: [1], total: 1 } })
  const paging = onScreen(() => usePagination({ pageList }))
  await paging.getDataList(1)
  planFailure({ path: '/rows', kind, msg: '无权查看' })
  await paging.getDataList(1)
  expect([paging.list, paging.failure]).toEqual([[], '无权查看'])
  // After a refusal the bottom of the list asks for nothing: the two calls are the loads above.
  paging.handleReachBottom()
  expect(pageList).toHaveBeenCalledTimes(2)
})

it('keeps the rows of all pages when the list is loaded anew', async () => {
  const rows = Array.from({ length: 25 }, (_, at) => at)
  const pageList = async ({ current, size }: { current: number, size: number }) =>
    ({ code: 0, data: { records: rows.slice((current - 1) * size, current * size), total: rows.length } })
  const paging = onScreen(() => usePagination({ pageList }))
  await paging.getDataList(1)
  await paging.getDataList(2)
  // Row 0 goes, so every later row moves up by one.
  rows.shift()
  await paging.getDataList(1)
  // Asking for page 1 again brings back all 20 rows shown before, now 1 to 20, not just the first
  // page.
  expect(paging.list).toEqual(rows.slice(0, 20))
  // Adds the last four, 21 to 24, without a gap or a repeat.
  await paging.getDataList(3)
  expect([paging.list, paging.status]).toEqual([rows, 'noMore'])
})

it('shows no rows of the former question, whatever becomes of the new one', async () => {
  const pageList = vi.fn(async ({ state }: { state: string }): Promise<ApiReply<any>> =>
    state === 'lost' ? { code: -1, cause: 'unanswered' } : { code: 0, data: { records: [state], total: 1 } })
  const paging = onScreen(() => usePagination({ queryForm: { state: 'new' }, pageList }))
  await paging.getDataList(1)
  expect(paging.list).toEqual(['new'])
  // Not awaited yet: the old rows must be gone before any answer comes.
  const restarted = paging.restart({ state: 'lost' })
  expect(paging.list).toEqual([])
  await restarted
  expect([paging.list, Boolean(paging.failure)]).toEqual([[], true])
  await paging.restart({ state: 'done' })
  expect(paging.list).toEqual(['done'])
  // From here on nothing is answered, so the rows below can only be those kept from earlier
  // answers to the same question.
  pageList.mockResolvedValue({ code: -1, cause: 'unanswered' })
  await paging.restart({ state: 'new' })
  expect(paging.list).toEqual(['new'])
  await paging.restart({ state: 'done' })
  expect(paging.list).toEqual(['done'])
})

it('asks again for a code list that was lost in a dead spot', async () => {
  // A fresh store holds no list yet, so the hook has to ask.
  setActivePinia(createPinia())
  // Must come before the hook runs, or its retry would wait on a real timer.
  vi.useFakeTimers()
  planFailure({ path: '/admin/dict/type/packing', kind: 'drop' })
  const { packing } = onScreen(() => getDictData('packing'))
  // The first request has failed by now, but the retry waits 2000 ms.
  await vi.advanceTimersByTimeAsync(1000)
  expect(packing).toEqual([])
  // At 3000 ms in all the retry has been sent.
  await vi.advanceTimersByTimeAsync(2000)
  vi.useRealTimers()
  await vi.waitFor(() => expect(packing.length).toBeGreaterThan(0))
})
