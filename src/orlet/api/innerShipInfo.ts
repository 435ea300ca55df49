/*
 * Binds ships, lists the bound ones and removes them by a list of ids. Each call carries the
 * `says200` flag.
 */
import type { Id, Paged } from './endpoint'
import { body, DELETE, GET, listOf, pageOf, POST, query } from './endpoint'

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

export const bindShip = POST('/order/innerShipInfo/bind', body<ShipForm>(), { says200: true })
export const pageBindShip = GET('/order/innerShipInfo/page', query<Paged>(), pageOf<BoundShip>(), { says200: true })
/**
 * Here `data` is the array itself, while `pageBindShip` puts the same kind of rows under
 * `records`.
 */
export const listBindShip = GET('/order/innerShipInfo/list', query(), listOf<BoundShip>(), { says200: true })
export const deleteShip = DELETE('/order/innerShipInfo', body<Id[]>(), { says200: true })
