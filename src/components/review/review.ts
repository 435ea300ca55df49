import type { Review } from '@/orlet/api/comment'
import type { Id } from '@/orlet/api/endpoint'
import { businessTypes, join, orderCargoName } from '@/components/trade/words'
import { readJson } from '@/orlet/platform/json'

interface Trade {
  createTime?: string
  sku_image_url?: string
  areaName?: string
  cargoType?: string
  ctnType?: string
  startAreaName?: string
  endAreaName?: string
  /** Of a work order: who issued it, and who carries it. */
  create_account_id?: Id
  create_account_name?: string
  belong_account_name?: string
}

/** The trade behind a review; `detail` is a text from elsewhere, which may be anything. */
export function tradeOf({ detail, cargoList, category, businessType = '' }: Partial<Review>) {
  const known = readJson<Trade>(detail) ?? {}
  const cargo = cargoList?.[0] ?? (known.cargoType ? known : undefined)
  const kind = `业务类型：${businessTypes[businessType] ?? ''}`
  return {
    ...known,
    /** Without the fractions of a second. */
    createTime: known.createTime?.split('.')[0],
    picture: known.sku_image_url,
    kind,
    text: `${kind}\n${Number(category) === 1 ? cargo ? join([orderCargoName(cargo.cargoType), cargo.ctnType]) : '' : known.areaName ?? ''}`,
  }
}

const day = 86_400_000

/** A review can be followed up once, within fifteen days. */
export function canFollowUp({ list, createTime = '', riskTag }: Partial<Review>, now = Date.now()) {
  return list?.length === 0 && Number(riskTag) !== -1 && Math.abs(now - new Date(createTime.replace(/-/g, '/').split('.')[0]!).getTime()) / day < 15
}

/** In one word, with its tone; nothing for what has no score. */
export function gradeOf({ averageScore }: Partial<Review>) {
  if (averageScore === undefined || averageScore === null)
    return {}
  return averageScore > 0 ? { status: '好评', tone: 'good' } : averageScore < 0 ? { status: '差评', tone: 'bad' } : { status: '中评', tone: 'wait' }
}
