/*
 * Turns a qualification type and its application into page addresses, blank records and display
 * texts, all led by the table in qualifications. A new record comes from the type's account type
 * and form lines, and useQualifyForm lays an earlier application over it. For display, auditFlag
 * decides first: '0' is under review, '-1' failed and '1' granted, which isQualifyExpired then
 * splits by date. Nothing is stored here, so results depend on the arguments and, for expiry, on
 * today's date.
 */
import type { QualifyType } from './qualifications'
import type { Certificate, QualificationApplication } from '@/orlet/api/user'
import type { DetailRow } from '@/orlet/components/detail'
import { isQualifyExpired, photosOf, qualifications } from './qualifications'

export const companyList = '/pages/user/companyQualify/index'

const personalFolders: Partial<Record<QualifyType, string>> = {
  TRUCKER: '/pages/user/qualify/trucker-qualify',
  SHIP_OWNER: '/pages/user/qualify/ship-owner-qualify',
}

/** The form of a type; `retry` opens it on the earlier application. */
export function formOf(type: QualifyType, retry?: true) {
  // A type without a personal folder shares the company form, which must be told the type:
  // formOf('FLEET', true) gives apply_qualify with retry true and type 'FLEET'.
  const folder = personalFolders[type]
  return folder
    ? { url: `${folder}/index`, params: { retry } }
    : { url: '/pages/user/companyQualify/apply_qualify', params: { retry, type } }
}

/** Where a person sees what became of an application. */
export function personalScreenOf(type: QualifyType, { auditFlag }: QualificationApplication) {
  // Takes personal types only, since company types have no folder to put in the path. Any flag but
  // '1', even a missing one, leads to the result page.
  return `${personalFolders[type]}/${auditFlag === '1' ? 'info' : 'result'}`
}

/**
 * Each name stands for two fields of the blank company record: 'safetyPermit' gives safetyPermit
 * and safetyPermitEndtime, both empty.
 */
const certificates: Certificate[] = [
  'portOperationPermit',
  'dockOperationPermit',
  'safetyPermit',
  'roadTransportPermit',
  'hazardousChemicalsPermit',
  'highlyToxicChemicalsTransportPermit',
  'internationalFreightForwardingCertificate',
  'customsFilingCertificate',
  'waterTransportPermit',
  'shipAgencyCertificate',
  'shipInspectionCertificate',
  'shipNationalityCertificate',
  'shipSafeManningCertificate',
  'shipOperationCertificate',
  'dangerousGoodsPackingCertificate',
  'driverLicense',
]

/** The gateway expects every field of a company's application, whatever its type. */
function emptyCompanyRecord(): QualificationApplication {
  return {
    id: '',
    periodOfValidity: '',
    accountId: 0,
    accountCode: '',
    accountName: '',
    userId: 0,
    auditor: '',
    auditorTime: '',
    auditFlag: '',
    siteId: 0,
    qualifyApplyName: '',
    existDangerousCargo: '0',
    transLicenseNo: '',
    transLicenseFile: '',
    transLicenseEndtime: '',
    ...Object.fromEntries(certificates.flatMap(key => [[key, ''], [`${key}Endtime`, '']])),
    createBy: '',
    createTime: '',
    updateBy: '',
    updateTime: '',
    delFlag: '',
  }
}

export function newApplication(type: QualifyType): QualificationApplication {
  const { accountType, lines } = qualifications[type]
  // A personal record gets only what its form fills, with photosOf opening a captured row into its
  // separate photos: the trucker's 驾驶证 row gives driverLicenseFront and driverLicenseBack.
  return {
    ...(accountType === 'C'
      ? emptyCompanyRecord()
      : Object.fromEntries(lines.filter(line => line.form).flatMap(photosOf).map(key => [key, '']))),
    ...(type === 'SHIP_OWNER' && { transLicenseNo: '', transLicenseFile: '', transLicenseEndtime: '' }),
    accountType,
    qualifyApplyType: type,
  }
}

/** The read-only lines of an application. */
export function infoRows(type: QualifyType, application: QualificationApplication): DetailRow[] {
  // Lines without an info name belong to the form alone and are skipped. An empty value drops an
  // optional line, while other lines stay as a label without a value.
  return qualifications[type].lines.flatMap(({ key, kind, info, optional }) => {
    const value = application[key]
    return info && (value || !optional)
      ? { label: info, value, image: kind === 'photo', mark: kind === 'validity' && isQualifyExpired(application) ? '已过期' : undefined }
      : []
  })
}

interface Review {
  kind: 'success' | 'info' | 'warning' | 'error'
  title: string
  description: string
}

/** What the review came to; nothing in a state that it does not know. */
export function reviewOf(type: QualifyType, application: QualificationApplication): Review | undefined {
  const { label, accountType } = qualifications[type]
  const personal = accountType === 'P'
  switch (application.auditFlag) {
    case '0': return personal
      ? { kind: 'info', title: `${label}认证审核中`, description: '预计1~2个工作日内审核完成' }
      : { kind: 'info', title: '认证审核中', description: `您提交的【${label}】资质申请，正在审核中` }
    case '-1': return {
      kind: 'error',
      title: personal ? `${label}认证未通过` : '认证未通过',
      description: `失败原因：${application.auditRemark ?? ''}`,
    }
    // The flag stays '1' after the last valid day, so expiry has to be worked out here each time.
    case '1': return isQualifyExpired(application)
      ? { kind: 'warning', title: '资质已过期', description: `您的【${label}】资质已过有效期，请重新认证` }
      : { kind: 'success', title: '认证已成功', description: `恭喜您，您的【${label}】资质已认证通过` }
  }
}

/** The line under a company's qualification in the list of them all. */
export function companyStatus(type: QualifyType, application: QualificationApplication = {}) {
  // The empty default serves a type with no application yet: it falls through to the invitation to
  // apply.
  const { label } = qualifications[type]
  const { auditFlag, periodOfValidity } = application
  switch (auditFlag) {
    case '0': return `${label}资质认证审核中`
    case '-1': return `${label}资质认证审核失败`
    // An application without a date never counts as expired, so the first text has a date to show.
    // The date is printed as it came, with its time if it has one.
    case '1': return isQualifyExpired(application)
      ? `认证已于${periodOfValidity}过期，请及时更新资质`
      : `${label}资质认证已完成${periodOfValidity ? `，有效期至${periodOfValidity}` : ''}`
    default: return `认证您的${label}资质`
  }
}
