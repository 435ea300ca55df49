/*
 * Drives the sign-in page through the rendered app by password, SMS code and WeChat, and checks
 * where each way leads and what stays behind in storage. openSignIn opens the page and waits until
 * its captcha rule has been answered; then the tests type, tap and wait for the next page. The app
 * starts once, and before each test the captcha flag, the WeChat vendor, the user and the page
 * stack are put back.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import login from '@/orlet/api/login'
import { homePage, signInPage } from '@/orlet/config/pages'
import { navigateTo, openPages, reLaunch, topPage } from '@/orlet/platform/pageStack'
import { storage } from '@/orlet/platform/storage'
import { vendors } from '@/orlet/platform/vendors'
import { useUserStore } from '@/orlet/store/user'
import { users } from '../../../../sandbox/data/users'
import { planFailure } from '../../../../sandbox/failures'
import { clientDetails, sendSmsCode } from '../../../../sandbox/routes/signIn'
import { arriveAt, find, screen, see, solvePuzzle, startApp, tap, type, valueOf } from '../../../../sandbox/testScreen'

/**
 * The spy lets the real call through; it only shows when the page has asked for the rule.
 */
const captchaRule = vi.spyOn(login, 'getLoginClient')

async function openSignIn(query: Record<string, string> = {}, agrees = true) {
  // Without this, a call from an earlier visit would end the wait below at once.
  captchaRule.mockClear()
  navigateTo(signInPage, query)
  await vi.waitFor(() => expect(captchaRule).toHaveBeenCalled(), 15_000)
  // The recorded result is the promise itself. Waiting for it makes sure that the answer on the
  // puzzle is in before anything is tapped.
  await captchaRule.mock.results.at(-1)!.value
  if (agrees)
    screen().querySelector<HTMLElement>('.s-agreement .van-checkbox')!.click()
  await flushPromises()
}

/**
 * The default password is the first user's, yet the last test signs in as fleet with it too, so
 * those two sandbox users must share it.
 */
function fillPassword(username = 'driver', password = users[0]!.password!) {
  type('请输入手机号/用户名', username)
  type('请输入密码', password)
}

beforeAll(() => startApp(signInPage), 60_000)
beforeEach(() => {
  clientDetails.captcha_flag = '0'
  vendors.wechat = undefined
  useUserStore().resetUserData()
  reLaunch(homePage)
})

it('signs in by password behind the picture puzzle and returns to the page that asked', async () => {
  // With this flag the password sign-in stands behind the puzzle; the other password tests run
  // without it.
  clientDetails.captcha_flag = '1'
  await openSignIn({ redirectUrl: '/pages/user/info' })
  fillPassword()
  tap('登录')
  await solvePuzzle()
  await arriveAt('/pages/user/info')
  expect(useUserStore().userInfo.username).toBe('driver')
  expect(storage.get('token')).toMatch(/^Bearer 1001/)
  expect(storage.get('refresh_token')).toBe('refresh.1001')
})

it.each([
  ['a refusal', { kind: 'refuse', msg: '用户名或密码错误' }, '用户名或密码错误'],
  ['a lost connection', { kind: 'drop' }, '网络连接失败，请稍后重试'],
] as const)('keeps the fields after %s, and the next tap tries again', async (_, failure, text) => {
  await openSignIn()
  fillPassword()
  // The failure strikes one request only: the second tap sends the same fields and gets through.
  planFailure({ path: '/oauth2/token', ...failure })
  tap('登录')
  await see(text)
  expect(storage.get('token')).toBeUndefined()
  expect(valueOf('请输入密码')).toBe(users[0]!.password)
  await flushPromises()
  tap('登录')
  await arriveAt(homePage)
})

it.each([[true, 'driver'], [false, '']])('remembers the account name only when asked to (%s), and no password in a browser', async (remember, name) => {
  // As earlier versions kept it.
  storage.set('password', users[0]!.password)
  await openSignIn()
  // Keyboards write a blank after a word that they complete.
  fillPassword('driver ')
  if (!remember)
    screen().querySelector<HTMLElement>('.login__remember')!.click()
  tap('登录')
  await arriveAt(homePage)
  await openSignIn()
  // The name was typed with a blank at its end and is expected back without it.
  expect(valueOf('请输入手机号/用户名')).toBe(name)
  expect(valueOf('请输入密码')).toBe('')
  // Searches everything that is stored, so the password may neither stay under its old key nor
  // turn up under a new one.
  expect(JSON.stringify(localStorage)).not.toContain(users[0]!.password)
})

it('asks for the agreement first, sends nothing, and finds the same fields afterwards', async () => {
  const send = vi.spyOn(globalThis, 'fetch')
  await openSignIn({ cate: 'true', redirectUrl: '/pages/user/info' }, false)
  type('请输入手机号', '13800000001')
  type('请输入验证码', '4711')
  tap('登录 / 注册')
  await arriveAt('/pages/public/contract-text')
  await see('禾川商城隐私协议')
  // While the terms are open, the typed code must be kept somewhere other than localStorage.
  expect(JSON.stringify(localStorage)).not.toContain('4711')
  tap('同意')
  await arriveAt(signInPage)
  await flushPromises()
  // Agreeing goes back to the page that was left instead of opening another, and its fields are
  // still filled in.
  expect(openPages.filter(page => page.path === signInPage)).toHaveLength(1)
  expect(valueOf('请输入验证码')).toBe('4711')
  expect(screen().querySelector('.s-agreement [aria-checked=true]')).toBeTruthy()
  expect(storage.get('privacyAgreed')).toBe(true)
  expect(send.mock.calls.filter(([url]) => String(url).includes('/oauth2/token'))).toHaveLength(0)
  send.mockRestore()
})

it('signs in by SMS code, and leads home when the return address is none of its pages', async () => {
  await openSignIn({ cate: 'true', redirectUrl: 'https://elsewhere.example/' })
  type('请输入手机号', '+86 138 0000 0002')
  await flushPromises()
  tap('获取验证码')
  await solvePuzzle()
  await see('发送成功')
  expect(find('60秒后重试')).toHaveProperty('disabled', true)
  // The code is made for the bare 11 digits, while the field holds a country code and blanks;
  // signing in works only if the form reduces the number to the same digits.
  type('请输入验证码', sendSmsCode('13800000002'))
  tap('登录 / 注册')
  await arriveAt(homePage)
  expect(useUserStore().userInfo.username).toBe('fleet')
})

it('signs a bound WeChat user in and takes an unbound one to the phone number', async () => {
  await openSignIn({ redirectUrl: '/pages/user/info' })
  tap('微信登录')
  await see('当前环境不支持微信登录')

  // Every call gives the same code, so both taps stand for one WeChat person, unbound at first and
  // bound further down.
  vendors.wechat = { authorize: async () => ({ code: 'someone' }), shareLink: async () => {} }
  tap('微信登录')
  await arriveAt('/pages/index/login/bindPhone')
  const { query: { redirectUrl }, record } = topPage.value!
  const { uuId } = record as { uuId: string }
  expect(redirectUrl).toBe('/pages/user/info')

  // Binds through the API with the id that the page was given, since the binding form is not under
  // test here.
  await login.registerAndBindSocial('13800000003', sendSmsCode('13800000003'), uuId)
  reLaunch(homePage)
  await openSignIn({ redirectUrl: '/pages/user/info' })
  tap('微信登录')
  await arriveAt('/pages/user/info')
  expect(useUserStore().userInfo.username).toBe('shipper')
})

it('keeps the open screens for the user whose identity expired, and closes them for another', async () => {
  const user = useUserStore()
  const signIn = async (name: string) => {
    await openSignIn({ redirectUrl: '/pages/public/policy-list' })
    fillPassword(name)
    tap('登录')
    await vi.waitFor(() => expect(user.userInfo.username).toBe(name), 15_000)
    await arriveAt('/pages/public/policy-list')
    // Handed back as an object, so that toBe tells whether the very same open page survived and
    // not just one with an equal path.
    return topPage.value
  }
  const before = await signIn('driver')
  user.clearToken()
  expect(await signIn('driver')).toBe(before)
  user.clearToken()
  expect(await signIn('fleet')).not.toBe(before)
  expect(openPages).not.toContain(before)
})
