import { modal, toast } from '@/orlet/platform/dialogs'
import { go } from '@/orlet/router'
import { scanCode } from '@/orlet/ui/scanCode'
import { readScanPayload } from './scanPayload'

/** Scans one of the platform's own codes and does what it asks for. */
export async function handleAppQrCode() {
  const text = await scanCode({ album: true })
  if (text === undefined)
    return
  const outcome = readScanPayload(text)
  if ('problem' in outcome)
    void toast(outcome.problem)
  else if ('page' in outcome)
    go(outcome.page, outcome.params)
  else if (await modal({ title: '即将打开外部网页', content: outcome.website, confirmText: '打开' }))
    go(outcome.website)
}
