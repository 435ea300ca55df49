import type { Page } from './endpoint'
import type { ApiReply } from './request'
import { parseJson } from '../platform/json'
import { answer } from './endpoint'
import { isOk } from './request'

/** A record that no screen has described yet. */
export type AnyRecord = Record<string, any>

export const anyRecord = answer<AnyRecord>()
export const anyList = answer<AnyRecord[]>()
export const anyPage = answer<Page<AnyRecord>>()

/** The same call, with `data` of its successes read into the form that screens use. */
export function reading<Args extends unknown[], Raw, T>(call: (...args: Args) => Promise<ApiReply<Raw>>, read: (data: Raw) => T) {
  return async (...args: Args): Promise<ApiReply<T>> => {
    const reply = await call(...args)
    return isOk(reply) ? { ...reply, data: read(reply.data) } : reply as ApiReply<any>
  }
}

/** For endpoints that send JSON text inside their answer, and an empty text for nothing. */
export const readText = <T>(text: string | null | undefined) => text ? parseJson<T | null>(text) : null
export const readList = <T = AnyRecord>(text: string | null | undefined) => readText<T[]>(text) ?? []
