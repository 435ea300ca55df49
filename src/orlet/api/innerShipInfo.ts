import type { Id, Page, Paged } from './endpoint'
import { answer, body, DELETE, GET, POST, query } from './endpoint'

export interface ShipForm {
  shipName: string
  shipLoad: string
  shipType: 0 | 1
  files: { fileName: string, fileUrl: string }[]
}

export interface BoundShip {
  id: Id
  shipName: string
  /** 0 bulk, 1 containers. */
  shipType?: number
  shipLoad: string
}

export const bindShip = POST('/order/innerShipInfo/bind', body<ShipForm>())
export const pageBindShip = GET('/order/innerShipInfo/page', query<Paged>(), answer<Page<BoundShip>>())
export const listBindShip = GET('/order/innerShipInfo/list', query(), answer<BoundShip[]>())
export const deleteShip = DELETE('/order/innerShipInfo', body<Id[]>())
