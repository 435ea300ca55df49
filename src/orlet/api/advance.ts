/*
 * Binds the calls for an account's advance balance and for its paged records.
 */
import type { Paged } from './endpoint'
import { answer, GET, pageOf, query } from './endpoint'

/** Money is in fen. */
export interface AdvanceRecord {
  id: string
  createTime: string
  /** "0" income, "1" expense, "2" refund. */
  type: string
  balance: number
  amount: number
}

/**
 * Both the answer and its balance may be missing, so a caller has to allow for either.
 */
export const getAdvanceAccountInfo = GET('/ivas/advanceAccountInfo/getAdvanceAccountInfo/{accountId}', answer<{ balance?: number } | null>())
export const getAdvanceAccountRecord = GET('/ivas/advanceAccountRecord/getPage', query<Paged<{ type?: string | number, startTime?: string, endTime?: string }>>(), pageOf<AdvanceRecord>())
