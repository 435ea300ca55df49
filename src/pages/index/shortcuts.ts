import { storage } from '@/orlet/platform/storage'
import { useUserStore } from '@/orlet/store/user'

/** The functions that a user keeps on the home page, one list for each account. */
export interface Shortcut {
  name: string
  icon: string
  /** Empty for the scan of a dispatch order. */
  path: string
}

const vehicles: Shortcut = { name: '车辆管理', icon: 'common common-cheliangguanli', path: '/pages/index/app/driver/list_vehiclemanagement' }

const personalShortcuts: Shortcut[] = [
  vehicles,
  { name: '运单列表', icon: 'service service-gongluyundan', path: '/pages/driver/index' },
  { name: '资质认证', icon: 'common common-getizizhi', path: '/pages/user/qualify/index' },
  { name: '扫码接单', icon: 'service service-saomajiedan', path: '' },
]

const companyShortcuts: Shortcut[] = [
  vehicles,
  { name: '资质认证', icon: 'common common-yewuzizhi', path: '/pages/user/companyQualify/index' },
  { name: '司机管理', icon: 'common common-sijiguanli', path: '/pages/index/app/driverManagement/list' },
  { name: '开票资料', icon: 'common common-kaipiaoziliao', path: '/pages/user/bill/list' },
]

/** Nothing while nobody knows whose list it is. */
function storageKey() {
  const { isLogin, accountInfo, userInfo } = useUserStore()
  return isLogin && userInfo.userId && ['moreApp', accountInfo.accountId, userInfo.userId].filter(Boolean).join('_')
}

/** Those the user chose, or the usual ones of such an account. */
export function loadShortcuts(): Shortcut[] {
  const key = storageKey()
  const chosen = key ? storage.get<Shortcut[]>(key) : undefined
  return chosen ?? (useUserStore().accountInfo.accountType === 'C' ? companyShortcuts : personalShortcuts)
}

export function saveShortcuts(list: Shortcut[]) {
  const key = storageKey()
  if (key)
    storage.set(key, list)
}

/**
 * The picture behind the icon of a function: an address, "local-x" for a drawing, or a glyph's name
 * ("common common-x"). Glyphs stand by the dozen on the first screen, where drawings would cost too much time.
 */
export function iconAddress(icon = '') {
  if (icon.includes('/'))
    return icon
  const name = icon.split(' ').at(-1)!
  return name.startsWith('local-') ? `/static/icons/svg/${name.slice(6)}.svg` : `/static/icons/glyph/${name}.png`
}
