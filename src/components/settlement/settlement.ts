import type { Id } from '@/orlet/api/endpoint'
import type { PaymentRecord } from '@/orlet/api/payrecord'
import type { DictItem } from '@/orlet/store/dict'
import { labelOf } from '@/orlet/hooks/getDictData'

/** The side of a deal from which its papers are read: sellers are owed, buyers owe. */
export type Side = 'seller' | 'buyer'

const sideNames: Record<Side, string> = { seller: '卖家', buyer: '买家' }

interface Paper {
  status?: Id
  createAccountId?: Id
  buyerParentAccountId?: Id
}

/** Who did not make out a paper has to agree to it. */
export function waitsFor({ createAccountId, buyerParentAccountId }: Paper): Side {
  return String(createAccountId) === String(buyerParentAccountId) ? 'seller' : 'buyer'
}

/** What a paper's status means to the user, as `ui-tone-…`. */
export const paperTones: Record<string, string> = { 0: 'wait', 1: 'good', 2: 'bad' }

/** Where a paper stands, or whom it waits for, as `side` sees it. */
export function standing({ status }: Paper, awaited: Side, side: Side, statuses: DictItem[]) {
  if (String(status) !== '0')
    return { status: labelOf(statuses, status), tone: paperTones[String(status)] }
  return awaited === side ? { status: '待我确认', tone: 'wait' } : { status: `待${sideNames[awaited]}确认`, tone: 'info' }
}

/** Whoever pays registers that, and the seller agrees. What somebody else registered is up to the buyer, on railways to the seller. */
export function payRecordWaitsFor({ createAccountId, parentPayerAccountId, businessType }: Pick<PaymentRecord, 'createAccountId' | 'parentPayerAccountId' | 'businessType'>): Side {
  return String(createAccountId) === String(parentPayerAccountId) || businessType === 'T' ? 'seller' : 'buyer'
}
