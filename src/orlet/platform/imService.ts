/**
 * What the application asks of its messaging service. The service's own kit stands behind an
 * adapter of this shape (`src/vendors.ts`); in development the sandbox plays it.
 *
 * `ImStore` is reactive: templates and computed values read it, and follow it by that alone. Screens
 * never change what they read. They call an operation, and the store changes when the service has
 * agreed. Operations reject with an `ImFailure`; `useImAction` turns that into words.
 */
export interface ImCredentials {
  account: string
  token: string
}

export interface ImFailure {
  /** 802: the user may not do this. 804: the other user is not in the team. */
  code?: number
}

/** "team" is a group; `to` then is the team's id, else the other person's account. */
export type ImScene = 'p2p' | 'team'

export interface ImAttachment {
  /** Of a custom message 1 (goods) or 2 (an order), of a notification its kind; of a call 1 without pictures. */
  type?: number | string
  /** The record behind goods and orders: `messaging/cards.ts`. */
  data?: unknown
  url?: string
  name?: string
  /** Of the file's name, without the dot. */
  ext?: string
  /** Bytes. */
  size?: number
  /** Of a voice message or a video, in milliseconds. */
  dur?: number
  /** Of a call; `durations` in seconds, one for each side. */
  status?: number
  durations?: { duration: number }[]
  /** While a message that was sent from here can still be taken back: two minutes. */
  canRecall?: boolean
  /** Of a message that was taken back here: its text, and whether it may be written anew (two minutes). */
  oldBody?: string
  canEdit?: boolean
}

export interface ImMessage {
  /** Given here, before it is sent, and kept: a message that is sent again is still the same one. */
  idClient: string
  /** Only the service's own messages have one. */
  idServer?: string
  /** The conversation that it belongs to, seen from here. */
  sessionId: string
  scene: ImScene
  from: string
  to: string
  /** Milliseconds. */
  time: number
  /**
   * "text", "image", "audio", "video", "file", "custom", "notification", "g2" (a call) and others.
   * A message that was taken back becomes a "custom" one, with `attach.type` "reCallMsg" when that
   * was done here, else "beReCallMsg".
   */
  type: string
  body?: string
  /** JSON text of an `ImExtension`. */
  ext?: string
  /** "refused": the other person has put the sender on the blacklist. */
  status?: 'sending' | 'sendFailed' | 'refused' | 'sent'
  /** Of a failed message: the service's code. There is none when the service was not reached. */
  refusal?: number
  attach?: ImAttachment
}

/** Names a message that may not have been loaded. */
export type ImMessageReference = Pick<ImMessage, 'idClient' | 'scene' | 'from' | 'to' | 'time'> & { idServer: string }

export interface ImExtension {
  /** By account, "ait_all" for everybody: "@" with the name, and where that stands in the text. */
  yxAitMsg?: Record<string, { text: string, segments: { start: number, end: number, broken: false }[] }>
  yxReplyMsg?: Partial<ImMessageReference>
}

export type ImDraft = Pick<ImMessage, 'type' | 'body' | 'ext' | 'attach'>

export interface ImConversation {
  /** "p2p-" and the other person's account, or "team-" and the team's id. */
  id: string
  scene: ImScene
  to: string
  /** Of a team. */
  name?: string
  avatar?: string
  lastMsg?: ImMessage
  updateTime?: number
  unread: number
  unreadMsgs?: Pick<ImMessage, 'ext'>[]
  isMute: boolean
  isPinned: boolean
}

export interface ImUser {
  account: string
  nick?: string
  /** An address, or a path at the gateway. */
  avatar?: string
  gender?: 'unknown' | 'male' | 'female'
  /** "YYYY-MM-DD". */
  birth?: string
  tel?: string
  email?: string
  signature?: string
}

export type ImRole = 'owner' | 'manager' | 'normal'
/** Who may do something in a team: all members, or its owner and managers. */
export type ImRight = 'all' | 'manager'

export interface ImTeam {
  teamId: string
  name: string
  avatar?: string
  /** The owner's account. */
  owner: string
  memberNum: number
  createTime: number
  /** Who may invite, and who may change name and picture. */
  inviteMode: ImRight
  updateTeamMode: ImRight
  /** Only the owner and the managers may write. */
  mute: boolean
  /** JSON text; `yxAllowAt` (an `ImRight`) tells who may mention everybody, all when it is missing. */
  ext?: string
  /** JSON text of the gateway; `sid` is the shop whose team this is. */
  serverExt?: string
}

export interface ImMember {
  teamId: string
  account: string
  type: ImRole
  joinTime: number
  nickInTeam?: string
}

/** An application or invitation, or the answer to one. */
export interface ImNotice {
  id: string
  type: 'applyTeam' | 'teamInvite' | 'rejectTeamApply' | 'rejectTeamInvite' | 'friendRequest'
  /** "pass" and "decline" once it was answered. */
  state?: 'init' | 'pass' | 'decline'
  time: number
  attach: {
    /** Of a "friendRequest". */
    type?: 'applyFriend' | 'passFriendApply' | 'rejectFriendApply'
    fromUser?: ImUser
    toTeam?: Pick<ImTeam, 'teamId' | 'name' | 'avatar'>
    fromTeam?: Pick<ImTeam, 'teamId' | 'name' | 'avatar'>
  }
}

interface Conversations {
  /** Pinned ones first, then by the time of their last message. */
  readonly conversations: ImConversation[]
  /** Unread messages of all conversations that are not muted. */
  readonly unreadCount: number
  /** The conversation that is being read; empty for none. What arrives there counts as read. */
  readonly selected: string
  selectSession: (id: string) => Promise<void>
  deleteConversation: (id: string) => Promise<void>
  pinConversation: (id: string, isPinned: boolean) => Promise<void>
}

interface Messages {
  /** What has been loaded of a conversation, by time. */
  messagesOf: (session: string) => ImMessage[]
  /** The newest messages, or those before one, join the list. Resolves with how many came; 0 when there are no more. */
  loadEarlier: (session: string, before?: ImMessage) => Promise<number>
  /** Those of the messages that still exist; they join no list. */
  findMessages: (references: ImMessageReference[]) => Promise<ImMessage[]>
  /**
   * Joins the list at once as "sending". A failure stays on it as its status, and rejects. The service keeps failed
   * messages, with their files, until they are sent again or removed, also over a restart.
   */
  send: (session: string, draft: ImDraft, file?: Blob) => Promise<void>
  /** A failed message once more, with its file: it arrives once, also when the first attempt had. */
  resend: (message: ImMessage) => Promise<void>
  recall: (message: ImMessage) => Promise<void>
  /** For this user alone. */
  remove: (message: ImMessage) => Promise<void>
}

interface People {
  /** This user's own. */
  readonly me: ImUser
  /** Without those on the blacklist. */
  readonly friends: ImUser[]
  /** Accounts whose messages don't arrive, and accounts whose messages arrive silently. */
  readonly blacklist: string[]
  readonly mutelist: string[]
  /** The user's card; asked for in batches when it is not here yet, and kept. */
  userOf: (account: string) => ImUser | undefined
  /** Alias, else name in the team, else own name, else account. Others in the team are given `ignoreAlias`: an alias is private. */
  nameOf: (account: string, teamId?: string, ignoreAlias?: boolean) => string
  isFriend: (account: string) => boolean
  /** Asks the service anew. Nothing when there is nobody of that account. */
  findUser: (account: string) => Promise<ImUser | undefined>
  saveProfile: (change: Partial<Omit<ImUser, 'account'>>, avatar?: Blob) => Promise<void>
  applyFriend: (account: string) => Promise<void>
  deleteFriend: (account: string) => Promise<void>
  setBlacklisted: (account: string, isBlacklisted: boolean) => Promise<void>
  setMuted: (account: string, isMuted: boolean) => Promise<void>
}

interface Teams {
  /** Those that the user is in, newest first. */
  readonly teams: ImTeam[]
  teamOf: (id: string) => ImTeam | undefined
  /** Asked for when they are not here yet. */
  membersOf: (teamId: string) => ImMember[]
  /** Resolves with the team's id. */
  createTeam: (team: { accounts: string[], name: string, avatar: string }) => Promise<string>
  updateTeam: (teamId: string, change: Partial<Pick<ImTeam, 'name' | 'avatar' | 'inviteMode' | 'updateTeamMode' | 'ext' | 'mute'>>) => Promise<void>
  dismissTeam: (teamId: string) => Promise<void>
  leaveTeam: (teamId: string) => Promise<void>
  /** The former owner stays as a member. */
  transferTeam: (teamId: string, account: string) => Promise<void>
  addMembers: (teamId: string, accounts: string[]) => Promise<void>
  removeMembers: (teamId: string, accounts: string[]) => Promise<void>
  addManagers: (teamId: string, accounts: string[]) => Promise<void>
  removeManagers: (teamId: string, accounts: string[]) => Promise<void>
  setNickInTeam: (teamId: string, nick: string) => Promise<void>
  /** Somebody else has dismissed a team, or removed this user from it. Returns the function that ends listening. */
  onTeamGone: (listener: (teamId: string, reason: 'dismissed' | 'removed') => void) => () => void
}

interface Notices {
  /** Newest first. */
  readonly notices: ImNotice[]
  readonly unreadNotices: number
  readNotices: () => Promise<void>
  /** Accepts or rejects an application or invitation of any kind. */
  answerNotice: (notice: ImNotice, isAccepted: boolean) => Promise<void>
}

export interface ImStore extends Conversations, Messages, People, Teams, Notices {
  readonly account: string
  readonly state: 'connected' | 'connecting' | 'disconnected'
  clearConversations: () => void
  destroy: () => void
  /** Those whom the mentions in a message ask to be pushed to, as the service wants them. */
  forcedPushAccounts: (message: OutgoingMessage) => string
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
