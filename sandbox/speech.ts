/*
 * Replaces speech recognition and voice by elements on the page: typed text is reported as heard,
 * and spoken text is shown for a while. At most one input and one output exist at a time, held in
 * module variables that the stop functions remove and clear. Results reach the caller through the
 * listener, with code 1006 last.
 */
import type { SpeechEngine } from '../src/orlet/platform/vendors'

/**
 * Ears and voice on a desk: what the application says stands at the top of the screen, and while
 * it listens the developer types there what the user says. An empty line is a noise without words.
 */
const style = 'position:fixed;z-index:9999;inset:52px 8px auto;box-sizing:border-box;min-height:44px;padding:10px 12px;border:0;border-radius:8px;background:#10151ce6;color:#fff;font-size:1rem'

let microphone: HTMLInputElement | undefined
let voice: HTMLElement | undefined
let speaking: ReturnType<typeof setTimeout> | undefined

function stopListening() {
  microphone?.remove()
  microphone = undefined
}

/**
 * Clearing the timer also means that speech broken off reports no 1006.
 */
function stopSpeaking() {
  clearTimeout(speaking)
  voice?.remove()
  voice = undefined
}

function show<T extends HTMLElement>(element: T) {
  element.style.cssText = style
  return document.body.appendChild(element)
}

export const speechEngine: SpeechEngine = {
  init() {},
  listen(listener) {
    stopListening()
    const input = microphone = show(document.createElement('input'))
    input.placeholder = '沙箱麦克风：输入要说的话，回车结束'
    input.setAttribute('aria-label', '沙箱麦克风')
    input.focus()
    input.addEventListener('input', () => {
      // The made-up level runs from 3 to 9: ten characters give 6.
      listener({ code: 1008, msg: 3 + input.value.length % 7 })
      listener({ code: 1009, msg: input.value, isLast: false })
    })
    input.addEventListener('keydown', ({ key, isComposing }) => {
      // An Enter that confirms a word in an input method must not end the listening.
      if (key !== 'Enter' || isComposing)
        return
      // Comes before the reports, so a listener that starts listening again keeps its new input.
      stopListening()
      if (input.value)
        listener({ code: 1009, msg: input.value, isLast: true })
      listener({ code: 1006 })
    })
  },
  stopListening,
  speak(text, listener) {
    stopSpeaking()
    // 40 ms for each character: 50 characters stand for two seconds.
    const duration = text.length * 40
    voice = show(document.createElement('output'))
    voice.style.pointerEvents = 'none'
    voice.textContent = `🔊 ${text}`
    listener({ code: 1001, duration })
    speaking = setTimeout(() => {
      stopSpeaking()
      listener({ code: 1006 })
    }, duration)
  },
  stopSpeaking,
  startWakeUp: listener => listener({ code: 1001 }),
  stopWakeUp() {},
}
