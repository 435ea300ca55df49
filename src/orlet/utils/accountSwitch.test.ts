/*
 * Runs account switching against the sandbox gateway, with the dialogs and `reLaunch` mocked so
 * that messages and navigation can be checked. A test signs a user in, usually loads the profile,
 * plans failures for certain paths and then chooses an account. The outcome is read from the user
 * store and from the sandbox's own user record, which a switch changes.
 */
import { flushPromises } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { modal, toast } from '../platform/dialogs'
import { drafts } from '../platform/drafts'
import { reLaunch } from '../platform/pageStack'
import { storage } from '../platform/storage'
import { useUserStore } from '../store/user'
import { fetchAccountOptions, useAccountSwitch } from './accountSwitch'

vi.mock('../platform/dialogs')
vi.mock(import('../platform/pageStack'), async load => ({ ...await load(), reLaunch: vi.fn() }))

const fleet = users.find(user => user.username === 'fleet')!
const [company, personal] = fleet.accounts as [typeof fleet.accounts[0], typeof fleet.accounts[0]]

/**
 * The new Pinia gives a store that holds nothing of the profile loaded by the test before.
 */
function signIn(user = fleet) {
  storage.set('token', `Bearer ${issueToken(user).access_token}`)
  setActivePinia(createPinia())
  return useUserStore()
}

beforeEach(() => {
  vi.clearAllMocks()
  // The sandbox record outlives a test, so the company account is put back before the next switch
  // starts from it.
  fleet.accountId = company.accountId
})

const choose = (accountId: string, accountName: string) => useAccountSwitch('操作失败')({ accountId, accountName })

it('switches to the chosen account, and only when the gateway confirmed', async () => {
  const user = signIn()
  await user.getInfo()

  for (const kind of ['refuse', 'odd', 'drop'] as const) {
    planFailure({ path: 'switchAccount', kind, msg: '账户已停用' })
    await choose(personal.accountId, '王调度')
    if (kind === 'drop')
      expect(toast).toHaveBeenLastCalledWith('网络连接失败，请稍后重试')
    else
      expect(modal).toHaveBeenLastCalledWith(expect.objectContaining({ content: '账户已停用' }))
  }
  expect(user.accountInfo.accountId).toBe(company.accountId)
  expect(reLaunch).not.toHaveBeenCalled()

  // This switch takes effect although its reply gets lost. The profile asked for afterwards names
  // the personal account, and that counts as confirmation.
  planFailure({ path: 'switchAccount', kind: 'lost' })
  await choose(personal.accountId, '王调度')
  expect(user.accountInfo).toMatchObject({ accountId: personal.accountId, accountType: 'P' })
  expect(user.qualifyList).toEqual([])
  expect(reLaunch).toHaveBeenCalledWith('/pages/index/user')
})

it('starts over when a switch shows that nobody knew of', async () => {
  const user = signIn()
  await user.getInfo()
  drafts.keep('/car', { plate: '津C12345' })
  storage.set('imCredentials', { account: 'a', token: 't' })
  // Both the reply to the switch and the profile that could confirm it are lost. The store keeps
  // the company account while the gateway already has the personal one.
  planFailure({ path: 'switchAccount', kind: 'lost' }, { path: '/admin/user/info', kind: 'drop' })
  await choose(personal.accountId, '王调度')
  expect(user.accountInfo.accountId).toBe(company.accountId)

  // Only this load reveals the other account id, and with it the old account's drafts and
  // messaging credentials go.
  await user.getInfo()
  expect(user.accountInfo.accountId).toBe(personal.accountId)
  expect(reLaunch).toHaveBeenCalledWith('/pages/index/index')
  expect([drafts.read('/car'), storage.get('imCredentials')]).toEqual([undefined, ''])
})

it('tells accounts apart by id, not by name', async () => {
  const user = signIn()
  await user.getInfo()

  await choose(company.accountId, company.accountName)
  expect(toast).toHaveBeenCalledWith('当前已是该账户')

  // The id is the personal account's but the name is the company's: comparing names would wrongly
  // stop here.
  await choose(personal.accountId, company.accountName)
  expect(fleet.accountId).toBe(personal.accountId)
})

it('shows nothing of the old account when the new profile does not load, and offers to try again', async () => {
  const user = signIn()
  await user.getInfo()
  // Two drops cover the load after the switch and the repeat that the first dialog's `true` asks
  // for. The second dialog answers `false`, which ends the loop.
  planFailure({ path: '/admin/user/info', kind: 'drop', times: 2 })
  vi.mocked(modal).mockImplementationOnce(async () => {
    // Checked while the dialog is up, since that is when stale details of the old account could
    // still be seen.
    expect(user.accountInfo).toEqual({ accountId: personal.accountId, accountName: '王调度' })
    expect(user.qualifyList).toEqual([])
    return true
  }).mockResolvedValueOnce(false)

  await choose(personal.accountId, '王调度')
  await flushPromises()
  expect(modal).toHaveBeenCalledTimes(2)
  expect(toast).not.toHaveBeenCalledWith('切换账户成功', expect.anything())
  expect(reLaunch).toHaveBeenCalledWith('/pages/index/user')
})

it('offers no choice to a user with a single account', async () => {
  signIn()
  expect(await fetchAccountOptions()).toEqual([
    { id: company.accountId, name: company.accountName },
    { id: personal.accountId, name: fleet.name },
  ])
  signIn(users[0])
  expect(await fetchAccountOptions()).toEqual([])
})
