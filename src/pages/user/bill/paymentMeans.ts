/** The kinds of payment account, by the gateway's codes: how their name and number are called in the list and in the form. */
export const paymentMeans = [
  { code: '32', tab: '银行支付信息', list: ['银行名称', '银行卡号'], form: ['开户行名称', '开户行卡号'] },
  { code: '72', tab: '微信支付信息', list: ['微信号名称', '微信账号'], form: ['微信号名称', '微信账号'] },
  { code: '71', tab: '支付宝支付信息', list: ['支付宝名称', '支付宝账号'], form: ['支付宝名称', '支付宝账号'] },
] as const

export const meansOf = (code?: string) => paymentMeans.find(means => means.code === code)
