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
  electricityTime: string
}

export interface ShipDeclaration extends ShipDeclarationForm {
  id: Id
  shipName: string
  createTime?: string
  status?: string | number
  orderNo: string
}

const getDeclaration = GET('/order/innerShipApply/{id}', answer<ShipDeclaration>())
const putDeclaration = PUT('/order/innerShipApply', body<ShipDeclaration>())

/** These two also say 200 for a success. */
function settled<T>(reply: ApiReply<T>): ApiReply<T> {
  return reply.code === 200 ? { ...reply, code: 0 } : reply
}

export const page = GET('/order/innerShipApply/page', query<Paged<{ cargoName?: string, wtno?: string, workType?: string }>>(), answer<Page<ShipDeclarationRow>>())
export const getById = async ({ id }: { id: Id }) => settled(await getDeclaration(id))
export const save = POST('/order/innerShipApply/apply', body<ShipDeclarationForm>())
export const updateById = async (declaration: ShipDeclaration) => settled(await putDeclaration(declaration))
export const removeById = DELETE('/order/innerShipApply', body<Id[]>())
