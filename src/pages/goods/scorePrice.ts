import type { ScoreGoods, ScoreSku } from '@/orlet/api/app'
import { yuanText } from '@/orlet/helper/money'

/** "￥ 10.00 + 500 积分"; without the money where there is none to pay. */
export function scorePrice({ price, score = 0 }: Pick<ScoreGoods | ScoreSku, 'price' | 'score'>) {
  const money = [price].flat()[0]
  const points = `${score} 积分`
  return Number(money) > 0 ? `${yuanText(money)}${score > 0 ? ' + ' : ' '}${points}` : points
}
