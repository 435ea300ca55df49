/*
 * Pins down the edge cases of the dialogue helpers with plain calls and fixed inputs. Only the
 * test of time stamps replaces the clock, and the hook after each test brings the real one back
 * even if an assertion fails.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { currentDateTimeText, groupByKey, isEmpty, isJsonString, stripDataUrlPrefix } from './dialogue'

afterEach(() => void vi.useRealTimers())

it('groups questions in the order in which their kinds appear, numbers first', () => {
  const groupsOf = (...kinds: unknown[]) => Object.keys(groupByKey(kinds.map(kind => ({ kind })), 'kind'))
  expect(groupsOf('b', 'a', 'b')).toEqual(['b', 'a'])
  expect(groupsOf('x', 2, '1')).toEqual(['1', '2', 'x'])
  // Both names exist on ordinary objects; the groups have no prototype, so these become keys like
  // the others.
  expect(groupsOf('constructor', '__proto__')).toEqual(['constructor', '__proto__'])
  expect(groupByKey([{ kind: 'b', at: 1 }, { kind: 'a', at: 2 }, { kind: 'b', at: 3 }], 'kind').b!.map(({ at }) => at)).toEqual([1, 3])
  expect(groupByKey([{ kind: 'b' }], '')).toEqual({})
})

// `[1, 2` already fails the look at its outer brackets; `{a}` passes that and fails in parsing.
it.each([
  ['{}', true],
  ['[]', true],
  [' \n{"a": [1]}\t', true],
  ['[1, 2', false],
  ['{a}', false],
  ['123', false],
  ['"text"', false],
  ['', false],
  [{}, false],
])('tells whether %j holds a JSON record or list', (value, expected) => {
  expect(isJsonString(value)).toBe(expected)
})

it('stamps records with the local time', () => {
  // Months count from 0, so 1 is February.
  vi.useFakeTimers({ now: new Date(2026, 1, 3, 9, 5, 7) })
  expect(currentDateTimeText()).toBe('2026-02-03 09:05:07')
})

it('cuts a recording out of its data address', () => {
  expect(stripDataUrlPrefix('data:audio/mp3;base64,SUQz')).toBe('SUQz')
  expect(stripDataUrlPrefix('data:audio/mp3;base64,')).toBe('')
  expect(stripDataUrlPrefix('')).toBeNull()
  expect(stripDataUrlPrefix(undefined)).toBeNull()
})

it('takes blanks and records without fields for empty, but not the text "0"', () => {
  expect([' \n', 0, Number.NaN, false, null, undefined, [], {}].every(isEmpty)).toBe(true)
  expect(['0', true, [0], { a: 0 }].some(isEmpty)).toBe(false)
})
