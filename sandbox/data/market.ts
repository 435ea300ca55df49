/*
 * Keeps a freight market in memory. A posted source is turned by cargoSource into its answer form,
 * marketQuote puts a quote on it and raises its counter, and marketOrder turns an adopted quote
 * into an order; capacity does the like for offered trucks and ships. The sample lists are built
 * with these same functions on load, each from the one before, so sources must come before quotes
 * and quotes before marketOrders. The lists are plain mutable arrays, shared by whoever imports
 * them.
 */
import type { Account } from './users'
import { dayFromNow, idOf } from '../core'
import { users } from './users'

/** The freight market: cargo sources, the quotes on them, the orders that adopted quotes become, and offered capacity. */

type Row = Record<string, any>
/**
 * Gives undefined for an unknown id; the callers here assert that the account exists.
 */
const accountOf = (id: string) => users.flatMap(({ accounts }) => accounts).find(({ accountId }) => accountId === id)
/**
 * An account with no name of its own takes that of the user who holds it. In that case some user
 * must hold it, or reading the name throws.
 */
const nameOf = ({ accountId, accountName }: Account) => accountName || users.find(({ accounts }) => accounts.some(one => one.accountId === accountId))!.name
const logoOf = (name: string) => `/admin/picture/logo-${name[0]}`

/**
 * The first place is the port end of the sample routes. The other end is picked with 1 + at % 6,
 * which relies on there being six more.
 */
const places = [
  { areaCode: '120116', areaName: '天津市-天津市-滨海新区', address: '港湾路 1 号' },
  { areaCode: '130102', areaName: '河北省-石家庄市-长安区', address: '东货场路 66 号' },
  { areaCode: '130202', areaName: '河北省-唐山市-路南区', address: '钢城大街 9 号' },
  { areaCode: '110115', areaName: '北京市-北京市-大兴区', address: '物流园三路 18 号' },
  { areaCode: '140105', areaName: '山西省-太原市-小店区', address: '城南仓储园 5 号库' },
  { areaCode: '370102', areaName: '山东省-济南市-历下区', address: '城中路 231 号' },
  { areaCode: '410102', areaName: '河南省-郑州市-中原区', address: '城西货运站' },
]
const cargoes = [
  { goodName: '瓷砖，托盘包装', cargoType: 'C', ctnType: '40HQ', ctnNum: 2, totalWeight: 52 },
  { goodName: '热轧钢卷', cargoType: 'S', totalWeight: 320 },
  { goodName: '冷冻牛肉，全程 -18℃', cargoType: 'C', ctnType: '40RH', ctnNum: 1, totalWeight: 26.5 },
  { goodName: '袋装大豆粕', cargoType: 'S', totalWeight: 96 },
  { goodName: '汽车配件', cargoType: 'C', ctnType: '20GP', ctnNum: 6, totalWeight: 84 },
]
/**
 * Runs parallel to cargoes: both have five entries and are picked by the same remainder, so 雁归钢铁物流
 * posts the steel coils.
 */
const publishers = ['潮平建材贸易', '雁归钢铁物流', '白鹭湾冷链', '东篱粮油', '沙屿汽配']
function side(name: 'start' | 'end', { areaCode, areaName, address }: typeof places[number]) {
  return { [`${name}AreaCode`]: areaCode, [`${name}AreaName`]: areaName, [`${name}Address`]: address, [`${name}Code`]: '', [`${name}Name`]: '', [`${name}Coordinate`]: '' }
}

/** A cargo source as the gateway answers it, made from the three groups in which it is posted. */
export function cargoSource({ cblDemandBaseDTO: base, cblDemandCftBaseDTO: cft, cblDemandCftCargoBaseDTO: cargo }: Record<string, Row>, account?: Account): Row {
  // One id ties the parts together: the source carries it, the base part has it with d in front,
  // and the cargo part refers to it as cftId.
  const id = idOf()
  const publisher = account && nameOf(account)
  // What stands before a spread is a default that the posted data may replace, such as status or
  // createTime; what stands after it, such as the ids, can't be replaced. Without an account the
  // publisher is undefined and the logo falls back to 货.
  return {
    status: 0,
    rfqSwitch: 0,
    countBiddingNum: 0,
    ...cft,
    id,
    log: logoOf(publisher ?? '货'),
    createAccountName: publisher,
    cblDemandBaseVO: { checkStatus: 1, checkRemark: '', createTime: dayFromNow(0), createAccountId: account?.accountId, belongAccountName: publisher, ...base, id: `d${id}` },
    cblDemandCftCargoBaseVO: { ...cargo, cftId: id },
  }
}

/**
 * Varies a source by the remainders of at, so the same number gives the same cargo, route and
 * price. The arguments more and base come last in their groups and override what was derived.
 */
function sampleSource(at: number, account?: Account, more: Row = {}, base: Row = {}) {
  const { cargoType, ...cargo } = cargoes[at % cargoes.length]!
  const byShip = at % 9 === 4
  const publisher = publishers[at % publishers.length]!
  // Every third source runs towards the port: at 3 goes from places[4] to places[0], while at 1
  // goes from places[0] to places[2]. The price is a string; at 1 is loose cargo, so 9500 + 1 *
  // 500 gives 10000.
  const source = cargoSource({
    cblDemandBaseDTO: { contacts: '货运部', contactMobile: `1390002${String(1000 + at % 9000)}`, createTime: dayFromNow(-(at % 12) / 2), ...!account && { belongAccountName: publisher }, ...base },
    cblDemandCftBaseDTO: {
      ...side('start', places[at % 3 ? 0 : 1 + at % 6]!),
      ...side('end', places[at % 3 ? 1 + at % 6 : 0]!),
      cargoType,
      cftType: at % 2,
      capacityType: byShip ? 2 : 1,
      transportType: at % 3,
      vehicleCode: byShip ? 'S02,S06' : cargoType === 'C' ? 'H03' : 'H01,H04',
      vehicleLength: byShip ? '' : cargoType === 'C' ? '13,13.75' : '13,17.5',
      totalPrice: String((cargoType === 'C' ? 285_000 : 9_500) + at % 7 * 500),
      currencyName: '人民币（元）',
      currencyCode: 'CNY',
      ...cargoType === 'C' ? { unitCode: 'CTN', unitName: '箱' } : { unitCode: 'T', unitName: '吨' },
      prescription: at % 4,
      loadingTimeStart: dayFromNow(1 + at % 4, '08:00:00'),
      loadingTimeEnd: dayFromNow(1 + at % 4, '18:00:00'),
      deadline: dayFromNow(1 + at % 3, '20:00:00'),
      sendName: '李经理',
      sendMobile: '13900020001',
      receiveName: '韩主管',
      receiveMobile: '13900020002',
      remark: at % 3 ? '' : '进港需提前预约，请带安全帽',
      ...more,
    },
    cblDemandCftCargoBaseDTO: { ...cargo, amount: 20 + at % 30, planTrip: '' },
  }, account)
  // Without an account cargoSource leaves the name undefined and sets the fallback logo, so both
  // are filled in afterwards.
  return account ? source : Object.assign(source, { createAccountName: publisher, log: logoOf(publisher) })
}

const shipper = accountOf('2003')!
/** Newest first. Enough of them to scroll through for a while. */
export const sources: Row[] = [
  sampleSource(1, shipper, { cftType: 1, deadline: dayFromNow(2, '20:00:00') }),
  sampleSource(0, shipper, { cftType: 0 }),
  sampleSource(3, shipper, { status: 1, rfqSwitch: 1 }),
  sampleSource(4, shipper, { status: 0 }, { checkStatus: 2, checkRemark: '装货地址与起始地不符，请修改后重新提交' }),
  sampleSource(5, shipper, { status: 2 }),
  sampleSource(6, shipper, { status: -1 }),
  sampleSource(7, shipper, { status: -2, deadline: dayFromNow(-3, '20:00:00') }),
  sampleSource(13, shipper, { status: 1, rfqSwitch: 1 }),
  ...Array.from({ length: 520 }, (_, at) => sampleSource(at)),
]

/** A quote as the gateway answers it, with what it shows of its cargo source. */
export function marketQuote(quote: Row, source: Row, account: Account): Row {
  // Changes the source in place, so call this once for each quote that is really made.
  source.countBiddingNum += 1
  // Areas and company are copied at this moment; later edits to the source don't reach the quote.
  // Status and creation time may come from the quote passed in, the ids and the account may not.
  return {
    status: 1,
    createTime: dayFromNow(0),
    ...quote,
    id: idOf('16'),
    cftId: source.id,
    accountId: account.accountId,
    createAccountName: nameOf(account),
    cargoType: source.cargoType,
    startAreaName: source.startAreaName,
    endAreaName: source.endAreaName,
    cftCompany: source.createAccountName,
  }
}

const fleet = accountOf('2002')!
const driver = accountOf('2001')!
function sampleQuote(source: Row, account: Account, totalPrice: number, more: Row = {}) {
  const { unitCode, unitName, currencyName, currencyCode, capacityType, cblDemandCftCargoBaseVO: { ctnNum, totalWeight } } = source
  return marketQuote({ unitCode, unitName, currencyName, currencyCode, capacityType, totalPrice, ctnNum, totalWeight, remark: '', deadline: dayFromNow(2, '18:00:00'), ...more }, source, account)
}
/**
 * Sources are picked by position, 0 to 7 being the shipper's own and 8 onwards generated ones, so
 * a new source in front would move each quote to another one. In turn, marketOrders takes the
 * quotes at 2 and 5, the two with status 2.
 */
export const quotes: Row[] = [
  sampleQuote(sources[0]!, driver, 9_200, { totalWeight: 64, remark: '自有 13 米平板两台' }),
  sampleQuote(sources[1]!, driver, 285_000, { deadline: dayFromNow(-1, '18:00:00') }),
  sampleQuote(sources[2]!, fleet, 9_800, { status: 2 }),
  sampleQuote(sources[9]!, fleet, 9_900, { status: -1 }),
  sampleQuote(sources[10]!, fleet, 9_700, { status: -2 }),
  sampleQuote(sources[7]!, accountOf('2004')!, 9_600, { status: 2 }),
]

/** What an adopted quote becomes; `adoption` is what the shipper confirmed. */
export function marketOrder(quote: Row, source: Row, adoption: Row = source): Row {
  const orderId = idOf('20')
  const seller = accountOf(quote.accountId)!
  const { sendName, sendMobile, receiveName, receiveMobile, startAddress, endAddress, remark } = adoption
  // The transport ids derive from orderId. The total is the quoted price times the quoted
  // quantity, in boxes for type C and in weight otherwise, with 1 when that is missing or 0: the
  // first sample order comes to 9800 * 96 = 940800. Where no adoption is passed, contacts and
  // addresses come from the source.
  return {
    orderId,
    orderTransportId: `t${orderId}`,
    orderTransportLineId: `l${orderId}`,
    cftBiddingId: quote.id,
    status: 1,
    statusRemark: '待接单',
    confirmStatus: 1,
    platformIntervene: 0,
    platformDealStatus: 0,
    cargoType: source.cargoType,
    businessType: source.capacityType === 2 ? 'R' : 'L',
    createAccountId: source.cblDemandBaseVO.createAccountId,
    createAccountName: source.createAccountName,
    belongAccountId: seller.accountId,
    belongAccountName: nameOf(seller),
    createTime: dayFromNow(0),
    startCountryName: '中国',
    startCountryCode: 'CN',
    startAreaName: source.startAreaName,
    endCountryName: '中国',
    endCountryCode: 'CN',
    endAreaName: source.endAreaName,
    ...{ sendName, sendMobile, receiveName, receiveMobile, startAddress, endAddress, remark },
    taxPoints: adoption.taxPoints,
    orderTransportCargoVO: { ...source.cblDemandCftCargoBaseVO, ctnNum: adoption.ctnNum ?? quote.ctnNum, totalWeight: adoption.totalWeight ?? quote.totalWeight },
    totalPrice: String(Number(quote.totalPrice) * Number((source.cargoType === 'C' ? quote.ctnNum : quote.totalWeight) || 1)),
    currencyCode: quote.currencyCode,
  }
}
/** Orders of the market, newest first: adopting a quote adds one. */
export const marketOrders: Row[] = [marketOrder(quotes[2]!, sources[2]!), marketOrder(quotes[5]!, sources[7]!)]

const node = (id: string, nodeName: string, address: string, areaCoordinate = '117.7932,38.9846') => ({ id, nodeName, address, areaCoordinate })
/** By the first two signs of the area. */
export const mainNodes: Record<string, ReturnType<typeof node>[]> = {
  12: [node('501', '北港集装箱码头', '港湾路 1 号'), node('502', '白鹭湾场站', '海滨大道 88 号')],
  13: [node('511', '城西公铁联运站', '东货场路 66 号')],
  KR: [node('521', '青屿', '青屿港 3 号码头', '129.0756,35.1796'), node('522', '松岬', '松岬港 2 号码头', '126.7052,37.4563')],
  JP: [node('531', '雪见', '雪见港 1 号码头', '139.7917,35.6226'), node('532', '樱屿', '樱屿港 4 号码头', '135.4326,34.6413')],
}
export const units: Record<string, { unitCode: string, unitName: string }[]> = {
  C: [{ unitCode: 'CTN', unitName: '箱' }, { unitCode: 'TRIP', unitName: '趟' }],
  S: [{ unitCode: 'T', unitName: '吨' }, { unitCode: 'TRIP', unitName: '趟' }],
}
/**
 * Both id and type follow from position: the first three are type 1, the next two type 2, the
 * others type 3. Reordering changes them.
 */
export const marketTags = ['高栏', '平板', '需押车', '易碎', '怕湿', '需提前预约', '夜间装货', '吊装'].map((tagName, at) => ({ id: String(at + 1), tagName, tagType: at < 3 ? 1 : at < 5 ? 2 : 3 }))

export const vehicleModels = ['H01', 'H02', 'H03', 'H04', 'H05', 'H06', 'H07'].map((vehicleModelCode, at) => ({ id: String(at + 1), vehicleModelCode }))
/**
 * The length range reaches 0.2 below the nominal length, so 13 covers 12.8 to 13; height and width
 * are the same for all.
 */
function standard(id: string, vehicleLength: number, [loadMin, loadMax]: number[], [volumeMin, volumeMax]: number[]) {
  return { id, vehicleLength, loadMin, loadMax, volumeMin, volumeMax, lengthMin: vehicleLength - 0.2, lengthMax: vehicleLength, heightMin: 2.2, heightMax: 2.9, widthMin: 2.1, widthMax: 2.5 }
}
export const vehicleStandards = [
  standard('11', 4.2, [1, 2], [12, 16]),
  standard('12', 6.8, [5, 10], [35, 40]),
  standard('13', 9.6, [10, 18], [50, 60]),
  standard('14', 13, [25, 32], [70, 90]),
  standard('15', 17.5, [28, 33], [110, 130]),
]
/**
 * Keys are ids of vehicleStandards, values are ids of vehicleModels.
 */
export const modelsOfStandard: Record<string, string[]> = { 11: ['1', '2', '7'], 12: ['1', '2', '7'], 13: ['1', '2', '4', '6', '7'], 14: ['3', '4', '5', '6', '7'], 15: ['4'] }
/**
 * The inverse of modelsOfStandard, derived so that the two can't disagree: model 4 gets 13, 14 and
 * 15. A model in no standard would get an empty list.
 */
export const standardsOfModel = Object.fromEntries(vehicleModels.map(({ id }) => [id, Object.keys(modelsOfStandard).filter(standard => modelsOfStandard[standard]!.includes(id))]))

/** Offered capacity, as the gateway answers it. */
export function capacity(offer: Row, account: Account): Row {
  const id = idOf('15')
  const name = nameOf(account)
  // The account has to be the very object held in users: createUserId finds it by identity, and a
  // copy would leave it undefined.
  return {
    transportType: account.accountType === 'C' ? 1 : 0,
    score: 4.8,
    finishedWaybillCount: 126,
    createTime: dayFromNow(0),
    ...offer,
    id,
    demandId: `d${id}`,
    createAccountId: account.accountId,
    createUserId: users.find(({ accounts }) => accounts.includes(account))?.userId,
    compName: account.compName,
    belongAccountName: name,
    log: logoOf(name),
  }
}
const trucks = [{ vehicleCode: 'H03', vehicleLength: 13, amount: 8 }, { vehicleCode: 'H04', vehicleLength: 17.5, amount: 3 }, { vehicleCode: 'H02', vehicleLength: 9.6, amount: 5 }]
const ships = [{ shipTypeCode: 'S02', cabinCapacity: 6800, shipLength: 98, shipWidth: 16, dwt: 5200, minLoadage: 3000, amount: 1 }]
export const capacities: Row[] = Array.from({ length: 46 }, (_, at) => {
  const byShip = at % 5 === 3
  const account = byShip ? accountOf('2004')! : at % 3 ? fleet : driver
  // The driver shows one truck. The fleet is chosen only when at % 3 is 1 or 2, so it shows two or
  // three. Creation times step back half a day per entry, which keeps the list newest first. Ship
  // offers share the single ships array, so a change made through one would show in the others.
  return capacity({
    capacityType: byShip ? 2 : 1,
    truckList: byShip ? [] : trucks.slice(0, account === driver ? 1 : 1 + at % 3),
    shipList: byShip ? ships : [],
    ...side('start', places[0]!),
    ...side('end', places[1 + at % 6]!),
    deadline: dayFromNow(1 + at % 8, '18:00:00'),
    returnSign: String(at % 2),
    contacts: '调度室',
    contactMobile: '13900030001',
    attachmentUrl: `/admin/picture/${byShip ? 'ship' : 'truck'}-${at % 4}?`,
    attachmentName: '',
    capacityDesc: at % 4 ? '<p><br></p>' : '<p>固定班线，当日提箱、次日送达，可开增值税发票。</p>',
    remark: '',
    orderSource: '1',
    createTime: dayFromNow(-2 - at / 2),
    finishedWaybillCount: 40 + at * 7,
  }, account)
})
