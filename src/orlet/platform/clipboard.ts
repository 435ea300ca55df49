import { isPhone } from './device'
import { toast } from './dialogs'

/** Tells whether the phone or browser took it. */
export async function copyText(text: string) {
  try {
    if (isPhone) {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    }
    else {
      await navigator.clipboard.writeText(text)
    }
    void toast('复制成功', { icon: 'success' })
  }
  catch {
    void toast('复制失败')
  }
}
