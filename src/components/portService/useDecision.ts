import type { ApiReply } from '@/orlet/api/request'
import { useAction } from '@/orlet/hooks/useAction'
import { back } from '@/orlet/router'
import { askText } from '@/orlet/ui/choose'

/** What a company decides about an appointment: "确认", "驳回" or "放行". A success closes the screen unless it `stays`. */
export function useDecision<Args extends unknown[]>(
  word: string,
  call: (...args: Args) => Promise<ApiReply<unknown>>,
  { ask = `是否${word}该预约?`, reload, stays = false }: { ask?: string, reload: () => unknown, stays?: boolean },
) {
  return useAction({ ask, loading: `${word}中`, call, success: `${word}成功`, fallback: `${word}失败`, failureAs: 'modal', reload, leave: stays ? undefined : () => back() }).run
}

/** Asks why an appointment is refused, as long as it waits for a decision. */
export function askRefusal(refuse: (reason: string) => Promise<boolean>, isWaiting: () => boolean, maxlength?: number) {
  return askText('驳回', '驳回理由', { send: refuse, maxlength, isWanted: isWaiting })
}
