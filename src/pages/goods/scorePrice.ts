import type { ScoreGoods, ScoreSku } from '@/orlet/api/app'
import { yuanText } from '@/orlet/helper/money'

/** "￥ 10.00 + 500 积分"; without the money where there is none to pay. A specification may leave the points to its goods. */
export function scorePrice(goods: ScoreGoods, sku?: ScoreSku) {
  const money = [(sku ?? goods).price].flat()[0]
  const score = sku?.score ?? goods.score ?? 0
  const points = `${score} 积分`
  return Number(money) > 0 ? `${yuanText(money)}${score > 0 ? ' + ' : ' '}${points}` : points
}
