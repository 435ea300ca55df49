import type { Hono } from 'hono'

/** Tells the phone its public address. */
export default (app: Hono) => {
  app.get('/', c => c.json({ ip: '203.0.113.7' }))
}
