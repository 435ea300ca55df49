import { onBeforeUnmount, ref, watch } from 'vue'
import { isPhone } from '../platform/device'
import { toast } from '../platform/dialogs'
import { inForeground, onHide, topPage, usePage } from '../platform/pageStack'
import { askForMicrophone } from '../platform/permissions'
import { hush, isSpeaking, speechCodes, speechEngine } from '../platform/speech'

/** Engines tell an utterance as ever longer texts, as windows that overlap, or piece by piece. */
export function joinHeard(heard: string, last: string, next: string) {
  if (next.includes(last))
    return heard.slice(0, heard.length - last.length) + next
  let overlap = Math.min(last.length, next.length)
  while (!last.endsWith(next.slice(0, overlap)))
    overlap -= 1
  return heard + next.slice(overlap)
}

/** What is left of a cough or of a rustle is no word. */
const wordsIn = (text: string) => /[^.,，。！？!?、\s]/.test(text) ? text.trim() : ''

/** Said to whoever was not understood. */
export const sayAgain = '我没听清，请重新说'

/** On the engines' scale. */
const lowestVoice = 2
const longestTurn = 60_000

/** One turn of the user in a spoken dialogue. It ends with a silence, and with its screen. */
export function useHearing({ silence = 1500, waitsForWords = false }: {
  /** Milliseconds after which a turn ends. */
  silence?: number
  /** Only who has said nothing yet is cut off: who pauses within a sentence may go on. */
  waitsForWords?: boolean
} = {}) {
  const page = usePage()
  const isListening = ref(false)
  const heard = ref('')
  const volume = ref(0)
  let close: ((result?: string) => void) | undefined
  let turns = 0

  async function mayListen() {
    if (!speechEngine())
      return void toast('当前环境不支持语音识别')
    const answer = isPhone ? await askForMicrophone().catch(() => 'refused') : 'granted'
    return answer === 'granted' || void toast('未获得录音授权')
  }

  /** Resolves with what was said, with an empty text when nobody understood it; without one when nobody wanted the turn, or it failed or was broken off. */
  async function listen(): Promise<string | undefined> {
    cancel()
    const turn = turns
    // An answer may end when its screen is covered or the phone in a pocket; whoever was asked for the microphone may have left meanwhile.
    if (!inForeground.value || topPage.value !== page || !await mayListen() || turn !== turns)
      return
    hush()
    const engine = speechEngine()!
    heard.value = ''
    isListening.value = true
    return new Promise((resolve) => {
      let last = ''
      let quiet: ReturnType<typeof setTimeout> | undefined
      const own = (result?: string) => {
        clearTimeout(quiet)
        clearTimeout(limit)
        close = undefined
        isListening.value = false
        volume.value = 0
        engine.stopListening()
        resolve(result)
      }
      const end = () => own(wordsIn(heard.value))
      const limit = setTimeout(end, longestTurn)
      const breakSilence = () => quiet = void clearTimeout(quiet)
      close = own

      engine.listen(({ code, msg = '', isLast }) => {
        // An engine may report on after it was stopped.
        if (close !== own)
          return
        if (code === speechCodes.text) {
          heard.value = joinHeard(heard.value, last, String(msg))
          last = String(msg)
          breakSilence()
          if (isLast)
            end()
        }
        else if (code === speechCodes.volume) {
          volume.value = Number(msg)
          if (volume.value >= lowestVoice || (waitsForWords && heard.value))
            breakSilence()
          else
            quiet ??= setTimeout(waitsForWords ? own : end, silence)
        }
        else if (code === speechCodes.ended) {
          // The last words may come after the end.
          setTimeout(() => close === own && end(), 200)
        }
        else if (code === speechCodes.error || code === speechCodes.failed) {
          own()
          void toast('语音识别出错，请重试')
        }
      })
    })
  }

  /** The user ends the turn by hand: what was heard so far counts, if anything. */
  function finish() {
    close?.(wordsIn(heard.value) || undefined)
  }
  function cancel() {
    turns += 1
    close?.()
  }
  watch(isSpeaking, isOn => isOn && cancel(), { flush: 'sync' })
  onHide(cancel)
  onBeforeUnmount(cancel)

  return { isListening, heard, volume, listen, finish, cancel }
}
