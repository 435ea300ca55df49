import app from '../../api/app'
import { gatewayAddress, isOk } from '../../api/request'
import { settings } from '../../config/settings'
import { navigateTo } from '../../platform/pageStack'
import { storage } from '../../platform/storage'
import { installedVersion } from '../../platform/version'

const packageKey = '__package_info__'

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

/** Opens the update page when a newer version was published; a failed look-up says nothing. */
export async function callCheckVersion() {
  const { code } = await installedVersion()
  const reply = await app.checkUpdate({ appCode: settings.appCode, verCode: code })
  if (!isOk(reply) || !reply.data)
    return
  const { verName, appPath, describe, isforce } = reply.data
  storage.set(packageKey, {
    version: verName,
    url: gatewayAddress() + appPath,
    type: 'source',
    platform: 'android',
    title: '发现新版本',
    subTitle: '更新日志',
    contents: describe || '',
    is_mandatory: String(isforce) === '1',
  } satisfies PendingUpdate)
  setTimeout(() => navigateTo('/pages/public/upgrade', { local_storage_key: packageKey }), 1000)
}
