import type { Id, Paged } from './endpoint'
import { GET, pageOf, query } from './endpoint'

export interface PaymentRecord {
  flowNumber: string
  /** 0 awaits confirmation. */
  status: Id
  createAccountId: Id
  parentPayerAccountId: Id
  businessType: string
  priceUnitName: string
  amount: Id
  billVerificateAmount: Id
  paymentMeans: Id
  paymentTime: string
  remarks: string
  /** On the receiving side. */
  payer?: string
  payerBankAccount?: string
  /** On the paying side. */
  partners?: string
  partnersBankAccount?: string
}

const records = pageOf<PaymentRecord>()

export default {
  getUpPayRecordPage: GET('/settlement/payrecord/upPayRecordPage', query<Paged<{ buyerAccountName?: string }>>(), records),
  getDownPayRecordPage: GET('/settlement/payrecord/downPayRecordPage', query<Paged<{ sellerAccountName?: string }>>(), records),
  page: GET('/settlement/payrecord/page', query<Paged>(), records),
}
