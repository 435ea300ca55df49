/*
 * Makes up an inbox for each user out of a few message templates. The templates take ids from the
 * sample orders and market sources while the module loads, so those lists must already be filled.
 * The first call for a user repeats the templates into 500 events and keeps them by user id; later
 * calls hand out the same array.
 */
import type { User } from './users'
import { dayFromNow } from '../core'
import { sources } from './market'
import { orders } from './orders'

interface Template {
  /** 1 orders, 2 quotes, 3 the platform's services, 4 irregularities. */
  eventType: number
  eventTitle: string
  eventContent: (number: number) => string
  titleUrl?: string
  /** Tells the screen behind `titleUrl` which record to show. */
  jumpParam?: string
}

const container = (number: number) => `TGHU${String(6_100_000 + number * 37)}`
/**
 * The find must succeed, or loading stops here with a TypeError. As the orders stand it hits the
 * fifth one and gives {id:DD202680005}, with key and value unquoted, so it is not JSON.
 */
const orderUnderWay = `{id:${orders.find(({ status }) => status === 3)!.orderId}}`

const templates: Template[] = [
  {
    eventType: 1,
    eventTitle: '运输订单已派车',
    eventContent: n => `<p>集装箱 <b>${container(n)}</b> 已派车，车辆预计 14:30 到达北港集装箱码头。</p><p><span data-path-code="TRANSPORT_ORDER" data-jump-params="${orderUnderWay}">查看运输订单</span></p>`,
    titleUrl: 'TRANSPORT_ORDER',
    jumpParam: orderUnderWay,
  },
  {
    eventType: 2,
    eventTitle: '您的货源收到新报价',
    eventContent: n => `<p>承运方对“天津—唐山 钢卷 320 吨”报价每吨 ${80 + n % 20} 元，请在 24 小时内处理。</p>`,
    titleUrl: 'CARGO',
    jumpParam: `{cftId:${sources[0]!.id}}`,
  },
  { eventType: 1, eventTitle: '提箱预约成功', eventContent: n => `<p>${container(n)}，请于预约时段内从 3 号闸口进港，逾时需重新预约。</p>` },
  { eventType: 3, eventTitle: '闸口排队时间提醒', eventContent: n => `<p>当前 2 号闸口平均等候 ${20 + n % 40} 分钟，建议改走 5 号闸口。</p>` },
  { eventType: 4, eventTitle: '箱体残损待确认', eventContent: n => `<p>${container(n)} 右侧板有凹陷，请核对照片后确认责任。</p><img src="/admin/picture/container-1-残损照片">` },
  { eventType: 3, eventTitle: '电子发票已开具', eventContent: () => '<p>上月堆存费发票已开具，可在“应付账单”中下载。</p>' },
]

function eventsOf(userId: string) {
  return Array.from({ length: 500 }, (_, at) => {
    // Index 0 and index 6 share the first template. The function is split off here because an
    // event carries finished text: it is called with the index, so index 7 quotes 80 + 7 = 87.
    const { eventContent, ...template } = templates[at % templates.length]!
    // Each step lies 0.23 of a day further back, which makes the list newest first without
    // sorting.
    const receiverTime = dayFromNow(-0.01 - at * 0.23)
    return {
      id: `${1_860_000 + Number(userId)}${String(900_000_000_000 + at)}`,
      ...template,
      eventContent: eventContent(at),
      receiverTime,
      createTime: receiverTime,
      status: at < 12 ? 0 : 1,
    }
  })
}

const events = new Map<string, ReturnType<typeof eventsOf>>()

/** What a user was told, newest first: enough to scroll through, and nothing for somebody who is new. */
export function messagesOf(user: User | undefined) {
  // This test comes before the cache, so a user whose flag changes later gets events from the next
  // call on.
  if (!user || user.personCertifyFlag === '0')
    return []
  if (!events.has(user.userId))
    events.set(user.userId, eventsOf(user.userId))
  // The cached array itself goes out, so a change made to an event, such as its status, is still
  // there at the next call.
  return events.get(user.userId)!
}
