/*
 * Answers with the menu for the asking account.
 */
import type { Hono } from 'hono'
import { accountOf, ok } from '../core'
import { menuOf } from '../data/applications'

export default (app: Hono) => {
  app.get('/admin/menu/app', c => c.json(ok(menuOf(accountOf(c)))))
}
