import dayjs from 'dayjs'
import { valueChecks } from '../helper/valueChecks'

/** Tells what is wrong with a value, or nothing when it passes. */
export type Check = (value: unknown) => string | undefined

/** The checks of a field in their order: the first message is the one to show. */
export type Rule = Check[]

/** The first message of a rule, or nothing when the value passes. */
export function failedCheck(rule: Rule = [], value: unknown) {
  for (const check of rule) {
    const message = check(value)
    if (message)
      return message
  }
}

export function required(message: string): Check {
  return value => value === undefined || value === null || !String(value).trim() ? message : undefined
}

/** Turns a yes-or-no test into a check. */
export function must(pass: (value: unknown) => boolean, message: string): Check {
  return value => pass(value) ? undefined : message
}

/** For amounts of which there must be some. */
export const above0 = (message: string) => must(value => Number(value) > 0, message)

/** For moments that forms propose, restore or hold for long: by the time they are sent they may be over. */
export function ahead(message: string): Check {
  return moment => moment && dayjs(String(moment)).isBefore(dayjs()) ? message : undefined
}

const { chinese, chineseCompany, email, isPhone, mobile, number, password } = valueChecks
const atLeast5 = (value: unknown) => String(value).length >= 5

export const formRules = {
  mobileRule: [required('请输入手机号'), must(mobile, '手机号码格式不正确')],
  accountRule: [required('请输入账号'), must(atLeast5, '账号长度不能小于5位')],
  emailRule: [required('请输入新邮箱'), must(email, '邮箱格式不正确')],
  emailCodeRule: [required('请输入邮箱验证码')],
  passwordRule: [
    required('请输入密码，密码长度必须介于 8 和 16 之间'),
    must(password, '密码必须由数字、大小写字母、特殊字符组成!'),
  ],
  usernameRule: [required('请输入用户名'), must(atLeast5, '用户名长度不能小于5位')],
  codeRule: [required('请输入验证码')],
  realNameRule: [required('请输入姓名'), must(chinese, '请输入汉字')],
  invoiceTitleRule: [required('请输入发票抬头名称'), must(chineseCompany, '请输入汉字')],
  taxNoRule: [required('请输入税号')],
  invoiceAccountNameRule: [required('请输入开票抬头人')],
  bankNameRule: [required('请输入开户行'), must(chineseCompany, '请输入汉字')],
  accessRule: [required('请选择获取方式')],
  recipientNameRule: [required('请输入')],
  recipientAccountRule: [required('请输入')],
  bankCardNoRule: [required('请输入银行卡号'), must(number, '请输入正确账号')],
  alipayAccountRule: [required('请输入支付宝账号'), must(value => email(value) || mobile(value), '请输入正确账号')],
  consigneeRule: [required('请输入收货人姓名')],
  regionRule: [required('请选择您的位置')],
  addressRule: [required('请输入详细地址')],
  taxpayerNoRule: [required('请输入纳税人识别号/身份证号')],
  phoneRule: [required('请输入电话'), must(isPhone, '电话格式不正确')],
  bankAccountRule: [required('请输入开户行账号')],
  shipCodeRule: [required('请输入船舶代码')],
  shipTypeRule: [required('请选择船舶类型')],
  imoRule: [required('请输入IMO号')],
  shipNameEnRule: [required('请输入英文船名')],
  shipNameCnRule: [required('请输入中文船名')],
  shipCompanyRule: [required('请输入船公司')],
  contentRule: [required('请输入内容')],
  ratingScoreRule: [must(score => Number(score) >= 1, '请填写评分')],
  entNameRule: [required('请输入企业名称')],
  licenseNoRule: [required('请输入社会统一信用代码')],
  legalPersonNameRule: [required('请输入姓名')],
  idCardNoRule: [required('请输入身份证号'), must(value => String(value).length === 18, '身份证号不正确')],
} satisfies Record<string, Rule>
