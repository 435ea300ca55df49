import type { PortCargo } from '@/orlet/api/milkRunOrder'
import type { WorkOrder, WorkOrderCargo } from '@/orlet/api/workOrder'
import { moneyText } from '@/orlet/helper/money'

/** As lists call them; a closed work order is no rejected one. */
export const workOrderStatuses: Record<string, string> = { '-2': '已取消', '-1': '已拒绝', '1': '待接单', '2': '已接单', '3': '运输中', '4': '运输完成', '5': '订单完成' }
export const workOrderTones: Record<string, string> = { '-2': 'bad', '-1': 'bad', '1': 'info', '2': 'good', '3': 'wait', '4': 'good', '5': 'good' }
/** As its own screens call them. */
export const detailStatuses = { ...workOrderStatuses, 3: '开始运输' } as Record<string, string>

type Side = 'start' | 'end'

export function placeOf(order: WorkOrder, side: Side) {
  const isHome = order[`${side}CountryCode`] === 'CN'
  return [isHome ? order[`${side}AreaName`] : order[`${side}CountryName`], order[`${side}Address`]].filter(Boolean).join('-')
}

export function cargoText({ amount, packName, goodName, ctnType, ctnNum }: WorkOrderCargo) {
  return `${amount ?? ''}${packName ?? ''}${goodName ?? ''}${ctnType ? `-${ctnType}*${ctnNum ?? ''}` : ''}`
}

export const boxState = (emptyFull: string) => emptyFull === 'E' ? '空箱' : '重箱'

/** The planned boxes, one entry for each type and state; sums are of fen, so that none is rounded twice. */
export function planOf(lines: WorkOrder['priceList'] = []) {
  const entries = new Map<string, { emptyFull: string, ctnSize: string, amount: number, fen: number }>()
  for (const { unitPrice, cargo: { ctnType, emptyFull, amount } } of lines) {
    const key = `${ctnType}_${emptyFull}`
    const entry = entries.get(key) ?? { emptyFull: boxState(emptyFull), ctnSize: ctnType, amount: 0, fen: 0 }
    entry.amount += Number(amount)
    entry.fen += Number(unitPrice) * Number(amount)
    entries.set(key, entry)
  }
  return [...entries.values()].map(({ fen, ...entry }) => ({
    ...entry,
    price: moneyText(entry.amount ? fen / entry.amount : 0, null),
    sum: moneyText(fen, null),
  }))
}

/** The boxes that ports have confirmed for a voyage, port by port. */
export function confirmedBoxes(ports: PortCargo[] | null) {
  return (ports ?? []).flatMap(({ endPort, cargoInfos }) => (Array.isArray(cargoInfos) ? cargoInfos : []).map(({ ctnType, emptyFull, ctnNum }) => ({ endPort, ctnType, emptyFull: boxState(emptyFull), ctnNum: Number(ctnNum) })))
}
