import type { HttpAnswer } from '../platform/http'
import { settings } from '../config/settings'
import { isOnline } from '../platform/device'
import { hideLoading, showLoading, toast } from '../platform/dialogs'
import { drafts } from '../platform/drafts'
import { http, HttpFailure } from '../platform/http'
import { storage } from '../platform/storage'

/** The body of every answer of the gateway. */
export interface ApiResult<T = unknown> {
  /** 0 success; 1 a refusal, with which the call rejects; others are refusals that resolve. */
  code: number
  msg?: string
  data: T
  /** A few endpoints answer with this in place of `code`; 0 is success. */
  error?: number
  /** Says of an invitation whether it was taken up: a person who is not certified is answered without a refusal. */
  ok?: boolean
}

/** A call that failed, however it did. `failureText` has the words for it. */
export interface ApiFailure {
  code: number
  msg?: string
  error?: number
  /** Without one the gateway refused. */
  cause?: 'unanswered' | 'aborted' | 'expired'
  /** It left the phone and no answer came: the gateway may have done it all the same. */
  mayHaveWorked?: boolean
}

/** What every endpoint resolves with; `isOk` tells which of the two it is. */
export type ApiReply<T = unknown> = ApiResult<T> | ApiFailure

export interface RequestFlags {
  /** Needs a signed-in user; a visitor is taken to the sign-in. */
  auth?: boolean
  /** Shows the busy indicator; on by itself when there is a `loadingMsg`. */
  showLoading?: boolean
  loadingMsg?: string
  /** `apiRequest` tells failures in a toast; on unless switched off. */
  showError?: boolean
  showSuccess?: boolean
  successMsg?: string
  /** Sends the route-parameter server's own authorization in place of the sign-in token. */
  useBasicAuth?: boolean
  /** The server also calls 200 a success, and may write its codes as text. */
  says200?: boolean
}

export interface RequestOptions {
  url: string
  method?: string
  params?: object
  data?: unknown
  header?: Record<string, string>
  baseURL?: string
  timeout?: number
  /** Receives the running request, so that the caller can abort it. */
  getTask?: (task: { abort: () => void }) => void
  custom?: RequestFlags
}

/** What the requests need of the signed-in user; the application's start fills it in. */
export const session = {
  isLogin: () => false,
  setToken: (_token: string) => {},
  /** The gateway no longer knows the user. */
  clearToken: () => {},
  openLogin: () => {},
  isShowingExpiredToast: false,
  /** Settles when no new token is on its way any more: requests wait for it. */
  renewalEnded: async () => {},
  /** Makes up for a renewal that nobody answered; false when nobody does so now. */
  renewalMadeUp: async () => true,
}

let address: string | undefined

/** Where relative paths go. One that was changed on the phone wins over the build's own; it is read once. */
export function gatewayAddress() {
  address ??= storage.get('BASE_URL') || settings.gateway
  return address
}

const statusTexts: Record<number, string> = {
  400: '请求错误',
  403: '拒绝访问',
  404: '请求出错',
  408: '请求超时',
  429: '请求频繁, 请稍后再访问',
  500: '服务器开小差啦,请稍后再试~',
  501: '服务未实现',
  502: '网络错误',
  503: '服务不可用',
  504: '网络超时',
  505: 'HTTP版本不受支持',
}

let loadingCounter = 0

function beginLoading(title?: string) {
  loadingCounter += 1
  if (loadingCounter === 1)
    void showLoading(title)
  return () => {
    loadingCounter -= 1
    if (loadingCounter === 0)
      void hideLoading()
  }
}

export function basicAuthorization(client: string) {
  return `Basic ${btoa(client)}`
}

/**
 * Sends with the token that counts by then. A renewal ends the former token: what was refused under that one
 * has done nothing and goes out once more, and nobody is signed out for it.
 */
export async function sendSigned(call: () => Promise<HttpAnswer>): Promise<HttpAnswer> {
  await session.renewalEnded()
  const token = storage.get('token')
  const owner = drafts.owner()
  const answer = await call()
  if (answer.status !== 424)
    return answer
  // A token that merely ran out signs nobody out: the user tries again when the connection is back.
  if (!await session.renewalMadeUp())
    return { ...answer, status: 408, body: undefined }
  const newest = storage.get('token')
  if (!newest || newest === token)
    return answer
  // Somebody else has signed in since: it neither goes out in their name nor signs them out.
  if (owner !== drafts.owner())
    throw new HttpFailure('abort')
  return call()
}

/** Who is signed in, with which account. */
const signedInAs = () => session.isLogin() && drafts.owner()

/** The gateway and the servers that share its sign-in; nobody else gets the token, or may replace it. */
const trustsToken = (baseURL?: string) => !baseURL || baseURL === settings.reservationService

function buildHeaders({ header = {}, baseURL, custom = {} }: RequestOptions) {
  const headers: Record<string, string> = {
    ...header,
    'Platform': 'MALL',
    'site-Id': String(storage.get('currentSiteId') ?? ''),
  }
  const token = storage.get('token')
  if (custom.useBasicAuth)
    headers.Authorization = basicAuthorization(settings.routeParameterClient)
  else if (token && !header.skipToken && trustsToken(baseURL))
    headers.Authorization = token
  return headers
}

/** Lists travel as several values of one name; what is not there does not travel. */
function buildAddress({ url, baseURL, params = {} }: RequestOptions) {
  const query = new URLSearchParams()
  for (const [key, value] of Object.entries(params)) {
    for (const item of Array.isArray(value) ? value : [value]) {
      if (item !== undefined && item !== null)
        query.append(key, String(item))
    }
  }
  const path = url.startsWith('/') ? url : `/${url}`
  const separator = path.includes('?') ? '&' : '?'
  return (baseURL ?? gatewayAddress()) + path + (query.size ? separator + query : '')
}

export const expiredText = '您的身份已过期，请重新登录'

export function expireIdentity() {
  if (!session.isShowingExpiredToast) {
    session.isShowingExpiredToast = true
    void toast(expiredText).finally(() => session.isShowingExpiredToast = false)
  }
  session.clearToken()
}

/** The gateway sends null for what it doesn't know. In here such a field has no value, so that defaults apply. */
export function clearNulls(value: unknown) {
  if (typeof value !== 'object' || !value)
    return
  // Answers may hold thousands of records: no list of their fields is made for each.
  const record = value as Record<string, unknown>
  for (const key in record) {
    if (record[key] === null && !Array.isArray(value))
      record[key] = undefined
    else if (typeof record[key] === 'object')
      clearNulls(record[key])
  }
}

/** How far the gateway's clock is ahead of the phone's, which may be wrong. Nothing where a browser hides it. */
let clockLead: number | undefined
export const gatewayTime = () => clockLead === undefined ? undefined : Date.now() + clockLead

/** Sends a request. Never rejects, and says nothing of a failure, but for an identity that has expired. */
export async function callGateway<T = unknown>(options: RequestOptions): Promise<ApiReply<T>> {
  const { header, baseURL, custom = {}, method = 'GET' } = options
  if (custom.auth && !session.isLogin()) {
    session.openLogin()
    return { code: -1, msg: expiredText, cause: 'expired' }
  }
  const isSigned = !header?.skipToken && !options.url.includes('/auth/oauth2/token')

  const endLoading = (custom.showLoading ?? custom.loadingMsg) ? beginLoading(custom.loadingMsg) : () => {}
  const task = new AbortController()
  options.getTask?.(task)
  const wasOnline = isOnline()
  const asker = signedInAs()
  let answer: HttpAnswer | undefined
  let failure: unknown
  try {
    const call = () => http({
      url: buildAddress(options),
      method: method.toUpperCase(),
      headers: buildHeaders(options),
      body: options.data,
      timeout: options.timeout,
      signal: task.signal,
    })
    answer = await (isSigned ? sendSigned(call) : call())
  }
  catch (error) {
    failure = error
  }
  finally {
    endLoading()
  }

  const sent = Date.parse(answer?.headers.get('date') ?? '')
  if (sent && !baseURL)
    clockLead = sent - Date.now()
  const { status = 0 } = answer ?? {}
  const body = answer?.body as ApiResult<T> | undefined
  const isRefusal = body?.code === 1 || (status === 401 && body?.code)
  if (status === 424 && (isSigned || !isRefusal)) {
    expireIdentity()
    return { code: status, msg: expiredText, cause: 'expired' }
  }
  if (isRefusal)
    return body
  if (status >= 200 && status < 300) {
    const renewed = answer!.headers.get('authorization')
    // A late one neither brings back who was signed out meanwhile nor takes the next user's place.
    if (renewed && trustsToken(baseURL) && asker === signedInAs())
      session.setToken(renewed)
    clearNulls(body?.data)
    if (custom.says200 && ['0', '200'].includes(String(body?.code)))
      body!.code = 0
    if (custom.showSuccess && body?.code === 0 && body.msg !== '') {
      const words = custom.successMsg || body.msg || body.data
      void toast(typeof words === 'string' ? words : '操作成功')
    }
    return body as ApiResult<T>
  }
  const { reason } = failure instanceof HttpFailure ? failure : {}
  return {
    code: status || -1,
    msg: body?.msg || (reason === 'timeout' ? '请求超时' : statusTexts[status]),
    // A 401 refuses also where it comes without the envelope.
    cause: status === 401 ? undefined : reason === 'abort' ? 'aborted' : 'unanswered',
    mayHaveWorked: wasOnline && (!status || status >= 500),
  }
}

/**
 * As `callGateway`, and tells the user of a failure. Resolves with the body, with false when the
 * gateway was not reached, with nothing when the identity has expired; rejects with the body when
 * its `code` is 1 or the status 401.
 */
export async function apiRequest<T = unknown>(options: RequestOptions): Promise<ApiResult<T> | false | undefined> {
  const { showError = true } = options.custom ?? {}
  const reply = await callGateway<T>(options)
  const { code, msg, cause } = reply as ApiFailure
  if (cause === 'expired')
    return code === -1 ? Promise.reject(undefined) : undefined
  if (!cause && (code === 1 || code === 401))
    return Promise.reject(reply)
  const isDone = code === undefined || code === 0 || 'access_token' in reply
  if (!isDone && showError && cause !== 'aborted')
    void toast(msg || (cause ? '网络请求出错' : statusTexts[500]!), { mask: true })
  return cause ? false : reply as ApiResult<T>
}

/** The only test of success: a lost connection, an expired identity and every refusal fail it. */
export function isOk<T>(reply: ApiReply<T> | false | undefined): reply is ApiResult<T> {
  return Boolean(reply) && ((reply as ApiResult).code === 0 || (reply as ApiResult).error === 0)
}

/**
 * Words for the user; `fallback` for a refusal without a reason, and for a success that lacks what was asked for: its
 * own words speak of no failure. A lost connection is always named, and nothing else is called one.
 */
export function failureText(failure: ApiReply | false | undefined, fallback = '') {
  const { msg, cause } = (failure || { cause: 'unanswered' }) as ApiFailure
  return (!isOk(failure) && msg) || (cause ? '网络连接失败，请稍后重试' : fallback || statusTexts[500]!)
}

/** A failure's words on the button that tries again. */
export const retryText = (failure: string) => `${failure.replace('，请稍后重试', '')}，点此重试`
