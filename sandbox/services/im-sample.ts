import type { Hono } from 'hono'
import { accountOf } from '../data/messaging'

/** The sample sign-in of the messaging service. Whatever the code, it knows the visitor as the newcomer. */
export default (app: Hono) => {
  app.post('/userCenter/v1/auth/sendLoginSmsCode', c => c.json({ code: 200 }))
  app.post('/userCenter/v1/auth/loginRegisterByCode', async (c) => {
    const { smsCode } = await c.req.json()
    return c.json(smsCode === '000000' ? { code: 414, msg: '验证码错误' } : { code: 200, data: { imAccid: accountOf('1007'), imToken: 'sandbox' } })
  })
}
