import { onMounted, shallowRef } from 'vue'
import { screenPainted } from '@/orlet/platform/screen'

/** One for all: each control measures itself when it comes, and together they make the browser lay out the page once. */
const swipe = shallowRef<typeof import('./swipe')>()

/** The control behind what moves by itself. Until it is here, the first entry stands still in its place. */
export function useSwipe() {
  onMounted(async () => {
    await screenPainted()
    swipe.value ??= await import('./swipe').catch(() => undefined)
  })
  return swipe
}
