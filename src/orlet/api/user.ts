import { chosenPaths } from '../config/chosenPaths'
import { answer, DELETE, GET, quiet } from './endpoint'

const paths = chosenPaths.user

export interface UserRecord {
  userId: string
  username: string
  phone: string
  /** Stored path. */
  avatar: string
  nickname: string
  name: string
  email: string
  siteId?: string | number
  [key: string]: unknown
}

export interface ActiveAccount {
  accountId: string
  accountName: string
  /** "P" personal, "C" company. */
  accountType: string
  /** "0" for the account's main user. */
  accountUserType: string
  compId: string
  compName: string
}

export interface Profile extends ActiveAccount {
  sysUser: UserRecord
  qualifyList: string[]
  permissions: string[]
  roles: unknown[]
  /** "1" when the person is certified. */
  personCertifyFlag: string
}

export default {
  getNimInfo: GET(paths.nimInfo, answer<{ accid: string, imToken: string }>(), quiet),
  profile: GET(paths.profile, answer<Profile>()),
  logout: DELETE(paths.logout, quiet),
}
