import { isPhone } from './device'

export async function lockPortrait() {
  if (!isPhone)
    return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait-primary' }).catch(() => {})
}
