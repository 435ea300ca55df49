import { isPhone } from './device'

/** A page from outside as an address, when it is one that may be shown. */
export function webAddress(text = '') {
  try {
    const address = new URL(text)
    return /^https?:$/.test(address.protocol) ? address : undefined
  }
  catch {
    return undefined
  }
}

/** A query's value that was encoded once more, as the web view's are. */
export function decodedText(text = '') {
  try {
    return decodeURIComponent(text)
  }
  catch {
    return text
  }
}

/**
 * On a phone, pages from outside open in the system's own browser window: there they can reach
 * neither the application nor its plugins. False in a browser.
 */
export async function openBrowserWindow(url: string, whenClosed: () => void) {
  if (!isPhone)
    return false
  const { Browser } = await import('@capacitor/browser')
  await Browser.removeAllListeners()
  await Browser.addListener('browserFinished', whenClosed)
  await Browser.open({ url })
  return true
}

/**
 * What a framed page may do. It keeps its own storage, which many need to work; a page of our
 * own origin must not, for it could then reach the application around it.
 */
export function frameRights({ origin }: URL) {
  return `allow-scripts allow-forms allow-popups${origin === location.origin ? '' : ' allow-same-origin'}`
}
