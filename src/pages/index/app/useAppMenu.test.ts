/*
 * Tests that useAppMenu keeps one user's menu from another, shows failures and recovers from them,
 * and picks a path by the kind of account. Each test starts signed in on a fresh store.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { useUserStore } from '@/orlet/store/user'
import { planFailure } from '../../../../sandbox/failures'
import { useAppMenu } from './useAppMenu'

function signIn(userId: string, accountId: string) {
  // The token holds the user, a time one hour ahead in milliseconds, and the account. It is stored
  // as JSON, hence with quotes.
  localStorage.setItem('token', JSON.stringify(`Bearer ${userId}.${Date.now() + 3_600_000}.${accountId}`))
  useUserStore().isLogin = true
}

beforeEach(() => {
  setActivePinia(createPinia())
  signIn('1001', '2001')
})

it('keeps a menu from the next user, even one that arrives late', async () => {
  const { sections, load } = useAppMenu()
  await load()
  expect(sections.value.length).toBeGreaterThan(0)
  useUserStore().isLogin = false
  // No tick is awaited, because the watcher of isLogin runs synchronously.
  expect(sections.value).toEqual([])

  signIn('1001', '2001')
  // Not awaited, so that sign-out and sign-in happen while the answer is under way. Both raise the
  // session count, and the late answer is dropped.
  const late = load()
  useUserStore().isLogin = false
  signIn('1006', '2006')
  await late
  expect(sections.value).toEqual([])
  await load()
  expect(sections.value.some(({ name }) => name === '理货查验')).toBe(true)
})

it.each([
  ['refuse', '账号已停用'],
  ['drop', '网络连接失败，请稍后重试'],
] as const)('tells of a failure (%s) instead of an empty menu, and loads again', async (kind, text) => {
  const { sections, failure, load } = useAppMenu()
  planFailure({ path: '/admin/menu/app', kind, msg: '账号已停用' })
  await load()
  expect(failure.value).toBe(text)
  await load()
  expect(sections.value.length).toBeGreaterThan(0)
})

it('leads to the qualifications of the kind of account', async () => {
  const { sections, load } = useAppMenu()
  await load()
  // A function, so the path is read afresh; changing the account kind recomputes it without a new
  // load.
  const path = () => sections.value.flatMap(({ entries }) => entries).find(({ name }) => name === '资质认证')?.path
  useUserStore().accountInfo = { accountType: 'P' }
  expect(path()).toBe('/pages/user/qualify/index')
  useUserStore().accountInfo = { accountType: 'C' }
  expect(path()).toBe('/pages/user/companyQualify/index')
})
