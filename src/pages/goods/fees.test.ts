/*
 * Checks the text and the note that totalOf makes from lists of fees, with USD as the currency to
 * fall back on.
 */
import { expect, it } from 'vitest'
import { totalOf } from './fees'

/**
 * Prices are in hundredths, so 1000 and '2500' add up to 35.00.
 */
const fee = (unitPriceTake: number | string, currencyName?: string) => ({ unitPriceTake, currencyName })

it.each([
  ['adds what has a price', [fee(1000, '人民币'), fee('2500', '人民币'), fee(0, '人民币')], '￥\xA035.00', 1],
  ['keeps currencies apart', [fee(185000, '人民币（元）'), fee(3500, '美元'), fee(-1, '人民币（元）')], '￥\xA01,850.00 + $\xA035.00', 1],
  ['names a currency without a sign', [fee(120000, '日元')], '1,200.00\xA0日元', 0],
  ['takes the currency of the goods where fees name none', [fee(30000), fee(5000)], '$\xA0350.00', 0],
  ['has no sum of open prices', [fee(-1, '人民币'), fee(0, '人民币')], '$ 面议', 0],
  ['has no sum of nothing', [], '$ 面议', 0],
])('%s', (_, fees, text, open) => {
  const total = totalOf(fees, 'USD')
  expect(total.text).toBe(text)
  // Without a sum the note is empty, so two open prices still expect 0 here.
  expect(total.note.includes(`不含 ${open} 项`)).toBe(open > 0)
})
