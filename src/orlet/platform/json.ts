export type Json = null | boolean | number | string | Json[] | { [key: string]: Json }

const stringOrNumber = /"(?:[^"\\]|\\.)*"|-?\d+(?:\.\d+)?(?:e[+-]?\d+)?/gi

/**
 * `JSON.parse` that keeps the gateway's 64-bit ids: a whole number beyond the exact range of
 * JavaScript's numbers becomes text. Use it for JSON text inside answers, too.
 */
export function parseJson<T = Json>(text: string): T {
  if (/\d{16}/.test(text)) {
    text = text.replace(stringOrNumber, token =>
      /^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token)
  }
  return JSON.parse(text) as T
}

/** JSON text from outside, such as an address, where it may be encoded: nothing when it is none. */
export function readJson<T = Json>(text = ''): T | undefined {
  try {
    return parseJson<T>(text.startsWith('%') ? decodeURIComponent(text) : text)
  }
  catch {}
}
