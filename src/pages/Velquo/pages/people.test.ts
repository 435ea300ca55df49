/*
 * Checks the messaging pages on two levels. The upper tests call single functions and the friend
 * application against a stubbed store; the lower ones move through the page stack or drive real
 * screens with the sandbox answering. The stub goes into messaging.store before each test and is
 * taken out after it, so a test that needs the state without a store clears it itself.
 */
import type { ImNotice, ImService, ImStore } from '@/orlet/platform/imService'
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useFriendApplication } from '@/components/im/useFriendApplication'
import { messaging } from '@/orlet/messaging/messaging'
import { openChat } from '@/orlet/messaging/openChat'
import { toast } from '@/orlet/platform/dialogs'
import { openPages, reLaunch } from '@/orlet/platform/pageStack'
import { vendors } from '@/orlet/platform/vendors'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../../sandbox/core'
import { users } from '../../../../sandbox/data/users'
import { planFailure } from '../../../../sandbox/failures'
import { see, startApp, tap } from '../../../../sandbox/testScreen'
import { describeNotice } from './Contact/contact-list/notices'
import { checkProfileText, profileTexts } from './user-card/profileTexts'

// The rest of the module stays real. Toast is a mock so that the text it was last given can be
// read back.
vi.mock('@/orlet/platform/dialogs', async original => ({ ...await original<object>(), toast: vi.fn(), showLoading: vi.fn(), hideLoading: vi.fn() }))

/**
 * The account li stands on the blacklist, so applying to it also has to lift that entry, which is
 * the step that fails in the second row below.
 */
const service = {
  blacklist: ['li'],
  nameOf: (account: string) => ({ li: '李经理' })[account] ?? account,
  applyFriend: vi.fn(async () => {}),
  setBlacklisted: vi.fn(async () => {}),
}
/**
 * The stub has only a few members of ImStore, hence the cast: code under test that reads another
 * one gets undefined.
 */
const im = service as unknown as ImStore
beforeEach(() => messaging.store = im)
afterEach(() => messaging.store = undefined)

// Each row gives the expected text, what the application is refused with and what the blacklist
// call is refused with. An empty object is enough, being truthy.
it.each([
  ['已发送申请', undefined, undefined],
  ['已发送申请，解除黑名单失败', undefined, {}],
  ['发送申请失败', {}, undefined],
])('says "%s" of an application', async (text, refusal, blacklistRefusal) => {
  // Queued for one call only, so the next row finds the stub succeeding again.
  if (refusal)
    service.applyFriend.mockRejectedValueOnce(refusal)
  if (blacklistRefusal)
    service.setBlacklisted.mockRejectedValueOnce(blacklistRefusal)
  await useFriendApplication().run('li')
  expect(vi.mocked(toast).mock.lastCall![0]).toBe(text)
})

// The long number has 12 digits against a limit of 11. Blank text passes before length or pattern
// is looked at.
it.each([
  ['tel', '0123.45', true],
  ['tel', '0123-45', false],
  ['tel', '  ', true],
  ['tel', '861300000000', false],
  ['email', 'li.jing_2@mail.port.cn', true],
  ['email', 'li@port.cn', true],
  ['email', '见 li@port.cn', false],
  ['email', 'li@port.cn;x', false],
  ['email', 'li_@port.cn', false],
  ['email', 'li@port.c0m', false],
  ['email', '', true],
] as const)('takes as %s "%s": %s', (key, text, passes) => {
  // The check returns an error text or undefined, so its negation means that the text passes.
  expect(!checkProfileText(profileTexts[key], text)).toBe(passes)
})

const fromUser = { account: 'li' }
const team = { teamId: 't', name: '夜班' }
// Each line reads title, text, outcome and whether an answer is asked for. A team with an empty
// name goes by its id, hence "t" in the second row.
it.each<[Partial<ImNotice>, string]>([
  [{ type: 'applyTeam', attach: { fromUser, toTeam: team } }, '李经理|申请入群夜班||true'],
  [{ type: 'teamInvite', state: 'pass', attach: { fromUser, toTeam: { ...team, name: '' } } }, '李经理|邀请入群t|已同意|false'],
  [{ type: 'rejectTeamApply', attach: { fromTeam: team } }, '夜班||已拒绝|false'],
  [{ type: 'friendRequest', state: 'init', attach: { type: 'applyFriend', fromUser } }, '李经理|添加您为好友||true'],
  [{ type: 'friendRequest', state: 'pass', attach: { type: 'passFriendApply', fromUser } }, '李经理|通过了好友申请||false'],
])('reads the notice %o', (notice, line) => {
  const { title, text, outcome, asks } = describeNotice(im, notice as ImNotice)!
  expect([title, text, outcome, Boolean(asks)].join('|')).toBe(line)
})

// The chat with li lies under its card, so the very same page object must be on top again. No chat
// with wang is open, so that one takes the place of the card, leaving three pages.
it('returns from a card to the chat that it was opened from, and opens no second one', () => {
  setActivePinia(createPinia())
  reLaunch('/pages/Velquo/pages/Contact/index')
  openChat('p2p-li')
  const chat = openPages.at(-1)
  go('/pages/Velquo/pages/user-card/friend/index', { account: 'li' })
  openChat('p2p-li', { redirect: true })
  expect(openPages.at(-1)).toBe(chat)
  go('/pages/Velquo/pages/user-card/friend/index', { account: 'wang' })
  openChat('p2p-wang', { redirect: true })
  expect(openPages.map(page => page.query.id)).toEqual([undefined, 'p2p-li', 'p2p-wang'])
})

// The stub store counts as signed in. Clearing it while the page is open must bring the sign-in
// back without another launch.
it('offers the sample sign-in to nobody whose messages arrive already', async () => {
  const page = '/pages/Velquo/pages/Login/index'
  vendors.im = {} as ImService
  await startApp(page)
  reLaunch(page)
  await see('您已登录')
  messaging.store = undefined
  await see('注册/登录')
})

it('asks again for an access whose answer was lost, and tells whom the service does not know', async () => {
  messaging.store = undefined
  // The first request is lost and shows as a network failure; the reload meets an empty answer,
  // which shows as a missing token on the group list.
  planFailure({ path: 'nimInfo', kind: 'drop' }, { path: 'nimInfo', kind: 'empty', times: 9 })
  await useUserStore().signIn(issueToken(users[0]!))
  reLaunch('/pages/Velquo/pages/Conversation/index')
  await see('网络连接失败')
  tap('重新加载')
  await see('暂无消息')
  reLaunch('/pages/Velquo/pages/Contact/contact-list/group-list')
  await see('获取云信token失败')
})
