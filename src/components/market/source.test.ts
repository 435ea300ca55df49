/*
 * Follows a cargo source in both directions between form and gateway: a sub-order becomes form
 * values and then a request body, and a listed source becomes editable values and then a body
 * again. Prices stand in yuan in the form and travel in fen, so both cases watch that conversion.
 */
import type { TransportOrder } from '@/orlet/api/order'
import { expect, it } from 'vitest'
import { sources } from '../../../sandbox/data/market'
import { changeBody, changesOf, sourceBody, sourceOfOrder } from './source'

it('puts the cargo of the given sub-order on the market, not that of its order', () => {
  const order = {
    orderId: '88',
    orderTransportId: 'parent',
    businessType: 'R',
    cargoType: 'S',
    startAreaName: '天津市',
    startCode: '501',
    orderTransportCargoVO: { id: 'c1', goodName: '豆粕', totalWeight: 96, planTrip: 4 },
  } as unknown as TransportOrder
  const values = { ...sourceOfOrder(order, 'sub-7'), totalPrice: '1.25' }
  const { cblDemandCftBaseDTO: source, ...body } = sourceBody(values)
  // The second argument replaces 'parent', businessType 'R' selects capacityType 2, and 1.25 yuan
  // leaves as '125' fen.
  expect(source).toMatchObject({ orderId: '88', orderTransportId: 'sub-7', capacityType: 2, cargoType: 'S', startCode: '501', endCode: '', totalPrice: '125' })
  // The cargo carries no ctnNum, so the default 0 of a sub-order's source shows through.
  expect(body).toMatchObject({ orderCargoId: 'c1', cblDemandCftCargoBaseDTO: { goodName: '豆粕', totalWeight: 96, ctnNum: 0, planTrip: 4 } })
  // Building the body must leave the form's own values in yuan.
  expect(values.totalPrice).toBe('1.25')
})

it('sends back unchanged what was not changed', () => {
  const source = { ...sources[0], totalPrice: '150', transportType: 2, cftType: 1, loadingTimeStart: '2026-01-05 10:00:00' } as unknown as Parameters<typeof changesOf>[0]
  const changes = changesOf(source)
  expect(changes.totalPrice).toBe('1.50')
  expect(changeBody(changes)).toMatchObject({
    id: source.id,
    transportType: 2,
    cftType: 1,
    totalPrice: '150',
    loadingTimeStart: '2026-01-05 10:00:00',
    loadingTimeStartDate: '2026-01-05',
    loadingTimeStartTime: '10:00',
    planTrip: '',
  })
})
