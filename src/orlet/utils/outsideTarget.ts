import { withoutInsideOnly } from '../config/insideOnly'
import { pageMetaTable, webViewPage } from '../config/pages'
import { modal } from '../platform/dialogs'
import { decodedText, webAddress } from '../platform/webView'
import { go, resolve } from '../router'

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
  if ('page' in target) {
    const inside = resolve(target.page, target.params)
    go({ url: inside.path, params: withoutInsideOnly(inside) })
  }
  else if (await modal({ title: '即将打开外部网页', content: target.website, confirmText: '打开' })) {
    go(target.website)
  }
}
