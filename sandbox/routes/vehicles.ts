import type { Context, Hono } from 'hono'
import { accountOf, collection, ok, page } from '../core'
import { vehicles } from '../data/vehicles'

const ownVehicles = (c: Context) => vehicles.filter(({ accountId }) => accountId === accountOf(c)?.accountId)

export default (app: Hono) => {
  const path = '/industry/vehicleInfo'
  app.get(`${path}/page`, (c) => {
    const codes = c.req.query('vehicleCategoryCodes')?.split(',')
    return c.json(page(c, ownVehicles(c).filter(one => codes?.includes(one.vehicleCategoryCode) ?? true)))
  })
  collection(app, path, vehicles)

  // What carriers dispatch with.
  app.get('/industry/vehicle/page', c => c.json(page(c, ownVehicles(c).map(one => ({ ...one, createAccountName: accountOf(c)?.accountName, carNumberColor: one.plateColorCode })))))
  app.get('/industry/vehicle/list', c => c.json(ok(ownVehicles(c).map(({ vehicle, vehicleCategoryName }, at) => ({ vehicle, vehTypeName: vehicleCategoryName, axleNum: at % 5 + 2 })))))
}
