/*
 * Lists the sites and the user's accounts, and switches between those accounts. The switch is
 * written to the user record itself.
 */
import type { Hono } from 'hono'
import { ok, refuse, userOf } from '../core'

const sites = [
  { id: '1', name: '澜汐' },
  { id: '2', name: '北湾港' },
  { id: '3', name: '河口内陆集装箱场站' },
]

export default (app: Hono) => {
  app.get('/admin/site/list', c => c.json(ok(sites)))

  app.get('/admin/auth/getAccounts', (c) => {
    const user = userOf(c)
    // An account without a name of its own shows the user's name, or failing that the username.
    const names = user?.accounts.map(account => [account.accountId, account.accountName || user.name || user.username])
    return c.json(names ? ok({ accountInfos: Object.fromEntries(names) }) : refuse('未登录'))
  })
  app.get('/admin/auth/switchAccount/:id', (c) => {
    const user = userOf(c)
    const account = user?.accounts.find(({ accountId }) => accountId === c.req.param('id'))
    // An account outside the user's own list is refused, as is a request without a user.
    if (!user || !account)
      return c.json(refuse('您不属于该账户'))
    user.accountId = account.accountId
    return c.json(ok())
  })
}
