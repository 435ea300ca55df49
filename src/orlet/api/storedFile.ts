import type { ApiResult } from './request'
import { settings } from '../config/settings'
import { httpUpload } from '../platform/http'
import { storage } from '../platform/storage'
import { webAddress } from '../platform/webView'
import { expiredText, expireIdentity, gatewayAddress, sendSigned } from './request'

const storedToken = () => storage.get('token') ?? ''

/** The address that shows or downloads a stored file; none for a record without one. */
export function fileLink(path?: string | null) {
  if (!path)
    return ''
  const token = storedToken()
  // Without the slash a path such as "@host/" would carry the token to another server.
  const address = gatewayAddress() + (path.startsWith('/') ? path : `/${path}`)
  return `${address}&platformCode=MALL&token=${token.includes(' ') ? token.slice(token.indexOf(' ') + 1) : ''}`
}

/** Pictures that everybody may see; `otherwise` stands in where a record has none. */
export function gatewayPicture(path?: string, otherwise = '') {
  if (!path)
    return otherwise
  return /^(?:https?:)?\/\/|^data:/.test(path) ? path : `${gatewayAddress()}${path.startsWith('/') ? '' : '/'}${path}`
}

/** Whether an address leads to the gateway or its file store, or nowhere at all. */
export function isStoredHere(address: string) {
  const origin = webAddress(address)?.origin
  return origin ? [gatewayAddress(), settings.fileStore].some(place => webAddress(place)?.origin === origin) : /^(?:data|blob):/.test(address)
}

export interface UploadFailure {
  ok: false
  reason: 'refused' | 'tooLarge' | 'offline' | 'aborted'
  /** Ready to be shown. */
  msg: string
}

/** As `fileLink`, for records that may also hold a full address; nobody else gets the token. */
export function pictureAddress(path?: string | null) {
  return path && /^(?:https?:|data:|blob:|\/static\/)/.test(path) ? path : fileLink(path)
}

export type UploadResult = { ok: true, path: string } | UploadFailure

export interface UploadOptions {
  /** The storage area, one of `settings.storage`. */
  ossNo: string
  /** From 0 to 1. */
  onProgress?: (share: number) => void
  signal?: AbortSignal
}

interface Delivery extends Omit<UploadOptions, 'ossNo'> {
  /** The part that carries the file; "file" unless given. */
  field?: string
  fields?: Record<string, string>
  header?: Record<string, string>
}

/** Hands a file to an endpoint. Whatever the gateway decided comes as `answer`. Never rejects. */
export async function deliverFile<T = unknown>(path: string, file: Blob, { header, signal, ...rest }: Delivery): Promise<{ ok: true, answer: ApiResult<T> } | UploadFailure> {
  // Whoever comes back from the camera has woken the application, which renews its token then.
  const answer = await sendSigned(() => httpUpload({
    url: gatewayAddress() + path,
    headers: { Authorization: storedToken(), platform: 'MALL', Accept: '*/*', ...header },
    file,
    signal,
    ...rest,
  })).catch(() => undefined)
  if (!answer) {
    return signal?.aborted
      ? { ok: false, reason: 'aborted', msg: '已取消上传' }
      : { ok: false, reason: 'offline', msg: '上传失败，请检查网络后重试' }
  }

  if (answer.status === 424) {
    expireIdentity()
    return { ok: false, reason: 'refused', msg: expiredText }
  }
  // A proxy that did not reach the gateway: as good as no connection.
  if ([502, 503, 504].includes(answer.status))
    return { ok: false, reason: 'offline', msg: '上传失败，请检查网络后重试' }

  const body = answer.body as Partial<ApiResult<T>> | null
  const isEnvelope = typeof body === 'object' && body?.code !== undefined
  // The digits may stand in any refusal, as part of a file name or an identity number.
  if (answer.status === 413 || (!isEnvelope && JSON.stringify(body ?? '').includes('413')))
    return { ok: false, reason: 'tooLarge', msg: '上传失败!图片大小超出5M限制' }
  if (!isEnvelope)
    return { ok: false, reason: 'refused', msg: '上传失败，请稍后重试' }
  return { ok: true, answer: body as ApiResult<T> }
}

/** Stores a file at the gateway. Never rejects. */
export async function uploadFile(file: Blob, { ossNo, ...options }: UploadOptions): Promise<UploadResult> {
  const delivery = await deliverFile(`/admin/sys-file/uploadOSS`, file, { ...options, fields: { ossNo } })
  if (!delivery.ok)
    return delivery
  const { code, msg, data } = delivery.answer
  return String(code) === '0' && data && typeof data === 'string'
    ? { ok: true, path: data }
    : { ok: false, reason: 'refused', msg: msg || '上传失败，请稍后重试' }
}
