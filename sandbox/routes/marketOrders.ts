import type { Hono } from 'hono'
import { accountOf, idOf, ok, page } from '../core'
import { marketOrders } from '../data/market'
import { workOrder, workOrders } from '../data/workOrders'
import { records } from '../records'

/** Behind a market order that was taken stands a work order, from which drivers get their waybills. */
function workOrderOf(order: Record<string, any>) {
  const { cargoType, businessType, orderTransportCargoVO: cargo } = order
  const amount = Number(cargoType === 'C' ? cargo.ctnNum : cargo.totalWeight)
  const id = `GD${idOf().slice(-10)}`
  const route = Object.fromEntries(Object.entries(order).filter(([key, value]) => /^(?:start|end|send|receive)[A-Z]/.test(key) && value))
  return {
    ...workOrder(workOrders.length, { status: 2, businessType, cargoType, amount }),
    ...route,
    id,
    workOrderId: id,
    orderId: order.orderId,
    issuer: order.createAccountId,
    carrier: order.belongAccountId,
    accountNameParta: order.createAccountName,
    accountNamePartb: order.belongAccountName,
  }
}

export default (app: Hono) => {
  const path = '/order/CblDemandOrder'
  for (const [endpoint, side] of [['getBuyerCblOrder', 'createAccountId'], ['getSellerCblOrder', 'belongAccountId']] as const)
    app.get(`${path}/${endpoint}`, c => c.json(page(c, marketOrders.filter(order => order[side] === accountOf(c)?.accountId))))

  records(app, marketOrders, { keys: ['orderId'] })
    .reads({
      [`GET ${path}/getBuyerCblOrderInfoById/:id`]: order => order,
      [`GET ${path}/getSellerCblOrderInfoById/:id`]: order => order,
    })
    .steps({
      'PUT /order/cftBidding/cblDistributionReceiving/:id': {
        from: [1],
        to(order) {
          const work = workOrderOf(order)
          workOrders.push(work as never)
          return { status: 2, statusRemark: '待运输', workOrderId: work.id }
        },
      },
    })
  for (const side of ['Buyer', 'Seller'])
    app.get(`${path}/get${side}CblOrderInfoByCftBiddingId/:id`, c => c.json(ok(marketOrders.find(({ cftBiddingId }) => cftBiddingId === c.req.param('id')) ?? null)))
}
