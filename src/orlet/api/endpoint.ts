import type { ApiReply, RequestFlags, RequestOptions } from './request'
import { callGateway, isOk } from './request'

/**
 * Endpoints are a table: each is one line that tells method, path, where the arguments travel
 * and what comes back.
 *
 *     getWaybill: GET('/order/waybill/{id}', answer<Waybill>()),
 *     fetchList: GET('/order/waybill/page', query<WaybillQuery>(), pageOf<Waybill>()),
 *     audit: POST('/order/waybill/audit', query('id', 'passed'), body<AuditForm>(), { loadingMsg: '提交中' }),
 *
 * The modules list what the gateway offers, also what no screen calls yet.
 *
 * The function takes the path's names first, then the arguments of each further part in order.
 * It never rejects, and tells the user nothing: `useAction`, `useRecord` and `usePagination` do.
 */

/** 64-bit ids come as text, small ones as numbers. */
export type Id = string | number

export interface Page<T> {
  records: T[]
  total: number
}

/** The query of a paged list, with its filters. */
export type Paged<Filter = object> = { current?: number, size?: number } & Filter

/** A page of the shop's endpoints, which answer with `error`. */
export interface ShopPage<T> {
  data: T[]
  current_page: number
  last_page: number
  total: number
}

export interface ShopPageQuery {
  page: number
  list_rows: number
}

type Value = string | number | boolean | null | undefined
type Optional<T> = Partial<T> extends T ? [record?: T] : [record: T]

interface Part<Args extends unknown[]> {
  place: 'params' | 'data'
  keys?: string[]
  /** Only for the type checker. */
  args?: Args
}

interface Answer<T> {
  place: 'answer'
  read?: (data: any) => T
}

type EndpointOptions = RequestFlags & Pick<RequestOptions, 'header' | 'baseURL' | 'timeout' | 'params'>

type PathArgs<Path> = Path extends `${string}{${string}}${infer Rest}` ? [id: Id, ...PathArgs<Rest>] : []
type PartArgs<Parts> = Parts extends [infer First, ...infer Rest]
  ? [...(First extends Part<infer Args> ? Args : []), ...PartArgs<Rest>]
  : []
type AnswerOf<Parts> = Parts extends [infer First, ...infer Rest]
  ? First extends Answer<infer T> ? T : AnswerOf<Rest>
  : unknown

type Named<Keys extends string[]> = { [K in keyof Keys]?: Value | Value[] }

/** The caller's record as the query; of any keys when no type is given. */
export function query<T extends object>(): Part<Optional<T>>
/** Single arguments, in the query under these names. */
export function query<Keys extends string[]>(...keys: Keys): Part<Named<Keys>>
export function query(...keys: string[]): Part<unknown[]> {
  return { place: 'params', keys: keys.length ? keys : undefined }
}

/** The caller's record (or list) as the body; of any keys when no type is given. */
export function body<T>(): Part<Optional<T>>
/** Single arguments, in the body under these names. */
export function body<Keys extends string[]>(...keys: Keys): Part<{ [K in keyof Keys]?: unknown }>
export function body(...keys: string[]): Part<unknown[]> {
  return { place: 'data', keys: keys.length ? keys : undefined }
}

/** What `data` of the answer holds. */
export const answer = <T>(): Answer<T> => ({ place: 'answer' })

/** A list, also where the gateway leaves it out because it is empty. */
export const listOf = <Row>(): Answer<Row[]> => ({ place: 'answer', read: data => Array.isArray(data) ? data : [] })
export const pageOf = <Row>(): Answer<Page<Row>> => ({ place: 'answer', read: data => ({ ...data, records: data?.records ?? [], total: data?.total ?? data?.records?.length ?? 0 }) })

/** Nothing when a value is missing, as after an address that lost its end. */
function fillPath(path: string, values: unknown[]) {
  let isComplete = true
  const filled = path.replace(/\{\w+\}/g, () => {
    const value = String(values.shift() ?? '')
    isComplete &&= value !== ''
    return encodeURIComponent(value)
  })
  return isComplete ? filled : undefined
}

function endpoint(method: string) {
  return <const Path extends string, Parts extends (Part<any> | Answer<any> | EndpointOptions)[]>(path: Path, ...parts: Parts) => {
    const carriers = parts.filter((part): part is Part<unknown[]> => 'place' in part && part.place !== 'answer')
    const read = parts.find((part): part is Answer<unknown> => 'place' in part && part.place === 'answer')?.read
    const { header, baseURL, timeout, params, ...custom }: EndpointOptions = Object.assign({}, ...parts.filter(part => !('place' in part)))

    return async (...values: [...PathArgs<Path>, ...PartArgs<Parts>]): Promise<ApiReply<AnswerOf<Parts>>> => {
      const left: unknown[] = [...values]
      const url = fillPath(path, left)
      if (!url)
        return { code: -1, msg: '没有找到要打开的内容，请返回后重新进入' }
      const options: RequestOptions = { url, method, header, baseURL, timeout, custom, params }
      for (const { place, keys } of carriers) {
        const content = keys ? Object.fromEntries(keys.map(key => [key, left.shift()])) : left.shift()
        // Browsers drop the body of a GET.
        if (place === 'params' || method === 'GET')
          options.params = { ...options.params, ...content as object }
        else
          options.data = content
      }
      const reply = await callGateway<any>(options)
      if (read && isOk(reply))
        reply.data = read(reply.data)
      return reply
    }
  }
}

export const GET = endpoint('GET')
export const POST = endpoint('POST')
export const PUT = endpoint('PUT')
export const DELETE = endpoint('DELETE')
