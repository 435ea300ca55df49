import type { Id, Paged } from './endpoint'
import { GET, pageOf, query } from './endpoint'

export interface AccountPayment {
  id: string
  /** "AR" advance receipt, "AP" advance payment, "R" receivable, "P" payable. */
  billType?: string
  sellerAccountName?: string
  buyerAccountName?: string
  businessType?: string
  /** Money is in fen. */
  price?: number
  hasFlowPrice?: number
  payStatus?: Id
  priceUnitName?: string
  remarks?: string
  /** 0 waits to be confirmed. */
  status?: Id
  createAccountId?: Id
  buyerParentAccountId?: Id
  createTime?: string
}

export type AccountPaymentItem = Pick<AccountPayment, 'id' | 'billType' | 'price' | 'priceUnitName'> & { billId?: Id }

type Filter = Paged<{ billType: string, buyerAccountName?: string, sellerAccountName?: string }>

/** "up" is what the active account is owed, "down" what it owes. */
export default {
  upPage: GET('/settlement/accountPayment/upPage', query<Filter>(), pageOf<AccountPayment>()),
  downPage: GET('/settlement/accountPayment/downPage', query<Filter>(), pageOf<AccountPayment>()),
  upAccountPage: GET('/settlement/accountPayment/upAccountPage', query<Filter>(), pageOf<AccountPayment>()),
  downAccountPage: GET('/settlement/accountPayment/downAccountPage', query<Filter>(), pageOf<AccountPayment>()),
  getAccountDetail: GET('/settlement/accountPayment/getAccountDetail', query<Paged<{ id: Id, buyerAccountName?: string }>>(), pageOf<AccountPaymentItem>()),
}
