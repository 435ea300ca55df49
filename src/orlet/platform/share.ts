import type { OpenPage } from './pageStack'
import { pageMetaTable } from '../config/pages'
import { settings } from '../config/settings'
import { isPhone } from './device'
import { toAddress } from './pageStack'
import { vendors } from './vendors'

export interface SharePoster {
  type: 'user' | 'goods' | 'groupon'
  title?: string
  image?: string
  /** Fen for goods; shown as it stands for a group purchase. */
  price?: string | number
  currency?: string
}

export interface ShareInfo {
  title: string
  desc: string
  image: string
  /** Opens the same screen for whoever follows it; empty when there is none to give. */
  link: string
  poster: SharePoster
}

/** A phone package stands at an address that only it can open. */
function webAddress() {
  return settings.webAddress || (isPhone ? '' : location.origin + location.pathname)
}

/** What sharing a page tells, with what the page itself adds to it. */
export function getShareInfo(page: OpenPage, content: Partial<ShareInfo> = {}): ShareInfo {
  const web = webAddress()
  return {
    title: pageMetaTable.get(page.path)?.navigationTitle || settings.applicationName,
    desc: '',
    image: web && new URL('static/logo.png', web).href,
    link: web && `${web}#${toAddress(page)}`,
    poster: { type: 'user' },
    ...content,
  }
}

/** False where there is no WeChat to share to. What the user does there is not told. */
export function shareToWeChat({ link, title, desc, image }: ShareInfo) {
  if (!vendors.wechat)
    return false
  // The address of a stored file may carry the user's token.
  const imageUrl = image.includes('token=') ? '' : image
  void vendors.wechat.shareLink({ href: link, title, summary: desc, imageUrl }).catch(() => {})
  return true
}
