/*
 * Checks how declaration values are read for display and what is cleared before a form is sent.
 */
import type { ShipDeclarationForm } from '@/orlet/api/innerShipApply'
import { expect, it } from 'vitest'
import { cleaned, reviewState, shipKind, wholeTonnes } from './declaration'

// Only 1 and the two words decide; anything else, even an unknown 7, counts as still under review.
it.each([
  [0, '审核中'],
  ['0', '审核中'],
  ['', '审核中'],
  [undefined, '审核中'],
  [7, '审核中'],
  [1, '已拒绝'],
  ['已拒绝', '已拒绝'],
  ['已通过', '已通过'],
])('reads the state %j as %s', (status, shown) => {
  expect(reviewState(status).status).toBe(shown)
})

it('knows the kinds of ships, and which ones it does not know', () => {
  // Null must not become "散装船", though `Number(null)` is 0: it is turned into -1 first.
  expect([0, 1, '1', 2, null, undefined].map(shipKind)).toEqual(['散装船', '集装箱船', '集装箱船', '未知', '未知', '未知'])
})

// "012.5" loses its decimals, then its leading zero, and gives "12".
it.each([['012.5', '12'], ['00', ''], ['0', ''], ['7t', '7'], ['1800', '1800']])('takes %s tonnes for "%s"', (typed, kept) => {
  expect(wholeTonnes(typed)).toBe(kept)
})

it('sends nothing that belongs to the other choice', () => {
  // Both cargo ends are filled in, so each choice has something to clear.
  const form = { workType: 1, whereabouts: '上游', wherefrom: '下游', isUseElectricity: 0, electricityTime: '2026-08-03 10:00:00' } as ShipDeclarationForm
  expect(cleaned(form)).toMatchObject({ whereabouts: '', wherefrom: '下游', electricityTime: '' })
  expect(cleaned({ ...form, workType: 0, isUseElectricity: 1 })).toMatchObject({ whereabouts: '上游', wherefrom: '', electricityTime: '2026-08-03 10:00:00' })
})
