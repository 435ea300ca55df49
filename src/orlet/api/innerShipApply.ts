import type { Id, Page, Paged } from './endpoint'
import type { ApiReply } from './request'
import { answer, body, DELETE, GET, POST, PUT, query } from './endpoint'

export interface ShipDeclarationRow {
  id: Id
  shipName: string
  shipType?: number
  workType: string | number
  cargoName: string
  createTime?: string
  status?: string | number
  wtno: string
  shipLoad: string
}

export interface ShipDeclarationForm {
  /** The bound ship. */
  innerShipId: Id
  cargoName: string
  /** 0 onto the ship, 1 from it. */
  workType: 0 | 1
  /** Tonnes. */
  weight: string
  /** Of what is loaded. */
  whereabouts: string
  /** Of what is unloaded. */
  wherefrom: string
  name: string
  phone: string
  agentCompCode: string
  agentCompName: string
  remark: string
  files: { fileName: string, fileUrl: string }[]
  isUseElectricity: 0 | 1
  /** Only with shore power. */
  electricityTime?: string
}

export interface ShipDeclaration extends ShipDeclarationForm {
  id: Id
  shipName: string
  createTime?: string
  status?: string | number
  orderNo: string
}

/** What the gateway says of ships and their declarations may also be 200 for a success. */
export function settled<Args extends unknown[], T>(call: (...args: Args) => Promise<ApiReply<T>>) {
  return async (...args: Args): Promise<ApiReply<T>> => {
    const reply = await call(...args)
    return reply?.code === 200 ? { ...reply, code: 0 } : reply
  }
}

const getDeclaration = settled(GET('/order/innerShipApply/{id}', answer<ShipDeclaration>()))

export const page = settled(GET('/order/innerShipApply/page', query<Paged<{ cargoName?: string, wtno?: string, workType?: string }>>(), answer<Page<ShipDeclarationRow>>()))
export const getById = ({ id }: { id: Id }) => getDeclaration(id)
export const save = settled(POST('/order/innerShipApply/apply', body<ShipDeclarationForm>()))
export const updateById = settled(PUT('/order/innerShipApply', body<ShipDeclaration>()))
export const removeById = settled(DELETE('/order/innerShipApply', body<Id[]>()))
