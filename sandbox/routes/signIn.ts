import type { Hono } from 'hono'
import type { User } from '../data/users'
import { cfb } from '@noble/ciphers/aes.js'
import { accountOf, issueToken, ok, readToken, refuse, userOf } from '../core'
import { users } from '../data/users'

/** The same setting as the client's. */
const passwordKey = new TextEncoder().encode('sandboxsandbox16')

function decryptPassword(text: string) {
  try {
    return new TextDecoder().decode(cfb(passwordKey, passwordKey).decrypt(Uint8Array.from(atob(text), char => char.charCodeAt(0))))
  }
  catch {
    return undefined
  }
}

const smsCodes = new Map<string, string>()

export function sendSmsCode(phone: string) {
  const code = String(Math.floor(1000 + Math.random() * 9000))
  smsCodes.set(phone, code)
  // eslint-disable-next-line no-console -- the sandbox's log stands for the phone that gets the message
  console.info(`[sandbox] SMS code for ${phone}: ${code}`)
  return code
}

/** A code serves once. */
export function takeSmsCode(phone: string, code: string) {
  return Boolean(code) && smsCodes.get(phone) === code && smsCodes.delete(phone)
}

export function registerByPhone(phone: string, more: Partial<User> = {}): User {
  const userId = String(1000 + users.length + 1)
  const accountId = String(2000 + users.length + 1)
  const user: User = {
    userId,
    username: `u${phone}`,
    name: '',
    phone,
    personCertifyFlag: '0',
    accountId,
    accounts: [{ accountId, accountName: '', accountType: 'P', accountUserType: '0', compId: '', compName: '', qualifyList: [], permissions: [] }],
    avatar: '',
    email: '',
    ...more,
  }
  users.push(user)
  return user
}

function grant(query: Record<string, string>): User | string {
  const { grant_type, username, password = '', mobile = '', code = '', refresh_token } = query
  if (grant_type === 'refresh_token')
    return users.find(user => refresh_token === `refresh.${user.userId}`) ?? '刷新令牌已失效'
  if (grant_type === 'password') {
    const user = users.find(one => one.username === username || one.phone === username)
    return user && user.password === decryptPassword(password) ? user : '用户名或密码错误'
  }
  const [type, identity = ''] = mobile.split('@')
  if (type === 'SMS')
    return takeSmsCode(identity, code) ? users.find(user => user.phone === identity) ?? registerByPhone(identity) : '验证码错误'
  return users.find(user => user.userId === identity) ?? '账号不存在'
}

export default (app: Hono) => {
  app.post('/auth/oauth2/token', (c) => {
    const result = grant(c.req.query())
    return c.json(typeof result === 'string' ? refuse(result) : issueToken(result))
  })
  app.get('/auth/token/check_token', (c) => {
    const token = readToken(c.req.query('token'))
    return c.json(token ? ok({ expiresAt: new Date(token.expires).toISOString() }) : refuse('令牌无效'))
  })
  app.delete('/auth/token/logout', c => c.json(ok()))

  app.get('/admin/user/info', (c) => {
    const user = userOf(c)
    if (!user)
      return c.json(refuse('', 424), 424 as 400)
    const { accounts, password, ...sysUser } = user
    return c.json(ok({ sysUser: { ...sysUser, nickname: user.name || user.username }, roles: [], personCertifyFlag: user.personCertifyFlag, ...accountOf(c) }))
  })
  app.get('/admin/user/nimInfo', (c) => {
    const user = userOf(c)
    return c.json(user ? ok({ accid: `im${user.userId}`, imToken: `token${user.userId}` }) : refuse('未登录'))
  })

  app.get('/admin/client/getClientDetailsById/:id', c => c.json(ok({ additionalInformation: '{"captcha_flag":"1"}' })))
  app.get('/admin/mobile/:phone', (c) => {
    sendSmsCode(c.req.param('phone'))
    return c.json(ok(true, '发送成功'))
  })
}
