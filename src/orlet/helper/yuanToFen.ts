/*
 * Multiplies in decimal arithmetic: 19.99 gives 1999, where binary floats give 1998.9999999999998.
 */
import type { Amount } from './money'
import Big from 'big.js'

/** Exact, and never rounded: 12.345 yuan are 1234.5 fen. */
export function yuanToFen(amount?: Amount): string | 0
export function yuanToFen(amount: Amount | undefined, asNumber: true): number
export function yuanToFen(amount?: Amount, asNumber = false) {
  if (amount === undefined)
    return 0
  const yuan = Number(amount)
  // Text that is no number, and infinity, count as 0, because Big throws on them.
  const fen = new Big(Number.isFinite(yuan) ? yuan : 0).times(100)
  return asNumber ? fen.toNumber() : fen.toFixed()
}
