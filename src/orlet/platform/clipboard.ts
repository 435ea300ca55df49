import { isPhone } from './device'

/** False when the phone or browser refuses. */
export async function copyText(text: string): Promise<boolean> {
  try {
    if (isPhone) {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    }
    else {
      await navigator.clipboard.writeText(text)
    }
    return true
  }
  catch {
    return false
  }
}

/** Nothing when the phone or browser refuses. */
export async function pastedText(): Promise<string | undefined> {
  try {
    if (!isPhone)
      return await navigator.clipboard.readText()
    const { Clipboard } = await import('@capacitor/clipboard')
    return (await Clipboard.read()).value
  }
  catch {}
}
