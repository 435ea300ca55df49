import type { ApiReply } from '@/orlet/api/request'
import { useAction } from '@/orlet/hooks/useAction'
import { back } from '@/orlet/router'

/** What a company decides about an appointment: "确认", "驳回" or "放行". Unless told otherwise, the screen closes. */
export function useDecision<Args extends unknown[]>(
  word: string,
  call: (...args: Args) => Promise<ApiReply<unknown>>,
  { ask = `是否${word}该预约?`, done, leave = () => back() }: { ask?: string, done?: () => unknown, leave?: () => unknown } = {},
) {
  return useAction({ ask, loading: `${word}中`, call, success: `${word}成功`, fallback: `${word}失败`, failureAs: 'modal', done: () => done?.(), leave: () => leave() }).run
}
