/*
 * Answers each posted feedback with an empty object and keeps nothing.
 */
import type { Hono } from 'hono'

export default (app: Hono) => {
  app.post('/api/submitFeedback', c => c.json({}))
}
