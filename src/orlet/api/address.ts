/*
 * Describes the address book and the tree of areas, and binds each to its gateway call; the types
 * state what a call sends and returns.
 */
import type { Id } from './endpoint'
import { answer, body, DELETE, GET, listOf, POST, PUT, query } from './endpoint'

export interface ContactAddress {
  id: string
  name: string
  phone: string
  countryCode: string
  countryName: string
  /** Six digits: two each for province, city and district. */
  areaCode: string
  /** The levels, joined by "-". */
  areaName: string
  address: string
  lng?: string
  lat?: string
  coordinate?: string
  type?: string
  createTime?: string
  fullAddress?: string
  is_default?: boolean
}

export interface Area {
  areaName: string
  areaCode: string
  /**
   * The next level down, in the same shape, so a walk through the tree can recurse; it may be
   * missing.
   */
  list?: Area[]
}

/**
 * The top of the tree: areaList returns countries, each with its areas below.
 */
export interface Country extends Area {
  id: string
  countryCode: string
}

export const getAddress = GET('/order/contactAddressLibrary/list', listOf<ContactAddress>())
export const getAddressInfo = GET('/order/contactAddressLibrary/getById/{id}', answer<ContactAddress>())
export const addAddress = POST('/order/contactAddressLibrary', body<Partial<ContactAddress>>())
export const editAddress = PUT('/order/contactAddressLibrary/change/{id}', body<Partial<ContactAddress>>())
/**
 * Takes a list of ids, so a single address is sent as a list of one.
 */
export const delAddress = DELETE('/order/contactAddressLibrary', body<Id[]>())
export const areaList = GET('/sku/sysArea/list', query(), listOf<Country>())
