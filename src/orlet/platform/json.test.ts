/*
 * Pins down which digits `parseJson` turns into text and which stay numbers, and that malformed
 * input still throws.
 */
import { expect, it } from 'vitest'
import { parseJson } from './json'

// 9007199254740991 has 16 digits and so enters the rewriting, yet stays a number because it is the
// largest safe integer.
it.each([
  ['a 64-bit id', '{"id":1790000000000000001}', { id: '1790000000000000001' }],
  ['ids in a list', '[-9007199254740993,9007199254740991]', ['-9007199254740993', Number.MAX_SAFE_INTEGER]],
  ['other numbers beside an id', '{"id":1790000000000000001,"n":12,"x":-0.5,"e":1e3}', { id: '1790000000000000001', n: 12, x: -0.5, e: 1000 }],
  ['a long fraction', '[0.1234567890123456789]', [0.12345678901234568]],
  ['digits inside a text', String.raw`["no \"1790000000000000001\", 1790000000000000002"]`, ['no "1790000000000000001", 1790000000000000002']],
])('reads %s', (_, text, value) => {
  expect(parseJson(text)).toEqual(value)
})

it('refuses what is not JSON', () => {
  // 413 alone would parse; the words after it make `JSON.parse` throw, and `parseJson` lets that
  // through.
  expect(() => parseJson('413 Request Entity Too Large')).toThrow(SyntaxError)
})
