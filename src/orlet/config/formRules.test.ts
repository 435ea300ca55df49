/*
 * Runs values through one rule at a time by failedCheck and compares the first message; undefined
 * as the expected outcome means that the value passes.
 */
import { expect, it } from 'vitest'
import { failedCheck, formRules } from './formRules'

const format = '密码必须由数字、大小写字母、特殊字符组成!'

// Several rows sit right at a limit. "Abcdef1#" has 8 characters and passes, while
// "Abcdefghijklmno1#" has 17 and fails with the same message as a missing kind of character. The
// ID number fails with 17 characters and passes with 18.
it.each<[keyof typeof formRules, unknown, string | undefined]>([
  ['mobileRule', undefined, '请输入手机号'],
  ['mobileRule', '  ', '请输入手机号'],
  ['mobileRule', '1380000000', '手机号码格式不正确'],
  ['mobileRule', '13800000001', undefined],
  ['accountRule', 'abcd', '账号长度不能小于5位'],
  ['accountRule', 'abcde', undefined],
  ['passwordRule', '', '请输入密码，密码长度必须介于 8 和 16 之间'],
  ['passwordRule', 'Abcdef1#', undefined],
  ['passwordRule', 'Abcdefg1', format],
  ['passwordRule', 'Abcdefghijklmno1#', format],
  ['passwordRule', 'Abc def1#', format],
  ['emailRule', 'first.last@north-port.com', undefined],
  ['emailRule', 'first.last@port', '邮箱格式不正确'],
  ['realNameRule', '阿依古丽·买买提', undefined],
  ['realNameRule', '张three', '请输入汉字'],
  ['realNameRule', '张三（北港）', '请输入汉字'],
  ['invoiceTitleRule', '澜汐港（集团）有限公司', undefined],
  ['bankNameRule', '澜汐银行(北港支行)', undefined],
  ['bankCardNoRule', '6222 0000', '请输入正确账号'],
  ['alipayAccountRule', 'me@port.com', undefined],
  ['alipayAccountRule', '13800000001', undefined],
  ['alipayAccountRule', 'me', '请输入正确账号'],
  ['phoneRule', '022-25700000', undefined],
  ['phoneRule', '12', '电话格式不正确'],
  ['idCardNoRule', '12010119900101123', '身份证号不正确'],
  ['idCardNoRule', '12010119900101123X', undefined],
  ['ratingScoreRule', 0, '请填写评分'],
  ['ratingScoreRule', 1, undefined],
])('%s of %j says %s', (rule, value, message) => {
  expect(failedCheck(formRules[rule], value)).toBe(message)
})
