/*
 * Makes port orders, card offers and the card history of one vehicle, all when the module loads.
 * One table of kinds gives orders and offers their names and prices, so the two agree. Orders are
 * generated by cycling through kinds and states, with dates counted back from the current day. Ids
 * are counted up from fixed bases, and one offer refers to an order by such an id.
 */
import { dayFromNow } from '../core'

/**
 * The price is both the single default line of an order and the unit price of an offer.
 */
const kinds = {
  AP: { name: '集装箱预约', goods: '集装箱进港作业', price: 120 },
  BC: { name: '港通卡买卡', goods: '长期卡申购', price: 100 },
  CC: { name: '港通卡续卡', goods: '长期卡续期', price: 80 },
  TC: { name: '港通卡换卡', goods: '长期卡换卡', price: 20 },
  RC: { name: '港通卡补卡', goods: '长期卡补卡', price: 30 },
}
type Kind = keyof typeof kinds

/** What the port charges `accountId`: one line for each of `goods`. */
export function portOrder(id: string, accountId: string, type: Kind, goods = [kinds[type].price], orderStatus = '0', days = 0) {
  // Every state but '0' counts as paid, '-1' and '-2' included, so those orders carry a pay time
  // and a pay record as well.
  const isPaid = orderStatus !== '0'
  const price = goods.reduce((sum, one) => sum + one, 0)
  const isShipper = accountId === '2003'
  const payTime = isPaid ? dayFromNow(-days) : undefined
  // Invoice fields depend on payment and age: a paid order of 45 days gets an applicant and an
  // invoice time 43 days back, while one of 40 days or less gets neither.
  return {
    id,
    orderNo: `PO2026${id}`,
    accountId,
    orderType: type,
    orderCategoryName: kinds[type].name,
    orderStatus,
    orderPrice: price,
    payPrice: price,
    discountPrice: 0,
    refundPrice: 0,
    refundStatus: '0',
    orderDesc: `${kinds[type].goods}费用`,
    createUserName: isShipper ? '李经理' : '王调度',
    createTime: dayFromNow(-days),
    orderTime: dayFromNow(-days),
    payTime,
    endTime: orderStatus === '4' ? dayFromNow(-days + 1) : undefined,
    orderDetailVOS: goods.map((unitPrice, at) => ({ id: `${id}${at}`, detailId: `${id}${at}`, goodsDesc: kinds[type].goods, unitPrice, quantity: 1, totalPrice: unitPrice, remark: '' })),
    orderPayRecordVOList: isPaid ? [{ id: `Z${id}`, payType: 'WX', payPrice: price, payFrom: 'MALL-APP', payId: `4200${id}`, payer: isShipper ? '李经理' : '王调度', payTime, payStatus: '1' }] : [],
    orderRefundVOList: [] as object[],
    // Its way to an invoice
    orderId: id,
    invoiceApplyAccountName: (isPaid && days > 40 ? isShipper ? '青螺进出口贸易有限公司' : '澜汐顺达车队' : undefined) as string | undefined,
    invoiceTime: (isPaid && days > 40 ? dayFromNow(2 - days) : undefined) as string | undefined,
    invoiceStatus: '0',
    invoiceHeaderAccountName: undefined as string | undefined,
  }
}

const types: Kind[] = ['AP', 'BC', 'CC', 'AP', 'TC', 'RC']
/**
 * Seven states run against six kinds, so the pairing shifts each round: order 0 is AP with '0',
 * order 6 is AP with '-2'.
 */
const states = ['0', '1', '2', '3', '4', '-1', '-2']

/**
 * The offer for '51008' relies on this numbering: index 7 gives that id and the kind BC. A new
 * base or another order of kinds breaks the link.
 */
export const portOrders = [
  ...Array.from({ length: 24 }, (_, at) => {
    const type = types[at % types.length]!
    // Passing undefined lets the default price stand as the only line; BC orders get three lines
    // that come to 260.3.
    return portOrder(String(51001 + at), '2002', type, type === 'BC' ? [100, 100.1, 60.2] : undefined, states[at % states.length], at * 3)
  }),
  // The shipper has boxes brought to the port, and no cards.
  ...states.map((state, at) => portOrder(String(52001 + at), '2003', 'AP', at % 2 ? [120, 120] : undefined, state, at * 15)),
]

function offer(id: string, vehicle: string, orderType: Kind, cardType: number, more: { isPay?: boolean, orderId?: string } = {}) {
  return { id, accountId: '2002', vehicle, plateColorCode: '2', orderType, cardType, mtCompName: '北港集装箱码头', unitPrice: kinds[orderType].price, ...more }
}

/** Cards that can be bought. */
export const cardOffers = [
  offer('61001', '津C70315', 'BC', 1),
  offer('61002', '津C70452', 'BC', 1),
  offer('61003', '津C70589', 'BC', 1, { isPay: true, orderId: '51008' }),
  offer('61004', '津C70726', 'TC', 2),
  offer('61005', '津C70863', 'RC', 3),
]

/**
 * Entry 0 is still without a card number and has its own state. Entry 1 names as its old card
 * 'GTK00082', the number that entry 2 receives, so the two must change together.
 */
export const cardChanges = Array.from({ length: 4 }, (_, at) => ({
  id: String(62001 + at),
  vehicle: '津C70315',
  plateColorCode: '2',
  markCard: at ? 2 : 0,
  createTime: dayFromNow(-at * 90),
  cardOperation: [3, 5, 2, 1][at],
  orderStatus: at ? '4' : '1',
  accountName: '澜汐顺达车队',
  cardNo: at ? `GTK0008${at}` : '',
  cardNoOld: at === 1 ? 'GTK00082' : '',
}))
