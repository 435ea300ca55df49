const picture = (name: string) => `/admin/picture/${encodeURIComponent(name)}`

function shop(id: string, shopName: string, score: number, orderNumber: number) {
  return { id, shopName, createAccountName: shopName, score, orderNumber, logoUrl: picture(`logo-${shopName.replace(/^澜汐|^望澜/, '')[0]}`) }
}

export const shops = [
  shop('3001', '澜汐顺达车队', 4.8, 3268),
  shop('3002', '望澜航运有限公司', 4.6, 1894),
  shop('3003', '青螺进出口贸易', 4.5, 742),
  shop('3004', '北港集装箱码头', 4.9, 5120),
  shop('3005', '通达报关行', 0, 386),
  shop('3006', '河口冷链物流', 4.2, 57),
]

interface Offer {
  id: string
  skuName: string
  /** "L" road, "M" several, "W" sea; none for services. */
  businessType?: 'L' | 'M' | 'W'
  showPrice: number
  salesVolume: number
  shopId: string
  scene: string
  tag?: string
  currency?: string
}

function goodsOf({ scene, tag, currency = 'CNY', ...offer }: Offer) {
  return {
    ...offer,
    category: offer.businessType ? 1 : 2,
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
  goodsOf({ id: '4004', skuName: '进口报关报检代理，单证齐全两小时申报', showPrice: 30000, salesVolume: 2417, shopId: '3005', scene: 'papers-0' }),
  goodsOf({ id: '4005', skuName: '港区短驳，北港码头至河口场站', businessType: 'L', showPrice: 38000, salesVolume: 5630, shopId: '3001', scene: 'truck-3', tag: '自营' }),
  goodsOf({ id: '4006', skuName: '澜汐—青屿 近洋快航，冷藏箱可接电', businessType: 'W', showPrice: 42000, salesVolume: 176, shopId: '3002', scene: 'ship-2', currency: 'USD' }),
  goodsOf({ id: '4007', skuName: '冷库仓储与分拨，-18℃ 恒温监控', showPrice: 0, salesVolume: 49, shopId: '3006', scene: 'depot-2' }),
  goodsOf({ id: '4008', skuName: '散货堆存与装卸，按吨计费', showPrice: 1200, salesVolume: 57, shopId: '3004', scene: 'yard-1' }),
]
