import type { FormRow } from '@/orlet/components/form'
import { given } from '@/components/portService/rules'
import { required } from '@/orlet/config/formRules'
import { codeOf } from '@/orlet/helper/codeOf'

/** A truck carries one box or two. Weights are tonnes as they were typed. */
export interface Boxes {
  ctnNo1: string
  weight1: string
  ctnNo2: string
  weight2: string
}

export const countRow: FormRow<{ ctnNum: number }> = { key: 'ctnNum', label: '箱量', kind: 'radio', options: [{ label: '1个', value: 1 }, { label: '2个', value: 2 }] }

/** Number and weight of a box. `other` is the number of one that lies there already; `known` numbers pass as the order has them: nobody can correct those here; `more` is for the own one. */
export function boxRows(box: 1 | 2, { isRequired = false, visible = () => true, weightHint = `请输入箱号${box}重量`, other = () => '', known = [], ...more }: { isRequired?: boolean, visible?: (values: any) => boolean, weightHint?: string, other?: () => string, known?: string[], [option: string]: unknown } = {}): FormRow<any>[] {
  const isBoxNumber = given(number => known.includes(number) || /^[A-Z]{4}\d{7}$/.test(number), '箱号格式错误，应为四位大写字母加七位数字')
  const weight = given(text => Number(text) > 0, `箱${box}重量必须为正数`)
  return [
    { key: `ctnNo${box}`, label: `箱号${box}`, kind: 'text', format: codeOf, visible, required: isRequired, rule: [...isRequired ? [required(`请填写箱号${box}`)] : [], isBoxNumber, given(number => number !== other(), '箱号重复')], ...more },
    { key: `weight${box}`, label: `箱${box}重量`, kind: 'decimal', placeholder: weightHint, unit: '吨', visible, rule: [weight] },
  ]
}

export const toWeight = (text: string) => text ? Number(text) : null
