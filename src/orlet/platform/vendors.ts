/**
 * What only the makers of other services can supply: their SDKs and plugins. A build for real
 * phones fills this record in `src/vendors.ts`; without an entry the capability is not there,
 * and the screens say so. In development the sandbox plays some of the parts.
 */
export interface ImCredentials {
  account: string
  token: string
}

export interface OutgoingMessage {
  body?: string
  ext?: string
  attach?: unknown
  [key: string]: unknown
}

export interface ImClient {
  connect: () => void
  disconnect: () => void
  /** Tells the push service whether it has to speak up. */
  setBackground: (isBackground: boolean) => void
}

export interface ImMessage {
  idClient: string
  idServer?: string
  from: string
  /** The other person's account, or the team's id. */
  to: string
  scene: 'p2p' | 'team'
  /** Milliseconds. */
  time: number
  type: string
  body?: string
  /** JSON text: mentions and the message replied to. */
  ext?: string
  status?: 'sending' | 'sendFailed' | 'refused' | 'sent'
  attach?: any
}

export interface ImTeam { teamId: string, name: string, memberNum: number, serverExt?: string }

/** What it holds is reactive: screens read it in their templates, and need neither copies nor observers. */
export interface ImStore {
  readonly account: string
  readonly state: 'connected' | 'connecting' | 'disconnected'
  /** "p2p-" or "team-" and the id of the other side. */
  readonly selected: string
  messagesOf: (session: string) => ImMessage[]
  /** Earlier messages join the list; resolves with how many came. */
  loadEarlier: (session: string, before?: ImMessage) => Promise<number>
  /** Joins the list at once; a failure stays on it as the message's status. */
  send: (session: string, draft: Pick<ImMessage, 'type'> & Partial<ImMessage>, file?: Blob) => Promise<void>
  resend: (message: ImMessage) => Promise<void>
  /** Reject when the service refuses. */
  recall: (message: ImMessage) => Promise<void>
  remove: (message: ImMessage) => Promise<void>
  replyTo: (session: string, message?: ImMessage) => void
  nameOf: (account: string, teamId?: string) => string
  teamOf: (id: string) => ImTeam | undefined
  readonly connected: boolean
  /** Unread messages of all conversations that are not muted. */
  readonly unreadCount: number
  /** Makes a conversation the current one; the empty id leaves none. */
  selectSession: (id: string) => Promise<void>
  clearConversations: () => void
  destroy: () => void
  /** Those whom the mentions in a message ask to be pushed to, as the service wants them. */
  forcedPushAccounts: (message: OutgoingMessage) => string
}

export interface ImService {
  createClient: (options: ImCredentials & {
    appkey: string
    lbsUrls: string[]
    linkUrl: string
    needReconnect: boolean
    isFixedDeviceId: boolean
    debugLevel: 'off'
  }) => ImClient
  createStore: (client: ImClient, options: {
    addFriendNeedVerify: boolean
    teamBeInviteMode: 'noVerify'
    teamJoinMode: 'noVerify'
    teamUpdateExtMode: 'manager'
    teamUpdateTeamMode: 'manager'
    teamInviteMode: 'manager'
    sendMsgBefore: (message: OutgoingMessage, type: string) => OutgoingMessage
  }) => ImStore
  /** Sends the event "init" of a messaging screen, with the client's own version and platform. */
  trackUsage: (usage: { appKey: string, version: string, component: string }) => void
}

export interface PushService {
  init: () => void
  /** Asks for the permission where the phone wants to be asked; false when notifications are off. */
  notificationsAllowed: () => Promise<boolean>
  openNotificationSettings: () => void
  onConnection: (listener: (connected: boolean) => void) => void
  /** `opened` when the user tapped the notification. */
  onNotification: (listener: (event: { opened: boolean }) => void) => void
  registrationId: () => Promise<string>
  setAlias: (alias: string, sequence: number) => void
  deleteAlias: (sequence: number) => void
  clearBadge: () => void
}

export interface WeChat {
  /** Asks for the authorisation alone, without the user's profile. */
  authorize: () => Promise<{ code?: string }>
  shareLink: (link: { href: string, title: string, summary: string, imageUrl: string }) => Promise<void>
}

export interface FaceCheck {
  /** What the service wants to know of this phone; it travels to the gateway as it is. */
  getMetaInfo: () => unknown
  /** Resolves when the check has ended, however it went: the outcome is the gateway's to tell. */
  verify: (options: { certifyId: string, extParams: Record<string, string> }) => Promise<{ code: string | number }>
}

export interface QrScanner {
  /**
   * Reads one QR code with the camera, vibrates and says nothing; no text when the user turned
   * away. Rejects when it cannot be started: then the application's own scanner takes over.
   */
  scan: () => Promise<string | undefined>
}

export interface SpeechEngine {
  /** Waits in the background for the wake word: 1009 when it was heard, 1010 after an error. */
  startWakeUp: (listener: (report: { code: number, msg?: string }) => void) => void
  stopWakeUp: () => void
}

export type PayMethod = 'wechat' | 'alipay' | 'apple' | 'money' | 'offline'

export interface Payment {
  /** Whether this phone has what the method needs. */
  offers: (method: PayMethod) => boolean
  /** Opens the provider's screens with what the gateway prepared; the gateway alone knows whether money moved. */
  pay: (method: PayMethod, parameters: unknown) => Promise<'ended' | 'failed' | 'cancelled'>
}

export interface Vendors {
  payment: Payment
  im: ImService
  push: PushService
  wechat: WeChat
  face: FaceCheck
  scanner: QrScanner
  speech: SpeechEngine
}

export const vendors: Partial<Vendors> = {}
