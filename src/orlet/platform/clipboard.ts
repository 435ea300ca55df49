import { isPhone } from './device'
import { toast } from './dialogs'

/** Tells whether the phone or browser took it, with `done` if it did. */
export async function copyText(text: string, done = '复制成功') {
  try {
    if (isPhone) {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    }
    else {
      await navigator.clipboard.writeText(text)
    }
    void toast(done, { icon: 'success' })
  }
  catch {
    void toast('复制失败')
  }
}
