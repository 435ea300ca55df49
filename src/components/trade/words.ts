import type { Amount } from '@/orlet/helper/money'
import { moneyText, priceText } from '@/orlet/helper/money'

export const transportModes: Record<string, string> = { L: '公路运输', T: '铁路运输', W: '海运运输', R: '内河运输', A: '航空运输', M: '多式联运' }
export const businessTypes: Record<string, string> = {
  ...transportModes,
  Z: '绑扎',
  X: '洗箱',
  G: '装卸',
  C: '仓储',
  B: '报关',
  S: '铅封',
  D: '代理',
  P: '包装',
  I: '保险',
  ZX: '咨询',
}

/** As order information and waybills call it. */
export const modeName = (code = '') => code === 'A' ? '空运运输' : transportModes[code] ?? code
export const cargoName = (code?: string) => code === 'C' ? '集装箱' : '散货'
/** The same as orders and the market's lists call it. */
export const orderCargoName = (code?: string) => code === 'C' ? '集装箱' : '散件杂'

export const join = (names: unknown[], between = ' ') => names.filter(Boolean).join(between)
/** The gateway's moments, cut to the day. */
export const dayOf = (time = '') => time.split(' ')[0]!

/** "￥ 1,950.00/箱", or the words that stand for -1. */
export const unitPriceText = (fen?: Amount, currency = '', unitName = '') => Number(fen) === -1 ? priceText(fen) : `${moneyText(fen, currency)}/${unitName}`

/** "9%", whether the gateway sends the sign or not; nothing where no rate was stated. */
export function taxText(points: Amount = '') {
  const rate = String(points).replace('%', '')
  return Number(rate) === -1 ? '免税' : rate && `${rate}%`
}
