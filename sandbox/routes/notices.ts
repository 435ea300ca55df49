import type { Hono } from 'hono'
import type { SSEStreamingApi } from 'hono/streaming'
import { streamSSE } from 'hono/streaming'
import { ok, refuse } from '../core'
import { notices } from '../data/notices'

const listeners = new Map<SSEStreamingApi, string | undefined>()

/**
 * Notices for trying: every open stream gets them, or those of one user.
 *     POST /sandbox/gateway/event/messagePublic/sse/send
 *     { "userId": "1001", "eventType": 2, "eventContent": "您的预约已通过" }
 */
export default (app: Hono) => {
  app.get('/event/messagePublic/:id{\\d+}', (c) => {
    const notice = notices.find(({ id }) => id === c.req.param('id'))
    return c.json(notice ? ok(notice) : refuse('公告不存在或已撤回'))
  })

  app.get('/event/messagePublic/sse/connect', c => streamSSE(c, async (stream) => {
    listeners.set(stream, c.req.query('userId'))
    const closed = new Promise<void>(resolve => stream.onAbort(resolve))
    // Without a first line the browser does not call the stream open.
    await stream.write(': connected\n\n')
    await closed
    listeners.delete(stream)
  }))

  app.post('/event/messagePublic/sse/send', async (c) => {
    const { userId, ...notice } = await c.req.json()
    const receivers = [...listeners].filter(([, user]) => !userId || user === userId)
    await Promise.all(receivers.map(([stream]) => stream.writeSSE({ data: JSON.stringify(notice) })))
    return c.json(ok(receivers.length))
  })
}
