import { go } from '../router'
import { messaging } from './messaging'

export const chatPage = '/pages/Velquo/pages/Chat/index'

/** Opens a conversation: "p2p-" and an account, or "team-" and the id of a team. */
export function openChat(session: string, way?: { redirect?: boolean }) {
  // The conversation opens without a connection too; it tells the service when it shows.
  void messaging.store?.selectSession(session).catch(() => {})
  go(chatPage, { id: session }, way)
}
