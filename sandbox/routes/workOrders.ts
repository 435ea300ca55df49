/*
 * Serves work orders to both parties, changes their states and creates waybills from them. The
 * remaining amount is not stored but worked out from the shared waybill list, so adding a waybill
 * lowers it at once. Dispatching therefore checks the remainder first, then inserts the waybill,
 * then sets the order to status 3.
 */
import type { Hono } from 'hono'
import type { SampleWorkOrder } from '../data/workOrders'
import { accountOf, ok, page, refuse } from '../core'
import { newWaybill, waybills } from '../data/waybills'
import { workOrders } from '../data/workOrders'
import { records } from '../records'

/** What no waybill covers yet, in boxes or tonnes. */
export function leftOf({ id, cargoType, amount }: SampleWorkOrder) {
  // Boxes are counted for cargo type C and weight for the rest. An order for 10 boxes with
  // waybills of 3 and 4 has 3 left. Waybills count whatever their status.
  return waybills.filter(({ workOrderId }) => workOrderId === id)
    .reduce((left, { ctnNum, totalWeight }) => left - Number(cargoType === 'C' ? ctnNum : totalWeight), amount)
}

function withParties(order: SampleWorkOrder) {
  return { ...order, createAccountId: order.issuer, createAccountName: order.accountNameParta, belongAccountId: order.carrier }
}

export default (app: Hono) => {
  const path = '/order/workOrder'
  for (const [side, party] of [['A', 'issuer'], ['B', 'carrier']] as const)
    app.get(`${path}/getWorkOrderPart${side}`, c => c.json(page(c, workOrders.filter(row => row[party] === accountOf(c)?.accountId))))

  records(app, workOrders, { keys: ['id', 'workOrderId'] })
    .reads({
      [`GET ${path}/getWorkOrderPartAById/:id`]: order => ({ ...withParties(order), belongAccountName: order.accountNamePartb }),
      [`GET ${path}/getWorkOrderByIdPartB/:id`]: withParties,
      'GET /order/workOrderCargo/:id': order => order.cargo,
      'GET /order/workOrderPrice/getPayWorkOrderPrice': order => order.prices,
      'GET /order/waybillMain/getWaybillLeaveAmount/:id': leftOf,
    })
    .steps({ [`PUT ${path}/cancel`]: { from: [1, 2], to: { status: -2 } } })
  records(app, workOrders, { keys: ['id', 'workOrderId'], state: 'endStatus' })
    .steps({
      [`PUT ${path}/examineSuccess`]: { from: [1], to: { status: 4, endStatus: 2 } },
      [`PUT ${path}/examineFail`]: { from: [1], to: { endStatus: 3 } },
    })

  app.put(`${path}/updateWorkOrderStatus12`, async (c) => {
    const ids = await c.req.json()
    // Orders not in status 1 are skipped silently. The request succeeds if at least one order
    // moved, and is refused only when none did.
    const taken = workOrders.filter(({ id, status }) => ids.includes(id) && status === 1)
    taken.forEach(order => order.status = 2)
    return c.json(taken.length ? ok() : refuse('工单状态已变化，请刷新后重试'))
  })
  app.put('/order/milkRunOrder/riverStatuesVo', c => c.json(ok([
    { endPort: c.req.query('endPortName'), cargoInfos: [{ ctnType: '20GP', emptyFull: 'F', ctnNum: 36 }, { ctnType: '40HQ', emptyFull: 'E', ctnNum: 12 }] },
  ])))

  app.post('/order/waybillLand/addDriverWaybill', async (c) => {
    const body = await c.req.json()
    const order = workOrders.find(({ id }) => id === body.workOrderId)
    // A missing order or quantity yields NaN here instead of throwing.
    const amount = Number(order?.cargoType === 'C' ? body.ctnNum : body.totalWeight)
    // Status 3 is accepted too, so one order can be split over several waybills.
    if (!order || ![2, 3].includes(order.status))
      return c.json(refuse('工单状态已变化，请刷新后重试'))
    // Written as a negation so that NaN is refused as well, which a test for amount <= 0 would let
    // through. With 5 left, 5 passes and 6 does not.
    if (!(amount > 0) || amount > leftOf(order))
      return c.json(refuse('派单数量超出工单剩余数量'))
    waybills.unshift(newWaybill(order, body))
    order.status = 3
    return c.json(ok())
  })

  /** Codes of dispatches that still wait for a driver; any other code is refused. */
  const openDispatches = new Set(['1893745520118046721', '1893745520118046722'])
  app.post('/order/workOrderDispatch/agree', async (c) => {
    const { id, waybillLand } = await c.req.json()
    // Deleting checks and consumes the code in one step, so agreeing twice to the same dispatch is
    // refused the second time.
    if (!openDispatches.delete(id))
      return c.json(refuse('派工单不存在或已被承接'))
    // The waybill is always made from the fourth entry at that moment, so the order of the list
    // matters.
    const waybill = newWaybill(workOrders[3]!, { waybillLand, ctnNum: 1 })
    waybills.unshift(waybill)
    return c.json(ok(waybill))
  })
}
