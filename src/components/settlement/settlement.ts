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

/** Where a paper stands, or whom it waits for, as `side` sees it. */
export function standing({ status }: Paper, awaited: Side, side: Side, statuses: DictItem[]) {
  if (String(status) !== '0')
    return { status: labelOf(statuses, status), tone: 'info' }
  return awaited === side ? { status: '待我确认', tone: 'good' } : { status: `待${sideNames[awaited]}确认`, tone: 'info' }
}

export const dayOf = (moment?: string) => moment?.split(' ')[0] || '-'

/** Whoever pays registers that, and the seller agrees. What somebody else registered is up to the buyer, on railways to the seller. */
export function payRecordWaitsFor({ createAccountId, parentPayerAccountId, businessType }: Pick<PaymentRecord, 'createAccountId' | 'parentPayerAccountId' | 'businessType'>): Side {
  return String(createAccountId) === String(parentPayerAccountId) || businessType === 'T' ? 'seller' : 'buyer'
}
