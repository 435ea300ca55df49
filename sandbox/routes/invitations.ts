/*
 * Answers the acceptance of account and driver invitations without storing anything; both routes
 * demand a logged-in user.
 */
import type { Hono } from 'hono'
import { ok, refuse, userOf } from '../core'

export default (app: Hono) => {
  app.post('/admin/invitation/acceptInvitation', (c) => {
    const user = userOf(c)
    if (!user)
      return c.json({ code: 401, msg: '未登录' }, 401)
    // Overrides `ok` after the spread: it is true only for a user whose certification flag is '1'.
    return c.json({ ...ok(), ok: user.personCertifyFlag === '1' })
  })
  app.post('/industry/driverInvitation/accept', async (c) => {
    const { accountId } = await c.req.json()
    if (!userOf(c))
      return c.json({ code: 401, msg: '请先登录账号' }, 401)
    return c.json(accountId ? ok() : refuse('邀请已失效'))
  })
}
