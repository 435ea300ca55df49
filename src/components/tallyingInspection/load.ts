/*
 * Lays out a truck's load as rows of label and value in a fixed order. Amounts, moments and
 * confirmations each pass through a small formatter, so that gaps look alike in all rows of a
 * kind.
 */
import type { TruckLoad } from '@/orlet/api/tallyConfirm'
import { withoutNull } from './truck'

/**
 * 12.5 gives "12.5吨"; a missing value gives "--吨", and so does zero.
 */
const withUnit = (value: number | undefined, unit: string) => `${value || '--'}${unit}`
/**
 * "2026-07-01T08:10:00" becomes "2026-07-01 08:10:00"; a missing time stays undefined.
 */
const moment = (time?: string) => time?.replace('T', ' ')
/**
 * Any text but an empty one counts as confirmed. The result is spread into its row, which gets
 * value and tone together.
 */
const confirmed = (state: unknown) => state ? { value: '已确认', tone: 'good' } : { value: '未确认', tone: 'wait' }

export function loadRows(load: TruckLoad) {
  return [
    { label: '委托号', value: load.consignNo },
    { label: '船名航次', value: withoutNull(load.ship) },
    { label: '货主', value: load.client },
    { label: '货名', value: load.cargo },
    { label: '提单号', value: load.billNumber },
    { label: '集疏港', value: load.consignTypeDisplay },
    { label: '预载吨', value: withUnit(load.allocWeight, '吨') },
    { label: '票号', value: load.ticket },
    { label: '完成车数', value: withUnit(load.finishTruckCount, '辆') },
    { label: '计划吨', value: withUnit(load.planWeight, '吨') },
    { label: '完成吨', value: withUnit(load.finishWeight, '吨') },
    { label: '剩余吨', value: withUnit(load.remainWeight, '吨') },
    { label: '预控剩余吨', value: withUnit(load.guessRemainWeight, '吨') },
    { label: '净吨', value: withUnit(load.weight, '吨') },
    { label: '过空时间', value: moment(load.record1) },
    { label: '过空吨数', value: withUnit(load.weight1, '吨') },
    { label: '过重时间', value: moment(load.record2) },
    { label: '过重吨数', value: withUnit(load.weight2, '吨') },
    { label: '发货确认', ...confirmed(load.confirm) },
    { label: '收货确认', ...confirmed(load.confirm2) },
  ]
}
