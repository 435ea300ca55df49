import type { Hono } from 'hono'
import { accountOf, page } from '../core'
import { drivers } from '../data/drivers'

export default (app: Hono) => {
  app.get('/industry/driverManagement/getDriversByAccountId', c => c.json(page(c, drivers.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
}
