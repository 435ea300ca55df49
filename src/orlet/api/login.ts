import type { ApiReply, ApiResult } from './request'
import { settings } from '../config/settings'
import { http } from '../platform/http'
import { answer, body, GET, listOf, POST, query } from './endpoint'
import { apiRequest, basicAuthorization, callGateway, gatewayAddress } from './request'

export interface TokenAnswer {
  access_token?: string
  token_type?: string
  refresh_token?: string
  msg?: string
}

export interface Agreement {
  id: string
  platformCode: string
  protocolType: string
  protocolName: string
  /** Rich text. */
  protocolContent: string
}

/** Keeps the request layer from adding the sign-in token and from waiting for a new one. */
export function oauthHeader() {
  return {
    'skipToken': 'true',
    'Authorization': basicAuthorization(settings.oauthClient),
    'Content-Type': 'application/x-www-form-urlencoded',
  }
}

/** Asks the token endpoint for a grant; every parameter travels in the query. */
export function requestToken(params: Record<string, string>, timeout?: number) {
  return apiRequest({
    url: '/auth/oauth2/token',
    method: 'POST',
    params: { ...params, scope: 'server' },
    header: oauthHeader(),
    custom: { showError: false },
    timeout,
  }) as Promise<TokenAnswer | false | undefined>
}

/** For endpoints that want none of the request function's headers. */
async function askPlainly(method: string, path: string, body?: unknown): Promise<ApiReply> {
  const answer = await http({ url: gatewayAddress() + path, method, headers: {}, body }).catch(() => undefined)
  return answer ? answer.body as ApiResult : { code: -1, cause: 'unanswered' }
}

export function requestSmsCode(phone: string, query: Record<string, string>) {
  return askPlainly('GET', `/admin/mobile/${encodeURIComponent(phone)}?${new URLSearchParams(query)}`)
}

/** The gateway takes the empty fields for a user who signs in by SMS code alone. */
export function registerUser(phone: string, code: string) {
  return askPlainly('POST', '/admin/register/user', { sysUser: { username: '', password: '', confirmedPassword: '', phone }, code })
}

const findSocialBind = GET('/admin/social/checkSocialBind', query('inStr'), answer<string>())

const registration = { baseURL: settings.registrationService }
const identifyIdCard = POST('/register/idCardProfileIdentify', body<FormData>())

export default {
  mobileLogin: (phone: string, code: string) =>
    requestToken({ grant_type: 'mobile', mobile: `SMS@${phone}`, code }),
  socialLogin: (type: string, identity: string) =>
    requestToken({ grant_type: 'mobile', mobile: `${type}@${identity}`, code: identity }),
  /** `code` 0: bound, with the identity for `socialLogin`; 99: not yet, with the id that binds it. */
  checkSocialBind: (code: string) => findSocialBind(`WXAPP@${code}`),
  /** Answers with the identity for `socialLogin`. */
  registerAndBindSocial: POST('/admin/social/registerAndBindSocial', query('phone', 'code', 'inStr'), answer<string>()),
  /** Other requests wait for this one, so a dead connection must show soon. */
  refreshTokenApi: (token: string) =>
    requestToken({ grant_type: 'refresh_token', refresh_token: token }, 10_000),
  getLoginClient: GET('/admin/client/getClientDetailsById/{clientId}', answer<{ additionalInformation?: string }>()),
  fetchProtocolList: GET('/admin/sysPlatformProtocol/open/detail', query<{ platformCode?: string, protocolType?: string, protocolName?: string }>(), listOf<Agreement>()),
  /** Adverts name the agreement that they open by its path. */
  fetchProtocolListByUrl: (path: string) => callGateway<Agreement[]>({ url: path }),
  register: GET('/', query('templateId'), registration),
  /** That server wants the braces themselves. */
  getCode: GET('/mobile/%7Bmobile%7D', query('templateId'), registration),
  idCardOCRA(file: Blob) {
    const form = new FormData()
    form.append('idCardProfileFile', file)
    return identifyIdCard(form)
  },
  idCardOCRB: GET('/init', query('templateId')),
}
