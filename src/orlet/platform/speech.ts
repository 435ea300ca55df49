import type { SpeechEngine } from './vendors'
import { ref, watch } from 'vue'
import { settings } from '../config/settings'
import { inForeground, topPage } from './pageStack'
import { vendors } from './vendors'

/**
 * The application's voice. Nothing waits for one that never comes: without an engine a text
 * counts as said at once, and an engine that falls silent is given up.
 */
export const speechCodes = { started: 1001, ended: 1006, volume: 1008, text: 1009, error: 1010, failed: -1 }

let ready: SpeechEngine | undefined

/** The engine of this build, made ready with its first use. */
export function speechEngine() {
  const { speech } = vendors
  if (speech && speech !== ready) {
    speech.init({ appId: settings.speechAppId, speaker: 'x4_yezi', accent: 'mandarin' })
    ready = speech
  }
  return speech
}

/** While the application talks nobody listens, or it would hear itself. */
export const isSpeaking = ref(false)

const longestStart = 3000
let endSpeaking: (() => void) | undefined

/** Cuts short what is being said. */
export function hush() {
  if (endSpeaking) {
    speechEngine()?.stopSpeaking()
    endSpeaking()
  }
}

/** What a screen says ends when it is left, before the next one begins to speak. */
watch(() => inForeground.value && topPage.value, hush, { flush: 'sync' })

/** Resolves when the text was said, could not be said or was cut short; `started` hears how many milliseconds it takes. */
export function speak(text: string, started: (duration: number) => void = () => {}): Promise<void> {
  hush()
  const engine = speechEngine()
  if (!engine)
    return Promise.resolve()
  return new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer)
      if (endSpeaking === end) {
        endSpeaking = undefined
        isSpeaking.value = false
      }
      resolve()
    }
    let timer = setTimeout(end, longestStart)
    endSpeaking = end
    isSpeaking.value = true
    engine.speak(text, ({ code, duration = text.length * 200 }) => {
      if (endSpeaking !== end)
        return
      if (code === speechCodes.started) {
        clearTimeout(timer)
        timer = setTimeout(end, duration * 2 + longestStart)
        started(duration)
      }
      else if ([speechCodes.ended, speechCodes.error, speechCodes.failed].includes(code)) {
        end()
      }
    })
  })
}
