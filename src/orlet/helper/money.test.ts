/*
 * Pins down how amounts are converted, grouped and worded, mostly by mapping a list of inputs to a
 * list of texts. Odd inputs stand beside plain ones, since amounts come as numbers, as texts or
 * not at all.
 */
import { expect, it, vi } from 'vitest'
import { checkPrecision } from './digit'
import { fenToYuan, moneyText, priceText, roundDownToNearestTen, unitConversion, verifyNumberComma, yuanText } from './money'
import { yuanToFen } from './yuanToFen'

it('turns fen into yuan', () => {
  // Text behind the number is ignored: '12.5元' is 12.5 fen, and 0.125 yuan is written 0.13.
  expect(([undefined, null, 123456, '5', '-150', '12.5元', 12.5, 'abc'] as const).map(amount => fenToYuan(amount)))
    .toEqual(['0.00', '0.00', '1234.56', '0.05', '-1.50', '0.13', '0.13', '0.00'])
  expect(fenToYuan(1250, true)).toBe(12.5)
  expect(fenToYuan(undefined, true)).toBe('0.00')
})

// A leading point is dropped before the text is split, so '.5.678' becomes 5.678 and then 5.67.
it.each([
  ['1234567.891', '1,234,567.89'],
  [' 12,345.6 ', '12,345.6'],
  ['-1234', '1,234'],
  ['00', '0'],
  ['1.2.3', '1.23'],
  ['12.', '12.'],
  ['.5', '5'],
  ['.5.678', '5.67'],
  ['0012', '0,012'],
  ['999', '999'],
  ['', ''],
])('groups %j as %j', (text, grouped) => {
  expect(verifyNumberComma(text)).toBe(grouped)
})

it('turns yuan into fen exactly', () => {
  // In binary floats 0.07 * 100 is slightly more than 7. Only undefined gives the number 0, the
  // others give texts.
  expect(([undefined, '19.99', '', 'abc', 12.345, 0.07] as const).map(amount => yuanToFen(amount)))
    .toEqual([0, '1999', '0', '0', '1234.5', '7'])
  expect(yuanToFen(19.99, true)).toBe(1999)
})

it('rounds counts down to tens', () => {
  // Rounding goes towards minus infinity, hence -10 for -5.
  expect([57, '123', 9, '', -5].map(roundDownToNearestTen)).toEqual(['50', '120', '0', '0', '-10'])
})

it('writes prices', () => {
  expect(['CNY', 'USD', 'cny', undefined, '人民币（元）'].map(unitConversion)).toEqual(['￥', '$', '', '', '￥'])
  expect(priceText(123450, 'CNY')).toBe('￥\xA01,234.50')
  expect(priceText('123450', 'EUR')).toBe('1,234.50')
  expect(priceText('-1', 'CNY')).toBe('以实际承运为准')
  expect(priceText(0, 'CNY')).toBe('面议')
})

it('writes booked amounts, also what was given back', () => {
  expect([moneyText(123450), moneyText(-2000), moneyText(0, '美元'), moneyText('1860050', '欧元')]).toEqual(['￥\xA01,234.50', '-￥\xA020.00', '$\xA00.00', '18,600.50\xA0欧元'])
  expect(['19.99', 1000, undefined].map(yuanText)).toEqual(['￥\xA019.99', '￥\xA01,000.00', '￥\xA00.00'])
})

it('warns of numbers beyond the exact range only', () => {
  // Muted and recorded. The limit itself, 2 ** 53 - 1, must still pass silently.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  checkPrecision(2 ** 53 - 1)
  checkPrecision(1 - 2 ** 53)
  expect(warn).not.toHaveBeenCalled()
  checkPrecision(2 ** 53)
  expect(warn).toHaveBeenCalledWith('9007199254740992 超出了精度限制，结果可能不正确')
})
