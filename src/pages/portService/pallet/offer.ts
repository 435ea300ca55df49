/*
 * Turns pallet offers between their stored shape and the form's, and keeps the container list in
 * step with the entrusts. A stored offer passes through readOffer, an entrust picked from a list
 * through toEntrust, and moveContainers then works out new counts from who left and who joined.
 * The functions return new objects and leave their arguments as they were.
 */
import type { ContainerCount, OfferEntrust, Pallet, PalletEntrust } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'

const types: Record<string, string> = { C: '集装箱', S: '散货', J: '件货' }
const typeTones: Record<string, string> = { C: 'info', S: 'wait', J: 'extra' }
export const palletType = (code: unknown) => types[String(code)] ?? '--'
export const palletTone = (code: unknown) => typeTones[String(code)] ?? ''

/**
 * The keys listed here also decide what readOffer copies, so a field must be named even when it
 * starts as undefined, or it is lost when a stored offer is opened.
 */
export function newOffer(): Pallet {
  return {
    id: null,
    palletType: 'C',
    zyplaceCode: '',
    zyplaceName: '',
    cargoName: '',
    jsflag: undefined,
    ctnOwner: '',
    appointCarrier: null,
    appointCarrierName: null,
    ctnInfoList: [],
    palletAmount: '',
    palletEntrusts: [],
    contacts: '',
    contactPhone: '',
    startAreaCode: '',
    startAreaName: '',
    startAddress: '',
    endAreaCode: '',
    endAreaName: '',
    endAddress: '',
    deadline: null,
    palletWeight: '',
    cargoDescribe: '',
    consignee: '',
    consigneePhone: '',
    remark: '',
    applySource: 'UNI',
  }
}

/** A stored offer as the form holds it. What its entrusts carry beyond the form stays with them. */
export function readOffer(stored: Pallet): Pallet {
  const offer = newOffer()
  for (const key of Object.keys(offer) as (keyof Pallet)[])
    Object.assign(offer, { [key]: stored[key] ?? offer[key] })
  // These come after the spread and therefore win over the stored values: an offer stored with
  // type S is read as C.
  return {
    ...offer,
    palletType: 'C',
    applySource: 'UNI',
    palletEntrusts: (stored.palletEntrust ?? []).map(entrust => ({ ...entrust, entrustDescribe: entrust.entrustDescribe ?? entrust.remark })),
    ctnInfoList: (stored.ctnInfo ?? '').split(';').filter(Boolean).map((pair) => {
      // '40HQx2;20GPx1' becomes two entries with counts 2 and 1. An empty text gives an empty
      // list, because the filter removes the one empty piece that split leaves.
      const [ctnType = '', ctnNum] = pair.split('x')
      return { ctnType, ctnNum: Number(ctnNum) }
    }),
  }
}

export function toEntrust({ wtNo, checkCod, remark, amount, ctnInfo }: OfferEntrust): PalletEntrust {
  return { entrustNo: wtNo, checkCode: checkCod, entrustDescribe: remark, amount, ctnInfo }
}

/** An entrust of one container type tells how many it brings; any other text brings none. */
function containersOf({ ctnInfo }: PalletEntrust): ContainerCount | undefined {
  // The pattern must match the whole text: '40HQ×2' gives 40HQ and 2, while '40HQ×1;20GP×1'
  // matches nothing and the entrust is ignored.
  const [, ctnType, ctnNum] = /^([A-Z0-9]+)×(\d+)$/i.exec(ctnInfo ?? '') ?? []
  return ctnType ? { ctnType, ctnNum: Number(ctnNum) } : undefined
}

/** The container list after entrusts have left the offer and others have joined it. */
export function moveContainers(list: ContainerCount[], left: PalletEntrust[], joined: PalletEntrust[]) {
  const counts = new Map(list.map(({ ctnType, ctnNum }) => [ctnType, ctnNum]))
  // Those that left are counted first. If 20GP is not in the list, one leaves and two join, the
  // result is 2; the other way round it would be 1.
  for (const [entrusts, sign] of [[left, -1], [joined, 1]] as const) {
    for (const { ctnType, ctnNum } of entrusts.map(containersOf).filter(one => one !== undefined)) {
      // A leaving entrust touches only types still in the list, so one removed by hand does not
      // build up a debt that a later joiner would have to pay off.
      if (sign > 0 || counts.has(ctnType))
        counts.set(ctnType, (counts.get(ctnType) ?? 0) + sign * ctnNum)
    }
  }
  // Counts may fall below zero along the way; only here are zero and less removed.
  return [...counts].filter(([, ctnNum]) => ctnNum > 0).map(([ctnType, ctnNum]) => ({ ctnType, ctnNum }))
}

export const entrustText = (entrusts: PalletEntrust[]) => entrusts.map(({ entrustNo }) => entrustNo).join(';')
export const containerText = (list: ContainerCount[]) => list.map(({ ctnType, ctnNum }) => `${ctnType}×${ctnNum}`).join(';')

export function entrustRows({ entrustDescribe, amount, ctnInfo }: PalletEntrust): DetailRow[] {
  return [
    { label: '委托描述', value: entrustDescribe },
    { label: '重量', value: amount || 0, unit: '吨' },
    { label: '数量详情', value: ctnInfo },
  ]
}
