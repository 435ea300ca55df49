import type { ImMember, ImRole, ImTeam, ImUser } from '@/orlet/platform/imService'
import { initialOf } from '@/orlet/helper/initialOf'
import { messaging } from '@/orlet/messaging/messaging'
import { readJson } from '@/orlet/platform/json'
import { go } from '@/orlet/router'

export const roleNames: Record<ImRole, string> = { owner: '群主', manager: '管理员', normal: '' }
export const genders: Record<NonNullable<ImUser['gender']>, string> = { unknown: '未知', male: '男', female: '女' }

/** Everybody's card, this user's own as well. */
export function openCard(account: string) {
  if (account === messaging.store?.account)
    go('/pages/Velquo/pages/user-card/my-detail/index')
  else
    go('/pages/Velquo/pages/user-card/friend/index', { account })
}

const ranks: Record<ImRole, number> = { owner: 0, manager: 1, normal: 2 }

/** The owner, the managers, the others; each by when they joined. */
export function byRole(members: ImMember[]) {
  return [...members].sort((one, other) => ranks[one.type] - ranks[other.type] || one.joinTime - other.joinTime)
}

/** What this user is in a team; nothing for one who is not in it. */
export function ownRole(team?: ImTeam): ImRole | undefined {
  const { store } = messaging
  if (!store || !team)
    return
  return team.owner === store.account ? 'owner' : store.membersOf(team.teamId).find(({ account }) => account === store.account)?.type
}

/** Whether a right that a team gives to all, or to its owner and managers, is this user's. */
export function mayInTeam(team: ImTeam | undefined, right: 'inviteMode' | 'updateTeamMode' | 'yxAllowAt') {
  const isLeader = ['owner', 'manager'].includes(ownRole(team) ?? '')
  if (right !== 'yxAllowAt')
    return isLeader || team?.[right] === 'all'
  return isLeader || readExt(team?.ext).yxAllowAt !== 'manager'
}

/** What a team or a message carries as JSON text; what can't be read says nothing. */
export function readExt<T extends object = Record<string, unknown>>(text?: string): Partial<T> {
  return readJson<Partial<T>>(text) ?? {}
}

/** Under their first letters, as an address book lists them; "#" comes last. */
export function groupByInitial<Row>(rows: Row[], nameOf: (row: Row) => string) {
  const groups = new Map<string, Row[]>()
  for (const row of rows) {
    const initial = initialOf(nameOf(row))
    groups.set(initial, [...groups.get(initial) ?? [], row])
  }
  return [...groups].map(([key, data]) => ({ key, data })).sort((one, other) =>
    Number(one.key === '#') - Number(other.key === '#') || one.key.localeCompare(other.key, 'en'))
}
