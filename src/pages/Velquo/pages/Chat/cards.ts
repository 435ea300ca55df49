import type { KeptGoods } from '@/orlet/api/goods'
import type { ServiceOrder, TransportOrder } from '@/orlet/api/order'
import { fenToYuan, moneyText, unitConversion, verifyNumberComma } from '@/orlet/helper/money'

/** Goods and orders as they travel in messages; other clients read them too. */
export interface GoodsCard {
  skuId: string
  /** Stored path. */
  imgUrl?: string
  skuName?: string
  /** The sign of the currency. */
  unit?: string
  price: string
  /** 1 transport, others services. */
  category?: number
}

export interface OrderCard {
  /** The seller. */
  belongAccountId: string
  category?: number
  orderId: string
  createTime: string
  imgUrl?: string
  skuName?: string
  price: string
  status: string
}

/** As it arrives from others: nothing of it is certain. */
export type TradeData = Partial<GoodsCard & OrderCard>

export type AskedOrder = (TransportOrder | ServiceOrder) & { category?: number, currencyName?: string }

export function goodsCard({ skuId, skuName, skuDetail }: KeptGoods): GoodsCard {
  const { skuAttachmentList, showPrice, showPriceCurrencyCode, category } = skuDetail!
  return {
    skuId,
    imgUrl: skuAttachmentList?.[0]?.attachmentUrl,
    skuName,
    unit: unitConversion(showPriceCurrencyCode) || undefined,
    price: Number(showPrice) ? verifyNumberComma(fenToYuan(showPrice)) : '面议',
    category,
  }
}

const confirmations: Record<number, string> = { 0: '待确认', 1: '已确认' }

export function orderCard({ belongAccountId, category, orderId, createTime, skuImageUrl, skuName, totalPrice, currencyName, status, confirmStatus, statusRemark }: AskedOrder): OrderCard {
  return {
    belongAccountId,
    category,
    orderId,
    createTime,
    imgUrl: skuImageUrl,
    skuName,
    price: (Number(totalPrice) ? fenToYuan(totalPrice) : '面议') + (currencyName ?? ''),
    status: category === 1 && String(status ?? '') === '' ? confirmations[confirmStatus] ?? '待报价' : statusRemark,
  }
}

/** Orders carry theirs as "1234.50", with the currency's name behind it unless that goes without saying. */
export function shownPrice({ orderId, unit = '', price = '' }: TradeData) {
  if (!orderId)
    return price && `约${unit}${price}`
  const yuan = Number.parseFloat(price)
  if (Number.isNaN(yuan))
    return price.startsWith('面议') ? '面议' : price
  const currency = price.replace(/^[\d.]+/, '')
  return moneyText(yuan * 100, currency || 'CNY') + (unitConversion(currency) ? '' : currency)
}
