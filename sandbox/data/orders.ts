/*
 * Generates the sample orders and what hangs on them: parts, attachments, contracts, bills and
 * reviews. An index picks state, route or service, date and price, so the data comes out the same
 * in shape at each start. Attachments, relations and bills are filtered by status once, at load,
 * and do not follow later changes, whereas the parts read their state from the work orders
 * whenever asked. Quotes and routes are worked out on each call from the order's log. The
 * constants must stand above the lists, which are built as soon as the module loads.
 */
import type { SampleWorkOrder } from './workOrders'
import { dayFromNow } from '../core'
import { workOrders } from './workOrders'

/** What the shipper (account 2003) has ordered, one or more in every state. The shipping company (2004) goes by water, the fleet (2002) sells all else. */
const routes = [
  { businessType: 'L', scene: 'truck-0', skuId: '4001', skuName: '澜汐—石家庄 40HQ 重箱公路直达，当日提箱次日送达', end: ['河北省-石家庄市', '城南物流园 A 区'] },
  { businessType: 'W', scene: 'ship-1', skuId: '4002', skuName: '澜汐—上海 内贸集装箱海运，每周三班', end: ['上海市-浦东新区', '白鹭湾集装箱码头 5 号门'] },
  { businessType: 'T', scene: 'train-2', skuId: '4003', skuName: '澜汐—西安 海铁联运，一单到底', end: ['陕西省-西安市', '城东铁路货场'] },
  { businessType: 'R', scene: 'ship-2', skuId: '4005', skuName: '澜汐—南通 散货江海转运', end: ['江苏省-南通市', '通江散货码头'] },
]

/**
 * The order matters: service() picks picture and fee name by the index modulo 3, separately from
 * this list, so a service added or moved here needs those two arrays changed along with it.
 */
const services = [
  { businessType: 'B', skuId: '4004', skuName: '进口报关报检代理，单证齐全两小时申报' },
  { businessType: 'C', skuId: '4007', skuName: '冷库仓储与分拨，-18℃ 恒温监控' },
  { businessType: 'Z', skuId: '4008', skuName: '框架箱绑扎加固，按箱计费' },
]

/** Words for each state: of transports, of services. */
export const stateNames: Record<number, [string, string]> = {
  1: ['待接单', '待接单'],
  2: ['待运输', '待服务'],
  3: ['运输中', '服务中'],
  4: ['运输完成', '服务完成'],
  5: ['订单完结', '订单完结'],
  7: ['已取消', '已取消'],
}
/**
 * Consulted only while the status is 1. A confirmStatus of 1 has no entry on purpose of the
 * fallback: the order then shows the plain name of its state.
 */
export const quoteNames: Record<number, string> = { 0: '待确认', 2: '待报价' }

/** Status, state of the quote, whether the platform intervenes. */
const stages: [number, number, number][] = [[1, 2, 0], [1, 0, 0], [1, 1, 0], [2, 1, 0], [3, 1, 0], [3, 1, 1], [4, 1, 0], [5, 1, 0], [7, 1, 0]]

/**
 * Spread into orders to set the seller. Contracts and relations compare belongAccountId, so the
 * ids here link the lists.
 */
const fleet = { belongAccountId: '2002', belongAccountName: '澜汐顺达车队', shopId: '3001' }
const shipCompany = { belongAccountId: '2004', belongAccountName: '望澜航运有限公司', shopId: '3002' }
const buyer = { createAccountId: '2003', createAccountName: '青螺进出口贸易有限公司' }

/**
 * The fields shared by transports and services; kind chooses the column of stateNames, 0 or 1.
 * Index 0 has stage [1, 2, 0] and reads 待报价, index 1 reads 待确认, and index 2 falls back to 待接单. The
 * index is also the age in days. Each fifth order, from index 4 on, has -1 in place of a total, so
 * the price cannot be taken for an amount unchecked.
 */
function common(at: number, kind: 0 | 1) {
  const [status, confirmStatus, platformIntervene] = stages[at % stages.length]!
  return {
    ...fleet,
    ...buyer,
    status,
    confirmStatus,
    statusRemark: (status === 1 && quoteNames[confirmStatus]) || stateNames[status]![kind],
    platformIntervene,
    platformDealStatus: 0,
    createTime: dayFromNow(-at, '09:26:00'),
    remark: at % 2 ? '' : '请提前一小时联系收货人',
    sendName: '李经理',
    sendMobile: '13800000003',
    receiveName: '周先生',
    receiveMobile: '13900002222',
    totalPrice: at % 5 === 4 ? -1 : 268000 + at * 13500,
    currencyCode: 'CNY',
    log: [{ logName: '下单', updateTime: dayFromNow(-at, '09:26:00'), updateAccountName: buyer.createAccountName, remark: '' }],
  }
}

function transport(at: number) {
  // end and scene are taken out because they are only raw material for the address and picture
  // fields; the rest of the route goes into the order as it is.
  const { end, scene, ...route } = routes[at % routes.length]!
  // Only route R is bulk cargo. It decides cargo type, goods, unit and container count together,
  // so these stay consistent.
  const isBox = route.businessType !== 'R'
  // Later spreads win: common() names the fleet as seller, and the third spread replaces it by the
  // shipping company for W and R.
  return {
    ...common(at, 0),
    ...route,
    ...isBox && route.businessType !== 'W' ? fleet : shipCompany,
    /** 1 transport, 2 service, 3 freight market. */
    category: 1,
    orderId: `DD2026${80001 + at}`,
    orderTransportId: `YS2026${70001 + at}`,
    orderTransportLineId: `${90001 + at}`,
    /** Placed from a planned route. */
    isRoutePlan: at % 4 === 2,
    cargoType: isBox ? 'C' : 'S',
    skuImageUrl: `/admin/picture/${scene}`,
    startCountryName: '中国',
    startAreaName: '天津市-滨海新区',
    startAddress: '北港集装箱码头 3 号门',
    endCountryName: '中国',
    endAreaName: end[0]!,
    endAddress: end[1]!,
    orderTransportWaterageList: [{ vessel: '望澜之星', shipDate: dayFromNow(6).slice(0, 10), voyage: '026W' }],
    orderTransportRailwayList: [{ scheduleDate: dayFromNow(4).slice(0, 10) }],
    orderTransportCargoVO: { goodName: isBox ? '汽车零部件' : '铁矿石', ctnType: isBox ? '40HQ' : '', amount: 2 + at, packName: isBox ? '箱' : '吨', totalWeight: 24.5 + at, ctnNum: isBox ? 2 + at : 0 },
  }
}

function service(at: number) {
  // Price details are null at index 0 and 9, the very ones whose stage has confirmStatus 2, so a
  // service waiting for its quote shows no price list.
  return {
    ...common(at, 1),
    ...services[at % services.length]!,
    category: 2,
    orderId: `FW2026${60001 + at}`,
    orderTransportId: '',
    skuImageUrl: `/admin/picture/${['papers-0', 'depot-2', 'yard-1'][at % 3]}`,
    countryName: '中国',
    areaName: '天津市-滨海新区',
    address: '北港物流园 2 号库',
    amount: 1 + at % 4,
    // Nothing is quoted yet.
    priceDetailList: at % stages.length ? [fee('服务', ['报关代理费', '仓储费', '绑扎费'][at % 3]!, 30000, '6')] : null,
  }
}

export type TransportOrder = ReturnType<typeof transport>
export type ServiceOrder = ReturnType<typeof service>

/**
 * With 27 orders each of the nine stages comes up three times. The four routes shift against the
 * stages, so no pair of stage and route occurs twice.
 */
export const orders = Array.from({ length: 27 }, (_, at) => transport(at))
export const serviceOrders = Array.from({ length: 14 }, (_, at) => service(at))

/**
 * A work order has -2 where an order has 7; all other states have the same number in both.
 */
const partState = ({ status }: SampleWorkOrder) => status === -2 ? 7 : status
/**
 * Made from the last five characters, so id 30001 would give FDD30001. Work orders must differ in
 * those characters, or their parts share a number.
 */
export const partNumber = ({ id }: Pick<SampleWorkOrder, 'id'>) => `FDD${id.slice(-5)}`
/** Each part of an order is carried out by a work order, whose state it shows. */
export const subOrders = workOrders.map((work, at) => ({
  ...transport(at),
  ...work.carrier === fleet.belongAccountId ? fleet : shipCompany,
  id: work.id,
  orderId: work.orderId,
  orderTransportId: partNumber(work),
  businessType: work.businessType as string,
  // A getter, so a part follows its work order without being updated. It replaces the fixed status
  // that transport() supplied. There is no setter: assigning to it throws in module code, and the
  // work order has to be changed instead. Spreading a part into a new object freezes the value of
  // that moment.
  get status() { return partState(work) },
  // States without a name, such as 6 or -1, read 已拒绝.
  get statusRemark() { return stateNames[partState(work)]?.[0] ?? '已拒绝' },
  get endStatus() { return work.endStatus },
}))

/**
 * A function declaration, so it is already usable when the lists above are built. The unit is
 * fixed to 箱 whatever the fee.
 */
function fee(feeCategoryName: string, feeName: string, unitPriceTake: number, taxPoints: string) {
  return { feeCategoryName, feeName, unitName: '箱', currencyName: '人民币（元）', unitPriceTake, taxPoints }
}

/** What the seller of a service asks for it, more with each quote. */
export function quoteOf({ log, amount }: ServiceOrder) {
  // The price follows from the number of 报价 entries in the log at the time of the call: none gives
  // 30000, two give 32000, and with an amount of 2 the total is 64000. Nothing is written to the
  // order or its log here.
  const price = 30000 + log.filter(({ logName }) => logName === '报价').length * 1000
  return { priceDetailList: [fee('服务', '服务费', price, '6')], totalPrice: price * amount }
}

/** Road orders go in one line; the others by truck to rail or sea. */
export function routeOf(order: TransportOrder) {
  // Describes the order as a whole and is spread into the outermost entry only, so the legs of a
  // split route do not have orderTotalPrice.
  const total = { orderTotalPrice: order.totalPrice, orderCurrencyCode: 'CNY', endCountryName: '中国', endAreaName: order.endAreaName }
  const start = { startCountryName: '中国', startAreaName: order.startAreaName, startName: order.startAreaName.endsWith('滨海新区') ? '北港集装箱码头' : '' }
  // A seller who quotes again asks for more.
  const quotes = order.log?.filter(({ logName }) => logName === '报价').length ?? 0
  // The first quote must not raise the price, hence the minus one, and the max keeps an order
  // without quotes from falling below the base: 0 or 1 quotes give 110000 for the freight, 2 give
  // 115000.
  const road = { ...start, businessType: 'L', currencyCode: 'CNY', totalPrice: 120000, priceList: [fee('运输', '公路运费', 110000 + Math.max(0, quotes - 1) * 5000, '9'), fee('港杂', '提箱费', 10000, '-1')] }
  if (order.businessType === 'L')
    return [{ ...road, ...total }]
  // The market's carriers go all the way.
  if ('cftBiddingId' in order)
    return [{ ...road, ...total, businessType: order.businessType, totalPrice: order.totalPrice, priceList: [fee('运输', '水路运费', order.totalPrice, '9')] }]
  // Reached only by orders that are neither L nor won on the market. The stop ends the road leg
  // and starts the next one, so both have to use the same text.
  const stop = '天津市-鹤洲港区'
  // Still a list of one entry, as in the other cases, but with the two legs as children; callers
  // have to look for children before they read prices.
  return [{
    ...total,
    children: [
      { ...road, endCountryName: '中国', endAreaName: stop },
      { startCountryName: '中国', startAreaName: stop, endCountryName: '中国', endAreaName: order.endAreaName, businessType: order.businessType, totalPrice: -1, currencyCode: 'CNY', priceList: [fee('运输', '干线运费', 148000, '9')] },
    ],
  }]
}

/**
 * Everything past status 1 gets the packing list, cancelled orders included: six of each nine
 * stages, 18 records in all.
 */
export const attachments = orders.filter(({ status }) => status > 1).map(({ orderId, createAccountName }) => ({ orderId, attachmentName: '装箱单.png', attachmentUrl: '/admin/sys-file/show?fileName=packing-list.png', createAccountName }))

/**
 * relations takes the first contract whose partb is the seller, so fleet orders get HT20260012,
 * the shipping company's get HT20260021, and HT20260018 stays without orders. Each seller needs at
 * least one contract, or loading fails there. The seller object itself is replaced by the flat
 * partb fields.
 */
export const contracts = [
  { id: 'HT20260012', seller: fleet, contractName: '2026 年度运输框架合同', cargoType: 'R', contractDesc: '集装箱与散货运输，月结' },
  { id: 'HT20260018', seller: fleet, contractName: '港区短驳补充协议', cargoType: 'C', contractDesc: '北港码头至河口场站' },
  { id: 'HT20260021', seller: shipCompany, contractName: '2026 年度水运框架合同', cargoType: 'R', contractDesc: '海运与内河运输，按航次结算' },
].map(({ seller, ...contract }) => ({ ...contract, parta: buyer.createAccountName, partb: seller.belongAccountName, partaAccountId: buyer.createAccountId, partbAccountId: seller.belongAccountId }))

/** Which orders have which contracts. */
export const relations = [...orders, ...serviceOrders]
  .filter(({ status }) => status > 2 && status < 7)
  .map(({ orderId, belongAccountId }) => ({ orderId, contractId: contracts.find(({ partbAccountId }) => partbAccountId === belongAccountId)!.id }))

/** Service bills are audited as waybills are. */
export const bills = [...orders, ...serviceOrders].filter(({ status }) => status > 2 && status < 7).flatMap(({ orderId, belongAccountName }, at) => [0, 1, 2].map(state => ({
  orderId,
  waybillId: `${30001 + at * 3 + state}`,
  waybillNo: `FWD2026${30001 + at * 3 + state}`,
  checkStatus: [1, 2, 1][state]!,
  waybillStatus: [5, 5, 3][state]!,
  accountNameParta: buyer.createAccountName,
  accountNamePartb: belongAccountName,
  waybillDesc: ['绑扎加固', '码头堆存', '查验掏箱'][state]!,
  amount: state + 1,
  areaDetail: state ? '北港集装箱码头 3 区' : '',
  checkRemark: state === 1 ? '数量与实际不符' : '',
  logs: [],
})))

/** What lists of reviews tell of a trade. */
export function tradeOf(order: TransportOrder | ServiceOrder) {
  const { orderId, category, shopId, belongAccountName, skuId, skuName, businessType, createTime, skuImageUrl } = order
  // The two kinds of order are told apart by whether cargoType or areaName is present, not by
  // category. Giving a transport an areaName would switch its detail to the service form. The
  // detail is a JSON string, so readers have to parse it.
  return {
    id: orderId,
    tradeId: orderId,
    tradeType: 1,
    category,
    shopId,
    shopName: belongAccountName,
    skuId,
    skuName,
    businessType,
    cargoList: 'cargoType' in order ? [{ cargoType: order.cargoType, ctnType: order.orderTransportCargoVO.ctnType }] : [],
    detail: JSON.stringify({
      createTime: `${createTime}.0`,
      sku_image_url: skuImageUrl,
      ...'areaName' in order ? { areaName: order.areaName } : { cargoType: order.cargoType, ctnType: order.orderTransportCargoVO.ctnType, startAreaName: order.startAreaName, endAreaName: order.endAreaName },
    }),
  }
}
