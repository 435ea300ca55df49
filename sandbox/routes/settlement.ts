/*
 * Serves an account's payments, bills, invoice titles and payment recipients. Payments and bills
 * are only read here: each record names a seller and a buyer, and the account's side decides which
 * list shows it. Titles and recipients can be edited, and changes are made in the shared arrays,
 * so later requests see them. Details of a payment or bill go through own, which finds a record
 * only for its seller or buyer.
 */
import type { Context, Hono } from 'hono'
import { accountOf, collection, dayFromNow, idOf, ok, page, refuse } from '../core'
import { invoiceTitles } from '../data/partners'
import { accountPayments, advancePayments, billItems, bills, payRecords } from '../data/settlement'

/**
 * The two fields that can tie a record to an account; lists registers one route for each.
 */
type Side = 'sellerAccountId' | 'buyerAccountId'

/**
 * Makes two recipients per account, one for each paymentMeans. Account 2002 gets the ids 7820021
 * and 7820022.
 */
const recipients = ['2002', '2003', '2004', '2005', '2006'].flatMap(accountId => [
  { id: `78${accountId}1`, accountId, paymentMeans: '32', recipientName: '青螺银行鹤洲支行', recipientAccount: `6200 0000 0000 ${accountId}` },
  { id: `78${accountId}2`, accountId, paymentMeans: '71', recipientName: '结算专用', recipientAccount: `settle${accountId}@example.com` },
])
const invoiceApplications: object[] = []

export default (app: Hono) => {
  /** "up" is what the account is owed, "down" what it owes. */
  function lists(path: string, rows: Record<Side, string>[], up: string, down: string, more: object = {}) {
    // The side is fixed when the route is registered, the account is read on each request. Rows
    // are copied before billType is added, so the stored records stay unchanged, and the query's
    // billType replaces any the row has.
    const answer = (side: Side) => (c: Context) => c.json(page(c, rows.filter(row => row[side] === accountOf(c)?.accountId).map(row => ({ ...row, ...more, billType: c.req.query('billType') }))))
    app.get(`/settlement/${path}/${up}`, answer('sellerAccountId'))
    app.get(`/settlement/${path}/${down}`, answer('buyerAccountId'))
  }
  // This path is used twice, for payments and for advance payments. The differing page names keep
  // the routes apart.
  lists('accountPayment', accountPayments, 'upAccountPage', 'downAccountPage')
  lists('accountPayment', advancePayments, 'upPage', 'downPage')
  lists('payrecord', payRecords, 'upPayRecordPage', 'downPayRecordPage')
  lists('billMainInfo', bills, 'upPage', 'downPage')

  /** Who has no part in a paper must not read it. */
  const own = <Row extends Record<Side, string> & { id: string }>(c: Context, rows: Row[], id?: string) =>
    rows.find(row => row.id === id && [row.sellerAccountId, row.buyerAccountId].includes(accountOf(c)?.accountId ?? ''))
  app.get('/settlement/accountPayment/getAccountDetail', (c) => {
    const { id, buyerAccountName = '' } = c.req.query()
    // The id may belong to either kind of payment, so both lists are searched, advance payments
    // first.
    const payment = own(c, [...advancePayments, ...accountPayments], id)
    const { current = '1', size = '10' } = c.req.query()
    // The name filter works on the payment as a whole: if the buyer's name does not contain it,
    // the answer is still ok but has no items. Items are marked 'P' when the account is the buyer
    // and 'R' when it is the seller.
    const items = payment?.buyerAccountName?.includes(buyerAccountName) ? payment.items.map(item => ({ ...item, billType: payment.buyerAccountId === accountOf(c)?.accountId ? 'P' : 'R' })) : []
    // Pages count from 1: page 2 with size 10 starts at index 10. The total is taken before the
    // cut, so it covers all pages.
    const start = (Number(current) - 1) * Number(size)
    return c.json(payment ? ok({ records: items.slice(start, start + Number(size)), total: items.length }) : refuse('记录不存在'))
  })
  app.get('/settlement/billDetailInfo/getDetailInfoByBillId/:id', (c) => {
    const bill = own(c, bills, c.req.param('id'))
    // As with payments, a name that does not match gives an empty list, and only a bill that own
    // does not find is refused. Items are not cut into pages here.
    const items = bill?.buyerAccountName?.includes(c.req.query('buyerAccountName') ?? '') ? billItems(bill) : []
    return c.json(bill ? ok({ records: items, total: items.length }) : refuse('记录不存在'))
  })

  const titles = '/settlement/compInvoice'
  app.get(`${titles}/getCompInvoicePage`, c => c.json(page(c, invoiceTitles.filter(({ accountId }) => accountId === accountOf(c)?.accountId))))
  app.post(`${titles}/insertCompInvoiceOne`, async (c) => {
    // The id and accountId come after the body, so values sent by the client for them are
    // overwritten.
    invoiceTitles.unshift({ ...await c.req.json(), id: idOf(), accountId: accountOf(c)!.accountId })
    return c.json(ok())
  })
  app.put(titles, async (c) => {
    const change = await c.req.json()
    const title = invoiceTitles.find(({ id }) => id === change.id)
    // Object.assign changes the stored title and returns it; Boolean reduces that to true, so the
    // client gets no record back.
    return c.json(title ? ok(Boolean(Object.assign(title, change))) : refuse('记录不存在'))
  })
  // Hono tries routes in the order of registration, so the handlers above come before any that
  // collection adds for the same request.
  collection(app, titles, invoiceTitles)

  const accounts = '/settlement/compRecipient'
  app.get(`${accounts}/getUserCompRecipientList`, c => c.json(ok(recipients.filter(({ accountId, paymentMeans }) => accountId === accountOf(c)?.accountId && paymentMeans === c.req.query('paymentMeans')))))
  // Must stay below getUserCompRecipientList, or that name would be taken for an id and refused.
  app.get(`${accounts}/:id`, (c) => {
    const account = recipients.find(({ id }) => id === c.req.param('id'))
    return c.json(account ? ok(account) : refuse('记录不存在'))
  })
  app.post(`${accounts}/insertCompRecipientInfo`, async (c) => {
    recipients.unshift({ ...await c.req.json(), id: idOf(), accountId: accountOf(c)!.accountId })
    return c.json(ok())
  })
  app.put(`${accounts}/updateCompRecipient`, async (c) => {
    const change = await c.req.json()
    const account = recipients.find(({ id }) => id === change.id)
    return c.json(account ? ok(Boolean(Object.assign(account, change))) : refuse('记录不存在'))
  })
  app.delete(`${accounts}/deleteCompRecipient`, (c) => {
    // The value of ids is compared whole, as one id.
    const at = recipients.findIndex(({ id }) => id === c.req.query('ids'))
    // splice returns an array, which is truthy even when empty, so the data is true whenever a
    // recipient was found.
    return c.json(at < 0 ? refuse('记录不存在') : ok(Boolean(recipients.splice(at, 1))))
  })
  // The licence number is made from the id, so different ids give different numbers: id 7 gives
  // 91120116MA7.
  app.get('/admin/sysCompany/getCompanyInfoById', c => c.json(ok({ licenseNo: `91120116MA${c.req.query('id')}`, licenseAddress: '临港路 18 号' })))

  app.post('/settlement/invoiceApply', async (c) => {
    const application = await c.req.json()
    // The body comes first, so the id, account and time set here win over the client's.
    invoiceApplications.push({ ...application, id: idOf(), accountId: accountOf(c)?.accountId, createTime: dayFromNow(0) })
    return c.json(ok())
  })
}
