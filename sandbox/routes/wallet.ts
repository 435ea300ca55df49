/*
 * Answers for value-added services, the advance account, recharges, payments and withdrawals, all
 * held in the shared arrays and books of the data modules. Handlers resolve the account through
 * idOfAccount, which opens its books, before they read or change a wallet. Service endpoints
 * answer through ok and refuse, the shop's through done and fail. Paying through a provider passes
 * the settling step to preparePayment as a callback, while paying from the balance or offline
 * settles within the request. Fees and limits are counted in hundredths of a yuan.
 */
import type { Context, Hono } from 'hono'
import type { Recharge } from '../data/wallet'
import { accountOf, ok, page, refuse, userOf } from '../core'
import { billTypes, enable, openBooks, paymentTypes, placeOrder, products, serviceOrders, serviceRights, serviceTypes, serviceUses, use } from '../data/addedServices'
import { addRecharge, fenOf, goodsOrders, move, payRecharge, recharges, statusOf, walletOf, withdraw, yuan } from '../data/wallet'
import { preparePayment } from '../payments'

/** The shop's endpoints answer with `error`. */
const done = (data: unknown = true) => ({ error: 0, msg: '', data })
const fail = (msg: string, error = 1) => ({ error, msg, data: null })

function shopPage(c: Context, rows: object[]) {
  // Pages count from 1: page 2 of size 10 starts at row 10. With 23 rows last_page is 3, and an
  // empty list still reports 1.
  const { page: current = '1', list_rows: size = '10' } = c.req.query()
  const start = (Number(current) - 1) * Number(size)
  return done({ data: rows.slice(start, start + Number(size)), current_page: Number(current), last_page: Math.max(1, Math.ceil(rows.length / Number(size))), total: rows.length })
}

/** The books of the one who asks. */
function idOfAccount(c: Context) {
  // Opening the books is a side effect callers rely on, since they read the wallet right after.
  // Nothing is opened when there is no account.
  const id = accountOf(c)?.accountId ?? ''
  if (id)
    openBooks(id)
  return id
}

const methodNames: Record<string, string> = { wechat: '微信支付', alipay: '支付宝支付', apple: 'Apple Pay', money: '余额支付', offline: '货到付款' }
/**
 * Each state maps to the code and label shown in the order log. The keys must cover whatever
 * statusOf returns, because the log destructures the pair without a check.
 */
const rechargeStates = { unpaid: [0, '待支付'], paid: [2, '已支付'], closed: [-1, '已关闭'] } as const

export default (app: Hono) => {
  // Value-added services
  app.get('/ivas/ivasType/getIvasTypeList', c => c.json(ok(serviceTypes)))
  app.get('/ivas/paymentType/getAllPaymentType', c => c.json(ok(paymentTypes)))
  app.get('/ivas/outBillType/getAllOutBillType', c => c.json(ok(billTypes)))
  app.get('/ivas/product/getPage', (c) => {
    const sorts = [['priceSort', 'minPrice'], ['salesVolumeSort', 'salesVolume'], ['createTimeSort', 'createTime']] as const
    // The sort keys are tried in the order of the list, and the first one that is requested and
    // differs between the two products decides. L sorts ascending and H descending. With no key
    // requested the result is 0, and the stable sort keeps the original order.
    const compare = (one: any, other: any) => {
      for (const [key, field] of sorts) {
        const order = { L: 1, H: -1 }[c.req.query(key) ?? ''] ?? 0
        if (order && one[field] !== other[field])
          return one[field] > other[field] ? order : -order
      }
      return 0
    }
    // Sorting works in place, so a copy protects the shared product order. Price sets and details
    // are left out of the rows.
    return c.json(page(c, [...products].sort(compare).map(({ priceSetList, productDetail, ...product }) => product)))
  })
  app.get('/ivas/productPriceSet/getProductAllFee/:id', (c) => {
    const product = products.find(({ id }) => id === c.req.param('id'))
    return c.json(product ? ok(product) : refuse('该服务已下架'))
  })
  app.post('/ivas/ivasOrder/newOrder', async (c) => {
    const accountId = idOfAccount(c)
    const { remarks, price, detailList: [{ goodsNum, productPriceSetId, setPrice, startTime }] } = await c.req.json()
    const offer = products.flatMap(({ priceSetList }) => priceSetList).find(({ id }) => id === productPriceSetId)
    if (!accountId || !offer)
      return c.json(refuse(accountId ? '该套餐已下架' : '请先登录'))
    // The figures sent must agree with the offer. The total is compared as text, so a price of 50
    // taken 3 times has to arrive as the string 150.
    if (offer.feePrice !== setPrice || price !== String(setPrice * goodsNum))
      return c.json(refuse('价格已变化，请重新选择套餐'))
    // A truthy result is the reason for refusal and goes to the visitor as it is.
    const problem = placeOrder(accountId, userOf(c)!.name, productPriceSetId, goodsNum, { remarks, startTime: typeof startTime === 'string' ? startTime : undefined })
    return c.json(problem ? refuse(problem) : ok())
  })
  // The product and the chosen set stay on the stored order and are stripped from every answer
  // built on this list.
  const ownOrders = (c: Context) => serviceOrders.filter(({ accountId }) => accountId === idOfAccount(c)).map(({ product, chosen, ...order }) => order)
  app.get('/ivas/ivasOrder/getPage', c => c.json(page(c, ownOrders(c))))
  app.get('/ivas/ivasOrderDetail/getPageByOrderId/:id', (c) => {
    const records = ownOrders(c).filter(({ id }) => id === c.req.param('id'))
    return c.json(ok({ records, total: records.length }))
  })
  app.get('/ivas/ivasAccountEquity/getPage', c => c.json(page(c, serviceRights.filter(({ createAccountId }) => createAccountId === idOfAccount(c)))))
  app.put('/ivas/ivasAccountEquity/enableIvasService/:id', (c) => {
    const right = serviceRights.find(({ id, createAccountId }) => id === c.req.param('id') && createAccountId === idOfAccount(c))
    // Only status 0 can be enabled. A right that was not found gives undefined, so it is refused
    // here too, with its own message.
    if (right?.status !== 0)
      return c.json(refuse(right ? '该权益已启用' : '记录不存在'))
    enable(right)
    return c.json(ok())
  })
  app.get('/ivas/productUseRecord/getDetailPage', c => c.json(page(c, serviceUses.filter(({ createAccountId }) => createAccountId === idOfAccount(c)))))
  /** Services are used outside the application. */
  app.post('/sandbox/rights/use/:orderId', (c) => {
    const right = serviceRights.find(({ ivasOrderId }) => ivasOrderId === c.req.param('orderId'))
    // A missing right stops the expression before use is called, and a falsy result of use is
    // refused in the same way.
    return c.json(right && use(right) ? ok() : refuse('该权益不可用'))
  })

  // The advance account
  app.get('/ivas/advanceAccountInfo/getAdvanceAccountInfo/:accountId', (c) => {
    const accountId = idOfAccount(c)
    // The account in the path must be the asker's own, so another account's balance is refused.
    return c.json(accountId && accountId === c.req.param('accountId') ? ok({ balance: walletOf(accountId).balance }) : refuse('没有权限查看该账户'))
  })
  app.get('/ivas/advanceAccountRecord/getPage', c => c.json(page(c, walletOf(idOfAccount(c)).movements)))

  // Recharging and paying
  const find = (c: Context, sn?: string) => recharges.find(({ order_sn, accountId }) => order_sn === sn && accountId === idOfAccount(c))
  // The expiry is divided by 1000 and rounded down for the answer: 90500 becomes 90.
  const payable = (recharge: Recharge) => ({ order_sn: recharge.order_sn, pay_fee: yuan(recharge.fee), status: statusOf(recharge), ext: { expired_time: Math.floor(recharge.expires / 1000) } })
  app.get('/trade/rechargeRules', c => c.json(done({
    status: 1,
    custom_status: 1,
    gift_type: 'score',
    quick_amounts: [{ money: '100.00' }, { money: '500.00', gift: 20 }, { money: '1000.00', gift: 50 }, { money: '5000.00', gift: 300 }],
  })))
  app.post('/trade/recharge', async (c) => {
    const fee = fenOf((await c.req.json()).recharge_money)
    const accountId = idOfAccount(c)
    // No recharge is created unless both the amount and the account are usable.
    return c.json(fee && accountId ? done({ order_sn: addRecharge(accountId, fee).order_sn }) : fail('请输入正确的充值金额'))
  })
  app.get('/trade/order/:sn', (c) => {
    const recharge = find(c, c.req.param('sn'))
    return c.json(recharge ? done(payable(recharge)) : fail('订单不存在'))
  })
  app.get('/trade/orderLog', c => c.json(shopPage(c, recharges.filter(({ accountId }) => accountId === idOfAccount(c)).map((recharge) => {
    const [status, status_text] = rechargeStates[statusOf(recharge)]
    const { order_sn, platform_text, paid_time } = recharge
    return { order_sn, pay_fee: yuan(recharge.fee), status, status_text, platform_text, paid_time }
  }))))
  app.post('/pay/prepare', async (c) => {
    const { method, orderType, orderSN } = await c.req.json()
    const order = goodsOrders.find(({ order_sn }) => order_sn === orderSN)
    if (orderType === 'goods') {
      // A missing order gives undefined here and is refused along with paid and closed ones. Past
      // this check the order exists and is unpaid.
      if (order?.status !== 'unpaid')
        return c.json(refuse(order ? '订单已支付或已关闭' : '订单不存在'))
      const accountId = idOfAccount(c)
      // Kept as a function because it runs at different moments: handed to preparePayment for
      // provider methods, called directly for balance and offline payment.
      const settle = () => Object.assign(order, { status: 'paid', pay_mode: method })
      if (!['money', 'offline'].includes(method))
        return c.json(ok({ prepayid: preparePayment(settle).prepayId }))
      // The balance is checked before anything changes, so a refusal leaves wallet and order as
      // they were. A balance equal to the fee is enough.
      if (method === 'money' && (!accountId || walletOf(accountId).balance < order.fee))
        return c.json(refuse('账户余额不足，请先充值'))
      // Offline payment moves no money but is still marked paid below.
      if (method === 'money')
        move(accountId, '1', order.fee)
      settle()
      return c.json(ok(null))
    }
    const recharge = find(c, orderSN)
    if (!recharge || statusOf(recharge) !== 'unpaid')
      return c.json(refuse(recharge ? '订单已支付或已关闭' : '订单不存在'))
    const { prepayId } = preparePayment(() => payRecharge(recharge, methodNames[method] ?? ''))
    return c.json(ok({ prepayid: prepayId }))
  })

  // Withdrawing
  app.get('/pay/withdraw/rules', c => c.json(done({ min_amount: 10, max_amount: 50_000, max_num: 3, num_unit: 'day', charge_rate: '0.006', charge_rate_format: '0.6', auto_arrival: 0, methods: ['wechat', 'alipay', 'bank'] })))
  app.get('/pay/withdraw', c => c.json(shopPage(c, walletOf(idOfAccount(c)).withdrawals)))
  app.post('/pay/withdraw', async (c) => {
    const { money, ...account } = await c.req.json()
    const amount = fenOf(money)
    const accountId = idOfAccount(c)
    // Both bounds are allowed: 1000 stands for 10 yuan and 5,000,000 for 50,000.
    if (!accountId || !amount || amount < 1000 || amount > 5_000_000)
      return c.json(fail('提现金额不符合规则'))
    // Withdrawals are measured against the commission, not against the balance that pays for
    // orders.
    if (amount > walletOf(accountId).commission)
      return c.json(fail('可提现金额不足'))
    // The code -1 sets a missing WeChat binding apart from the ordinary failures, which carry 1.
    if (account.type === 'wechat' && !userOf(c)?.wxUnionid)
      return c.json(fail('请先绑定微信账号', -1))
    return c.json(done(withdraw(accountId, amount, account)))
  })
  app.get('/user/account', (c) => {
    const type = c.req.query('type')
    const { accounts } = walletOf(idOfAccount(c))
    // With a type the first account of that type is returned, without one the first saved, and
    // null when there is none.
    return c.json(done((type ? accounts.find(account => account.type === type) : accounts[0]) ?? null))
  })
  app.post('/user/account', async (c) => {
    const account = await c.req.json()
    const { accounts } = walletOf(idOfAccount(c))
    // Replaces the account of the same type or appends a new one. When none is found, -1 >>> 0
    // becomes 4294967295, which splice cuts down to the array's length, so the account lands at
    // the end. A plain -1 would overwrite the last account.
    accounts.splice(accounts.findIndex(({ type }) => type === account.type) >>> 0, 1, account)
    return c.json(done(account))
  })
}
