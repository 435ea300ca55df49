/*
 * Feeds texts of scanned codes to `readScanPayload` and compares the whole outcome: a page with
 * its parameters, a website or a problem. The helpers build both the codes and the outcomes
 * expected of them, so that a row shows just what sets it apart. The clock stands still, because
 * codes for taking orders are checked against the current time.
 */
import type { ScanOutcome } from './scanPayload'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { readScanPayload } from './scanPayload'

beforeEach(() => {
  // Month 5 is June. The 400 milliseconds matter: bounds are compared in whole seconds, so a code
  // expiring at 12:00:00 still holds now, while 11:59:59 is over.
  vi.useFakeTimers({ now: new Date(2025, 5, 10, 12, 0, 0, 400) })
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * The name has to be encoded, as each part is decoded after the split. Of "accountId=2002=x" the
 * first two pieces count, which leaves "2002" and drops "x".
 */
const url = `compName=${encodeURIComponent('澜汐顺达车队')}&accountId=2002=x`
const pairs = { compName: '澜汐顺达车队', accountId: '2002' }
const inner = { page: '/pages/user/invitation/innerInvitation', params: pairs }
const driver = { page: '/pages/user/invitation/driverInvitation', params: pairs }
const invalid = { problem: '无效二维码' }
const over = { problem: '二维码已过期' }
const orders = (dates: object) => JSON.stringify({ type: 'shortHaulTakeOrders', orderId: '1', ...dates })
/**
 * `rawData` is the scanned text itself, not a rebuilt object, so the expected value has to come
 * from the same `orders` call.
 */
const takeOrders = (dates: object) => ({ page: '/pages/shortHaul/takeOrders', params: { rawData: orders(dates) } })
/**
 * `page` is unknown so that a row can pass a number; `more` adds a code or parameters to the
 * payload.
 */
const redirect = (page: unknown, more = {}) => JSON.stringify({ type: 'redirect', page, ...more })

// Rows with both a code and a type pin down the order of the checks: "redirect" wins over
// "kestrova", which wins over "shortHaulTakeOrders". The 64-bit id is written as raw JSON, since a
// JavaScript number would round it before the text was made, and it has to come out as a string.
it.each<[string, string, ScanOutcome]>([
  ['nothing', '', invalid],
  ['company invitation', JSON.stringify({ code: 'kestrova', url }), inner],
  ['company invitation before take-order', JSON.stringify({ code: 'kestrova', type: 'shortHaulTakeOrders', url }), inner],
  ['driver invitation', JSON.stringify({ code: 'kestrovaDriver', url }), driver],
  ['redirect before either invitation', redirect('/pages/index/app', { code: 'kestrova' }), { page: '/pages/index/app', params: undefined }],
  ['redirect with 64-bit id', '{"type":"redirect","page":"/pages/goods/index","params":{"id":1893745520118046721}}', { page: '/pages/goods/index', params: { id: '1893745520118046721' } }],
  ['redirect to an unknown page', redirect('/pages/none'), invalid],
  ['redirect to an action', redirect('action:showShareModal'), invalid],
  ['redirect to no text', redirect(7), invalid],
  ['redirect to a web page', redirect('https://port.example/a'), { website: 'https://port.example/a' }],
  ['redirect to the web view', redirect('/pages/public/webview', { params: { url: 'https%3A%2F%2Fport.example%2Fa', title: '登录' } }), { website: 'https://port.example/a' }],
  ['redirect to the web view, in one', redirect('/pages/public/webview?title=登录&url=https://port.example/a'), { website: 'https://port.example/a' }],
  ['redirect to a script in the web view', redirect('/pages/public/webview', { params: { url: 'javascript:alert(1)' } }), invalid],
  ['invitation without data', JSON.stringify({ code: 'kestrova' }), invalid],
  ['invitation in bad encoding', JSON.stringify({ code: 'kestrovaDriver', url: 'compName=%E6%B' }), invalid],
  ['take-order without dates', orders({}), takeOrders({})],
  ['take-order in its last second', orders({ expiringDate: '2025-06-10 12:00:00' }), takeOrders({ expiringDate: '2025-06-10 12:00:00' })],
  ['take-order a second late', orders({ expiringDate: '2025-06-10 11:59:59' }), over],
  ['take-order too early', orders({ effectiveDate: '2025-06-10 12:00:01' }), over],
  ['take-order with unreadable dates', orders({ effectiveDate: '?', expiringDate: '?' }), takeOrders({ effectiveDate: '?', expiringDate: '?' })],
  ['plain link', '/pages/goods/index?id=123', { page: '/pages/goods/index', params: { id: '123' } }],
  ['plain link to an unknown page', '/pages/none?id=123', invalid],
  ['web address', 'https://example.com/a?b=1&c=2', { website: 'https://example.com/a?b=1&c=2' }],
  ['script', 'javascript:alert(1)', invalid],
  ['broken JSON', '{"type":"redirect"', invalid],
  ['other JSON', '[1]', invalid],
])('reads a code: %s', (_, text, outcome) => {
  // `toEqual` takes `params: undefined` and a missing `params` as equal, so a redirect without
  // parameters may return either.
  expect(readScanPayload(text)).toEqual(outcome)
})
