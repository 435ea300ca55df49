/*
 * One map is both input and expectation, so a failure shows all the wrong letters at once.
 */
import { expect, it } from 'vitest'
import { initialOf } from './initialOf'

it('finds the letter of a name by its sound', () => {
  const names = { '厢式货车': 'X', '普通货车': 'P', '集装箱船': 'J', '自卸车': 'Z', '安': 'A', '冷藏车': 'L', '周理货': 'Z', '王调度': 'W', 'barge': 'B', '9.6米': '#' }
  expect(Object.fromEntries(Object.keys(names).map(name => [name, initialOf(name)]))).toEqual(names)
})
