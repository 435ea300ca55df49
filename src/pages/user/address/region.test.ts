/*
 * Checks that a region takes in the addresses below it, from the whole country down to one
 * district.
 */
import { expect, it } from 'vitest'
import { isWithin } from './region'

const cn = (areaCode: string) => ({ countryCode: 'CN', areaCode })
const codes = ['130102', '130108', '139900', '310115', '']

// Zeros at the end are dropped before comparing: 130000 becomes 13 and also takes 139900, while
// 130100 becomes 1301 and does not.
it.each([
  ['province', cn('130000'), ['130102', '130108', '139900']],
  ['city', cn('130100'), ['130102', '130108']],
  ['district', cn('130102'), ['130102']],
  ['whole country', cn(''), codes],
])('takes what lies in the same %s', (_, region, fitting) => {
  expect(codes.filter(code => isWithin(region, cn(code)))).toEqual(fitting)
  expect(isWithin(region, { countryCode: 'KR', areaCode: region.areaCode })).toBe(false)
})

it('asks no area of addresses abroad', () => {
  expect(isWithin({ countryCode: 'KR', areaCode: 'KR01' }, { countryCode: 'KR', areaCode: '' })).toBe(true)
})
