import type { ImMessage, ImService, ImStore, OutgoingMessage } from '../src/orlet/platform/vendors'
import { reactive } from 'vue'

/** Plays the messaging service: two conversations, a partner who answers, and a refusal for messages with "失败". */

const own = 'im1002'
const people: Record<string, string> = { im1002: '王调度-顺达', im1003: '李经理-海河贸易', im1006: '周理货' }
const minute = 60_000
let last = 0

function message(from: string, minutesAgo: number, content: Partial<ImMessage>): ImMessage {
  last += 1
  return { idClient: `m${last}`, idServer: `s${last}`, from, to: 't1', scene: 'team', time: Date.now() - minutesAgo * minute, type: 'text', status: 'sent', ...content }
}

const picture = '/sandbox/gateway/admin/picture/yard-1'
function recent() {
  return [
    message('im1003', 1500, { body: '早上好[开心]，津港到石家庄的 40HQ 今天还能提箱吗？' }),
    message(own, 1499, { body: '可以，@李经理 提箱单发我，详情见 https://example.com/price 。', ext: JSON.stringify({ yxAitMsg: { im1003: { text: '@李经理', segments: [] } } }) }),
    message('im1003', 62, { type: 'image', attach: { url: picture, name: 'yard.svg' } }),
    message('im1003', 61, { type: 'file', attach: { url: picture, name: '提箱单-20260418.xlsx', ext: 'xlsx', size: 48_213 } }),
    message('im1003', 60, { type: 'custom', attach: { type: 1, data: { skuId: '4001', imgUrl: '/admin/picture/truck-0', skuName: '津港—石家庄 40HQ 重箱公路直达，当日提箱次日送达', unit: '￥', price: '2,680.00', category: 1 } } }),
    message(own, 30, { type: 'custom', attach: { type: 2, data: { belongAccountId: '2002', category: 1, orderId: '20260418000123', createTime: '2026-04-18 09:12:00', imgUrl: '/admin/picture/truck-1', skuName: '港区短驳，北港码头至河口场站', price: '380.00人民币', status: '待确认' } } }),
    message('im1006', 4, { type: 'audio', attach: { dur: 7400, url: picture } }),
    message(own, 2, { type: 'custom', attach: { type: 'reCallMsg', canEdit: true, oldBody: '明天上午提箱' } }),
  ]
}

function createStore(_client: unknown, { sendMsgBefore }: { sendMsgBefore: (message: OutgoingMessage, type: string) => OutgoingMessage }): ImStore {
  const lists = reactive<Record<string, ImMessage[]>>({ 'team-t1': recent() })
  const later = (work: () => void, delay: number) => setTimeout(work, delay)
  const store: ImStore = reactive({
    account: own,
    state: 'connected' as const,
    connected: true,
    unreadCount: 2,
    selected: '',
    async selectSession(id: string) { Object.assign(store, { selected: id }) },
    messagesOf: (id: string) => lists[id] ??= [],
    async loadEarlier(id: string, before?: ImMessage) {
      await new Promise(resolve => later(() => resolve(0), 400))
      const first = before?.time ?? Date.now()
      if (first < Date.now() - 20 * 24 * 60 * minute)
        return 0
      const older = Array.from({ length: 15 }, (_, at) => message(at % 3 ? 'im1003' : own, 0, { time: first - (15 - at) * 40 * minute, body: `更早的消息 ${at + 1}：${'重箱到港，请安排提箱。'.repeat(at % 4 + 1)}` }))
      lists[id]!.unshift(...older)
      return older.length
    },
    async send(id: string, draft: Partial<ImMessage>, file?: Blob) {
      const [scene, to] = id.split(/-(.*)/s) as ['team', string]
      const attach = file && { ...draft.attach, url: URL.createObjectURL(file) }
      const index = lists[id]!.push({ ...message(own, 0, { ...draft, ...(attach && { attach }) }), ...sendMsgBefore(draft, draft.type!), scene, to, status: 'sending' }) - 1
      const sent = lists[id]![index]!
      return store.resend(sent)
    },
    resend: (sent: ImMessage) => new Promise<void>((resolve, reject) => later(() => {
      sent.status = sent.body?.includes('失败') ? 'sendFailed' : 'sent'
      if (sent.status === 'sendFailed')
        return reject(new Error('refused'))
      sent.attach = { ...sent.attach, canRecall: true }
      later(() => lists[`${sent.scene}-${sent.to}`]!.push(message('im1003', 0, { body: '收到[好的]' })), 1200)
      resolve()
    }, 500)),
    async recall(one: ImMessage) {
      Object.assign(one, { type: 'custom', attach: { type: 'reCallMsg', canEdit: one.type === 'text', oldBody: one.body } })
    },
    async remove(one: ImMessage) {
      const list = lists[`${one.scene}-${one.to}`]!
      list.splice(list.findIndex(({ idClient }) => idClient === one.idClient), 1)
    },
    replyTo() {},
    nameOf: (account: string) => people[account] ?? account,
    teamOf: (teamId: string) => ({ teamId, name: '海河贸易询价群', memberNum: 3, serverExt: '{"sid":"3001"}' }),
    clearConversations() {},
    destroy() {},
    forcedPushAccounts: () => '[]',
  })
  return store
}

export const messagingService: ImService = {
  createClient: () => ({ connect() {}, disconnect() {}, setBackground() {} }),
  createStore,
  trackUsage() {},
}
