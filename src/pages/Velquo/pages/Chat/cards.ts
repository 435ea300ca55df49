import type { KeptGoods } from '@/orlet/api/goods'
import type { ServiceOrder, TransportOrder } from '@/orlet/api/order'
import { fenToYuan, goodsAmount, moneyText, priceText, unitConversion } from '@/orlet/helper/money'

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
    price: goodsAmount(showPrice),
    category,
  }
}

function orderPrice({ totalPrice, currencyName = '' }: AskedOrder) {
  const amount = Number(totalPrice)
  return amount === -1 ? priceText(amount) : (amount ? fenToYuan(totalPrice) : '面议') + currencyName
}

const confirmations: Record<number, string> = { 0: '待确认', 1: '已确认' }

export function orderCard(order: AskedOrder): OrderCard {
  const { belongAccountId, category, orderId, createTime, skuImageUrl, skuName, status, confirmStatus, statusRemark } = order
  return {
    belongAccountId,
    category,
    orderId,
    createTime,
    imgUrl: skuImageUrl,
    skuName,
    price: orderPrice(order),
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
  // Older cards carry the -1 fen of an order without a fixed price as an amount.
  if (yuan < 0)
    return priceText(-1)
  const currency = price.replace(/^[\d.]+/, '')
  return moneyText(yuan * 100, currency || 'CNY')
}
