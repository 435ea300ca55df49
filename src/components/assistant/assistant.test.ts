/*
 * Checks what the assistant shows and when it listens. The first tests mount components with fixed
 * props and read the result; one calls the recognition of speech directly. The last two share
 * `openInput`, which puts a mocked engine into `vendors`, and drive the input through `hear` and
 * its props.
 */
import type { SpeechEngine } from '@/orlet/platform/vendors'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { recogniseSpeech } from '@/orlet/api/dialogue'
import { navigateTo, pageKey, topPage } from '@/orlet/platform/pageStack'
import { vendors } from '@/orlet/platform/vendors'
import { planFailure } from '../../../sandbox/failures'
import AnswerContent from './AnswerContent.vue'
import ChatBubble from './ChatBubble.vue'
import TalkInput from './TalkInput.vue'

it.each([
  ['coupon', '[{"id":1,"price":30,"fullPrice":100,"name":"新人券"}]', '30.00'],
  ['tables', '{"tableColumns":[{"title":"船名","key":"ship"}],"tableData":[]}', '船名'],
  ['coupon', '[{"id":1', ''],
  ['unknown', '[]', ''],
])('shows what an answer brings as %s: %s', (kind, data, text) => {
  expect(mount(AnswerContent, { props: { kind, data } }).text()).toContain(text)
})

it('runs nothing that a server writes, and leaves the user\'s own words as they are', async () => {
  const answer = mount(ChatBubble, { props: { text: '**好**<img src=x onerror=alert(1)>' } })
  // The bold text has to appear first: until the answer is rendered, the check for `onerror` could
  // pass without proving anything.
  await vi.waitFor(() => expect(answer.find('strong').text()).toBe('好'), 15_000)
  expect(answer.html()).not.toMatch(/onerror/)
  expect(mount(ChatBubble, { props: { mine: true, text: '**好**' } }).text()).toBe('**好**')
})

// Pairs of `~` or `*` could be taken by Markdown for struck-out or slanted text, and would then
// vanish from the answer.
it.each([
  [false, '海运3~5天，铁路2~3天'],
  [true, '40HQ*2，20GP*1，津C*'],
])('keeps every sign of an answer, plain: %s', async (plain, text) => {
  const answer = mount(ChatBubble, { props: { plain, text } })
  await vi.waitFor(() => expect(answer.text()).toBe(text), 15_000)
})

it('tells words that nobody could read from a recording without any', async () => {
  expect(await recogniseSpeech({ data: 'AAAA', size: 3 })).toBeTruthy()
  expect(await recogniseSpeech({ data: '', size: 0 })).toBeUndefined()
  // The recording is the same as in the first call, so only this planned failure can change the
  // outcome.
  planFailure({ path: 'getBaiduToken', kind: 'drop' })
  expect(await recogniseSpeech({ data: 'AAAA', size: 3 })).toBeUndefined()
  await flushPromises()
})

/** At the foot of its screen, with an engine that reports nothing by itself. */
function openInput() {
  const engine = { init() {}, listen: vi.fn<SpeechEngine['listen']>(), stopListening: vi.fn(), speak: vi.fn<SpeechEngine['speak']>(), stopSpeaking() {} }
  vendors.speech = engine as unknown as SpeechEngine
  navigateTo('/pages/routePlan/index')
  // `topPage.value` is read once, here, so the page must have been opened before.
  const input = mount(TalkInput, { props: { speaks: true, waitsForWords: true }, global: { provide: { [pageKey as symbol]: topPage.value } } })
  return { engine, input }
}

it('hears who has begun to the end, and nobody while they type or wait for an answer', async () => {
  const { engine, input } = openInput()
  void input.vm.hear()
  await vi.waitFor(() => expect(engine.listen).toHaveBeenCalled())
  // A second call while the first still listens must neither start another round nor stop the
  // running one.
  void input.vm.hear()
  await flushPromises()
  expect(engine.listen).toHaveBeenCalledTimes(1)
  expect(engine.stopListening).not.toHaveBeenCalled()
  await input.setProps({ speaks: false })
  expect(engine.stopListening).toHaveBeenCalled()
  // Speaking is switched on again, but `disabled` must hold the input back: the count stays at 1.
  await input.setProps({ speaks: true, disabled: true })
  await flushPromises()
  expect(engine.listen).toHaveBeenCalledTimes(1)
})

it('asks again whom it did not understand, but not for ever', async () => {
  const { engine, input } = openInput()
  // Each attempt fails at once, so the rounds run listen, prompt, listen, prompt, listen, and then
  // end: three attempts, two prompts.
  engine.listen.mockImplementation(report => report({ code: 1006 }))
  engine.speak.mockImplementation((_, report) => report({ code: 1006 }))
  vi.useFakeTimers()
  void input.vm.hear()
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  expect(engine.speak.mock.calls.map(([text]) => text)).toEqual(['我没听清，请重新说', '我没听清，请重新说'])
  expect(engine.listen).toHaveBeenCalledTimes(3)
})
