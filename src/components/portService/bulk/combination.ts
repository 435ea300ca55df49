import type { ClaimedEntrust } from '@/orlet/api/portService'
import type { DictItem } from '@/orlet/store/dict'
import { settingsOf } from '@/components/portService/workPlaces'

/** What decides whether two operations can share a truck. */
export type Trip = Pick<ClaimedEntrust, 'entrustNo' | 'jsflag' | 'zyplaceCode'>

function placeHas(places: DictItem[], code: string, mark: 'wingPort' | 'multiple') {
  return String(settingsOf(places.find(({ value }) => value === code))?.[mark]) === '1'
}
export const isWing = (places: DictItem[], { zyplaceCode }: Trip) => placeHas(places, zyplaceCode, 'wingPort')

/** By the directions alone: in and out, or all the same way. */
function pairOf(trips: Trip[]) {
  const ways = [...new Set(trips.map(({ jsflag }) => jsflag))].sort().join()
  return ways === 'J,S' ? '双重' : /^[JS]$/.test(ways) ? '多票' : undefined
}
const takesSeveral = (places: DictItem[], trips: Trip[]) => trips.every(({ zyplaceCode }) => placeHas(places, zyplaceCode, 'multiple'))

/** What a truck with these operations does, as drivers call it. */
export function combinationName(trips: Trip[]) {
  return trips.length === 1 ? trips[0]!.entrustNo && '单趟' : pairOf(trips)
}

/** Whether an entrust fits the one that the truck already has; what there is to say of it comes along. */
export function joining(candidate: Trip, present: Trip, places: DictItem[]): { fits: boolean, note?: string } {
  if (candidate.entrustNo === present.entrustNo)
    return { fits: false, note: '不可以重复选择委托' }
  if (isWing(places, candidate))
    return { fits: false, note: '不可同时选择主港区和两翼港区委托' }
  if (isWing(places, present))
    return { fits: false, note: '两翼港区只能存在一个委托' }
  const pair = pairOf([candidate, present])
  if (pair === '多票' && !takesSeveral(places, [candidate, present]))
    return { fits: false, note: '不符合多票' }
  return { fits: true, note: pair && `当前作业类型为${pair}` }
}

/** What keeps the chosen entrusts from sharing a truck. */
export function conflictOf(trips: Trip[], places: DictItem[]) {
  if (trips.length < 2 || trips.some(({ entrustNo }) => !entrustNo))
    return
  if (trips.some(trip => isWing(places, trip)))
    return '两翼港区只能存在一个委托'
  const pair = pairOf(trips)
  return pair === '双重' || (pair && takesSeveral(places, trips)) ? undefined : '不符合双重或多票'
}

/** Cargo that leaves the main port is confirmed by a company. */
export function needsConfirmation(trips: Trip[], places: DictItem[]) {
  return trips.some(trip => trip.jsflag === 'S' && !isWing(places, trip))
}

/** The port handles these as wing ports, whatever the code list says. */
const wingCodes = ['2200', '2102', '5409', '6913', '693']

/** The codes under which the port files the operations, in their order. */
export function taskCodes(trips: Trip[]) {
  const isDouble = pairOf(trips) === '双重'
  const taskType = trips.length === 1 ? '0' : isDouble ? '1' : '2'
  const taskNums = trips.map(({ jsflag }, at) => isDouble ? (jsflag === 'J' ? 1 : 2) : at + 1)
  const first = trips[taskNums.indexOf(1)]!
  const bulkType = wingCodes.includes(first.zyplaceCode) ? '2' : taskType === '2' ? (first.jsflag === 'J' ? '3' : '4') : taskType
  return { taskType, taskNums, bulkType }
}
