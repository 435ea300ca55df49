/*
 * Answers which chat a client should open: a shop's team, or a person's own chat account when one
 * can be found.
 */
import type { Context, Hono } from 'hono'
import { ok, userOf } from '../core'
import { accountOf, shopTeam } from '../data/messaging'
import { users } from '../data/users'

/** Who talks to whom about a shop, an offer or an order. */
export default (app: Hono) => {
  const teamFor = (c: Context, shopId: string) => ({ yxTeamId: shopTeam(shopId, accountOf(userOf(c)?.userId ?? '')) })

  app.get('/chat/imShopGroup/getByShopId', (c) => {
    const shopId = c.req.query('shopId')!
    // Shop 3006 gets a successful answer without a team, so clients must cope with null data.
    return c.json(shopId === '3006' ? ok(null, '该店铺暂未开通客服') : ok(teamFor(c, shopId)))
  })
  app.get('/chat/imShopGroup/getByAccountId', (c) => {
    // Only an account of type 'P' leads to a person; for others the answer falls back to the team
    // of shop 3001.
    const person = users.find(({ accounts }) => accounts.some(({ accountId, accountType }) => accountId === c.req.query('accountId') && accountType === 'P'))
    return c.json(ok(person ? { receiverAccid: accountOf(person.userId) } : teamFor(c, '3001')))
  })
  /** The sample shops belong to the fleet. */
  app.get('/chat/imShopGroup/isInitiator', c => c.json(ok(Object.fromEntries((c.req.queries('accIds') ?? []).map(account => [account, account !== 'im1002'])))))
}
