/*
 * Checks what the endpoint functions put on the wire and what they make of the reply, with `fetch`
 * replaced by a stub that records each request in `sent`. Calls go through the real API modules,
 * so a changed path or argument order there shows up here. The cases cover path filling, queries,
 * bodies, empty replies, refusals before sending, and calls to another server.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { settings } from '../config/settings'
import { storage } from '../platform/storage'
import { editAddress } from './address'
import auth from './auth'
import bill from './bill'
import comment from './comment'
import * as customers from './customerManager'
import { GET } from './endpoint'
import goods from './goods'
import * as helpcenter from './helpcenter'
import * as oa from './oa'
import { isOk, session } from './request'
import * as userCalls from './user'

/**
 * Reset before each test, so that `lastCall` and `not.toHaveBeenCalled` speak of the running test
 * alone.
 */
const sent = vi.fn()
const realFetch = globalThis.fetch

beforeEach(() => {
  sent.mockReset()
  // Strips the gateway's address so that expectations can name bare paths; an address on another
  // server stays whole. Each request is answered with success and `null` data.
  globalThis.fetch = async (url, { method, headers, body } = {}) => {
    sent({ url: String(url).replace(settings.gateway, ''), method, headers, body })
    return Response.json({ code: 0, data: null })
  }
})

afterEach(() => {
  globalThis.fetch = realFetch
})

// A row holds a title, the call, the expected method and address, and the expected body. Without a
// fourth entry the test demands that no body was sent. In the first row "/", "?" and "=" are
// escaped, so the whole argument stays one path segment.
it.each<[string, () => Promise<unknown>, string, string?]>([
  ['a path argument cannot leave its place', () => userCalls.switchAccount('7/../8?a=b'), 'GET /admin/auth/switchAccount/7%2F..%2F8%3Fa%3Db'],
  ['the id in the path\'s own query', () => goods.detail('1&siteId=2'), 'POST /sku/skuMain/getSkuIdDetail?skuId=1%26siteId%3D2'],
  ['two of them', () => oa.queryTask('t1', 2), 'GET /task/task/queryTask?taskId=t1&view=2'],
  ['the caller\'s query, in the path as well', () => bill.getDetailInfoByBillId({ id: 12, current: 1 }), 'GET /settlement/billDetailInfo/getDetailInfoByBillId/12?id=12&current=1'],
  ['arguments by name, absent ones left out', () => userCalls.getUserQualifyStatus(), 'GET /admin/sysQualifyApply/userExistQualifyApply'],
  ['two arguments by name', () => customers.getCustomerManageList('9', 'PROVIDER'), 'GET /settlement/customerManage/list?accountId=9&type=PROVIDER'],
  ['no query at all', () => goods.recommendGoodsList(), 'GET /sku/skuMain/public/page'],
  ['a POST whose record is a query', () => helpcenter.userAddQustion({ question: '几点开港?' }), `POST /chat/questionsAndAnswers/question?question=${encodeURIComponent('几点开港?')}`],
  ['a list as the body', () => userCalls.deleteBill(['5']), 'DELETE /settlement/compInvoice', '["5"]'],
  ['a list inside the body', () => comment.deleteRevs({ commentId: ['5'] }), 'PUT /comment/tradeComment/delete', '{"commentId":["5"]}'],
  ['id in the path, record in the body', () => editAddress('3', { name: '王海' }), 'PUT /order/contactAddressLibrary/change/3', '{"name":"王海"}'],
])('sends %s', async (_, call, line, body) => {
  await call()
  const [{ method, url, body: content }] = sent.mock.lastCall!
  expect(`${method} ${url}`).toBe(line)
  expect(content).toBe(body)
})

// The stub sends `null`, which `listOf` turns into an empty array and `pageOf` into a page with no
// records and a total of 0.
it('brings an empty list where the gateway sends none', async () => {
  expect(await goods.getGoodsType()).toEqual({ code: 0, data: [] })
  expect(await goods.recommendGoodsList()).toEqual({ code: 0, data: { records: [], total: 0 } })
})

// All three values become an empty text in `fillPath`, which then yields nothing, and the endpoint
// replies with code -1 before it reaches the gateway call.
it.each([undefined, null, ''])('is refused without sending when the path lacks its argument (%s)', async (id) => {
  expect(isOk(await userCalls.switchAccount(id as never))).toBe(false)
  expect(sent).not.toHaveBeenCalled()
})

// The "&" and "=" inside the passwords must arrive as %26 and %3D, or they would split the form
// into wrong fields.
it('sends passwords as the fields of a form, out of the address', async () => {
  await userCalls.setUserPassword('New&1', 'Old=1')
  expect(sent).toHaveBeenCalledWith(expect.objectContaining({
    url: '/admin/sysUserConfig/setUserPassword',
    headers: expect.objectContaining({ 'Content-Type': 'application/x-www-form-urlencoded' }),
    body: 'password=New%261&oldPassword=Old%3D1',
  }))
})

it('sends a visitor to the sign-in when the endpoint needs a user', async () => {
  const openLogin = vi.spyOn(session, 'openLogin')
  expect(isOk(await GET('/private', { auth: true })())).toBe(false)
  expect(openLogin).toHaveBeenCalled()
  expect(sent).not.toHaveBeenCalled()
})

it('speaks to another server without the sign-in token', async () => {
  // A token has to be stored first; otherwise the missing header below would prove nothing.
  storage.set('token', 'Bearer secret')
  await auth.getFaceId('u1', 'order 1', '王海', 'id-number', 'signature', 'nonce')
  const [{ url, headers, body }] = sent.mock.lastCall!
  expect(url).toBe(`${settings.face.service}/server/getfaceid?orderNo=order%201`)
  expect(headers).not.toHaveProperty('Authorization')
  expect(JSON.parse(body)).toMatchObject({ orderNo: 'order 1', name: '王海', idNo: 'id-number', version: '1.0.0' })
})
