/*
 * Keeps the driver roster in memory: rows carry the account that `accountOf` finds for the
 * request, and listing filters by that same account. The qualification lookup reads a separate
 * list and leaves the roster alone.
 */
import type { Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page } from '../core'
import { drivers, qualifiedDrivers } from '../data/drivers'

export default (app: Hono) => {
  const path = '/industry/driverManagement'
  app.get(`${path}/getDriversByAccountId`, c => c.json(page(c, drivers.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
  app.get('/admin/sysQualifyApply/getQualifyInfoByNameAndPhone', (c) => {
    const { name, phone } = c.req.query()
    // Name and phone must both match exactly. A miss still goes through `ok`; the inner `code`
    // tells 0 for found from 1 for not found.
    const found = qualifiedDrivers.find(one => one.name === name && one.phone === phone)
    return c.json(ok(found ? { code: 0, data: found } : { code: 1, msg: '未查询到该司机的资质信息', data: null }))
  })
  app.post(path, async (c) => {
    const added = await c.req.json()
    // The fields after the spread win over the ones sent, so a body can't choose its own id or
    // account. New drivers go to the front in the order sent.
    drivers.unshift(...added.map((one: object) => ({ ...one, personType: '1', id: idOf(), accountId: accountOf(c)?.accountId, createTime: dayFromNow(0) })))
    return c.json(ok())
  })
  app.delete(path, async (c) => {
    for (const id of await c.req.json())
      drivers.splice(drivers.findIndex(one => one.id === id), 1)
    return c.json(ok())
  })
}
