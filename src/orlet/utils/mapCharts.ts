import type { ApiReply } from '../api/request'
import { EffectScatterChart, LinesChart } from 'echarts/charts'
import { GeoComponent } from 'echarts/components'
import { getMap, registerMap, use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'
import { isOk } from '../api/request'
import { loadMapFile } from './mapFiles'

use([GeoComponent, EffectScatterChart, LinesChart, CanvasRenderer])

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
 * `change` is for a chart that wants them drawn in another way.
 */
export async function loadOutlines(name: 'world' | 'provinces', change = (outlines: Outlines) => outlines): Promise<ApiReply<true>> {
  if (!getMap(name)) {
    const reply = await loadMapFile<Outlines>(name)
    if (!isOk(reply))
      return reply
    registerMap(name, change(reply.data))
  }
  return { code: 0, data: true }
}
