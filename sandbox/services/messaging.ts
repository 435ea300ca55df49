/*
 * Keeps a chat service in memory: posted operations change the shared chats, teams, members and
 * settings, and open event streams learn of it. The POST handler runs an operation with the
 * caller's account first, then calls tellAll, which recomputes each listener's view and adds the
 * messages newer than the version that listener last got. Operations check rights before they
 * write, and refuse by throwing an error with a code, which the handler turns into the reply. A
 * delayed answer from a chat partner takes the same way to the streams, but calls tellAll itself.
 */
import type { Hono } from 'hono'
import type { SSEStreamingApi } from 'hono/streaming'
import type { ImConversation, ImDraft, ImMember, ImMessage, ImMessageReference, ImNotice, ImRight, ImStore, ImUser } from '../../src/orlet/platform/imService'
import type { StoredMessage } from '../data/messaging'
import { streamSSE } from 'hono/streaming'
import { idOf } from '../core'
import { addMember, addTeam, changed, chatKey, chats, lastVersion, members, people, settingsOf, store, teams } from '../data/messaging'
import yard from '../data/yard.webm?inline'

/**
 * The messaging service. Each window holds a stream open (`/events`) on which it gets what has
 * changed; an operation is a POST of its arguments, and whoever is concerned hears of it at once.
 */

/** The service's codes. */
const forbidden = 802
const notInTeam = 804
const blacklisted = 7101
/**
 * Returns never, so it can stand behind `??` and narrow away undefined. The POST handler catches
 * the error and replies with its code.
 */
function refuseWith(code: number): never {
  throw Object.assign(new Error('refused'), { code })
}

const memberOf = (teamId: string, account: string) => members.find(member => member.teamId === teamId && member.account === account)
const teamsOf = (own: string) => teams.filter(({ teamId }) => memberOf(teamId, own))

/** The conversations that somebody takes part in, with what they may see of each. */
function* chatsOf(own: string): Generator<[session: string, messages: StoredMessage[]]> {
  for (const [key, messages] of chats) {
    // A team's key is its session id, and slice(5) cuts off "team-". A pair's key holds both
    // accounts with a space between, and the session is named after the other one: "a b" is p2p-b
    // to a and p2p-a to b. In a chat with oneself no other is found, hence `?? own`.
    if (key.startsWith('team-') ? memberOf(key.slice(5), own) : key.split(' ').includes(own))
      yield [key.startsWith('team-') ? key : `p2p-${key.split(' ').find(account => account !== own) ?? own}`, messages]
  }
}
/**
 * Removal is kept per person, so a message one side removed still shows for the other.
 */
const isSeenBy = (own: string) => ({ removedBy }: StoredMessage) => !removedBy?.includes(own)
/**
 * Takes off the bookkeeping fields and adds the session id, which can't be stored with the message
 * because the two sides of a pair know the chat by different ids.
 */
const shownTo = (session: string) => ({ version, removedBy, ...message }: StoredMessage): ImMessage => ({ ...message, sessionId: session })

function conversationsOf(own: string): ImConversation[] {
  const { read, deleted, pinned, mutelist } = settingsOf(own)
  const found: ImConversation[] = []
  for (const [id, messages] of chatsOf(own)) {
    const lastMsg = messages.findLast(isSeenBy(own))
    // Deleting only sets a time mark. With a mark of 1000 the conversation stays hidden while its
    // last message is from 1000 or before, and returns with one from 1001.
    if (!lastMsg || lastMsg.time <= (deleted.get(id) ?? 0))
      continue
    const unreadMsgs = messages.filter(({ from, time }) => from !== own && time > (read.get(id) ?? 0))
    // Splits at the first hyphen only: "p2p-a-b" gives "p2p" and "a-b", because the captured rest
    // is put into the result.
    const [scene, to] = id.split(/-(.*)/s) as [ImMessage['scene'], string]
    const { name, avatar } = teams.find(({ teamId }) => id === `team-${teamId}`) ?? {}
    // `unread` is the full count, while `unreadMsgs` carries just the `ext` of the latest 50: 120
    // unread messages give 120 and 50 entries.
    found.push({ id, scene, to, name, avatar, lastMsg: shownTo(id)(lastMsg), unread: unreadMsgs.length, unreadMsgs: unreadMsgs.slice(-50).map(({ ext }) => ({ ext })), isMute: mutelist.has(to), isPinned: pinned.has(id) })
  }
  // Pinned conversations come first. Between two of the same kind the first difference is 0, so
  // the time decides, newest ahead.
  return found.sort((one, other) => Number(other.isPinned) - Number(one.isPinned) || other.lastMsg!.time - one.lastMsg!.time)
}

/** All that a person sees apart from the messages themselves. */
function viewOf(own: string) {
  const { blacklist, friends, mutelist, notices, unreadNotices } = settingsOf(own)
  const conversations = conversationsOf(own)
  const ownTeams = teamsOf(own).map(team => ({ ...team, memberNum: members.filter(({ teamId }) => teamId === team.teamId).length }))
  // Muted conversations don't add to the sum: 3 unread and 5 unread in a muted one give 3. The
  // sets are spread into arrays because JSON would write a Set as {}.
  return {
    conversations,
    unreadCount: conversations.reduce((sum, { unread, isMute }) => sum + (isMute ? 0 : unread), 0),
    people,
    friendAccounts: [...friends],
    blacklist: [...blacklist],
    mutelist: [...mutelist],
    teams: ownTeams.sort((one, other) => other.createTime - one.createTime),
    members: members.filter(({ teamId }) => memberOf(teamId, own)),
    notices,
    unreadNotices,
  }
}

/**
 * `version` is the highest version already handed to this stream; tell moves it forward.
 */
interface Listener { own: string, version: number, stream: SSEStreamingApi }
const listeners = new Set<Listener>()

/**
 * `view` is sent whole each time, `messages` holds only what is newer than the listener's version,
 * and `gone` tells an account which team it has lost and why.
 */
export interface MessagingEvent {
  view: ReturnType<typeof viewOf>
  messages: ImMessage[]
  version: number
  gone?: { teamId: string, reason: 'dismissed' | 'removed' }
}

async function tell(listener: Listener, gone?: MessagingEvent['gone']) {
  const { own, version: known, stream } = listener
  // Moved forward before the write is awaited, so another tell that starts meanwhile doesn't send
  // the same messages again. Nothing is awaited between here and the collecting, so no message can
  // slip in between.
  listener.version = lastVersion()
  const messages = [...chatsOf(own)].flatMap(([session, list]) => list.filter(({ version }) => version > known).filter(isSeenBy(own)).map(shownTo(session)))
  await stream.writeSSE({ data: JSON.stringify({ view: viewOf(own), messages, version: listener.version, gone } satisfies MessagingEvent) })
}
const tellAll = () => listeners.forEach(listener => void tell(listener))
/**
 * Called once the members are dropped, so the view sent along already lacks the team. The tellAll
 * after the operation sends a further event without `gone`.
 */
function tellGone(accounts: string[], gone: MessagingEvent['gone']) {
  listeners.forEach(listener => accounts.includes(listener.own) && void tell(listener, gone))
}

/**
 * The newest notice stands first. The unread number is a counter of its own, which readNotices
 * sets to zero without touching the notices.
 */
function notify(account: string, notice: Pick<ImNotice, 'type' | 'attach'>) {
  const own = settingsOf(account)
  own.notices.unshift({ ...notice, id: idOf(), time: Date.now(), state: 'init' })
  own.unreadNotices += 1
}

/**
 * Finds a team and checks the caller's right in it: 'all' admits any member, 'manager' refuses
 * type 'normal', 'owner' admits the owner alone. Membership is looked at first, so a stranger gets
 * 804 rather than 802. An undefined right falls back to 'manager', which addMembers relies on when
 * a team has no inviteMode.
 */
function teamFor(own: string, teamId: string, right: ImRight | 'owner' = 'manager') {
  const team = teams.find(one => one.teamId === teamId)
  const { type } = memberOf(teamId, own) ?? refuseWith(notInTeam)
  if (!team || (right === 'owner' ? type !== 'owner' : right === 'manager' && type === 'normal'))
    refuseWith(forbidden)
  return team
}
/**
 * The refusal must come before the splice: indexOf would give -1 for a missing member, and splice
 * would then take out the last one in the list.
 */
function dropMembers(teamId: string, accounts: string[]) {
  for (const account of accounts)
    members.splice(members.indexOf(memberOf(teamId, account) ?? refuseWith(notInTeam)), 1)
}
function setRole(teamId: string, accounts: string[], type: ImMember['type']) {
  accounts.forEach(account => (memberOf(teamId, account) ?? refuseWith(notInTeam)).type = type)
}
function toggle(set: Set<string>, value: string, isIn: boolean) {
  set[isIn ? 'add' : 'delete'](value)
}
/**
 * Looks only in the chat the caller shares under this session id, and refuses with 404 if the
 * message isn't there.
 */
const find = (own: string, { sessionId, idClient }: ImMessage) => chats.get(chatKey(own, sessionId))?.find(message => message.idClient === idClient) ?? refuseWith(404)

/** Who had a window open. The others answer by themselves. */
const present = new Set<string>()

/**
 * Lets the first other participant reply, unless one of the others has ever opened an event
 * stream, since `present` isn't cleared when a stream closes. A chat with oneself has no partner
 * and gets no answer.
 */
function answerLater(own: string, session: string) {
  const others = session.startsWith('team-') ? members.filter(({ teamId }) => session === `team-${teamId}`).map(({ account }) => account) : [session.slice(4)]
  const partner = others.find(account => account !== own)
  if (!partner || others.some(account => account !== own && present.has(account)))
    return
  // The partner's side of a pair is named after the caller, hence p2p-own. It stores directly
  // instead of through send, so an answer doesn't call forth another, and it must tell the
  // listeners itself because no POST does so at that moment.
  setTimeout(() => {
    store(partner, session.startsWith('team-') ? session : `p2p-${own}`, { body: '收到[好的]' })
    tellAll()
  }, 1500)
}

type Remote = 'deleteConversation' | 'pinConversation' | 'findMessages' | 'recall' | 'remove' | 'findUser' | 'applyFriend' | 'deleteFriend' | 'setBlacklisted' | 'setMuted' | 'createTeam' | 'updateTeam' | 'dismissTeam' | 'leaveTeam' | 'transferTeam' | 'addMembers' | 'removeMembers' | 'addManagers' | 'removeManagers' | 'setNickInTeam' | 'readNotices' | 'answerNotice'
/** As the application calls them, with the caller's account in front. */
type Operations = { [Name in Remote]: (own: string, ...args: Parameters<ImStore[Name]>) => Awaited<ReturnType<ImStore[Name]>> }

const operations: Operations & Record<string, (own: string, ...args: any[]) => unknown> = {
  history(own, session: string, before: number | null) {
    // A page of at most 15 messages, the latest ones before the given time. The comparison is
    // strict, so passing the time of the oldest message shown doesn't bring that one again; null
    // starts from the newest.
    return chats.get(chatKey(own, session))?.filter(isSeenBy(own)).filter(({ time }) => time < (before ?? Infinity)).slice(-15).map(shownTo(session)) ?? []
  },
  read(own, session: string) {
    settingsOf(own).read.set(session, Date.now())
  },
  send(own, session: string, { idClient, ...draft }: ImDraft & { idClient: string }) {
    const [scene, to = ''] = session.split(/-(.*)/s)
    const known = chats.get(chatKey(own, session))?.find(message => message.idClient === idClient)
    // A repeated send with the same idClient gets the stored message back and adds none.
    if (known)
      return known
    // In a muted team only managers and the owner may write, otherwise any member. In a pair it is
    // the receiver's blacklist that counts.
    if (scene === 'team')
      teamFor(own, to, teams.find(({ teamId }) => teamId === to)?.mute ? 'manager' : 'all')
    else if (settingsOf(to).blacklist.has(own))
      refuseWith(blacklisted)
    settingsOf(own).read.set(session, Date.now())
    answerLater(own, session)
    return store(own, session, { ...draft, idClient })
  },
  findMessages: (own, references: ImMessageReference[]) => references.flatMap(({ idServer }) =>
    [...chatsOf(own)].flatMap(([session, list]) => list.filter(message => message.idServer === idServer).filter(isSeenBy(own)).map(shownTo(session)))),
  recall(own, message) {
    const known = find(own, message)
    // Only the sender may recall, and only within 120 seconds.
    if (known.from !== own || Date.now() - known.time > 120_000)
      refuseWith(forbidden)
    // Changes the stored message in place, so both sides see the recall. The fields set to
    // undefined vanish from the JSON.
    changed(Object.assign(known, { type: 'custom', body: undefined, ext: undefined, attach: { type: 'beReCallMsg' } }))
  },
  remove(own, message) {
    const known = find(own, message)
    known.removedBy = [...known.removedBy ?? [], own]
  },
  deleteConversation(own, id) {
    // The messages themselves stay for the other side. Besides the deletion mark the read mark
    // moves too, so a conversation that returns counts only what came later.
    settingsOf(own).pinned.delete(id)
    settingsOf(own).deleted.set(id, Date.now())
    settingsOf(own).read.set(id, Date.now())
  },
  pinConversation(own, id, isPinned) {
    if (!conversationsOf(own).some(one => one.id === id))
      refuseWith(404)
    toggle(settingsOf(own).pinned, id, isPinned)
  },

  findUser: (_, account) => people.find(one => one.account === account),
  saveProfile(own, change: Partial<ImUser>) {
    Object.assign(people.find(({ account }) => account === own)!, change)
  },
  applyFriend(own, account) {
    notify(account, { type: 'friendRequest', attach: { type: 'applyFriend', fromUser: people.find(one => one.account === own) } })
  },
  deleteFriend(own, account) {
    settingsOf(own).friends.delete(account)
    settingsOf(account).friends.delete(own)
  },
  setBlacklisted: (own, account, isIn) => toggle(settingsOf(own).blacklist, account, isIn),
  setMuted: (own, account, isIn) => toggle(settingsOf(own).mutelist, account, isIn),

  createTeam(own, { accounts, name, avatar }) {
    const teamId = idOf('')
    addTeam({ teamId, name, avatar, owner: own }, accounts)
    store(own, `team-${teamId}`, { type: 'notification', attach: { type: 'addTeamMembers' } })
    return teamId
  },
  updateTeam(own, teamId, change) {
    const team = teams.find(one => one.teamId === teamId)
    // Where the team lets everyone update, that covers name and avatar only: a change of name
    // passes for a normal member, but name and mute together need a manager.
    const byAll = team?.updateTeamMode === 'all' && Object.keys(change).every(key => ['name', 'avatar'].includes(key))
    Object.assign(teamFor(own, teamId, byAll ? 'all' : 'manager'), change)
    store(own, `team-${teamId}`, { type: 'notification', attach: { type: 'updateTeam' } })
  },
  dismissTeam(own, teamId) {
    teams.splice(teams.indexOf(teamFor(own, teamId, 'owner')), 1)
    // The accounts are gathered before the members are dropped, as afterwards nobody could be
    // told. The owner gets no `gone`, only the new view.
    const left = members.filter(member => member.teamId === teamId).map(({ account }) => account)
    dropMembers(teamId, left)
    tellGone(left.filter(account => account !== own), { teamId, reason: 'dismissed' })
  },
  leaveTeam: (own, teamId) => dropMembers(teamId, [own]),
  transferTeam(own, teamId, account) {
    const team = teamFor(own, teamId, 'owner')
    // The new owner comes first: if that account is no member, setRole refuses before the present
    // owner loses the role.
    setRole(teamId, [account], 'owner')
    setRole(teamId, [own], 'normal')
    team.owner = account
  },
  addMembers(own, teamId, accounts) {
    teamFor(own, teamId, teams.find(one => one.teamId === teamId)?.inviteMode)
    // Accounts already in the team are passed over, so no one is listed twice.
    accounts.filter(account => !memberOf(teamId, account)).forEach(account => addMember(teamId, account))
    store(own, `team-${teamId}`, { type: 'notification', attach: { type: 'addTeamMembers' } })
  },
  removeMembers(own, teamId, accounts) {
    teamFor(own, teamId)
    dropMembers(teamId, accounts)
    tellGone(accounts, { teamId, reason: 'removed' })
  },
  addManagers: (own, teamId, accounts) => setRole(teamFor(own, teamId, 'owner').teamId, accounts, 'manager'),
  removeManagers: (own, teamId, accounts) => setRole(teamFor(own, teamId, 'owner').teamId, accounts, 'normal'),
  setNickInTeam(own, teamId, nickInTeam) {
    Object.assign(memberOf(teamId, own) ?? refuseWith(notInTeam), { nickInTeam })
  },

  readNotices(own) {
    settingsOf(own).unreadNotices = 0
  },
  answerNotice(own, { id }, isAccepted) {
    const notice = settingsOf(own).notices.find(one => one.id === id) ?? refuseWith(404)
    const { type, attach: { fromUser, toTeam } } = notice
    const from = fromUser!.account
    notice.state = isAccepted ? 'pass' : 'decline'
    const me = people.find(({ account }) => account === own)
    if (type === 'friendRequest') {
      // The answer travels back as a notice of the same type, and only its attach tells acceptance
      // from refusal.
      notify(from, { type, attach: { type: isAccepted ? 'passFriendApply' : 'rejectFriendApply', fromUser: me } })
      if (isAccepted) {
        settingsOf(own).friends.add(from)
        settingsOf(from).friends.add(own)
      }
    }
    else if (isAccepted) {
      // With an application the sender joins; with an invitation it is the one who answers.
      addMember(toTeam!.teamId, type === 'applyTeam' ? from : own)
    }
    else {
      notify(from, type === 'applyTeam' ? { type: 'rejectTeamApply', attach: { fromTeam: toTeam } } : { type: 'rejectTeamInvite', attach: { fromUser: me } })
    }
  },
}

/**
 * The inlined video is a data URL, and what follows the comma is its base64 content.
 */
const files = new Map([['yard', new Blob([Buffer.from(yard.split(',')[1]!, 'base64')], { type: 'video/webm' })]])

export default (app: Hono) => {
  app.get('/events', c => streamSSE(c, async (stream) => {
    // A window that returns passes its last version and gets what it missed; without one it gets
    // only what is new. The `||` works on the text, so "0" counts as given and asks for everything
    // above version 0.
    const listener: Listener = { own: c.req.query('account')!, version: Number(c.req.query('version') || lastVersion()), stream }
    listeners.add(listener)
    present.add(listener.own)
    await tell(listener)
    // The stream closes as soon as this callback ends, so it waits here until the client goes
    // away.
    await new Promise<void>(resolve => stream.onAbort(resolve))
    listeners.delete(listener)
  }))

  app.post('/files', async (c) => {
    const id = idOf('f')
    files.set(id, await c.req.blob())
    return c.json({ code: 0, data: `/sandbox/messaging/files/${id}` })
  })
  app.get('/files/:id', (c) => {
    // The first picture of a video.
    if (c.req.query('vframe'))
      return c.redirect('/sandbox/gateway/admin/picture/yard-1')
    const file = files.get(c.req.param('id'))
    return file ? c.body(file.stream(), 200, { 'content-type': file.type }) : c.notFound()
  })

  // Stands after the /files route, which would otherwise be taken for an operation. The body is a
  // JSON array of arguments. Errors without a code, such as the TypeError of an unknown operation,
  // become 500 in the body, while the HTTP status stays 200.
  app.post('/:operation', async (c) => {
    try {
      const data = operations[c.req.param('operation')]!(c.req.header('account')!, ...await c.req.json())
      tellAll()
      return c.json({ code: 0, data })
    }
    catch (refusal) {
      return c.json({ code: (refusal as { code?: number }).code ?? 500 })
    }
  })
}
