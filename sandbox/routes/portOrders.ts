/*
 * Covers orders for port services from purchase over payment and refund to the invoice. Buying
 * turns card offers into an order, payment is prepared in one request and settled in another, and
 * the invoice routes then work on the paid orders. All of them change the same order objects in
 * place, so a step is visible to the next request at once.
 */
import type { Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { cardChanges, cardOffers, portOrder, portOrders } from '../data/portOrders'
import { preparePayment, settlePayment } from '../payments'
import { records } from '../records'

/**
 * The statuses that count for invoices. A refund request sets '-1', which takes the order off
 * those lists.
 */
const paidStates = ['1', '2', '3', '4']
/**
 * Ids may arrive as numbers or strings; 12 and "12" find the same order. An unknown id gives
 * undefined, which callers have to rule out.
 */
const find = (id: unknown) => portOrders.find(order => order.id === String(id))

export default (app: Hono) => {
  const path = '/harbor/appoint'
  app.get(`${path}/orderMain/getOrderByOrderNoList`, (c) => {
    const numbers = (c.req.query('orderNoListStr') ?? '').split(',')
    return c.json(ok(portOrders.filter(({ orderNo }) => numbers.includes(orderNo))))
  })
  records(app, portOrders, { own: ['accountId'] })
    .pages({
      [`GET ${path}/orderMain/page`]: true,
    })
    .reads({
      [`GET ${path}/orderMain/:id`]: order => order,
      [`GET ${path}/orderMain/container/:id`]: ({ orderRefundVOList }) => ({ orderRefundVOList }),
    })

  app.post(`${path}/order/pay/appOrder`, async (c) => {
    const { orderIdList } = await c.req.json()
    const orders = orderIdList.map(find)
    // One order that is unknown or no longer in '0' refuses the whole payment, so a batch is paid
    // together or not at all.
    if (orders.some((order: any) => order?.orderStatus !== '0'))
      return c.json(refuse('订单已支付或已关闭，请刷新后重试'))
    // The change to the orders is handed over as a callback instead of being made in this handler.
    // Order and payment record get the same time.
    const parameters = preparePayment(() => orders.forEach((order: any) => {
      const now = dayFromNow(0)
      Object.assign(order, { orderStatus: '1', payTime: now })
      order.orderPayRecordVOList.push({ id: idOf(), payType: 'WX', payPrice: order.payPrice, payFrom: 'MALL-APP', payTime: now, payStatus: '1' })
    }))
    // payData is JSON text inside JSON text, so the client has to parse twice after reading the
    // response.
    return c.json(ok(JSON.stringify({ payData: JSON.stringify(parameters) })))
  })
  app.post('/sandbox/paid', async (c) => {
    const { prepayid } = await c.req.json()
    return c.json(settlePayment(prepayid) ? ok() : refuse('没有这笔支付'))
  })

  app.post(`${path}/order/pay/newApplyOrderOff`, async (c) => {
    const { orderId, orderDetailIds, ...refund } = await c.req.json()
    const order = find(orderId)
    // An unpaid order has nothing to refund, and '4' is excluded although it counts as paid for
    // invoices. A second request is refused as well, because the first one leaves '-1'.
    if (!order || !['1', '2', '3'].includes(order.orderStatus))
      return c.json(refuse('该订单不能申请退款'))
    Object.assign(order, { orderStatus: '-1', refundStatus: '1' })
    order.orderRefundVOList.push({ ...refund, id: idOf(), refundStatus: '1', applyUserName: userOf(c)?.name, applyTime: dayFromNow(0) })
    return c.json(ok())
  })

  app.get(`${path}/bulkLongTremCard/availableAppoint`, c => c.json(page(c, cardOffers.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
  app.get(`${path}/bulkLongTremCard/cardPage`, c => c.json(page(c, cardChanges)))
  app.post(`${path}/order/pay/insertOrderMainAndDetail`, async (c) => {
    const { orderType, orderGoodsInfos } = await c.req.json()
    const order = portOrder(idOf().slice(-8), accountOf(c)!.accountId, orderType, orderGoodsInfos.map((goods: { price: number }) => goods.price))
    portOrders.unshift(order)
    // The offers stay in their list, marked and tied to the new order. Every id sent must belong
    // to an offer, since Object.assign throws on undefined.
    for (const { id } of orderGoodsInfos)
      Object.assign(cardOffers.find(offer => offer.id === id)!, { isPay: true, orderId: order.id })
    return c.json(ok())
  })

  // Invoices: an order gets somebody who looks after them, who then applies.
  const isPaid = ({ orderStatus, accountId }: typeof portOrders[number], account?: string) => paidStates.includes(orderStatus) && accountId === account
  // Serves both setting and changing the handler, as either way the same two fields are
  // overwritten. The ids must exist.
  const setHandler = async (c: any) => {
    const { ids, invoiceApplyAccountName } = await c.req.json()
    ids.forEach((id: string) => Object.assign(find(id)!, { invoiceApplyAccountName, invoiceTime: dayFromNow(0) }))
    return c.json(ok())
  }
  app.post(`${path}/orderRedemption/setInvoice`, setHandler)
  app.post(`${path}/orderRedemption/updateInvoice`, setHandler)
  app.post(`${path}/orderRedemption/applyInvoice`, async (c) => {
    const { ids, compInvoice } = await c.req.json()
    ids.forEach((id: string) => Object.assign(find(id)!, { invoiceStatus: '1', invoiceHeaderAccountName: compInvoice.invoiceAccountName }))
    return c.json(ok())
  })
  // Registered without own, so the account test sits in isPaid. Paid orders split by
  // invoiceApplyAccountName: with a name they are in getPageSet, without one in getPageNotSet, and
  // getPageInvoice shows both.
  records(app, portOrders)
    .pages({
      [`GET ${path}/orderRedemption/getPageSet`]: (order, account) => isPaid(order, account) && order.invoiceApplyAccountName,
      [`GET ${path}/orderRedemption/getPageNotSet`]: (order, account) => isPaid(order, account) && !order.invoiceApplyAccountName,
      [`GET ${path}/orderRedemption/getPageInvoice`]: isPaid,
    })
    .reads({
      // Wraps the order for the invoice detail and takes its first detail and first payment. Order
      // 12 gets the numbers YY12 and WT12; without a payment record orderPayRecordVO is undefined.
      [`GET ${path}/orderRedemption/:id`]: order => ({
        ...order,
        vehicle: '津C70315',
        appointNo: `YY${order.id}`,
        entrustNo: `WT${order.id}`,
        zyplace: 'PSA',
        orderMainVO: order,
        orderDetailVO: order.orderDetailVOS[0],
        orderPayRecordVO: order.orderPayRecordVOList[0],
      }),
    })
}
