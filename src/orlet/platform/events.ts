import { onBeforeUnmount } from 'vue'

/** Two ends of a route as filters take them: the codes of the areas, and how many levels deep those are. */
export interface AreaFilter {
  startAreaName: string
  startAreaCode: string
  startCodeLv: number | ''
  endAreaName: string
  endAreaCode: string
  endCodeLv: number | ''
}

/** What one screen tells all others, with what travels along. */
export interface AppEvents {
  /** A vehicle was entered on the way to choosing it: the last day of its insurance. */
  updateDeadline: string
  /** A driver has accepted a waybill. */
  takeOrderBack: void
  /** A route was chosen for one of the freight markets: it holds for both. */
  updateArea: AreaFilter
  /** The push service's connection came or went. */
  connectStatusChange: boolean
  /** The phone's one recorder has begun. */
  recordingStarted: void
}

type Listener<Name extends keyof AppEvents> = (content: AppEvents[Name]) => void
const listeners = new Map<keyof AppEvents, Set<Listener<any>>>()

export function emitEvent<Name extends keyof AppEvents>(name: Name, ...content: AppEvents[Name] extends void ? [] : [AppEvents[Name]]) {
  listeners.get(name)?.forEach(run => run(content[0]))
}

/** Returns the function that ends listening. */
export function listenEvent<Name extends keyof AppEvents>(name: Name, run: Listener<Name>) {
  const runs = listeners.get(name) ?? new Set()
  listeners.set(name, runs.add(run))
  return () => runs.delete(run)
}

/** Listens as long as the calling component lives. */
export function useEvent<Name extends keyof AppEvents>(name: Name, run: Listener<Name>) {
  onBeforeUnmount(listenEvent(name, run))
}
