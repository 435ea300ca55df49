import type { Context, Hono } from 'hono'
import { accountOf, ok, page, refuse } from './core'

type Row = Record<string, any>
type Read<One> = (row: One, c: Context) => unknown
interface Step<One> {
  /** The states that allow it; any unless given. */
  from?: unknown[] | ((row: One) => unknown[])
  /** Why what was sent can't be done, if so. */
  problem?: (row: One, body: Row) => string | undefined
  /** What of the record changes; of the body sent with it where that matters. */
  to: Partial<One> | ((row: One, body: Row) => Partial<One>)
}

/**
 * The endpoints of one kind of record, as a table of "METHOD path". `:id`, or the query's `id`, names
 * the record by any of its `keys`; `own` are the fields that say whose it is, `state` the one that steps move,
 * `time` the one that a list's `startTime` and `endTime` mean.
 */
export function records<One extends Row>(app: Hono, rows: One[] | (() => One[]), { keys = ['id'], own = [], state = 'status', time }: { keys?: string[], own?: string[], state?: string, time?: string } = {}) {
  const all = typeof rows === 'function' ? rows : () => rows
  const find = (id: unknown): One | undefined => id ? all().find(row => keys.some(key => String(row[key]) === String(id))) : undefined
  const idOf = (c: Context, body: Row = {}) => c.req.param('id') ?? [c.req.query(), body].flatMap(from => ['id', ...keys].map(key => from[key])).find(Boolean)
  const add = (endpoint: string, answer: (c: Context) => Promise<object> | object) => {
    const [method = '', path = ''] = endpoint.split(' ')
    app.on(method, path, async c => c.json(await answer(c)))
  }

  const table = {
    /** Paged lists of what belongs to the one who asks, or of those that `which` lets through. */
    pages(endpoints: Record<string, true | ((row: One, account?: string) => unknown)>) {
      for (const [endpoint, which] of Object.entries(endpoints)) {
        add(endpoint, (c) => {
          const account = accountOf(c)?.accountId
          return page(c, all().filter(row => which === true ? !own.length || own.some(key => row[key] === account) : which(row, account)), time)
        })
      }
      return table
    },
    reads(endpoints: Record<string, Read<One>>) {
      for (const [endpoint, read] of Object.entries(endpoints)) {
        add(endpoint, (c) => {
          const row = find(idOf(c))
          return row ? ok(read(row, c)) : refuse('记录不存在')
        })
      }
      return table
    },
    steps(endpoints: Record<string, Step<One>>) {
      for (const [endpoint, { from, problem, to }] of Object.entries(endpoints)) {
        add(endpoint, async (c) => {
          const body = await c.req.json().catch(() => ({}))
          const row = find(idOf(c, [body].flat()[0]))
          if (!row || (from && !(typeof from === 'function' ? from(row) : from).includes(row[state])))
            return refuse(row ? '状态已变化，请刷新后重试' : '记录不存在')
          const reason = problem?.(row, body)
          if (reason)
            return refuse(reason)
          Object.assign(row, typeof to === 'function' ? to(row, body) : to)
          return ok()
        })
      }
      return table
    },
  }
  return table
}
