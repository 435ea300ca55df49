/*
 * Answers requests for public notices and for a user's own events from data held in memory. A
 * notice carries no read state of its own: that sits in one set shared by the handlers here and is
 * joined to the notice on the way out. An event keeps its state in its status field, 0 while
 * unread and 1 once read.
 */
import type { Context, Hono } from 'hono'
import { ok, page, refuse, userOf } from '../core'
import { messagesOf } from '../data/messages'
import { notices } from '../data/notices'

/** Public messages that somebody has read, as "user:message". */
const read = new Set<string>()

function noticesFor(c: Context) {
  const user = userOf(c)
  // Spreads the notice into a new object, so one user's publicStatus never lands in the shared
  // notices.
  return notices.map(notice => ({ ...notice, publicStatus: read.has(`${user?.userId}:${notice.id}`) ? 1 : 0 }))
}

const unreadEvents = (c: Context) => messagesOf(userOf(c)).filter(({ status }) => status === 0)

export default (app: Hono) => {
  app.get('/event/messagePublic/pageUser', c => c.json(page(c, noticesFor(c))))
  app.post('/event/messagePublicReaded', async (c) => {
    for (const id of await c.req.json<string[]>())
      read.add(`${userOf(c)?.userId}:${id}`)
    return c.json(ok())
  })

  app.get('/event/messageEvent/getMessage', c => c.json(page(c, messagesOf(userOf(c)))))
  app.get('/event/messageEvent/notReadEvent', c => c.json(ok(unreadEvents(c).length)))
  /** By category: events under their type, notices under 7, recommendations under 8. */
  app.get('/event/messageEvent/notRead', (c) => {
    const counts: Record<string, number> = {}
    const count = (category: number) => counts[category] = (counts[category] ?? 0) + 1
    if (userOf(c)) {
      unreadEvents(c).forEach(({ eventType }) => count(eventType))
      // A read notice has publicStatus 1 and stops at the ||. An unread one with publicType 1
      // counts under 7 + 1 = 8.
      noticesFor(c).forEach(({ publicType, publicStatus }) => publicStatus || count(7 + publicType))
    }
    return c.json(ok(counts))
  })
  app.post('/event/messageEvent/markAppRead', (c) => {
    unreadEvents(c).forEach(event => event.status = 1)
    return c.json(ok())
  })
  app.post('/event/messageEvent/markAsReadOne/:id', (c) => {
    const event = messagesOf(userOf(c)).find(({ id }) => id === c.req.param('id'))
    if (event)
      event.status = 1
    return c.json(event ? ok() : refuse('消息不存在'))
  })
  // Takes digits only, so that paths such as getMessage or notRead cannot match as an id.
  app.get('/event/messageEvent/:id{\\d+}', (c) => {
    const event = messagesOf(userOf(c)).find(({ id }) => id === c.req.param('id'))
    return c.json(event ? ok(event) : refuse('消息不存在或已删除'))
  })
}
