/*
 * Checks `taxText`: one sign per rate, -1 as exempt, blanks left blank.
 */
import { expect, it } from 'vitest'
import { taxText } from './words'

it('tells a tax rate, with its sign or without', () => {
  expect(['9', 6, '3%', 0, '-1', '', undefined].map(taxText)).toEqual(['9%', '6%', '3%', '0%', '免税', '', ''])
})
