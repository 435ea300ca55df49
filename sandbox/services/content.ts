import type { Hono } from 'hono'

export default (app: Hono) => {
  app.get('/api/appToken', c => c.json({ appToken: 'sandbox-article-token' }))
}
