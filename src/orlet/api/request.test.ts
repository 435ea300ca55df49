/*
 * Pins down how `apiRequest` settles and what it tells the user, with `fetch` and the dialogs
 * replaced by spies. Before a test the call records are cleared, the session is signed in and the
 * answer is a plain success; the test then overrides what it needs. Stored values and the owner of
 * the drafts are not reset in between, so a test that depends on them sets them first.
 */
import type { RequestOptions } from './request'
import { beforeEach, expect, it, vi } from 'vitest'
import { hideLoading, showLoading, toast } from '../platform/dialogs'
import { drafts } from '../platform/drafts'
import { storage } from '../platform/storage'
import { apiRequest, failureText, gatewayAddress, isOk, session } from './request'

vi.mock('../platform/dialogs', () => ({ toast: vi.fn(async () => {}), showLoading: vi.fn(), hideLoading: vi.fn() }))

const fetching = vi.spyOn(globalThis, 'fetch')

function answerWith(body: unknown, status = 200, headers = {}) {
  // A response's body can be read only once, so every call gets a new one; several tests send more
  // than one request under the same answer.
  fetching.mockImplementation(async () => new Response(JSON.stringify(body), { status, headers }))
}

const sent = (call = 0) => ({ url: String(fetching.mock.calls[call]![0]), ...fetching.mock.calls[call]![1] as { method: string, headers: Record<string, string>, body: string } })

beforeEach(() => {
  vi.clearAllMocks()
  // `session` is one shared object, so functions that a test has replaced are put back here.
  // `renewalMadeUp` keeps its own, which answers true, so a 424 goes on to the comparison of
  // tokens.
  Object.assign(session, { isLogin: () => true, setToken: vi.fn(), clearToken: vi.fn(), openLogin: vi.fn(), renewalEnded: async () => {} })
  answerWith({ code: 0, data: 1 })
})

const busy = '服务器开小差啦,请稍后再试~'

// An `outcome` of 'body' resolves with the body, 'rejected' rejects with it, and false is the
// value itself; `words` is the single toast expected. Code 1 and status 401 reject without a toast
// and leave the telling to the caller. Status 503 shows the `msg` it brought, 500 without one the
// text for its status, and 418 has no such text, so the general one appears.
it.each<[name: string, status: number, body: unknown, custom: RequestOptions['custom'], outcome: unknown, words?: string]>([
  ['a success', 200, { code: 0, msg: '好' }, {}, 'body'],
  ['a success to be told', 200, { code: 0, msg: '好' }, { showSuccess: true }, 'body', '好'],
  ['a success in the caller\'s words', 200, { code: 0 }, { showSuccess: true, successMsg: '已保存' }, 'body', '已保存'],
  ['a success without words', 200, { code: 0, msg: '' }, { showSuccess: true }, 'body'],
  ['a success that knows no words', 200, { code: 0, msg: null, data: true }, { showSuccess: true }, 'body', '操作成功'],
  ['a token', 200, { access_token: 'a' }, { showSuccess: true }, 'body'],
  ['an answer with `error`', 200, { error: 1, msg: '不行' }, {}, 'body'],
  ['a refusal', 200, { code: 1, msg: '不行' }, {}, 'rejected'],
  ['a refusal with a status', 500, { code: 1, msg: '不行' }, {}, 'rejected'],
  ['another refusal', 200, { code: 99, msg: '未绑定' }, {}, 'body', '未绑定'],
  ['a refusal written as text', 200, { code: '0', msg: '未绑定' }, {}, 'body', '未绑定'],
  ['a quiet refusal', 200, { code: 99, msg: '未绑定' }, { showError: false }, 'body'],
  ['a refusal without words', 200, { code: 5 }, {}, 'body', busy],
  ['an unknown identity', 401, { code: 401, msg: '未登录' }, {}, 'rejected'],
  ['an unknown identity without the envelope', 401, { msg: '未登录' }, {}, 'rejected'],
  ['a broken gateway', 500, {}, {}, false, busy],
  ['a broken gateway with words', 503, { msg: '维护中' }, {}, false, '维护中'],
  ['an odd status', 418, {}, {}, false, '网络请求出错'],
  ['a quiet failure', 500, {}, { showError: false }, false],
])('settles %s', async (_, status, body, custom, outcome, words) => {
  answerWith(body, status)
  const result = await apiRequest({ url: '/x', custom }).catch(refusal => ({ refusal }))
  // A 401 without the envelope rejects with a reply that `callGateway` builds, which holds more
  // fields than the body; hence the loose match.
  expect(result).toEqual(outcome === 'body' ? body : outcome === 'rejected' ? { refusal: expect.objectContaining(body) } : outcome)
  expect(vi.mocked(toast).mock.calls.map(([text]) => text)).toEqual(words ? [words] : [])
})

it('leaves out what the gateway sends as null, but not that there is no record', async () => {
  answerWith({ code: 0, data: [{ name: null, lines: [{ unit: null, price: 0 }], codes: ['a', null] }] })
  // The strict comparison tells a field set to undefined from one that is missing. Nulls inside a
  // list stay, and so does a `data` that is null itself.
  expect(await apiRequest({ url: '/x' })).toStrictEqual({ code: 0, data: [{ name: undefined, lines: [{ unit: undefined, price: 0 }], codes: ['a', null] }] })
  answerWith({ code: 0, data: null })
  expect(await apiRequest({ url: '/x' })).toStrictEqual({ code: 0, data: null })
})

it('tells a time-out from a lost connection, and says nothing of a request that was called off', async () => {
  fetching.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  expect(await apiRequest({ url: '/x' })).toBe(false)
  expect(toast).toHaveBeenLastCalledWith('网络请求出错', expect.anything())

  // A phone's own client does not listen to the signal.
  fetching.mockImplementation(() => new Promise(() => {}))
  expect(await apiRequest({ url: '/x', timeout: 5 })).toBe(false)
  expect(toast).toHaveBeenLastCalledWith('请求超时', expect.anything())

  // The timer lets the request set out before it is aborted, and `bind` keeps `abort` attached to
  // its controller. The toasts stay at two because `apiRequest` passes over the cause 'aborted'.
  expect(await apiRequest({ url: '/x', getTask: task => setTimeout(task.abort.bind(task)) })).toBe(false)
  expect(toast).toHaveBeenCalledTimes(2)
})

it('signs out with one note when several requests find the identity expired', async () => {
  answerWith({}, 424)
  // No newer token turns up, so the 424 stands for all three. The first sets
  // `isShowingExpiredToast` until its toast settles, which silences the others.
  expect(await Promise.all([1, 2, 3].map(() => apiRequest({ url: '/x' })))).toEqual([undefined, undefined, undefined])
  expect(toast).toHaveBeenCalledExactlyOnceWith('您的身份已过期，请重新登录')
  expect(session.clearToken).toHaveBeenCalled()
})

it('sends what the gateway wants to know', async () => {
  storage.set('token', 'Bearer abc')
  storage.set('currentSiteId', 7)
  await apiRequest({ url: 'order/list', method: 'post', params: { ids: [3, 7], name: '张&三', none: undefined }, data: { a: 1 } })
  const { url, method, headers, body } = sent()
  // The list becomes two pairs, the undefined value none, and the `&` within the name is encoded
  // so that it separates nothing. The slash missing from `url` is added.
  expect(url).toBe(`${gatewayAddress()}/order/list?ids=3&ids=7&name=%E5%BC%A0%26%E4%B8%89`)
  expect({ method, body }).toEqual({ method: 'POST', body: '{"a":1}' })
  expect(headers).toMatchObject({ 'Platform': 'MALL', 'site-Id': '7', 'Authorization': 'Bearer abc' })
})

it.each<[name: string, options: Partial<RequestOptions>, authorization: string | undefined]>([
  ['the route-parameter server its own', { custom: { useBasicAuth: true } }, `Basic ${btoa('kestrova:00000000000000000000000000000000')}`],
  ['the token endpoint the caller\'s', { header: { skipToken: 'true', Authorization: 'Basic x' } }, 'Basic x'],
  ['a foreign service none', { baseURL: 'https://content.example' }, undefined],
])('gives %s authorization', async (_, options, authorization) => {
  // A token is stored in all three cases, so a header without it shows that it was withheld.
  storage.set('token', 'Bearer abc')
  await apiRequest({ url: '/x', ...options })
  expect(sent().headers.Authorization).toBe(authorization)
})

it('takes a new token from the gateway alone', async () => {
  answerWith({ code: 0 }, 200, { authorization: 'Bearer new' })
  await apiRequest({ url: '/x', baseURL: 'https://content.example' })
  expect(session.setToken).not.toHaveBeenCalled()
  await apiRequest({ url: '/x' })
  expect(session.setToken).toHaveBeenCalledExactlyOnceWith('Bearer new')

  drafts.claim('1001')
  // `callGateway` notes who asks before it sends and compares when the answer arrives. The first
  // round changes the owner meanwhile, the second the login; either one must keep the late token
  // out.
  for (const signOut of [() => drafts.claim(), () => session.isLogin = () => false]) {
    const late = apiRequest({ url: '/x' })
    signOut()
    await late
  }
  expect(session.setToken).toHaveBeenCalledOnce()
})

it('holds requests while the token is renewed, and sends them with the new one', async () => {
  let end!: () => void
  // `end` is set once the held request calls `renewalEnded`, which happens before `apiRequest`
  // first waits. The two requests after it must not wait, or a renewal sent to the token endpoint
  // would wait for its own end.
  session.renewalEnded = () => new Promise(resolve => end = resolve)
  storage.set('token', 'Bearer old')
  const held = apiRequest({ url: '/x' })
  await apiRequest({ url: '/auth/oauth2/token' })
  await apiRequest({ url: '/check', header: { skipToken: 'true' } })
  expect(fetching).toHaveBeenCalledTimes(2)
  storage.set('token', 'Bearer new')
  end()
  await held
  // Headers are built after the wait, so the third call carries the token stored meanwhile.
  expect(sent(2).headers.Authorization).toBe('Bearer new')
})

// The pairs count requests and sign-outs. A newer token under the same owner sends the request
// again: 2 and 0. The same token lets the 424 stand: 1 and 1. Another owner calls the request off:
// 1 and 0.
it.each([
  ['a renewal has overtaken it', 'Bearer new', '1001', [2, 0]],
  ['the identity has expired', 'Bearer old', '1001', [1, 1]],
  ['somebody else has signed in', 'Bearer new', '1002', [1, 0]],
])('knows why a request was refused: %s', async (_, token, owner, [calls, signOuts]) => {
  drafts.claim('1001')
  storage.set('token', 'Bearer old')
  // Token and owner change while the request is under way, after `sendSigned` has noted both.
  fetching.mockImplementation(async (_, init) => {
    const isCurrent = (init!.headers as Record<string, string>).Authorization === 'Bearer new'
    storage.set('token', token)
    drafts.claim(owner)
    return new Response(JSON.stringify({ code: Number(!isCurrent) }), { status: isCurrent ? 200 : 424 })
  })
  expect(isOk(await apiRequest({ url: '/x', method: 'POST' }))).toBe(calls === 2)
  expect([fetching, session.clearToken].map(called => vi.mocked(called).mock.calls.length)).toEqual([calls, signOuts])
})

it('shows one busy indicator for all requests under way', async () => {
  const loading = { showLoading: true, loadingMsg: '提交中' }
  answerWith({ code: 1 })
  const first = apiRequest({ url: '/x', custom: loading }).catch(() => {})
  answerWith({ code: 0 })
  // Both requests raise `loadingCounter` before their first wait. Only the step from 0 to 1 shows
  // the indicator, with the first title, and only the return to 0 hides it.
  await Promise.all([first, apiRequest({ url: '/y', custom: { showLoading: true } })])
  expect(showLoading).toHaveBeenCalledExactlyOnceWith('提交中')
  expect(hideLoading).toHaveBeenCalledOnce()
})

it('takes a visitor to the sign-in when a request needs a user', async () => {
  session.isLogin = () => false
  // The rejection carries nothing, whereas an identity that expires on the way resolves with
  // undefined.
  await expect(apiRequest({ url: '/x', custom: { auth: true } })).rejects.toBeUndefined()
  expect(session.openLogin).toHaveBeenCalledWith()
  expect(fetching).not.toHaveBeenCalled()
})

it('counts nothing but a success as done', () => {
  // False and undefined are here because `apiRequest` resolves with them.
  const replies = [{ code: 0, data: 1 }, { error: 0, data: 1 }, { code: 99, data: 1 }, { error: 1, data: 1 }, false, undefined]
  expect(replies.map(reply => isOk(reply as { code: number, data: number }))).toEqual([true, true, false, false, false, false])
})

it('tells no words of a success as the reason of a failure', () => {
  // A success can still lack the data asked for; its `msg` is then passed over for the fallback.
  expect(failureText({ code: 0, msg: '操作成功', data: null }, '内容暂时无法显示')).toBe('内容暂时无法显示')
})
