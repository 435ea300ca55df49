/*
 * Holds the code lists of port orders and turns orders and their goods into labelled rows for a
 * detail block. Amounts in these rows pass through `feeText`, so a missing one reads "--" while 0
 * is still written as money. The lookups differ in what they give for an unknown code: an empty
 * label, an empty text or undefined.
 */
import type { GoodsLine, PortOrder } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'
import type { Amount } from '@/orlet/helper/money'
import { yuanText } from '@/orlet/helper/money'

export const portOrderStatuses = [
  { value: '0', label: '待支付', tone: '' },
  { value: '1', label: '支付成功', tone: 'good' },
  { value: '2', label: '待作业', tone: '' },
  { value: '3', label: '已作业', tone: '' },
  { value: '4', label: '交易成功', tone: 'good' },
  { value: '-1', label: '退款中', tone: 'bad' },
  { value: '-2', label: '交易关闭', tone: 'bad' },
]
/**
 * Codes are compared as strings without conversion, so the number 0 finds nothing and gets the
 * empty label and tone, as an absent code does.
 */
export const portOrderStatus = (code?: string) => portOrderStatuses.find(({ value }) => value === code) ?? { label: '', tone: '' }

/** The order carries the name, the payment wants the code. */
export const portOrderCategories = [
  { value: 'AP', label: '集装箱预约' },
  { value: 'GTK_1', label: '港通卡买卡' },
  { value: 'GTK_2', label: '港通卡换卡' },
  { value: 'GTK_3', label: '港通卡续卡' },
  { value: 'GTK_5', label: '港通卡补卡' },
]

/**
 * The first word found in the name wins, so the order counts once a name holds two of them.
 * "集装箱预约" gives "info"; "港通卡续卡" holds none of the words and gives undefined.
 */
const categoryTones = { 买卡: 'good', 集装箱: 'info', 换卡: 'wait', 补卡: 'extra' }
export const categoryTone = (name = '') => Object.entries(categoryTones).find(([word]) => name.includes(word))?.[1]

/** Of the orders whose invoices are looked after. */
export const invoicingOrderTypes = [
  { value: 'AP', label: '集装箱预约' },
  { value: 'BC', label: '港通卡买卡' },
  { value: 'TC', label: '港通卡换卡' },
  { value: 'CC', label: '港通卡续卡' },
  { value: 'RC', label: '港通卡补卡' },
]
/** The label of a code; "--" without one. */
export function orderTypeLabel(types: typeof invoicingOrderTypes, code?: string) {
  // Only undefined reads "--"; null or a code that the list lacks gives an empty text.
  return code === undefined ? '--' : types.find(({ value }) => value === code)?.label ?? ''
}

/** The port counts in yuan; an amount that nobody knows yet has none. */
export const feeText = (yuan?: Amount) => yuan === undefined || yuan === null ? '--' : yuanText(yuan)

/** The amounts and times that an order's details tell wherever it is shown. */
export function amountRows(order: PortOrder): DetailRow[] {
  // While the status is "0" nothing has been paid, so `payPrice` is withheld and reads "--" even
  // if the order carries a number there.
  return [
    { label: '订单金额', value: feeText(order.orderPrice) },
    { label: '支付金额', value: feeText(order.orderStatus === '0' ? undefined : order.payPrice) },
    { label: '优惠金额', value: feeText(order.discountPrice) },
    { label: '退款金额', value: feeText(order.refundPrice) },
    { label: '完成时间', value: order.endTime },
    { label: '支付时间', value: order.payTime },
  ]
}
export const payTypeName = (code?: string) => code === 'WX' ? '微信' : undefined
/**
 * Everything but "MALL-APP" counts as the mini program, an absent code included, whereas
 * `payTypeName` gives undefined for what it does not know.
 */
export const payFromName = (code?: string) => code === 'MALL-APP' ? '手机' : '微信小程序'

export const refundStates: Record<string, string> = { 0: '未发起', 1: '有申请' }

export function goodsRows(line: GoodsLine): DetailRow[] {
  return [
    { label: '商品名称', value: line.goodsDesc },
    { label: '商品数量', value: line.quantity },
    { label: '商品总价', value: feeText(line.totalPrice) },
    { label: '备注', value: line.remark },
  ]
}
