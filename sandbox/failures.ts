import type { MiddlewareHandler } from 'hono'
import type { Socket } from 'node:net'
import { refuse } from './core'

/**
 * Failures on request, for trying a screen in bad reception:
 *     POST /sandbox/failures  { "path": "/order/", "kind": "refuse", "times": 1 }
 * holds for the next requests whose path contains `path`; an empty list of them clears all.
 */
export interface Failure {
  path: string
  /** refuse: `code` 1; odd: another code; empty: success without data; expired: the identity is gone; drop: no answer at all; lost: done, but the answer never arrives; slow: after `delay`. */
  kind: 'refuse' | 'odd' | 'empty' | 'expired' | 'unauthorized' | 'broken' | 'drop' | 'lost' | 'slow'
  times?: number
  msg?: string
  /** Milliseconds. */
  delay?: number
}

const planned: Failure[] = []

export function planFailure(...failures: Failure[]) {
  if (!failures.length)
    planned.length = 0
  planned.push(...failures.map(failure => ({ times: 1, ...failure })))
}

/** Stands for a connection that broke: the server has closed it, tests reject the call. */
export const connectionLost = 599

export const playFailures: MiddlewareHandler = async (c, next) => {
  const failure = planned.find(one => one.times! > 0 && c.req.path.includes(one.path))
  if (!failure)
    return next()
  failure.times! -= 1
  const { kind, msg = '操作被拒绝', delay = 2000 } = failure
  switch (kind) {
    case 'refuse': return c.json(refuse(msg))
    case 'odd': return c.json(refuse(msg, 5))
    case 'empty': return c.json({ code: 0, msg: '', data: null })
    case 'expired': return c.json(refuse('', 424), 424 as 400)
    case 'unauthorized': return c.json({ code: 401, msg }, 401)
    case 'broken': return c.text('broken', 500)
    case 'lost':
    case 'drop': {
      const { socket } = (c.env as { incoming?: { socket: Socket } }).incoming ?? {}
      if (kind === 'lost') {
        await next()
        // Browsers repeat a request by themselves, orders included, unless an answer has begun.
        socket?.end('HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n')
      }
      else {
        socket?.destroy()
      }
      c.res = new Response(null, { status: connectionLost })
      return
    }
    case 'slow':
      await new Promise(resolve => setTimeout(resolve, delay))
      return next()
  }
}
