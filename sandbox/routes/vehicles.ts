/*
 * Keeps vehicle records in one shared array that saving changes in place. The listings defined
 * here narrow it to the asking account, and POST and PUT share one handler that updates when the
 * id is known and inserts otherwise.
 */
import type { Context, Hono } from 'hono'
import { accountOf, collection, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { vehicles } from '../data/vehicles'

const ownVehicles = (c: Context) => vehicles.filter(({ accountId }) => accountId === accountOf(c)?.accountId)

export default (app: Hono) => {
  const path = '/industry/vehicleInfo'
  app.get(`${path}/page`, (c) => {
    const codes = c.req.query('vehicleCategoryCodes')?.split(',')
    // Without the query parameter codes is undefined, and the fallback to true keeps every row.
    return c.json(page(c, ownVehicles(c).filter(one => codes?.includes(one.vehicleCategoryCode) ?? true)))
  })

  /** What was sent as the parts of a record is answered under their other names. */
  const store = async (c: Context) => {
    const { vehicleFreightDTO: vehicleFreightVO, vehicleRoutineDTO: vehicleRoutineVO, ...record } = await c.req.json()
    const accountId = accountOf(c)?.accountId
    const known = vehicles.find(({ id }) => id === record.id)
    // A vehicle may be entered once per account. The record being saved is left out of the
    // comparison, so saving it again under its own number passes.
    if (vehicles.some(one => one !== known && one.vehicle === record.vehicle && one.accountId === accountId))
      return c.json(refuse(`车辆${record.vehicle}已存在`))
    const change = { ...record, vehicleFreightVO, vehicleRoutineVO }
    if (known)
      Object.assign(known, change)
    else
      vehicles.unshift({ ...change, id: idOf(), accountId, createTime: dayFromNow(0), createUserName: userOf(c)?.name })
    return c.json(ok())
  }
  app.post(path, store)
  app.put(path, store)
  collection(app, path, vehicles)

  // What carriers dispatch with.
  app.get('/industry/vehicle/page', c => c.json(page(c, ownVehicles(c).map(one => ({ ...one, createAccountName: accountOf(c)?.accountName, carNumberColor: one.plateColorCode })))))
  // The axle count is made up from the position: 0 gives 2, 4 gives 6, and 5 starts again at 2.
  app.get('/industry/vehicle/list', c => c.json(ok(ownVehicles(c).map(({ vehicle, vehicleCategoryName }, at) => ({ vehicle, vehTypeName: vehicleCategoryName, axleNum: at % 5 + 2 })))))
}
