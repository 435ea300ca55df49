import { isOk } from '@/orlet/api/request'
import userApi from '@/orlet/api/user'

/** Without word from the gateway the user counts as one with a password, as nearly everybody has; a refusal says that there is none. */
export async function hasPassword() {
  const reply = await userApi.isExistPassword()
  return isOk(reply) ? !reply.data : Boolean(reply.cause)
}
