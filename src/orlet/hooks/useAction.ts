import type { ApiFailure, ApiReply, ApiResult } from '../api/request'
import type { ModalOptions } from '../platform/dialogs'
import { hasInjectionContext, inject, nextTick, ref, watch } from 'vue'
import { expiredText, failureText, isOk } from '../api/request'
import { hideLoading, modal, showLoading, toast } from '../platform/dialogs'
import { drafts } from '../platform/drafts'
import { hasLeft, lateChanges, pageKey, toAddress, topLayer, topPage } from '../platform/pageStack'
import { back, openLogin } from '../router'

/** What a `check` answers with where the user knows already what stands in the way. */
export const userKnows = Symbol('user knows')
type Obstacle = string | typeof userKnows | false | undefined

export interface ActionOptions<Args extends unknown[], T> {
  /** Tells what still stands in the way, if anything: `() => form.value!.validate()`, `() => isFull() && '人数已满'`. */
  check?: (...args: NoInfer<Args>) => Promise<Obstacle> | Obstacle
  /** Asked first, if there is a question; the action ends here unless the user confirms. */
  ask?: string | ModalOptions | ((...args: NoInfer<Args>) => string | ModalOptions | undefined)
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
   * What there would be two of, or paid twice, if it were done twice, and for which record: `quote 17`. Whatever says
   * the same makes the same, on any screen. When its answer was lost, the user is asked before it is sent once more.
   * All else is simply tried again: the gateway refuses what is done already.
   */
  makes?: string | (() => string | undefined)
  /**
   * Leads to where the user sees whether it was made when the answer was lost. Without it that is the screen itself
   * where `reload` loads it anew, else the one before.
   */
  lookUp?: () => unknown
  /** What is shown tells that it was done, also when no answer came: nobody is asked about it any more. */
  isDone?: () => unknown
  /** Ends the popup in which it was asked for: after a success, and as soon as `isDone`. */
  close?: () => unknown
  /** For a refusal that the gateway does not explain. */
  fallback?: string
  /** How a refusal is told: a modal stays until it was read. A lost connection can simply be tried again, and asks for more than a glance only where another row may have moved up meanwhile. */
  failureAs?: 'toast' | 'modal'
  /** For what the gateway refuses and that leads somewhere: true when it has told the user itself. */
  refused?: (reason: string) => boolean
}

/** Answers that are still to come, by what they tell was made. */
const underWay = new Map<string, Promise<ApiReply<any>>>()

const unknownText = '网络连接失败，操作可能已经成功，请先核对'

/**
 * Whatever changes something behind a button: question, guard against a second tap, call,
 * test of success, note, what follows. On a failure the reason is shown and everything stays.
 */
export function useAction<T, Args extends unknown[] = []>(options: ActionOptions<Args, T>) {
  const busy = ref(false)
  let isRunning = false
  const { reload, leave, makes, isDone } = options
  const lookUp = options.lookUp ?? (leave && !reload ? () => back() : undefined)
  const page = hasInjectionContext() ? inject(pageKey, undefined) : undefined

  /** The name under which drafts remember what was sent and not answered, until its user signs out. */
  function doubtful() {
    const made = typeof makes === 'function' ? makes() : makes
    return made && `unanswered ${made}`
  }
  if (isDone) {
    watch(() => Boolean(isDone()), (done) => {
      if (!done)
        return
      const doubt = doubtful()
      if (doubt && !underWay.has(doubt))
        drafts.forget(doubt)
      options.close?.()
    }, { immediate: true })
  }

  async function confirmed(args: Args, doubt?: string) {
    const { ask } = options
    const asked = (typeof ask === 'function' ? ask(...args) : ask) || undefined
    const question = typeof asked === 'string' ? { title: '提示', content: asked } : asked
    if (doubt && drafts.read(doubt))
      return insists(question)
    return !question || modal(question)
  }

  /** After an answer that never came, only the user can say that nothing was done. */
  async function insists({ title = '提示', content }: Partial<ModalOptions> = {}) {
    const doubt = '上次操作没有收到结果，可能已经成功。请先核对，以免重复'
    const goesOn = await modal({ title, content: content ? `${content}\n${doubt}` : doubt, confirmText: '仍要提交', cancelText: lookUp ? '去核对' : '取消' })
    if (goesOn === false)
      lookUp?.()
    return goesOn
  }

  /** Remembered before it leaves: whoever loads the page anew or ends the application meanwhile gets no answer either. */
  function make(doubt: string, args: Args) {
    const isDoubted = drafts.read(doubt)
    const owner = drafts.owner()
    drafts.keep(doubt, {}, true)
    const answer = options.call(...args).then((reply) => {
      // What never left the phone says nothing of an earlier try, nor does an answer to one user of what the next has sent.
      if (owner === drafts.owner() && (isOk(reply) || !reply.cause || !(reply.mayHaveWorked || isDoubted)))
        drafts.forget(doubt)
      return reply
    }).finally(() => underWay.get(doubt) === answer && underWay.delete(doubt))
    underWay.set(doubt, answer)
    return answer
  }

  async function withLoading(answer: () => Promise<ApiReply<T>>) {
    const { loading = options.success && '提交中' } = options
    if (loading)
      void showLoading(loading)
    try {
      return await answer()
    }
    finally {
      if (loading)
        await hideLoading()
    }
  }

  const isOnTop = () => !page || topPage.value === page

  /** The identity has expired: the user was told, signs in and finds everything as it was. */
  function signIn() {
    if (isOnTop())
      openLogin(topPage.value && toAddress(topPage.value))
  }

  /** Nobody knows whether it was made: whoever simply tries again may make it twice. */
  async function lookAfter() {
    void reload?.()
    if (!isOnTop() || !(leave || lookUp))
      return void toast(unknownText)
    const looks = await modal({ title: '提示', content: `${unknownText}，以免重复提交`, ...lookUp ? { confirmText: '去核对', cancelText: '留在此页' } : { showCancel: false } })
    if (looks && isOnTop())
      lookUp?.()
  }

  /** `isOfSeveral`: a list's row, which the arguments name. What leads to another screen is none. */
  async function tell(failure: ApiFailure, isMaking: boolean, isOfSeveral: boolean) {
    if (isMaking && failure.mayHaveWorked)
      return lookAfter()
    const isUnknown = failure.mayHaveWorked && reload
    const text = isUnknown ? unknownText : failureText(failure, options.fallback)
    if (!failure.cause && options.refused?.(text))
      return
    void reload?.()
    // A row that was done may leave its list, and the next one stands under the same thumb.
    if (isUnknown ? isOfSeveral && isOnTop() && topLayer() === topPage.value : options.failureAs === 'modal' && !failure.cause)
      await modal({ title: '提示', content: text, showCancel: false })
    else
      void toast(text)
  }

  /** Resolves with true when the gateway confirmed the change. */
  async function run(...args: Args): Promise<boolean> {
    if (isRunning)
      return false
    isRunning = true
    try {
      // A popup may close with the tap that starts this.
      await nextTick()
      const layer = topLayer()
      const problem = await options.check?.(...args)
      if (problem === expiredText)
        signIn()
      else if (problem && problem !== userKnows)
        void toast(problem)
      // Checks may ask the gateway: whoever has closed the popup or left the screen meanwhile sends nothing.
      if (problem || (options.check && hasLeft(layer)))
        return false
      const doubt = doubtful()
      // Whoever left while it was sent, comes back and sends again gets the answer to the first. The next user has no doubts.
      const earlier = doubt && drafts.read(doubt) ? underWay.get(doubt) : undefined
      if (!earlier && !await confirmed(args, doubt))
        return false
      busy.value = true
      const reply: ApiReply<T> = await withLoading(() => earlier ?? (doubt ? make(doubt, args) : options.call(...args)))
      if (!isOk(reply)) {
        if (reply.cause === 'expired')
          signIn()
        else
          await tell(reply, Boolean(doubt), args.length > 0 && !leave)
        return false
      }
      const { success } = options
      if (success)
        void toast(earlier ? '上次的提交已成功' : typeof success === 'function' ? success(reply) : success, { icon: 'success' })
      await options.done?.(reply.data, ...args)
      options.close?.()
      if (!leave)
        await reload?.()
      if (isOnTop())
        await leave?.(reply.data, ...args)
      else
        lateChanges.value += 1
      return true
    }
    finally {
      busy.value = isRunning = false
    }
  }

  return { run, busy }
}
