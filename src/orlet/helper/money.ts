/** Amounts travel in fen (1 yuan = 100 fen), as numbers or as decimal texts. */
export type Amount = number | string | null

/** "12.50" for 1250; with `asNumber` 12.5, except that no amount is always "0.00". */
export function fenToYuan(amount?: Amount): string
export function fenToYuan(amount: Amount | undefined, asNumber: true): number | string
export function fenToYuan(amount?: Amount, asNumber = false) {
  if (amount === undefined)
    return '0.00'
  const yuan = ((Number.parseFloat(String(amount)) || 0) / 100).toFixed(2)
  return asNumber ? Number(yuan) : yuan
}

/** Cleans an amount as it was typed or computed, and groups its whole part by thousands. */
export function verifyNumberComma(text: string) {
  const digits = text.replace(/[^\d.]/g, '')
  const [whole = '', ...decimals] = (digits === '00' ? '0' : digits.replace(/^\./, '')).split('.')
  const grouped = whole.replace(/\B(?=(?:\d{3})+$)/g, ',')
  if (!decimals.length)
    return grouped
  const decimal = decimals.join('')
  return `${grouped}.${whole ? decimal.slice(0, 2) : decimal}`
}

/** The price of goods without its sign: "1,234.50". What has none is agreed on. */
export const goodsAmount = (fen?: Amount) => Number(fen) > 0 ? verifyNumberComma(fenToYuan(fen)) : '面议'

const signs: Record<string, string> = { CNY: '￥', USD: '$', 人民币: '￥', 美元: '$' }

/** The sign of a currency, which goes by its code or its name; nothing for one that has none here. */
export function unitConversion(currency?: string | null) {
  return Object.entries(signs).find(([name]) => currency?.startsWith(name))?.[1] ?? ''
}

/** The space holds sign and amount together on one line. */
const withSign = (yuan: string, currency?: string | null) => `${unitConversion(currency)}\xA0${verifyNumberComma(yuan)}`.trim()

/** For counts of sales, which are shown in tens. */
export function roundDownToNearestTen(count: number | string) {
  return String(Math.floor((Number(count) || 0) / 10) * 10)
}

/** A price as most screens show it: "￥ 1,234.50", or the words that stand for -1 and 0. */
export function priceText(fen?: Amount, currencyCode?: string | null) {
  const amount = Number(fen ?? 0)
  if (amount === -1)
    return '以实际承运为准'
  if (amount === 0)
    return '面议'
  return withSign(fenToYuan(fen), currencyCode)
}

/** An amount that is due or was booked: "￥ 1,234.50", "-￥ 20.00", "18.00 欧元". Yuan unless a currency is named. */
export function moneyText(fen?: Amount, currency: string | null = 'CNY') {
  const yuan = fenToYuan(fen)
  const name = currency && !unitConversion(currency) ? `\xA0${currency}` : ''
  return `${yuan.startsWith('-') ? '-' : ''}${withSign(yuan, currency)}${name}`
}

/** The same for the shop, which counts in yuan. */
export const yuanText = (yuan?: Amount) => moneyText(Number(yuan ?? 0) * 100)
