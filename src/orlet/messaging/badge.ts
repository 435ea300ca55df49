import { watch } from 'vue'
import { useAppStore } from '../store/app'
import { useUserStore } from '../store/user'
import { messaging } from './messaging'

/** The badge of the messages tab: what the signed-in user has not read, and 0 for nobody. */
export function followUnread() {
  const user = useUserStore()
  // Messaging goes on for a user whose token was refused, until they sign in again.
  watch(() => (user.isLogin && messaging.store?.unreadCount) || 0, useAppStore().setMessageBadge, { immediate: true })
}
