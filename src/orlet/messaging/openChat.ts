import { go } from '../router'

/** Opens a conversation: "p2p-" and an account, or "team-" and the id of a team. */
export function openChat(session: string, way?: { redirect?: boolean }) {
  go('/pages/Velquo/pages/Chat/index', { id: session }, way)
}
