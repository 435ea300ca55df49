/*
 * Checks what the port services hand their callers once a raw answer has been read, and which
 * address a call goes to. A test queues one body through `answerWith`, calls a service and
 * compares the settled reply. The replaced `fetch` is global, so it is put back after every test.
 */
import { afterEach, expect, it, vi } from 'vitest'
import * as portService from '.'
import { isOk } from '../request'

const realFetch = globalThis.fetch
const fetched = vi.fn<typeof fetch>()

function answerWith(body: unknown) {
  fetched.mockResolvedValueOnce(Response.json(body))
  globalThis.fetch = fetched
}

afterEach(() => {
  globalThis.fetch = realFetch
})

/**
 * `billno` has nineteen digits, more than a JavaScript number holds exactly, so the expected
 * result has it as text.
 */
const contract = '{"contractno":"WT1","billno":1234567890123456789}'

it.each<[string, () => Promise<unknown>, unknown, unknown]>([
  ['a list', () => portService.unitTurningQuery('1'), '[{"unitNo":"TGHU1234567"}]', [{ unitNo: 'TGHU1234567' }]],
  ['no list', () => portService.unitTurningQuery('1'), 'null', []],
  ['a contract inside the data, its long number kept', () => portService.queryContractInfo({ entrustNo: 'WT1', zyplace: 'C_DONGH' }), { data: contract }, { contractno: 'WT1', billno: '1234567890123456789' }],
  ['no booking', () => portService.getCabinOrderInfo({ zyplace: 'C_DONGH', ctnNo1: 'TGHU1234567' }), '', null],
  ['payment parameters, text in text', () => portService.orderPay({} as never), JSON.stringify({ payData: '{"appId":"wx1","Lines":[{"Sum":1}]}' }), { appid: 'wx1', lines: [{ sum: 1 }] }],
])('reads %s', async (_, call, data, result) => {
  answerWith({ code: 0, data })
  expect(await call()).toMatchObject({ code: 0, data: result })
})

it('leaves refusals as they come', async () => {
  answerWith({ code: 5, msg: '码头系统维护', data: null })
  expect(await portService.orderPay({} as never)).toMatchObject({ code: 5, msg: '码头系统维护' })
})

// The body is an array without an envelope; `isOk` finds `code` 0 only if the service has added
// one.
it('gives the bare list of partners back as a success', async () => {
  answerWith([{ partnerAccountName: '澜汐顺达车队' }])
  const reply = await portService.getPartnerFleet()
  expect(isOk(reply) && reply.data[0]?.partnerAccountName).toBe('澜汐顺达车队')
})

it.each([
  [portService.getReleaseSpecial, 'special/release/7'],
  [portService.getConfirmOther, 'other/confirm/7'],
  [portService.delAppointOther, 'other/7'],
])('keeps special and other cargo apart', async (call, path) => {
  answerWith({ code: 0 })
  await call('7')
  // Earlier tests used the same mock, so only its last call counts here.
  expect(fetched.mock.lastCall![0]).toMatch(new RegExp(`/harbor/appoint/${path}$`))
})
