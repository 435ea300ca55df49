import type { ImMessage, ImStore } from '@/orlet/platform/imService'

/**
 * Gives the function that hands a message on, without whom it mentioned and answered. It rejects when
 * the message did not arrive; the next attempt goes on with that one and sends no second one. It
 * resolves with false when only the comment was lost, which then waits in the other conversation.
 */
export function forwarder() {
  const failed = new Map<string, ImMessage>()

  return async (im: ImStore, session: string, { type, body, attach }: ImMessage, comment: string) => {
    const waiting = failed.get(session)
    try {
      await (waiting ? im.resend(waiting) : im.send(session, { type, body, attach: attach && { ...attach, canRecall: undefined } }))
      failed.delete(session)
    }
    catch (failure) {
      const left = waiting ?? im.messagesOf(session).findLast(({ from }) => from === im.account)
      if (left)
        failed.set(session, left)
      throw failure
    }
    return !comment || im.send(session, { type: 'text', body: comment }).then(() => true, () => false)
  }
}
