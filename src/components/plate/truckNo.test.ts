/*
 * Fixes where a shown plate gets its dot, which texts stay untouched, and that a missing plate
 * leaves the place blank.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import TruckNo from './truckNo.vue'

it.each([
  ['津C12345', '津C·12345'],
  ['澜汐A1234', '澜汐·A1234'],
  ['津C1234挂', '津C1234挂'],
  ['津c12345', '津c12345'],
  ['A12345', 'A12345'],
  [undefined, ''],
])('writes the plate %s as %s', (vehicle, text) => {
  expect(mount(TruckNo, { props: { vehicle } }).text()).toBe(text)
})
