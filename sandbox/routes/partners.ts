/*
 * Serves partners, drivers, charge types and port nodes from arrays in memory.
 */
import type { Hono } from 'hono'
import { accountOf, collection, ok, page } from '../core'
import { drivers } from '../data/drivers'
import { chargeTypes, partners, ports } from '../data/partners'

export default (app: Hono) => {
  const partner = '/harbor/appoint/partner'
  // A bare list, without the envelope.
  app.get(`${partner}/list`, c => c.json(partners))
  collection(app, partner, partners)

  // Drivers are narrowed to the visitor's account, unlike the partners above.
  app.get('/industry/driverManagement/getDriversList', c => c.json(ok(drivers.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
  app.get('/settlement/invoiceChargeType/page', c => c.json(page(c, chargeTypes)))
  // Compares nodeType exactly, so a request has to name the type it wants.
  app.get('/sku/sysMainNode/list', c => c.json(ok(ports.filter(({ nodeType }) => nodeType === c.req.query('nodeType')))))
}
