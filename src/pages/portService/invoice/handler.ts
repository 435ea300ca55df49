/*
 * Builds the form field that names the invoice handler, reading and writing the values object that
 * the caller passes in.
 */
import type { FormField } from '@/orlet/components/form'
import { required } from '@/orlet/config/formRules'
import { pick } from '@/orlet/router'

interface Handler { invoiceApplyAccountId: string, invoiceApplyAccountName: string }

/** Asks who looks after the invoices: one of the account's partners. */
export function handlerField(values: Handler, missing: string): FormField<Handler> {
  return {
    key: 'invoiceApplyAccountId',
    label: '票务处理人',
    kind: 'pick',
    required: true,
    rule: [required(missing)],
    placeholder: missing,
    // The field's own value is the id, so the name to show is looked up in the values.
    text: id => id ? values.invoiceApplyAccountName : '',
    async choose() {
      // Without a chosen partner the former one stays; otherwise id and name change together.
      const partner = await pick('/pages/portService/components/recipient')
      if (partner)
        Object.assign(values, { invoiceApplyAccountId: partner.partnerAccountId, invoiceApplyAccountName: partner.partnerAccountName })
    },
  }
}
