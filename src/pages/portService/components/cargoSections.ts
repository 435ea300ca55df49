/*
 * Builds the rows for a cargo appointment: its base data, its passages in and out, and one vehicle
 * with its freight details. Codes become words on the way, cargo types through cargoKind and the
 * vehicle attribute through labelOf. Other values are mostly handed on untouched, so a missing one
 * reaches the display as undefined.
 */
import type { CargoAppointmentDetail, CargoVehicle } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'
import type { DictItem } from '@/orlet/store/dict'
import { cargoKind } from '@/components/portService/cargo'
import { confirmationRows } from '@/components/portService/confirmation'
import { labelOf } from '@/orlet/hooks/getDictData'

/**
 * A missing weight is given as 0 KG, while a missing count stays undefined. A weight of 0 is kept,
 * because ?? replaces only null and undefined.
 */
export function baseRows(one: CargoAppointmentDetail): DetailRow[] {
  return [
    { label: '预约号', value: one.appointNo, copy: true },
    { label: '作业地点', value: one.zyplaceName },
    { label: '预约确认方', value: one.confirmCompName },
    ...confirmationRows(one),
    { label: '联系人', value: one.contacts },
    { label: '联系方式', value: one.contactPhone, call: true },
    { label: '预装重量', value: one.bulkWeight ?? 0, unit: 'KG' },
    { label: '件数', value: one.bulkAmount, unit: '件' },
    { label: '预约人', value: one.createUserName },
    { label: '预约时间', value: one.createTime },
  ]
}

/**
 * Only the number 1 reads as empty; every other value, a missing one included, reads as loaded. A
 * cargo type that cargoKind doesn't find leaves both the label and the tone undefined.
 */
export function gateRows({ inType, inCargoType, inCargo, outType, outCargoType, outCargo }: CargoAppointmentDetail): DetailRow[] {
  return [
    { label: '进门类型', value: inType === 1 ? '空进' : '重进' },
    { label: '进门货物类型', value: cargoKind(inCargoType)?.label, tone: cargoKind(inCargoType)?.tone },
    { label: '进门货名', value: inCargo },
    { label: '出门类型', value: outType === 1 ? '空出' : '重出' },
    { label: '出门货物类型', value: cargoKind(outCargoType)?.label, tone: cargoKind(outCargoType)?.tone },
    { label: '出门货名', value: outCargo },
  ]
}

/**
 * The freight details are split off from the rest of the vehicle, so two sources feed one list.
 * The attributes are the dictionary in which the code of the vehicle attribute is looked up.
 */
export function vehicleRows({ vehicleFreightVO, ...vehicle }: CargoVehicle, attributes: DictItem[]): DetailRow[] {
  // A vehicle without freight details keeps all its rows, with undefined values, instead of
  // failing on the first read.
  const freight = vehicleFreightVO ?? {}
  return [
    { label: '车辆类型', value: vehicle.vehicleCategoryName },
    { label: '联系人', value: vehicle.contacts },
    { label: '联系方式', value: vehicle.contactPhone, call: true },
    { label: '保险公司', value: vehicle.insurer },
    { label: '保单号', value: vehicle.insureNo },
    { label: '保险开始日期', value: vehicle.insureBegin },
    { label: '保险截止日期', value: vehicle.insureEnd },
    { label: '货运险', value: freight.cargoInsurance, unit: '万元' },
    { label: '车型类别', value: freight.vehicleTypeName },
    { label: '车辆长度', value: freight.vehicleLength, unit: '米' },
    { label: '额定载重', value: freight.vehicleLoadWeight, unit: '吨' },
    { label: '车轴数', value: freight.axleNum },
    { label: '挂车栏高', value: freight.trailerRailHigh },
    { label: '车型轴数', value: labelOf(attributes, freight.vehicleAttribute) },
    { label: '驾驶员从业资格证号', value: freight.driverCertNo },
    { label: '车头道路运输证号', value: freight.transportPermitNo },
    { label: '挂车道路运输证号', value: freight.trailerTransportPermitNo },
    { label: '备注', value: vehicle.remark },
  ]
}

/**
 * Captions for the pictures by their keys. Iterating the object gives them in the order written
 * here.
 */
export const vehiclePapers = {
  imgTrailer: '挂车图片',
  imgDrivingPermit: '行驶证照片',
  imgInsurePolicy: '保单照片',
  imgTransportPermit: '道路运输证',
  imgRelyProtocol: '挂靠协议',
  imgVehicleHead: '车头照片',
  imgVehicleTail: '车尾照片',
  imgHazmatDriverCert: '驾驶员资格证',
  imgHazmatEscortCert: '押运员资格证',
}
