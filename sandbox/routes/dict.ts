/*
 * Answers a dictionary by its type, with an empty list for an unknown one.
 */
import type { Hono } from 'hono'
import { ok } from '../core'
import { dicts } from '../data/dicts'

export default (app: Hono) => {
  app.get('/admin/dict/type/:type', c => c.json(ok(dicts[c.req.param('type')] ?? [])))
}
