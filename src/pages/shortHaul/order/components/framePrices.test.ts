/*
 * Checks which container size is reported as unpaid, and how typed prices become the body that is
 * sent.
 */
import { expect, it } from 'vitest'
import { pricesBody, unpaidSize } from './framePrices'

const levels = ['A', 'B']

it.each([
  [{ smallTake: '500', bigTake: '900' }, '20*1'],
  [{ 'smallTake': '500', 'smallPay B': '0' }, '20*1'],
  [{ 'smallTake': '500', 'smallPay B': '420.5', 'bigTake': '900' }, '40*1'],
  [{ 'smallTake': '0', 'bigPay A': '300' }, undefined],
])('lets nobody carry for nothing: %j', (prices, name) => {
  expect(unpaidSize(prices, levels)?.name).toBe(name)
})

it('sends prices as they were typed, and nothing for what was left empty', () => {
  // A zero counts differently on each side: as a take it becomes null like an empty field, while
  // "0" typed for a fleet level is kept as a price of 0.
  expect(pricesBody({ 'smallTake': '500.5', 'bigTake': '0', 'smallPay A': '0', 'smallPay B': '420', 'doubleSmallPay A': '' }, levels)).toEqual({
    smallTake: 500.5,
    doubleSmallTake: null,
    bigTake: null,
    smallPay: '[{"fleetLevel":"A","price":0},{"fleetLevel":"B","price":420}]',
    doubleSmallPay: null,
    bigPay: null,
  })
})
