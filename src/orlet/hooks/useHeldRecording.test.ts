/*
 * Holds the button twice under fake timers, with the recorder and the dialogs mocked: 300 ms
 * against a stop that never settles, then 1500 ms with a recording that has to reach the callback.
 */
import type { Recording } from '../platform/recorder'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { toast } from '../platform/dialogs'
import { navigateTo, pageKey, topPage } from '../platform/pageStack'
import { startRecording, stopRecording } from '../platform/recorder'
import { useHeldRecording } from './useHeldRecording'

vi.mock('../platform/dialogs')
vi.mock('../platform/recorder')

it('tells of a touch that was too short, which recorders may never answer, and records the next one', async () => {
  vi.useFakeTimers()
  vi.mocked(startRecording).mockResolvedValue(undefined)
  const recorded = vi.fn()
  let button!: ReturnType<typeof useHeldRecording>
  navigateTo('/pages/aichat/index')
  const view = mount({ setup: () => void (button = useHeldRecording(recorded)), render: () => null }, { global: { provide: { [pageKey as symbol]: topPage.value } } })
  const hold = async (time: number) => {
    button.press({ target: { setPointerCapture() {} }, pointerId: 1 } as unknown as PointerEvent)
    await vi.advanceTimersByTimeAsync(time)
    // Not awaited: if `release` ever waited for the stop that never settles, the test would hang
    // here instead of reaching its expectations.
    void button.release()
    await flushPromises()
  }

  vi.mocked(stopRecording).mockReturnValueOnce(new Promise(() => {}))
  await hold(300)
  expect(toast).toHaveBeenCalledWith('录音时间太短')
  const recording = { duration: 1500 } as Recording
  vi.mocked(stopRecording).mockResolvedValueOnce(recording)
  // The fake clock drives `Date.now` too: 1500 ms is not under the 1000 ms limit, so the recording
  // is handed on.
  await hold(1500)
  expect(recorded.mock.calls).toEqual([[recording]])
  view.unmount()
  vi.useRealTimers()
})
