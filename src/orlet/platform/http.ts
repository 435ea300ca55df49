import type { Json } from './json'
import { isPhone } from './device'
import { parseJson } from './json'

/** The application-wide time-out of requests, uploads and downloads. */
export const networkTimeout = 60_000

export interface HttpCall {
  url: string
  method: string
  headers: Record<string, string>
  /** Text or a form goes out as it is, everything else as JSON. */
  body?: unknown
  timeout?: number
  signal?: AbortSignal
}

export interface HttpAnswer {
  status: number
  headers: Headers
  /** Parsed when it is JSON, else the text. */
  body: unknown
}

export class HttpFailure extends Error {
  constructor(readonly reason: 'timeout' | 'abort' | 'network') {
    super(reason)
  }
}

function readBody(text: string): Json | string {
  try {
    return parseJson(text)
  }
  catch {
    return text
  }
}

type Sent = Required<Pick<HttpCall, 'url' | 'method' | 'headers' | 'timeout'>> & { body?: string }

/**
 * The phone's client, which also stands behind `fetch` there, reads JSON by itself where a body was sent,
 * and rounds the gateway's long ids. A "document" comes as its text: `scripts/preparePhone.mjs` sees to it.
 */
async function sendFromPhone({ url, method, headers, body, timeout }: Sent) {
  const { CapacitorHttp } = await import('@capacitor/core')
  const { status, headers: received, data } = await CapacitorHttp.request({ url, method, headers, data: body, responseType: 'document', connectTimeout: timeout, readTimeout: timeout })
  return new Response(status === 204 ? null : typeof data === 'string' ? data : JSON.stringify(data), { status, headers: received })
}

export async function http({ url, method, headers, body, timeout = networkTimeout, signal }: HttpCall): Promise<HttpAnswer> {
  const control = new AbortController()
  let late = false
  const timer = setTimeout(() => {
    late = true
    control.abort()
  }, timeout)
  // The phone's own client, which takes the place of `fetch` there, knows neither signals nor time-outs.
  const aborted = new Promise<never>((_, reject) => control.signal.addEventListener('abort', reject))
  const abort = () => control.abort()
  signal?.addEventListener('abort', abort)
  if (signal?.aborted)
    abort()
  const raw = body === undefined || typeof body === 'string' || body instanceof FormData
  const sent = {
    method,
    headers: raw ? headers : { 'Content-Type': 'application/json', ...headers },
    body: raw ? body as string | FormData | undefined : JSON.stringify(body),
  }
  const throughPhone = isPhone && method !== 'GET' && !(body instanceof FormData)
  try {
    const response = await Promise.race([aborted, throughPhone
      ? sendFromPhone({ url, timeout, ...sent, body: sent.body as string | undefined })
      : fetch(url, { ...sent, signal: control.signal })])
    return { status: response.status, headers: response.headers, body: readBody(await response.text()) }
  }
  catch {
    throw new HttpFailure(late ? 'timeout' : signal?.aborted ? 'abort' : 'network')
  }
  finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
}

export interface UploadCall {
  url: string
  headers: Record<string, string>
  /** Goes out as the part `file` unless `field` names another. */
  file: Blob
  fileName?: string
  field?: string
  fields?: Record<string, string>
  /** From 0 to 1. */
  onProgress?: (share: number) => void
  signal?: AbortSignal
}

/** `fetch` cannot tell how far an upload has come, so this is the one place for XMLHttpRequest. */
export function httpUpload({ url, headers, file, fileName, field = 'file', fields = {}, onProgress, signal }: UploadCall): Promise<HttpAnswer> {
  const form = new FormData()
  for (const [key, value] of Object.entries(fields))
    form.append(key, value)
  form.append(field, file, fileName ?? (file instanceof File ? file.name : 'photo.jpg'))

  return new Promise((resolve, reject) => {
    if (signal?.aborted)
      return reject(new HttpFailure('abort'))
    const xhr = new XMLHttpRequest()
    xhr.open('POST', url)
    const timer = setTimeout(() => {
      reject(new HttpFailure('timeout'))
      xhr.abort()
    }, networkTimeout)
    xhr.onloadend = () => clearTimeout(timer)
    for (const [key, value] of Object.entries(headers))
      xhr.setRequestHeader(key, value)
    xhr.upload.onprogress = event => event.lengthComputable && onProgress?.(event.loaded / event.total)
    xhr.onload = () => resolve({ status: xhr.status, headers: new Headers(), body: readBody(xhr.responseText) })
    xhr.onerror = () => reject(new HttpFailure('network'))
    xhr.onabort = () => reject(new HttpFailure('abort'))
    signal?.addEventListener('abort', () => xhr.abort())
    xhr.send(form)
    if (signal?.aborted)
      xhr.abort()
  })
}
