/*
 * Signs users in and registers them, by password, by SMS code or through a bound WeChat identity,
 * and hands out tokens. An SMS code is sent once a picture puzzle is solved, waits in a map under
 * the phone number, and is used up by the step that accepts it. A WeChat identity without a user
 * waits under a temporary id until a phone number is proven. Handlers for the account popup answer
 * through shopGrant and shopRefusal, the others mostly through ok and refuse, though they share
 * the same users and codes.
 */
import type { Hono } from 'hono'
import type { User } from '../data/users'
import { cfb } from '@noble/ciphers/aes.js'
import { accountOf, idOf, issueToken, ok, readToken, refuse, userOf } from '../core'
import { openBooks } from '../data/addedServices'
import { users } from '../data/users'
import { yuan } from '../data/wallet'
import { takeCaptcha } from './captcha'

/** The same setting as the client's. */
const passwordKey = new TextEncoder().encode('sandboxsandbox16')

/**
 * Undoes the client's encryption: Base64 to bytes, then AES in CFB mode with passwordKey as both
 * key and initial vector. The client has to use the same sixteen bytes for both.
 */
function decryptPassword(text: string) {
  try {
    return new TextDecoder().decode(cfb(passwordKey, passwordKey).decrypt(Uint8Array.from(atob(text), char => char.charCodeAt(0))))
  }
  catch {
    return undefined
  }
}

/** "0" lets passwords pass without a picture puzzle. */
export const clientDetails = { captcha_flag: '1' }

/**
 * Holds one code per phone number, so sending another replaces the one before.
 */
const smsCodes = new Map<string, string>()

export function sendSmsCode(phone: string) {
  // Gives four digits without a leading zero, from 1000 to 9999: a random 0.5 makes 1000 + 4500 =
  // 5500.
  const code = String(Math.floor(1000 + Math.random() * 9000))
  smsCodes.set(phone, code)
  // eslint-disable-next-line no-console -- the sandbox's log stands for the phone that gets the message
  console.info(`[sandbox] SMS code for ${phone}: ${code}`)
  return code
}

/** A code serves once. */
export function takeSmsCode(phone: string, code: string) {
  // The code is deleted only after it has matched, so a wrong entry leaves it usable. Callers make
  // their other checks first, because a success here spends it.
  return Boolean(code) && smsCodes.get(phone) === code && smsCodes.delete(phone)
}

/**
 * Both ids follow from the number of users: with 5 present, the new ones are 1006 and 2006. They
 * stay unique only as long as nobody is removed from the array. Fields in `more` override the
 * defaults.
 */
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
    siteId: 1,
    ...more,
  }
  users.push(user)
  return user
}

/** The endpoints behind the account popup answer with `error`. */
const shopRefusal = (msg: string) => ({ error: 1, msg, data: null })
const shopGrant = (user: User) => ({ error: 0, msg: '', data: issueToken(user) })

/**
 * Answers a message on refusal and undefined on success, so that both families of endpoints can
 * wrap it in their own shape. The phone is checked first, which saves the code when the number is
 * unknown.
 */
function resetPassword(phone: string, code: string, password: string) {
  const user = users.find(one => one.phone === phone)
  if (!user)
    return '该手机号未注册'
  if (!takeSmsCode(phone, code))
    return '验证码错误'
  user.password = password
}

/** WeChat accounts by the identity that their authorisation gives, and those that wait for a phone number. */
const boundUsers = new Map<string, string>()
/**
 * Leads from the id handed to the client to the identity waiting for a phone number.
 */
const pendingBinds = new Map<string, string>()

/**
 * Answers the user, or a message that says why there is none; the token endpoint tells the two
 * apart by their type.
 */
function grant(query: Record<string, string>): User | string {
  const { grant_type, username, password = '', mobile = '', code = '', refresh_token } = query
  if (grant_type === 'refresh_token')
    return users.find(user => refresh_token === `refresh.${user.userId}`) ?? '刷新令牌已失效'
  if (grant_type === 'password') {
    // With the flag at any other value, takeCaptcha isn't called at all.
    if (clientDetails.captcha_flag === '1' && !takeCaptcha(code))
      return '请重新完成图形验证'
    const user = users.find(one => one.username === username || one.phone === username)
    return user && user.password === decryptPassword(password) ? user : '用户名或密码错误'
  }
  // `mobile` joins a type and an identity with "@", so 'SMS@' and a phone number split into those
  // two. Without "@" the identity is empty.
  const [type, identity = ''] = mobile.split('@')
  // A right code for an unknown phone number registers it, so signing in and signing up are one
  // step here.
  if (type === 'SMS')
    return takeSmsCode(identity, code) ? users.find(user => user.phone === identity) ?? registerByPhone(identity) : '验证码错误'
  return users.find(user => user.userId === identity) ?? '账号不存在'
}

export default (app: Hono) => {
  app.post('/auth/oauth2/token', (c) => {
    const result = grant(c.req.query())
    // A success is the bare token answer without the ok wrapper, while a refusal has the usual
    // shape.
    return c.json(typeof result === 'string' ? refuse(result) : issueToken(result))
  })
  app.get('/auth/token/check_token', (c) => {
    const token = readToken(c.req.query('token'))
    return c.json(token ? ok({ expiresAt: new Date(token.expires).toISOString() }) : refuse('令牌无效'))
  })
  app.delete('/auth/token/logout', c => c.json(ok()))

  app.get('/admin/user/info', (c) => {
    const user = userOf(c)
    // 424 goes into the body and the HTTP status alike; the cast is there for Hono's types.
    if (!user)
      return c.json(refuse('', 424), 424 as 400)
    // Takes the password and the list of accounts out, so that sysUser goes to the client without
    // them.
    const { accounts, password, ...sysUser } = user
    const { balance, commission } = openBooks(user.accountId)
    return c.json(ok({ sysUser: { ...sysUser, nickname: user.name || user.username, money: yuan(balance), commission: yuan(commission) }, roles: [], personCertifyFlag: user.personCertifyFlag, ...accountOf(c) }))
  })
  app.get('/admin/user/nimInfo', (c) => {
    const user = userOf(c)
    return c.json(user ? ok({ accid: `im${user.userId}`, imToken: `token${user.userId}` }) : refuse('未登录'))
  })

  // The details are JSON text within the JSON answer, so the client has to parse them a second
  // time.
  app.get('/admin/client/getClientDetailsById/:id', c => c.json(ok({ additionalInformation: JSON.stringify(clientDetails) })))
  app.get('/admin/mobile/:phone', (c) => {
    const phone = c.req.param('phone')
    if (!takeCaptcha(c.req.query('code')))
      return c.json(refuse('请重新完成图形验证'))
    if (!/^1\d{10}$/.test(phone))
      return c.json(refuse('手机号格式不正确'))
    // Only type 'retrieveUser' asks for a registered number; other types must let new ones
    // through, since a code is needed to register.
    if (c.req.query('type') === 'retrieveUser' && !users.some(user => user.phone === phone))
      return c.json(refuse('该手机号未注册'))
    sendSmsCode(phone)
    return c.json(ok(true, '发送成功'))
  })

  app.get('/admin/social/checkSocialBind', (c) => {
    const identity = c.req.query('inStr') ?? ''
    const userId = boundUsers.get(identity)
    if (userId)
      return c.json(ok(userId))
    const bindId = idOf()
    pendingBinds.set(bindId, identity)
    // Code 99 tells the client to ask for a phone number, and to send this id back as inStr to
    // registerAndBindSocial.
    return c.json({ code: 99, msg: '该微信尚未绑定账号', data: bindId })
  })
  app.post('/admin/social/registerAndBindSocial', (c) => {
    const { inStr = '', phone = '', code = '' } = c.req.query()
    const identity = pendingBinds.get(inStr)
    if (!identity)
      return c.json(refuse('微信授权已过期，请重新登录'))
    if (!takeSmsCode(phone, code))
      return c.json(refuse('验证码错误'))
    const { userId } = users.find(user => user.phone === phone) ?? registerByPhone(phone)
    // The waiting entry goes only after the code was right, so a mistyped code can be tried again
    // with the same id.
    pendingBinds.delete(inStr)
    boundUsers.set(identity, userId)
    return c.json(ok(userId))
  })

  app.post('/admin/register/user', async (c) => {
    const { sysUser: { phone }, code } = await c.req.json()
    // Checked before the code is taken, so that a refusal here doesn't spend it.
    if (users.some(user => user.phone === phone))
      return c.json(refuse('该手机号已注册，请直接登录'))
    if (!takeSmsCode(phone, code))
      return c.json(refuse('验证码错误'))
    registerByPhone(phone)
    return c.json(ok())
  })
  app.post('/admin/register/retrievePassword', async (c) => {
    const { phone, code, password } = await c.req.json()
    const refusal = resetPassword(phone, code, password)
    return c.json(refusal ? refuse(refusal) : ok())
  })

  app.post('/admin/user/accountLogin', async (c) => {
    const { account, password } = await c.req.json()
    // Compared as sent: decryptPassword serves only the password grant.
    const user = users.find(one => (one.username === account || one.phone === account) && one.password === password)
    return c.json(user ? shopGrant(user) : shopRefusal('账号或密码错误'))
  })
  app.post('/admin/user/smsLogin', async (c) => {
    const { mobile, code } = await c.req.json()
    const user = users.find(one => one.phone === mobile)
    // An unknown number is refused here, whereas the SMS grant would register it.
    if (!user)
      return c.json(shopRefusal('该手机号未注册'))
    return c.json(takeSmsCode(mobile, code) ? shopGrant(user) : shopRefusal('验证码错误'))
  })
  app.post('/admin/user/smsRegister', async (c) => {
    const { mobile, code, password } = await c.req.json()
    if (users.some(user => user.phone === mobile))
      return c.json(shopRefusal('该手机号已注册，请直接登录'))
    // registerByPhone runs only once the code is accepted, so a wrong code creates no user.
    return c.json(takeSmsCode(mobile, code) ? shopGrant(registerByPhone(mobile, { password })) : shopRefusal('验证码错误'))
  })
  app.post('/admin/user/resetPassword', async (c) => {
    const { mobile, code, password } = await c.req.json()
    const refusal = resetPassword(mobile, code, password)
    return c.json(refusal ? shopRefusal(refusal) : { error: 0, msg: '', data: null })
  })
}
