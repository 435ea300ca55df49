import type { ApiFailure } from '@/orlet/api/request'
import type { RouteOption } from '@/orlet/api/routeOption'
import { onBeforeUnmount, reactive, ref } from 'vue'
import { currentDateTimeText } from '@/components/assistant/dialogue'
import { dealRouteInfo, getRouteOptions } from '@/orlet/api/logistics'
import { failureText, isOk } from '@/orlet/api/request'
import { yuanText } from '@/orlet/helper/money'
import { hush, speak } from '@/orlet/platform/speech'

export interface Message {
  id: number
  content: string
  /** The user's own words. */
  mine?: boolean
  time?: string
  /** What one search has found: shown as cards, or as the plans to choose from. */
  routes?: RouteOption[]
  plans?: RouteOption[]
  /** The position of the plan that was taken. */
  taken?: number
  /** What came along with the words. */
  kind?: string
  data?: string
  /** The search has worked and found no way. */
  foundNothing?: boolean
}

const greeting = '请问您的运输需求是什么呢？'
const numerals = '一二三四五六七八九'
const isChoice = (text: string) => /方案[一二三四五六七八九十\d]|第[一二三四五六七八九十\d]+(?:[个种条]|$)/.test(text)

/** "方案二", "方案2": the position of the plan that is meant. */
export function planIn(text: string) {
  const [, number = ''] = /方案([一二三四五六七八九]|\d+)/.exec(text) ?? []
  return number ? (Number(number) || numerals.indexOf(number) + 1) - 1 : undefined
}

/** "两个40尺高箱", "3个20GP": the number of boxes, where the words leave no doubt. */
export function boxesIn(text: string) {
  const [found, another] = text.matchAll(/(?<![第\d一二两三四五六七八九十百])(\d+|[一二两三四五六七八九十])\s*[个只][\w\s二四十尺英高平普冷藏冻重空大小集装]*(?:[箱柜]|GP|HQ)/g)
  const number = found?.[1]?.replace('两', '二')
  return number && !another ? Number(number) || `${numerals}十`.indexOf(number) + 1 : undefined
}

function questionOf({ response_type, message, start_is_specific_enough, start_specificity_issue, end_is_specific_enough, end_specificity_issue }: Record<string, any>) {
  const issues = response_type === 'clarification'
    ? [!start_is_specific_enough && start_specificity_issue, !end_is_specific_enough && end_specificity_issue].filter(Boolean)
    : []
  return issues.join('，') || message || '抱歉，处理您的请求时出现了问题，请重试。'
}

/**
 * The conversation that plans a route. Each answer is written out while it is spoken, or at once where
 * nothing speaks. Every question ends with an answer, and one that was broken off with none.
 */
export function useRouteTalk(take: (route: RouteOption) => void) {
  const messages = reactive<Message[]>([{ id: 0, content: `👋🤖${greeting}` }])
  /** The question is on its way. */
  const isWaiting = ref(false)
  /** The answer that is being written out, and how long each letter takes. */
  const typed = ref<Message>()
  const pace = ref(30)
  let showWhole = () => {}
  let sessionId: string | undefined
  let boxes: number | undefined
  let latest = 0

  function add(message: Omit<Message, 'id'>) {
    messages.push({ id: messages.length, time: currentDateTimeText(), ...message })
    return messages.at(-1)!
  }

  /** Ends when the answer has been read out. */
  async function tell(message: Omit<Message, 'id'>) {
    const { content } = message
    const question = latest
    let said!: Promise<void>
    // The letters keep step with the voice, as soon as there is one.
    pace.value = await new Promise<number>((begin) => {
      said = speak(content, duration => begin(duration / content.length))
      void said.then(() => begin(30))
    })
    if (question !== latest)
      return
    isWaiting.value = false
    const own = typed.value = add(message)
    await Promise.all([said, new Promise<void>((resolve) => {
      showWhole = resolve
      setTimeout(resolve, pace.value * content.length)
    })])
    if (typed.value === own)
      typed.value = undefined
  }

  function choose(message: Message, at: number) {
    add({ content: `方案${at + 1}`, mine: true })
    const { plans } = message
    // The cards show it, too.
    messages.filter(one => plans === (one.plans ?? one.routes)).forEach(one => one.taken = at)
    take(plans![at]!)
  }

  async function answerTo(text: string): Promise<Omit<Message, 'id'>[] | undefined> {
    const own = latest
    boxes = boxesIn(text) ?? boxes
    const reply = await dealRouteInfo(text, sessionId)
    if (own !== latest)
      return
    if (!('response_type' in reply))
      return [{ content: `处理路线信息失败: ${failureText(reply as ApiFailure)}` }]
    sessionId ??= reply.session_id
    const isComplete = ['confirmation', 'result'].includes(reply.response_type ?? '')
    if (!isComplete || !reply.processedParams)
      return [{ content: questionOf(reply), kind: reply.type, data: reply.dataStr }]

    const wanted = { foundAt: Date.now(), boxes }
    sessionId = boxes = undefined
    const found = await getRouteOptions(reply.processedParams)
    if (own !== latest)
      return
    if (!isOk(found))
      return [{ content: `获取路线方案失败: ${failureText(found)}` }]
    const routes = found.data.routes.map(route => ({ ...route, ...wanted }))
    const [best] = routes
    if (!best)
      return [{ content: '抱歉，没有找到合适的路线。', foundNothing: true }]
    return [
      { content: `感谢您的耐心等待，以下是${routes.length}种可选方案，请选择其中之一。`, routes },
      { content: `已为您规划路线，共给出${routes.length}种推荐方案，最优方案预计时间${best.totalDuration}，预计金额为${yuanText(best.totalCost)}，请问您需要哪种方案？`, plans: routes },
    ]
  }

  /** Resolves when the answer has been read out; with false when nobody waits for a next turn. */
  async function send(text: string): Promise<boolean> {
    const newest = messages.findLast(({ plans }) => plans)
    const plan = planIn(text)
    if (plan !== undefined && newest?.plans?.[plan]) {
      choose(newest, plan)
      return false
    }
    quieten()
    add({ content: text, mine: true })
    isWaiting.value = true
    const own = ++latest
    const answers = newest && isChoice(text)
      ? [{ content: '请选择方案' }]
      : await answerTo(text).catch((error) => {
          console.error(error)
          return [{ content: '处理路线信息失败: 未知错误' }]
        })
    if (!answers || own !== latest)
      return false
    // The cards are there to be looked at while the rest is read out.
    answers.slice(0, -1).forEach(add)
    await tell(answers.at(-1)!)
    return own === latest
  }

  function quieten() {
    hush()
    typed.value = undefined
    showWhole()
  }

  /** Breaks off the question, or the reading of its answer. */
  function stop() {
    quieten()
    if (!isWaiting.value)
      return
    abandon()
    void tell({ content: '请求已中断' })
  }
  function abandon() {
    latest += 1
    isWaiting.value = false
    sessionId = boxes = undefined
  }
  onBeforeUnmount(abandon)

  return { messages, isWaiting, typed, pace, send, choose, stop, greet: () => speak(greeting) }
}
