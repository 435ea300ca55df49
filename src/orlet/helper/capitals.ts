/*
 * Writes the whole part digit by digit in groups of four, each group closed by its own word, and
 * then up to four decimals. A further decimal is cut, not rounded.
 */
import Big from 'big.js'

const digits = '零壹贰叁肆伍陆柒捌玖'
const places = ['', '拾', '佰', '仟']
const groups = ['', '万', '亿', '兆']

/** An amount in yuan as it stands on cheques; nothing for none and for more than can be written so. */
export function inCapitals(value: unknown) {
  const text = /^\s*(-?\d*\.?\d+)/.exec(String(value ?? ''))?.[1]
  if (!text)
    return value ? '零元整' : ''
  const amount = new Big(text)
  if (amount.gte(1e15))
    return ''
  const [whole = '', fraction = ''] = amount.toFixed().split('.')
  let written = ''
  if (amount.gte(1)) {
    let zeros = 0
    for (const [at, digit] of [...whole].entries()) {
      const place = whole.length - at - 1
      if (digit === '0') {
        zeros += 1
      }
      else {
        // A run of zeros becomes one 零, and only before a later digit: 1005 gives 壹仟零伍元整.
        written += (zeros ? '零' : '') + digits[Number(digit)] + places[place % 4]
        zeros = 0
      }
      // Four zeros leave out their group's word: 100000000 gives 壹亿元整, without 万.
      if (place % 4 === 0 && zeros < 4)
        written += groups[place / 4]
    }
    written += '元'
  }
  for (const [at, digit] of [...fraction.slice(0, 4)].entries()) {
    if (digit !== '0')
      written += digits[Number(digit)]! + '角分厘毫'[at]
  }
  return written ? written + (fraction ? '' : '整') : '零元整'
}
