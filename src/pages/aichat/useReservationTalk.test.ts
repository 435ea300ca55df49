/*
 * Runs the reservation conversation inside a mounted component that renders nothing and checks
 * what its message list holds after leaving, stopping, retrying and starting over. Before each
 * test user 1002 is signed in on a new Pinia with empty session storage, so no conversation leaks
 * from one test into the next. Slow answers are planned through the sandbox, which gives a test
 * time to interrupt a request that is still pending.
 */
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import aiChat from '@/orlet/api/aiChat'
import { navigateTo, pageKey, topPage } from '@/orlet/platform/pageStack'
import { storage } from '@/orlet/platform/storage'
import { useUserStore } from '@/orlet/store/user'
import { planFailure } from '../../../sandbox/failures'
import { useReservationTalk } from './useReservationTalk'

/**
 * The composable needs a running setup for its onBeforeUnmount hook, and `leave` unmounts the view
 * to fire it. `words` reads the messages anew at each call, because startOver puts another array
 * in their place.
 */
function open() {
  let talk!: ReturnType<typeof useReservationTalk>
  navigateTo('/pages/aichat/index')
  const view = mount({
    setup() {
      talk = useReservationTalk()
      return () => null
    },
  }, { global: { provide: { [pageKey as symbol]: topPage.value } } })
  return { ...talk, leave: () => view.unmount(), words: () => talk.talk.messages.map(({ content }) => content) }
}

// The new Pinia has to be active before useUserStore is called, or the user would be set in the
// store of the test before.
beforeEach(() => {
  setActivePinia(createPinia())
  useUserStore().userInfo = { userId: '1002' }
  sessionStorage.clear()
  storage.set('token', `Bearer 1002.${Date.now() + 60_000}.2002`)
})

it('goes on where it was left, and ends with its user', async () => {
  const first = open()
  await first.send('提两个40尺空箱，津C88301')
  const before = first.words()
  first.leave()
  const second = open()
  expect(second.words()).toEqual(before)
  await second.send('北港集装箱码头，WT269001')
  expect(second.talk.messages.at(-1)!.reservation!.stated.orderDetails[0]).toMatchObject({ ctnnum: 2, wtno: 'WT269001' })

  // The conversation is named after the user's id, so 1003 finds the welcome alone, a length of 1.
  // After logout 1002 finds no draft either and begins again.
  second.leave()
  useUserStore().userInfo = { userId: '1003' }
  expect(open().words()).toHaveLength(1)
  useUserStore().userInfo = { userId: '1002' }
  await useUserStore().logout()
  useUserStore().userInfo = { userId: '1002' }
  expect(open().words()).toHaveLength(1)
})

it('says that an answer was given up, when its screen was left or the user stopped it', async () => {
  planFailure({ path: 'port_reservation', kind: 'slow', delay: 50, times: 2 })
  const first = open()
  // Not awaited: the screen must go while the answer is pending. The next opening then finds the
  // user's own message last and adds the stopped notice below it.
  void first.send('提两个空箱')
  await Promise.resolve()
  first.leave()
  const second = open()
  expect(second.words().slice(1)).toEqual(['提两个空箱', '已停止生成'])

  // retry takes away the last two messages, the question and its notice, before it sends. The list
  // therefore stays at welcome, question and answer, however often it is repeated.
  const answer = second.retry('提两个空箱')
  second.stop()
  expect(await answer).toBeUndefined()
  expect(second.words().slice(1)).toEqual(['提两个空箱', '已停止生成'])
  await second.retry('提两个空箱')
  expect(second.words()).toHaveLength(3)
  expect(second.words()[2]).toBe('请提供车牌号')
})

it('leaves nothing of a conversation that was started over', async () => {
  planFailure({ path: 'port_reservation', kind: 'slow', delay: 50 })
  const { send, startOver, words, talk } = open()
  // startOver raises the counter that the pending answer compares itself with, so the answer is
  // dropped when it comes and brings back neither messages nor a session id.
  const answer = send('提两个空箱')
  startOver()
  await answer
  expect([words().length, talk.sessionId]).toEqual([1, ''])
})

// The reply counts as a success but has no text, no suggestions and no complete reservation, so
// the conversation puts its own apology there with the question to resend.
it('offers to send again what got an answer without words', async () => {
  vi.spyOn(aiChat, 'extractReservation').mockResolvedValueOnce({ success: true, session_id: 's' })
  const { send } = open()
  expect(await send('预约')).toMatchObject({ content: '抱歉，请求处理失败，请重试', suggestions: [{ action: 'resend', params: '预约' }] })
})
