import type { ApiReply } from '@/orlet/api/request'
import { isOk } from '@/orlet/api/request'

/** These endpoints say with `data` whether anything was stored: a success without it is none. */
export async function stored(saving: Promise<ApiReply<unknown>>): Promise<ApiReply<unknown>> {
  const reply = await saving
  return isOk(reply) && reply.data !== true ? { code: 1, msg: '保存失败，请稍后重试', data: null } : reply
}
