/*
 * Keeps the whole state of a sample chat service in memory and fills it while the module loads.
 * Teams and members are flat arrays, settings are kept by account, and messages lie in lists by
 * conversation. One counter numbers new and changed messages alike, so a reader who remembers the
 * last version can ask for what came after it. The seeding at the end uses the same functions as
 * live traffic, and its order matters: lists are append-only here and are not sorted by time.
 */
import type { ImMember, ImMessage, ImNotice, ImRole, ImTeam, ImUser } from '../../src/orlet/platform/imService'
import { shops } from './mall'
import { users } from './users'

/** What the messaging service remembers: people, teams and who said what. */

export const accountOf = (userId: string) => `im${userId}`
/**
 * A user without a name gets no nick, and the accounts are then not looked at; one with a name
 * must have at least one account, or loading fails. The filter drops a missing account name, so no
 * hyphen is left hanging.
 */
export const people: ImUser[] = users.map(({ userId, name, phone, accounts }) => ({
  account: accountOf(userId),
  nick: name && [name, accounts[0]!.accountName].filter(Boolean).join('-'),
  tel: phone,
  gender: userId === '1006' ? 'female' : userId === '1003' ? undefined : 'male',
}))

/** What a person has set for themselves; conversations by their ids. */
export interface Settings {
  friends: Set<string>
  blacklist: Set<string>
  mutelist: Set<string>
  pinned: Set<string>
  /** When each conversation was last read, and when it was deleted from the list. */
  read: Map<string, number>
  deleted: Map<string, number>
  notices: ImNotice[]
  unreadNotices: number
}
const settings = new Map<string, Settings>()
export function settingsOf(account: string) {
  // Whoever is asked about for the first time gets an empty record, which is stored at once.
  // Callers therefore hold the live object and change it in place, with nothing to save
  // afterwards.
  const known: Settings = settings.get(account) ?? { friends: new Set(), blacklist: new Set(), mutelist: new Set(), pinned: new Set(), read: new Map(), deleted: new Map(), notices: [], unreadNotices: 0 }
  settings.set(account, known)
  return known
}

/**
 * The session id is left out because it depends on who is reading: the same talk is p2p-im1002 for
 * im1003 and p2p-im1003 for im1002.
 */
export type StoredMessage = Omit<ImMessage, 'sessionId'> & {
  idServer: string
  /** Grows with every change of any message, so that whoever was away can catch up. */
  version: number
  removedBy?: string[]
}
/** By team, or by the two people. */
export const chats = new Map<string, StoredMessage[]>()
/**
 * Sorting the two accounts gives both sides one list: im1003 writing to p2p-im1002 and im1002
 * writing to p2p-im1003 both arrive at "im1002 im1003". The slice cuts off the four characters of
 * "p2p-"; a team's session is its own key.
 */
export const chatKey = (own: string, session: string) => session.startsWith('team-') ? session : [own, session.slice(4)].sort().join(' ')

let versions = 0
export const lastVersion = () => versions
/**
 * To be called after each edit of a stored message, since the edit alone does not raise the
 * version. It changes the message in place and leaves its ids as they were.
 */
export const changed = (message: StoredMessage) => Object.assign(message, { version: ++versions })

export function store(from: string, session: string, content: Partial<ImMessage>) {
  const key = chatKey(from, session)
  const list = chats.get(key) ?? []
  chats.set(key, list)
  // The new version also serves as the id, so the first message is c1 and s1 with version 1. The
  // ids stay unique because the counter only rises.
  const id = String(++versions)
  // The content is spread last, so a caller can replace the defaults; the seeds below set their
  // own time and type that way.
  const message: StoredMessage = {
    idClient: `c${id}`,
    idServer: `s${id}`,
    from,
    scene: session.startsWith('team-') ? 'team' : 'p2p',
    to: session.replace(/^\w+-/, ''),
    time: Date.now(),
    type: 'text',
    status: 'sent',
    version: versions,
    ...content,
  }
  list.push(message)
  return message
}

export const teams: ImTeam[] = []
export const members: ImMember[] = []
export function addMember(teamId: string, account: string, type: ImRole = 'normal') {
  // Adding the number of members keeps join times apart and in order even when several people are
  // added within one millisecond. Duplicates are not looked for here; shopTeam checks before it
  // calls.
  members.push({ teamId, account, type, joinTime: Date.now() + members.length })
}
/**
 * The owner becomes a member by himself, so the accounts must not name him again. Fields given in
 * the team win over the defaults, as with the createTime of the seeds.
 */
export function addTeam(team: Pick<ImTeam, 'teamId' | 'name' | 'owner'> & Partial<ImTeam>, accounts: string[]) {
  teams.push({ memberNum: 0, createTime: Date.now(), inviteMode: 'manager', updateTeamMode: 'manager', mute: false, ...team })
  addMember(team.teamId, team.owner, 'owner')
  accounts.forEach(account => addMember(team.teamId, account))
}

/** The team in which a visitor talks to a shop's people. */
export function shopTeam(shopId: string, visitor: string) {
  // There is one team for each shop, shared by all its visitors: shop 3001 has team 903001.
  // Repeated calls are harmless, because team and visitor are added only when they are not there
  // yet.
  const teamId = `90${shopId}`
  if (!teams.some(team => team.teamId === teamId))
    addTeam({ teamId, name: shops.find(({ id }) => id === shopId)?.shopName ?? '店铺客服', owner: 'im1002', serverExt: JSON.stringify({ sid: shopId }) }, [])
  if (!members.some(member => member.teamId === teamId && member.account === visitor))
    addMember(teamId, visitor)
  return teamId
}

const minute = 60_000
const ago = (minutes: number) => Date.now() - minutes * minute
const picture = '/sandbox/gateway/admin/picture/yard-1'

addTeam({ teamId: 't1', name: '青螺贸易询价群', owner: 'im1002', createTime: ago(200_000), serverExt: '{"sid":"3001"}' }, ['im1003', 'im1006'])
addTeam({ teamId: 't2', name: '北港夜班调度', owner: 'im1005', createTime: ago(90_000) }, ['im1001', 'im1002', 'im1006'])
// Has to follow the creation of t2, which enters everyone but the owner as a normal member.
members.find(({ teamId, account }) => teamId === 't2' && account === 'im1002')!.type = 'manager'

// Friendship is stored on both sides, so each pair needs two entries.
for (const [one, other] of [['im1001', 'im1002'], ['im1002', 'im1003'], ['im1002', 'im1004'], ['im1002', 'im1006'], ['im1003', 'im1006']] as const) {
  settingsOf(one).friends.add(other)
  settingsOf(other).friends.add(one)
}
/** What the fleet writes to the ship owner is refused. */
settingsOf('im1004').blacklist.add('im1002')
// Assigned onto the stored record, so the friends entered above remain.
Object.assign(settingsOf('im1002'), {
  unreadNotices: 1,
  notices: [{ id: 'n1', type: 'friendRequest', state: 'init', time: ago(50), attach: { type: 'applyFriend', fromUser: people.find(({ account }) => account === 'im1005') } }],
})

const work = ['重箱到港了，请安排提箱。', '收到，车辆已经出发。', '闸口排队大约四十分钟，司机先在停车场等候。', '提箱单号更新了，以新的为准。', '好的[好的]']
// Counts down so that the oldest message is stored first: number 2000 is 35,600 minutes old and
// number 1 is 1,617, still older than the talk that follows. Every third number comes from im1002,
// the others from im1003.
for (let at = 2000; at > 0; at--)
  store(at % 3 ? 'im1003' : 'im1002', 'team-t1', { time: ago(1600 + at * 17), body: `${work[at % work.length]}（第 ${at} 条）` })

const says = (from: string, session: string, minutes: number, content: Partial<ImMessage>) => store(from, session, { time: ago(minutes), ...content })
says('im1003', 'team-t1', 1500, { body: '早上好[开心]，澜汐到石家庄的 40HQ 今天还能提箱吗？' })
// The mention is kept twice, as plain text in the body and under the account in ext; the text must
// be the same in both. A mention of everybody uses the key ait_all instead.
says('im1002', 'team-t1', 1499, { body: '可以，@李经理-青螺进出口贸易有限公司 提箱单发我，详情见https://example.com/price。', ext: JSON.stringify({ yxAitMsg: { im1003: { text: '@李经理-青螺进出口贸易有限公司', segments: [] } } }) })
says('im1003', 'team-t1', 63, { type: 'video', attach: { url: '/sandbox/messaging/files/yard', name: 'yard.webm', dur: 2000 } })
says('im1003', 'team-t1', 62, { type: 'image', attach: { url: picture, name: 'yard.svg' } })
says('im1003', 'team-t1', 61, { type: 'file', attach: { url: picture, name: '提箱单-20260418.xlsx', ext: 'xlsx', size: 48_213 } })
says('im1003', 'team-t1', 60, { type: 'custom', attach: { type: 1, data: { skuId: '4001', imgUrl: '/admin/picture/truck-0', skuName: '澜汐—石家庄 40HQ 重箱公路直达，当日提箱次日送达', unit: '￥', price: '2,680.00', category: 1 } } })
says('im1003', 'p2p-im1002', 200, { body: '王调度，周五的车定下来了吗？' })
says('im1002', 'p2p-im1003', 190, { body: '定了两台，周五早上六点到场。' })
says('im1004', 'p2p-im1002', 4000, { body: '合同到期后请勿再联系。' })
says('im1005', 'team-t2', 30, { body: '@所有人 今晚三号闸口检修，请走五号闸口。', ext: JSON.stringify({ yxAitMsg: { ait_all: { text: '@所有人', segments: [] } } }) })
// The newest message of t1 is 60 minutes old, so a mark of one minute ago leaves nothing unread in
// it for these three.
for (const account of ['im1002', 'im1003', 'im1006'])
  settingsOf(account).read.set('team-t1', ago(1))
