/** Warns of whole numbers that may have lost digits. */
export function checkPrecision(number: number) {
  if (Math.abs(number) > Number.MAX_SAFE_INTEGER)
    console.warn(`${number} 超出了精度限制，结果可能不正确`)
}
