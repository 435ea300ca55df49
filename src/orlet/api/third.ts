/*
 * Describes the calls for signing in with WeChat or Apple and for binding and unbinding a WeChat
 * account. Only `getWxacode` sends nothing itself: it builds an address at each call, from the
 * gateway's address at that moment.
 */
import { body, GET, POST, query } from './endpoint'
import { gatewayAddress } from './request'

/**
 * Shared by three logins, `oauthLogin` among them, so a change here shows in each.
 */
const signingIn = { showSuccess: true, loadingMsg: '登陆中' }

/**
 * In `getWxacode` the JSON is encoded whole, which keeps a "?" or "&" of the path inside
 * `payload`.
 */
export default {
  wechat: {
    login: POST('/third/wechat/login', body<object>(), signingIn),
    bind: POST('/third/wechat/bind', body<object>(), { showSuccess: true, loadingMsg: '绑定中' }),
    unbind: POST('/third/wechat/unbind', body<object>(), { showSuccess: true, loadingMsg: '解除绑定' }),
    oauthLogin: GET('/third/wechat/oauthLogin', query(), signingIn),
    getSessionId: POST('/third/wechat/getSessionId', body<object>()),
    bindUserPhoneNumber: POST('/third/wechat/bindUserPhoneNumber', body<object>(), { showSuccess: true, loadingMsg: '获取中' }),
    jssdk: GET('/third/wechat/jssdk', query()),
    subscribeTemplate: GET('/third/wechat/subscribeTemplate', { params: { platform: 'miniProgram' } }),
    /** Where the picture of the code is that opens a page of the mini program. */
    getWxacode: (path: string) =>
      `${gatewayAddress()}/third/wechat/wxacode?platform=miniProgram&payload=${encodeURIComponent(JSON.stringify({ path }))}`,
  },
  apple: {
    login: POST('/third/apple/login', body<object>(), signingIn),
  },
}
