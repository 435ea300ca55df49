/*
 * Answers for goods orders in the mall, with their comments and invoices, and for the invoice
 * titles that users keep. An order is looked up in `goodsOrders`, and `detailOf` widens it to the
 * shape that the detail, comment and invoice routes build on. Whether an order can be commented on
 * is not stored but worked out from `reviews`, so adding a review there is enough to take the
 * button away. Titles live in a map by user id and are replaced as whole lists, except for edits,
 * which change the title in place.
 */
import type { Context, Hono } from 'hono'
import { accountOf, dayFromNow, idOf, userOf } from '../core'
import { goods, shops } from '../data/mall'
import { reviews } from '../data/reviews'
import { goodsOrders, yuan } from '../data/wallet'

/** The mall's own endpoints answer with `error`. */
const done = (data: unknown = null) => ({ error: 0, msg: '', data })
const fail = (msg: string) => ({ error: 1, msg, data: null })

/**
 * This product must exist when the module loads, because the shop is looked up through its
 * `shopId`. `detailOf` shows every order as bought from that shop.
 */
const product = goods.find(({ id }) => id === '4006')!
const shop = shops.find(({ id }) => id === product.shopId)!
/**
 * The same path parameter may hold the id or the order number.
 */
const find = (c: Context) => goodsOrders.find(({ id, order_sn }) => [id, order_sn].includes(c.req.param('id') ?? ''))
const isReviewed = (id: string) => reviews.some(({ tradeId }) => tradeId === id)

function detailOf(order: typeof goodsOrders[number]) {
  // Any status other than these two counts as paid.
  const isPaid = !['unpaid', 'closed'].includes(order.status)
  const btns = isPaid && !isReviewed(order.id) ? ['comment'] : []
  // Later keys override the order's own, so `items` gains its goods fields here. For an unpaid
  // order the last spread is of `false`, which adds no keys at all.
  return {
    ...order,
    pay_fee: yuan(order.fee),
    btns,
    refunded: order.id === '8803',
    items: order.items.map(item => ({ ...item, btns, goods_id: product.id, goods_category: product.category })),
    shop: { id: shop.id, name: shop.shopName },
    consignee: { name: '李经理', mobile: '138****0003', address: '天津市滨海新区北港物流园 2 号库' },
    create_time: dayFromNow(-6, '09:26:00'),
    ...isPaid && { trade_no: `26120100000000000000${order.id}0001`, paid_time: dayFromNow(-6, '09:31:00'), finish_time: dayFromNow(-1, '16:05:00'), invoice_id: order.id },
  }
}

/**
 * A user without an entry has no titles yet; `own` below reads that as an empty list.
 */
const titles = new Map<string, Record<string, unknown>[]>([['1003', [{ id: '1', type: 'company', name: '青螺进出口贸易有限公司', mobile: '13800000003', tax_no: '91120116MA02003XX', bank_name: '望澜银行北港支行', bank_no: '6200000000002003', address: '' }]]])

export default (app: Hono) => {
  app.get('/order/goodsOrder/:id', (c) => {
    const order = find(c)
    return c.json(order ? done(detailOf(order)) : fail('订单不存在'))
  })
  app.delete('/order/goodsOrder/:id', (c) => {
    // Matches the id only, not the order number. An order in another status gives -1 just as an
    // unknown one does.
    const at = goodsOrders.findIndex(({ id, status }) => id === c.req.param('id') && status === 'closed')
    // Without this check `splice(-1, 1)` would remove the last order in the list.
    if (at < 0)
      return c.json(fail('只能删除已关闭的订单'))
    goodsOrders.splice(at, 1)
    return c.json(done())
  })
  app.get('/order/goodsOrder/:id/tracking', c => c.json(done({
    express_no: '202612010000001',
    phone: '0123-45678901',
    nodes: [
      { status: '已签收', time: dayFromNow(-1).slice(5, 16), text: '货物已由收货人签收，感谢使用' },
      { status: '已送达', time: dayFromNow(-2).slice(5, 16), text: '【天津市】已到达 北港物流园' },
      { status: '运输中', time: dayFromNow(-4).slice(5, 16), text: '【青屿】已到达 新港中转站' },
    ],
  })))
  app.post('/order/goodsOrder/:id/comment', async (c) => {
    const order = find(c)
    // Just the first comment counts; an empty list leaves `first` undefined and is refused below.
    const { comments: [first] } = await c.req.json()
    if (!order || !detailOf(order).btns.length || !first)
      return c.json(fail('无待评价订单'))
    const { accountId = '', accountName = '' } = accountOf(c) ?? {}
    // The newest review lends the fields that are not set here. `tradeId` is what `isReviewed`
    // looks for, so a second comment on the order is refused. The level becomes a sign around 3: 5
    // gives 1, 3 gives 0 and 1 gives -1.
    reviews.unshift({
      ...reviews[0]!,
      id: idOf(),
      tradeId: order.id,
      partyType: 0,
      createAccountId: accountId,
      createAccountName: accountName,
      commentForAccount: shop.belongAccount,
      commentContent: first.content,
      averageScore: Math.sign(first.level - 3),
      createTime: dayFromNow(0),
      ratingList: [],
      list: [],
    })
    return c.json(done())
  })
  app.get('/order/goodsOrder/invoice/:id', (c) => {
    const order = find(c)
    if (!order)
      return c.json(fail('发票不存在'))
    // `detailOf` supplies the creation time and the goods fields of the items, while `fee` is
    // still the raw amount and needs `yuan` below.
    const { items, order_sn, create_time, fee } = detailOf(order)
    return c.json(done({
      status: 'finish',
      status_text: '已开票',
      amount: yuan(fee),
      type: 'company',
      type_text: '电子普通发票',
      name: '青螺进出口贸易有限公司',
      tax_no: '91120116MA02003XX',
      invoice_amount: yuan(fee),
      create_time: dayFromNow(-5),
      finish_time: dayFromNow(-3),
      download_urls: [`/admin/sys-file/show?fileName=invoice-${order.id}.pdf`],
      order_items: items,
      order: { status_text: '已完成', order_sn, create_time },
    }))
  })

  const own = (c: Context) => titles.get(userOf(c)?.userId ?? '') ?? []
  app.get('/user/invoice', c => c.json(done(own(c))))
  app.get('/user/invoice/:id', (c) => {
    const title = own(c).find(({ id }) => id === c.req.param('id'))
    return c.json(title ? done(title) : fail('发票抬头不存在'))
  })
  app.post('/user/invoice', async (c) => {
    // The id comes after the spread and so replaces any id sent. The new title goes to the front.
    titles.set(userOf(c)!.userId, [{ ...await c.req.json(), id: idOf() }, ...own(c)])
    return c.json(done())
  })
  app.put('/user/invoice/:id', async (c) => {
    const title = own(c).find(({ id }) => id === c.req.param('id'))
    // Changes the stored object in place, so the map needs no `set`. For an unknown title the body
    // lands in a throwaway object and the answer is a failure.
    Object.assign(title ?? {}, await c.req.json())
    return c.json(title ? done() : fail('发票抬头不存在'))
  })
  app.delete('/user/invoice/:id', (c) => {
    // An unknown id leaves the list as it was and still counts as success.
    titles.set(userOf(c)!.userId, own(c).filter(({ id }) => id !== c.req.param('id')))
    return c.json(done())
  })
}
