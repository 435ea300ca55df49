import type { Id } from '@/orlet/api/endpoint'
import type { DispatchDriver, DispatchVehicle, NewRoadWaybill } from '@/orlet/api/workOrder'

/** What the last step of a dispatch asks for. */
export interface DispatchValues {
  /** Boxes; only of container cargo. */
  ctnNum: string
  /** Tonnes. */
  totalWeight: string
  remark: string
}

/** One waybill is one driver's, with one vehicle, or with one that he chooses himself unless `needsVehicle`. */
export function selectionProblem(drivers: unknown[], vehicles: unknown[], needsVehicle = false) {
  if (drivers.length > 1)
    return '仅能选择一名司机'
  if (vehicles.length > 1)
    return '仅能选择一辆车'
  if (!drivers.length)
    return '请选择一名司机'
  return needsVehicle && !vehicles.length ? '请选择一辆车' : undefined
}

export function newRoadWaybill(workOrderId: Id, { ctnNum, totalWeight, remark }: DispatchValues, { driverUserId, driver, tel, idNumber }: DispatchDriver, vehicle?: DispatchVehicle): NewRoadWaybill {
  return {
    workOrderId,
    ctnNum: ctnNum ? Number(ctnNum) : undefined,
    totalWeight: totalWeight || undefined,
    remark: remark || undefined,
    waybillLand: { truckno: vehicle?.vehicle, driverUserId, driver, tel, idNumber },
  }
}
