import type { Id } from './endpoint'
import { body, POST } from './endpoint'

/** What the scanned code held, as it was. */
export type Invitation = Record<string, string>

export default {
  acceptInvitation: POST('/admin/invitation/acceptInvitation', body<Invitation>()),
  acceptDriverInvitation: POST('/industry/driverInvitation/accept', body<Invitation | { isCarJoin: true, vehicleIds: Id[] }>()),
}
