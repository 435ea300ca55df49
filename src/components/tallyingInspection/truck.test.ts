/*
 * Checks how `shipAndVoyage` fills gaps: missing, empty and "null" parts become "--", and a third
 * part is dropped.
 */
import { expect, it } from 'vitest'
import { shipAndVoyage } from './truck'

it.each([['ABC-V2', 'ABC/V2'], ['null-V01', '--/V01'], ['ABC', 'ABC/--'], ['A-B-C', 'A/B'], ['', '--/--'], [undefined, '--/--']])('reads ship and voyage: %s', (text, shown) => {
  expect(shipAndVoyage(text)).toBe(shown)
})
