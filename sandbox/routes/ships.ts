/*
 * Lists the ships of the caller's account and takes in new ones, refusing a shipCode that is
 * already present under any account.
 */
import type { Hono } from 'hono'
import { accountOf, collection, dayFromNow, idOf, ok, page, refuse } from '../core'
import { ships } from '../data/ships'

export default (app: Hono) => {
  const path = '/industry/shipInfo'
  app.get(`${path}/getShipInfoByComp`, c => c.json(page(c, ships.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
  app.post(path, async (c) => {
    const record = await c.req.json()
    if (ships.some(({ shipCode }) => shipCode === record.shipCode))
      return c.json(refuse(`船舶代码${record.shipCode}已存在`))
    ships.unshift({ ...record, id: idOf(), accountId: accountOf(c)?.accountId, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  // Hono runs handlers in the order of registration, so the handlers above come before whatever
  // collection adds for the same paths.
  collection(app, path, ships)
}
