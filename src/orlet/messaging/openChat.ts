import { openPages } from '../platform/pageStack'
import { back, go } from '../router'

const chatPage = '/pages/Velquo/pages/Chat/index'

/** Opens a conversation: "p2p-" and an account, or "team-" and the id of a team. */
export function openChat(session: string, way?: { redirect?: boolean }) {
  const below = openPages.at(-2)
  if (way?.redirect && below?.path === chatPage && below.query.id === session)
    back()
  else
    go(chatPage, { id: session }, way)
}
