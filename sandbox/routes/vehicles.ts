import type { Hono } from 'hono'
import { accountOf, collection, page } from '../core'
import { vehicles } from '../data/vehicles'

export default (app: Hono) => {
  const path = '/industry/vehicleInfo'
  app.get(`${path}/page`, c => c.json(page(c, vehicles.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
  collection(app, path, vehicles)
}
