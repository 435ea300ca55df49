import { isPhone, phoneSystem } from './device'
import { pressBack } from './pageStack'

/** Ties the phone's own back key, links and splash screen to the open screens. */
export async function joinPhone(openAddress: (address: string) => void) {
  if (!isPhone)
    return
  const [{ App }, { SplashScreen }] = await Promise.all([import('@capacitor/app'), import('@capacitor/splash-screen')])
  void App.addListener('backButton', () => {
    if (!pressBack())
      void App.exitApp()
  })
  void App.addListener('appUrlOpen', ({ url }) => openAddress(url.split('#')[1] ?? ''))
  void SplashScreen.hide()
  // Android is told when its project is made.
  if (phoneSystem === 'ios')
    void import('@capacitor/privacy-screen').then(({ PrivacyScreen }) => PrivacyScreen.enable())
}

let showFirstScreen: () => void

/** Resolves when the first screen stands in the place of the splash. */
export const firstScreen = new Promise<void>(resolve => showFirstScreen = resolve)

export function endSplash() {
  document.getElementById('splash')?.remove()
  showFirstScreen()
}
