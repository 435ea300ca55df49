import type { ApiReply, ApiResult } from '../api/request'
import type { ModalOptions } from '../platform/dialogs'
import { hasInjectionContext, inject, ref } from 'vue'
import { failuresTold, failureText, isOk, untold } from '../api/request'
import { hideLoading, modal, showLoading, toast } from '../platform/dialogs'
import { lateChanges, pageKey, toAddress, topPage } from '../platform/pageStack'
import { openLogin } from '../router'

interface Options<Args extends unknown[], T> {
  /** Tells what still stands in the way: `() => form.value!.validate()`; false when the user knows already. */
  check?: (...args: Args) => Promise<string | false | undefined> | string | false | undefined
  /** Asked first; the action ends here unless the user confirms. */
  ask?: string | ModalOptions | ((...args: Args) => string | ModalOptions)
  call: (...args: Args) => Promise<ApiReply<T>>
  /** Title of the masked busy indicator. What ends with a note of success has one anyway: nobody decides twice. */
  loading?: string
  success?: string | ((reply: ApiResult<T>) => string)
  /** Only after a success, and after its note: reload, send an event. */
  done?: (data: T, ...args: Args) => unknown
  /** Loads anew what is shown, after a refusal and after a success that stays here: mostly the record has moved on meanwhile. */
  reload?: () => unknown
  /** Where a success leads: back, or to another screen. Left out when the user has gone elsewhere meanwhile. */
  leave?: (data: T, ...args: Args) => unknown
  /** For a refusal that the gateway does not explain. */
  fallback?: string
  /** A modal stays until it was read; a toast is enough for what can simply be tried again. */
  failureAs?: 'toast' | 'modal'
  /** For what the gateway refuses and that leads somewhere: true when it has told the user itself. */
  refused?: (reason: string) => boolean
}

/**
 * Whatever changes something behind a button: question, guard against a second tap, call,
 * test of success, note, what follows. On a failure the reason is shown and everything stays.
 */
export function useAction<T, Args extends unknown[] = []>(options: Options<Args, T>) {
  const busy = ref(false)
  let asking = false
  const page = hasInjectionContext() ? inject(pageKey, undefined) : undefined

  async function confirmed(args: Args) {
    const { ask } = options
    if (!ask)
      return true
    const question = typeof ask === 'function' ? ask(...args) : ask
    return modal(typeof question === 'string' ? { title: '提示', content: question } : question)
  }

  /** Never rejects: a refusal comes back as what the call rejected with. */
  async function call(args: Args): Promise<{ reply?: ApiResult<T>, failure?: unknown, told?: boolean }> {
    const { loading = options.success && '提交中' } = options
    if (loading)
      void showLoading(loading)
    const toldBefore = failuresTold()
    try {
      const reply = await untold(() => options.call(...args), 'expiry')
      // Requests that follow an upload or another request have told of their failure.
      return isOk(reply) ? { reply } : { failure: reply, told: failuresTold() > toldBefore }
    }
    catch (failure) {
      return { failure }
    }
    finally {
      if (loading)
        await hideLoading()
    }
  }

  /** Resolves with true when the gateway confirmed the change. */
  async function run(...args: Args): Promise<boolean> {
    if (busy.value || asking)
      return false
    asking = true
    try {
      const problem = await options.check?.(...args)
      if (problem)
        void toast(problem)
      if (problem || problem === false || !await confirmed(args))
        return false
      busy.value = true
      const { reply, failure, told } = await call(args)
      // An expired identity: the user was told, signs in and finds everything as it was.
      if (!reply && failure === undefined) {
        if (!page || topPage.value === page)
          openLogin(topPage.value && toAddress(topPage.value))
        return false
      }
      if (!reply) {
        if (told)
          return false
        // Whoever got no answer learns that it is the connection.
        const text = failureText(failure, failure === false ? undefined : options.fallback)
        // A gateway that was not reached has refused nothing.
        const isRefusal = Number((failure as ApiResult | undefined)?.code) > 0
        if (isRefusal && options.refused?.(text))
          return false
        if (isRefusal)
          void options.reload?.()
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
      if (!options.leave)
        await options.reload?.()
      if (!page || topPage.value === page)
        await options.leave?.(reply.data, ...args)
      else
        lateChanges.value += 1
      return true
    }
    finally {
      busy.value = asking = false
    }
  }

  return { run, busy }
}
