import { ref } from 'vue'
import { toast } from '@/orlet/platform/dialogs'

/** The voice message that is heard; one at a time. */
export const heard = ref('')
let sound: HTMLAudioElement | undefined

export function stopSound() {
  sound?.pause()
  sound = undefined
  heard.value = ''
}

/** Plays a voice message, or stops the one that plays. */
export async function toggleSound(id: string, address: string) {
  const wasHeard = heard.value === id
  stopSound()
  if (wasHeard)
    return
  heard.value = id
  const own = sound = new Audio(address)
  own.onended = stopSound
  try {
    await own.play()
  }
  catch {
    // Another one may have taken its place before it began.
    if (own === sound) {
      stopSound()
      void toast('语音播放失败')
    }
  }
}
