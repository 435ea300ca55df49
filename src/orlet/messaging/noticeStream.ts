/*
 * Holds a server-sent event stream open for the signed-in user while the application is in front,
 * and passes each parsed notice to the handler registered as "message". followNotices registers
 * the handlers and then watches the address: each change closes the old stream and, if there is an
 * address, opens a new one. When a stream breaks, a timer calls connect again with the stored
 * address. Connecting, retrying and closing share one stream, one timer, the isConnecting flag and
 * the attempt count.
 */
import type { EventStream } from '../platform/eventStream'
import { ref, watch } from 'vue'
import { gatewayAddress } from '../api/request'
import { openEventStream } from '../platform/eventStream'
import { parseJson } from '../platform/json'
import { inForeground } from '../platform/pageStack'
import { useUserStore } from '../store/user'
import { registerMessageHandlers } from './messageHandlers'

/** What the gateway tells a signed-in user. */
export interface NoticeEvent {
  /** 4: the state of the account has changed; 1 and 2: a message. */
  eventType: number
  eventTitle?: string
  eventContent?: string
}

type MessageHandler = (notice: NoticeEvent) => unknown

/** Keeps one stream of notices open; a broken one is reopened at most five times in succession. */
export class NoticeStreamClient {
  readonly isConnected = ref(false)
  eventSource?: EventStream
  isConnecting = false
  reconnectAttempts = 0
  readonly maxReconnectAttempts = 5
  readonly reconnectDelay = 5000
  readonly messageHandlers = new Map<string, MessageHandler>()
  private address = ''
  private reopening?: ReturnType<typeof setTimeout>

  connect(address: string) {
    // A call during an unfinished attempt is dropped, even when it brings a different address.
    if (this.isConnecting)
      return
    this.close()
    this.address = address
    this.isConnecting = true
    try {
      this.eventSource = openEventStream(address, {
        open: () => {
          this.isConnected.value = true
          this.isConnecting = false
          this.reconnectAttempts = 0
        },
        error: () => {
          this.isConnected.value = false
          this.isConnecting = false
          // Opening sets the count back to 0. Without that, the errors at counts 0 to 4 each plan
          // another attempt, and the sixth error, at count 5, gives up through disconnect.
          if (this.reconnectAttempts < this.maxReconnectAttempts)
            this.reconnect()
          else
            this.disconnect()
        },
        message: (data) => {
          const notice = readNotice(data)
          if (notice)
            void this.handleMessage(notice)
        },
      })
    }
    catch {
      // A throw leaves eventSource undefined and plans no retry, but a later connect must still
      // get through.
      this.isConnecting = false
    }
  }

  reconnect() {
    if (!this.eventSource || this.isConnecting)
      return
    this.reconnectAttempts += 1
    clearTimeout(this.reopening)
    this.reopening = setTimeout(() => this.connect(this.address), this.reconnectDelay)
  }

  disconnect() {
    this.close()
    this.isConnecting = false
    this.reconnectAttempts = 0
  }

  registerHandler(name: string, handler: MessageHandler) {
    this.messageHandlers.set(name, handler)
  }

  removeHandler(name: string) {
    this.messageHandlers.delete(name)
  }

  async handleMessage(notice: NoticeEvent) {
    try {
      // Awaited inside the try, so a handler that throws and one whose promise rejects are both
      // swallowed; with no handler the notice is dropped.
      await this.messageHandlers.get('message')?.(notice)
    }
    catch {}
  }

  private close() {
    clearTimeout(this.reopening)
    this.eventSource?.close()
    this.eventSource = undefined
    this.isConnected.value = false
  }
}

function readNotice(data: string) {
  try {
    return parseJson<NoticeEvent | null>(data)
  }
  catch {
    return undefined
  }
}

export const noticeStream = new NoticeStreamClient()

/** Where the signed-in user's active account gets its notices. */
function noticeAddress() {
  const { userInfo, accountInfo } = useUserStore()
  if (!userInfo.userId)
    return
  const query = new URLSearchParams({
    userId: userInfo.userId,
    accountId: accountInfo.accountId ?? '',
    accountType: accountInfo.accountType ?? '',
    accountUserType: accountInfo.accountUserType ?? '',
    siteId: String(userInfo.siteId ?? ''),
  })
  return `${gatewayAddress()}/event/messagePublic/sse/connect?${query}`
}

export function connectNoticeStream() {
  const address = noticeAddress()
  if (address)
    noticeStream.connect(address)
}

/** The stream is open while the application is in front, and always that of the active account. */
export function followNotices() {
  registerMessageHandlers(noticeStream)
  // Watches the resulting value: a store change that gives the same address leaves the stream
  // alone.
  watch(() => inForeground.value && noticeAddress(), (address) => {
    // Also clears isConnecting; otherwise connect would ignore the new account's address while the
    // old attempt was still pending.
    noticeStream.disconnect()
    if (address)
      connectNoticeStream()
  }, { immediate: true })
}
