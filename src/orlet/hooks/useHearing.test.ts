/*
 * Drives `useHearing` and `speak` with a mocked engine and fake timers. `hear` mounts the hook on
 * the top screen and starts a turn; `report` then plays the engine by calling the callback that
 * the latest `listen` was given. What the turn resolves with lands in `said`, where an empty text,
 * `undefined` and no call at all mean three different endings.
 */
import type { SpeechEngine, SpeechReport } from '../platform/vendors'
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toast } from '../platform/dialogs'
import { inForeground, navigateBack, navigateTo, pageKey, topPage } from '../platform/pageStack'
import { hush, isSpeaking, speak } from '../platform/speech'
import { vendors } from '../platform/vendors'
import { joinHeard, useHearing } from './useHearing'

vi.mock('../platform/dialogs')

const engine = {
  init: vi.fn(),
  listen: vi.fn<SpeechEngine['listen']>(),
  stopListening: vi.fn(),
  speak: vi.fn<SpeechEngine['speak']>(),
  stopSpeaking: vi.fn(),
  startWakeUp() {},
  stopWakeUp() {},
}
/**
 * Needs a turn that has reached the engine, hence `await ready` first: before that there is no
 * callback to call.
 */
const report = (...reports: SpeechReport[]) => reports.forEach(one => engine.listen.mock.lastCall![0](one))
const text = (msg: string, isLast = false) => ({ code: 1009, msg, isLast })
/**
 * Volume 1 lies below the hook's `lowestVoice` of 2, so it starts the countdown to the end of the
 * turn.
 */
const silence = { code: 1008, msg: 1 }

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vendors.speech = engine
  navigateTo('/pages/aichat/index')
})
afterEach(() => {
  hush()
  vi.useRealTimers()
})

function hear(options?: Parameters<typeof useHearing>[0]) {
  let hearing!: ReturnType<typeof useHearing>
  const view = mount({
    setup() {
      hearing = useHearing(options)
      return () => null
    },
  }, { global: { provide: { [pageKey as symbol]: topPage.value } } })
  const said = vi.fn()
  void hearing.listen().then(said)
  return { hearing, view, said, ready: vi.waitFor(() => expect(engine.listen).toHaveBeenCalled()) }
}

// Traced for the second row: 天气很好 does not contain 今天天气, so the overlap shrinks from 4 characters
// to 2, 天气, and only 很好 is added. In the last row 明天提两个 contains 提两个 and replaces it, while 空箱
// overlaps nowhere and is appended whole.
it.each([
  [['今天', '今天天气', '今天天气很好'], '今天天气很好'],
  [['今天天气', '天气很好'], '今天天气很好'],
  [['你好', '世界'], '你好世界'],
  [['你好', '你好'], '你好'],
  [['提两个', '明天提两个', '空箱'], '明天提两个空箱'],
])('joins what an engine tells in parts: %j', (parts, whole) => {
  expect(parts.reduce(([heard, last], next) => [joinHeard(heard!, last!, next), next], ['', ''])[0]).toBe(whole)
})

it('ends a turn with the last words, once', async () => {
  const { said, ready } = hear()
  await ready
  // `isLast` ends the turn at once; the report after it finds the turn closed and must not end it
  // a second time.
  report(text('明天'), text('明天八点', true), { code: 1006 })
  await vi.advanceTimersByTimeAsync(500)
  expect(said.mock.calls).toEqual([['明天八点']])
  expect(engine.stopListening).toHaveBeenCalledTimes(1)
})

it.each([
  ['hands over what was said', {}, [text('明天')], '明天'],
  ['says that nothing was', {}, [text('？？')], ''],
  ['lets who has begun go on', { waitsForWords: true }, [text('明天')], undefined],
])('after a silence %s', async (_, options, reports, result) => {
  const { said, ready } = hear(options)
  await ready
  report(...reports, silence)
  // Just short of the default 1500 ms; the 200 ms that follow carry it past.
  await vi.advanceTimersByTimeAsync(1400)
  expect(said).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(200)
  // `undefined` in the table stands for a turn still open, so `said` has no call, not a call with
  // `undefined`.
  expect(said.mock.calls).toEqual(result === undefined ? [] : [[result]])
})

// A silence before any word resolves with `undefined`: nobody wanted the turn. Volume 5 was a
// voice, so the end without a text gives an empty one, which the caller can answer with a request
// to repeat.
it.each([
  ['a silence', [silence], undefined],
  ['what nobody understands', [{ code: 1008, msg: 5 }, { code: 1006 }], ''],
])('in a conversation, tells apart %s', async (_, reports, result) => {
  const { said, ready } = hear({ waitsForWords: true })
  await ready
  report(...reports)
  await vi.advanceTimersByTimeAsync(1600)
  expect(said.mock.calls).toEqual([[result]])
})

it('counts a silence anew after each sound', async () => {
  const { said, ready } = hear()
  await ready
  report(silence)
  await vi.advanceTimersByTimeAsync(1400)
  // Volume 2 just reaches `lowestVoice` and clears the countdown: 2800 ms pass in all, but no
  // stretch of 1500.
  report({ code: 1008, msg: 2 }, silence)
  await vi.advanceTimersByTimeAsync(1400)
  expect(said).not.toHaveBeenCalled()
})

it('tells an error, and hands over nothing of a turn that was left', async () => {
  const failed = hear()
  await failed.ready
  report(text('明天'), { code: 1010, msg: 'network' })
  await vi.advanceTimersByTimeAsync(0)
  expect(failed.said).toHaveBeenCalledWith(undefined)
  expect(toast).toHaveBeenCalledWith('语音识别出错，请重试')

  const left = hear()
  // `ready` would be content with the first turn's call, so the second one is counted here.
  await vi.waitFor(() => expect(engine.listen).toHaveBeenCalledTimes(2))
  report(text('明天'))
  navigateBack()
  await vi.advanceTimersByTimeAsync(0)
  expect(left.said).toHaveBeenCalledWith(undefined)
})

it('does not hear the application\'s own voice', async () => {
  const { said, ready } = hear()
  await ready
  void speak('您好')
  await vi.advanceTimersByTimeAsync(0)
  expect(said).toHaveBeenCalledWith(undefined)
})

it('opens no microphone while the phone shows another application', async () => {
  inForeground.value = false
  const { said } = hear()
  await vi.advanceTimersByTimeAsync(0)
  // Set back before the expectations, so that a failing one does not leave the other tests in the
  // background.
  inForeground.value = true
  expect(said).toHaveBeenCalledWith(undefined)
  expect(engine.listen).not.toHaveBeenCalled()
})

it('does not wait for an engine that isn\'t there, or that says nothing', async () => {
  const done = vi.fn()
  // The mocked `speak` never reports, so only a time limit can resolve this.
  void speak('您好').then(done)
  expect(isSpeaking.value).toBe(true)
  await vi.advanceTimersByTimeAsync(3000)
  expect(done).toHaveBeenCalled()
  expect(isSpeaking.value).toBe(false)

  vendors.speech = undefined
  await speak('您好')
  const { said } = hear()
  await vi.advanceTimersByTimeAsync(0)
  expect(said).toHaveBeenCalledWith(undefined)
  expect(toast).toHaveBeenCalledWith('当前环境不支持语音识别')
})

it('falls silent for the next announcement, and ends with an error', async () => {
  const order: string[] = []
  void speak('一').then(() => order.push('一'))
  // Held on to, because `lastCall` belongs to the second announcement from the next line on.
  const first = engine.speak.mock.lastCall![1]
  void speak('二').then(() => order.push('二'))
  // A late report on the first announcement must not end the second, which is still speaking.
  first({ code: 1006 })
  await vi.advanceTimersByTimeAsync(0)
  expect([order, isSpeaking.value]).toEqual([['一'], true])
  engine.speak.mock.lastCall![1]({ code: 1010 })
  await vi.advanceTimersByTimeAsync(0)
  expect([order, isSpeaking.value]).toEqual([['一', '二'], false])
})
