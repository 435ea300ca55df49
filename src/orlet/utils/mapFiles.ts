import type { ApiReply } from '../api/request'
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
