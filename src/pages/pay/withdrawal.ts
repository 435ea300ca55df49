/*
 * Describes the accounts that a withdrawal can go to, checks the amount and puts the rules in
 * words. accountKinds is the single source for the kinds: kindOfAccount finds an entry by the
 * account's type, and isComplete demands the fields listed there. A field added to a kind
 * therefore becomes required as well.
 */
import type { WithdrawalRules } from '@/orlet/api/pay'
import type { WithdrawalAccount } from '@/orlet/api/user'
import type { FormField } from '@/orlet/components/form'
import { formRules } from '@/orlet/config/formRules'
import { verifyNumberComma } from '@/orlet/helper/money'
import { yuanToFen } from '@/orlet/helper/yuanToFen'

type Fields = FormField<WithdrawalAccount>[]

const ownName: Fields[number] = { key: 'account_name', label: '真实姓名', kind: 'text', placeholder: '请输入您的真实姓名', rule: formRules.realNameRule }

/** The kinds of account that money can go to. Each asks for what it needs: only cards have a bank. */
export const accountKinds: { value: string, text: string, icon: string, title: string, fields: Fields }[] = [
  { value: 'wechat', text: '微信零钱', icon: 'wechat-pay', title: '绑定微信', fields: [ownName] },
  { value: 'alipay', text: '支付宝账户', icon: 'alipay', title: '绑定支付宝', fields: [
    ownName,
    { key: 'account_no', label: '支付宝', kind: 'text', placeholder: '请输入支付宝 邮箱/手机号', rule: formRules.alipayAccountRule },
  ] },
  { value: 'bank', text: '银行卡转账', icon: 'card', title: '绑定银行卡', fields: [
    { key: 'account_name', label: '持卡人', kind: 'text', rule: formRules.realNameRule },
    { key: 'account_header', label: '开户行', kind: 'text', rule: formRules.bankNameRule },
    { key: 'account_no', label: '银行卡号', kind: 'digits', rule: formRules.bankCardNoRule },
  ] },
]

export const kindOfAccount = (account?: WithdrawalAccount) => accountKinds.find(({ value }) => value === account?.type)

/**
 * The type must be one of accountKinds, as the entry is taken for granted. An empty text counts as
 * missing.
 */
export const isComplete = (account: WithdrawalAccount) => kindOfAccount(account)!.fields.every(({ key }) => account[key])

/** An amount in whole fen that is there to be withdrawn. */
export function isWithdrawable(amount: string, available: unknown) {
  const fen = yuanToFen(amount, true)
  // Both sides are compared in fen: 100.01 of 100.00 is 10001 against 10000 and fails. NaN fails
  // the first test, and a missing balance counts as 0.
  return fen > 0 && Number.isInteger(fen) && fen <= yuanToFen(String(available ?? 0), true)
}

/**
 * A rule that doesn't apply yields false in place of its text, and the filter at the end drops it.
 */
export function ruleLines({ min_amount, max_amount, max_num, num_unit, charge_rate_format, auto_arrival }: WithdrawalRules) {
  // A limit of 0 means there is none, so its half of the sentence is left out.
  const [min, max] = [Number(min_amount) > 0, Number(max_amount) > 0]
  return [
    (min || max) && `单次提现金额 ${min ? `最少 ${verifyNumberComma(String(min_amount))}元; ` : ''}${max ? `最多 ${verifyNumberComma(String(max_amount))}元;` : ''}`,
    max_num > 0 && `每${num_unit === 'day' ? '天' : '月'}最多可提现 ${max_num} 次;`,
    Number(charge_rate_format) > 0 && `每次收取提现手续费 ${charge_rate_format}%;`,
    `提现申请后将${auto_arrival ? '自动' : '审核后'}到账, 到账结果请查收对应渠道服务通知;`,
    '如有疑问请及时联系客服.',
  ].filter(line => typeof line === 'string')
}
