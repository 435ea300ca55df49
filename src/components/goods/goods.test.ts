/*
 * Checks the texts and rows that the goods helpers derive from raw fields, by calling them
 * directly with nothing mounted.
 */
import { expect, it } from 'vitest'
import { goodsPrice, parametersOf, saleStatus, salesText } from './goods'

it('tells the lowest price, or that it is to be negotiated', () => {
  // Prices are in hundredths: '12345' reads 123.45. EUR yields no sign here, and the gap before
  // the amount goes with it.
  const texts = ([['12345', 'CNY'], [123456789, 'USD'], [5, 'EUR'], [0, 'CNY'], ['0', 'CNY'], [-1, 'CNY'], [undefined, undefined]] as const)
    .map(([showPrice, showPriceCurrencyCode]) => goodsPrice({ showPrice, showPriceCurrencyCode }))
  expect(texts).toEqual(['￥ 123.45起', '$ 1,234,567.89起', '0.05起', '￥ 面议', '￥ 面议', '￥ 面议', '面议'])
})

it('tells sales in tens', () => {
  expect([undefined, 9, 49, 50, 12345].map(salesVolume => salesText({ salesVolume }))).toEqual(['0', '0', '40', '50+', '12,340+'])
})

it('knows whether a goods is on sale', () => {
  // Months count from 0, so this is noon on 10 May 2026, passed in to keep the clock out of the
  // results.
  const now = new Date(2026, 4, 10, 12).getTime()
  const status = (effectiveDate?: string, expiringDate?: string) => saleStatus({ effectiveDate, expiringDate }, now)
  expect(status('2026-05-11 00:00:00', '2026-05-01 00:00:00')).toBe('未开售')
  expect(status('2026-05-01 00:00:00', '2026-05-10 11:59:59')).toBe('已过期')
  // 1.5 days are left, rounded up to 2.
  expect(status('2026-05-01 00:00:00', '2026-05-12 00:00:00')).toBe('剩余2 天')
  expect(status('2026-05-01 00:00:00', '2026-05-10 12:10:00')).toBe('剩余1 天')
  expect(status()).toBe('')
})

it.each([undefined, '', '[]', '{"key":"时效"}', '{', 'null'])('has no parameters in %j', attributeList => expect(parametersOf({ attributeList })).toEqual([]))
