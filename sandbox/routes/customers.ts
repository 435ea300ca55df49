/*
 * Keeps the customers that trading accounts share: an account sees those where it is buyer or
 * seller, and new ones go to the front of the array.
 */
import type { Hono } from 'hono'
import type { Customer } from '../data/customers'
import { accountOf, collection, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { customers } from '../data/customers'

export default (app: Hono) => {
  const path = '/settlement/customerManage'
  app.get(`${path}/page`, (c) => {
    const account = accountOf(c)?.accountId
    return c.json(page(c, customers.filter(one => [one.buyerAccountId, one.sellerAccountId].includes(account ?? ''))))
  })
  app.post(path, async (c) => {
    const customer: Customer = await c.req.json()
    // The licence must be unique among all customers, not only those the caller can see.
    if (customers.some(({ license }) => license === customer.license))
      return c.json(refuse('该营业执照的客户已存在'))
    customers.unshift({ ...customer, id: idOf(), createType: 0, createUserName: userOf(c)?.name ?? '', createTime: dayFromNow(0) })
    return c.json(ok())
  })
  // Hono tries routes in the order they were added, so the handlers above win on a shared path.
  collection(app, path, customers)
}
