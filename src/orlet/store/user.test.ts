/*
 * Runs the user store and its token timer against the sandbox gateway, with the dialogs mocked.
 * Tokens reach storage directly or through the store, which then asks the sandbox for a profile or
 * a new token; planFailure settles beforehand how a coming request goes wrong. Some tests leave an
 * action unawaited and sign out or change storage meanwhile, because the order of those events is
 * what they check. Stores are new for a test, but signOuts, renewal and overdue are module
 * variables of user.ts and live on.
 */
import type { TokenAnswer } from '../api/login'
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import login from '../api/login'
import { session } from '../api/request'
import userApi from '../api/user'
import { signInPage, userPage } from '../config/pages'
import { modal } from '../platform/dialogs'
import { reLaunch, topPage } from '../platform/pageStack'
import { storage } from '../platform/storage'
import { vendors } from '../platform/vendors'
import { useDictStore } from './dict'
import { renewalMadeUp, tokenTimer, useUserStore } from './user'
import '../../../sandbox/gateway'

// The mocked modal answers true, as if the user agreed, so askToSignInAgain goes on to the sign-in
// page.
vi.mock('../platform/dialogs', () => ({ toast: vi.fn(async () => {}), modal: vi.fn(async () => true), showLoading: vi.fn(), hideLoading: vi.fn() }))

const minute = 60_000
const [driver, fleet] = users as [typeof users[0], typeof users[0]]

/**
 * A negative `life`, in milliseconds, gives a token that has already ended. The "Bearer " in front
 * matters: checkToken sends what follows the space.
 */
function tokenOf(user: typeof driver, life?: number) {
  return `Bearer ${issueToken(user, life).access_token}`
}

/** A signed-in user whose profile has arrived. */
async function signedIn(user = fleet) {
  // Stored directly rather than by setToken, which would start a profile request of its own beside
  // the awaited one.
  storage.set('refresh_token', `refresh.${user.userId}`)
  storage.set('token', tokenOf(user))
  const store = useUserStore()
  // A store made before the token was stored still has isLogin false, and updateUserData would
  // then reset the user instead of asking.
  store.isLogin = true
  await store.updateUserData()
  return store
}

beforeEach(() => {
  setActivePinia(createPinia())
  reLaunch('/pages/index/index')
  vi.clearAllMocks()
})

afterEach(() => {
  // The timer belongs to the module, not to a store, so a new pinia would not end it.
  tokenTimer.stop()
  vi.restoreAllMocks()
  delete vendors.push
})

it('knows the user, the account and what it may do', async () => {
  const push = { setAlias: vi.fn(), deleteAlias: vi.fn() }
  vendors.push = push as unknown as typeof vendors.push
  storage.set('refresh_token', `refresh.${fleet.userId}`)
  const store = useUserStore()
  expect(store.setToken(tokenOf(fleet))).toBe(true)
  // setToken returns before the profile is here, hence the wait.
  await vi.waitFor(() => expect(store.userInfo.userId).toBe(fleet.userId), 15_000)
  expect(store).toMatchObject({ isLogin: true, isPersonalAuth: true, isEnterpriseAuth: true, qualifyList: ['FLEET'] })
  expect(storage.get('accountInfo')).toMatchObject({ accountId: fleet.accountId, accountType: 'C' })
  expect(push.setAlias).toHaveBeenCalledWith('fleet', 1)

  store.clearToken()
  expect(store).toMatchObject({ isLogin: false, isPersonalAuth: false, isEnterpriseAuth: false, qualifyList: [], accountInfo: {}, userInfo: { userId: '', deptId: '4' } })
  expect(storage.get('token')).toBeUndefined()
  expect(storage.get('refresh_token')).toBeUndefined()
  expect(push.deleteAlias).toHaveBeenCalledWith(1)
  expect(storage.get('jPushInfo')).toMatchObject({ alias: '' })
})

it('signs in on a full phone, and tells that it will not last', async () => {
  // Writing fails as on a full disk and reading finds nothing, so the profile can arrive only if
  // the token is held elsewhere than in localStorage.
  vi.stubGlobal('localStorage', { getItem: () => null, removeItem() {}, setItem() {
    throw new DOMException('', 'QuotaExceededError')
  } })
  const store = useUserStore()
  await store.signIn(issueToken(fleet))
  expect(store.userInfo.userId).toBe(fleet.userId)
  expect(modal).toHaveBeenCalledWith(expect.objectContaining({ title: '存储空间已满' }))
  store.clearToken()
  expect(storage.get('token')).toBeUndefined()
  vi.unstubAllGlobals()
})

it('takes a person without a company for no enterprise', async () => {
  expect(await signedIn(driver)).toMatchObject({ isPersonalAuth: true, isEnterpriseAuth: false })
})

it('asks for at most one profile within 5 s', async () => {
  const store = await signedIn()
  const profile = vi.spyOn(userApi, 'profile')
  expect(await store.updateUserData()).toBeUndefined()
  expect(profile).not.toHaveBeenCalled()
  // Exactly 5000 ms back is enough, since updateUserData turns away only differences below 5000.
  store.lastUpdateTime -= 5000
  expect(await store.updateUserData()).toMatchObject({ userId: fleet.userId })
})

it('keeps a former user\'s late profile from the next one', async () => {
  const store = useUserStore()
  // The first user's profile comes after 30 ms. By then clearToken has raised signOuts, so getInfo
  // drops the reply; the 50 ms wait below lets it arrive before the store is looked at.
  planFailure({ path: '/user/info', kind: 'slow', delay: 30 })
  store.setToken(tokenOf(fleet))
  store.clearToken()
  await signedIn(driver)
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(store.userInfo.userId).toBe(driver.userId)
  expect(store.isEnterpriseAuth).toBe(false)
})

it('knows who comes back after an expired identity, although the profile is slow', async () => {
  const store = await signedIn()
  store.clearToken()
  vi.useFakeTimers()
  // The profile takes 10 s, longer than the usual wait of 5 s. As the drafts still have a former
  // owner, signIn waits up to 4 × 5 = 20 s, and at 11 s it can tell that the same user is back.
  planFailure({ path: '/user/info', kind: 'slow', delay: 10_000 })
  const isAnother = store.signIn(issueToken(fleet))
  await vi.advanceTimersByTimeAsync(11_000)
  expect(await isAnother).toBe(false)
  vi.useRealTimers()
})

it('signs out through the gateway, or leaves the user signed in', async () => {
  const push = { setAlias: vi.fn(), deleteAlias: vi.fn() }
  vendors.push = push as unknown as typeof vendors.push
  const store = await signedIn()
  // The dictionary, the message credentials and the running timer are set up so that their end can
  // be seen after the sign-out that succeeds.
  useDictStore().setDict('x', [])
  storage.set('imCredentials', { account: 'a', token: 't' })
  tokenTimer.start()
  planFailure({ path: '/logout', kind: 'refuse' })
  expect(await store.logout()).toBe(false)
  expect(storage.get('token')).toBeDefined()

  // A lost answer counts like a refusal: isLogin stays true, so neither messaging nor the push
  // alias is ended.
  planFailure({ path: '/logout', kind: 'drop' })
  expect(await store.logout()).toBe(false)
  expect(storage.get('imCredentials')).toBeTruthy()
  expect(push.deleteAlias).not.toHaveBeenCalled()

  expect(await store.logout()).toBe(true)
  expect(storage.get('imCredentials')).toBeFalsy()
  expect(push.deleteAlias).toHaveBeenCalled()
  expect(['token', 'refresh_token', 'qualifyList'].filter(key => storage.get(key))).toEqual([])
  expect(useDictStore().dict).toEqual([])
  expect(tokenTimer.isRunning()).toBe(false)
  expect(topPage.value!.path).toBe(userPage)
})

// The limit is 30 minutes: 29 is within it and renews, 31 is not. A token that has ended renews
// whether the gateway tells a past date or gives no data, which counts as 0 left.
it.each([
  ['29 minutes left', 29 * minute, true],
  ['31 minutes left', 31 * minute, false],
  ['no time left', -minute, true],
])('checks a token with %s', async (_, life, renewed) => {
  const token = tokenOf(fleet, life)
  storage.set('token', token)
  storage.set('refresh_token', `refresh.${fleet.userId}`)
  await useUserStore().checkToken()
  expect(storage.get('token') !== token).toBe(renewed)
})

it('renews a token that the gateway could not check', async () => {
  const store = useUserStore()
  const refresh = vi.spyOn(store, 'refreshToken').mockRejectedValue(undefined)
  planFailure({ path: '/check_token', kind: 'drop' })
  // Without a token checkToken returns before it calls the gateway, so the planned drop is still
  // there for the second call. There the missing data counts as 0 minutes left.
  await store.checkToken()
  expect(refresh).not.toHaveBeenCalled()
  storage.set('token', tokenOf(fleet))
  await store.checkToken()
  expect(refresh).toHaveBeenCalled()
})

it('asks to sign in again when the gateway refuses a new token', async () => {
  storage.set('token', tokenOf(fleet))
  storage.set('refresh_token', 'refresh.nobody')
  tokenTimer.start()
  // Takes about a second: after a refusal renewToken waits to see whether another window has
  // stored a different refresh token. Here it is the same one, so the refusal stands.
  await expect(useUserStore().refreshToken()).rejects.toMatchObject({ code: 1 })
  expect(modal).toHaveBeenCalledWith(expect.objectContaining({ content: '用户身份过期，请重新登录' }))
  expect([storage.get('token'), storage.get('refresh_token')]).toEqual([undefined, undefined])
  expect(useUserStore().isLogin).toBe(false)
  expect(tokenTimer.isRunning()).toBe(false)
  await vi.waitFor(() => expect(topPage.value!.path).toBe(signInPage), 15_000)
})

it('goes on with the token that another window has renewed a moment before', async () => {
  const store = await signedIn()
  storage.set('refresh_token', 'refresh.taken')
  // renewToken reads the refresh token before its first await, so it has used 'refresh.taken' when
  // the next line stores another. After the refusal it finds the two differ and ends without an
  // error.
  const renewal = store.refreshToken()
  storage.set('refresh_token', `refresh.${fleet.userId}`)
  await renewal
  expect(store.isLogin).toBe(true)
  expect(modal).not.toHaveBeenCalled()
})

it('keeps the refresh token where the gateway gives no other', async () => {
  const store = await signedIn()
  vi.spyOn(login, 'refreshTokenApi').mockResolvedValueOnce({ token_type: 'Bearer', access_token: 'new' } as TokenAnswer)
  await store.refreshToken()
  expect([storage.get('token'), storage.get('refresh_token')]).toEqual(['Bearer new', `refresh.${fleet.userId}`])
})

it('keeps both tokens when the connection is lost, and renews them before a refusal counts', async () => {
  const store = await signedIn()
  const token = tokenOf(fleet, -minute)
  storage.set('token', token)
  // Two drops: one for the renewal below, one for the renewal that the first profile request sets
  // off. The second profile request then gets its new token.
  planFailure({ path: '/auth/oauth2/token', kind: 'drop', times: 2 })
  await expect(store.refreshToken()).rejects.toBe(false)

  // Connects the requests with this store. If the refusal of the old token counted, clearToken
  // would remove it.
  Object.assign(session, { renewalMadeUp, clearToken: store.clearToken })
  expect(await userApi.profile()).toMatchObject({ cause: 'unanswered', mayHaveWorked: false })
  expect(storage.get('token')).toBe(token)
  expect(modal).not.toHaveBeenCalled()
  expect(await userApi.profile()).toMatchObject({ code: 0 })
})

it('waits once for a renewal that fails, however many requests are refused meanwhile', async () => {
  const store = await signedIn()
  storage.set('token', tokenOf(fleet, -minute))
  // The answer false after 60 ms stands for a renewal that nobody answered, which marks the token
  // as overdue.
  const ask = vi.spyOn(login, 'refreshTokenApi').mockImplementation(() => new Promise(resolve => setTimeout(resolve, 60, false)))
  await expect(store.refreshToken()).rejects.toBe(false)
  session.renewalMadeUp = renewalMadeUp
  // One profile is 30 ms late, so its refusal falls into the 60 ms of the renewal that the other
  // has started. Both share it: one call before and one here make two.
  planFailure({ path: '/admin/user/info', kind: 'slow', delay: 30 })
  await Promise.all([userApi.profile(), userApi.profile()])
  expect(ask).toHaveBeenCalledTimes(2)
})

it('asks for one new token at a time, and takes none after the sign-out', async () => {
  const store = await signedIn()
  const ask = vi.spyOn(login, 'refreshTokenApi')
  planFailure({ path: '/auth/oauth2/token', kind: 'slow', delay: 50 })
  const renewals = Promise.allSettled([store.refreshToken(), store.refreshToken()])
  // Signs out while the shared renewal is under way. The token that comes later belongs to an
  // earlier signOuts, so it is not stored and both callers are rejected.
  store.clearToken()
  expect((await renewals).map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(ask).toHaveBeenCalledOnce()
  expect(storage.get('token')).toBeUndefined()
})

it('gives up on a new token that does not come, as every request waits for it', async () => {
  vi.useFakeTimers()
  planFailure({ path: '/auth/oauth2/token', kind: 'slow', delay: 30_000 })
  // The expectation is attached before the clock moves, so the rejection finds a handler.
  // renewToken sets no time limit itself; it relies on the request to answer false.
  const refresh = expect(useUserStore().refreshToken()).rejects.toBe(false)
  await vi.advanceTimersByTimeAsync(10_000)
  await refresh
  vi.useRealTimers()
})

it('runs the timer for a signed-in user alone, and keeps its pace', () => {
  vi.useFakeTimers()
  // Creates the store while there is no token, so isLogin stays false and the timer's identify
  // asks for no profile.
  const check = vi.spyOn(useUserStore(), 'checkToken').mockResolvedValue()
  expect(tokenTimer.start()).toBeUndefined()
  expect(tokenTimer.isRunning()).toBe(false)

  storage.set('token', 'Bearer a')
  tokenTimer.start(10)
  // The reset must keep the 10 ms given to start: 30 ms then make three checks.
  tokenTimer.reset(0)
  vi.advanceTimersByTime(30)
  expect(check).toHaveBeenCalledTimes(3)
  vi.useRealTimers()
})
