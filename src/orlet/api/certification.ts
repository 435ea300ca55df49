import type { Id } from './endpoint'
import type { ApiReply, ApiResult } from './request'
import type { UploadFailure, UploadOptions } from './storedFile'
import { http } from '../platform/http'
import { storage } from '../platform/storage'
import { expiredText, gatewayAddress, sendSigned } from './request'
import { deliverFile } from './storedFile'

/** The certification endpoints know nothing of the request function's headers, and want their own. */

export interface EnterpriseCertifyForm {
  licenseNo: string
  entName: string
  legalPersonName: string
  legalPersonCertNo: string
  /** "1" an agent with a letter of authorisation, "0" the legal person. */
  isOperate: string
  siteId: Id
  /** Stored paths, like the three below: the identity card's side with the portrait … */
  idcardImgA: string
  /** … and the one with the emblem. */
  idcardImgB: string
  authorizationFile: string
  compLogo: string
}

const currentSite = () => String(storage.get<Id>('currentSiteId') ?? '')

async function ask<T = unknown>(method: string, path: string, { siteId, body }: { siteId?: Id, body?: unknown } = {}): Promise<ApiReply<T>> {
  const answer = await sendSigned(() => http({
    url: gatewayAddress() + path,
    method,
    headers: {
      Authorization: storage.get('token') ?? '',
      platform: 'MALL',
      ...(siteId !== undefined && { 'site-id': String(siteId) }),
    },
    body,
  })).catch(() => undefined)
  if (answer?.status === 401 || answer?.status === 424)
    return { code: answer.status, msg: expiredText, cause: 'expired' }
  const result = answer?.body as ApiResult<T> | null | undefined
  return result?.code === undefined ? { code: -1, cause: 'unanswered', mayHaveWorked: method !== 'GET' } : result
}

/** What the gateway read from a photo. With a `complaint` the photo is stored, but the user has to look. */
export type PhotoReading<T> = { ok: true, path: string, data: Partial<T>, complaint: string } | UploadFailure

function photoReader<T>(name: string, field: string, complaintOf: (answer: ApiResult) => string | undefined, siteId?: () => string) {
  return async (file: Blob, { onProgress, signal }: Omit<UploadOptions, 'ossNo'>): Promise<PhotoReading<T>> => {
    const delivery = await deliverFile<Partial<T> & { path?: string } | null>(`/admin/register/${name}`, file, {
      field,
      header: siteId && { 'site-id': siteId() },
      onProgress,
      signal,
    })
    if (!delivery.ok)
      return delivery
    const { msg, data } = delivery.answer
    if (!data?.path)
      return { ok: false, reason: 'refused', msg: msg || '上传失败' }
    const complaint = complaintOf(delivery.answer) || ''
    return { ok: true, path: data.path, data: complaint ? {} : data, complaint }
  }
}

const isDone = ({ code }: ApiResult) => String(code) === '0'
const anyMessage = ({ msg }: ApiResult) => msg
const refusal = (answer: ApiResult) => isDone(answer) ? '' : answer.msg || '识别失败，请核对信息'
const mainSite = () => '1'

interface Portrait { personCertName: string, personCertNo: string }
interface Emblem { personCertEndTime: string }
interface Licence { socialcreditcode: string, name: string, legalperson: string }

export default {
  readPortrait: photoReader<Portrait>('idCardProfileIdentify', 'idCardProfileFile', anyMessage, currentSite),
  readEmblem: photoReader<Emblem>('idCardEmblemIdentify', 'idCardEmblemFile', anyMessage, mainSite),
  readLegalPersonPortrait: photoReader<Portrait>('idCardProfileIdentifyEnterprise', 'idCardProfileFile', refusal, mainSite),
  readLegalPersonEmblem: photoReader<object>('idCardEmblemIdentifyEnterprise', 'idCardEmblemFile', refusal, mainSite),

  /** The gateway keeps the licence itself and names no path for it, even when it could read nothing. */
  async readLicence(file: Blob, { onProgress, signal }: Omit<UploadOptions, 'ossNo'>): Promise<PhotoReading<Licence>> {
    const delivery = await deliverFile<Partial<Licence> | null>('/admin/register/businessIdentification', file, { field: 'busLicenseFile', onProgress, signal })
    if (!delivery.ok)
      return delivery
    const { answer } = delivery
    return { ok: true, path: 'kept', data: answer.data ?? {}, complaint: isDone(answer) ? '' : answer.msg || '营业执照识别错误' }
  },

  /** Answers the id of the face check. */
  getCertifyId: (person: { certName: string, certNo: string, metaInfo: unknown, personCertEndTime: string }) =>
    ask<string>('POST', '/admin/register/getCertifyId', { body: person }),
  /** `code` 0 when the person's latest face check has succeeded. */
  getCertifyInfo: () =>
    ask('GET', `/admin/register/getCertifyInfoById?siteId=${encodeURIComponent(currentSite())}`, { siteId: currentSite() }),

  enterpriseCertify: (form: EnterpriseCertifyForm) =>
    ask('POST', '/admin/register/enterpriseCertify', { siteId: form.siteId, body: form }),
  changeEnterpriseCertify: (form: EnterpriseCertifyForm) =>
    ask('POST', '/admin/register/changeEnterpriseCertify', { body: form }),
}
