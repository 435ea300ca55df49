import type { ApiReply, ApiResult } from '../api/request'
import type { ModalOptions } from '../platform/dialogs'
import { ref } from 'vue'
import { failureText, isOk } from '../api/request'
import { hideLoading, modal, showLoading, toast } from '../platform/dialogs'

interface Options<Args extends unknown[], T> {
  /** Asked first; the action ends here unless the user confirms. */
  ask?: string | ModalOptions | ((...args: Args) => string | ModalOptions)
  call: (...args: Args) => Promise<ApiReply<T>>
  /** Title of the masked busy indicator. */
  loading?: string
  success?: string | ((reply: ApiResult<T>) => string)
  /** Only after a success, and after its note: reload, send an event, go back. */
  done?: (data: T, ...args: Args) => unknown
  /** For a failure that the gateway does not explain. */
  fallback?: string
  /** A modal stays until it was read; a toast is enough for what can simply be tried again. */
  failureAs?: 'toast' | 'modal'
}

/**
 * Whatever changes something behind a button: question, guard against a second tap, call,
 * test of success, note, what follows. On a failure the reason is shown and everything stays.
 */
export function useAction<T, Args extends unknown[] = []>(options: Options<Args, T>) {
  const busy = ref(false)

  async function confirmed(args: Args) {
    const { ask } = options
    if (!ask)
      return true
    const question = typeof ask === 'function' ? ask(...args) : ask
    return modal(typeof question === 'string' ? { title: '提示', content: question } : question)
  }

  /** Never rejects: a refusal comes back as what the call rejected with. */
  async function call(args: Args) {
    if (options.loading)
      void showLoading(options.loading)
    try {
      const reply = await options.call(...args)
      return isOk(reply) ? { reply } : { failure: reply }
    }
    catch (failure) {
      return { failure }
    }
    finally {
      if (options.loading)
        await hideLoading()
    }
  }

  /** Resolves with true when the gateway confirmed the change. */
  async function run(...args: Args): Promise<boolean> {
    if (busy.value)
      return false
    busy.value = true
    try {
      if (!await confirmed(args))
        return false
      const { reply, failure } = await call(args)
      if (!reply) {
        const text = failureText(failure, options.fallback)
        if (options.failureAs === 'modal')
          await modal({ title: '提示', content: text, showCancel: false })
        else
          void toast(text)
        return false
      }
      const { success } = options
      if (success)
        void toast(typeof success === 'function' ? success(reply) : success, { icon: 'success' })
      await options.done?.(reply.data, ...args)
      return true
    }
    finally {
      busy.value = false
    }
  }

  return { run, busy }
}
