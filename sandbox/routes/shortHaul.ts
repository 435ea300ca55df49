/*
 * Plays the short-haul business from order to statistics. A fleet accepts an order, a driver takes
 * it through a dispatch code, and the trip that begins then passes from waybillStatus '2' through
 * '3' to '5'; trips entered by hand start at '5'. Orders, codes, trips and trucks are shared
 * arrays, emptied and refilled in place so that other users of the same array see the change. Most
 * lists are cut down to the caller's account before narrowed and page handle them.
 */
import type { Context, Hono } from 'hono'
import type { Order } from '../data/shortHaul'
import { accountOf, dayFromNow, idOf, ok, page, refuse } from '../core'
import { codes, fleetTrucks, orders, transfers, trip, trips } from '../data/shortHaul'
import { vehicles } from '../data/vehicles'

type Trip = ReturnType<typeof trip>

const ownAccount = (c: Context) => accountOf(c)?.accountId

/** Filters that the records know under other names, or several of them. */
function narrowed<Row extends Record<string, any>>(c: Context, rows: Row[]) {
  const { entrust = '', ctnNo = '' } = c.req.query()
  // The container test is skipped when no number is asked for, because a row with neither number
  // gives undefined for both and would drop out even with an empty filter. One matching number of
  // the two is enough.
  return rows.filter(row => [row.startEntrust, row.endEntrust].some(one => one?.includes(entrust)) && (!ctnNo || [row.ctnNo1, row.ctnNo2].some(one => one?.includes(ctnNo))))
}

export default (app: Hono) => {
  // Orders
  const path = '/order/orderShortHaul'
  const find = (orderId: unknown) => orders.find(one => one.orderId === orderId)
  app.get(`${path}/getPage`, c => c.json(page(c, narrowed(c, orders.filter(({ accountId }) => accountId === ownAccount(c))))))
  app.get(`${path}/getInfoByOrderId`, c => c.json(ok(find(c.req.query('orderId')) ?? null)))
  // Registers one endpoint that takes a list of orders from one of the `from` statuses to
  // `status`. An unknown order and one in another status get the same refusal.
  const decide = (method: string, endpoint: string, from: string[], status: string) => app.on(method, path + endpoint, async (c) => {
    for (const named of await c.req.json<(string | { orderId: string, rackPrice?: object })[]>()) {
      // The list may hold bare ids or objects with a price; both are brought to one shape here.
      const { orderId, rackPrice } = typeof named === 'string' ? { orderId: named } : named
      const order = find(orderId)
      if (!order || !from.includes(order.status))
        return c.json(refuse('订单状态已变化，请刷新后重试'))
      if (status === '1' && order.rackFlag === '1' && !rackPrice)
        return c.json(refuse('请填写框架箱价格'))
      Object.assign(order, { status, rackPrice, updateTime: dayFromNow(0) })
      // A deleted order leaves the array altogether, so '-1' is not a status that later requests
      // meet.
      if (status === '-1')
        orders.splice(orders.indexOf(order), 1)
    }
    return c.json(ok())
  })
  decide('PUT', '/accept', ['0'], '1')
  decide('PUT', '/reject', ['0'], '-2')
  // Orders in status '2', which a driver has already taken, are not in the list and so can't be
  // deleted.
  decide('DELETE', '/delete', ['0', '1', '-2'], '-1')
  app.get(`${path}/getOrderInfoByUniqueCode`, c => c.json(ok(orders.filter(({ status }) => status === '1' || status === '2'))))
  // Leaves ctnList out of the cargo lines, and answers an empty list for an unknown code.
  app.get(`${path}/getOrderCargoByUniqueCode`, c => c.json(ok(orders.find(({ uniqueCode }) => uniqueCode === c.req.query('uniqueCode'))?.orderCargos.map(({ ctnList, ...line }) => line) ?? [])))

  // Codes by which drivers take an order
  const dispatch = '/order/orderShortHaulDispatch'
  app.get(`${dispatch}/getPage`, c => c.json(page(c, codes)))
  app.post(`${dispatch}/insert`, async (c) => {
    codes.unshift({ ...await c.req.json(), id: idOf(), status: 0, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  app.put(`${dispatch}/switchStatus/:id`, (c) => {
    const code = codes.find(({ id }) => id === c.req.param('id'))
    if (!code)
      return c.json(refuse('二维码已删除'))
    // Flips between 0 and 1. Only a code with 0 lets a driver take an order in the agree endpoint.
    code.status = 1 - code.status
    return c.json(ok())
  })
  app.delete(dispatch, async (c) => {
    // The ids may come as numbers, while the stored ones are text, so without String nothing would
    // match.
    const ids = (await c.req.json<unknown[]>()).map(String)
    codes.splice(0, codes.length, ...codes.filter(({ id }) => !ids.includes(id)))
    return c.json(ok())
  })

  // Trips
  let lastNumber = 80000 + trips.length
  // Puts a new trip in front of the list. The caller gives the statuses and completeTime through
  // `state`, which is spread last and so wins over the fields before it.
  const begin = (c: Context, order: Order, { vehicle, plateColorCode, orderCargoId, ...load }: Record<string, any>, state: object) => {
    // An unknown or absent cargo id falls back to the first cargo line, so an order needs at least
    // one.
    const cargo = order.orderCargos.find(({ id }) => id === String(orderCargoId)) ?? order.orderCargos[0]!
    const time = dayFromNow(0)
    trips.unshift(trip(0, order, {
      waybillNo: `DB2026${++lastNumber}`,
      driverAccountId: ownAccount(c),
      fleetAccountId: order.accountId,
      truckno: vehicle,
      truckColorCode: plateColorCode,
      ctnType: cargo.ctnType,
      ctnowner: cargo.ctnOwner,
      ctnNum: load.ctnNum ?? (load.ctnNo2 ? 2 : 1),
      ctnNo1: load.ctnNo1,
      ctnNo2: load.ctnNo2,
      weight1: load.weight1 ?? '',
      weight2: load.weight2 ?? '',
      addTime: time,
      ...state,
    }))
  }
  app.post(`${dispatch}/agree`, async (c) => {
    const body = await c.req.json()
    const order = find(body.orderId)
    const code = codes.find(({ id }) => id === String(body.id))
    // Covers a code that was deleted as well as one that is switched off, since a missing code has
    // the status undefined.
    if (!order || code?.status !== 0)
      return c.json(refuse('二维码已停用，请联系车队'))
    // The empty completeTime keeps the trip out of the statistics until it is completed.
    begin(c, order, body, { waybillStatus: '2', checkStatus: '0', completeTime: '' })
    order.status = '2'
    return c.json(ok())
  })
  const enter = async (c: Context) => {
    const body = await c.req.json()
    const order = find(body.orderId)
    if (!order)
      return c.json(refuse('订单不存在'))
    // A trip entered by hand has already arrived, so it skips start and complete and counts in the
    // statistics as soon as receiveTime is given. The order's status stays as it was.
    begin(c, order, body, { waybillStatus: '5', checkStatus: '1', completeTime: body.receiveTime })
    return c.json(ok())
  }
  app.post('/order/waybillLand/manualEnterShortHaul', enter)
  app.post('/order/waybillLand/manualEnterShortHaulToDriver', enter)

  // Registers a step that a trip may take only from the status `from`; `next` turns the body into
  // the fields to change. Steps can't be skipped or repeated, because each one leaves the status
  // that it asks for.
  const move = (endpoint: string, from: string, next: (body: Record<string, any>) => Partial<Trip>) => app.post(dispatch + endpoint, async (c) => {
    // Parsing fails on an empty body, which is fine for a client that sends waybillNo in the query
    // instead.
    const body = await c.req.json().catch(() => ({}))
    const own = trips.find(({ waybillNo }) => waybillNo === (body.waybillNo ?? c.req.query('waybillNo')))
    if (own?.waybillStatus !== from)
      return c.json(refuse('运单状态已变化，请刷新后重试'))
    Object.assign(own, next(body))
    return c.json(ok())
  })
  move('/start', '2', () => ({ waybillStatus: '3' }))
  // The fixed fields follow the load, so a body can't set its own statuses. receiveTime is taken
  // out and stored as completeTime.
  move('/complete', '3', ({ receiveTime, ...load }) => ({ ...load, waybillStatus: '5', checkStatus: '1', completeTime: receiveTime }))

  const remove = async (c: Context) => {
    const numbers = await c.req.json<string[]>()
    trips.splice(0, trips.length, ...trips.filter(({ waybillNo }) => !numbers.includes(waybillNo)))
    return c.json(ok())
  }
  app.delete('/order/waybillMain/driver/deleteShortHaulByWaybillNo', remove)
  app.delete('/order/waybillMain/user/deleteShortHaulByWaybillNo', remove)

  const ofDriver = (c: Context) => trips.filter(({ driverAccountId }) => driverAccountId === ownAccount(c))
  // The same trip shows up for two accounts: here for the fleet that owns the order, in ofDriver
  // for whoever took it.
  const ofFleet = (c: Context) => trips.filter(({ fleetAccountId }) => fleetAccountId === ownAccount(c))
  // The renaming has to follow narrowed, which looks for ctnNo1 and ctnNo2 under their stored
  // names.
  app.get(`${dispatch}/driver/getWaybill`, c => c.json(page(c, narrowed(c, ofDriver(c)).map(({ truckno: vehicle, ctnNo1: ctnno1, ctnNo2: ctnno2, ...one }) => ({ ...one, vehicle, ctnno1, ctnno2 })), 'addTime')))
  app.get('/order/waybillMain/driver/transport/getPage', c => c.json(page(c, narrowed(c, ofFleet(c)), 'addTime')))

  /** Only what has arrived counts. */
  const count = (endpoint: string, own: typeof ofFleet) => app.get(endpoint, (c) => {
    const { truckno = '', blno = '', uniqueCode = '' } = c.req.query()
    const days = new Map<string, { id: string, endTime: string, round: number }>()
    for (const { completeTime: endTime } of narrowed(c, own(c)).filter(one => one.completeTime && one.truckno.includes(truckno) && one.blno.includes(blno) && one.uniqueCode.includes(uniqueCode))) {
      // The first ten characters stand for the day, so completeTime must begin with a date such as
      // 2026-03-05.
      const id = endTime.slice(0, 10)
      // Three trips on one day make one row with round 3. Its endTime is that of the trip visited
      // last.
      days.set(id, { id, endTime, round: (days.get(id)?.round ?? 0) + 1 })
    }
    return c.json(page(c, [...days.values()].sort((one, other) => other.id.localeCompare(one.id)), 'endTime'))
  })
  count('/order/waybillMain/getShortStatistic', ofFleet)
  count('/order/waybillMain/getShortStatisticToDriver', ofDriver)

  // Trucks
  const trucksOf = (accountId?: string) => vehicles.filter(one => one.accountId === accountId && one.vehicleCategoryCode === '02')
  app.get('/industry/vehicleInfo/sort/getListToDriver', c => c.json(ok(trucksOf(ownAccount(c)))))
  app.get('/industry/vehicleInfo/sort/getListToFleet', c => c.json(ok(trucksOf(c.req.query('fleetAccountId')))))
  app.get('/order/waybillShortHaulTransfer/getByVehicleAndEntrust', c => c.json(ok(transfers.filter(({ vehicle }) => vehicle === c.req.query('vehicle')))))
  const fleet = '/industry/vehicleShortHaul'
  // Finds only a truck with status 0, so a newly inserted one, which starts at -3, stays hidden
  // until enableOrDisable sets 0.
  app.get(`${fleet}/getFleet`, c => c.json(ok(fleetTrucks.find(({ vehicle, status }) => vehicle === c.req.query('vehicle') && !status) ?? null)))
  app.get(`${fleet}/fleet/page`, c => c.json(page(c, fleetTrucks.filter(({ fleetAccountId }) => fleetAccountId === ownAccount(c)))))
  app.post(`${fleet}/fleet/insert`, async (c) => {
    const truck = await c.req.json()
    // A vehicle can be listed once over all fleets, not once per fleet.
    if (fleetTrucks.some(({ vehicle }) => vehicle === truck.vehicle))
      return c.json(refuse(`车辆${truck.vehicle}已在短倒车队中`))
    fleetTrucks.unshift({ ...truck, id: idOf(), status: -3, createTime: dayFromNow(0), auditRemark: '', stopRemark: '' })
    return c.json(ok())
  })
  app.post(`${fleet}/fleet/enableOrDisable`, async (c) => {
    const { ids, status, stopRemark = '' } = await c.req.json()
    // filter answers the stored objects themselves, so assigning to them changes the fleet's list.
    // A request without stopRemark clears the earlier one.
    fleetTrucks.filter(({ id }) => ids.includes(id)).forEach(truck => Object.assign(truck, { status, stopRemark }))
    return c.json(ok())
  })
  app.delete(`${fleet}/fleet/delete`, async (c) => {
    const ids = await c.req.json<string[]>()
    fleetTrucks.splice(0, fleetTrucks.length, ...fleetTrucks.filter(({ id }) => !ids.includes(id)))
    return c.json(ok())
  })
}
