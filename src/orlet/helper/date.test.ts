/*
 * Runs formatDate over rows of value, pattern and expected text, with null where no date can be
 * read.
 */
import { expect, it } from 'vitest'
import { formatDate } from './date'

/**
 * Months count from 0. Built in local time, as the formatter reads it; with no milliseconds,
 * dividing by 1000 gives whole seconds.
 */
const friday = new Date(2024, 0, 5, 8, 3, 9)

it.each([
  [null, undefined, null],
  [0, undefined, null],
  ['', undefined, null],
  ['soon', undefined, null],
  [friday, undefined, '2024-01-05 08:03:09'],
  [friday, '{y}-{m}-{d}', '2024-01-05'],
  [friday, '{yyyy}年{mm}月', '2024年01月'],
  [friday, '{h}:00', '08:00'],
  [friday, '星期{a}', '星期五'],
  [friday.getTime() / 1000, undefined, '2024-01-05 08:03:09'],
  [String(friday.getTime()), undefined, '2024-01-05 08:03:09'],
  ['2024-01-05T08:03:09.123', undefined, '2024-01-05 08:03:09'],
  ['2024-01-05', undefined, '2024-01-05 00:00:00'],
])('writes %j in %j as %j', (value, pattern, text) => {
  expect(formatDate(value, pattern)).toBe(text)
})
