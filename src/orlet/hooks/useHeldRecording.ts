import type { Recording } from '../platform/recorder'
import { onBeforeUnmount, ref } from 'vue'
import { toast } from '../platform/dialogs'
import { onHide } from '../platform/pageStack'
import { startRecording, stopRecording } from '../platform/recorder'

const longest = 60_000

/** Records while a button is held: `press` and `release` are for its pointer events. */
export function useHeldRecording(recorded: (recording: Recording) => void) {
  const held = ref(false)
  /** When it began to record. */
  let begun: Promise<number> | undefined
  let timer: ReturnType<typeof setTimeout>

  function press(event: PointerEvent) {
    (event.target as Element).setPointerCapture(event.pointerId)
    held.value = true
    begun = startRecording().then(Date.now)
    timer = setTimeout(release, longest)
  }

  /** The first time the phone asks for leave meanwhile, so the finger may be gone before it begins. */
  async function release(event?: Event) {
    if (!held.value)
      return
    held.value = false
    clearTimeout(timer)
    const isDropped = event?.type === 'pointercancel'
    try {
      const isTooShort = Date.now() - await begun! < 1000
      const recording = stopRecording()
      if (!isDropped && !isTooShort)
        return recorded(await recording)
      // Of hardly a sound recorders make a failure, or nothing at all.
      recording.catch(() => {})
      if (!isDropped)
        void toast('录音时间太短')
    }
    catch {
      void toast('录音失败，请检查是否开启权限')
    }
  }
  const drop = () => release(new Event('pointercancel'))
  onHide(drop)
  onBeforeUnmount(drop)

  return { held, press, release }
}
