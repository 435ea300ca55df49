import type { Context, Hono } from 'hono'
import type { Account, User } from './data/users'
import { users } from './data/users'

/**
 * The stand-in speaks as the gateway does and remembers what the user changes until it restarts.
 * A file in `routes/` adds the endpoints of one domain; most take one line.
 */

/** A success. */
export const ok = (data: unknown = true, msg = '') => ({ code: 0, msg, data })
/** A refusal, with which the client's call rejects. */
export const refuse = (msg: string, code = 1) => ({ code, msg, data: null })

export function idOf(prefix = '17') {
  return `${prefix}${String(Date.now()).slice(-9)}${String(Math.floor(Math.random() * 1e8)).padStart(8, '0')}`
}

/** "YYYY-MM-DD HH:mm:ss", some days from now, or a part of one; at this hour unless another is given. */
export function dayFromNow(days: number, time?: string) {
  const date = new Date(Date.now() + days * 86_400_000)
  time ??= date.toTimeString().slice(0, 8)
  return `${date.toLocaleDateString('sv-SE')} ${time}`
}

const tokenLife = 12 * 3600_000

/** The token tells all that is needed, so a restart of the sandbox signs nobody out. */
export function issueToken(user: User, life = tokenLife) {
  const expires = Date.now() + life
  return {
    access_token: `${user.userId}.${expires}.${user.accountId}`,
    token_type: 'Bearer',
    refresh_token: `refresh.${user.userId}`,
    expires_in: life / 1000,
  }
}

export function readToken(authorization = '') {
  const [userId, expires, accountId] = authorization.replace(/^\w+ /, '').split('.')
  const user = users.find(one => one.userId === userId)
  return user && { user, accountId, expires: Number(expires) }
}

/** Who is asking. */
export function userOf(c: Context): User | undefined {
  const token = readToken(c.req.header('authorization'))
  return token && token.expires > Date.now() ? token.user : undefined
}

export function accountOf(c: Context): Account | undefined {
  const user = userOf(c)
  return user?.accounts.find(account => account.accountId === user.accountId)
}

type Row = Record<string, any>

/** Codes match whole, or "1" would find "-1" and "10"; names and numbers of papers in part. Several codes are joined by ",". */
function matches(own: unknown, wanted: string) {
  const text = String(own)
  return /^-?\w{1,4}$/.test(text) ? wanted.split(',').includes(text) : text.includes(wanted)
}

/** The page of these rows that is asked for. */
export function cut(c: Context, rows: Row[]) {
  const { current = '1', size = '10', pageNo, page: other } = c.req.query()
  const number = Number(other ?? pageNo ?? current)
  const start = (number - 1) * Number(size)
  return ok({ records: rows.slice(start, start + Number(size)), total: rows.length, current: number, size: Number(size) })
}

/**
 * A page of rows, narrowed by every query key that the rows carry, and by `startTime` and `endTime`
 * (days or moments) where `time` names the field that these mean.
 */
export function page(c: Context, rows: Row[], time = 'createTime') {
  const { startTime = '', endTime, ...filters } = c.req.query()
  // Many lists name a last day by its first moment.
  const end = endTime?.replace(' 00:00:00', '')
  return cut(c, rows.filter(row =>
    (!(time in row) || (row[time] >= startTime && (!end || row[time].slice(0, end.length) <= end)))
    && Object.entries(filters).every(([key, value]) => !value || !(key in row) || matches(row[key], value))))
}

/**
 * The usual operations on a list of records: a page (`/page`), one (`/:id`), new (POST),
 * change (PUT) and removal (DELETE with ids in body, query or path).
 */
export function collection(app: Hono, path: string, rows: Row[], { key = 'id', pagePath = '/page' } = {}) {
  const find = (id: unknown) => rows.find(row => String(row[key]) === String(id))
  app.get(path + pagePath, c => c.json(page(c, rows)))
  app.get(`${path}/:id`, (c) => {
    const row = find(c.req.param('id'))
    return c.json(row ? ok(row) : refuse('记录不存在'))
  })
  app.post(path, async (c) => {
    const row = { [key]: idOf(), createTime: dayFromNow(0), ...await c.req.json() }
    rows.unshift(row)
    return c.json(ok(row))
  })
  app.put(path, async (c) => {
    const change = await c.req.json()
    const row = find(change[key])
    return c.json(row ? ok(Object.assign(row, change)) : refuse('记录不存在'))
  })
  const remove = async (c: Context) => {
    const body = await c.req.json().catch(() => [])
    const ids = [c.req.param('id'), ...(c.req.query('ids') ?? '').split(','), ...[body].flat()].filter(Boolean).map(String)
    for (const id of ids) {
      const at = rows.findIndex(row => String(row[key]) === id)
      if (at >= 0)
        rows.splice(at, 1)
    }
    return c.json(ok())
  }
  app.delete(path, remove)
  app.delete(`${path}/:id`, remove)
}
