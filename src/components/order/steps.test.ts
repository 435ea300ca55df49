/*
 * Checks which button texts each profile offers in a given order state. A table key such as '3 1'
 * holds the status and the quote state; `order` turns it into an order, and `textsOf` passes that
 * through `stepsOf`. The lists are compared in sequence, so they also fix the order in which
 * `steps` declares its entries. The type of the table demands a row for each profile, so a new
 * profile fails to compile until its states are listed.
 */
import type { Order } from './order'
import { expect, it } from 'vitest'
import { profiles } from './profiles'
import { stepsOf } from './steps'

/** The button at the foot of the screen first, then the menu. */
const shared = ['附件上传', '关联合同', '申请平台介入']
const running = ['运输日志', ...shared]
const serving = ['服务日志', ...shared]

/** Each state as status and quote state. */
const table: Record<keyof typeof profiles, Record<string, string[]>> = {
  buyer: { '1 2': [], '1 0': ['报价确认'], '1 1': [], '2 1': running, '3 1': running, '4 1': running, '5 1': running, '7 0': [] },
  buyerSeenBySeller: { '1 0': [], '2 1': running, '7 1': [] },
  seller: { '1 2': [], '1 0': [], '1 1': ['接单'], '2 1': running, '3 1': ['确认收货', ...running], '4 1': ['订单完结', ...running], '5 1': running, '7 1': [] },
  serviceBuyer: { '1 0': ['报价确认'], '1 1': [], '2 1': serving, '5 1': serving, '7 0': [] },
  serviceSeenBySeller: { '1 0': [], '2 1': serving },
  serviceSeller: { '1 0': [], '1 1': ['接单'], '2 1': ['开始服务', ...serving], '3 1': ['服务结束', ...serving], '4 1': ['服务完结', ...serving], '5 1': serving, '7 1': [] },
  part: { '1 1': [], '2 0': ['云配货', '运输日志', '附件上传'], '3 1': ['云配货', '运输日志', '附件上传'], '4 1': ['运输日志', '附件上传'], '7 1': [] },
  shipper: { '1 0': ['报价确认', '取消'], '1 1': ['取消'], '2 1': running, '7 0': [] },
  carrier: { '1 0': [], '1 1': ['接单'], '2 1': ['指派'], '3 1': ['指派'], '4 1': [] },
  carrierSeenByShipper: { '1 1': [], '2 1': [] },
}

/**
 * `more` is spread last and so overrides the defaults: '2 1' with businessType 'W' is an accepted
 * order that goes by ship.
 */
function order(state: string, more: Partial<Order> = {}): Order {
  const [status, confirmStatus] = state.split(' ').map(Number) as [number, number]
  return { orderId: '1', status, confirmStatus, platformIntervene: 0, platformDealStatus: 0, businessType: 'L', ...more }
}
const textsOf = (name: keyof typeof profiles, of: Order, unassigned = 0) => stepsOf(profiles[name], of, unassigned).map(({ text }) => text)

// All profiles get 8 unassigned, but only `assign` reads the number.
it.each(Object.entries(table))('offers %s what the state allows, the most pressing first', (name, states) => {
  for (const [state, texts] of Object.entries(states))
    expect(textsOf(name as keyof typeof profiles, order(state), 8), state).toEqual(texts)
})

it('offers one way with an intervention, and none once the platform has dealt with it', () => {
  expect(textsOf('buyer', order('3 1', { platformIntervene: 1 }))).toEqual(['运输日志', '附件上传', '关联合同', '取消平台介入'])
  // Here `intervene` fails on platformIntervene 1 and `withdraw` on platformDealStatus 1, so
  // neither shows.
  expect(textsOf('seller', order('2 1', { platformIntervene: 1, platformDealStatus: 1 }))).toEqual(['运输日志', '附件上传', '关联合同'])
})

it('offers what only some orders need', () => {
  expect(textsOf('part', order('2 1', { businessType: 'W' }))).not.toContain('云配货')
  // `unassigned` falls back to 0, which hides 指派; the same state with 8 offers it in the table.
  expect(textsOf('carrier', order('2 1'))).toEqual([])
})
