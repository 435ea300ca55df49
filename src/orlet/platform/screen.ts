import { isPhone } from './device'

export async function lockPortrait() {
  if (!isPhone)
    return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait-primary' }).catch(() => {})
}

/** How much larger than usual the user reads, as far as the screen has room for it. For what can't be sized in `rem`. */
export function textScale() {
  const chosen = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16
  return Math.max(1, Math.min(chosen, window.innerWidth / 312)) || 1
}

/** The keyboard takes its room from the screen: the field that called for it stays in sight. */
export function followKeyboard() {
  let height = window.innerHeight
  window.addEventListener('resize', () => {
    if (window.innerHeight < height)
      document.activeElement?.scrollIntoView({ block: 'center' })
    height = window.innerHeight
  })
}

/** Resolves when what has just been drawn is on the glass: what can come later waits for this. */
export function screenPainted() {
  // The callback of a frame runs before it is drawn, so the second one tells that the first is there.
  return new Promise<void>(resolve => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve))))
}
