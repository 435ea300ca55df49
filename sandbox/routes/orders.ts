/*
 * Serves transport and service orders to buyers and sellers: their lists, their details, and the
 * steps that move an order from one status to the next. The handlers work on arrays shared with
 * other routes, so an order added elsewhere shows up here. Most steps are built by one helper,
 * which computes a patch with the new status, its text and a log entry. Contracts, attachments and
 * waybills live in arrays of their own and are joined to an order by its number when asked for.
 */
import type { Hono } from 'hono'
import type { ServiceOrder, TransportOrder } from '../data/orders'
import { accountOf, dayFromNow, ok, page, refuse } from '../core'
import { marketOrders } from '../data/market'
import { attachments, bills, contracts, orders, partNumber, quoteNames, quoteOf, relations, routeOf, serviceOrders, stateNames, subOrders } from '../data/orders'
import { waybills } from '../data/waybills'
import { workOrders } from '../data/workOrders'
import { records } from '../records'

type Order = TransportOrder | ServiceOrder
/** Orders of the freight market go the same way. */
const transports = () => [...orders, ...subOrders, ...marketOrders] as TransportOrder[]
/**
 * Built anew on each call, since a spread copy kept from startup would miss orders added later.
 * Sub-orders are left out, so the steps registered on this list do not cover them, while
 * transports() has them for reading.
 */
const all = (): Order[] => [...orders, ...serviceOrders, ...marketOrders as TransportOrder[]]

/** Moves an order on and writes its log. */
function move(logName: string, status: number, more: Partial<Order> = {}) {
  // The order is read when the step runs, not when the routes are set up. It is not changed here:
  // the result is a patch, and its log is a new array with one more entry.
  return (order: Order): Partial<Order> => {
    // The value the step brings wins over the stored one, because the remark must describe the
    // order after the step. With ?? a 0 counts as brought: a quote passes confirmStatus 0, and an
    // order that had 2 gets the text for 0.
    const confirmStatus = more.confirmStatus ?? order.confirmStatus
    // Confirming a quote and cancelling are logged under the buyer's name, the other steps under
    // the seller's.
    const by = ['报价确认', '取消'].includes(logName) ? order.createAccountName : order.belongAccountName
    // In status 1 the remark comes from quoteNames, if that has a text for confirmStatus.
    // Otherwise it is taken from the pair in stateNames for the new status: the second text for
    // category 2, the first for the rest.
    return {
      ...more,
      status,
      statusRemark: (status === 1 && quoteNames[confirmStatus]) || stateNames[status]![order.category === 2 ? 1 : 0],
      log: [...order.log ?? [], { logName, updateTime: dayFromNow(0), updateAccountName: by, remark: '' }],
    }
  }
}

const keys = ['orderId', 'orderTransportId']
const accepted = { from: [1], to: move('接单', 2) }

export default (app: Hono) => {
  // One route per list. The own field decides the side: createAccountId gives the orders an
  // account has placed, belongAccountId those it has to fulfil. The arrays are filtered on each
  // request, so they must be changed in place and not replaced.
  const list = (path: string, rows: Order[], own: 'createAccountId' | 'belongAccountId', isListed: (row: any) => boolean = () => true) =>
    app.get(path, c => c.json(page(c, rows.filter(row => isListed(row) && row[own] === accountOf(c)?.accountId))))
  list('/order/orderTransport/getBuyerOrderMainPage', orders, 'createAccountId')
  list('/order/orderTransport/getSellerOrderMainPage', orders, 'belongAccountId')
  list('/order/orderTransport/getBuyerRoutePlanOrderPage', orders, 'createAccountId', ({ isRoutePlan }) => isRoutePlan)
  list('/order/orderTransport/getSellerOrderTransportPage', subOrders, 'belongAccountId')
  list('/order/orderService/getBuyerOrderPage', serviceOrders, 'createAccountId')
  list('/order/orderService/getSellerOrderPage', serviceOrders, 'belongAccountId')

  // Reads that need transport data, sub-orders included. getWaybillTab flattens the route: a node
  // with children gives way to them, and one without becomes a single line that ends in the
  // order's end area. Line ids are the order's line id plus the position, so 50 gives 500, 501 and
  // so on.
  records(app, transports, { keys: ['orderTransportId', 'orderId'] })
    .reads({
      'GET /order/orderTransport/getBuyerOrderInfoById/:id': order => order,
      'GET /order/orderTransport/getSellerOrderInfoById/:id': order => order,
      'GET /order/orderTransport/getSuborderInfoById/:id': order => order,
      'GET /order/orderTransportCargo/:id': order => order.orderTransportCargoVO,
      'GET /order/orderTransportLine/queryPath': routeOf,
      'GET /order/orderTransportLine/getWaybillTab/:id': order => routeOf(order).flatMap(node => 'children' in node ? node.children : [{ ...node, endAreaName: order.endAreaName }]).map((line, at) => ({ ...line, orderTransportLineId: `${order.orderTransportLineId}${at}`, startCountryCode: 'CN', endCountryCode: 'CN' })),
    })
  for (const list of ['baseWaybillPartA', 'baseWaybillPartB', 'subOrderWaybillPartA']) {
    app.get(`/order/waybillMain/${list}`, (c) => {
      const { orderId, orderChildId } = c.req.query()
      // Waybills know their work order but not their order, so the work orders are found first: by
      // orderId if it is sent, otherwise by comparing their part number with orderChildId.
      const works = workOrders.filter(work => orderId ? work.orderId === orderId : partNumber(work) === orderChildId).map(({ id }) => id)
      // The two defaults stand before the spread, so a waybill with its own waybillType or
      // storename keeps it.
      return c.json(page(c, waybills.filter(({ workOrderId }) => works.includes(workOrderId as string)).map(waybill => ({ waybillType: '', storename: '北港集装箱码头', ...waybill }))))
    })
  }

  // Statuses run from 1 (placed) over 2 (accepted), 3 (under way) and 4 (received or served) to 5
  // (finished), with 7 for cancelled. A quote and its confirmation stay in 1 and change
  // confirmStatus instead. The last character of orderId decides about the contract: a number
  // ending in 4 gets null, one ending in 7 gets needContract 1.
  records(app, all, { keys })
    .reads({
      'GET /order/orderService/getBuyerOrderInfoById/:id': order => order,
      'GET /order/orderService/getSellerOrderInfoById/:id': order => order,
      'GET /order/orderAttachment/getList': ({ orderId }) => attachments.filter(one => one.orderId === orderId),
      'GET /order/orderContract/getList': ({ orderId }) => relations.filter(one => one.orderId === orderId).map(({ contractId }) => ({
        contractId,
        contractName: contracts.find(({ id }) => id === contractId)?.contractName,
        contractFileList: [{ fileName: '合同正文.pdf', url: `/admin/sys-file/show?fileName=${contractId}.pdf` }, { fileName: '签章页.png', url: '/admin/sys-file/show?fileName=signatures.png' }],
      })),
      'GET /order/orderConfiguration/:id': ({ orderId }) => /[02468]$/.test(orderId) ? null : { needContract: 1 },
      'GET /order/waybillService/getWaybillServicePartA/:id': ({ orderId }) => bills.filter(bill => bill.orderId === orderId),
      'GET /order/waybillService/getWaybillServicePartB/:id': ({ orderId }) => bills.filter(bill => bill.orderId === orderId),
    })
    .steps({
      'PUT /order/orderTransport/updateConfrimStatus/:id': { from: [1], to: (order, contacts) => ({ ...contacts, ...move('报价确认', 1, { confirmStatus: 1 })(order) }) },
      'PUT /order/orderService/updateConfirmStatus/:id': { from: [1], to: move('报价确认', 1, { confirmStatus: 1 }) },
      // Carriers of the freight market can still step back before the transport begins.
      'PUT /order/orderTransport/orderCancel/:id': { from: order => 'cftBiddingId' in order ? [1, 2] : [1], to: move('取消', 7) },
      'PUT /order/orderService/orderCancel/:id': { from: [1], to: move('取消', 7) },
      'PUT /order/orderTransport/orderConfirmation/:id': accepted,
      'PUT /order/orderService/orderConfirmation/:id': accepted,
      'PUT /order/orderTransport/transEed/:id': { from: [3], to: move('确认收货', 4) },
      'PUT /order/orderTransport/endOrder/:id': { from: [4], to: move('订单完结', 5) },
      'PUT /order/orderMain/startOrder/:id': { from: [2], to: move('开始服务', 3) },
      'PUT /order/orderService/orderComplete/:id': { from: [3], to: move('服务结束', 4) },
      'PUT /order/orderService/orderFinish/:id': { from: [4], to: move('服务完结', 5) },
      'POST /order/orderTransport/applyPlatformIntervention': { from: [2, 3, 4, 5], to: { platformIntervene: 1, platformDealStatus: 0 } },
      'POST /order/orderMain/cancelPlatformIntervention/:id': { to: { platformIntervene: 0 } },
      'POST /order/orderContract': { from: [1], to: (order, { contractIdList }) => {
        // Links the contracts first, then accepts the order with the same patch as an order
        // confirmed without a contract. The links are a side effect; the returned patch does not
        // mention them.
        relations.push(...contractIdList.map((contractId: string) => ({ orderId: order.orderId, contractId })))
        return move('接单', 2)(order)
      } },
      'POST /order/orderContract/addRelation': { to: ({ orderId }, { contractIdList }) => {
        // Adds links only. The empty patch leaves status, remark and log as they are.
        relations.push(...contractIdList.map((contractId: string) => ({ orderId, contractId })))
        return {}
      } },
      // What happens outside the application.
      'POST /sandbox/orders/quote/:id': { from: [1], to: order => move('报价', 1, { confirmStatus: 0, ...'priceDetailList' in order && quoteOf(order) })(order) },
      'POST /sandbox/orders/depart/:id': { from: [2], to: move('开始运输', 3) },
    })

  app.get('/order/orderLog/getLogPage', (c) => {
    const number = c.req.query('orderId')
    // The number may be an orderId or an orderTransportId. transports() is searched too because
    // all() lacks the sub-orders; an unknown number ends in an empty log page.
    const order = [...all(), ...transports()].find(({ orderId, orderTransportId }) => number === orderId || number === orderTransportId)
    return c.json(page(c, order?.log ?? []))
  })
  app.post('/order/orderAttachment', async (c) => {
    const { orderId, attachmentName, attachmentUrl } = await c.req.json()
    if (!attachmentUrl)
      return c.json(refuse('请上传附件'))
    // getList above finds the attachment again by this orderId.
    attachments.push({ orderId, attachmentName, attachmentUrl, createAccountName: accountOf(c)?.accountName ?? '' })
    return c.json(ok())
  })
  app.post('/contract/contractMain/getContractList', async (c) => {
    const { partaAccountId, partbAccountId } = await c.req.json()
    // Both parties must match, in these roles: a contract with the two accounts swapped is not
    // listed.
    return c.json(ok(contracts.filter(one => one.partaAccountId === partaAccountId && one.partbAccountId === partbAccountId)))
  })
}
