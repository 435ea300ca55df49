import { watch } from 'vue'
import { session } from './api/request'
import { userPage } from './config/pages'
import { followUnread } from './messaging/badge'
import { connectMessaging, messaging, NimInit, stopMessaging, storedImCredentials } from './messaging/messaging'
import { modal, preloadDialogs } from './platform/dialogs'
import { dropDoubleTaps } from './platform/doubleTap'
import { drafts } from './platform/drafts'
import { emitEvent, listenEvent } from './platform/events'
import { inForeground, switchTab } from './platform/pageStack'
import { firstScreen } from './platform/phoneShell'
import { followKeyboard, lockPortrait, screenPainted } from './platform/screen'
import { onChangedElsewhere, storage } from './platform/storage'
import { vendors } from './platform/vendors'
import { openLogin } from './router'
import { renewalEnded, renewalMadeUp, tokenTimer, useUserStore } from './store/user'
import { fetchArticleToken } from './utils/articles'

async function startMessaging() {
  if (messaging.store?.state === 'connected')
    return
  const kept = storedImCredentials()
  if (kept)
    return NimInit(kept)
  if (useUserStore().isLogin)
    await connectMessaging()
}

async function askForNotifications() {
  if (await vendors.push?.notificationsAllowed())
    return
  const agreed = await modal({
    title: '通知权限开启提醒',
    content: '您还没有开启通知权限，无法接受到消息通知，请前往设置！',
    confirmText: '去设置',
    cancelText: '不开启',
  })
  if (agreed)
    vendors.push?.openNotificationSettings()
}

function startPushService() {
  const { push } = vendors
  if (!push)
    return
  push.init()
  void askForNotifications()
  listenEvent('connectStatusChange', async (connected) => {
    if (connected)
      useUserStore().setJPushInfo({ registerID: await push.registrationId() })
  })
  push.onConnection(connected => emitEvent('connectStatusChange', connected))
  push.onNotification(({ opened }) => {
    push.clearBadge()
    if (opened)
      switchTab(userPage)
  })
}

/** What can wait until the first screen has settled. */
function startLater() {
  preloadDialogs()
  drafts.prepare()
  void import('./messaging/noticeStream').then(({ followNotices }) => followNotices()).catch(() => {})
  void import('./utils/checkUpdate/call-check-version').then(({ callCheckVersion }) => callCheckVersion()).catch(() => {})
}

/** What the first screen needs no more than the others. */
async function startServices(vendorsLoaded: Promise<unknown>) {
  await firstScreen
  await screenPainted()
  // Also for a writer whose identity has expired meanwhile.
  if (drafts.owner())
    void drafts.restore()
  void fetchArticleToken()
  void lockPortrait()
  followUnread()
  setTimeout(startLater, 3000)
  // The makers' software may take longer than the first screen.
  await vendorsLoaded.catch(() => {})
  void startMessaging()
  if (storage.get('privacyAgreed'))
    startPushService()
}

/** Once for each start of the application; waits for nothing. */
export function launch(vendorsLoaded: Promise<unknown>) {
  const user = useUserStore()
  Object.assign(session, {
    isLogin: () => user.isLogin,
    setToken: user.setToken,
    clearToken: user.clearToken,
    openLogin,
    renewalEnded,
    renewalMadeUp,
  })
  void startServices(vendorsLoaded)
}

/** Everything that asks the gateway waits for the new token meanwhile. */
async function enterForeground() {
  if (storage.get('token')) {
    try {
      await useUserStore().refreshToken()
      if (!tokenTimer.isRunning())
        tokenTimer.start(60_000)
    }
    catch {
      return
    }
  }
  messaging.client?.setBackground(false)
}

/** The windows of one browser share the sign-in: whoever signs in or out or changes the account in one does so in all. */
async function followOtherWindows() {
  const user = useUserStore()
  user.isLogin = Boolean(storage.get('token'))
  // At once: what is still open would be sent for the new account.
  if (drafts.follow())
    user.startOver()
  if (user.isLogin)
    await user.getInfo()
  else
    stopMessaging()
}

export function followApplication() {
  dropDoubleTaps()
  followKeyboard()
  onChangedElsewhere('accountInfo', followOtherWindows)
  drafts.onClaimedElsewhere(followOtherWindows)
  watch(inForeground, visible => visible ? void enterForeground() : messaging.client?.setBackground(true), { immediate: true })
}
