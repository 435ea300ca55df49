import type { Id } from '@/orlet/api/endpoint'
import type { CargoSource, Quote } from '@/orlet/api/order'
import type { DictItem } from '@/orlet/store/dict'
import { unitPriceText } from '@/components/trade/words'
import { known } from '@/orlet/helper/known'
import { fenToYuan } from '@/orlet/helper/money'
import { modal } from '@/orlet/platform/dialogs'
import { go } from '@/orlet/router'

/** Words for the codes of the freight market. The gateway sends them as numbers and as texts. */
type Words = Record<Id, string>

export const carriers: Words = { 0: '个人', 1: '公司', 2: '不限' }
export const capacityTypes: Words = { 1: '车', 2: '船', 3: '不限' }
export const sourceStatuses: Words = { '0': '有效', '1': '发货中', '2': '订单完成', '-1': '已关闭', '-2': '已过期' }
export const priceLabels: Words = { 0: '预算金额', 1: '最大价格' }

/** A code that the list lacks leaves its place empty, so that the others keep theirs. */
export function codeLabels(list: DictItem[], codes: unknown) {
  return String(codes ?? '').split(',').map(code => list.find(({ value }) => value === code)?.label ?? '').join(' / ')
}

export type Price = Pick<Quote, 'totalPrice' | 'currencyName' | 'unitName'>

/** "9.50人民币（元）/箱", as the gateway keeps the price of an adopted quote. */
export function adoptedPrice({ totalPrice, currencyName, unitName = '' }: Price) {
  return `${fenToYuan(totalPrice)}${currencyName}/${unitName}`
}

/** What both sides agree on, of a source or of a quote. Whoever answers an offer has seen these as they are. */
export function termsOf({ totalPrice, unitCode, cftType, ctnNum, totalWeight, cblDemandCftCargoBaseVO: cargo }: Partial<CargoSource & Quote>) {
  return [totalPrice, unitCode, cftType, cargo?.ctnNum ?? ctnNum, cargo?.totalWeight ?? totalWeight].join()
}

export const sourceDicts = ['vehicle_model', 'vehicle_length', 'ship_type'] as const
export type SourceDicts = Record<typeof sourceDicts[number], DictItem[]>

/** What lorries or ships a source wants. Nothing where it takes either. */
export function vehicleRows({ capacityType, vehicleCode, vehicleLength }: CargoSource, dicts: SourceDicts) {
  const isTruck = Number(capacityType) === 1
  return [
    { label: '车长', value: codeLabels(dicts.vehicle_length, vehicleLength), shown: isTruck },
    { label: '车型', value: codeLabels(dicts.vehicle_model, vehicleCode), shown: isTruck },
    { label: '船型', value: codeLabels(dicts.ship_type, vehicleCode), shown: Number(capacityType) === 2 },
  ]
}

/** The section "货物信息" of a source's details. */
export function cargoRows({ cftType, totalPrice, currencyName, unitName, cargoType, remark, cblDemandCftCargoBaseVO: cargo }: CargoSource) {
  return [
    { label: priceLabels[cftType] ?? '', value: unitPriceText(totalPrice, currencyName, unitName), shown: cftType in priceLabels },
    { label: '集装箱数', value: known`${cargo?.ctnNum}箱`, shown: cargoType === 'C' },
    { label: '总重量', value: cargo?.totalWeight && `${cargo.totalWeight}吨` },
    { label: '货物信息', value: cargo?.goodName },
    { label: '备注', value: remark || '暂无' },
  ]
}

/** To the minute. */
export const minuteOf = (moment = '') => moment.slice(0, 16)

/** Refusals for want of one of these qualifications lead to the screen where it is applied for. */
export function offerQualification(page: string, ...names: string[]) {
  return (reason: string) => {
    const isMissing = names.some(name => reason === `未进行${name}认证`)
    if (!isMissing && !names.some(name => reason === `${name}认证已过期`))
      return false
    void modal({ title: isMissing ? '未认证' : '认证已过期', content: `${reason}，是否前往认证？` }).then(agreed => agreed && go(page))
    return true
  }
}
