/*
 * Keeps an account's drivers at the gateway: lists them page by page, looks a person up by name
 * and phone, and adds, changes or removes entries. Adding and removing take a list in the body,
 * even for a single driver.
 */
import type { Id } from './endpoint'
import { answer, body, DELETE, GET, pageOf, POST, PUT, query } from './endpoint'

export interface Driver {
  id: Id
  driver: string
  tel: string
  driverUserId: Id
  idNumber: string
  createTime: string
}

export interface DriverForm {
  driverUserId: Id
  driver: string
  tel: string
  idNumber: string
  nativePlace: string
  authDrivingModel: string
  personType: number
}

/** The qualification service's own result travels inside the envelope. */
export interface QualifiedDriver {
  code?: number
  msg?: string
  data?: { userId: Id, certNo: string }
}

export const fetchList = GET('/industry/driverManagement/getDriversByAccountId', query(), pageOf<Driver>())
/**
 * The envelope and the inner result succeed separately: after `isOk`, the inner `code` and `data`
 * still need a check, as both are optional.
 */
export const getDriver = GET('/admin/sysQualifyApply/getQualifyInfoByNameAndPhone', query<{ name: string, phone: string, type: 'TRUCKER' }>(), answer<QualifiedDriver>())
export const addObj = POST('/industry/driverManagement', body<DriverForm[]>())
export const delObjs = DELETE('/industry/driverManagement', body<Id[]>())
export const getObj = GET('/industry/driverManagement/{id}', answer<Driver>())
export const putObj = PUT('/industry/driverManagement', body())

export default { getDriversByAccountId: fetchList }
