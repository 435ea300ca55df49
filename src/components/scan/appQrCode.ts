import { toast } from '@/orlet/platform/dialogs'
import { scanCode } from '@/orlet/ui/scanCode'
import { openTarget } from '@/orlet/utils/outsideTarget'
import { readScanPayload } from './scanPayload'

/** Scans one of the platform's own codes and does what it asks for. */
export async function handleAppQrCode() {
  const text = await scanCode({ album: true })
  if (text === undefined)
    return
  const outcome = readScanPayload(text)
  if ('problem' in outcome)
    void toast(outcome.problem)
  else
    await openTarget(outcome)
}
