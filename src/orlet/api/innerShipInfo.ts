import type { Id, Page, Paged } from './endpoint'
import { answer, body, DELETE, GET, POST, query } from './endpoint'
import { settled } from './innerShipApply'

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

export const bindShip = settled(POST('/order/innerShipInfo/bind', body<ShipForm>()))
export const pageBindShip = settled(GET('/order/innerShipInfo/page', query<Paged>(), answer<Page<BoundShip>>()))
export const listBindShip = settled(GET('/order/innerShipInfo/list', query(), answer<BoundShip[]>()))
export const deleteShip = settled(DELETE('/order/innerShipInfo', body<Id[]>()))
