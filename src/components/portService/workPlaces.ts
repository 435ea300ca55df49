import type { DictItem } from '@/orlet/store/dict'
import { parseJson } from '@/orlet/platform/json'

/** What the gateway keeps with a work place in its code list. */
export interface WorkPlaceSettings {
  /** 1 where the motorway's discount is asked for. */
  glyh?: string | number
  /** Codes of the discounts on offer; all of them unless given. */
  glyhType?: string | string[]
  /** Longitude and latitude. */
  coordinates?: string
}

/** Nothing for a place without settings. */
export function settingsOf(place: DictItem | undefined): WorkPlaceSettings | undefined {
  try {
    const settings = parseJson<WorkPlaceSettings | null>(place?.remarks || 'null')
    return settings && typeof settings === 'object' ? settings : undefined
  }
  catch {
    return undefined
  }
}
