/*
 * Checks that clearing the cache is all or nothing with regard to signing out. One test runs
 * clearCache twice on the same signed-in user, first with a logout that fails and then with one
 * that succeeds.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { credentials } from '@/orlet/platform/credentials'
import { storage } from '@/orlet/platform/storage'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { clearCache } from './clearCache'

it('signs out before it forgets, and keeps everything when that fails', async () => {
  setActivePinia(createPinia())
  const user = useUserStore()
  await user.signIn(issueToken(users[0]!))
  storage.set('username', 'driver')
  storage.set('cityData', [1])
  // The spy still calls the real method; it only records whether the password was removed.
  const forgetSecret = vi.spyOn(credentials, 'remove')

  planFailure({ path: '/token/logout', kind: 'drop' })
  expect(await clearCache()).toBe(false)
  expect([user.isLogin, storage.get('cityData')]).toEqual([true, [1]])
  expect(forgetSecret).not.toHaveBeenCalled()

  // The planned failure was spent on the first call, so this logout goes through. The username
  // survives because clearCache writes it back after emptying the storage.
  expect(await clearCache()).toBe(true)
  expect(user.isLogin).toBe(false)
  expect([storage.get('username'), storage.get('cityData'), storage.get('token')]).toEqual(['driver', undefined, undefined])
  expect(forgetSecret).toHaveBeenCalledWith('password')
})
