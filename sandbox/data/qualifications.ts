/*
 * Lists applications for qualifications by one person and several companies. Each row starts as an
 * approved application, and the fields given for it are laid over that, which is also how a row
 * becomes a refused one. Certificates add a picture and an end date under matching field names.
 * Dates are worked out from the current day when the module loads, so the expired certificates
 * stay expired.
 */
import { dayFromNow } from '../core'

export interface QualifyApplication {
  id: string
  qualifyApplyType: string
  /** A person's applications belong to the user, a company's to its account. */
  accountType: 'P' | 'C'
  userId: string
  accountId: string
  /**
   * '1' on approved rows; '-1' on rows that also carry an `auditRemark`.
   */
  auditFlag: string
  auditRemark?: string
  auditor?: string
  auditorTime?: string
  /**
   * A date without a time. People's applications have none.
   */
  periodOfValidity?: string
  createTime: string
  createUserName: string
  /**
   * Lets each kind of application bring its own certificate fields. The price is that a misspelt
   * field name still compiles and reads as unknown.
   */
  [field: string]: unknown
}

/**
 * Only the name is encoded, so that characters outside plain ASCII fit into the query; the
 * extension follows it as it is.
 */
const photo = (name: string) => `/admin/sys-file/show?fileName=${encodeURIComponent(name)}.jpg`
/**
 * Keeps the first ten characters, the date, and drops the time.
 */
const day = (days: number) => dayFromNow(days).slice(0, 10)

/** A certificate that is good for another two years, or for `days`. */
function certificate(field: string, name: string, days = 730) {
  // The field name yields two keys: 'safetyPermit' gives `safetyPermit` and `safetyPermitEndtime`.
  return { [field]: photo(name), [`${field}Endtime`]: day(days) }
}

/**
 * The second argument is taken apart by position, so the tuples below must keep the order type,
 * user, account, name.
 */
function approved(id: string, [accountType, userId, accountId, createUserName]: readonly ['P' | 'C', string, string, string], qualifyApplyType: string, more: object): QualifyApplication {
  // `more` is spread last and wins over each default. A key set to undefined wins too: that is how
  // the refused STATION application loses the 247 days a company would otherwise get.
  return {
    id,
    qualifyApplyType,
    accountType,
    userId,
    accountId,
    createUserName,
    auditFlag: '1',
    auditor: '平台审核员',
    auditorTime: dayFromNow(-118, '15:20:00'),
    createTime: dayFromNow(-120, '09:05:00'),
    periodOfValidity: accountType === 'C' ? day(247) : undefined,
    existDangerousCargo: '0',
    ...more,
  }
}

/**
 * `as const` keeps 'P' and 'C' as literal types and the length fixed; a plain array would widen to
 * string[] and no longer fit the parameter of `approved`.
 */
const driver = ['P', '1001', '2001', '陈师傅'] as const
const fleet = ['C', '1002', '2002', '王调度'] as const
const shipper = ['C', '1003', '2003', '李经理'] as const
const shipowner = ['C', '1004', '2004', '赵船东'] as const
const terminal = ['C', '1005', '2005', '孙站长'] as const

/** The newest first. */
export const applications: QualifyApplication[] = [
  approved('3001', driver, 'TRUCKER', {
    driverLicenseFront: photo('驾驶证主页'),
    driverLicenseBack: photo('驾驶证副页'),
    driverLicenseEndtime: day(1400),
    professionalQualificationFile: photo('从业资格证'),
    professionalQualificationNo: '1201040021907',
    professionalQualificationEndtime: day(800),
  }),
  approved('3002', driver, 'SHIP_OWNER', {
    ...certificate('waterTransportPermit', '水路运输许可证'),
    auditFlag: '-1',
    auditRemark: '水路运输许可证照片不清晰，请重新拍摄',
  }),
  approved('3003', fleet, 'FLEET', {
    transLicenseNo: '津交运管许可字120116003127号',
    transLicenseFile: photo('道路运输许可证'),
    transLicenseEndtime: day(900),
    existDangerousCargo: '1',
    ...certificate('hazardousChemicalsPermit', '危险化学品经营许可证'),
    ...certificate('highlyToxicChemicalsTransportPermit', '剧毒化学品公路运输通行证'),
  }),
  approved('3004', fleet, 'STATION', {
    ...certificate('roadTransportPermit', '道路运输站场经营许可'),
    auditFlag: '-1',
    auditRemark: '许可证上的场站名称与企业名称不一致',
    periodOfValidity: undefined,
  }),
  approved('3005', shipper, 'FREIGHT_FORWARDER', {
    ...certificate('safetyPermit', '安全生产许可证'),
    ...certificate('internationalFreightForwardingCertificate', '国际货运代理资格证书'),
    ...certificate('customsFilingCertificate', '海关备案证'),
  }),
  approved('3006', shipowner, 'SHIP_COMPANY', certificate('waterTransportPermit', '水路运输许可证')),
  approved('3007', shipowner, 'SHIP_AGENCY', {
    ...certificate('safetyPermit', '安全生产许可证', 90),
    ...certificate('waterTransportPermit', '水路运输许可证'),
    ...certificate('shipAgencyCertificate', '国际船舶代理经营资格登记证', -12),
    periodOfValidity: day(-12),
  }),
  approved('3008', terminal, 'QUAY', {
    ...certificate('portOperationPermit', '港口经营许可证'),
    ...certificate('dockOperationPermit', '码头经营许可证'),
    ...certificate('safetyPermit', '安全生产许可证'),
  }),
  approved('3009', terminal, 'STATION', certificate('roadTransportPermit', '道路运输站场经营许可')),
]
