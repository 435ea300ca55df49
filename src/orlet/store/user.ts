import type { TokenAnswer } from '../api/login'
import type { ApiFailure, ApiResult } from '../api/request'
import type { ActiveAccount, Profile, UserRecord } from '../api/user'
import { defineStore } from 'pinia'
import login, { oauthHeader } from '../api/login'
import { callGateway, isOk, session } from '../api/request'
import userApi from '../api/user'
import { homePage, signInPage, userPage } from '../config/pages'
import { toDate } from '../helper/date'
import { stopMessaging } from '../messaging/messaging'
import { hideLoading, modal, showLoading } from '../platform/dialogs'
import { forgetDocuments } from '../platform/documents'
import { drafts } from '../platform/drafts'
import { navigateTo, reLaunch, toAddress, topPage } from '../platform/pageStack'
import { storage } from '../platform/storage'
import { vendors } from '../platform/vendors'
import { TokenTimer } from '../utils/tokenTimer'
import { useDictStore } from './dict'

function emptyUser(): UserRecord {
  return {
    userId: '',
    username: '',
    lockFlag: '',
    phone: '',
    avatar: '',
    deptId: '4',
    tenantId: '1',
    wxUnionid: null,
    wxCpUserid: null,
    wxDingUserid: null,
    miniOpenid: '',
    qqOpenid: null,
    giteeLogin: '',
    oscId: null,
    nickname: '',
    name: '',
    personalInfoId: null,
    email: '',
    accountId: null,
    userType: '',
  }
}

export interface PushRecord {
  registerID?: string
  alias?: string
}

const pushSequence = 1
const halfAnHour = 30 * 60_000

export const tokenTimer = new TokenTimer((): unknown => {
  void useUserStore().identify()
  return useUserStore().checkToken()
})

/** Settles when no new token is on its way any more. */
export const renewalEnded = async () => void await renewal?.catch(() => {})

/** Makes up for a renewal that nobody answered; false when nobody does so now. */
export async function renewalMadeUp() {
  const answer = storage.get('token') === overdue ? useUserStore().refreshToken() : renewal
  await answer?.catch(() => {})
  return storage.get('token') !== overdue
}

/**
 * Windows of one browser that wake together renew with the same token, which a gateway may take only once: whoever
 * comes second goes on with what the first one got. Its answer may still be on the way.
 */
async function renewedElsewhere(used?: string) {
  await new Promise(resolve => setTimeout(resolve, 1000))
  const newest = storage.get('refresh_token')
  return Boolean(newest) && newest !== used
}

/** Tells a late profile or token of one user from the next one's. */
let signOuts = 0
let renewal: Promise<void> | undefined
/** The token whose renewal got no answer, as when a phone wakes before its connection: it may merely have run out. */
let overdue = ''
/** Settles when the profile of the newest token has come or failed. */
let profileArrival: Promise<unknown> = Promise.resolve()
const longestProfileWait = 5000

/** An account may belong to several users, and a user to several accounts. */
const ownerOf = ({ userId }: Partial<UserRecord>, { accountId }: Partial<ActiveAccount>) => `${userId} ${accountId ?? ''}`
const isAnother = (known: unknown, id: unknown) => Boolean(known) && String(known) !== String(id)

/** The only place that knows who is signed in, with which account, and what that account may do. */
export const useUserStore = defineStore('user', {
  state: () => ({
    permissions: [] as string[],
    roles: [] as unknown[],
    /** Type codes of the qualifications that the account holds. */
    qualifyList: [] as string[],
    userInfo: {} as Partial<UserRecord>,
    isLogin: Boolean(storage.get('token')),
    isPersonalAuth: false,
    isEnterpriseAuth: false,
    lastUpdateTime: 0,
    accountInfo: storage.get<Partial<ActiveAccount>>('accountInfo') ?? {},
    jPushInfo: {} as PushRecord,
    articleToken: storage.get('articleToken') ?? '',
  }),
  actions: {
    setToken(token = '') {
      this.isLogin = Boolean(token)
      if (token) {
        storage.set('token', token)
        profileArrival = this.loginAfter()
      }
      else {
        storage.remove('token')
      }
      return this.isLogin
    },
    /** Ends every way of signing in. Resolves with true when the open screens may show another user's data. */
    async signIn({ token_type, access_token, refresh_token }: TokenAnswer) {
      this.clearToken()
      // Open screens and drafts outlive an expired identity, for their owner to go on.
      const former = drafts.release()
      storage.set('refresh_token', refresh_token)
      this.setToken(`${token_type} ${access_token}`)
      if (storage.isFull())
        void modal({ title: '存储空间已满', content: '本次可以正常使用，但关闭页面后需要重新登录。请清理手机或浏览器的存储空间。', showCancel: false })
      // The gates of the next screen go by the profile, but a lost one must not hold the user up.
      // Whoever signs in anew finds the open form only if the profile tells that it is theirs.
      await Promise.race([profileArrival, new Promise(resolve => setTimeout(resolve, former ? 4 * longestProfileWait : longestProfileWait))])
      return Boolean(former) && former !== drafts.owner()
    },
    async loginAfter() {
      await this.updateUserData()
    },
    /** At most one profile every 5 s, however many screens ask. */
    async updateUserData() {
      if (!this.isLogin)
        return void this.resetUserData()
      const started = Date.now()
      // The phone's clock may have been set back.
      if (Math.abs(started - this.lastUpdateTime) < 5000)
        return
      if (await this.getInfo())
        this.lastUpdateTime = started
      return this.userInfo
    },
    /** The signed-in user's id. A profile that was lost is asked for again: nothing may happen in nobody's name. */
    async identify() {
      if (this.isLogin && !this.userInfo.userId)
        await this.updateUserData()
      return this.userInfo.userId
    },
    async getInfo(): Promise<Profile | undefined> {
      const askedAfter = signOuts
      const { accountId: askedFor } = this.accountInfo
      const reply = await userApi.profile()
      if (!isOk(reply) || !reply.data || askedAfter !== signOuts || isAnother(askedFor, this.accountInfo.accountId))
        return
      const { data } = reply
      const { accountId, accountName, accountType, accountUserType, compId, compName } = data
      const hasChanged = isAnother(this.userInfo.userId, data.sysUser.userId) || isAnother(this.accountInfo.accountId, accountId)
      if (drafts.claim(ownerOf(data.sysUser, data)))
        this.forgetTraces()
      if (hasChanged)
        this.startOver()
      this.userInfo = data.sysUser
      this.accountInfo = { accountId, accountName, accountType, accountUserType, compId, compName }
      storage.set('accountInfo', this.accountInfo)
      this.qualifyList = data.qualifyList ?? []
      storage.set('qualifyList', this.qualifyList)
      this.permissions = data.permissions ?? []
      this.roles = data.roles ?? []
      this.isPersonalAuth = data.personCertifyFlag === '1'
      this.isEnterpriseAuth = Boolean(accountName)
      vendors.push?.setAlias(data.sysUser.username, pushSequence)
      this.setJPushInfo({ ...this.jPushInfo, alias: data.sysUser.username })
      return data
    },
    /** Another window has signed the user out or in somebody else, or the account was changed without this one being told. */
    startOver() {
      this.forgetProfile()
      stopMessaging()
      reLaunch(homePage)
      if (this.isLogin)
        void modal({ title: '提示', content: '当前账户已变更，已返回首页', showCancel: false })
    },
    /** What was entered, opened and chosen here is nobody else's affair. */
    forgetTraces() {
      void forgetDocuments()
      storage.remove('qualifyList')
      storage.remove('addedInfo')
    },
    /** After a switch: nothing of the account before may show or hold until the profile is here. */
    enterAccount(account: Pick<ActiveAccount, 'accountId' | 'accountName'>) {
      drafts.claim(ownerOf(this.userInfo, account))
      this.forgetTraces()
      this.lastUpdateTime = 0
      this.accountInfo = account
      storage.set('accountInfo', account)
      this.qualifyList = []
      this.permissions = []
      this.roles = []
      this.isEnterpriseAuth = false
    },
    resetUserData() {
      signOuts += 1
      this.setToken('')
      storage.remove('refresh_token')
      storage.set('accountInfo', {})
      this.forgetProfile()
    },
    forgetProfile() {
      this.lastUpdateTime = 0
      this.userInfo = emptyUser()
      this.accountInfo = {}
      this.qualifyList = []
      this.permissions = []
      this.roles = []
      this.isEnterpriseAuth = false
      this.isPersonalAuth = false
    },
    /** Nothing that reaches this phone belongs to the user any more. */
    endServices() {
      stopMessaging()
      vendors.push?.deleteAlias(pushSequence)
      this.setJPushAlias('')
    },
    /** Signs out on this phone alone: the gateway no longer knows the user. */
    clearToken() {
      this.resetUserData()
      this.endServices()
    },
    async logout(force = false) {
      void showLoading('正在登出')
      if (force) {
        this.resetUserData()
      }
      else if (isOk(await userApi.logout())) {
        tokenTimer.stop()
        useDictStore().clearDict()
        this.resetUserData()
        reLaunch(userPage)
      }
      // Whoever is still signed in goes on getting messages. A sign-in that merely ended goes on where it was.
      if (!this.isLogin) {
        drafts.claim()
        this.forgetTraces()
        this.endServices()
      }
      void hideLoading()
      return !this.isLogin
    },
    setJPushInfo(info: PushRecord) {
      this.jPushInfo = info
      storage.set('jPushInfo', info)
    },
    setJPushAlias(alias: string) {
      this.setJPushInfo({ ...this.jPushInfo, alias })
    },
    setArticleToken(token: string) {
      this.articleToken = token
      storage.set('articleToken', token)
    },
    /** Renews a token that ends within half an hour, or that nobody can vouch for. */
    async checkToken() {
      // A user who was signed out must not come back by the refresh token that is still there.
      if (!storage.get('token'))
        return
      const { data } = await callGateway({
        url: '/auth/token/check_token',
        params: { token: storage.get('token')?.split(' ')[1] },
        header: oauthHeader(),
      }) as Partial<ApiResult<{ expiresAt?: string }>>
      const end = data?.expiresAt ?? ''
      // iPhones read the gateway's usual form of a date only when it is written anew.
      const left = data ? (Date.parse(end) || toDate(end).getTime()) - Date.now() : 0
      if (left <= halfAnHour && storage.get('token'))
        await this.refreshToken().catch(() => {})
    },
    /** One at a time: a gateway may take each refresh token only once. */
    refreshToken(): Promise<void> {
      renewal ??= this.renewToken().finally(() => renewal = undefined)
      return renewal
    },
    async renewToken() {
      const askedAfter = signOuts
      const [token = '', used] = [storage.get('token'), storage.get('refresh_token')]
      let reply: TokenAnswer | false | undefined
      try {
        reply = await login.refreshTokenApi(used ?? '')
      }
      catch (refusal) {
        if (await renewedElsewhere(used))
          return
        if ((refusal as ApiFailure | undefined)?.msg && askedAfter === signOuts)
          void this.askToSignInAgain()
        throw refusal
      }
      if (askedAfter !== signOuts)
        throw new Error('signed out')
      overdue = reply ? '' : token
      if (!reply || !reply.access_token)
        throw reply
      storage.set('token', `${reply.token_type} ${reply.access_token}`)
      storage.set('refresh_token', reply.refresh_token ?? used)
    },
    async askToSignInAgain() {
      tokenTimer.stop()
      this.setToken()
      storage.remove('refresh_token')
      // What waited for the new token is refused now: a note that says the same would cover the buttons.
      session.isShowingExpiredToast = true
      const agreed = await modal({ title: '提示', content: '用户身份过期，请重新登录' }).finally(() => session.isShowingExpiredToast = false)
      if (agreed && topPage.value?.path !== signInPage)
        navigateTo(signInPage, topPage.value && { redirectUrl: toAddress(topPage.value) })
    },
  },
  persist: {
    key: 'user-store',
    afterHydrate: ({ store }) => store.isLogin = Boolean(storage.get('token')),
  },
})
