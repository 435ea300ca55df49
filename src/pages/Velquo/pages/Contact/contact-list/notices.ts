import type { ImNotice, ImStore } from '@/orlet/platform/imService'

interface Kind {
  text?: string
  /** The user has a say in it. */
  asks?: boolean
  /** The team that it is about, which stands there in place of the sender when it speaks itself. */
  team?: 'toTeam' | 'fromTeam'
}

const kinds: Record<string, Kind> = {
  applyTeam: { text: '申请入群', asks: true, team: 'toTeam' },
  teamInvite: { text: '邀请入群', asks: true, team: 'toTeam' },
  rejectTeamApply: { team: 'fromTeam' },
  rejectTeamInvite: { text: '拒绝了群邀请' },
  applyFriend: { text: '添加您为好友', asks: true },
  passFriendApply: { text: '通过了好友申请' },
  rejectFriendApply: { text: '拒绝了好友申请' },
}

const outcomes: Partial<Record<string, string>> = { pass: '已同意', decline: '已拒绝' }

/** What an application, an invitation or an answer says; nothing for kinds that are not known here. */
export function describeNotice(im: ImStore, { type, state, attach }: ImNotice) {
  const kind = kinds[type === 'friendRequest' ? attach.type ?? '' : type]
  if (!kind)
    return
  const team = kind.team && attach[kind.team]
  const teamName = team?.name || team?.teamId || ''
  const outcome = kind.asks ? outcomes[state ?? ''] : kind.text ? undefined : outcomes.decline
  return {
    team,
    title: kind.text ? im.nameOf(attach.fromUser?.account ?? '') : teamName,
    text: kind.text && kind.text + teamName,
    outcome,
    asks: kind.asks && !outcome,
  }
}
