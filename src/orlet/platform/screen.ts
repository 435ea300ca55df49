import { isPhone } from './device'

export async function lockPortrait() {
  if (!isPhone)
    return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait-primary' }).catch(() => {})
}

/** Resolves when what has just been drawn is on the glass: what can come later waits for this. */
export function screenPainted() {
  return new Promise<void>(resolve => requestAnimationFrame(() => setTimeout(resolve)))
}
