/*
 * Describes the vehicle and fleet whitelists as data, each with its search field, its labels and
 * its own calls to add and edit.
 */
import { addCompWhiteList, addVehicleWhiteList, editCompWhiteList, editVehicleWhiteList } from '@/orlet/api/portService'

/**
 * The const assertion keeps cate and search as exact literals in the type instead of plain
 * strings.
 */
export const whiteLists = [
  { cate: 'vehicle', name: '车辆白名单', search: 'vehicle', searchName: '车牌', filterName: '车牌号', add: addVehicleWhiteList, edit: editVehicleWhiteList },
  { cate: 'fleet', name: '车队白名单', search: 'accountName', searchName: '车队名称', filterName: '车队名称', add: addCompWhiteList, edit: editCompWhiteList },
] as const

export const appointmentTypes = [
  { value: 'C', label: '集装箱' },
  { value: 'S', label: '散货' },
]
