/*
 * Answers with the agreements that match the query's fields; an empty value filters nothing.
 */
import type { Hono } from 'hono'
import { ok } from '../core'
import { agreements } from '../data/agreements'

export default (app: Hono) => {
  app.get('/admin/sysPlatformProtocol/open/detail', (c) => {
    const wanted = Object.entries(c.req.query())
    return c.json(ok(agreements.filter(agreement => wanted.every(([key, value]) => !value || agreement[key as 'id'] === value))))
  })
}
