/*
 * Turns the codes of short-haul trips into what cards and choices show: type names, states with
 * their tone, and the route. An unknown state gets a text of its own, an unknown type no name.
 */
import { choicesOf } from '@/orlet/ui/choose'

export const orderTypes = choicesOf({ 0: '集装箱短倒', 1: '海河联运', 2: '委托登记' })
/**
 * Codes may come as numbers or texts; `String` lets 1 and '1' find the same choice.
 */
export const typeName = (type: unknown) => orderTypes.find(({ value }) => value === String(type))?.label

const tripStates: Record<string, object> = {
  1: { status: '待承接', tone: 'wait' },
  2: { status: '待运输', tone: 'wait' },
  3: { status: '运输中', tone: 'info' },
  5: { status: '完成', tone: 'good' },
  0: { status: '取消', tone: 'bad' },
}
/** As a card shows it. */
export const tripState = ({ waybillStatus }: { waybillStatus: string }) => tripStates[waybillStatus] ?? { status: '未知状态', tone: '' }

export const routeOf = ({ startName = '', endName = '' }: { startName?: string, endName?: string }) => `${startName} → ${endName}`

/** Nothing has been decided about it yet. */
export const isRemovable = ({ checkStatus }: { checkStatus: string }) => checkStatus === '0' || checkStatus === '1'
