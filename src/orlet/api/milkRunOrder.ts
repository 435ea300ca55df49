import type { Id, Paged } from './endpoint'
import { anyPage, anyRecord } from './answers'
import { body, GET, listOf, POST, PUT, query } from './endpoint'

interface Voyage {
  startPortName: string
  endPortName: string
  vessel: string
  voyage: string
}

/** The boxes of a voyage that go to one port. */
export interface PortCargo {
  endPort: string
  cargoInfos: { ctnType: string, emptyFull: string, ctnNum: number }[]
}

const getCtnInfo = GET('/order/milkRunOrder/pageCtnInfo/{orderId}', query(), anyPage)

export const getWorkOrderStatistics = PUT('/order/milkRunOrder/riverStatuesVo', query<Voyage>(), listOf<PortCargo>())
export const page = GET('/order/milkRunOrder/downPage', query(), anyPage)
export const detail = GET('/order/milkRunOrder/detail/{id}', anyRecord)
/** The gateway wants the order's id in the path and in the query. */
export const getRiverCargoInfovo = (filter: Paged<{ orderId: Id }>) => getCtnInfo(filter.orderId, filter)
export const suborder = PUT('/order/milkRunOrder/suborder/{id}')
export const verifyGenWorkOrder = GET('/order/milkRunOrder/needGenWorkOrder/{id}')
export const addWorkOrder = POST('/order/milkRunOrder/workOrder', body())
