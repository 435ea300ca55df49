/*
 * Lets an account bind ships and declare cargo for them. A declaration points to its ship by
 * innerShipId, and the ship's load limits the weight when one is submitted. Its auditFlag is unset
 * while it waits, and the review route sets it through the registration at the end. That flag
 * decides whether a declaration may be changed or withdrawn and whether its ship may be unbound.
 */
import type { Context, Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page, refuse } from '../core'
import { boundShips, declaration, declarations } from '../data/declarations'
import { registerReview } from './review'

type Row = Record<string, any>

const states: Record<string, string> = { '1': '已通过', '-1': '已拒绝' }

export default (app: Hono) => {
  // Takes the context first and returns a test for rows, so it can be handed straight to filter.
  const isOwn = (c: Context) => ({ accountId }: Row) => accountId === accountOf(c)?.accountId
  /** Takes the records with these ids off the list, if they are the user's own. */
  async function remove(c: Context, rows: Row[], mayGo: (row: Row) => string | undefined) {
    // The body is an array of ids, of which the first is used.
    const [id] = await c.req.json()
    const row = rows.filter(isOwn(c)).find(row => row.id === id)
    // mayGo returns the reason to keep a row, and undefined lets it go.
    const reason = row ? mayGo(row) : '记录不存在'
    if (reason)
      return c.json(refuse(reason))
    // The row was found in a filtered copy, so its position must be looked up again in the full
    // list.
    rows.splice(rows.indexOf(row!), 1)
    return c.json(ok())
  }
  // An unknown ship gives undefined, which fault counts as a load of 0, so any positive weight is
  // refused. With a load of 5000, a weight of 5000 passes and 5001 does not.
  const shipOf = ({ innerShipId }: Row) => boundShips.find(({ id }) => id === innerShipId)
  /** What is wrong with a declaration, if anything. */
  const fault = (form: Row) => Number(form.weight) > (shipOf(form)?.shipLoad ?? 0) ? `货物吨数超过船舶载重${shipOf(form)?.shipLoad ?? 0}吨` : undefined
  // Replaces auditFlag with a status: '1' and '-1' become texts, anything else 0. shipLoad shows
  // the declared weight unless the row has a shipLoad of its own, because the row is spread later.
  const shown = ({ auditFlag, ...row }: Row) => {
    const { shipName, shipType } = shipOf(row) ?? {}
    return { shipName, shipType, shipLoad: row.weight, ...row, status: states[auditFlag] ?? 0 }
  }

  const ships = '/order/innerShipInfo'
  app.get(`${ships}/page`, c => c.json(page(c, boundShips.filter(isOwn(c)))))
  app.get(`${ships}/list`, c => c.json(ok(boundShips.filter(isOwn(c)))))
  app.post(`${ships}/bind`, async (c) => {
    const ship = await c.req.json()
    // A name may be bound once across all accounts, not just within this one.
    if (boundShips.some(({ shipName }) => shipName === ship.shipName))
      return c.json(refuse(`船舶${ship.shipName}已被绑定`))
    boundShips.unshift({ ...ship, id: idOf(), accountId: accountOf(c)?.accountId })
    return c.json(ok())
  })
  // Only waiting declarations hold a ship back; decided ones do not.
  app.delete(ships, c => remove(c, boundShips, ship => declarations.some(row => row.innerShipId === ship.id && !row.auditFlag) ? '该船舶有审核中的申报，不能解绑' : undefined))

  const path = '/order/innerShipApply'
  app.get(`${path}/page`, c => c.json(page(c, declarations.filter(isOwn(c)).map(shown))))
  app.get(`${path}/:id`, (c) => {
    const row = declarations.filter(isOwn(c)).find(({ id }) => id === c.req.param('id'))
    return c.json(row ? ok(shown(row)) : refuse('申报不存在'))
  })
  app.post(`${path}/apply`, async (c) => {
    const form = await c.req.json()
    const reason = fault(form)
    if (reason)
      return c.json(refuse(reason))
    declarations.unshift(declaration(form, accountOf(c)?.accountId))
    return c.json(ok())
  })
  app.put(path, async (c) => {
    const change = await c.req.json()
    const row = declarations.filter(isOwn(c)).find(({ id }) => id === change.id)
    // An approved declaration is locked, while a waiting or rejected one can be changed.
    if (!row || row.auditFlag === '1')
      return c.json(refuse(row ? '已通过的申报不能修改' : '申报不存在'))
    // Changed, it is reviewed anew.
    Object.assign(row, change, { auditFlag: undefined, updateTime: dayFromNow(0) })
    // code is set after the spread, so it is 200 whatever ok returns.
    return c.json({ ...ok(), code: 200 })
  })
  app.delete(path, c => remove(c, declarations, ({ auditFlag }) => auditFlag === '1' ? '已通过的申报不能撤销' : undefined))

  // New declarations go to the front, so the review gets the account's latest. Without an approved
  // callback, a decision changes only the audit fields.
  registerReview('SHIP_DECLARATION', { find: user => declarations.find(({ accountId }) => accountId === user.accountId) })
}
