import type { Id, Page } from './endpoint'
import { anyRecord } from './answers'
import { answer, body, DELETE, GET, POST, PUT, query } from './endpoint'

export interface ShipDeclarationRow {
  id: Id
  shipName: string
  shipType: number
  workType: string | number
  cargoName: string
  createTime: string
  status: string | number
  wtno: string
  shipLoad: string
}

const getDeclaration = GET('/order/innerShipApply/{id}', anyRecord)

export const page = GET('/order/innerShipApply/page', query(), answer<Page<ShipDeclarationRow>>())
export const getById = ({ id }: { id: Id }) => getDeclaration(id)
export const save = POST('/order/innerShipApply/apply', body())
export const updateById = PUT('/order/innerShipApply', body())
export const removeById = DELETE('/order/innerShipApply', body<Id[]>())
