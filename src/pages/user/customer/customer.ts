/*
 * Supplies the labels for customer relationships, picks the name to show for a record, and wraps
 * deletion of one customer in a confirmed action.
 */
import type { CustomerRecord } from '@/orlet/api/customerManager'
import { delObjs } from '@/orlet/api/customerManager'
import { useAction } from '@/orlet/hooks/useAction'

export const customerList = '/pages/user/customer/list'

export const relationships = { PROVIDER: '上游货主', SUPPLIER: '下游供应商' } as const

/** The other side of the relation: the active account is always one of the two. */
export function customerName({ partnerRelationship, buyerAccountName, sellerAccountName }: CustomerRecord) {
  // 'PROVIDER' yields the buyer's name; every other value, a missing one included, yields the
  // seller's.
  return partnerRelationship === 'PROVIDER' ? buyerAccountName : sellerAccountName
}

export function useCustomerRemoval(after: { reload?: () => unknown, leave?: () => unknown }) {
  return useAction({
    ask: { title: '删除客户信息', content: '确认删除当前客户信息吗？' },
    call: (id: string) => delObjs([id]),
    success: '删除成功',
    ...after,
  })
}
