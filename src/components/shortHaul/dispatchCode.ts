import type { CargoLine, DispatchCode, ShortHaulOrderDetail } from '@/orlet/api/shortHaul'

export type DispatchedCargo = CargoLine & { ctnList?: { ctnno: string }[] }

/** What a driver who scans the code learns of the order. */
export interface DispatchedOrder extends Pick<ShortHaulOrderDetail, 'orderId' | 'startName' | 'endName' | 'vessel' | 'voyage' | 'blno' | 'isLoaded'> {
  /** Of the code's own record. */
  id: DispatchCode['id']
  orderShortHaulId: ShortHaulOrderDetail['id']
  cargo?: DispatchedCargo[]
}

/** Denser codes are not read from a phone's screen. */
const mostBytes = 800

/** The text of the code: it names the boxes unless they are too many. Drivers can type their numbers. */
export function dispatchCodeText(order: ShortHaulOrderDetail, { id, effectiveDate, expiringDate }: DispatchCode) {
  const { orderId, id: orderShortHaulId, startName, endName, vessel, voyage, blno, isLoaded, orderCargos = [] } = order
  const write = (withBoxes: boolean) => JSON.stringify({
    type: 'shortHaulTakeOrders',
    effectiveDate,
    expiringDate,
    orderId,
    id,
    orderShortHaulId,
    cargo: orderCargos.map(({ id, ctnType, ctnNum, ctnOwner, ctnList = [] }) => ({ id, ctnType, ctnNum, ctnOwner, ...withBoxes && { ctnList: ctnList.map(({ ctnno }) => ({ ctnno })) } })),
    startName,
    endName,
    vessel,
    voyage,
    blno,
    isLoaded,
  })
  const text = write(true)
  return new TextEncoder().encode(text).length > mostBytes ? write(false) : text
}
