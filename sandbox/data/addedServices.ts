import type { ServicePackage, ServiceRight, ServiceUse } from '../../src/orlet/api/ivas'
import { dayFromNow, idOf } from '../core'
import { users } from './users'
import { addRecharge, move, payRecharge, walletOf } from './wallet'

/** Value-added services: what is sold, and what accounts have bought, may use and have used. Money is in fen. */

export const serviceTypes = ['箱货跟踪', '船期服务', '安全管理', '数据报表'].map((serviceName, at) => ({ id: String(61 + at), serviceName, serviceCode: `ZZ0${at + 1}` }))
export const paymentTypes = [{ paymentTypeName: '预存扣款', paymentTypeCode: 'PREPAID' }, { paymentTypeName: '先用后付', paymentTypeCode: 'LATER' }]
export const billTypes = [{ makeOutBillTypeName: '按次扣减', makeOutBillTypeCode: 'TIMES' }, { makeOutBillTypeName: '按期扣减', makeOutBillTypeCode: 'PERIOD' }]

type Offer = [price: number, number: number, unit: string, period: number, periodUnit: string, more?: { paysLater?: true, enabledLater?: true, contains?: string[] }]

function product(id: string, type: number, productName: string, salesVolume: number, productDes: string, ...offers: Offer[]) {
  const priceSetList = offers.map(([feePrice, number, unitName, period, periodUnit, { paysLater, enabledLater, contains } = {}], at): ServicePackage => ({
    id: `${id}${at + 1}`,
    feePrice,
    number,
    unitName,
    period,
    periodUnit,
    currencyCode: 'CNY',
    paymentTypeName: paymentTypes[paysLater ? 1 : 0]!.paymentTypeName,
    deductionMethod: unitName === '次' ? 'TIMES' : 'PERIOD',
    paymentMethodType: enabledLater ? 0 : 1,
    otherProductInfo: contains?.map(fee_name => ({ fee_name })),
  }))
  return {
    id,
    ivasTypeId: serviceTypes[type]!.id,
    serviceName: serviceTypes[type]!.serviceName,
    productName,
    salesVolume,
    productDes,
    currencyCode: 'CNY',
    minPrice: Math.min(...offers.map(([price]) => price)),
    attachmentUrl: `/admin/picture/${['yard', 'ship', 'truck', 'papers'][type]}-${Number(id) % 4}`,
    productDetail: `<h3>服务内容</h3><p>${productDes}</p><h3>使用说明</h3><ul><li>购买后在“我的权益”查看剩余数量。</li><li>有效期内用完为止，到期自动失效。</li></ul>`,
    createTime: dayFromNow(-Number(id)),
    priceSetList,
  }
}

export const products = [
  product('101', 0, '箱货跟踪服务', 1286, '到港、提箱、还箱的每一步都有提醒。', [1050, 10, '次', 12, 'M'], [9900, 100, '次', 12, 'M', { enabledLater: true }], [48_000, 500, '次', 2, 'Y', { paysLater: true, contains: ['箱货跟踪', '异常预警'] }]),
  product('102', 0, '冷藏箱温度监控', 342, '每 15 分钟记录一次箱内温度，超限立即通知。', [3600, 1, '箱', 30, 'D'], [32_000, 10, '箱', 30, 'D']),
  product('103', 0, '提箱时效提醒', 765, '免箱期、免堆期到期前三天提醒。', [2500, 1, '月', 1, 'M'], [25_000, 12, '月', 1, 'Y']),
  product('104', 1, '船期变更提醒', 918, '船舶延误、改港、跳港即时通知。', [2500, 1, '月', 1, 'M'], [36_000, 24, '月', 2, 'Y']),
  product('105', 1, '靠泊预测', 207, '根据潮汐与泊位计划预测靠泊时间。', [800, 5, '次', 6, 'M']),
  product('106', 1, '航线运价周报', 155, '每周一发送近洋航线运价走势。', [12_800, 52, '期', 1, 'Y']),
  product('107', 2, '电子围栏', 433, '车辆驶出作业区域时提醒调度。', [6000, 5, '辆', 12, 'M'], [50_000, 50, '辆', 12, 'M', { paysLater: true }]),
  product('108', 2, '疲劳驾驶预警', 281, '连续驾驶四小时自动提醒司机与车队。', [4500, 1, '辆', 12, 'M', { enabledLater: true }]),
  product('109', 2, '证照到期管理', 512, '车辆与司机证照到期前三十天提醒。', [1990, 10, '份', 12, 'M']),
  product('110', 3, '运单对账报表', 664, '按客户、线路汇总运单与运费，每月生成。', [9900, 1, '月', 1, 'M']),
  product('111', 3, '港口费用分析', 98, '各码头费用按费目对比，支持导出。', [15_000, 3, '月', 3, 'M']),
  product('112', 3, '碳排放报告', 37, '按运输方式计算每票货物的碳排放。', [700, 1, '票', 12, 'M']),
]

export const serviceOrders: ReturnType<typeof orderOf>[] = []
export const serviceRights: (ServiceRight & { days: number })[] = []
export const serviceUses: (ServiceUse & { createAccountId: string, productId: string })[] = []

const daysOf: Record<string, number> = { Y: 365, M: 30, D: 1 }

function orderOf(accountId: string, createUserName: string, packageId: string, goodsNum: number, remarks: string, createTime: string) {
  const product = products.find(({ priceSetList }) => priceSetList.some(({ id }) => id === packageId))!
  const chosen = product.priceSetList.find(({ id }) => id === packageId)!
  const paysLater = chosen.paymentTypeName === '先用后付'
  return {
    id: idOf('ZZ'),
    accountId,
    status: paysLater ? 0 : 2,
    orderPrice: chosen.feePrice * goodsNum,
    paymentTypeName: chosen.paymentTypeName,
    paymentTypeCode: paysLater ? 'LATER' : 'PREPAID',
    makeOutBillTypeName: billTypes.find(({ makeOutBillTypeCode }) => makeOutBillTypeCode === chosen.deductionMethod)!.makeOutBillTypeName,
    makeOutBillTypeCode: chosen.deductionMethod,
    buyerAccountName: users.flatMap(({ accounts }) => accounts).find(account => account.accountId === accountId)!.accountName || createUserName,
    sellerAccountName: '禾川智运',
    createUserName,
    createTime,
    goodsNum,
    setPrice: chosen.feePrice,
    remarks,
    productName: product.productName,
    unitName: chosen.unitName,
    product,
    chosen,
  }
}

/** The order with what it entitles to, and its price out of the account; why not, when it can't be. */
export function placeOrder(accountId: string, userName: string, packageId: string, goodsNum: number, { remarks = '', startTime = '', createTime = dayFromNow(0) } = {}) {
  const order = orderOf(accountId, userName, packageId, goodsNum, remarks, createTime)
  const { product, chosen } = order
  if (order.status === 2 && walletOf(accountId).balance < order.orderPrice)
    return '账户余额不足，请先充值'
  if (order.status === 2)
    move(accountId, '1', order.orderPrice, createTime)
  const right = {
    id: idOf(),
    ivasOrderId: order.id,
    status: 0,
    serviceName: product.serviceName,
    productName: product.productName,
    remainNumber: chosen.number * goodsNum,
    number: chosen.number * goodsNum,
    createUserName: userName,
    accountName: order.buyerAccountName,
    createTime,
    createAccountId: accountId,
    productId: product.id,
    days: chosen.period * daysOf[chosen.periodUnit]!,
  }
  if (chosen.paymentMethodType !== 0)
    enable(right, startTime || createTime)
  serviceOrders.unshift(order)
  serviceRights.unshift(right)
}

export function enable(right: typeof serviceRights[number], startTime = dayFromNow(0)) {
  const end = new Date(new Date(startTime).getTime() + right.days * 86_400_000)
  Object.assign(right, { status: 1, startTime, endTime: `${end.toLocaleDateString('sv-SE')} 23:59:59` })
}

/** One of what a right holds has been used; only an enabled right can be. */
export function use(right: typeof serviceRights[number], createTime = dayFromNow(0)) {
  if (right.status !== 1 || !right.remainNumber)
    return false
  const { ivasOrderId, productId, productName, createUserName, createAccountId } = right
  right.remainNumber -= 1
  serviceUses.unshift({ id: idOf(), ivasOrderId, productId, productName, productCode: `CP${productId}`, isHasBill: 1, createUserName, createAccountId, createTime })
  return true
}

const started = new Set<string>()

/** Accounts begin with a past, in which money came in and services were bought. */
export function openBooks(accountId: string) {
  const wallet = walletOf(accountId)
  if (started.has(accountId))
    return wallet
  started.add(accountId)
  const name = users.find(({ accounts }) => accounts.some(account => account.accountId === accountId))?.name ?? ''
  const recharge = (fen: number, days: number) => payRecharge(addRecharge(accountId, fen), '微信支付', dayFromNow(-days))
  const buy = (packageId: string, goodsNum: number, days: number) => placeOrder(accountId, name, packageId, goodsNum, { createTime: dayFromNow(-days) })
  if (['2001', '2007', '2012'].includes(accountId)) {
    recharge(50_000, 45)
    buy('1011', 10, 30)
    buy('1041', 3, 12)
  }
  else {
    recharge(1_000_000, 68)
    buy('1012', 10, 61)
    move(accountId, '2', 9_900, dayFromNow(-55))
    buy('1011', 10, 40)
    recharge(434_850, 33)
    buy('1042', 1, 20)
    buy('1061', 1, 6)
    buy('1013', 1, 3)
  }
  serviceRights.filter(({ createAccountId }) => createAccountId === accountId).forEach((right, at) => [4, 3, 2, 1].slice(at % 3).forEach(days => use(right, dayFromNow(-days))))
  return wallet
}
