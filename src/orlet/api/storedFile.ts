import type { ApiResult } from './request'
import { httpUpload } from '../platform/http'
import { storage } from '../platform/storage'
import { gatewayAddress } from './request'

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

export type UploadResult
  = | { ok: true, path: string }
    /** `msg` is ready to be shown. */
    | { ok: false, reason: 'refused' | 'tooLarge' | 'offline' | 'aborted', msg: string }

export interface UploadOptions {
  /** The storage area, one of `settings.storage`. */
  ossNo: string
  /** From 0 to 1. */
  onProgress?: (share: number) => void
  signal?: AbortSignal
}

/** Stores a file at the gateway. Never rejects. */
export async function uploadFile(file: Blob, { ossNo, onProgress, signal }: UploadOptions): Promise<UploadResult> {
  const answer = await httpUpload({
    url: `${gatewayAddress()}/admin/sys-file/uploadOSS`,
    headers: { Authorization: storedToken(), platform: 'MALL', Accept: '*/*' },
    file,
    fields: { ossNo },
    onProgress,
    signal,
  }).catch(() => undefined)
  if (!answer) {
    return signal?.aborted
      ? { ok: false, reason: 'aborted', msg: '已取消上传' }
      : { ok: false, reason: 'offline', msg: '网络连接失败，请稍后重试' }
  }

  const { code, msg, data } = (answer.body ?? {}) as Partial<ApiResult>
  if (String(code) === '0' && data && typeof data === 'string')
    return { ok: true, path: data }
  // The digits may stand in any refusal, as part of a file name or an identity number.
  if (answer.status === 413 || (code === undefined && JSON.stringify(answer.body).includes('413')))
    return { ok: false, reason: 'tooLarge', msg: '上传失败!图片大小超出5M限制' }
  return { ok: false, reason: 'refused', msg: msg || '上传失败，请稍后重试' }
}
