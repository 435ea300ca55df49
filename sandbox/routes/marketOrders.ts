/*
 * Shows market orders to both sides and lets the carrier take them. Taking an order creates a work
 * order and, for some carriers, a first waybill; after that `follow` works out the order's status
 * from its waybills. This happens on reading, which is why the routes go through `followed()` and
 * not straight to `marketOrders`.
 */
import type { Hono } from 'hono'
import { accountOf, idOf, ok, page } from '../core'
import { marketOrders } from '../data/market'
import { stateNames } from '../data/orders'
import { users } from '../data/users'
import { newWaybill, waybills } from '../data/waybills'
import { workOrder, workOrders } from '../data/workOrders'
import { records } from '../records'
import { leftOf } from './workOrders'

/** Behind a market order that was taken stands a work order, from which drivers get their waybills. */
function workOrderOf(order: Record<string, any>) {
  const { cargoType, businessType, orderTransportCargoVO: cargo } = order
  // Containers are counted by number, other cargo by weight; the unit price below divides by this
  // same amount.
  const amount = Number(cargoType === 'C' ? cargo.ctnNum : cargo.totalWeight)
  const id = `GD${idOf().slice(-10)}`
  // Takes the filled-in fields whose names begin with one of these words and a capital, so
  // `startAreaName` is copied and `status` is not. Empty ones are left out to keep the sample's
  // values.
  const route = Object.fromEntries(Object.entries(order).filter(([key, value]) => /^(?:start|end|send|receive)[A-Z]/.test(key) && value))
  const sample = workOrder(workOrders.length, { status: 2, businessType, cargoType, amount })
  // The route overrides the sample, and the ids and parties override both. A total of 150000 for 2
  // containers gives a unit price of 75000.
  return {
    ...sample,
    ...route,
    cargo: { ...sample.cargo, goodName: cargo.goodName, ctnType: cargo.ctnType },
    prices: [{ ...sample.prices[0]!, unitPrice: Number(order.totalPrice) / amount }],
    id,
    workOrderId: id,
    orderId: order.orderId,
    issuer: order.createAccountId,
    carrier: order.belongAccountId,
    accountNameParta: order.createAccountName,
    accountNamePartb: order.belongAccountName,
  }
}

/** An order runs as its drivers do, and is closed once all that they carried has passed the audit. */
function follow(order: Record<string, any>) {
  const work = workOrders.find(({ id }) => id === order.workOrderId)
  const own = waybills.filter(({ workOrderId }) => workOrderId === work?.id)
  // Status 7 on the order ends its work order with -2. Otherwise nothing changes until a waybill
  // is past 2. Then the order is at 3 while cargo is left or a waybill is not yet at 5, at 4 while
  // one has a `checkStatus` other than 3, and at 5 after that.
  if (work && order.status === 7)
    work.status = -2
  else if (own.some(({ waybillStatus }) => Number(waybillStatus) > 2))
    order.status = leftOf(work!) > 0 || own.some(({ waybillStatus }) => waybillStatus !== 5) ? 3 : own.some(({ checkStatus }) => checkStatus !== 3) ? 4 : 5
  // Set on each reading so that the text follows the status; `stateNames` needs an entry for every
  // status an order can have.
  order.statusRemark = stateNames[order.status]![0]
  return order
}
/**
 * A function and not a list, so each call works the statuses out anew.
 */
const followed = () => marketOrders.map(follow)

export default (app: Hono) => {
  const path = '/order/CblDemandOrder'
  // The buyer is the account that created the order, the seller the one it belongs to.
  for (const [endpoint, side] of [['getBuyerCblOrder', 'createAccountId'], ['getSellerCblOrder', 'belongAccountId']] as const)
    app.get(`${path}/${endpoint}`, c => c.json(page(c, followed().filter(order => order[side] === accountOf(c)?.accountId))))

  records(app, followed, { keys: ['orderId'] })
    .reads({
      [`GET ${path}/getBuyerCblOrderInfoById/:id`]: order => order,
      [`GET ${path}/getSellerCblOrderInfoById/:id`]: order => order,
    })
    .steps({
      'PUT /order/cftBidding/cblDistributionReceiving/:id': {
        from: [1],
        // The work order is stored first and its id returned with the change, since `follow` finds
        // it by `workOrderId`. Ship and rail orders get a waybill that is already at status 2.
        // Otherwise one is made only if the carrier is a personal account, with its user as the
        // driver; a company's order starts without any.
        to(order) {
          const work = workOrderOf(order)
          workOrders.push(work as never)
          const driver = users.find(({ accounts }) => accounts.some(({ accountId, accountType }) => accountId === order.belongAccountId && accountType === 'P'))
          // A ship's owner sails without a driver, and who drives for himself assigns nobody.
          if (['W', 'R'].includes(order.businessType))
            waybills.unshift({ ...newWaybill(work as never, order.orderTransportCargoVO), waybillStatus: 2 })
          else if (driver)
            waybills.unshift(newWaybill(work as never, { ...order.orderTransportCargoVO, waybillLand: { driver: driver.name, tel: driver.phone, driverUserId: driver.userId } }))
          return { status: 2, workOrderId: work.id }
        },
      },
    })
  // Looks an order up by the quote it came from; a quote without an order gives null.
  for (const side of ['Buyer', 'Seller'])
    app.get(`${path}/get${side}CblOrderInfoByCftBiddingId/:id`, c => c.json(ok(followed().find(({ cftBiddingId }) => cftBiddingId === c.req.param('id')) ?? null)))
}
