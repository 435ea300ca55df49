/*
 * Builds the field rows from which the forms of a cargo source are put together, with their rules
 * and choosers. Opening rows ask for route, parties and kind of cargo; closing rows ask for
 * transport and price. Rows that depend on other fields close over the form's values object, so
 * their rules see what it holds when they run. The time rows also write to that object, after
 * settleTimes has brought the moments into line.
 */
import type { useRoute } from './route'
import type { SourceTerms } from './source'
import type { SourceTimes } from './times'
import type { FormField, FormRow } from '@/orlet/components/form'
import type { DictItem } from '@/orlet/store/dict'
import dayjs from 'dayjs'
import { above0, ahead, must, required } from '@/orlet/config/formRules'
import { toast } from '@/orlet/platform/dialogs'
import { chooseMoment } from '@/orlet/ui/choose'
import { codeLabels } from './market'
import { earliestAfter, settleTimes } from './times'

/** Rows that the forms of a cargo source share; each form holds more than these know. */
type Rows = FormField[]

/**
 * Returns a list so that it can serve as a whole rule or be spread among others, as priceRows
 * does.
 */
export const positive = (message: string) => [above0(message)]

/** Less than a fen can't be paid. */
export const wholeFen = must(price => /^\d*(?:\.\d{0,2})?$/.test(String(price)), '价格最多两位小数')

export const contactRows: Rows = [
  { key: 'contacts', label: '联系人' },
  { key: 'contactMobile', label: '联系人电话', kind: 'mobile' },
]
const partyRows: Rows = [
  { key: 'sendName', label: '发货人' },
  { key: 'sendMobile', label: '发货人电话', kind: 'mobile' },
  { key: 'receiveName', label: '收货人' },
  { key: 'receiveMobile', label: '收货人电话', kind: 'mobile' },
]
const cargoTypeRow: FormField = { key: 'cargoType', label: '货物类型', kind: 'radio', options: [{ label: '集装箱', value: 'C' }, { label: '散货', value: 'S' }] }
export const durationRow: FormField = { key: 'prescription', label: '运输时效', kind: 'digits', unit: '天' }
export const capacityRow: FormField = { key: 'capacityType', label: '运力需求', kind: 'radio', options: [{ label: '车', value: 1 }, { label: '船', value: 2 }] }
export const carrierRow: FormField = { key: 'transportType', label: '承接类型', kind: 'radio', options: [{ label: '不限', value: 2 }, { label: '个人', value: 0 }, { label: '公司', value: 1 }] }
export const descriptionRow: FormField = { key: 'goodName', label: '货物描述', kind: 'textarea', required: true, rule: [required('请输入货物描述')] }

export const isBox = ({ cargoType }: Pick<SourceTerms, 'cargoType'>) => cargoType === 'C'

/**
 * An amount needs a packing, but may be left empty. With no packCode, 5 fails the first rule; 0
 * passes it and fails the second.
 */
export function amountRow(values: SourceTerms): FormField {
  return { key: 'amount', label: '货物数量', kind: 'digits', rule: [
    must(amount => !amount || Boolean(values.packCode), '请选择包装'),
    must(amount => amount === '' || Number(amount) !== 0, '货物数量不能为零'),
  ] }
}

/**
 * The unit has no row of its own here, so its rule sits on the price and ignores the price itself.
 */
export function priceRows(values: SourceTerms): Rows {
  return [
    { key: 'cftType', label: '需求类型', kind: 'radio', options: [{ label: '定价', value: 0 }, { label: '竞价', value: 1 }] },
    { key: 'totalPrice', label: '总价', kind: 'decimal', required: true, rule: [...positive('总价需大于0'), wholeFen, must(() => Boolean(values.unitCode), '请选择价格单位')] },
  ]
}

interface Wanted {
  trucks: DictItem[]
  lengths: DictItem[]
  ships: DictItem[]
  /** Picks lorries together with the lengths that fit them. */
  choose?: () => Promise<void>
  /** Begins the message that nothing was chosen. */
  lead?: string
}

/** The lorries or ships that are wanted. */
export function wantedRows({ trucks, lengths, ships, choose, lead = '' }: Wanted): Rows {
  // Ships and vehicles both write vehicleCode, so two rows share that key and capacityType decides
  // which one is visible.
  const row = (key: 'vehicleCode' | 'vehicleLength', label: string, kind: string, options: DictItem[], capacityType: number): FormField => ({
    key,
    label: `${label}(最多三种)`,
    kind: 'several',
    options,
    placeholder: `请选择${kind}`,
    // Strict comparison: capacityType has to be a number, which changesOf ensures for sources
    // already listed.
    visible: (values: SourceTerms) => values.capacityType === capacityType,
    required: true,
    rule: [required(`${lead}至少选择一种${kind}`), must(codes => String(codes).split(',').length <= 3, `最多选择三种${kind}`)],
  })
  // Where a chooser is given, it replaces the multiple choice for vehicles and lengths, and the
  // codes are shown by their labels. The spread keeps visibility and rules. Ships stay a multiple
  // choice in either case.
  const pickedRow = (field: FormField, options: DictItem[]): FormField => choose
    ? { ...field, kind: 'pick', choose, text: codes => codes && codeLabels(options, codes) }
    : field
  return [
    row('vehicleCode', '船舶类型', '船型', ships, 2),
    pickedRow(row('vehicleCode', '车辆类型', '车型', trucks, 1), trucks),
    pickedRow(row('vehicleLength', '车长', '车长', lengths, 1), lengths),
  ]
}

/** What both forms of a new source ask first: where, whose and what kind. */
export function openingRows(sideRows: ReturnType<typeof useRoute>): FormRow[] {
  // The same row builder serves both ends of the route; only the side and the wording differ.
  return [
    { title: '路线信息' },
    ...sideRows('start', { area: '起始地', node: '起始地节点', nodeHint: '请选择起始地节点', address: '起始地详细地址' }),
    ...sideRows('end', { area: '目的地', node: '目的地节点', nodeHint: '请选择目的地节点', address: '目的地详细地址' }),
    { title: '收发货人信息' },
    ...partyRows,
    { title: '联系方式' },
    ...contactRows,
    { title: '货物信息' },
    cargoTypeRow,
  ]
}

/** What they ask last: carried by whom, and for how much. */
export function closingRows(values: SourceTerms, wanted: Wanted): FormRow[] {
  return [
    { title: '运力需求' },
    capacityRow,
    carrierRow,
    ...wantedRows(wanted),
    { key: 'remark', label: '备注' },
    { title: '价格要求' },
    ...priceRows(values),
  ]
}

/** Times at half hours within a week, which settle each other. */
export function timeRows(values: SourceTimes): Rows {
  // Read once when the rows are built, so the range of days stays put while the form is open.
  // Proposals and settleTimes read the clock anew.
  const openedAt = dayjs()
  /** What is on the market already may have begun to load. */
  const before = { ...values }
  const limits = { min: openedAt.format('YYYY-MM-DD'), max: openedAt.add(7, 'day').format('YYYY-MM-DD'), halfHours: true }

  // A loading time passes unchanged even if it is over, by comparison with the copy in before. The
  // deadline gets no such exception and must lie ahead.
  const row = (key: keyof SourceTimes, label: string, missing: string): FormField => ({
    key,
    label,
    kind: 'pick',
    placeholder: '选择时间',
    // Shows '2026-01-05 10:00' and leaves the seconds to the stored value.
    text: moment => moment.slice(0, 16),
    required: true,
    rule: [required(missing), moment => key !== 'deadline' && moment === before[key] ? undefined : ahead(`${label}已过，请重新选择`)(moment)],
    async choose() {
      // An end is proposed two hours after the start, or after the earliest start if none is
      // chosen; the others count from now. At 10:20 that proposes 12:00 for a start and 14:00 for
      // an end without one.
      const proposed = earliestAfter(key === 'loadingTimeEnd' ? values.loadingTimeStart || earliestAfter() : undefined)
      // A time already chosen takes precedence over the proposal.
      const moment = await chooseMoment(label, { ...limits, value: values[key] || proposed })
      if (!moment)
        return
      // Choosing one loading time can move the other too. The note is split off so that it is
      // shown but never stored among the values.
      const { note, ...times } = settleTimes({ ...values, [key]: moment }, key)
      // Writes into the object the form holds; before is a separate copy, so the rules still know
      // the original times.
      Object.assign(values, times)
      if (note)
        void toast(note)
    },
  })
  return [
    row('loadingTimeStart', '装货开始时间', '请选择装车开始时间'),
    row('loadingTimeEnd', '装货结束时间', '请选择装车结束时间'),
    row('deadline', '截止时间', '请选择截止时间'),
  ]
}
