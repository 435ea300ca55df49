import { toast } from '../platform/dialogs'
import { vendors } from '../platform/vendors'
import { openPopup } from './choose'

interface ScanOptions {
  /** Also takes a code from a picture that the user chooses. */
  album?: boolean
}

/** The text of one QR code, read by the camera; nothing when the user turned away. */
export async function scanByCamera(options: ScanOptions = {}): Promise<string | undefined> {
  try {
    return await openPopup<string>(() => import('./ScanPopup.vue'), options)
  }
  catch {
    void toast('扫码组件加载失败，请检查网络后重试')
  }
}

/** As `scanByCamera`, with the scanner that the phone's build brings, if that can be started. */
export async function scanCode(options?: ScanOptions): Promise<string | undefined> {
  return vendors.scanner
    ? vendors.scanner.scan().catch(() => scanByCamera(options))
    : scanByCamera(options)
}
