import { vendors } from '../platform/vendors'
import { openPopup } from './choose'

interface ScanOptions {
  /** Also takes a code from a picture that the user chooses. */
  album?: boolean
}

/** The text of one QR code, read by the camera; nothing when the user turned away. */
export function scanByCamera(options: ScanOptions = {}): Promise<string | undefined> {
  return openPopup(() => import('./ScanPopup.vue'), options)
}

/** As `scanByCamera`, with the scanner that the phone's build brings, if that can be started. */
export async function scanCode(options?: ScanOptions): Promise<string | undefined> {
  return vendors.scanner
    ? vendors.scanner.scan().catch(() => scanByCamera(options))
    : scanByCamera(options)
}
