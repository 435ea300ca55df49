import type { BookingLists } from './booking'
import type { Reservation } from './reservation'
import type { Suggestion } from '@/orlet/api/aiChat'
import { defineStore } from 'pinia'
import { onBeforeUnmount, reactive, ref } from 'vue'
import aiChat from '@/orlet/api/aiChat'
import { failureText, isOk } from '@/orlet/api/request'
import { useDraft } from '@/orlet/hooks/useDraft'
import { drafts } from '@/orlet/platform/drafts'
import { useUserStore } from '@/orlet/store/user'
import { visits } from './booking'
import { lostAnswer, understand } from './reservation'

export interface Message {
  id: number
  content: string
  /** The user's own words. */
  mine?: boolean
  suggestions?: Suggestion[]
  /** Complete: what is booked from here is this, whatever is said later. */
  reservation?: Reservation
  isBooked?: boolean
}

const welcome: Omit<Message, 'id'> = {
  content: `您好！我是港口预约AI助手，可以帮您办理以下预约服务：

• 集装箱预约（提重、提空、进重、进空）
• 散货预约（有委托、无委托）
• 特种预约（危险品、罐车）
• 其他预约（小车、辅助生产、施工）

请告诉我您需要什么服务？`,
  suggestions: ['集装箱预约', '其他预约', '散货预约', '特种预约'].map(text => ({ text })),
}

const unreadable = '抱歉，请求处理失败，请重试'
const nothingKnown = (): Reservation => ({ stated: {}, entrusts: [] })
const beginning = () => ({ sessionId: '', known: nothingKnown(), messages: [{ ...welcome, id: 0 }] as Message[] })

/** Waits for its user, and for nobody else. It outlives its screen: a booking may be answered when the user has gone elsewhere. */
function useConversation() {
  const name = `aichat ${useUserStore().userInfo.userId ?? ''}`
  const conversation = defineStore(name, () => {
    const talk = reactive(beginning())
    useDraft(() => talk, { name })
    return { talk }
  })()
  // Whoever has signed out since then left nothing behind.
  if (!drafts.read(name))
    Object.assign(conversation.talk, beginning())
  return conversation
}

/** The conversation with the server that reads reservations out of it. */
export function useReservationTalk() {
  const { talk } = useConversation()

  const isWaiting = ref(false)
  let latest = 0
  let task: { abort: () => void } | undefined

  function add(message: Omit<Message, 'id'>) {
    talk.messages.push({ id: talk.messages.at(-1)!.id + 1, ...message })
    return talk.messages.at(-1)!
  }
  const resend = (text: string): Suggestion[] => [{ text: '重新发送', action: 'resend', params: text }]

  // The answer was still on its way when the screen was left.
  const last = talk.messages.at(-1)!
  if (last.mine)
    add({ content: '已停止生成', suggestions: resend(last.content) })

  async function answerTo(text: string): Promise<Omit<Message, 'id'> | undefined> {
    const own = latest
    const reply = await aiChat.extractReservation({ text, session_id: talk.sessionId || null }, running => task = running)
    if (own !== latest)
      return
    if ('code' in reply)
      return { content: reply.cause ? lostAnswer : failureText(reply), suggestions: resend(text) }
    if (!reply.success)
      return { content: unreadable, suggestions: resend(text) }
    const [known, { isComplete, ...answer }] = await understand(talk.known, reply, text)
    if (own !== latest)
      return
    Object.assign(talk, { sessionId: reply.session_id, known })
    if (answer.content === lostAnswer)
      return { ...answer, suggestions: resend(text) }
    if (!answer.content && !isComplete && !answer.suggestions?.length)
      return { content: unreadable, suggestions: resend(text) }
    return { ...answer, reservation: isComplete ? JSON.parse(JSON.stringify(known)) : undefined }
  }

  /** Resolves with the answer, with nothing when there is none to be read out. */
  async function send(text: string) {
    if (!text.trim() || isWaiting.value)
      return
    add({ content: text, mine: true })
    isWaiting.value = true
    const own = latest
    const answer = await answerTo(text).catch((error) => {
      console.error(error)
      return own === latest ? { content: unreadable, suggestions: resend(text) } : undefined
    })
    if (!answer)
      return
    isWaiting.value = false
    return add(answer)
  }

  function abandon() {
    latest += 1
    isWaiting.value = false
    task?.abort()
  }
  onBeforeUnmount(abandon)

  function stop() {
    const { content } = talk.messages.at(-1)!
    abandon()
    add({ content: '已停止生成', suggestions: resend(content) })
  }

  function startOver() {
    abandon()
    Object.assign(talk, beginning())
  }

  /** Sends again what had no answer, in the same place. */
  function retry(text: string) {
    talk.messages.splice(-2)
    return send(text)
  }

  /** What becomes of a booking belongs to its message: the card may be gone by then. */
  async function book(message: Message, lists: BookingLists) {
    const { reservation } = message
    const reply = await visits[reservation!.type!].book(reservation!, lists)
    message.isBooked = isOk(reply)
    return reply
  }

  return { talk, isWaiting, send, retry, stop, startOver, book }
}
