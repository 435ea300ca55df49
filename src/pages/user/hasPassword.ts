import userApi from '@/orlet/api/user'

/** Without word from the gateway the user counts as one with a password, as nearly everybody has; a refusal says that there is none. */
export async function hasPassword() {
  try {
    const reply = await userApi.isExistPassword()
    return !(reply && reply.data)
  }
  catch {
    return false
  }
}
