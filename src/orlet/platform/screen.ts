import { isPhone } from './device'

export async function lockPortrait() {
  if (!isPhone)
    return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait-primary' }).catch(() => {})
}

/** Resolves when what has just been drawn is on the glass: what can come later waits for this. */
export function screenPainted() {
  // The callback of a frame runs before it is drawn, so the second one tells that the first is there.
  return new Promise<void>(resolve => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve))))
}
