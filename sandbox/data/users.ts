/**
 * Defines the sample users and the accounts they act for, and fills the list of users. user() and
 * account() supply the usual values, and their last parameter overrides these field by field, so a
 * list such as permissions is replaced, not extended. The sample wallets, vehicles and work orders
 * refer to the same account ids.
 */
export interface Account {
  accountId: string
  accountName: string
  accountType: 'P' | 'C'
  accountUserType: '0' | '1'
  compId: string
  compName: string
  qualifyList: string[]
  permissions: string[]
}

export interface User {
  userId: string
  username: string
  name: string
  phone: string
  /** Nobody is asked for one who has none. */
  password?: string
  personCertifyFlag: '0' | '1'
  /** The active one of `accounts`. */
  accountId: string
  accounts: Account[]
  avatar: string
  email: string
  siteId?: number
  /** There while a WeChat account is bound. */
  wxUnionid?: string
}

/**
 * An empty compName makes a personal account, type 'P' without a compId. With a name, account 2002
 * is of type 'C' and has compId '92002'.
 */
function account(accountId: string, compName = '', more: Partial<Account> = {}): Account {
  return {
    accountId,
    accountName: compName,
    accountType: compName ? 'C' : 'P',
    accountUserType: '0',
    compId: compName ? `9${accountId}` : '',
    compName,
    qualifyList: [],
    permissions: ['kestrova_ai'],
    ...more,
  }
}

/**
 * The first account becomes the active one, so the list must not be empty and its order counts:
 * user 1002 starts as the company 2002, not as 2012.
 */
function user(userId: string, username: string, name: string, phone: string, accounts: Account[], more: Partial<User> = {}): User {
  return {
    userId,
    username,
    name,
    phone,
    password: 'Harbour#2026',
    personCertifyFlag: '1',
    accountId: accounts[0]!.accountId,
    accounts,
    avatar: '',
    email: '',
    siteId: 1,
    ...more,
  }
}

/** An account for each kind of user; the password of all is `Harbour#2026`. */
export const users: User[] = [
  user('1001', 'driver', '陈师傅', '13800000001', [account('2001', '', { qualifyList: ['TRUCKER'] })]),
  user('1002', 'fleet', '王调度', '13800000002', [
    account('2002', '澜汐顺达车队', { qualifyList: ['FLEET'] }),
    account('2012'),
  ]),
  user('1003', 'shipper', '李经理', '13800000003', [account('2003', '青螺进出口贸易有限公司', { qualifyList: ['FREIGHT_FORWARDER'] })]),
  user('1004', 'shipowner', '赵船东', '13800000004', [account('2004', '望澜航运有限公司', { qualifyList: ['SHIP_COMPANY', 'SHIP_AGENCY'] })]),
  user('1005', 'terminal', '孙站长', '13800000005', [account('2005', '北港集装箱码头', { qualifyList: ['QUAY', 'STATION'] })]),
  user('1006', 'tally', '周理货', '13800000006', [account('2006', '北港理货有限公司', { accountUserType: '1' })]),
  user('1007', 'newcomer', '', '13800000007', [account('2007')], { personCertifyFlag: '0' }),
]
