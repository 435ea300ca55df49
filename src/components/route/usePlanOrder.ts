import type { RouteOption } from '@/orlet/api/routeOption'
import type { FormRow } from '@/orlet/components/form'
import { computed, reactive, watch } from 'vue'
import { above0, must, required } from '@/orlet/config/formRules'
import { getDictData, labelOf } from '@/orlet/hooks/getDictData'
import { useDraft } from '@/orlet/hooks/useDraft'
import { madeOrder, newRouteOrder, routeOrder } from './routeOrder'
import { forgetTakenOffers } from './useTakenOffers'

const dayAfter = (day: string) => new Date(Date.parse(day) + 86_400_000).toISOString().slice(0, 10)

/** The conversation shows what was ordered from it, on whichever screen, and empties this when it ends. */
export const orderedPlans = reactive(new Set<string>())
const nameOf = ({ foundAt, id }: RouteOption) => `${foundAt} ${id}`
export const isOrdered = (plan?: RouteOption) => Boolean(plan) && orderedPlans.has(nameOf(plan!))

/** The order of a route that the assistant has planned, and the rows for what is still to be entered. */
export function usePlanOrder(plan: RouteOption | undefined, chosen?: number[]) {
  const cargoType = plan?.processedParams.cargoTypeEnum === 'S' ? 'S' : 'C'
  const isBoxed = () => cargoType === 'C'
  const { packing, ctn_type: boxTypes } = getDictData('packing', 'ctn_type')

  const form = reactive(newRouteOrder({ ctnType: plan?.processedParams.ctnType ?? '', ctnNum: plan?.boxes ?? '' }))
  /** What is entered for one plan holds for all that were found together. */
  const draft = useDraft(() => form, { name: `plans ${plan?.foundAt}` })
  watch(() => form.planShippingDate, (day) => {
    if (form.planArrivalDate <= day)
      form.planArrivalDate = ''
  })

  const today = new Date().toLocaleDateString('sv-SE')
  const fields = computed((): FormRow<any>[] => [
    { key: 'goodName', label: '货物描述', kind: 'textarea', maxlength: 200, counts: true, placeholder: '请输入货物描述（必填）', required: true, rule: [required('请输入货物描述')] },
    { key: 'totalWeight', label: '发货总重量', kind: 'decimal', unit: '吨' },
    { key: 'amount', label: '发货总数量', kind: 'digits', maxlength: 6, placeholder: '请输入数量' },
    { key: 'packCode', label: '包装', kind: 'select', options: packing },
    // The assistant may have heard of one that nobody has: the field shows none then.
    { key: 'ctnType', label: '箱型', kind: 'select', options: boxTypes.map(({ value }) => ({ value, label: value })), visible: isBoxed, required: true, rule: [must(type => boxTypes.some(({ value }) => value === type), '请选择箱型')] },
    { key: 'ctnNum', label: '发货总箱数', kind: 'digits', maxlength: 6, placeholder: '请输入箱数', visible: isBoxed, required: true, rule: [above0('请输入发货总箱数')] },
    { key: 'planShippingDate', label: '计划发运日期', kind: 'day', placeholder: '请选择日期', min: today },
    { key: 'planArrivalDate', label: '计划运抵日期', kind: 'day', placeholder: '请选择日期', min: form.planShippingDate ? dayAfter(form.planShippingDate) : today },
    { key: 'remark', label: '备注', kind: 'textarea', maxlength: 200, counts: true, placeholder: '请输入备注信息' },
  ])

  /** Nothing where the route has a gap. */
  const order = () => plan && routeOrder({ route: plan.sourceData, ends: plan.processedParams, cargoType, orderSource: '1', chosen }, { ...form, packName: labelOf(packing, form.packCode) })

  function markOrdered() {
    orderedPlans.add(nameOf(plan!))
    draft.forget()
    forgetTakenOffers('assistant')
  }

  return { form, draft, fields, order, makes: plan && madeOrder(plan.processedParams), markOrdered }
}

export const incompletePlan = '路线数据不完整，请重新规划路线'
