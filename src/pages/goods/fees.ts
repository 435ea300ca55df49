import type { PriceEntry } from '@/orlet/api/goods'
import type { Amount } from '@/orlet/helper/money'
import { moneyText, unitConversion } from '@/orlet/helper/money'

type Fee = Partial<PriceEntry['skuPriceDetailEntity']> & { unitPriceTake: Amount }

/** Fees that are open have no price yet, and are no part of the sum; neither are those in another currency. */
export function totalOf(fees: Fee[], currencyCode?: string) {
  const sums = new Map<string, number>()
  const priced = fees.filter(({ unitPriceTake }) => Number(unitPriceTake) > 0)
  for (const { unitPriceTake, currencyName = '' } of priced)
    sums.set(currencyName, (sums.get(currencyName) ?? 0) + Number(unitPriceTake))

  const texts = [...sums].map(([currency, sum]) => moneyText(sum, currency || currencyCode))
  const open = fees.length - priced.length
  return {
    text: texts.join(' + ') || `${unitConversion(currencyCode)} 面议`.trim(),
    /** What whoever reads the sum out has to know. */
    note: texts.length ? `各项单价之和，未乘数量${open ? `；不含 ${open} 项待定费用` : ''}` : '',
  }
}
