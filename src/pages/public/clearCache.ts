import { credentials } from '@/orlet/platform/credentials'
import { storage } from '@/orlet/platform/storage'
import { useDictStore } from '@/orlet/store/dict'
import { useUserStore } from '@/orlet/store/user'

/** Empties this phone's storage but for the name that the sign-in remembers. False, with everything left, when the user could not be signed out. */
export async function clearCache() {
  const user = useUserStore()
  // While the token is still there: without it the gateway would not know who leaves.
  if (user.isLogin && !await user.logout())
    return false
  user.forgetTraces()
  const username = storage.get('username')
  storage.clear()
  // A phone keeps the password in its vault, where the storage has no hand.
  await credentials.remove('password')
  useDictStore().clearDict()
  if (username)
    storage.set('username', username)
  return true
}
