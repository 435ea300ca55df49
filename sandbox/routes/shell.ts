/*
 * Gives the app what it asks for around its pages: the update check, the package to download and
 * the start-up settings, all from fixed values.
 */
import type { Hono } from 'hono'
import { ok } from '../core'

/** Clients with a lower version code are told of it: start with VITE_VERSION_CODE=99 to see that. */
const published = { code: 100, verName: '1.1.0', appPath: '/static/app.apk', describe: '修复已知问题，优化使用体验', isforce: 0 }

export default (app: Hono) => {
  app.post('/admin/sysClientVersionInfo/checkVersion', async (c) => {
    const { verCode } = await c.req.json()
    const { code, ...version } = published
    // The code itself is not sent. A verCode of 99 gets the version, 100 gets null, and so does
    // text that is not a number, because comparing NaN is false.
    return c.json(ok(Number(verCode) < code ? version : null))
  })

  app.get('/static/app.apk', c => c.body('', 200, { 'Content-Type': 'application/vnd.android.package-archive' }))
  // This answer has its own envelope of error, msg and data instead of ok's. A templateId of 0
  // gets no template, others an empty one.
  app.get('/init', c => c.json({
    error: 0,
    msg: '',
    data: {
      app: { name: '禾川商城', logo: '/static/logo.svg', version: '1.0.0', user_protocol: { title: '禾川智运用户协议' }, privacy_protocol: { title: '禾川智运隐私协议' } },
      platform: { payment: ['wechat', 'alipay', 'money', 'offline'], recharge_payment: ['wechat', 'alipay'], share: { methods: ['poster'], forwardInfo: {}, posterInfo: {}, linkAddress: '' }, auto_login: 0, bind_mobile: 0 },
      template: c.req.query('templateId') === '0' ? null : { basic: {}, home: { style: {}, data: [] }, user: { style: {}, data: [] } },
      has_wechat_trade_managed: 0,
      chat: {},
    },
  }))
}
