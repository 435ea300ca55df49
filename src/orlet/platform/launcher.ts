import { isPhone } from './device'

/** Hands an address to the application that takes it. False when the phone has none; a browser can't tell and doesn't try. */
export async function openApplication(address: string) {
  if (!isPhone)
    return false
  const { AppLauncher } = await import('@capacitor/app-launcher')
  const { completed } = await AppLauncher.openUrl({ url: address })
  return completed
}

/** Leaves the application for the system's browser. */
export async function openInBrowser(address: string) {
  if (!await openApplication(address))
    window.open(address, '_blank', 'noopener')
}
