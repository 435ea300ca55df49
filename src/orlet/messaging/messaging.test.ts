/*
 * Takes the messaging client through start, replacement and stop against a fake service, and
 * follows the unread badge along the way. `connected` holds the accounts whose client is connected
 * at the moment, so a client left running would show up in it.
 */
import type { ImCredentials, ImService } from '../platform/imService'
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import userApi from '../api/user'
import { vendors } from '../platform/vendors'
import { useAppStore } from '../store/app'
import { useUserStore } from '../store/user'
import { followUnread } from './badge'
import { connectMessaging, messaging, NimInit, stopMessaging, storedImCredentials } from './messaging'

it('runs one client at a time, and leaves nothing of a user who has gone', async () => {
  setActivePinia(createPinia())
  const connected = new Set<string>()
  vendors.im = {
    createClient: ({ account }: ImCredentials) => ({
      connect: () => connected.add(account),
      disconnect: () => connected.delete(account),
      setBackground: vi.fn(),
    }),
    createStore: () => ({ unreadCount: 3, clearConversations: vi.fn(), destroy: vi.fn() }),
    trackUsage: vi.fn(),
  } as unknown as ImService
  const user = useUserStore()
  user.isLogin = true
  followUnread()
  const badge = () => useAppStore().tabbar.list[2]!.badge

  NimInit({ account: 'im1001', token: 'a' })
  NimInit({ account: 'im1002', token: 'b' })
  expect([...connected]).toEqual(['im1002'])
  await nextTick()
  expect(badge()).toBe(3)
  user.isLogin = false
  await nextTick()
  expect(badge()).toBe(0)
  // Signed in again, so the 0 after the stop can only come from the store being gone, not from the
  // sign-in state.
  user.isLogin = true

  stopMessaging()
  expect([...connected]).toEqual([])
  expect(messaging.store).toBeUndefined()
  expect(storedImCredentials()).toBe('')
  await nextTick()
  expect(badge()).toBe(0)

  vi.spyOn(userApi, 'getNimInfo').mockResolvedValue({ code: 0, data: { accid: 'im1003', imToken: 'c' } })
  // The stop arrives while the credentials are still being asked for. `connectMessaging` compares
  // the count of stops before and after its request, so this late answer starts no client; the
  // same answer without a stop in between does.
  const late = connectMessaging()
  stopMessaging()
  await late
  expect([...connected]).toEqual([])
  await connectMessaging()
  expect([...connected]).toEqual(['im1003'])
})
