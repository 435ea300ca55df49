import type { Id } from '../endpoint'
import { anyList } from '../answers'
import { answer, GET, listOf, query } from '../endpoint'

export { getVehiclePage } from '../vehicle'
export * from './bulk'
export * from './cargo'
export * from './container'
export * from './entrust'
export * from './order'
export * from './pallet'
export * from './pass'

export interface PortDriver {
  id: Id
  driver: string
  tel: string
  driverUserId?: Id
  driverAccountId?: Id
}

/** A document to be filled in; `templateUrl` is a stored path. */
export const getHarborTemplate = GET('/harbor/templateManage/{id}', answer<{ templateUrl: string, templateName?: string }>())
export const getVehicleList = GET('/industry/vehicleInfo/list', query(), anyList)
/** Drivers are the persons of type "1". */
export const getDriverList = GET('/industry/driverManagement/getDriversList', query<{ personType: string }>(), listOf<PortDriver>())
