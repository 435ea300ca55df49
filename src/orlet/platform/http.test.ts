/*
 * Checks the path that a POST takes through the phone's client, with the device and that client
 * mocked: how the request is handed over and how the answer is read.
 */
import { expect, it, vi } from 'vitest'
import { http } from './http'

const { request } = vi.hoisted(() => ({ request: vi.fn() }))
vi.mock('./device', () => ({ isPhone: true }))
vi.mock('@capacitor/core', () => ({ CapacitorHttp: { request } }))

// The long id exceeds 2^53, beyond which numbers lose exactness, so it is expected as text; the
// small one stays a number.
it.each([
  ['as text', '{"code":0,"data":1871000000000000001}', '1871000000000000001'],
  ['read already', { code: 0, data: 5 }, 5],
])('takes from the phone an answer that comes %s', async (_, data, id) => {
  request.mockResolvedValue({ status: 200, headers: { Authorization: 'Bearer b' }, data })
  const answer = await http({ url: 'https://gateway.example/x', method: 'POST', headers: { Platform: 'MALL' }, body: { a: 1 } })
  expect(answer.body).toEqual({ code: 0, data: id })
  expect(answer.headers.get('authorization')).toBe('Bearer b')
  expect(request).toHaveBeenLastCalledWith(expect.objectContaining({
    headers: { 'Platform': 'MALL', 'Content-Type': 'application/json' },
    data: '{"a":1}',
    responseType: 'document',
  }))
})
