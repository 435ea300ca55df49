import type { ShipDeclaration, ShipDeclarationForm } from '@/orlet/api/innerShipApply'
import type { FormRow } from '@/orlet/components/form'
import dayjs from 'dayjs'
import { required } from '@/orlet/config/formRules'
import { toast } from '@/orlet/platform/dialogs'
import { chooseMoment } from '@/orlet/ui/choose'

const kinds = ['散装船', '集装箱船']
export const kindOptions = kinds.map((label, value) => ({ label, value: value as 0 | 1 }))
export const shipKind = (type?: number | string | null) => kinds[Number(type ?? -1)] ?? '未知'

/** Without decimals and leading zeros; nothing for a ship that carries nothing. */
export function wholeTonnes(typed: string) {
  return typed.split('.')[0]!.replace(/\D/g, '').replace(/^0+/, '')
}

export const workTypes = [{ label: '装船', value: 0 as const }, { label: '卸船', value: 1 as const }]
export const isLoading = ({ workType }: { workType: string | number }) => Number(workType) === 0
export const usesPower = ({ isUseElectricity }: { isUseElectricity: string | number }) => Number(isUseElectricity) === 1

export const orNone = (value: unknown) => value || '暂无'

/** The gateway sends words and codes. Nothing passes for approved that does not say so. */
export function reviewState(status?: string | number | null) {
  if (status === '已通过')
    return { status, tone: 'good' }
  return status === '已拒绝' || Number(status) === 1 ? { status: '已拒绝', tone: 'bad' } : { status: '审核中', tone: 'info' }
}

/** Where the cargo goes or comes from; only one of the two is asked for. */
export const cargoEndRows: FormRow<ShipDeclarationForm>[] = [
  { key: 'whereabouts', label: '货物去向', visible: isLoading, rule: [required('请输入货物去向')], required: true },
  { key: 'wherefrom', label: '货物来向', visible: values => !isLoading(values), rule: [required('请输入货物来向')], required: true },
]

/** Those who look after the shore power work from Monday to Friday. */
async function chooseWorkday(value?: string) {
  const moment = await chooseMoment('使用时间', { value, min: dayjs().format('YYYY-MM-DD HH:mm:00'), max: dayjs().add(1, 'year').format('YYYY-MM-DD HH:mm:00') })
  if (moment && dayjs(moment).day() % 6)
    return moment
  if (moment)
    void toast('请选择工作日')
}

export const contactRows: FormRow<ShipDeclarationForm>[] = [
  { title: '联系人信息' },
  { key: 'name', label: '姓名', placeholder: '请输入联系人姓名', required: true, rule: [required('请输入联系人姓名')] },
  { key: 'phone', label: '联系方式', placeholder: '请输入联系电话', required: true, rule: [required('请输入联系电话')] },
  { key: 'agentCompName', label: '货代公司', placeholder: '请输入货代公司名称', required: true, rule: [required('请输入货代公司名称')] },
]

export const powerRows: FormRow<ShipDeclarationForm>[] = [
  { key: 'remark', label: '备注信息' },
  { key: 'isUseElectricity', label: '使用岸电', kind: 'radio', required: true, options: [{ label: '不使用', value: 0 }, { label: '使用', value: 1 }] },
  {
    key: 'electricityTime',
    label: '使用时间',
    kind: 'pick',
    placeholder: '请选择日期和时间',
    visible: usesPower,
    required: true,
    rule: [required('请选择岸电使用时间')],
    text: time => time?.slice(0, 16),
    choose: chooseWorkday,
  },
]

/** What belongs to the other choice does not go out. */
export function cleaned<Form extends ShipDeclarationForm>(form: Form): Form {
  return {
    ...form,
    whereabouts: isLoading(form) ? form.whereabouts : '',
    wherefrom: isLoading(form) ? '' : form.wherefrom,
    electricityTime: usesPower(form) ? form.electricityTime : '',
  }
}

/** A stored picture as the gateway files it. */
export const fileOf = (fileUrl: string) => ({ fileName: fileUrl.split(/[/=]/).at(-1)!, fileUrl })
export const picturesOf = ({ files }: Pick<ShipDeclaration, 'files'>) => (files ?? []).map(({ fileUrl }) => fileUrl)
