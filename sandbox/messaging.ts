/*
 * Connects one browser window to the sandbox messaging service. A client holds an event stream,
 * and a store turns its events into reactive state for the screens; requests go the other way
 * through `ask`. Messages from the stream, the history and browser storage pass through `put`,
 * which places them by time and skips known ones. First sends and resends share `deliver`, which
 * saves whatever fails. The store registers its listeners on creation, so create it before calling
 * `connect`.
 */
import type { ImClient, ImCredentials, ImDraft, ImMessage, ImService, ImStore, OutgoingMessage } from '../src/orlet/platform/imService'
import type { MessagingEvent } from './services/messaging'
import { reactive } from 'vue'
import { toDataAddress } from '../src/orlet/platform/documents'
import { storage } from '../src/orlet/platform/storage'

/**
 * The messaging service's kit: what one window knows of the service in `services/messaging.ts`.
 * Two windows with two sample users talk to each other.
 */
interface Link extends ImClient {
  account: string
  listen: (events: { open: () => void, lost: () => void, message: (event: MessagingEvent) => void }) => void
}

function createClient({ account }: ImCredentials): Link {
  let stream: EventSource | undefined
  let timer: ReturnType<typeof setTimeout>
  // Version of the last event received. It goes into the address of the next connection, which
  // tells the service where this window stopped.
  let version = ''
  let events: Parameters<Link['listen']>[0]
  function connect() {
    stream?.close()
    stream = new EventSource(`/sandbox/messaging/events?account=${account}&version=${version}`)
    stream.onopen = () => events.open()
    stream.onmessage = ({ data }) => {
      const event: MessagingEvent = parse(data)
      version = String(event.version)
      events.message(event)
    }
    // Closing the stream here ends EventSource's own retries, which would reuse the address with
    // the old version.
    stream.onerror = lose
  }
  function lose() {
    stream?.close()
    events.lost()
    // An error and the `offline` event can both arrive for one loss; clearing first leaves a
    // single reconnection pending.
    clearTimeout(timer)
    timer = setTimeout(connect, 1500)
  }
  addEventListener('offline', lose)
  return {
    account,
    connect,
    listen: listeners => events = listeners,
    disconnect() {
      removeEventListener('offline', lose)
      // Without this, a reconnection already pending would open a new stream after the disconnect.
      clearTimeout(timer)
      stream?.close()
    },
    setBackground() {},
  }
}

/** Addresses in messages are whole ones. */
const parse = (text: string) => JSON.parse(text.replaceAll('"/sandbox/', `"${location.origin}/sandbox/`))

/**
 * Two minutes in milliseconds, both for taking a sent message back and for editing the text of one
 * taken back.
 */
const recallWindow = 120_000

function createStore(client: ImClient, { sendMsgBefore }: { sendMsgBefore: (message: OutgoingMessage, type: string) => OutgoingMessage }): ImStore {
  const { account, listen } = client as Link
  const lists = reactive(new Map<string, ImMessage[]>())
  const files = new Map<string, Blob>()
  const goneListeners = new Set<Parameters<ImStore['onTeamGone']>[0]>()
  // Filled with empty lists so that getters work before the first event arrives.
  const view = reactive<MessagingEvent['view']>({ conversations: [], unreadCount: 0, people: [], friendAccounts: [], blacklist: [], mutelist: [], teams: [], members: [], notices: [], unreadNotices: 0 })
  const own = reactive({ state: 'connecting' as ImStore['state'], selected: '' })

  /** Rejects with the service's code, or with nothing to tell when the service was not reached. */
  async function ask(operation: string, ...args: unknown[]) {
    // A file travels as the raw body, other arguments as a JSON array: `ask('read', 'x')` posts
    // `["x"]`.
    const reply = await fetch(`/sandbox/messaging/${operation}`, { method: 'POST', headers: { account }, body: args[0] instanceof Blob ? args[0] : JSON.stringify(args) })
    const { code, data } = parse(await reply.text())
    return code ? Promise.reject({ code }) : data
  }

  function listOf(session: string) {
    if (!lists.has(session))
      lists.set(session, [])
    // Read back through the reactive map, which returns a tracked list; changes to the plain array
    // would not reach the screens.
    return lists.get(session)!
  }

  /** A message's content changes only when it is taken back. */
  function put(message: ImMessage) {
    const list = listOf(message.sessionId)
    // Matching by `idClient` keeps a message that arrives twice from being listed twice. A new one
    // goes behind the last that is not later: with times 10, 20, 30, another 20 lands at index 2,
    // and a 5 at index 0. A known one is overwritten by a notice that it was taken back, unless
    // this window has already marked it as its own recall.
    const known = list.findLast(({ idClient }) => idClient === message.idClient)
    if (!known)
      list.splice(list.findLastIndex(({ time }) => time <= message.time) + 1, 0, message)
    else if (message.attach?.type === 'beReCallMsg' && known.attach?.type !== 'reCallMsg')
      Object.assign(known, message)
  }

  listen({
    open: () => own.state = 'connected',
    lost: () => own.state = navigator.onLine ? 'connecting' : 'disconnected',
    message({ view: seen, messages, gone }) {
      messages.forEach(put)
      // Copies into the same reactive object, since the getters below keep reading from `view`.
      Object.assign(view, seen)
      if (gone)
        goneListeners.forEach(run => run(gone.teamId, gone.reason))
      // A message that arrives in the open conversation counts as read at once. A failure is
      // ignored, and the next event tries again if the conversation is still unread.
      if (own.selected && view.conversations.find(({ id }) => id === own.selected)?.unread)
        void ask('read', own.selected).catch(() => {})
    },
  })

  /** What was not delivered waits in the browser, with its file, until it is sent again or removed. */
  const keyOf = ({ sessionId, idClient }: Pick<ImMessage, 'sessionId' | 'idClient'>) => `unsent ${account} ${sessionId} ${idClient}`
  async function keep(message: ImMessage) {
    const file = files.get(message.idClient)
    // An object URL dies with the page, so the file itself is stored as a data address.
    const url = file ? await toDataAddress(file) : message.attach?.url
    storage.set(keyOf(message), { ...message, attach: { ...message.attach, url } })
  }
  // An empty `idClient` turns the key into a prefix. Its trailing space keeps session `p2p-a` from
  // also matching `p2p-ab`.
  const keptIn = (sessionId: string) => storage.keys().filter(key => key.startsWith(keyOf({ sessionId, idClient: '' }))).map(key => storage.get<ImMessage>(key)!)
  // Reverses `keep`: the data address becomes a file again, registered in `files` so that a resend
  // can upload it, and the message shows it through a fresh object URL.
  async function takeUp(message: ImMessage) {
    const { idClient, attach } = message
    if (attach?.url?.startsWith('data:')) {
      const file = await (await fetch(attach.url)).blob()
      files.set(idClient, file)
      attach.url = URL.createObjectURL(file)
    }
    put(message)
  }

  // Uploads the file if there is one, sends the message, then updates it in place so the screens
  // follow its status. The `idClient` stays the same over repeated attempts. `files` and storage
  // are cleared after success alone, so a failed message still has what a resend needs.
  async function deliver(message: ImMessage) {
    Object.assign(message, { status: 'sending', refusal: undefined })
    try {
      const file = files.get(message.idClient)
      const attach = file ? { ...message.attach, url: await ask('files', file) } : message.attach
      const { idClient, type, body, ext } = message
      const { idServer, time } = await ask('send', message.sessionId, { idClient, type, body, ext, attach })
      files.delete(idClient)
      storage.remove(keyOf(message))
      Object.assign(message, { idServer, time, status: 'sent', attach: { ...attach, canRecall: true } })
      // The service's time replaces the local one and may move the message among its neighbours.
      listOf(message.sessionId).sort((one, other) => one.time - other.time)
      setTimeout(() => message.attach!.canRecall = false, recallWindow)
    }
    catch (failure) {
      const { code } = failure as { code?: number }
      // Code 7101 means refused. Other failures become `sendFailed`, including a network error,
      // which carries no code.
      Object.assign(message, { status: code === 7101 ? 'refused' : 'sendFailed', refusal: code })
      await keep(message)
      // Passed on after saving, so the caller of `send` or `resend` learns of the failure too.
      throw failure
    }
  }

  const remote = ['deleteConversation', 'pinConversation', 'findMessages', 'applyFriend', 'findUser', 'deleteFriend', 'setBlacklisted', 'setMuted', 'createTeam', 'updateTeam', 'dismissTeam', 'leaveTeam', 'transferTeam', 'addMembers', 'removeMembers', 'addManagers', 'removeManagers', 'setNickInTeam', 'readNotices', 'answerNotice'] as const
  // Builds one method per name, which posts its arguments to the operation of that name.
  const operations = Object.fromEntries(remote.map(name => [name, (...args: unknown[]) => ask(name, ...args)])) as unknown as Pick<ImStore, typeof remote[number]>

  const userOf = (id: string) => view.people.find(one => one.account === id)
  return {
    ...operations,
    account,
    // Getters read the reactive state at the time of use; plain properties would freeze the values
    // from creation.
    get state() { return own.state },
    get selected() { return own.selected },
    /** What was not delivered is known here alone. */
    get conversations() {
      return view.conversations.map((one) => {
        // Until a session's list is loaded, the last message kept in storage stands in.
        const last = lists.get(one.id)?.at(-1) ?? keptIn(one.id).at(-1)
        // An undelivered message replaces the service's last one if it is newer. The sort comes
        // afterwards, so it also lifts the conversation; pinned ones stay on top, then the newest
        // come first.
        return last && last.status !== 'sent' && last.time > one.lastMsg!.time ? { ...one, lastMsg: last } : one
      }).sort((one, other) => Number(other.isPinned) - Number(one.isPinned) || other.lastMsg!.time - one.lastMsg!.time)
    },
    get unreadCount() { return view.unreadCount },
    get blacklist() { return view.blacklist },
    get mutelist() { return view.mutelist },
    get teams() { return view.teams },
    get notices() { return view.notices },
    get unreadNotices() { return view.unreadNotices },
    get me() { return userOf(account) ?? { account } },
    get friends() { return view.people.filter(one => view.friendAccounts.includes(one.account) && !view.blacklist.includes(one.account)) },

    async selectSession(id) {
      // Set before the request, so messages that arrive meanwhile are already reported as read.
      own.selected = id
      if (id)
        await ask('read', id)
    },
    messagesOf: id => lists.get(id) ?? [],
    async loadEarlier(id, before) {
      const earlier: ImMessage[] = await ask('history', id, before?.time)
      earlier.forEach(put)
      // Undelivered messages no older than the start of this page return with it. An empty page
      // gives 0, which brings in all that are left.
      const since = earlier[0]?.time ?? 0
      await Promise.all(keptIn(id).filter(({ time }) => time >= since).map(takeUp))
      // Counts the service's messages alone, without the undelivered ones.
      return earlier.length
    },
    async send(id, draft: ImDraft, file) {
      const idClient = crypto.randomUUID()
      // Splits at the first hyphen, so `team-a-b` gives `team` and `a-b`.
      const [scene, to] = id.split(/-(.*)/s) as [ImMessage['scene'], string]
      if (file)
        files.set(idClient, file)
      // The local address shows the file at once; `deliver` puts the uploaded one in its place.
      const attach = file ? { ...draft.attach, url: URL.createObjectURL(file) } : draft.attach
      const { type, body, ext } = sendMsgBefore({ ...draft, attach }, draft.type) as ImDraft
      const list = listOf(id)
      list.push({ idClient, sessionId: id, scene, to, from: account, time: Date.now(), type, body, ext, attach })
      // Taken from the list again to get the reactive version; status changes on the plain object
      // would not show.
      await deliver(list.at(-1)!)
    },
    resend: deliver,
    async recall(message) {
      // The service tells of it sooner than it answers.
      const { type, body, ext } = message
      await ask('recall', message)
      // Uses the values read before the request, because `put` may have overwritten the message by
      // now. The old body is kept for editing, which is open to text alone.
      Object.assign(message, { ext, type: 'custom', attach: { type: 'reCallMsg', oldBody: body, canEdit: type === 'text' } })
      setTimeout(() => message.attach!.canEdit = false, recallWindow)
    },
    async remove(message) {
      // The service is not asked about a message that it never accepted.
      if (message.status === 'sent')
        await ask('remove', message)
      storage.remove(keyOf(message))
      const list = listOf(message.sessionId)
      list.splice(list.indexOf(message), 1)
    },

    userOf,
    nameOf: (id, teamId) => view.members.find(member => member.teamId === teamId && member.account === id)?.nickInTeam || userOf(id)?.nick || id,
    isFriend: id => view.friendAccounts.includes(id),
    async saveProfile(change, avatar) {
      // The avatar is uploaded first, and its address then travels with the other changes.
      await ask('saveProfile', avatar ? { ...change, avatar: await ask('files', avatar) } : change)
    },
    teamOf: id => view.teams.find(({ teamId }) => teamId === id),
    membersOf: id => view.members.filter(({ teamId }) => teamId === id),
    onTeamGone(listener) {
      goneListeners.add(listener)
      return () => goneListeners.delete(listener)
    },
    clearConversations: () => lists.clear(),
    destroy() {},
    forcedPushAccounts: () => '[]',
  }
}

export const messagingService: ImService = { createClient, createStore, trackUsage() {} }
