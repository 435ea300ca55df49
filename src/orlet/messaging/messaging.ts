import type { ApiFailure } from '../api/request'
import type { ImAttachment, ImClient, ImCredentials, ImStore, OutgoingMessage } from '../platform/imService'
import { shallowReactive } from 'vue'
import { isOk } from '../api/request'
import userApi from '../api/user'
import { settings } from '../config/settings'
import { storage } from '../platform/storage'
import { vendors } from '../platform/vendors'

/** The messaging client of the signed-in user and the store over it; replaced by each start. */
export const messaging = shallowReactive<{ client?: ImClient, store?: ImStore }>({})

const credentialsKey = 'imCredentials'
export const storedImCredentials = () => storage.get<ImCredentials | ''>(credentialsKey)

const kinds: Record<string, string> = {
  file: '文件消息',
  image: '图片消息',
  audio: '音频消息',
  g2: '话单消息',
  geo: '地理位置消息',
  notification: '通知消息',
  robot: '机器消息',
  tip: '提示消息',
  video: '视频消息',
}

/** Taken back, here or by somebody else. */
export const isRecalled = ({ attach }: { attach?: ImAttachment }) => attach?.type === 'reCallMsg' || attach?.type === 'beReCallMsg'

/** One line for conversation lists and notifications. */
export function msgSummaryText({ type, body, attach }: { type: string, body?: string, attach?: ImAttachment }) {
  if (isRecalled({ attach }))
    return '此消息已撤回'
  if (type === 'text')
    return body || '[文本消息]'
  if (type === 'custom')
    return attach?.type === 1 ? '[商品消息]' : attach?.type === 2 ? '[订单消息]' : body || '[自定义消息]'
  return `[${kinds[type] ?? '未知消息体'}]`
}

function mentions(message: OutgoingMessage) {
  try {
    return Boolean(JSON.parse(message.ext ?? '{}').yxAitMsg)
  }
  catch {
    return false
  }
}

/** Every message asks for a notification with a badge; one that mentions people forces it on them. */
export function sendMsgBefore(message: OutgoingMessage, type: string): OutgoingMessage {
  const summary = msgSummaryText({ type, body: message.body })
  const needForcePush = mentions(message)
  return {
    ...message,
    pushInfo: {
      needPush: true,
      needPushBadge: true,
      pushPayload: '{}',
      pushContent: summary,
      needForcePush,
      forcePushIDsList: needForcePush && messaging.store ? messaging.store.forcedPushAccounts(message) : '[]',
      forcePushContent: summary,
    },
  }
}

function endClient() {
  messaging.client?.disconnect()
  messaging.store?.clearConversations()
  messaging.store?.destroy()
  messaging.client = messaging.store = undefined
}

/** Starts the messaging client for a user, in place of the one that runs. */
export function NimInit(credentials: ImCredentials) {
  endClient()
  storage.set(credentialsKey, credentials)
  if (!vendors.im)
    return
  messaging.client = vendors.im.createClient({
    ...credentials,
    appkey: settings.imAppKey,
    lbsUrls: [settings.imLookupAddress],
    linkUrl: settings.imLinkAddress,
    needReconnect: true,
    isFixedDeviceId: true,
    debugLevel: 'off',
  })
  messaging.store = vendors.im.createStore(messaging.client, {
    addFriendNeedVerify: false,
    teamBeInviteMode: 'noVerify',
    teamJoinMode: 'noVerify',
    teamUpdateExtMode: 'manager',
    teamUpdateTeamMode: 'manager',
    teamInviteMode: 'manager',
    sendMsgBefore,
  })
  messaging.client.connect()
}

/** Tells late credentials of one user from the next one's. */
let stops = 0

/** Starts messaging with the credentials that the gateway holds for the user. Resolves with its failure. */
export async function connectMessaging(): Promise<ApiFailure | undefined> {
  const askedAfter = stops
  const reply = await userApi.getNimInfo()
  if (askedAfter !== stops)
    return
  if (!isOk(reply))
    return reply
  const { accid: account, imToken: token } = reply.data ?? {}
  const kept = messaging.store && storedImCredentials()
  // A client that runs already serves the open conversations.
  if (account && token && !(kept && kept.account === account && kept.token === token))
    NimInit({ account, token })
}

/** At sign-out and account switch: nobody else may read on. */
export function stopMessaging() {
  stops += 1
  endClient()
  storage.set(credentialsKey, '')
}

/** For screens that show no conversation: what arrives from now on is unread. */
export function leaveConversation() {
  void messaging.store?.selectSession('')
}

/** Reports to the messaging service that one of its screens was set up. */
export function trackKitUsage(component: 'ConversationUIKit' | 'ChatUIKit' | 'ContactUIKit') {
  if (messaging.client && settings.imAppKey)
    vendors.im?.trackUsage({ appKey: settings.imAppKey, version: '1.5.0', component })
}
