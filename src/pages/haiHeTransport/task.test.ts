/*
 * Checks how taskState judges a task by its state and its day, with the clock held still.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { taskState } from './task'

afterEach(() => void vi.useRealTimers())

it.each([
  [1, '2026-08-04', '已结束', true],
  [0, '2026-08-04 00:00:00', '未开始', false],
  ['0', '2026-08-03 23:59:59', '进行中', true],
  [0, '2026-08-01', '进行中', true],
  [2, '2026-08-01', '未知状态', false],
  ['', '2026-08-01', '未知状态', false],
])('a task of state %j on %s is %s', (status, shipDate, shown, isOpen) => {
  // Months count from 0, so this is noon on 3 August: 23:59:59 that day has begun, the 4th hasn't.
  vi.useFakeTimers({ now: new Date(2026, 7, 3, 12) })
  expect(taskState({ status, shipDate })).toMatchObject({ status: shown, isOpen })
})
