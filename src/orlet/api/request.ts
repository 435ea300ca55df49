import type { HttpAnswer } from '../platform/http'
import { settings } from '../config/settings'
import { hideLoading, showLoading, toast } from '../platform/dialogs'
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

/** What a call resolves with: false when the gateway was not reached, nothing when the identity has expired. */
export type ApiReply<T = unknown> = ApiResult<T> | false | undefined

export interface RequestFlags {
  /** Needs a signed-in user; a visitor is taken to the sign-in. */
  auth?: boolean
  /** Shows the busy indicator; on by itself when there is a `loadingMsg`. */
  showLoading?: boolean
  loadingMsg?: string
  /** Tells failures in a toast; on unless switched off. */
  showError?: boolean
  showSuccess?: boolean
  successMsg?: string
  /** Sends the route-parameter server's own authorization in place of the sign-in token. */
  useBasicAuth?: boolean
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
  /** While true, requests wait for the new token. */
  tokenRefreshing: false,
  isShowingExpiredToast: false,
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

async function refreshEnded() {
  while (session.tokenRefreshing)
    await new Promise(resolve => setTimeout(resolve, 100))
}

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

export function expireIdentity(telling: Telling = 'all') {
  if (telling !== 'nothing' && !session.isShowingExpiredToast) {
    session.isShowingExpiredToast = true
    void toast(expiredText).finally(() => session.isShowingExpiredToast = false)
  }
  session.clearToken()
}

let told = 0
/** Grows with each failure that a request has told of by itself. */
export const failuresTold = () => told

function tellFailure(text: string) {
  told += 1
  void toast(text, { mask: true })
}

/** The gateway sends null for what it doesn't know. In here such a field has no value, so that defaults apply. */
function clearNulls(value: unknown) {
  if (typeof value !== 'object' || !value)
    return
  for (const [key, item] of Object.entries(value)) {
    if (item === null && !Array.isArray(value))
      (value as Record<string, unknown>)[key] = undefined
    else
      clearNulls(item)
  }
}

const isRefusal = (body: unknown) => (body as ApiResult | null)?.code === 1

function settleAnswer(body: ApiResult & { access_token?: string }, { showError = true, showSuccess, successMsg }: RequestFlags) {
  const { code, msg } = body ?? {}
  if (code === undefined || code === 0 || body.access_token) {
    if (code === 0 && msg !== '' && showSuccess)
      void toast(String(successMsg || msg || body.data))
  }
  else if (showError) {
    tellFailure(msg || statusTexts[500]!)
  }
  return body
}

/** What a request tells the user itself. */
type Telling = 'all' | 'expiry' | 'nothing'
let telling: Telling = 'all'

/**
 * For callers that show failures themselves: the requests that `call` begins at once say nothing of
 * their own, or only that the identity has expired. They resolve with the reason where there is one.
 */
export function untold<T>(call: () => T, still: Telling = 'nothing'): T {
  telling = still
  try {
    return call()
  }
  finally {
    telling = 'all'
  }
}

/**
 * The one road of every request. Resolves with the body, rejects with it when its `code` is 1
 * or the status 401; `isOk` tells whether what came back is a success.
 */
export async function apiRequest<T = unknown>(options: RequestOptions): Promise<ApiReply<T>> {
  const { header, baseURL } = options
  const tells = telling
  const custom = tells === 'all' ? options.custom ?? {} : { ...options.custom, showError: false }
  if (custom.auth && !session.isLogin()) {
    session.openLogin()
    return Promise.reject(undefined)
  }
  if (!header?.skipToken && !options.url.includes('/auth/oauth2/token'))
    await refreshEnded()

  const endLoading = (custom.showLoading ?? custom.loadingMsg) ? beginLoading(custom.loadingMsg) : () => {}
  const task = new AbortController()
  options.getTask?.(task)
  let answer: HttpAnswer | undefined
  let failure: unknown
  try {
    answer = await http({
      url: buildAddress(options),
      method: (options.method ?? 'GET').toUpperCase(),
      headers: buildHeaders(options),
      body: options.data,
      timeout: options.timeout,
      signal: task.signal,
    })
  }
  catch (error) {
    failure = error
  }
  finally {
    endLoading()
  }

  const body = answer?.body as ApiResult<T> | undefined
  if (isRefusal(body))
    return Promise.reject(body)
  if (answer && answer.status >= 200 && answer.status < 300) {
    const renewed = answer.headers.get('authorization')
    if (renewed && trustsToken(baseURL))
      session.setToken(renewed)
    clearNulls(body?.data)
    return settleAnswer(body!, custom) as ApiResult<T>
  }
  if (answer?.status === 424)
    return void expireIdentity(tells)
  if (answer?.status === 401)
    return Promise.reject(body ?? false)
  const { reason } = failure instanceof HttpFailure ? failure : {}
  const text = body?.msg || (reason === 'timeout' ? '请求超时' : statusTexts[answer?.status ?? 0])
  if (tells !== 'all')
    return text ? { code: -1, msg: text, data: null as T } : false
  if ((custom.showError ?? true) && reason !== 'abort')
    tellFailure(text ?? '网络请求出错')
  return false
}

/** The only test of success: a lost connection, an expired identity and every refusal fail it. */
export function isOk<T>(reply: ApiReply<T>): reply is ApiResult<T> {
  return Boolean(reply) && ((reply as ApiResult).code === 0 || (reply as ApiResult).error === 0)
}

/** Turns whatever a call rejected or resolved with into words for the user. */
export function failureText(failure: unknown, fallback = '网络连接失败，请稍后重试') {
  return (failure as ApiResult | undefined)?.msg || fallback
}
