/*
 * Mounts the voice component on the home page and drives it from outside: by a click on its
 * button, by the recordingStarted event and by codes reported to a fake speech engine. Dialogs and
 * permissions are mocked, so each test sets the answers itself, and the page on top shows where
 * the user ended up.
 */
import type { SpeechEngine } from '@/orlet/platform/vendors'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { modal } from '@/orlet/platform/dialogs'
import { emitEvent } from '@/orlet/platform/events'
import { pageKey, switchTab, topPage } from '@/orlet/platform/pageStack'
import { askForMicrophone, microphoneAllowed, openAppSettings } from '@/orlet/platform/permissions'
import { storage } from '@/orlet/platform/storage'
import { vendors } from '@/orlet/platform/vendors'
import { useUserStore } from '@/orlet/store/user'
import VoiceWakeUp from './voice-wake-up.vue'

vi.mock('@/orlet/platform/dialogs')
vi.mock('@/orlet/platform/permissions')

const home = '/pages/index/index'
const assistant = '/pages/routePlan/robotEntry'
const speech = {
  ...{ init() {}, listen() {}, stopListening() {}, speak() {}, stopSpeaking() {} },
  startWakeUp: vi.fn<SpeechEngine['startWakeUp']>(),
  stopWakeUp: vi.fn(),
}
/**
 * Calls the callback that the latest startWakeUp received, so listening must have started before a
 * test reports a code.
 */
const report = (code: number) => speech.startWakeUp.mock.lastCall![0]({ code })

async function openHome() {
  switchTab(home)
  const page = topPage.value!
  // The element with the page's id must be there before the mount. The mount itself attaches
  // nothing to the document, yet the first test looks for the button there.
  document.body.innerHTML = `<div id="page-${page.id}"></div>`
  const view = mount(VoiceWakeUp, { global: { provide: { [pageKey as symbol]: page } } })
  await flushPromises()
  return view
}

beforeEach(() => {
  vi.useFakeTimers()
  // Calls are counted per test, and the speech mocks are shared by them all.
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  setActivePinia(createPinia())
  Object.assign(useUserStore(), { isLogin: true, permissions: ['kestrova_ai'] })
  vendors.speech = speech
  vi.mocked(askForMicrophone).mockResolvedValue('granted')
})
afterEach(() => {
  vi.useRealTimers()
})

// For agrees, false is a refusal and undefined a dialog that was merely closed; only the latter
// keeps the user at home. In the first row the microphone is already allowed, so the other two
// answers must not matter.
it.each([
  { allowed: true, agrees: false, answer: 'refused', denied: false, settings: false },
  { allowed: false, agrees: true, answer: 'granted', denied: false, settings: false },
  { allowed: false, agrees: false, answer: 'granted', denied: true, settings: false },
  { allowed: false, agrees: true, answer: 'refused', denied: true, settings: false },
  { allowed: false, agrees: true, answer: 'blocked', denied: true, settings: true },
  { allowed: false, agrees: undefined, answer: 'granted', denied: false, settings: false },
] as const)('leads from the button to the assistant, which takes typing too, unless the question is only closed: $allowed $agrees $answer', async ({ allowed, agrees, answer, denied, settings }) => {
  vi.mocked(microphoneAllowed).mockResolvedValue(allowed)
  vi.mocked(modal).mockResolvedValue(agrees)
  vi.mocked(askForMicrophone).mockResolvedValue(answer)
  // Starts as denied, so a row that expects false proves that the old mark was cleared.
  storage.set('recordPermissionDenied', true)
  const view = await openHome()

  document.querySelector<HTMLElement>('[aria-label="路径规划AI小助手"]')!.click()
  await flushPromises()
  expect(topPage.value!.path).toBe(agrees === undefined ? home : assistant)
  expect(Boolean(storage.get('recordPermissionDenied'))).toBe(denied)
  expect(openAppSettings).toHaveBeenCalledTimes(settings ? 1 : 0)
  view.unmount()
})

it('opens the assistant at the wake word', async () => {
  const view = await openHome()
  emitEvent('recordingStarted')
  await flushPromises()
  report(1001)
  expect(topPage.value!.path).toBe(home)
  report(1009)
  expect(topPage.value!.path).toBe(assistant)
  expect(speech.stopWakeUp).toHaveBeenCalledTimes(1)
  view.unmount()
})

it('listens again after an error, a few times, and never without its page', async () => {
  const view = await openHome()
  emitEvent('recordingStarted')
  await flushPromises()
  for (let errors = 0; errors < 10; errors++) {
    report(1010)
    await vi.advanceTimersByTimeAsync(2000)
  }
  // Ten errors, yet six starts: the first one and five retries.
  expect(speech.startWakeUp).toHaveBeenCalledTimes(6)

  // A new event starts the seventh listening although the retries were used up. The unmount comes
  // before the two seconds have passed, so the pending retry must not make an eighth.
  emitEvent('recordingStarted')
  await flushPromises()
  report(1010)
  view.unmount()
  await vi.advanceTimersByTimeAsync(2000)
  expect(speech.startWakeUp).toHaveBeenCalledTimes(7)
})
