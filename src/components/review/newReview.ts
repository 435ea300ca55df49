import type { NewReview, RatingDimension, ReviewedOrder } from '@/orlet/api/comment'
import type { Id } from '@/orlet/api/endpoint'
import { formatDate } from '@/orlet/helper/date'

/** What a review needs to know of its trade: who bought, who sold, and what. */
export type ReviewedTrade = Pick<ReviewedOrder, 'createAccountId' | 'createAccountName' | 'belongAccountId' | 'belongAccountName'>
  & Partial<Pick<ReviewedOrder, 'skuId' | 'skuName' | 'category'>> & { tradeId: Id }

export interface Phrase { id: string, tagDescription: string }
export const phraseLine = ({ tagDescription }: Phrase) => `${tagDescription}：好评`

/** Ids of the tapped phrases that still stand in the text, in the order of the taps. */
export function phrasesIn(text: string, tapped: Phrase[]) {
  const lines = text.split('\n')
  return tapped.filter((phrase) => {
    const at = lines.indexOf(phraseLine(phrase))
    return at >= 0 && lines.splice(at, 1)
  }).map(({ id }) => id).join(',')
}

export interface Writing {
  /** 1 an order, 2 a work order. */
  tradeType: 1 | 2
  /** Who writes: 0 the buyer, 1 the seller. */
  party: 0 | 1
}

/** What a review and a follow-up say alike. `followed` is the review that is followed up. */
export function commentOf(trade: ReviewedTrade, { tradeType, party }: Writing, { text, isShowName, followed }: { text: string, isShowName: number, followed?: Id }) {
  const { tradeId, skuId, skuName } = trade
  return {
    tradeType,
    pid: followed ?? 0,
    followId: followed ?? 0,
    tradeId,
    ...tradeType === 1 && { skuId, skuName },
    commentForAccount: party ? trade.createAccountId : trade.belongAccountId,
    commentForAccountName: party ? trade.createAccountName : trade.belongAccountName,
    partyType: party,
    commentType: followed ? 1 : 0,
    commentContent: text,
    commentTime: formatDate(Date.now())!,
    isShowName,
  }
}

/** Five stars travel as 2, three as 0. Everything else of a dimension goes back as it came, but for its place. */
export function ratingsOf(dimensions: RatingDimension[], stars: Record<string, unknown>): NewReview['tradeRatingDTO'] {
  return dimensions.map(({ sort, ...dimension }) => ({ ...dimension, ratingScore: Number(stars[dimension.id]) - 3 }) as NewReview['tradeRatingDTO'][number])
}
