import type { DictItem } from '@/orlet/store/dict'
import { toast } from '@/orlet/platform/dialogs'
import { parseJson } from '@/orlet/platform/json'
import { go } from '@/orlet/router'

/** What the gateway keeps with a work place in its code list. */
export interface WorkPlaceSettings {
  /** 1 where the motorway's discount is asked for. */
  glyh?: string | number
  /** Codes of the discounts on offer; all of them unless given. */
  glyhType?: string | string[]
  /** Longitude and latitude. */
  coordinates?: string
  /** 1 in the wing ports, whose cargo always travels alone. */
  wingPort?: string | number
  /** 1 where two entrusts of one direction may share a truck. */
  multiple?: string | number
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

/** Shows where a work place lies. */
export function locatePlace(places: DictItem[], code: string) {
  const place = places.find(({ value }) => value === code)
  const settings = settingsOf(place)
  if (settings?.coordinates)
    go('/pages/portService/components/map', {}, { record: { name: place!.label, location: settings.coordinates } })
  else if (settings)
    void toast('暂未维护该作业地点坐标')
}
