/*
 * Submits cargo declarations for bound ships, and lists, opens, changes and removes them. Each
 * call carries the `says200` flag, which travels with the request as a setting and not as part of
 * its query or body.
 */
import type { Id, Paged } from './endpoint'
import { answer, body, DELETE, GET, pageOf, POST, PUT, query } from './endpoint'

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

/**
 * `whereabouts` and `wherefrom` are both required by the type, whichever `workType` is chosen, so
 * the one that does not apply still needs a text.
 */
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

export const getById = GET('/order/innerShipApply/{id}', answer<ShipDeclaration>(), { says200: true })
export const page = GET('/order/innerShipApply/page', query<Paged<{ cargoName?: string, wtno?: string, workType?: string }>>(), pageOf<ShipDeclarationRow>(), { says200: true })
export const save = POST('/order/innerShipApply/apply', body<ShipDeclarationForm>(), { says200: true })
/**
 * Expects the full declaration with its `id` in the body; the path names no record.
 */
export const updateById = PUT('/order/innerShipApply', body<ShipDeclaration>(), { says200: true })
/**
 * Takes a list even for one declaration: `removeById(['5'])` sends `["5"]`.
 */
export const removeById = DELETE('/order/innerShipApply', body<Id[]>(), { says200: true })
