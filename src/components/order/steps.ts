import type { Order } from './order'

interface Step {
  text: string
  when: (order: Order, unassigned: number) => boolean
  /** What the order waits for, said to the one who can do it. */
  expects?: string
}

const isRunning = ({ status }: Order) => status !== 1 && status !== 7
const isAgreed = (order: Order) => isRunning(order) && order.confirmStatus === 1
const isAccepted = ({ status }: Order) => status === 2 || status === 3
const isQuoted = ({ status, confirmStatus }: Order) => status !== 7 && confirmStatus === 0
const waitsForSeller = ({ status, confirmStatus }: Order) => status === 1 && confirmStatus === 1
const goesByShip = ({ businessType }: Order) => ['W', 'R'].includes(businessType!)
const at = (state: number) => ({ status }: Order) => status === state

/**
 * Every button of every order detail, by the order's state; a profile names those of its side.
 * The most pressing come first: the first one that shows stands at the foot of the screen, the others in the menu.
 */
export const steps = {
  confirmQuote: { text: '报价确认', when: isQuoted, expects: '商家已报价，请确认' },
  confirmServiceQuote: { text: '报价确认', when: isQuoted, expects: '商家已报价，请确认' },
  accept: { text: '接单', when: waitsForSeller, expects: '买方已确认报价，请接单' },
  acceptService: { text: '接单', when: waitsForSeller, expects: '买方已确认报价，请接单' },
  take: { text: '接单', when: waitsForSeller, expects: '货主已采用您的报价，请接单' },
  assign: { text: '指派', when: (order, unassigned) => isAccepted(order) && unassigned > 0 && !goesByShip(order), expects: '请指派司机和车辆' },
  publishFreight: { text: '云配货', when: order => isAccepted(order) && ['L', 'R'].includes(order.businessType!) },
  startService: { text: '开始服务', when: at(2), expects: '请按约定开始服务' },
  endService: { text: '服务结束', when: at(3), expects: '服务做完后，请结束服务' },
  closeService: { text: '服务完结', when: at(4), expects: '服务已完成，请完结订单' },
  confirmReceipt: { text: '确认收货', when: at(3), expects: '货物送达后，请确认收货' },
  close: { text: '订单完结', when: at(4), expects: '运输已完成，请完结订单' },
  log: { text: '运输日志', when: isRunning },
  serviceLog: { text: '服务日志', when: isRunning },
  cancel: { text: '取消', when: at(1) },
  attach: { text: '附件上传', when: isRunning },
  relateContract: { text: '关联合同', when: isAgreed },
  intervene: { text: '申请平台介入', when: order => isAgreed(order) && order.platformIntervene === 0 },
  withdraw: { text: '取消平台介入', when: order => isAgreed(order) && order.platformIntervene === 1 && order.platformDealStatus === 0 },
} satisfies Record<string, Step>

export type StepName = keyof typeof steps

/** `unassigned`: what of the order no driver has got yet; 0 for those who assign nobody. */
export function stepsOf(names: StepName[], order: Order, unassigned = 0): (Step & { name: StepName })[] {
  return (Object.keys(steps) as StepName[])
    .filter(name => names.includes(name) && steps[name].when(order, unassigned))
    .map(name => ({ name, ...steps[name] }))
}

const waits: Record<number, string> = { 2: '等待起运', 3: '货物正在运输', 4: '运输已完成', 5: '订单已完结', 7: '订单已取消' }
const serviceWaits: Record<number, string> = { ...waits, 2: '等待服务开始', 3: '正在服务', 4: '服务已完成' }

/** What happens next where the one who looks can do nothing. */
export function waitingText({ status, confirmStatus, statusRemark = '' }: Order, isService: boolean) {
  if (status === 1)
    return { 0: '等待买方确认报价', 2: '等待商家报价' }[confirmStatus] ?? '等待商家接单'
  return (isService ? serviceWaits : waits)[status] ?? statusRemark
}
