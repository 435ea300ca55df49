import { pageMetaTable, webViewPage } from '../config/pages'
import { decodedText, webAddress } from '../platform/webView'
import { go, openWebsite, resolve } from '../router'

export type OutsideTarget = { page: string, params?: Record<string, unknown> } | { website: string }

/** Codes and messages come from outside: they open screens of this application, and nothing else unasked. */
export function readTarget(address: unknown, params?: Record<string, unknown>): OutsideTarget | undefined {
  if (typeof address !== 'string')
    return
  const { path, query } = resolve(address, params)
  // Whoever names the web view means the page in it.
  const website = webAddress(path === webViewPage ? decodedText(query.url) : address)
  if (website)
    return { website: website.href }
  if (path !== webViewPage && pageMetaTable.has(path))
    return { page: address, params }
}

export async function openTarget(target: OutsideTarget) {
  if ('page' in target)
    go(target.page, target.params)
  else
    await openWebsite(target.website)
}
