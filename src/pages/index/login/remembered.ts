import { credentials } from '@/orlet/platform/credentials'
import { storage } from '@/orlet/platform/storage'

/** What the next visit of the sign-in finds filled in: the name here, the password in the phone's vault. */

/** Earlier versions left the password in plain storage, where no secret belongs. */
async function clearPlainPassword() {
  const password = storage.get<unknown>('password')
  if (password)
    await credentials.set('password', String(password))
  storage.remove('password')
}

export async function recallSignIn() {
  await clearPlainPassword()
  return { username: String(storage.get('username') ?? ''), password: await credentials.get('password') ?? '' }
}

export async function rememberSignIn(username: string, password: string) {
  storage.set('username', username)
  await credentials.set('password', password)
}

export async function forgetSignIn() {
  storage.set('username', '')
  await credentials.remove('password')
}
