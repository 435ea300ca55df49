import type { AppointedBox, Operation } from '@/orlet/api/portService'
import type { FormField, FormRow } from '@/orlet/components/form'
import type { Check } from '@/orlet/config/formRules'
import type { DictItem } from '@/orlet/store/dict'
import { boxNumber, given, wholeNumber } from '@/components/portService/rules'
import { must, required } from '@/orlet/config/formRules'
import { codeOf } from '@/orlet/helper/codeOf'

export const freshOperation = (zyType?: string, ctnNum = 1): Operation => ({ zyType, ctnNum, ctnNo1: '', ctnNo2: '' })

export const operationTypes = [{ value: '01', label: '提重' }, { value: '02', label: '提空' }, { value: '03', label: '进重' }, { value: '04', label: '进空' }]

export const trades = [{ value: '1', label: '外贸' }, { value: '2', label: '内贸' }]
export const yesOrNo = [{ value: '1', label: '是' }, { value: '0', label: '否' }]

/** Types of operation, "" for one that has none yet. */
type Types = string[]
const every = ['', '01', '02', '03', '04']
const pickUps = ['01', '02']
const bringIns = ['03', '04']

/** Everything is shown, or needed, for some types of operation; what is left out, for none. */
export interface Terminal {
  /** All unless given. */
  offered?: Types
  entrustNo?: Types
  entrustNeeded?: Types
  verCode?: Types
  /** "discount": together with the port's discount, and then needed. "contract": in place of the entrust number. */
  billno?: 'discount' | 'contract'
  markFoodBox?: Types
  /** A box needs its number and its type; for the others a number needs a type. */
  boxNeeded: Types
  ctnType: Types
  ctnWeight?: Types
  weightNeeded?: Types
  ctnTrade?: Types
  ctnOwn2?: Types
  placeholders?: Partial<Record<keyof Operation, string>>
}

const seaTerminal: Terminal = {
  entrustNo: ['', '01', '02', '04'],
  entrustNeeded: every,
  verCode: ['', '01', '02', '04'],
  boxNeeded: bringIns,
  ctnType: ['03'],
  ctnWeight: ['03'],
  weightNeeded: ['03'],
  ctnTrade: ['03'],
  ctnOwn2: every,
}
const depot: Terminal = {
  entrustNo: ['02', '04'],
  entrustNeeded: ['04'],
  billno: 'contract',
  markFoodBox: pickUps,
  boxNeeded: bringIns,
  ctnType: every,
  ctnWeight: ['03'],
  weightNeeded: ['03'],
}
const elsewhere: Terminal = { billno: 'discount', boxNeeded: bringIns, ctnType: every }

const terminals: Record<string, Terminal> = {
  PSA: seaTerminal,
  XDF: { ...seaTerminal, placeholders: { ctnNo2: '请输入箱号2' } },
  LYGKY: { entrustNo: every, entrustNeeded: every, billno: 'discount', boxNeeded: ['01', '03', '04'], ctnType: every, ctnWeight: ['03'], weightNeeded: ['03'] },
  LYGDT: { entrustNo: every, entrustNeeded: pickUps, verCode: every, boxNeeded: bringIns, ctnType: every, ctnWeight: bringIns },
  C_YYYQ: depot,
  C_DONGH: depot,
  XYT: { entrustNo: every, entrustNeeded: every, boxNeeded: [], ctnType: every },
  KXZX: { offered: ['02', '04'], entrustNo: every, entrustNeeded: every, boxNeeded: ['04'], ctnType: every, placeholders: { ctnType2: '请选择箱号2箱型' } },
}

export const terminalOf = (zyplace: string) => terminals[zyplace] ?? elsewhere

const boxesOf = ({ ctnNum, ctnNo1, ctnNo2 }: Operation) => ctnNum === 2 ? [ctnNo1, ctnNo2] : [ctnNo1]

/** What holds the operations of one appointment together, whatever the terminal. */
function sharedRules(own: Operation, all: Operation[]) {
  const others = all.filter(one => one !== own)
  const way = [pickUps, bringIns].find(types => types.includes(own.zyType ?? '')) ?? []
  const sameWay = all.filter(({ zyType }) => way.includes(zyType ?? ''))
  const isTwin = (one: Operation) => one.zyType === own.zyType && (one.entrustNo || '') === (own.entrustNo || '')
  return {
    zyType: [
      must(() => sameWay.length <= 2, '只能选择两提两进'),
      must(() => !others.some(isTwin), '不能存在相同作业类型的作业'),
    ],
    ctnNum: [must(() => sameWay.reduce((sum, { ctnNum }) => sum + ctnNum, 0) <= 2, '最多只能有两个箱子')],
    entrustNo: [
      given(number => !others.some(({ entrustNo }) => entrustNo === number), '委托号重复'),
      given(number => /^[a-z0-9]+$/i.test(number), '请输入正确的委托号'),
    ],
    ctnNo: [given(number => all.flatMap(boxesOf).filter(one => one === number).length < 2, '箱号重复'), boxNumber],
    ctnWeight: [wholeNumber],
  } satisfies Record<string, Check[]>
}

interface Context {
  zyplace: string
  /** All operations of the appointment, the own one among them. */
  all: Operation[]
  /** The discount on the motorway. */
  discount?: string
  boxTypes: DictItem[]
  /** Asks for the type of operation, which starts that anew. */
  chooseType: () => Promise<void>
}

/** The rows that a terminal asks to be filled in for an operation, as it stands. */
export function operationFields(own: Operation, { zyplace, all, discount, boxTypes, chooseType }: Context): FormRow<Operation>[] {
  const terminal = terminalOf(zyplace)
  const { offered = every, placeholders = {} } = terminal
  const has = (types: Types = []) => types.includes(own.zyType ?? '')
  const rules = sharedRules(own, all)
  const field = (shown: boolean, needed: boolean, missing: string, row: FormField<Operation>): FormRow<Operation>[] => shown
    ? [{ placeholder: placeholders[row.key], ...row, required: needed, rule: [...needed ? [required(missing)] : [], ...row.rule ?? []] }]
    : []

  const box = (at: 1 | 2) => [
    { title: `箱${at}信息` },
    ...field(true, has(terminal.boxNeeded), `请填写箱号${at}`, { key: `ctnNo${at}`, label: '箱号', format: codeOf, rule: rules.ctnNo }),
    ...field(has(terminal.ctnType), has(terminal.boxNeeded) || Boolean(own[`ctnNo${at}`]), `请选择箱号${at}箱型`, { key: `ctnType${at}`, label: '箱型', kind: 'select', options: boxTypes }),
    ...field(has(terminal.ctnWeight), has(terminal.weightNeeded), `请填写箱号${at}皮重`, { key: `ctnWeight${at}`, label: '皮重', kind: 'digits', unit: 'KG', rule: rules.ctnWeight }),
    ...field(has(terminal.ctnTrade), true, `请选择箱号${at}内外贸`, { key: `ctnTrade${at}`, label: '内外贸', kind: 'chips', options: trades }),
  ]

  return [
    ...field(true, true, '请选择作业类型', {
      key: 'zyType',
      label: '作业类型',
      kind: 'pick',
      choose: chooseType,
      text: type => operationTypes.find(({ value }) => value === type)?.label,
      rule: [must(type => offered.includes(String(type)), '请选择作业类型'), ...rules.zyType],
    }),
    ...field(has(terminal.entrustNo), has(terminal.entrustNeeded), '请填写委托号', { key: 'entrustNo', label: '委托号', format: codeOf, rule: rules.entrustNo }),
    ...field(terminal.billno === 'discount' && discount === '1', true, '请填写提单号', { key: 'billno', label: '提单号', format: codeOf, rule: [given(number => /^[a-z0-9]+$/i.test(number), '请输入正确的提单号')] }),
    ...field(terminal.billno === 'contract', false, '', { key: 'billno', label: '提单号', format: codeOf, placeholder: '如没有委托号请输入提单号' }),
    ...field(has(terminal.verCode), false, '', { key: 'verCode', label: '校验码', kind: 'digits', maxlength: 8 }),
    ...field(true, true, '请填写箱数', { key: 'ctnNum', label: '箱数', kind: 'radio', options: [{ value: 1, label: '1个' }, { value: 2, label: '2个' }], rule: rules.ctnNum }),
    ...field(has(terminal.markFoodBox), false, '', { key: 'markFoodBox', label: '食品箱', kind: 'chips', options: yesOrNo }),
    ...box(1),
    ...own.ctnNum === 2 ? box(2) : [],
    ...field(own.ctnNum === 2 && has(terminal.ctnOwn2), false, '', { key: 'ctnOwn2', label: '自带箱', kind: 'chips', options: yesOrNo }),
  ]
}

/** What is sent of an operation: what was given, and nothing of a second box that is no longer part of it. */
export function operationBody({ ctnType2, ctnWeight2, ctnTrade2, ctnOwn2, ...operation }: Operation): Partial<Operation> {
  const body = operation.ctnNum === 2 ? { ...operation, ctnType2, ctnWeight2, ctnTrade2, ctnOwn2 } : { ...operation, ctnNo2: '' }
  return Object.fromEntries(Object.entries(body).filter(([, value]) => value !== null && value !== undefined))
}

/** The operations of an earlier appointment to book anew, without what belongs to that one alone. */
export function operationsOf(boxes: AppointedBox[], zyplace: string): Operation[] {
  const terminal = terminalOf(zyplace)
  /** What a terminal records of a box without asking, its weight for one, is not that of the next box. */
  const asked = <Key extends 'ctnType' | 'ctnWeight' | 'ctnTrade'>(box: AppointedBox | undefined, key: Key) => terminal[key]?.includes(box?.zyType ?? '') ? box?.[key] : undefined
  const groups = new Map<string, AppointedBox[]>()
  for (const box of boxes.filter(({ zyType }) => ['01', '02', '03', '04'].includes(zyType))) {
    const key = `${box.zyType} ${box.entrustNo ?? ''}`
    groups.set(key, [...groups.get(key) ?? [], box])
  }
  return [...groups.values()].map(([first, second]) => ({
    zyType: first!.zyType,
    entrustNo: first!.entrustNo,
    verCode: first!.verCode,
    billno: first!.billno,
    ctnNum: second ? 2 : 1,
    markFoodBox: first!.markFoodBox,
    ctnNo1: first!.ctnNo ?? '',
    ctnType1: asked(first, 'ctnType'),
    ctnWeight1: asked(first, 'ctnWeight'),
    ctnTrade1: asked(first, 'ctnTrade'),
    ctnNo2: second?.ctnNo ?? '',
    ctnType2: asked(second, 'ctnType'),
    ctnWeight2: asked(second, 'ctnWeight'),
    ctnTrade2: asked(second, 'ctnTrade'),
    ctnOwn2: second?.ctnOwn,
  }))
}
