/*
 * Tests the notice stream with a fake `EventSource` whose events are fired by hand. Each source
 * enters `opened` as it is constructed, so the length of that list counts the openings and its
 * last entry is the newest one.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { modal, toast } from '../platform/dialogs'
import { inForeground, openPages, reLaunch } from '../platform/pageStack'
import { useUserStore } from '../store/user'
import { connectNoticeStream, followNotices, noticeStream } from './noticeStream'

vi.mock('../platform/dialogs', () => ({ toast: vi.fn(async () => {}), modal: vi.fn(async () => true) }))

const opened: FakeSource[] = []

class FakeSource {
  closed = false
  onopen = () => {}
  onerror = () => {}
  onmessage = (_event: { data: string }) => {}

  constructor(readonly url: string) {
    opened.push(this)
  }

  close() {
    this.closed = true
  }
}

const last = () => opened.at(-1)!

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('EventSource', FakeSource)
  setActivePinia(createPinia())
  opened.length = 0
})

afterEach(() => {
  // All tests share the one `noticeStream`; disconnecting it here keeps an open source or a
  // pending reopening from reaching the next test.
  noticeStream.disconnect()
  vi.useRealTimers()
  vi.clearAllMocks()
})

it('reopens a broken stream five times, 5 s apart, then gives up', () => {
  noticeStream.connect('/stream')
  last().onopen()
  for (let attempt = 1; attempt <= 5; attempt += 1) {
    last().onerror()
    // One ms short of the pause nothing new is open, and the next ms adds a source. Five rounds
    // make 6: the first one and five reopenings.
    vi.advanceTimersByTime(4999)
    expect(opened).toHaveLength(attempt)
    vi.advanceTimersByTime(1)
    expect(opened).toHaveLength(attempt + 1)
  }
  last().onerror()
  vi.advanceTimersByTime(60_000)
  expect(opened).toHaveLength(6)
  expect(noticeStream.reconnectAttempts).toBe(0)
  expect(opened.every(source => source.closed)).toBe(true)
})

it('counts anew after a successful opening', () => {
  noticeStream.connect('/stream')
  last().onerror()
  vi.advanceTimersByTime(5000)
  expect(noticeStream.reconnectAttempts).toBe(1)
  last().onopen()
  expect(noticeStream.isConnected.value).toBe(true)
  last().onerror()
  expect(noticeStream.isConnected.value).toBe(false)
  // The opening had set the count back to 0, so this error makes it 1; without that it would be 2.
  expect(noticeStream.reconnectAttempts).toBe(1)
})

it('stays closed when it was closed while waiting to reopen', () => {
  noticeStream.connect('/stream')
  last().onerror()
  noticeStream.disconnect()
  vi.advanceTimersByTime(5000)
  expect(opened).toHaveLength(1)
})

it('follows the signed-in account and the foreground', async () => {
  const user = useUserStore()
  // The fresh store names no user yet, so neither call may open a source.
  connectNoticeStream()
  followNotices()
  expect(opened).toHaveLength(0)

  user.$patch({ userInfo: { userId: '7' }, accountInfo: { accountId: '1', accountType: 'P', accountUserType: '0' } })
  await nextTick()
  expect(last().url).toMatch(/\/event\/messagePublic\/sse\/connect\?userId=7&accountId=1&accountType=P&accountUserType=0&siteId=$/)

  user.accountInfo = { accountId: '2', accountType: 'C', accountUserType: '0' }
  await nextTick()
  expect(opened.map(source => source.closed)).toEqual([true, false])
  expect(last().url).toContain('accountId=2')

  inForeground.value = false
  await nextTick()
  expect(last().closed).toBe(true)
  inForeground.value = true
  await nextTick()
  // One source for each of the two accounts, and a third for the return to the foreground.
  expect(opened).toHaveLength(3)

  user.resetUserData()
  await nextTick()
  expect(last().closed).toBe(true)
})

it('shows notices and drops what is none', async () => {
  const receive = async (data: string) => {
    last().onmessage({ data })
    // Advancing by 0 ms leaves the clock where it is but lets the promises of the handlers settle
    // before anything is expected.
    await vi.advanceTimersByTimeAsync(0)
  }
  followNotices()
  noticeStream.connect('/stream')

  await receive('no notice')
  // `showNotice` compares types with `===`, so the string "4" matches none of its branches.
  await receive('{"eventType":"4"}')
  expect(toast).not.toHaveBeenCalled()

  await receive('{"eventType":2,"eventContent":"预约已通过"}')
  expect(toast).toHaveBeenCalledWith('预约已通过')

  // Starts away from the home page, so that finding it alone in `openPages` proves the relaunch.
  // The notice brings neither title nor content, which makes the dialog show both fallback texts.
  reLaunch('/pages/shop/index')
  await receive('{"eventType":4}')
  expect(modal).toHaveBeenCalledWith({ title: '系统提示', content: '账户状态发生变化', showCancel: false })
  expect(openPages.map(page => page.path)).toEqual(['/pages/index/index'])
})
