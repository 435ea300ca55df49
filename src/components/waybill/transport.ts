/*
 * Turns a waybill's state into the step its driver may take next and into the form which that step
 * needs. nextTransport picks one of four Transport objects by status; its `step` and `byWater`
 * then steer voyageFields and lineFields, which build the form rows, and nextLine, which adds a
 * container. valuesOf fills the form from the waybill, and the chosen object's `send` takes a
 * waybill to the gateway. No function here keeps state between calls.
 */
import type { ProofStep } from './proofPhotos'
import type { ApiReply } from '@/orlet/api/request'
import type { Voyage, Waybill, WaybillCargo } from '@/orlet/api/waybill'
import type { FormRow } from '@/orlet/components/form'
import type { Rule } from '@/orlet/config/formRules'
import type { DictItem } from '@/orlet/store/dict'
import waybillApi, { waterageCompeted, waterageDeliver } from '@/orlet/api/waybill'
import { must, required } from '@/orlet/config/formRules'
import { codeOf } from '@/orlet/helper/codeOf'

/** How a transport is started or ended, by road or by water. */
export interface Transport {
  step: ProofStep
  byWater: boolean
  title: string
  submitText: string
  success: string
  send: (waybill: Waybill) => Promise<ApiReply>
}

/**
 * Each half is shared by road and water, so the two ways differ just in `byWater` and `send`.
 */
const start = { step: 'start', title: '开始运输', submitText: '提交申请', success: '开始运输成功' } as const
const end = { step: 'end', title: '运输结束', submitText: '运输结束', success: '结束运输成功' } as const

export const startSelect: Transport = { ...start, byWater: false, send: waybillApi.deliverWaybill }
export const endSelect: Transport = { ...end, byWater: false, send: waybillApi.competedWaybill }
export const startShipSelect: Transport = { ...start, byWater: true, send: waterageDeliver }
export const endShipSelect: Transport = { ...end, byWater: true, send: waterageCompeted }

/**
 * The status can be text or a number: '2' and 2 both count as rejected, and a missing one becomes
 * NaN, which equals nothing.
 */
export const isRejected = ({ checkStatus }: Waybill) => Number(checkStatus) === 2

/** The driver's next step, by the waybill's own state. By road a rejected proof is sent again from the waybill's own screen; those who sail have none. */
export function nextTransport(waybill: Waybill, byWater: boolean) {
  // The switch compares strictly, so '3' has to become 3 before it can meet a case. A status
  // without a case yields undefined: no step is open.
  switch (Number(waybill.waybillStatus)) {
    case 2: return byWater ? startShipSelect : startSelect
    case 3: return byWater ? endShipSelect : endSelect
    // The spread makes a copy, so the shared endShipSelect keeps its own title. Compare by `step`
    // and `byWater`, as this result is not the same object as endShipSelect.
    case 5: return byWater && isRejected(waybill) ? { ...endShipSelect, title: '重新上传' } : undefined
  }
}

const lineKeys = ['id', 'ctnType', 'ctnowner', 'ctnno', 'loadingWeight', 'unloadingWeight', 'weight', 'cargoCode', 'cargoName', 'goodName', 'packCode', 'packName', 'amount', 'unitName', 'hsCode', 'mark', 'seal'] as const
/**
 * The fields that lineOf turns into text. A key that is missing here keeps the type it arrived
 * with, so a field that becomes typed in the form belongs in this list too.
 */
const typedKeys = ['ctnType', 'ctnowner', 'ctnno', 'seal', 'loadingWeight', 'unloadingWeight', 'weight'] as const
/** A cargo line as it is edited: what is typed is text, the rest stays as it came. */
export type CargoLine = Record<typeof lineKeys[number], string>

export const blankLine = () => Object.fromEntries(lineKeys.map(key => [key, ''])) as CargoLine

/** A weight of 0 is one that nobody has entered yet. */
function lineOf(cargo: WaybillCargo): CargoLine {
  // The text versions come after the spread, so they win: a weight of 0 turns into '' and the
  // required rule asks for it, while 24.5 turns into '24.5'. The text '0' is truthy and stays.
  return { ...cargo, ...Object.fromEntries(typedKeys.map(key => [key, cargo[key] ? String(cargo[key]) : ''])) } as CargoLine
}

export interface TransportValues extends Voyage {
  lines: CargoLine[]
}

export function valuesOf(waybill: Waybill): TransportValues {
  const { vessel = '', voyage = '', blno = '', shipDate = '', bookingNo = '', businessNo = '', ctntrans = '', waybillCargoList } = waybill
  // With no cargo list, or an empty one, there is still one blank line to fill in.
  return { vessel, voyage, blno, shipDate, bookingNo, businessNo, ctntrans, lines: waybillCargoList?.length ? waybillCargoList.map(lineOf) : [blankLine()] }
}

/** One more container. On the road it is like the first one, but for what only one can have. */
export function nextLine({ byWater, step }: Transport, [first]: CargoLine[]): CargoLine {
  // By water every added container starts blank, as it does by road when there is no first line to
  // copy.
  if (byWater || !first)
    return blankLine()
  // At the start just the box number is cleared, so a loading weight of '24.5' carries over; at
  // the end seal, owner and the three weights are cleared as well.
  const own = step === 'start' ? { ctnno: '' } : { ctnno: '', seal: '', ctnowner: '', loadingWeight: '', unloadingWeight: '', weight: '' }
  // The empty id marks the line as new; with the first line's id it would pass for that same line.
  return { ...first, id: '', ...own }
}

export function voyageFields({ step }: Transport): FormRow<TransportValues>[] {
  return [
    { key: 'vessel', label: '船名', required: true, rule: step === 'start' ? [required('请填写船名')] : undefined },
    { key: 'voyage', label: '航次', required: true, rule: step === 'start' ? [required('请填写航次')] : undefined },
    { key: 'blno', label: '提单号' },
    { key: 'shipDate', label: '船期', kind: 'day' },
    { key: 'bookingNo', label: '订舱单号' },
    { key: 'businessNo', label: '业务号' },
    { key: 'ctntrans', label: '运输条款' },
  ]
}

/**
 * Four capital letters, then seven digits: 'TJLU3060214' passes, 'TJLU306021' is one digit short.
 */
const boxNumber: Rule = [required('请填写箱号'), must(value => /^[A-Z]{4}\d{7}$/.test(String(value)), '箱号格式错误')]

/** What is asked of one cargo line. */
export function lineFields({ byWater, step }: Transport, isBox: boolean, at: number, ctnTypes: DictItem[]): FormRow<CargoLine>[] {
  const isEnd = step === 'end'
  // Bulk is one cargo, however many lines tell of it.
  const isNeeded = isEnd && (isBox || !at)
  const carrier = byWater ? '船' : '车'
  const weight = (key: 'loadingWeight' | 'unloadingWeight' | 'weight', name: string) => ({
    key,
    label: `${name}(吨)`,
    kind: 'decimal' as const,
    placeholder: `请输入${name}`,
    maxlength: 8,
    required: isNeeded,
    rule: [
      ...isNeeded ? [required(`请填写${name}`)] : [],
      must(value => !(Number(value) < 0), `${name}不能小于0`),
    ],
  })
  // By road the type and owner of a box are hidden, and the seal appears at the end only. The
  // number is checked in each case but the start by road, where it may stay empty.
  const ofBox = [
    { key: 'ctnType', label: '箱型', kind: 'select', placeholder: '请选择', options: ctnTypes.map(({ value }) => ({ label: value, value })), visible: () => byWater },
    { key: 'ctnno', label: '箱号', placeholder: '请输入箱号', required: byWater || isEnd, format: codeOf, rule: byWater || isEnd ? boxNumber : undefined },
    { key: 'ctnowner', label: '箱主', placeholder: '请输入箱主', maxlength: isEnd ? undefined : 8, visible: () => byWater },
    { key: 'seal', label: '铅封号', placeholder: byWater ? '请输入铅封号' : '输入铅封号', required: isEnd, rule: isEnd ? [required('请填写铅封号')] : undefined, visible: () => byWater || isEnd },
  ] satisfies FormRow<CargoLine>[]
  // A box that starts by water is asked for no weights. Bulk shows them at the start too, though
  // they may stay empty there.
  return [
    ...isBox ? ofBox : [],
    ...isBox && byWater && !isEnd
      ? []
      : [weight('loadingWeight', `装${carrier}重量`), weight('unloadingWeight', `卸${carrier}重量`), weight('weight', '货物重量')],
  ]
}
