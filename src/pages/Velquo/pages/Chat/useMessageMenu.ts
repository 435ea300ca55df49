/*
 * Decides what a message allows and carries out what the user picks. The labels from menuOf are
 * shown as a menu, and the index that comes back leads through the label to its action. The labels
 * are therefore keys too and must read the same in both tables. Recalling and deleting ask first;
 * replying is left to the caller.
 */
import type { ImMessage } from '@/orlet/platform/imService'
import { useImAction } from '@/components/im/useImAction'
import { messaging } from '@/orlet/messaging/messaging'
import { copyText } from '@/orlet/platform/clipboard'
import { go } from '@/orlet/router'
import { chooseAction } from '@/orlet/ui/choose'

/** Kinds that can be handed on; others can only be deleted. */
const known = ['text', 'image', 'file', 'audio', 'video', 'g2']

export const isFailed = ({ status }: ImMessage) => status === 'sendFailed' || status === 'refused'

/** What can be done with a message, as a table: the menu of a long press. */
export function menuOf(message: ImMessage, own?: string) {
  const { type, from, status, attach } = message
  // Recalling, forwarding and replying all depend on this; copying and deleting stay possible for
  // a message that failed.
  const isSent = !isFailed(message) && status !== 'sending' && known.includes(type)
  return [
    { text: '复制', shown: type === 'text' },
    { text: '撤回', shown: isSent && from === own && attach?.canRecall },
    { text: '删除', shown: true },
    { text: '转发', shown: isSent && !['audio', 'g2'].includes(type) },
    { text: '回复', shown: isSent && type !== 'g2' },
  ].filter(({ shown }) => shown).map(({ text }) => text)
}

async function forward(message: ImMessage) {
  // 0 stands for teams and 1 for single people, so the result must be compared with undefined: a
  // plain truth test would drop the first choice.
  const at = await chooseAction(['转发到群组', '转发到个人'])
  if (at !== undefined)
    go('/pages/Velquo/pages/Chat/forward', { forwardScene: at ? 'p2p' : 'team' }, { record: message })
}

export function useMessageMenu(reply: (message: ImMessage) => void) {
  const { run: recall } = useImAction({
    ask: { title: '撤回', content: '撤回此消息', confirmText: '撤回' },
    call: (im, message: ImMessage) => im.recall(message),
    fallback: '撤回消息失败',
  })
  const { run: remove } = useImAction({
    ask: { title: '删除', content: '删除此消息', confirmText: '删除' },
    call: (im, message: ImMessage) => im.remove(message),
    success: '删除成功',
    fallback: '删除失败',
  })
  const actions: Record<string, (message: ImMessage) => unknown> = {
    复制: ({ body = '' }) => copyText(body),
    撤回: recall,
    删除: remove,
    转发: forward,
    回复: reply,
  }

  return async (message: ImMessage) => {
    // Kept for the lookup below, because the index belongs to the list that was shown; one built
    // after the wait could differ if the message's status has changed.
    const names = menuOf(message, messaging.store?.account)
    const at = await chooseAction(names)
    if (at !== undefined)
      void actions[names[at]!]?.(message)
  }
}
