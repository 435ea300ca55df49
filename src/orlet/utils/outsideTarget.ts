import { pageMetaTable } from '../config/pages'
import { modal } from '../platform/dialogs'
import { webAddress } from '../platform/webView'
import { go } from '../router'

export type OutsideTarget = { page: string, params?: Record<string, unknown> } | { website: string }

/** Codes and messages come from outside: they open screens of this application, and nothing else unasked. */
export function readTarget(address: unknown, params?: Record<string, unknown>): OutsideTarget | undefined {
  if (typeof address !== 'string')
    return
  if (pageMetaTable.has(address.split('?')[0]!))
    return { page: address, params }
  const website = webAddress(address)
  return website && { website: website.href }
}

export async function openTarget(target: OutsideTarget) {
  if ('page' in target)
    go(target.page, target.params)
  else if (await modal({ title: '即将打开外部网页', content: target.website, confirmText: '打开' }))
    go(target.website)
}
