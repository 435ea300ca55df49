import type { ApiReply } from '../api/request'
import { isOk } from '../api/request'
import { http } from '../platform/http'

/**
 * What maps show lies as files in `public/static/maps/`, where others can take their place.
 * Answers as an endpoint does, for `useRecord`.
 */
export async function loadMapFile<T extends object>(name: string): Promise<ApiReply<T>> {
  const answer = await http({ url: `/static/maps/${name}.json`, method: 'GET', headers: {} }).catch(() => undefined)
  if (!answer)
    return { code: -1, cause: 'unanswered' }
  return answer.body && typeof answer.body === 'object' ? { code: 0, data: answer.body as T } : { code: 1, msg: '地图加载失败' }
}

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
 * Brings outlines, and what draws them: the component "geo" of a chart knows them by this name from then on.
 * `change` is for a chart that wants them drawn in another way.
 */
export async function loadOutlines(name: 'world' | 'provinces', change = (outlines: Outlines) => outlines): Promise<ApiReply<true>> {
  const [reply, charts] = await Promise.all([loadMapFile<Outlines>(name), import('./mapCharts').catch(() => {})])
  if (!isOk(reply))
    return reply
  if (!charts)
    return { code: -1, cause: 'unanswered' }
  if (!charts.getMap(name))
    charts.registerMap(name, change(reply.data))
  return { code: 0, data: true }
}
