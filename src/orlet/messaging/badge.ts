import { watch } from 'vue'
import { useAppStore } from '../store/app'
import { messaging } from './messaging'

/** The badge of the messages tab: what the signed-in user has not read, and 0 for nobody. */
export function followUnread() {
  watch(() => messaging.store?.unreadCount ?? 0, useAppStore().setMessageBadge, { immediate: true })
}
