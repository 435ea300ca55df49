import type { Goods, GoodsDetail, KeptGoods } from '@/orlet/api/goods'
import { gatewayPicture } from '@/orlet/api/storedFile'
import { toDate } from '@/orlet/helper/date'
import { fenToYuan, goodsAmount, roundDownToNearestTen, unitConversion, verifyNumberComma } from '@/orlet/helper/money'
import { toast } from '@/orlet/platform/dialogs'
import { readJson } from '@/orlet/platform/json'
import { toAddress } from '@/orlet/platform/pageStack'
import { go, openLogin } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'

type Price = Pick<Goods, 'showPrice' | 'showPriceCurrencyCode'>

/** The lowest price of a goods: "￥ 2,680.00起", or "￥ 面议". */
export function goodsPrice({ showPrice, showPriceCurrencyCode }: Price) {
  const price = Number(showPrice) > 0 ? `${verifyNumberComma(fenToYuan(showPrice))}起` : '面议'
  return `${unitConversion(showPriceCurrencyCode)} ${price}`.trim()
}

/** A goods as `SGoodsItem` shows it among those that the user has kept. */
export function goodsLine(goods: Partial<Goods>) {
  const { skuName: title, skuAttachmentList, skuTagList, showPrice, showPriceCurrencyCode: currency } = goods
  return {
    title,
    img: skuAttachmentList?.[0]?.attachmentUrl,
    unit: currency ? `约${unitConversion(currency)}` : ' ',
    price: goodsAmount(showPrice),
    skuTagList: skuTagList?.slice(0, 3).map(({ id, tagName }) => ({ id, tagName })),
  }
}

/** Sales are told in tens. */
export function salesText({ salesVolume = 0 }: Pick<Goods, 'salesVolume'>) {
  const tens = roundDownToNearestTen(salesVolume)
  return `${verifyNumberComma(tens)}${Number(tens) >= 50 ? '+' : ''}`
}

export function pictureOf({ skuAttachmentList }: Pick<Goods, 'skuAttachmentList'>) {
  return gatewayPicture(skuAttachmentList?.[0]?.attachmentUrl, '/static/index/goods/goods1.jpg')
}

/** The rows of a goods' table of parameters. */
export function parametersOf({ attributeList }: Pick<GoodsDetail, 'attributeList'>) {
  const rows = readJson<{ key: string, value: string }[]>(attributeList)
  return Array.isArray(rows) ? rows.map(({ key, value }) => ({ label: key, value })) : []
}

/** Whether a goods is on sale, and for how long. */
export function saleStatus({ effectiveDate, expiringDate }: Pick<GoodsDetail, 'effectiveDate' | 'expiringDate'>, now = Date.now()) {
  if (effectiveDate && now < +toDate(effectiveDate))
    return '未开售'
  const left = expiringDate ? +toDate(expiringDate) - now : undefined
  if (left === undefined)
    return ''
  return left < 0 ? '已过期' : `剩余${Math.ceil(left / 86_400_000)} 天`
}

const pages: Record<number, string> = { 1: '/pages/goods/index', 2: '/pages/goods/service_index' }

/** Whoever signs in on the way arrives at the goods that was tapped. Records that name no kind are of transports. */
export function openGoods({ id, category = 1, platformBuilt }: Pick<Goods, 'id' | 'platformBuilt'> & Partial<Pick<Goods, 'category'>>) {
  const path = pages[category]
  if (!useUserStore().isLogin) {
    openLogin(path && toAddress({ path, query: { id } }))
    return void toast('请先登录')
  }
  if (platformBuilt)
    return void toast('该商品请去网页端下单 ')
  if (path)
    go(path, { id })
}

/** A goods that the user kept or looked at. */
export function openKept({ skuId, skuDetail }: KeptGoods) {
  openGoods({ ...skuDetail, id: skuId })
}
