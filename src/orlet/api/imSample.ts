/*
 * Signs a user in to the messaging service by mobile number and SMS code. `sendCode` comes first,
 * then `signIn` exchanges the code for an account and token. Both pass their reply through `read`,
 * which turns this service's success code 200 into the 0 used elsewhere.
 */
import type { ImCredentials } from '../platform/imService'
import type { ApiFailure, ApiReply, ApiResult } from './request'
import { settings } from '../config/settings'
import { answer, body, POST } from './endpoint'

const { service, appKey } = settings.imSample
const server = { baseURL: service, header: { appKey, parentScope: '2', scope: '7' } }

/** This service calls 200 a success, and gives its reasons under several names. */
async function read<T>(call: Promise<ApiReply<T>>, action: string): Promise<ApiReply<T>> {
  const { code, cause, errMsg, msg, message, data } = await call as ApiResult<T> & ApiFailure & { errMsg?: string, message?: string }
  if (code === 200)
    return { code: 0, data }
  // A missing code or a 0 becomes -1, because 0 would pass for success with the caller. A `cause`
  // outranks the service's own texts and gives the network message, which begins with `action`.
  return { code: code || -1, msg: cause ? `${action}失败，当前网络不可用，请检查你的网络设置` : errMsg || msg || message }
}

const sendLoginSmsCode = POST('/userCenter/v1/auth/sendLoginSmsCode', body('mobile'), server)
const loginRegisterByCode = POST('/userCenter/v1/auth/loginRegisterByCode', body('mobile', 'smsCode'), answer<{ imAccid: string, imToken: string }>(), server)

/** The sample of a sign-in that the messaging service offers, for builds that try that service alone. */
export default {
  isOffered: Boolean(service && appKey),
  sendCode: (mobile: string) => read(sendLoginSmsCode(mobile), '获取'),
  async signIn(mobile: string, smsCode: string): Promise<ApiReply<ImCredentials>> {
    const reply = await read(loginRegisterByCode(mobile, smsCode), '登陆')
    return 'data' in reply && reply.code === 0 ? { code: 0, data: { account: reply.data.imAccid, token: reply.data.imToken } } : reply as ApiFailure
  },
}
