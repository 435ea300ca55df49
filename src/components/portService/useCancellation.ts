import type { ApiReply } from '@/orlet/api/request'
import { useAction } from '@/orlet/hooks/useAction'

/** The button "作废" of an appointment, whatever the truck comes for. */
export function useCancellation(call: (id: string) => Promise<ApiReply<unknown>>, reload: () => unknown) {
  return useAction({ ask: '确认要作废该预约吗?', loading: '作废中', call, success: '作废成功', fallback: '作废失败', failureAs: 'modal', reload }).run
}
