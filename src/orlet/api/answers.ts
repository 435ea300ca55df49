import type { Page, Paged } from './endpoint'
import type { ApiReply } from './request'
import { parseJson } from '../platform/json'
import { answer, listOf, pageOf } from './endpoint'
import { clearNulls, isOk } from './request'

/** A record that no screen has described yet. */
export type AnyRecord = Record<string, any>

export const anyRecord = answer<AnyRecord>()
export const anyList = listOf<AnyRecord>()
export const anyPage = pageOf<AnyRecord>()

/** The same call, with `data` of its successes read into the form that screens use. */
export function reading<Args extends unknown[], Raw, T>(call: (...args: Args) => Promise<ApiReply<Raw>>, read: (data: Raw) => T) {
  return async (...args: Args): Promise<ApiReply<T>> => {
    const reply = await call(...args)
    if (!isOk(reply))
      return reply
    try {
      return { ...reply, data: read(reply.data) }
    }
    catch {
      // What can't be read is no answer.
      return { code: -1 }
    }
  }
}

/** All that an endpoint has on its pages, for what may stand on any of them; no more than is wanted. */
export async function allPages<T>(pageList: (query: Paged) => Promise<ApiReply<Page<T>>>, isEnough: (found: T[]) => boolean = () => false): Promise<ApiReply<T[]>> {
  const found: T[] = []
  for (let current = 1; ; current++) {
    const reply = await pageList({ current, size: 100 })
    if (!isOk(reply))
      return reply
    const { records, total } = reply.data
    found.push(...records)
    if (!records.length || found.length >= total || isEnough(found))
      return { ...reply, data: found }
  }
}

/** For endpoints that send JSON text inside their answer, and an empty text for nothing. */
export function readText<T>(text: string | null | undefined) {
  const value = text ? parseJson<T | null>(text) : null
  clearNulls(value)
  return value
}
export function readList<T = AnyRecord>(text: string | null | undefined) {
  const list = readText<T[]>(text)
  return Array.isArray(list) ? list : []
}
