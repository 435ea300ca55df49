import type { Vehicle } from '@/orlet/api/vehicle'

/** What a vehicle's card tells under its plate. */
export function vehicleLines(vehicle: Vehicle) {
  return [
    { label: '车辆类型', value: vehicle.vehicleCategoryName },
    { label: '联系人', value: vehicle.contacts },
    { label: '联系电话', value: vehicle.contactPhone },
    { label: '添加时间', value: vehicle.createTime },
  ]
}
