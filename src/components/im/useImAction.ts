import type { ApiFailure, ApiReply } from '@/orlet/api/request'
import type { ActionOptions } from '@/orlet/hooks/useAction'
import type { ImFailure, ImStore } from '@/orlet/platform/imService'
import { useAction } from '@/orlet/hooks/useAction'
import { messaging } from '@/orlet/messaging/messaging'

const refusals: Record<number, string> = { 802: '您暂无权限操作', 804: '该用户不在群里' }

type Options<Args extends unknown[], T> = Omit<ActionOptions<Args, T>, 'call' | 'fallback' | 'refused'> & {
  call: (im: ImStore, ...args: Args) => Promise<T>
  /** What a failure says, unless the service gives a reason that has words. */
  fallback: string | ((...args: NoInfer<Args>) => string)
}

/**
 * `useAction` for what the messaging service does:
 *
 *     const { run: leave } = useImAction({
 *       ask: { title: '退出群聊', content: '是否确认退出该群组' },
 *       call: im => im.leaveTeam(id),
 *       success: '已成功退出此群',
 *       fallback: '退出此群失败',
 *     })
 */
export function useImAction<T, Args extends unknown[] = []>({ call, fallback, ...options }: Options<Args, T>) {
  async function perform(...args: Args): Promise<ApiReply<T>> {
    const text = typeof fallback === 'string' ? fallback : fallback(...args)
    const refuse = (code?: number): ApiFailure => code
      ? { code, msg: refusals[code] ?? text }
      : { code: -1, msg: text, cause: 'unanswered', mayHaveWorked: true }
    if (!messaging.store)
      return refuse()
    try {
      return { code: 0, data: await call(messaging.store, ...args) }
    }
    catch (failure) {
      return refuse((failure as ImFailure | undefined)?.code)
    }
  }
  return useAction<T, Args>({ ...options, call: perform })
}
