import type { Check } from '@/orlet/config/formRules'
import { must } from '@/orlet/config/formRules'

/** A field that may stay empty, but not hold just anything. */
export const given = (pass: (text: string) => boolean, message: string): Check => must(value => !value || pass(String(value)), message)

/** Two to four Chinese characters, or two such parts joined by a middle dot. */
export const personName = (message: string) => given(name => /^[\u4E00-\u9FA5]{2,4}(?:·[\u4E00-\u9FA5]{2,4})?$/.test(name), message)
export const boxNumber = given(number => /^[A-Z]{4}\d{7}$/.test(number), '请输入正确箱号')
export const wholeNumber = given(count => /^[1-9]\d*$/.test(count), '请输入大于0的整数')
export const positiveNumber = given(text => /^(?:[1-9]\d*|(?:0|[1-9]\d*)?\.\d+)$/.test(text) && Number(text) > 0, '请输入大于0的整数或小数')
