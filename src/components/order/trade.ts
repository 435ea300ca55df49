import type { Review } from '@/orlet/api/comment'
import { businessTypes, cargoName, join } from '@/components/trade/words'
import { parseJson } from '@/orlet/platform/json'

/** The trade behind a review; `detail` is a text from elsewhere, which may be anything. */
export function tradeOf({ detail, cargoList, category, businessType = '' }: Partial<Review>) {
  let known: { createTime?: string, sku_image_url?: string, areaName?: string } | null = null
  try {
    known = parseJson(detail ?? '')
  }
  catch {}
  const { createTime, sku_image_url: picture, areaName = '' } = known ?? {}
  const cargo = cargoList?.[0]
  return {
    /** Without the fractions of a second. */
    createTime: createTime?.split('.')[0],
    picture,
    text: `业务类型：${businessTypes[businessType] ?? ''}\n${Number(category) === 1 ? cargo ? join([cargoName(cargo.cargoType), cargo.ctnType]) : '' : areaName}`,
  }
}

const day = 86_400_000

/** A review can be followed up once, within fifteen days. */
export function canFollowUp({ list, createTime = '' }: Partial<Review>, now = Date.now()) {
  return list?.length === 0 && Math.abs(now - new Date(createTime.replace(/-/g, '/').split('.')[0]!).getTime()) / day < 15
}
