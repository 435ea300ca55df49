import type { ApiFailure, ApiReply, ApiResult } from '../api/request'
import type { ModalOptions } from '../platform/dialogs'
import { hasInjectionContext, inject, ref } from 'vue'
import { failureText, isOk } from '../api/request'
import { hideLoading, modal, showLoading, toast } from '../platform/dialogs'
import { drafts } from '../platform/drafts'
import { lateChanges, pageKey, toAddress, topPage } from '../platform/pageStack'
import { back, openLogin } from '../router'

export interface ActionOptions<Args extends unknown[], T> {
  /** Tells what still stands in the way: `() => form.value!.validate()`; false when the user knows already. */
  check?: (...args: Args) => Promise<string | false | undefined> | string | false | undefined
  /** Asked first, if there is a question; the action ends here unless the user confirms. */
  ask?: string | ModalOptions | ((...args: Args) => string | ModalOptions | undefined)
  call: (...args: Args) => Promise<ApiReply<T>>
  /** Title of the masked busy indicator. What ends with a note of success has one anyway: nobody decides twice. */
  loading?: string
  success?: string | ((reply: ApiResult<T>) => string)
  /** Only after a success, and after its note: reload, send an event. */
  done?: (data: T, ...args: Args) => unknown
  /** Loads anew what is shown, after a failure and after a success that stays here: mostly the record has moved on meanwhile. */
  reload?: () => unknown
  /** Where a success leads: back, or to another screen. Left out when the user has gone elsewhere meanwhile. */
  leave?: (data: T, ...args: Args) => unknown
  /**
   * Leads to where the user sees whether it was done when the answer was lost. Without it that is the screen itself
   * where `reload` loads it anew, else the one before. A popup stays over its screen until the outcome is seen there.
   */
  lookUp?: () => unknown
  /** Doing it twice does no harm: a lost answer is a lost connection. All else asks before it is sent again. */
  repeatable?: boolean
  /** For a refusal that the gateway does not explain. */
  fallback?: string
  /** A modal stays until it was read; a toast is enough for what can simply be tried again. */
  failureAs?: 'toast' | 'modal'
  /** For what the gateway refuses and that leads somewhere: true when it has told the user itself. */
  refused?: (reason: string) => boolean
}

const lostText = '网络连接失败，请稍后重试'
const unknownText = '网络连接失败，操作可能已经成功，请先核对'

/**
 * Whatever changes something behind a button: question, guard against a second tap, call,
 * test of success, note, what follows. On a failure the reason is shown and everything stays.
 */
export function useAction<T, Args extends unknown[] = []>(options: ActionOptions<Args, T>) {
  const busy = ref(false)
  let asking = false
  const { repeatable, reload, leave } = options
  const lookUp = options.lookUp ?? (leave && !reload ? () => back() : undefined)
  const page = hasInjectionContext() ? inject(pageKey, undefined) : undefined

  /**
   * Remembers what was sent and never answered, as drafts are remembered: whoever leaves the screen and opens it anew
   * still doesn't know. The text of `call` tells one action of a screen from another, its arguments one row of a list.
   */
  const unansweredName = (args: Args) =>
    ['unanswered', page && toAddress(page), options.call, ...args.map(value => (value as { id?: unknown } | undefined)?.id ?? value)].join(' ')

  async function confirmed(args: Args) {
    if (drafts.read(unansweredName(args)))
      return insists()
    const { ask } = options
    const question = typeof ask === 'function' ? ask(...args) : ask
    return !question || modal(typeof question === 'string' ? { title: '提示', content: question } : question)
  }

  /** After an answer that never came, only the user can say that nothing was done. */
  async function insists() {
    const goesOn = await modal({ title: '提示', content: '上次操作没有收到结果，可能已经成功。请先核对，以免重复', confirmText: '仍要提交', cancelText: lookUp ? '去核对' : '取消' })
    if (goesOn === false)
      lookUp?.()
    return goesOn
  }

  async function call(args: Args) {
    const { loading = options.success && '提交中' } = options
    if (loading)
      void showLoading(loading)
    try {
      return await options.call(...args)
    }
    finally {
      if (loading)
        await hideLoading()
    }
  }

  const isOnTop = () => !page || topPage.value === page

  /** Nobody knows whether it was done: whoever simply tries again may do it twice. */
  async function lookAfter(args: Args) {
    void reload?.()
    if (repeatable)
      return void toast(lostText)
    drafts.keep(unansweredName(args), {})
    if (!isOnTop() || !(leave || lookUp))
      return void toast(unknownText)
    const looks = await modal({ title: '提示', content: `${unknownText}，以免重复提交`, ...lookUp ? { confirmText: '去核对', cancelText: '留在此页' } : { showCancel: false } })
    if (looks && isOnTop())
      lookUp?.()
  }

  async function tell(failure: ApiFailure, args: Args) {
    if (failure.mayHaveWorked)
      return lookAfter(args)
    const text = failureText(failure, options.fallback)
    if (!failure.cause && options.refused?.(text))
      return
    void reload?.()
    if (options.failureAs === 'modal')
      await modal({ title: '提示', content: text, showCancel: false })
    else
      void toast(text)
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
      drafts.forget(unansweredName(args))
      busy.value = true
      const reply = await call(args)
      if (!isOk(reply)) {
        // An expired identity: the user was told, signs in and finds everything as it was.
        if (reply.cause !== 'expired')
          await tell(reply, args)
        else if (isOnTop())
          openLogin(topPage.value && toAddress(topPage.value))
        return false
      }
      const { success } = options
      if (success)
        void toast(typeof success === 'function' ? success(reply) : success, { icon: 'success' })
      await options.done?.(reply.data, ...args)
      if (!leave)
        await reload?.()
      if (isOnTop())
        await leave?.(reply.data, ...args)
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
