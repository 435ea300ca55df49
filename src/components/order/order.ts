import type { FeeLine, RouteNode, ServiceOrder, TransportOrder, WaybillTab } from '@/orlet/api/order'
import type { Amount } from '@/orlet/helper/money'
import { join, modeName } from '@/components/trade/words'
import { known } from '@/orlet/helper/known'
import { moneyText } from '@/orlet/helper/money'

/** What the details read; which fields are there follows from the kind of order. */
export type Order = Partial<Omit<TransportOrder, keyof ServiceOrder> & ServiceOrder> & Pick<TransportOrder, 'orderId' | 'status' | 'confirmStatus'>

/** "￥ 2,680.00"; an amount of -1 follows the real carriage. */
export function totalText(fen?: Amount, currencyCode?: string) {
  return Number(fen) === -1 ? '以实际承运为准' : moneyText(fen ?? undefined, currencyCode ?? null)
}

/** The lines of a route in order. A route of one line comes without any below it. */
export function segmentsOf(tree?: RouteNode[] | null): RouteNode[] {
  return tree?.[0]?.children?.length ? tree[0].children : tree ?? []
}

/** Where a route passes; the last stop has no way on. */
export function stopsOf(tree?: RouteNode[] | null): { place: string, mode?: string }[] {
  const end = tree?.at(-1)
  return end
    ? [
        ...segmentsOf(tree).map(({ startCountryName, startAreaName, startName, businessType }) => ({
          place: join([startCountryName, startAreaName, startName], '-'),
          mode: businessType,
        })),
        { place: join([end.endCountryName, end.endAreaName, end.endName], '-') },
      ]
    : []
}

/** From where to where a line leads: places abroad go by their country. */
export function endsOf(line: WaybillTab): [start: string, end: string] {
  return [
    line.startCountryCode === 'CN' ? line.startAreaName : line.startCountryName,
    line.endCountryCode === 'CN' ? line.endAreaName : line.endCountryName,
  ]
}

/** As the buyer reads it; the seller knows every place by its area. */
export const lineText = (line: WaybillTab, [start, end] = endsOf(line)) => known`${modeName(line.businessType)}(${start}->${end})`
export const areaLineText = (line: WaybillTab) => lineText(line, [line.startAreaName, line.endAreaName])

export function feeRows({ feeCategoryName, feeName, unitName, currencyName, unitPriceTake }: FeeLine) {
  return [
    { label: '类别', value: feeCategoryName },
    { label: '费目', value: feeName },
    { label: '单位', value: unitName },
    { label: '货币', value: currencyName },
    { label: '价格', value: totalText(unitPriceTake) },
  ]
}
