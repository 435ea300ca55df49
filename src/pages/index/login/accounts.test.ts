/*
 * Drives registration, password recovery, phone binding and the account popup through the rendered
 * app, against the sandbox gateway. One app serves all the tests; beforeEach puts back the captcha
 * flag, both stores and the page stack, but not the sandbox's users. A password or phone number
 * changed by one test therefore stays changed for those after it, which is why the tests that
 * alter a user mostly sign in as different ones. The popup tests skip the sign-in page by handing
 * a sandbox token to the user store.
 */
import type { ApiResult } from '@/orlet/api/request'
import { flushPromises } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import login from '@/orlet/api/login'
import { homePage, signInPage } from '@/orlet/config/pages'
import { navigateTo, openPages, pressBack, reLaunch, topPage } from '@/orlet/platform/pageStack'
import { storage } from '@/orlet/platform/storage'
import { openAccountModal, useModalStore } from '@/orlet/store/modal'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../../sandbox/core'
import { users } from '../../../../sandbox/data/users'
import { planFailure } from '../../../../sandbox/failures'
import { clientDetails, sendSmsCode } from '../../../../sandbox/routes/signIn'
import { answer, arriveAt, find, screen, see, solvePuzzle, startApp, tap, type, valueOf } from '../../../../sandbox/testScreen'

const registerPage = '/pages/index/register/register'
const recoveryPage = '/pages/index/findpassword/findpassword'
const bindingPage = '/pages/index/login/bindPhone'
const termsPage = '/pages/public/contract-text'

/**
 * The default is worked out at each call, so it means the screen on top at that moment. The click
 * toggles the box: a second call on the same form would take the agreement back.
 */
const agree = (within = screen()) => within.querySelector<HTMLElement>('.s-agreement .van-checkbox')!.click()
/**
 * Null while the top screen holds no popup, in spite of the type; the waits below rely on asking
 * again each time.
 */
const popup = () => screen().querySelector<HTMLElement>('.s-auth-modal')!
/**
 * A popup that is hidden and one that has left the screen both count as closed.
 */
const popupCloses = () => vi.waitFor(() => expect(popup()?.style.display ?? 'none').toBe('none'), 15_000)
const signIn = (name: string) => useUserStore().signIn(issueToken(users.find(user => user.username === name)!))

/**
 * The record goes to the page beside its query; the binding test hands over its uuId that way.
 */
async function open(path: string, query = {}, record?: object) {
  navigateTo(path, query, record)
  await vi.waitFor(() => expect(screen().querySelector('.sign-in-form')).toBeTruthy(), 15_000)
}

async function openForm(...[kind]: Parameters<typeof openAccountModal>) {
  openAccountModal(kind)
  await vi.waitFor(() => expect(popup()?.querySelector('form')).toBeTruthy(), 15_000)
  await flushPromises()
}

beforeAll(() => startApp(signInPage, registerPage, recoveryPage, bindingPage, termsPage, homePage), 60_000)
beforeEach(async () => {
  // This does not switch off the puzzle before an SMS code: the first test still has to solve one.
  clientDetails.captcha_flag = '0'
  useModalStore().$reset()
  useUserStore().resetUserData()
  reLaunch(homePage)
  await vi.waitFor(() => expect(screen().querySelector('.s-layout')).toBeTruthy(), 15_000)
})

it('registers by phone number and signs in with it', async () => {
  const phone = '13900000001'
  await open(signInPage, { cate: 'true' })
  // The last sign-in of this test ticks nothing again, so it depends on this agreement outliving
  // the registration.
  agree()
  await open(registerPage)
  type('请输入手机号', phone)
  tap('注册')
  await see('请先勾选同意《平台协议》')
  agree()
  await flushPromises()
  tap('获取验证码')
  await solvePuzzle()
  await see('发送成功')
  expect(valueOf('请输入验证码')).toBe('')
  // The code field was just seen to be empty, so this attempt goes out without a code and must be
  // refused.
  tap('注册')
  await see('验证码错误')
  type('请输入验证码', sendSmsCode(phone))
  tap('注册')
  await see('注册成功')
  await arriveAt(signInPage)
  // Registration has to return to the sign-in page that was already open, not put a second one on
  // top.
  expect(openPages.filter(page => page.path === signInPage)).toHaveLength(1)

  type('请输入手机号', phone)
  type('请输入验证码', sendSmsCode(phone))
  tap('登录 / 注册')
  await arriveAt(homePage)
  expect(useUserStore().userInfo.phone).toBe(phone)
})

it('recovers a password, and keeps what was typed while the gateway refuses', async () => {
  const phone = '13800000005'
  await open(recoveryPage)
  type('请输入手机号', phone)
  // Harbour2026 lacks a special character and also differs from the repeated Berth#2027. The
  // message about characters must come first; once Berth#2026 passes that rule, the mismatch is
  // told.
  type('请输入密码', 'Harbour2026')
  type('请再次输入密码', 'Berth#2027')
  agree()
  await flushPromises()
  tap('找回密码')
  await see('密码需由大小写字母、数字、特殊符号【!@#$】组成')
  await answer('确定')
  type('请输入密码', 'Berth#2026')
  await flushPromises()
  tap('找回密码')
  await see('两次密码不一致')
  type('请再次输入密码', 'Berth#2026')
  tap('显示密码')
  await flushPromises()
  // The switch has to uncover the repeated password as well, not just the first field.
  expect(find('请再次输入密码')).toHaveProperty('type', 'text')
  tap('找回密码')
  await see('找回失败：验证码错误')
  expect(valueOf('请输入密码')).toBe('Berth#2026')
  type('请输入验证码', sendSmsCode(phone))
  await flushPromises()
  tap('找回密码')
  await see('恭喜您，找回密码成功！')
  await answer('去登录')
  await arriveAt(signInPage)
  // Read from the sandbox's own list, which shows that the new password arrived there and not
  // merely that the screen said so.
  expect(users.find(user => user.phone === phone)!.password).toBe('Berth#2026')
})

it('binds a phone number to a WeChat sign-in; a lost sign-in is tried again without a second binding', async () => {
  const reply = await login.checkSocialBind('a new person')
  // A name that is not bound yet gets an id in the reply's data, and the binding form needs it to
  // know whom to bind.
  await open(bindingPage, { redirectUrl: termsPage }, { uuId: (reply as ApiResult<string>).data })
  type('请输入手机号', '13800000006')
  type('请输入验证码', '0')
  tap('确定')
  await see('绑定提示')
  await answer('取消')
  type('请输入验证码', sendSmsCode('13800000006'))
  // Only the token request fails, so the binding before it goes through. The second tap sends the
  // same fields and must get past that finished binding.
  planFailure({ path: '/oauth2/token', kind: 'drop' })
  await flushPromises()
  tap('确定')
  await see('网络连接失败，请稍后重试')
  await flushPromises()
  tap('确定')
  await arriveAt(homePage)
  expect(useUserStore().userInfo.username).toBe('tally')
  // These credentials may come after the home page is shown, hence the wait instead of a plain
  // check.
  await vi.waitFor(() => expect(storage.get('imCredentials')).toMatchObject({ account: 'im1006' }), 15_000)
})

it('signs in from the account popup, which waits below the terms that it asks to agree to', async () => {
  await openForm()
  type('请输入账号', 'driver', popup())
  type('请输入密码', 'Harbour#2026', popup())
  tap('登录', popup())
  await see('请勾选同意')
  tap('《隐私协议》', popup())
  await arriveAt(termsPage)
  // The popup belongs to the home screen below, so it is not found in the terms on top. After
  // going back, the name is still there, and the password typed before is good enough to sign in
  // with.
  expect(popup()).toBeNull()
  pressBack()
  await arriveAt(homePage)
  expect(valueOf('请输入账号', popup())).toBe('driver')
  agree(popup())
  await flushPromises()
  tap('登录', popup())
  await popupCloses()
  await vi.waitFor(() => expect(useUserStore().userInfo.username).toBe('driver'), 15_000)
})

it('begins every form empty, and forgets one whose screen is left', async () => {
  await openForm('smsRegister')
  type('请输入手机号', '139', popup())
  tap('返回登录', popup())
  await flushPromises()
  // Both forms have a phone field with the same placeholder, so a value carried over from the
  // registration would show up here.
  tap('短信登录', popup())
  await flushPromises()
  expect(valueOf('请输入手机号', popup())).toBe('')
  reLaunch(termsPage)
  await vi.waitFor(() => expect(useModalStore().auth).toBe(''), 15_000)
})

it('changes a password only to another one that was typed twice', async () => {
  await signIn('fleet')
  await openForm('changePassword')
  // Each refusal leaves the popup open, so the next call overwrites the fields of the same form.
  const fill = (old: string, fresh: string, again: string) => {
    type('请输入旧密码', old, popup())
    type('请输入新密码', fresh, popup())
    type('请重新输入您的新密码', again, popup())
    tap('确认修改', popup())
  }
  fill('Harbour#2026', 'Berth#2026', 'Berth#2027')
  await see('两次输入的密码不一致')
  fill('Harbour#2026', 'Harbour#2026', 'Harbour#2026')
  await see('新密码不能与旧密码相同')
  fill('Wrong#2026', 'Berth#2026', 'Berth#2026')
  await see('原密码错误')
  expect(valueOf('请输入新密码', popup())).toBe('Berth#2026')
  fill('Harbour#2026', 'Berth#2026', 'Berth#2026')
  await popupCloses()
  // The second entry has to be the fleet user: this check depends on the order of the sandbox's
  // list.
  expect(users[1]!.password).toBe('Berth#2026')
})

it('changes the phone number with a code to each, and shows the new one at once', async () => {
  await signIn('shipper')
  await openForm('changeMobile')
  // Two fields share this placeholder, so they are told apart by their order: the code for the
  // present number first, then the one for the new number.
  const codeFields = [...popup().querySelectorAll<HTMLInputElement>('[placeholder=请输入验证码]')]
  const fill = (codes: string[]) => codeFields.forEach((input, at) => {
    input.value = codes[at]!
    // Setting the value from a script fires no event, and without one the form would not notice
    // the code.
    input.dispatchEvent(new Event('input'))
  })
  type('请输入手机号', '13900000003', popup())
  fill(['1', '2'])
  tap('确认修改', popup())
  await see('原手机号验证码错误')
  fill([sendSmsCode('13800000003'), sendSmsCode('13900000003')])
  tap('确认修改', popup())
  await popupCloses()
  expect(useUserStore().userInfo.phone).toBe('13900000003')
})

it('knows a changed phone number although the answer was lost', async () => {
  await signIn('terminal')
  // Kept as a plain string before the first change, so that the second change can go back to the
  // original number.
  const { phone } = useUserStore().userInfo
  const change = async (to: string, ...lost: string[]) => {
    lost.forEach(path => planFailure({ path, kind: 'lost' }))
    await openForm('changeMobile')
    type('请输入手机号', to, popup())
    const codes = [useUserStore().userInfo.phone!, to].map(sendSmsCode)
    popup().querySelectorAll<HTMLInputElement>('[placeholder=请输入验证码]').forEach((input, at) => {
      input.value = codes[at]!
      input.dispatchEvent(new Event('input'))
    })
    tap('确认修改', popup())
  }
  // Only the answer to the change is lost, so the user's data can still be read to find out that
  // it worked.
  await change('13900000007', 'updateUserPhone')
  await popupCloses()
  expect(useUserStore().userInfo.phone).toBe('13900000007')

  // Here the first look at the user's data is lost too. The failure is told, yet the store must
  // still come to hold the number.
  await change(phone!, 'updateUserPhone', '/admin/user/info')
  await see('网络连接失败')
  await vi.waitFor(() => expect(useUserStore().userInfo.phone).toBe(phone))
})

it('knows a first password although the answer was lost, and leaves it open when looking fails as well', async () => {
  const newcomer = users.find(({ username }) => username === 'newcomer')!
  await signIn('newcomer')
  const set = async (...lost: string[]) => {
    // Removed before each run, because the first run may already have set it and the second must
    // be a first password again.
    delete newcomer.password
    lost.forEach(path => planFailure({ path, kind: 'lost' }))
    await openForm('setPassword')
    type('请输入密码', 'Berth#2026', popup())
    type('请重新输入您的新密码', 'Berth#2026', popup())
    tap('确认设置', popup())
  }
  // With both answers lost nobody can tell the outcome, so the message must leave it open. The run
  // after it loses only the first answer and may report success.
  await set('setUserPassword', 'isExistPassword')
  await see('操作可能已经成功')
  await set('setUserPassword')
  await see('设置密码成功')
  await popupCloses()
})

it('sets a first e-mail address, with a countdown that outlives the popup', async () => {
  const log = vi.spyOn(console, 'info')
  await signIn('shipowner')
  await openForm('changeEmail')
  // The user has no address yet, so the form must not ask for a former one.
  expect(popup().textContent).not.toContain('原邮箱')
  type('请输入新邮箱', 'zhao@bohai.example', popup())
  await flushPromises()
  tap('获取验证码', popup())
  await see('秒后重试')
  tap('关闭', popup())
  await popupCloses()
  await openForm('changeEmail')
  expect(popup().textContent).toContain('秒后重试')
  type('请输入新邮箱', 'zhao@bohai.example', popup())
  // The code is taken from the latest console.info call, which has to end in six digits; another
  // message logged in between would break this line.
  type('请输入验证码', /\d{6}$/.exec(String(log.mock.lastCall))![0], popup())
  tap('确认设置', popup())
  await see('邮箱设置成功')
  await popupCloses()
  expect(useUserStore().userInfo.email).toBe('zhao@bohai.example')
  expect(topPage.value?.path).toBe(homePage)
})
