import type { FormItem, FormItemType, FormOption, OrganisationEntry } from '@/orlet/api/oa'
import type { FormField } from '@/orlet/components/form'
import { required } from '@/orlet/config/formRules'
import { settings } from '@/orlet/config/settings'
import { inCapitals } from '@/orlet/helper/capitals'
import { known } from '@/orlet/helper/known'
import { pick } from '@/orlet/router'
import { chooseArea, chooseOption, chooseTime } from '@/orlet/ui/choose'

export const nameOf = (one: OrganisationEntry) => 'realname' in one ? one.realname : one.name
const namesOf = (chosen: OrganisationEntry[] = []) => chosen.map(nameOf).join('、')

/** These only tell something: whatever their definition says, nobody can fill them in. */
const stillTypes: FormItemType[] = ['Sequence', 'Description', 'Layout']

/** Their values are lists, but for an empty text where nothing was chosen yet. */
const listTypes: FormItemType[] = ['SingleSelect', 'MultiSelect', 'SelectUser', 'SelectDept']

/** Form items come as JSON text, with whatever the flow's author left empty. */
export const wholeItems = (items: FormItem[]): FormItem[] => items.map(item => ({ ...item, name: item.name ?? '', props: item.props ?? {} }))

type Widget = (item: FormItem) => Partial<FormField>

/** What the user meets for each type of item. The start form draws the others itself. */
const widgets: Partial<Record<FormItemType, Widget>> = {
  Input: () => ({ kind: 'text' }),
  Textarea: () => ({ kind: 'textarea' }),
  Number: () => ({ kind: 'decimal' }),
  Money: () => ({ kind: 'decimal', unit: '元', hint: inCapitals }),
  Date: () => ({ kind: 'day' }),
  Time: ({ name }) => ({ kind: 'pick', choose: time => chooseTime(name, time, { seconds: true }) }),
  DateTime: () => ({ kind: 'moment' }),
  SingleSelect: ({ name, props: { options = [] } }) => ({
    kind: 'pick',
    text: (chosen?: FormOption[]) => chosen?.[0]?.value,
    async choose(chosen?: FormOption[]) {
      const taken = await chooseOption(name, options.map(({ key, value }) => ({ label: value, value: key })), chosen?.[0]?.key)
      return taken && options.filter(({ key }) => key === taken.value)
    },
  }),
  UploadImage: () => ({ kind: 'photo', ossNo: settings.storage.helpAndApprovals }),
  SelectUser: () => ({ kind: 'pick', placeholder: '请选择', text: namesOf, choose: chosen => pick('/pages/oa/components/forms/oa-user-list', {}, { record: chosen }) }),
  SelectDept: () => ({ kind: 'pick', placeholder: '请选择', text: namesOf, choose: chosen => pick('/pages/oa/components/forms/oa-dept-list', {}, { record: chosen }) }),
  Area: () => ({ kind: 'pick', placeholder: '请选择省市区', choose: async () => (await chooseArea('选择省市区'))?.map(({ areaName }) => areaName).join('-') }),
}

/** The form's row for an item; its value is the one that the gateway takes. */
export function fieldOf(item: FormItem): FormField {
  const { id, name, type, placeholder } = item
  const isAsked = Boolean(item.required) && !stillTypes.includes(type)
  return {
    key: id,
    label: name,
    kind: 'custom',
    required: isAsked,
    rule: isAsked ? [required(`请输入${name}`)] : undefined,
    clearable: !isAsked,
    ...widgets[type]?.(item),
    ...placeholder && { placeholder },
  }
}

/** What a start form begins with. The uploader of files begins with none: what goes out is what is on screen. */
export function firstValue({ type, props: { value } }: FormItem) {
  const isNone = type === 'UploadFile' || (listTypes.includes(type) && !Array.isArray(value))
  return isNone ? undefined : value
}

/** Each item's value under its id, null where it was left empty: flows decide by it. A group's are records, one for each line. */
export function paramMapOf(items: FormItem[]): Record<string, unknown> {
  return Object.fromEntries(items.map(({ id, type, props }) =>
    [id, type === 'Layout' ? ((props.value || []) as FormItem[][]).map(paramMapOf) : props?.value ?? null]))
}

/** A value in words, for types that are not shown as pictures or files. */
export function textOf({ type, props }: FormItem): string {
  const value = props?.value as any
  if (Array.isArray(value)) {
    return type === 'Layout'
      ? (value as FormItem[][]).map(line => line.map(item => known`${item.name}：${textOf(item)}`).join('，')).join('\n')
      : value.map(one => one?.realname ?? one?.name ?? one?.value ?? JSON.stringify(one)).join('、')
  }
  return typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '')
}
