/*
 * Lays a reservation out as the card that the user checks before booking: titled sections of
 * labelled lines. The table sectionsOf picks the builder by reservation type, and each builder
 * puts the shared truck lines among its own. Works and truck are read through operationsOf and
 * truckOf, the same functions that booking uses. Codes are turned into words with the dictionaries
 * in Lists, and a line without content is either hidden or marked as missing.
 */
import type { Reservation, ReservationType } from './reservation'
import type { ConsignBalance, Operation } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'
import type { DictItem } from '@/orlet/store/dict'
import type { Choice } from '@/orlet/ui/choose'
import { combinationName } from '@/components/portService/bulk/combination'
import { cargoKind, cargoKinds } from '@/components/portService/cargo'
import { discountNames } from '@/components/portService/container/booking'
import { operationFields, operationTypes, trades, yesOrNo } from '@/components/portService/container/operations'
import { direction } from '@/components/portService/direction'
import { labelOf } from '@/orlet/hooks/getDictData'
import { choicesOf } from '@/orlet/ui/choose'
import { operationsOf, truckOf } from './booking'

/** A line of the card, under the name by which the user corrects it. */
export interface Line extends DetailRow {
  /** In place of a text to be typed. */
  options?: Choice<string>[]
  /** Follows from something else. */
  fixed?: boolean
}

/**
 * One block of the card: the visit's basics, or one work of it.
 */
export interface Section {
  title: string
  /**
   * Set for bulk works only, where it tells the combination and the direction.
   */
  status?: string
  /** What its lines are called by in the conversation. */
  name?: string
  /**
   * Hidden lines are in here too, with a falsy shown, so the length is not the number of visible
   * lines.
   */
  lines: Line[]
}

/**
 * The container card reads places and box types, the bulk card attributes, and the cargo card
 * places.
 */
export interface Lists { places: DictItem[], attributes: DictItem[], boxTypes: DictItem[] }

/**
 * Zero and false count as set, so a quantity of 0 still shows; only undefined, null and empty text
 * hide a line.
 */
const set = (value: unknown) => value !== undefined && value !== null && value !== ''
/** Stands only where there is something to tell. */
const ifSet = (label: string, value: unknown, more: Partial<Line> = {}): Line => ({ label, value, shown: set(value), ...more })

/**
 * Extra lines go between the plate's colour and the contact, which keeps those of the kind of
 * visit next to the truck. The colour is fixed because it comes with the plate.
 */
function truckLines(reservation: Reservation, ...more: Line[]): Line[] {
  const { vehicle, plateColorName, contacts, contactPhone } = truckOf(reservation)
  return [
    { label: '车牌号', value: vehicle, copy: '已复制车牌号' },
    { label: '车牌颜色', value: plateColorName, fixed: true },
    ...more,
    { label: '联系人', value: contacts, copy: '已复制联系人' },
    { label: '联系方式', value: contactPhone, copy: '已复制联系方式' },
  ]
}

/** Where there are but two, any code other than the first means the second. */
const wordOf = (value: unknown, options: Choice[] = []) => labelOf(options, value) || ([yesOrNo, trades].includes(options) ? options[1]!.label : value)

/**
 * Builds the lines of one work. A field with a value shows in any case; an empty one shows in the
 * bad tone only if the container form requires it at this place.
 */
function workLines(own: Operation, reservation: Reservation, { boxTypes }: Lists): Line[] {
  const { zyplace = '', glyhType } = reservation.stated
  // The form's own field list is asked, so that card and form agree on what is required. Nothing
  // is chosen here, hence the chooseType that does nothing.
  const fields = operationFields(own, { zyplace, all: operationsOf(reservation), discount: String(glyhType ?? ''), boxTypes, chooseType: async () => {} })
  // Entries without a key are no inputs and drop out here.
  const needed = fields.flatMap(field => 'key' in field && field.required ? field.key : [])
  // What was said goes along, whether this terminal asks for it or not: so it shows. What it can't do without shows as missing.
  const line = (key: keyof Operation, label: string, options?: Choice[], unit?: string): Line => set(own[key])
    ? { label, value: wordOf(own[key], options), options, unit }
    : { label, value: '待补充', tone: 'bad', shown: needed.includes(key), options }
  // The box type is passed to line without options, so its value stays the code itself; the
  // options added afterwards are labelled by code too.
  const box = (at: 1 | 2) => [
    line(`ctnNo${at}`, `箱${at}箱号`),
    { ...line(`ctnType${at}`, `箱${at}箱型`), options: boxTypes.map(({ value }) => ({ value, label: value })) },
    line(`ctnWeight${at}`, `箱${at}皮重`, undefined, 'KG'),
    line(`ctnTrade${at}`, `箱${at}内外贸`, trades),
  ]
  // The lines of the second box are added only when ctnNum is the number 2, which operationOfWork
  // makes sure of for a pair said as text.
  return [
    line('zyType', '作业类型', operationTypes),
    line('entrustNo', '委托号'),
    line('billno', '提单号'),
    line('verCode', '校验码'),
    line('ctnNum', '箱数', [{ value: '1', label: '1个' }, { value: '2', label: '2个' }]),
    line('markFoodBox', '食品箱', yesOrNo),
    ...box(1),
    ...own.ctnNum === 2 ? [...box(2), line('ctnOwn2', '箱2自带箱', yesOrNo)] : [],
  ]
}

/**
 * One section of basics, then one per work, numbered from 1. The name repeats that number, so
 * "作业2" in the conversation means the second entry of orderDetails that isn't empty.
 */
function containerSections(reservation: Reservation, lists: Lists): Section[] {
  const { zyplace, glyhType, glyhCountry, axlenumber, startAddress } = reservation.stated
  // The map at the end of the basics gives each line a copy notice made from its label, replacing
  // those from truckLines. The discount shows by its raw code but is displayed by name, and the
  // country appears only with discount 2, given as number or text.
  return [
    {
      title: '基础信息',
      lines: [
        { label: '作业地点', value: labelOf(lists.places, zyplace) || zyplace, options: lists.places },
        ...truckLines(reservation, ifSet('轴数', axlenumber, { unit: '轴' })),
        ifSet('高速优惠', glyhType, { value: discountNames[glyhType as keyof typeof discountNames], options: choicesOf(discountNames) }),
        { label: '运抵国/始发国', value: glyhCountry, shown: String(glyhType) === '2' && glyhCountry },
        ifSet('货物来源地', startAddress),
      ].map(line => ({ ...line, copy: `已复制${line.label}` })),
    },
    ...operationsOf(reservation).map((operation, at) => ({
      title: `进港信息 · 作业${at + 1}`,
      name: `作业${at + 1}`,
      lines: workLines(operation, reservation, lists),
    })),
  ]
}

/**
 * The order of the keys is the order of the lines on the card, and the type demands a label for
 * each part of the balance.
 */
const balanceNames: Record<keyof ConsignBalance, string> = { balanceWeight: '完成吨数', allWeight: '未作业吨数', leftWeight: '剩余吨数', declarationWeight: '计划吨数' }

/**
 * The basics are followed by a section for each entrust that was found. A balance that could not
 * be fetched leaves its four lines without a value.
 */
function bulkSections(reservation: Reservation, { attributes }: Lists): Section[] {
  const { driverCertNo, vehicleAttribute } = truckOf(reservation)
  const { entrusts, stated: { remark }, company } = reservation
  // With several entrusts each gets a name such as "委托WT8011的", which in front of "预装件数" tells
  // whose quantity is corrected. A single one needs no such prefix. Empty parts of the status are
  // filtered out, so no separator stands alone.
  return [
    {
      title: '基础信息',
      lines: [
        ...truckLines(
          reservation,
          { label: '车型轴数', value: labelOf(attributes, vehicleAttribute), fixed: true },
          { label: '从业资格证', value: driverCertNo, fixed: true },
        ),
        ifSet('预约确认方', company?.confirmCompName),
        ifSet('备注', remark),
      ],
    },
    ...entrusts.map((entrust, at) => ({
      title: `作业${at + 1}`,
      name: entrusts.length > 1 ? `委托${entrust.entrustNo}的` : '',
      status: [combinationName(entrusts), direction(entrust.jsflag)].filter(Boolean).join(' · '),
      lines: [
        { label: '委托号', value: entrust.entrustNo },
        { label: '作业地点', value: entrust.zyplaceName, fixed: true },
        { label: '货物名称', value: entrust.cargoName, fixed: true },
        { label: '预装重量', value: entrust.bulkWeight || '', unit: '吨' },
        ifSet('预装件数', entrust.bulkAmount, { unit: '件' }),
        ifSet('货物描述', entrust.cargoDescribe, { fixed: true }),
        ...Object.entries(balanceNames).map(([key, label]) => ({ label, value: entrust.balance?.[key as keyof ConsignBalance], fixed: true })),
      ],
    })),
  ]
}

/**
 * Used for SPECIAL and OTHER alike. Here the weight is in KG, while the bulk card counts in
 * tonnes.
 */
function cargoSections(reservation: Reservation, { places }: Lists): Section[] {
  const { stated, company } = reservation
  // Makes the lines for one direction: "in" with "进" reads inType, inCargoType and inCargo, and an
  // inType of 1 becomes "空进".
  const way = (key: 'in' | 'out', verb: string): Line[] => {
    // Only a loaded pass, type 2, has cargo to tell of; otherwise the kind and the name of the
    // cargo stay hidden.
    const isLoaded = stated[`${key}Type`] === 2
    return [
      { label: `${verb}门类型`, value: { 1: `空${verb}`, 2: `重${verb}` }[stated[`${key}Type`] as 1 | 2], options: [{ value: '1', label: `空${verb}` }, { value: '2', label: `重${verb}` }] },
      { label: `${verb}门货物类型`, value: cargoKind(stated[`${key}CargoType`])?.label, shown: isLoaded, options: cargoKinds.map(({ label }) => ({ label, value: label })) },
      { label: `${verb}门货物名称`, value: stated[`${key}Cargo`], shown: isLoaded },
    ]
  }
  return [
    {
      title: '基础信息',
      lines: [
        { label: '作业地点', value: stated.zyplaceName, options: places },
        ...truckLines(reservation),
        { label: '预约确认方', value: company?.confirmCompName },
      ],
    },
    {
      title: '作业信息',
      lines: [ifSet('预装重量', stated.bulkWeight, { unit: 'KG' }), ifSet('件数', stated.bulkAmount, { unit: '件' }), ...way('in', '进'), ...way('out', '出'), ifSet('备注', stated.remark)],
    },
  ]
}

/**
 * Keyed by the full union, so a new reservation type won't compile until it has a builder.
 */
export const sectionsOf: Record<ReservationType, (reservation: Reservation, lists: Lists) => Section[]> = {
  CONTAINER: containerSections,
  BULK: bulkSections,
  SPECIAL: cargoSections,
  OTHER: cargoSections,
}
