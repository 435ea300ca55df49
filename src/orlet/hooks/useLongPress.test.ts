/*
 * Plays touch and mouse sequences on an element that carries the handlers and counts the calls of
 * `run`. In each row a number advances the fake clock by so many ms, and an array is an event to
 * trigger.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { useLongPress } from './useLongPress'

const finger = (x = 0, y = 0) => ({ touches: [{ clientX: x, clientY: y }] })

// Moving to (2, 3) is about 3.6 px, within the 10 px allowed; (0, 20) exceeds them and cancels the
// 500 ms timer.
it.each([
  ['a finger that trembles', 1, [['touchmove', finger(2, 3)], 600]],
  ['a finger that the phone tells of as well', 1, [400, ['contextmenu'], 600]],
  ['a finger that scrolls', 0, [['touchmove', finger(0, 20)], 600]],
  ['a tap', 0, [100, ['touchend'], 600]],
  ['the right button, each time', 2, [['touchend'], ['contextmenu'], ['contextmenu']]],
] as [string, number, (number | [string, object?])[]][])('answers to %s: %i', async (_, times, moves) => {
  vi.useFakeTimers()
  const run = vi.fn()
  const text = mount({ setup: () => () => h('p', useLongPress(run)) })
  await text.trigger('touchstart', finger())
  for (const move of moves)
    await (typeof move === 'number' ? vi.advanceTimersByTime(move) : text.trigger(...move))
  expect(run).toHaveBeenCalledTimes(times)
  vi.useRealTimers()
})
