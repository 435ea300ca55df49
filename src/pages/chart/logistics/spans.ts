/** The month, the year up to it, and each of them a year earlier. In January the year is that month. */
export function spansOf(now: Date) {
  const month = String(now.getMonth() + 1).padStart(2, '0')
  const [year, before] = [now.getFullYear(), now.getFullYear() - 1]
  const months = [`${year}年${month}月`, `${before}年${month}月`] as const
  return month === '01' ? [...months, ...months] as const : [...months, `${year}年1月-${month}月`, `${before}年1月-${month}月`] as const
}
