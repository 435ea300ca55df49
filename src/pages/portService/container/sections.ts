/*
 * Turns a container appointment, its boxes, gate records, orders and refunds into labelled rows
 * for detail lists. Codes become words through wordOf, labelOf or the state tables, and amounts go
 * through feeText. A row that applies only in some cases is still returned, with a shown
 * condition, so each function gives a list of fixed length. Order and refund lists share
 * refundStateRow, so a change to a state's word reaches both.
 */
import type { AppointedBox, AppointmentOrder, AppointmentRefund, ContainerAppointmentDetail, GatePassage, GateRecord } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'
import type { DictItem } from '@/orlet/store/dict'
import { discountNames } from '@/components/portService/container/booking'
import { operationTypes } from '@/components/portService/container/operations'
import { feeText, portOrderStatus } from '@/components/portService/orders'
import { labelOf } from '@/orlet/hooks/getDictData'

/** The words for codes that come as numbers and as texts. */
const wordOf = (names: Record<string, string>, code: unknown) => names[String(code)]
/**
 * A code other than 1 and 0, or a missing one, finds no word and leaves the value undefined.
 */
const yesOrNo = { 1: '是', 0: '否' }

/**
 * The country matters only for discount type 2, compared as text because the code may be a number.
 * A missing amount is worded as a fee of 0.
 */
export function baseRows(one: ContainerAppointmentDetail, places: DictItem[], countries: DictItem[]): DetailRow[] {
  return [
    { label: '预约号', value: one.appointNo, copy: true },
    { label: '作业地点', value: labelOf(places, one.zyplace) },
    { label: '高速优惠', value: wordOf(discountNames, one.glyhType) },
    { label: '运抵/始发国', value: labelOf(countries, one.glyhCountry), shown: String(one.glyhType) === '2' },
    { label: '预约费用', value: feeText(one.amount ?? 0) },
    { label: '联系人', value: one.contacts },
    { label: '联系方式', value: one.contactPhone, call: true },
    { label: '预约人', value: one.createUserName },
    { label: '预约时间', value: one.createTime },
  ]
}

/**
 * Two places are at work here: the zyplace passed in decides whether the rows for own boxes and
 * food boxes apply, while the box's own zyplace decides the two marks that just say 是.
 */
export function boxRows(box: AppointedBox, zyplace: string): DetailRow[] {
  return [
    { label: '作业类型', value: labelOf(operationTypes, box.zyType) },
    { label: '委托号', value: box.entrustNo },
    { label: '提单号', value: box.billno },
    { label: '箱号', value: box.ctnNo },
    { label: '箱型', value: box.ctnType },
    { label: '箱皮重', value: box.ctnWeight, unit: 'KG' },
    { label: '内外贸', value: wordOf({ 1: '外贸', 2: '内贸' }, box.ctnTrade) },
    { label: '自带箱', value: wordOf(yesOrNo, box.ctnOwn), shown: ['PSA', 'XDF'].includes(zyplace) },
    { label: '食品箱', value: wordOf(yesOrNo, box.markFoodBox), shown: ['C_DONGH', 'C_YYYQ'].includes(zyplace) },
    { label: '鑫三利箱', value: '是', shown: box.zyplace === 'XSL' },
    { label: '远港箱', value: '是', shown: box.zyplace === 'C_YYYQ' },
    { label: '费用', value: feeText(box.amount ?? 0) },
    { label: '回执信息', value: box.receipt },
  ]
}

export function gateRows(record: GateRecord, timeLabel: string): DetailRow[] {
  return [
    { label: '提单号', value: record.billNo },
    { label: '委托号', value: record.contractNo },
    { label: '箱号', value: record.cntr },
    { label: '铅封号', value: record.sealNo },
    { label: '箱型', value: `${record.cntrSizCod ?? ''}${record.cntrTypCod ?? ''}` },
    { label: '空重标志', value: record.efid === 'E' ? '空箱' : '重箱' },
    { label: '进出口标志', value: record.ieid === 'I' ? '进口' : '出口' },
    { label: timeLabel, value: record.inOutCyTim },
  ]
}

/**
 * Only discounts 1 and 2 are given words here; another code leaves the value undefined.
 */
export function passageRows(passage: GatePassage, timeLabel: string): DetailRow[] {
  const { 1: port, 2: rail } = discountNames
  // The address doubles as the condition, so a picture without one is not shown.
  const picture = (label: string, value?: string) => ({ label, value, image: true, shown: value })
  return [
    { label: '优惠类型', value: wordOf({ 1: port, 2: rail }, passage.glyhType) },
    { label: timeLabel, value: passage.gateTime },
    { label: '闸道名称', value: passage.gateName },
    { label: '箱号1', value: passage.container1 },
    { label: '箱号1箱型尺寸', value: passage.container1Size },
    { label: '箱号2', value: passage.container2 },
    { label: '箱号2箱型尺寸', value: passage.container2Size },
    picture('车图片', passage.truckPic),
    picture('集装箱1图片', passage.container1Pic),
    picture('集装箱2图片', passage.container2Pic),
    picture('挂车图片', passage.tailTruckPic),
  ]
}

/**
 * Codes 2 and 3 are always toned as info; the others keep the tone that portOrderStatus gives
 * them.
 */
function orderStateRow(code: string): DetailRow {
  const { label: value, tone } = portOrderStatus(code)
  return { label: '订单状态', value, tone: ['2', '3'].includes(code) ? 'info' : tone }
}

/**
 * The word comes first, then the tone; a state without a tone, such as 0, leaves it undefined.
 */
const refundStates: Record<string, [word: string, tone?: string]> = { '0': ['未发起'], '-2': ['退款失败', 'bad'], '-1': ['已拒绝', 'bad'], '1': ['已申请', 'info'], '2': ['已审核', 'info'], '3': ['已完成退款', 'good'] }

function refundStateRow(code: unknown): DetailRow {
  // The empty list lets an unknown code give neither word nor tone, where destructuring undefined
  // would throw.
  const [value, tone] = refundStates[String(code)] ?? []
  return { label: '退款状态', value, tone }
}

export function orderRows(order: AppointmentOrder): DetailRow[] {
  return [
    { label: '订单编号', value: order.orderNo, copy: true },
    { label: '订单金额', value: feeText(order.payPrice) },
    orderStateRow(order.orderStatus),
    { label: '退款金额', value: feeText(order.refundPrice) },
    refundStateRow(order.refundStatus),
    { label: '下单人', value: order.createUserName },
    { label: '订单来源', value: order.orderFrom },
    { label: '下单时间', value: order.createTime },
    { label: '支付时间', value: order.payTime },
    { label: '完成时间', value: order.endTime },
  ]
}

/**
 * Uses the same state words as the order, but without colour.
 */
export function refundRows(refund: AppointmentRefund): DetailRow[] {
  return [
    { label: '退款单号', value: refund.refundRecordId },
    { label: '退款金额', value: feeText(refund.refundPrice) },
    { label: '业务状态', value: wordOf({ 0: '未作业', 1: '已作业' }, refund.businessStatus) },
    { ...refundStateRow(refund.refundStatus), tone: undefined },
    { label: '申请人', value: refund.applyUserName },
    { label: '申请时间', value: refund.applyTime },
    { label: '审核时间', value: refund.auditTime },
    { label: '审核备注', value: refund.auditRemark },
    { label: '完成时间', value: refund.refundTime },
  ]
}
