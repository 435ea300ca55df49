import app from '../../api/app'
import { gatewayAddress, isOk } from '../../api/request'
import { settings } from '../../config/settings'
import { navigateTo, openPages } from '../../platform/pageStack'
import { storage } from '../../platform/storage'
import { installedVersion } from '../../platform/version'
import { webAddress } from '../../platform/webView'

export const packageKey = '__package_info__'

/** What the update page reads under the key in its query. */
export interface PendingUpdate {
  version: string
  url: string
  type: 'source'
  platform: 'android'
  title: string
  subTitle: string
  contents: string
  is_mandatory: boolean
}

const updatePage = '/pages/public/upgrade'

/** What will be installed comes from the gateway itself, and by a way on which nobody can change it. */
export function isTrustedPackage(url: string, gateway = gatewayAddress()) {
  const address = webAddress(url)
  const isLocal = /^(?:localhost|127\.0\.0\.1)$/.test(address?.hostname ?? '')
  return address?.origin === webAddress(gateway)?.origin && (address?.protocol === 'https:' || isLocal)
}

/** Opens the update page when a newer version was published. Resolves with whether there is one, with nothing when nobody told. */
export async function callCheckVersion() {
  const { code } = await installedVersion()
  const reply = await app.checkUpdate({ appCode: settings.appCode, verCode: code })
  if (!isOk(reply))
    return
  if (!reply.data) {
    // What has been installed since holds nobody up any more.
    storage.remove(packageKey)
    return false
  }
  const { verName, appPath, describe, isforce } = reply.data
  const url = gatewayAddress() + appPath
  if (!isTrustedPackage(url))
    return
  storage.set(packageKey, {
    version: verName,
    url,
    type: 'source',
    platform: 'android',
    title: '发现新版本',
    subTitle: '更新日志',
    contents: describe || '',
    is_mandatory: String(isforce) === '1',
  } satisfies PendingUpdate)
  setTimeout(() => {
    if (!openPages.some(({ path }) => path === updatePage))
      navigateTo(updatePage, { local_storage_key: packageKey })
  }, 1000)
  return true
}
