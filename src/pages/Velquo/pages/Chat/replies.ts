import type { ImExtension, ImMessage, ImMessageReference } from '@/orlet/platform/imService'
import { reactive } from 'vue'
import { readExt } from '@/components/im/people'
import { isRecalled, messaging } from '@/orlet/messaging/messaging'

/** By their own ids: the messages that others answer and that were not loaded; "gone" when they exist no more. */
const found = reactive(new Map<string, ImMessage | 'gone'>())
const asked = new Set<string>()
let waiting: ImMessageReference[] = []

async function ask() {
  const references = waiting
  waiting = []
  try {
    const messages = await messaging.store!.findMessages(references)
    references.forEach(({ idClient, idServer }) => found.set(idClient, messages.find(message => message.idServer === idServer) ?? 'gone'))
  }
  catch {
    // Asked again when one of them is drawn the next time.
    references.forEach(({ idClient }) => asked.delete(idClient))
  }
}

/** The message that this one answers: "gone" when it was taken back or deleted, nothing while it is looked for. */
export function repliedTo({ ext, sessionId }: ImMessage): ImMessage | 'gone' | undefined {
  const reference = readExt<ImExtension>(ext).yxReplyMsg
  if (!reference?.idClient)
    return
  const { idClient, idServer } = reference
  const message = messaging.store?.messagesOf(sessionId).find(one => one.idClient === idClient) ?? found.get(idClient)
  if (message)
    return message === 'gone' || isRecalled(message) ? 'gone' : message
  if (!idServer || !reference.scene || !reference.from || !reference.to || !reference.time)
    return 'gone'
  if (!asked.has(idClient)) {
    asked.add(idClient)
    if (waiting.push(reference as ImMessageReference) === 1)
      setTimeout(ask)
  }
}

export function referenceTo({ idClient, idServer, scene, from, to, time }: ImMessage): ImExtension['yxReplyMsg'] {
  return { idClient, idServer, scene, from, to, time }
}
