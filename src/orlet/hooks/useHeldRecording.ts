import type { Recording } from '../platform/recorder'
import { onBeforeUnmount, ref } from 'vue'
import { toast } from '../platform/dialogs'
import { onHide } from '../platform/pageStack'
import { startRecording, stopRecording } from '../platform/recorder'

const longest = 60_000

/** Records while a button is held: `press` and `release` are for its pointer events. */
export function useHeldRecording(recorded: (recording: Recording) => void) {
  const held = ref(false)
  let begun: Promise<unknown> | undefined
  let timer: ReturnType<typeof setTimeout>

  function press(event: PointerEvent) {
    (event.target as Element).setPointerCapture(event.pointerId)
    held.value = true
    begun = startRecording()
    timer = setTimeout(release, longest)
  }

  /** The first time the phone asks for leave meanwhile, so the finger may be gone before it begins. */
  async function release(event?: Event) {
    if (!held.value)
      return
    held.value = false
    clearTimeout(timer)
    try {
      await begun
      const recording = await stopRecording()
      if (event?.type === 'pointercancel')
        return
      if (recording.duration < 1000)
        return void toast('录音时间太短')
      recorded(recording)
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
