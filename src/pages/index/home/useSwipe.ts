import { onMounted, shallowRef } from 'vue'
import { screenPainted } from '@/orlet/platform/screen'

/** The control behind what moves by itself. Until it is here, the first entry stands still in its place. */
export function useSwipe() {
  const swipe = shallowRef<typeof import('./swipe')>()
  onMounted(async () => {
    await screenPainted()
    swipe.value = await import('./swipe').catch(() => undefined)
  })
  return swipe
}
