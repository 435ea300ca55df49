import type { Id, Page, Paged } from './endpoint'
import { answer, GET, query } from './endpoint'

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
  upPage: GET('/settlement/accountPayment/upPage', query<Filter>(), answer<Page<AccountPayment>>()),
  downPage: GET('/settlement/accountPayment/downPage', query<Filter>(), answer<Page<AccountPayment>>()),
  upAccountPage: GET('/settlement/accountPayment/upAccountPage', query<Filter>(), answer<Page<AccountPayment>>()),
  downAccountPage: GET('/settlement/accountPayment/downAccountPage', query<Filter>(), answer<Page<AccountPayment>>()),
  getAccountDetail: GET('/settlement/accountPayment/getAccountDetail', query<Paged<{ id: Id, buyerAccountName?: string }>>(), answer<Page<AccountPaymentItem>>()),
}
