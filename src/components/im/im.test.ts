import type { ImMember, ImStore, ImTeam } from '@/orlet/platform/imService'
import { afterEach, expect, it } from 'vitest'
import { messaging } from '@/orlet/messaging/messaging'
import { byRole, groupByInitial, mayInTeam, readExt } from './people'

// The store outlives a test, so it is emptied after each one.
afterEach(() => messaging.store = undefined)

it('lists people under their first letters, and under "#" those who have none', () => {
  const names = ['张三', 'alice', 'Bob', '123', '', '😀Tom', '安娜']
  expect(groupByInitial(names, name => name)).toEqual([
    { key: 'A', data: ['alice', '安娜'] },
    { key: 'B', data: ['Bob'] },
    { key: 'Z', data: ['张三'] },
    { key: '#', data: ['123', '', '😀Tom'] },
  ])
})

it('puts the owner first, then the managers, each by when they joined', () => {
  const member = (account: string, type: ImMember['type'], joinTime: number) => ({ teamId: 't', account, type, joinTime })
  // The owner joined last, at 10, and still leads; time only decides between d and c.
  const members = [member('d', 'normal', 2), member('c', 'normal', 1), member('b', 'manager', 9), member('a', 'owner', 10)]
  expect(byRole(members).map(({ account }) => account).join('')).toBe('abcd')
})

it.each([
  ['normal', 'all', '', true, true],
  ['normal', 'manager', '{"yxAllowAt":"manager"}', false, false],
  ['normal', 'manager', 'not JSON', false, true],
  ['manager', 'manager', '{"yxAllowAt":"manager"}', true, true],
] as const)('a %s member of a team open to "%s" with "%s"', (type, inviteMode, ext, mayInvite, mayMentionAll) => {
  // The team's owner is somebody else, so the role comes from this list of members.
  messaging.store = { account: 'me', membersOf: () => [{ account: 'me', type }] } as unknown as ImStore
  const team = { teamId: 't', owner: 'other', inviteMode, ext } as ImTeam
  expect(mayInTeam(team, 'inviteMode')).toBe(mayInvite)
  expect(mayInTeam(team, 'yxAllowAt')).toBe(mayMentionAll)
})

it('knows the shop behind a team by its whole id', () => {
  // The id is beyond 2^53 - 1, so plain JSON.parse would round it.
  expect(readExt('{"sid":1789456123789456123}')).toEqual({ sid: '1789456123789456123' })
})
