/*
 * Turns a bulk appointment into labelled rows for detail lists, one function for each section. The
 * functions don't depend on one another and leave the appointment unchanged. Hints such as copy,
 * call and unit travel with a row for whatever displays it.
 */
import type { BulkAppointment } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'
import { confirmationRows } from '@/components/portService/confirmation'
import { direction } from '@/components/portService/direction'

/**
 * The handler goes to the place row alone, and is undefined there when the caller gives none.
 */
export function appointmentRows({ appointNo, createTime, entrustNo, zyplaceName, jsflag }: BulkAppointment, locate?: () => unknown): DetailRow[] {
  return [
    { label: '预约号', value: appointNo },
    { label: '预约时间', value: createTime },
    { label: '委托号', value: entrustNo },
    { label: '作业地点', value: zyplaceName, locate },
    { label: '集疏港', value: direction(jsflag) },
  ]
}

/**
 * An empty jsflag is passed on as it is and never reaches direction.
 */
export function baseRows(one: BulkAppointment): DetailRow[] {
  return [
    { label: '预约号', value: one.appointNo, copy: true },
    { label: '委托号', value: one.entrustNo, copy: true },
    { label: '作业地点', value: one.zyplaceName },
    { label: '集疏港', value: one.jsflag && direction(one.jsflag) },
    { label: '预约确认方', value: one.confirmCompName },
    ...confirmationRows(one),
    { label: '联系人', value: one.contacts },
    { label: '联系方式', value: one.contactPhone, call: true },
    { label: '预约人', value: one.createUserName },
    { label: '预约时间', value: one.createTime },
  ]
}

/**
 * A weight or count of 0 becomes an empty text, so the row has no value instead of reading 0 吨.
 */
export function cargoRows({ cargoName, bulkWeight, bulkAmount, remark }: BulkAppointment): DetailRow[] {
  return [
    { label: '货名', value: cargoName },
    { label: '预装重量', value: bulkWeight || '', unit: '吨' },
    { label: '件数', value: bulkAmount || '', unit: '件' },
    { label: '备注', value: remark },
  ]
}

/**
 * The attribute arrives as finished text, since no dictionary is at hand here.
 */
export function truckRows(one: BulkAppointment, attribute: string): DetailRow[] {
  return [
    { label: '司机姓名', value: one.contacts },
    { label: '司机电话', value: one.contactPhone, call: true },
    { label: '车型载重', value: attribute },
    { label: '轴数', value: one.axleNum || '', unit: '轴' },
    { label: '总限重', value: one.vehicleLoadWeight || '', unit: '吨' },
    { label: '驾驶员从业资格证', value: one.driverCertNo },
  ]
}
