import type { ApiReply } from '../api/request'
import { failureText, isOk } from '../api/request'
import { hideLoading, showLoading } from '../platform/dialogs'

/**
 * What was shown is what is sent. For the `check` of an action: looks once more at what the user decides upon, since
 * somebody else may have changed it. Nothing comes back when it is as it was; else the present is shown, what was
 * typed stays, and the user hears why nothing was sent.
 */
export async function whatChanged<T>({ shown, look, show, terms, text = '内容已变更，请核对后重新提交' }: {
  shown: T
  look: () => Promise<ApiReply<T | null>>
  /** Puts the present in its place; null when it is gone, or no longer the user's to see. */
  show: (present: T | null) => unknown
  /** What the decision rests on. */
  terms: (value: T) => unknown
  text?: string
}): Promise<string | undefined> {
  void showLoading()
  const reply = await look()
  await hideLoading()
  if (!isOk(reply)) {
    if (!reply.cause)
      await show(null)
    return failureText(reply)
  }
  if (reply.data && JSON.stringify(terms(reply.data)) === JSON.stringify(terms(shown)))
    return
  await show(reply.data)
  return text
}
