const textOf = (value: unknown) => String(value ?? '')
const matches = (pattern: RegExp) => (value: unknown) => pattern.test(textOf(value))

const mobile = matches(/^1[3-9]\d{9}$/)
const landline = matches(/^(?:0\d{2,3}-?)?[2-9]\d{6,7}(?:-\d{1,6})?$/)
const serviceLine = matches(/^[48]00-?\d{3}-?\d{4}$/)

/** Tests of single values; an empty value passes none of them. */
export const valueChecks = {
  mobile,
  isPhone: (value: unknown) => mobile(value) || landline(value) || serviceLine(value),
  /** Names of some peoples join their parts with a middle dot. */
  chinese: matches(/^\p{Script=Han}+(?:·\p{Script=Han}+)*$/u),
  /** Companies and banks may carry a place in brackets. */
  chineseCompany: matches(/^\p{Script=Han}[\p{Script=Han}·（）()]*$/u),
  number: matches(/^\d+$/),
  email: matches(/^\w+(?:[-.]\w+)*@[a-z0-9]+(?:[.-][a-z0-9]+)*\.[a-z0-9]+$/i),
  capitalOrNum: matches(/^[A-Z0-9]+$/),
  /** 8 to 16 characters with a digit, a capital, a small letter and a special character, and nothing else. */
  password: matches(/^(?=.*\d)(?=.*[A-Z])(?=.*[a-z])(?=.*[#!@$%^&*_+=.-])[\w#!@$%^&*+=.-]{8,16}$/),
}
