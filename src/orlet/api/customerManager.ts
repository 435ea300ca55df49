/*
 * Keeps the customer records of an account: paging, reading, adding, changing and deleting under
 * one path, with a few lookups of related accounts. Each record names both a buyer and a seller,
 * and `partnerRelationship` tells which of the two is the customer.
 */
import type { Id, Paged } from './endpoint'
import { answer, body, DELETE, GET, pageOf, POST, PUT, query } from './endpoint'

/**
 * Each side appears twice, as the account itself and as its parent account; the two ids are
 * separate fields and mustn't be swapped.
 */
export interface CustomerRecord {
  id: string
  /** "PROVIDER": the customer buys from the active account; "SUPPLIER": it sells to it. */
  partnerRelationship: 'PROVIDER' | 'SUPPLIER'
  buyerAccountId: Id
  buyerAccountName: string
  sellerAccountId: Id
  sellerAccountName: string
  buyerParentAccountId: Id
  buyerParentAccountName: string
  sellerParentAccountId: Id
  sellerParentAccountName: string
  license: string
  customerAccountName: string
  remark: string
  /** 0 by hand, else by the system. */
  createType: number
  createUserName: string
  createTime: string
}

export const fetchList = GET('/settlement/customerManage/page', query<Paged<{ customerAccountName?: string }>>(), pageOf<CustomerRecord>())
export const getObj = GET('/settlement/customerManage/{id}', answer<CustomerRecord>())
/**
 * With `Partial` the compiler accepts a record that lacks fields, so the form has to see to
 * completeness.
 */
export const addObj = POST('/settlement/customerManage', body<Partial<CustomerRecord>>())
export const putObj = PUT('/settlement/customerManage', body<Partial<CustomerRecord>>())
/**
 * The ids travel as an array in the body, even when there is only one.
 */
export const delObjs = DELETE('/settlement/customerManage', body<Id[]>())
export const getBuyerList = GET('/settlement/customerManage/getBuyerListByAccountId', query())
export const getCustomerManageByAccountId = GET('/settlement/customerManage/getCustomerManageByAccountId', query())
/**
 * The arguments follow the order of these names: first the account id, then the type.
 */
export const getCustomerManageList = GET('/settlement/customerManage/list', query('accountId', 'type'))
export const getParentAccount = GET('/settlement/customerManage/getParentAccount/{id}')
