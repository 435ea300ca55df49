import type { ApiReply } from '../api/request'
import { EffectScatterChart } from 'echarts/charts'
import { GeoComponent } from 'echarts/components'
import { getMap, registerMap, use } from 'echarts/core'
import { http } from '../platform/http'

use([GeoComponent, EffectScatterChart])

type Ring = [longitude: number, latitude: number][]
interface Shape {
  type: 'Feature'
  properties: { name: string, adcode?: number }
  geometry: { type: 'Polygon', coordinates: Ring[] } | { type: 'MultiPolygon', coordinates: Ring[][] }
}
export interface Outlines {
  type: 'FeatureCollection'
  features: Shape[]
}

/**
 * Fetches outlines for the component "geo" of a chart, which knows them by this name from then on.
 * They lie as files in `public/static/maps/`, where others can take their place. Answers as an endpoint
 * does, for `useRecord`; `change` is for a chart that wants them drawn in another way.
 */
export async function loadOutlines(name: 'world' | 'provinces', change = (outlines: Outlines) => outlines): Promise<ApiReply<true>> {
  if (!getMap(name)) {
    const answer = await http({ url: `/static/maps/${name}.json`, method: 'GET', headers: {} }).catch(() => undefined)
    if (!answer)
      return { code: -1, cause: 'unanswered' }
    const outlines = answer.body as Outlines
    if (!outlines?.features)
      return { code: 1, msg: '地图加载失败' }
    registerMap(name, change(outlines))
  }
  return { code: 0, data: true }
}
