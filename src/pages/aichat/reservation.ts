import type { ExtractionReply, Suggestion } from '@/orlet/api/aiChat'
import type { BulkTruck, ClaimedEntrust, ConsignBalance } from '@/orlet/api/portService'
import type { VehicleFilter } from '@/orlet/api/vehicle'
import { findPlate } from '@/components/plate/plate'
import { getClaimPage, getConsignBalance, getVehiclePage } from '@/orlet/api/portService'
import { isOk } from '@/orlet/api/request'

/** What the server read out of the conversation, under its own names. */
export type Stated = Record<string, any>
export type BookedEntrust = ClaimedEntrust & { balance?: ConsignBalance }

export type ReservationType = 'CONTAINER' | 'BULK' | 'SPECIAL' | 'OTHER'

/**
 * A reservation as far as it is known. What was said stands apart from what the gateway's records
 * say of it: a truck or an entrust is here only when it was found, under the very number that was named.
 */
export interface Reservation {
  type?: ReservationType
  stated: Stated
  truck?: BulkTruck
  entrusts: BookedEntrust[]
  company?: { confirmCompCode: string | number, confirmCompName: string }
}

export interface Answer {
  content: string
  suggestions?: Suggestion[]
  /** Everything is there: this is what will be booked. */
  isComplete?: boolean
}

export const lostAnswer = '网络异常，请稍后重试'

const categories: Record<ReservationType, VehicleFilter> = {
  CONTAINER: { vehicleCategoryCode: '02' },
  BULK: { vehicleCategoryCode: '01' },
  OTHER: { vehicleCategoryCode: '03' },
  SPECIAL: { vehicleCategoryCodes: '04,05' },
}

/** Without the examples in brackets that the server adds, nested ones included. */
export function cleanQuestion(question?: string | null) {
  let text = question ?? ''
  for (let before = ''; before !== text;) {
    before = text
    text = text.replace(/\([^()]*\)|（[^（）]*）/g, '')
  }
  return text.replace(/[ \t]{2,}/g, ' ').replace(/\n{3,}/g, '\n\n').trim()
}

/** Nothing when the account has no such truck, false when nobody could tell. */
async function findTruck(type: ReservationType, vehicle: string): Promise<BulkTruck | undefined | false> {
  const reply = await getVehiclePage({ ...categories[type], vehicle, current: 1, size: 10 })
  // The gateway also finds plates that only contain the one asked for.
  const found = isOk(reply) && reply.data.records.find(one => one.vehicle === vehicle)
  if (!found)
    return isOk(reply) ? undefined : false
  const { id: vehicleId, plateColorCode, plateColorName, contacts, contactPhone } = found
  const { driverCertNo = '', trailerPlate = '', trailerTransportPermitNo = '', transportPermitNo = '', vehicleAttribute = '' } = found.vehicleFreightVO ?? {}
  return { vehicleId, vehicle, plateColorCode, plateColorName, contacts, contactPhone, driverCertNo, trailerPlate, trailerTransportPermitNo, transportPermitNo, vehicleAttribute }
}

async function findEntrust(entrustNo: string): Promise<BookedEntrust | undefined | false> {
  const reply = await getClaimPage({ entrustNo, current: 1, size: 10 })
  const found = isOk(reply) && reply.data.records.find(one => one.entrustNo === entrustNo)
  if (!found)
    return isOk(reply) ? undefined : false
  const balance = await getConsignBalance({ cgno: found.nbwtno })
  return { ...found, balance: isOk(balance) ? balance.data : undefined }
}

async function recommend(missing: string | undefined, type: ReservationType) {
  if (missing === 'vehicle') {
    const reply = await getVehiclePage({ ...categories[type], current: 1, size: 4 })
    return isOk(reply) ? reply.data.records.map(({ vehicle }) => vehicle) : []
  }
  if (missing === 'entrustNo' && type === 'BULK') {
    const reply = await getClaimPage({ current: 1, size: 4 })
    return isOk(reply) ? reply.data.records.map(({ entrustNo }) => entrustNo?.trim()) : []
  }
}

function asSuggestions(list?: (string | Suggestion | undefined)[] | null) {
  const all = (list ?? []).map(one => typeof one === 'string' ? { text: one } : one).filter(one => one?.text) as Suggestion[]
  return all.filter(({ text }, at) => all.findIndex(one => one.text === text) === at)
}

/** Two plates in one text are a correction: the server knows which of them is meant. */
function namedPlate(text: string, { vehicle, truckno }: Stated): string | undefined {
  return [truckno, vehicle].find(plate => plate && text.includes(plate)) ?? findPlate(text) ?? vehicle ?? truckno
}

/**
 * The entrusts of the trip as the answer leaves them, the stated quantities with the one they are meant for.
 * The server says everything again with each answer: beside other entrusts, a quantity is meant
 * for the named one when it has changed or stands in the text.
 */
function namedEntrusts(fields: Stated, before: Stated, text: string, held: BookedEntrust[]): Stated[] {
  const { entrustList, entrustNo } = fields
  const isNew = entrustNo && held.every(one => one.entrustNo !== entrustNo)
  const list: Stated[] = entrustList?.length ? entrustList : isNew ? [{ entrustNo }] : held
  const target = entrustNo ? list.find(one => one.entrustNo === entrustNo) : list[0]
  const numbers: string[] = text.match(/\d+(?:\.\d+)?/g) ?? []
  const isMeant = (value: unknown, former: unknown) => value && (list.length === 1 || value !== former || numbers.includes(String(value)))
  const stated = Object.fromEntries(['bulkWeight', 'bulkAmount'].filter(key => isMeant(fields[key], before[key])).map(key => [key, fields[key]]))
  return list.map(one => one === target ? { ...one, ...stated } : one)
}

const questions = { vehicle: '请提供车牌号', entrustNo: '请提供委托号' }

/**
 * Joins an answer of the server to what was known. Trucks and entrusts are looked up each time they
 * change, and one that isn't found leaves none: the former one must not be booked in its place.
 */
export async function understand(known: Reservation, reply: ExtractionReply, text: string): Promise<[Reservation, Answer]> {
  const type = reply.reservation_type as ReservationType | undefined
  const content = cleanQuestion(reply.next_question)
  if (!type || !(type in categories))
    return [known, { content, suggestions: asSuggestions(reply.suggestions) }]

  // Another kind of visit has other fields, and other trucks.
  const next: Reservation = type === known.type ? { ...known } : { type, stated: {}, entrusts: [] }
  const fields: Stated = reply.fields ?? {}
  const before = next.stated
  // Said again with every answer: only another one takes the place of the company that the user picked.
  const { confirmCompCode, confirmCompName } = fields
  if (confirmCompCode && confirmCompName && confirmCompCode !== before.confirmCompCode)
    next.company = { confirmCompCode: String(confirmCompCode), confirmCompName: String(confirmCompName) }
  next.stated = { ...before, ...fields }

  const plate = namedPlate(text, next.truck ? fields : next.stated)
  if (plate && plate !== next.truck?.vehicle) {
    const truck = await findTruck(type, plate)
    next.truck = truck || undefined
    if (truck === false)
      return [next, { content: lostAnswer }]
    if (!truck)
      return [next, { content: `车辆 ${plate} 尚未在系统中注册。请选择：`, suggestions: [{ text: '去车辆维护', action: 'go_vehicle_maintenance' }] }]
  }

  if (type === 'BULK') {
    const entrusts: BookedEntrust[] = []
    for (const { entrustNo, bulkWeight, bulkAmount } of namedEntrusts(fields, before, text, next.entrusts)) {
      const entrust = next.entrusts.find(one => one.entrustNo === entrustNo) ?? await findEntrust(entrustNo)
      if (!entrust) {
        next.entrusts = []
        return [next, { content: entrust === false ? lostAnswer : `暂未查询到委托号 ${entrustNo}，请重新输入` }]
      }
      entrusts.push({ ...entrust, bulkWeight: bulkWeight ?? entrust.bulkWeight, bulkAmount: bulkAmount ?? entrust.bulkAmount })
    }
    next.entrusts = entrusts
  }

  // The server knows nothing of the account's trucks and entrusts.
  const lacks = !next.truck ? 'vehicle' : type === 'BULK' && !next.entrusts.length ? 'entrustNo' : undefined
  const isComplete = Boolean(reply.is_complete) && !lacks
  const missing = reply.is_complete ? lacks : reply.missing_fields?.[0]
  return [next, {
    content: reply.is_complete && lacks ? questions[lacks] : content,
    isComplete,
    suggestions: asSuggestions(await recommend(missing, type) ?? reply.suggestions),
  }]
}
