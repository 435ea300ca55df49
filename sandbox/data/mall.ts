/*
 * Supplies shops, the goods they sell, and the transport line behind goods that move cargo. Short
 * records are expanded on load in an order that matters: shops and modes must exist before goods,
 * and goods, combinations and ends before transportLines. Whether a businessType is found in modes
 * splits goods into transport and service, and detailOf then adds a line to the one and a fee list
 * to the other. Favourites and followed shops are kept as lists of ids by user.
 */
import { dayFromNow } from '../core'

/**
 * Encoded because logo names carry Chinese characters.
 */
const picture = (name: string) => `/admin/picture/${encodeURIComponent(name)}`

interface Standing { qualifications: string[], tags?: string[], deposit?: number, days: number }

function shop(id: string, shopName: string, score: number, orderNumber: number, belongAccount: string, { qualifications, tags = [], deposit, days }: Standing) {
  // The logo is named after the first character left once a leading 澜汐 or 望澜 is dropped, so 澜汐顺达车队
  // gets logo-顺. A name needs at least one character beyond that prefix. Tag ids append the
  // position to the shop id, as in 30010 and 30011.
  return {
    id,
    shopName,
    createAccountName: shopName,
    score,
    orderNumber,
    belongAccount,
    logoUrl: picture(`logo-${shopName.replace(/^澜汐|^望澜/, '')[0]}`),
    deposit,
    qualifications,
    openedOn: dayFromNow(-days),
    shopTagEntities: tags.map((tagName, at) => ({ id: `${id}${at}`, tagName })),
  }
}

export const shops = [
  shop('3001', '澜汐顺达车队', 4.8, 3268, '2002', { qualifications: ['FLEET'], tags: ['准时达', '电子回单'], deposit: 50000, days: 1460 }),
  shop('3002', '望澜航运有限公司', 4.6, 1894, '2004', { qualifications: ['SHIP_COMPANY', 'SHIP_AGENCY'], tags: ['每周三班'], deposit: 100000, days: 980 }),
  shop('3003', '青螺进出口贸易', 4.5, 742, '2003', { qualifications: ['FREIGHT_FORWARDER'], days: 400 }),
  shop('3004', '北港集装箱码头', 4.9, 5120, '2005', { qualifications: ['QUAY', 'STATION'], tags: ['自有堆场', '全天作业'], deposit: 200000, days: 2100 }),
  shop('3005', '通达报关行', 0, 386, '2105', { qualifications: ['TRUCKER'], tags: ['无纸化报关'], days: 120 }),
  shop('3006', '河口冷链物流', 4.2, 57, '2106', { qualifications: [], days: 30 }),
]

/**
 * Its keys must not overlap with those of services: goodsOf tests only this table to tell
 * transport from service.
 */
export const modes: Record<string, string> = { L: '公路运输', T: '铁路运输', W: '海运运输', R: '内河运输', A: '航空运输', M: '多式联运' }
export const services: Record<string, string> = { Z: '绑扎', X: '洗箱', G: '装卸', C: '仓储', B: '报关', S: '铅封', P: '包装', I: '保险' }

interface Offer {
  id: string
  skuName: string
  businessType: string
  showPrice: number
  salesVolume: number
  shopId: string
  scene: string
  tag?: string
  currency?: string
}

function goodsOf({ scene, tag, currency = 'CNY', ...offer }: Offer) {
  // Ids must be numbers above 4000, as the date is worked out from them: 4001 was added 4 days ago
  // and 4017 68 days ago. The shopId has to exist in shops, or reading shopName throws while the
  // module loads. An empty scene gives an empty attachment list.
  return {
    ...offer,
    category: offer.businessType in modes ? 1 : 2,
    addedOn: dayFromNow(-(Number(offer.id) - 4000) * 4),
    showPriceCurrencyCode: currency,
    createAccountName: shops.find(({ id }) => id === offer.shopId)!.shopName,
    skuAttachmentList: scene ? [{ attachmentUrl: picture(scene) }] : [],
    skuTagList: tag ? [{ id: `${offer.id}1`, tagType: 2, tagName: tag }] : [],
  }
}

export const goods = [
  goodsOf({ id: '4001', skuName: '澜汐—石家庄 40HQ 重箱公路直达，当日提箱次日送达', businessType: 'L', showPrice: 268000, salesVolume: 1286, shopId: '3001', scene: 'truck-0', tag: '自营' }),
  goodsOf({ id: '4002', skuName: '澜汐—上海 内贸集装箱海运，每周三班', businessType: 'W', showPrice: 185000, salesVolume: 932, shopId: '3002', scene: 'ship-1', tag: '准班' }),
  goodsOf({ id: '4003', skuName: '澜汐—西安 海铁联运，一单到底', businessType: 'M', showPrice: 412000, salesVolume: 358, shopId: '3004', scene: 'train-2', tag: '优选' }),
  goodsOf({ id: '4004', skuName: '进口报关报检代理，单证齐全两小时申报', businessType: 'B', showPrice: 30000, salesVolume: 2417, shopId: '3005', scene: 'papers-0' }),
  goodsOf({ id: '4005', skuName: '港区短驳，北港码头至河口场站', businessType: 'L', showPrice: 38000, salesVolume: 5630, shopId: '3001', scene: 'truck-3', tag: '自营' }),
  goodsOf({ id: '4006', skuName: '澜汐—青屿 近洋快航，冷藏箱可接电', businessType: 'W', showPrice: 42000, salesVolume: 176, shopId: '3002', scene: 'ship-2', currency: 'USD' }),
  goodsOf({ id: '4007', skuName: '冷库仓储与分拨，-18℃ 恒温监控', businessType: 'C', showPrice: 0, salesVolume: 49, shopId: '3006', scene: 'depot-2' }),
  goodsOf({ id: '4008', skuName: '散货堆存与装卸，按吨计费', businessType: 'G', showPrice: 1200, salesVolume: 57, shopId: '3004', scene: 'yard-1' }),
  goodsOf({ id: '4009', skuName: '澜汐—南通 散货江海转运，万吨级船舶直靠', businessType: 'R', showPrice: 4600, salesVolume: 214, shopId: '3002', scene: 'ship-0' }),
  goodsOf({ id: '4010', skuName: '澜汐—松岬 航空快线，当日装机次日提货', businessType: 'A', showPrice: 2800, salesVolume: 88, shopId: '3003', scene: 'papers-2' }),
  goodsOf({ id: '4011', skuName: '澜汐—乌兰察布 铁路班列，每周二、五发车', businessType: 'T', showPrice: 236000, salesVolume: 467, shopId: '3004', scene: 'train-0', tag: '准班' }),
  goodsOf({ id: '4012', skuName: '澜汐—保定 散货公路运输，整车直送', businessType: 'L', showPrice: 9800, salesVolume: 1045, shopId: '3001', scene: 'truck-1' }),
  goodsOf({ id: '4013', skuName: '澜汐—大连 内贸海运，隔日一班', businessType: 'W', showPrice: 98000, salesVolume: 734, shopId: '3002', scene: 'ship-3' }),
  goodsOf({ id: '4014', skuName: '框架箱绑扎加固，按箱计费', businessType: 'Z', showPrice: 30000, salesVolume: 162, shopId: '3001', scene: 'yard-2' }),
  goodsOf({ id: '4015', skuName: '集装箱清洗，普箱与罐箱', businessType: 'X', showPrice: 8000, salesVolume: 388, shopId: '3004', scene: 'yard-3' }),
  goodsOf({ id: '4016', skuName: '货物运输保险，按票投保', businessType: 'I', showPrice: 0, salesVolume: 12, shopId: '3005', scene: 'papers-3' }),
  { ...goodsOf({ id: '4017', skuName: '大件设备门到门运输方案', businessType: 'M', showPrice: 0, salesVolume: 9, shopId: '3004', scene: '' }), platformBuilt: true },
]

/** What the lines of each mode offer: transport type, days, whether boxes and loose cargo go. */
const combinations: Record<string, [tpType: string, days: string, boxes: 0 | 1, loose: 0 | 1][]> = {
  L: [['CY', '2', 1, 1], ['DOOR', '2', 1, 0]],
  T: [['CY', '4', 1, 1], ['CKD', '4', 1, 1], ['STC', '4', 0, 1]],
  W: [['CY', '5', 1, 1], ['DOOR', '5', 1, 0], ['CY', '3', 1, 0]],
  R: [['CY', '6', 1, 1]],
  A: [['CY', '1', 0, 1]],
  M: [['DOOR', '5', 1, 1]],
}

/**
 * Keyed by goods id. Transport goods without an entry borrow the end of 4003; among the present
 * ones that is only 4017.
 */
const ends: Record<string, [country: string, code: string, area: string, address: string]> = {
  4001: ['中国', '130100', '河北省-石家庄市', ''],
  4002: ['中国', '310115', '上海市-市辖区-浦东新区', '白鹭湾集装箱码头 5 号门'],
  4003: ['中国', '610100', '陕西省-西安市', '城东铁路货场'],
  4005: ['中国', '120116', '天津市-市辖区-滨海新区', '河口场站'],
  4006: ['韩国', 'KR01', '青屿', '新港 3 号码头'],
  4009: ['中国', '320600', '江苏省-南通市', '通江散货码头'],
  4010: ['韩国', 'KR02', '松岬', '货运区 2 号库'],
  4011: ['中国', '150900', '内蒙古自治区-乌兰察布市', ''],
  4012: ['中国', '130600', '河北省-保定市', ''],
  4013: ['中国', '210200', '辽宁省-大连市', '湾里集装箱码头'],
}

/** The line behind a transport goods. Those of several modes are offered in each of them. */
function lineOf({ id, businessType }: Goods) {
  const [endCountryName, endAreaCode, endAreaName, endAddress] = ends[id] ?? ends[4003]!
  // An end outside 中国 gets the country code KR, which fits both foreign ends listed above. Goods
  // of mode M list their own combinations, then those of T and L, so 4003 offers 1 + 3 + 2 = 6
  // types, while goods of mode W offer 3.
  return {
    id: `5${id}`,
    startCountryCode: 'CN',
    startCountryName: '中国',
    startAreaCode: '120116',
    startAreaName: '天津市-市辖区-滨海新区',
    startAddress: '北港集装箱码头 3 号门',
    endCountryCode: endCountryName === '中国' ? 'CN' : 'KR',
    endCountryName,
    endAreaCode,
    endAreaName,
    endAddress,
    typeList: (businessType === 'M' ? ['M', 'T', 'L'] : [businessType]).flatMap(mode => combinations[mode]!.map(([tpType, prescription, supportCargoC, supportCargoS]) =>
      ({ businessType: mode, businessName: modes[mode]!, prescription, tpType, supportCargoC, supportCargoS }))),
  }
}

export type Goods = typeof goods[number]
/**
 * Built once on load. Services get no entry, so a lookup for them gives undefined.
 */
export const transportLines = new Map(goods.filter(({ category }) => category === 1).map(one => [one.id, lineOf(one)]))

/**
 * Expands a list entry to its detailed form. It builds a new object and leaves the entry in goods
 * unchanged. The dates are worked out on each call, so the validity runs from 30 days before to 30
 * days after the moment of asking.
 */
export function detailOf(one: Goods) {
  const { businessType, showPrice, category } = one
  const parameters = category === 1 ? [['时效', '2 至 5 天'], ['可接箱型', '20GP、40GP、40HQ'], ['计费方式', '按箱或按吨']] : [['服务时间', '每天 8:00—20:00'], ['服务范围', '北港、河口各场站']]
  // The second picture is the first with its final digit moved on by one, modulo 4: truck-0 adds
  // truck-1, and ship-3 adds ship-0. Without a picture the list stays empty. Attributes are sent
  // as JSON text. For a service, a showPrice of 0 gives an empty fee list; otherwise the fees are
  // that price and a fixed 5000.
  return {
    ...one,
    skuAttachmentList: one.skuAttachmentList.concat(one.skuAttachmentList.map(({ attachmentUrl }) => ({ attachmentUrl: attachmentUrl.replace(/\d$/, digit => String((Number(digit) + 1) % 4)) }))),
    attributeList: JSON.stringify(parameters.map(([key, value], id) => ({ id, key, value }))),
    skuDetail: '<h3>服务说明</h3><p>下单后由商家确认时间与费用，全程可在订单中查看进度。</p><ul><li>节假日照常作业</li><li>超时免费堆存 3 天</li></ul>',
    effectiveDate: dayFromNow(-30),
    expiringDate: dayFromNow(30),
    transportLine: transportLines.get(one.id),
    skuServiceVo: category === 2 ? { businessType, businessName: services[businessType]!, fees: showPrice ? [{ unitPriceTake: showPrice }, { unitPriceTake: 5000 }] : [] } : undefined,
  }
}

/** Goods that users keep, by user and newest first. */
export const favourites = new Map<string, string[]>([['1003', ['4002', '4004']]])

/** Shops that users follow, newest first. */
export const followed = new Map<string, string[]>([['1003', ['3004']]])
