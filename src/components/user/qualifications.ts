import type { Certificate, QualificationApplication } from '@/orlet/api/user'
import dayjs from 'dayjs'

export type QualifyType
  = | 'TRUCKER' | 'SHIP_OWNER'
    | 'FLEET' | 'SHIP_COMPANY' | 'FREIGHT_FORWARDER' | 'SHIP_AGENCY' | 'STATION' | 'QUAY'

type Key = keyof QualificationApplication & string

/** Documents that are photographed on the capture page, by the `type` that it is opened with. */
export const capturePages = {
  front: { key: 'driverLicenseFront', title: '驾驶证主页', sample: '/static/portService/driver-front.jpg' },
  end: { key: 'driverLicenseBack', title: '驾驶证副页', sample: '/static/portService/driver-end.jpg' },
  qualify: { key: 'professionalQualificationFile', title: '从业资格证', sample: '/static/portService/qualify.jpg' },
} as const satisfies Record<string, { key: Key, title: string, sample: string }>

export type CapturePage = keyof typeof capturePages

/** One value of an application. It stands where it has a name: on the form, on the read-only screens, or on both. */
export interface QualifyLine {
  key: Key
  kind: 'text' | 'day' | 'photo' | 'choice' | 'validity'
  form?: string
  info?: string
  placeholder?: string
  /** The photos of this row, where they are taken on the capture page. */
  captured?: CapturePage[]
  star?: boolean
  /** What the form says when the value is missing; without it the value may be. */
  missing?: string
  /** Asked for only while this value is there. */
  requiredWith?: Key
  /** Asked for only when dangerous goods are carried. */
  dangerous?: boolean
  /** The read-only screens leave it out when it is empty. */
  optional?: boolean
}

interface CertificateNames extends Partial<Omit<QualifyLine, 'key' | 'kind' | 'form'>> {
  /** Names of the last valid day, where they are not the certificate's name with "有效期" behind it. */
  formDay?: string
  infoDay?: string
}

const missing = '请填写该项数据'

/** The photo of a certificate and its last valid day. */
function certificate(key: Certificate, form: string, { info = form, formDay = `${form}有效期`, infoDay = `${info}有效期`, ...more }: CertificateNames = {}): QualifyLine[] {
  const line = { star: true, missing, ...more }
  return [
    { ...line, kind: 'photo', key, form, info },
    { ...line, kind: 'day', key: `${key}Endtime`, form: formDay, info: infoDay },
  ]
}

/** Carries a star, yet an application may go without it. */
const unchecked = { missing: undefined }
const validity: QualifyLine = { kind: 'validity', key: 'periodOfValidity', info: '资质有效期', optional: true }
const dangerousCargo: QualifyLine = { kind: 'choice', key: 'existDangerousCargo', form: '是否存在危险品运输', star: true, missing }
const chemicalsPermit = certificate('hazardousChemicalsPermit', '危险化学品经营许可证', { dangerous: true, optional: true })

interface Qualification {
  label: string
  icon: string
  /** "P" for a person's, "C" for a company's. */
  accountType: 'P' | 'C'
  lines: QualifyLine[]
}

export const qualifications: Record<QualifyType, Qualification> = {
  TRUCKER: {
    label: '司机',
    icon: '/static/icons/svg/driver-1.svg',
    accountType: 'P',
    lines: [
      { kind: 'text', key: 'createUserName', info: '姓名' },
      { kind: 'day', key: 'driverLicenseEndtime', info: '驾驶证有效期' },
      { kind: 'photo', key: 'driverLicenseFront', info: '驾驶证主页', form: '驾驶证', captured: ['front', 'end'], star: true, missing: '请上传驾驶证正反面' },
      { kind: 'photo', key: 'driverLicenseBack', info: '驾驶证副页' },
      { kind: 'day', key: 'driverLicenseEndtime', form: '驾驶证有效期', star: true, missing: '请填写驾驶证有效期' },
      { kind: 'photo', key: 'professionalQualificationFile', form: '从业资格证', captured: ['qualify'] },
      { kind: 'text', key: 'professionalQualificationNo', form: '从业资格证号', info: '从业资格证号', star: true, missing: '请填写从业资格证证号', requiredWith: 'professionalQualificationFile', optional: true },
      { kind: 'day', key: 'professionalQualificationEndtime', form: '从业资格证有效期', info: '从业资格证有效期', star: true, missing: '请填写从业资格证有效期', requiredWith: 'professionalQualificationFile', optional: true },
      { kind: 'photo', key: 'professionalQualificationFile', info: '从业资格证照片', optional: true },
    ],
  },
  SHIP_OWNER: {
    label: '船东',
    icon: '/static/icons/svg/captain.svg',
    accountType: 'P',
    lines: [
      { kind: 'text', key: 'createUserName', info: '姓名' },
      { kind: 'day', key: 'waterTransportPermitEndtime', info: '水路运输许可证有效期' },
      { kind: 'photo', key: 'waterTransportPermit', form: '水路运输许可证', info: '水路运输许可证照片', star: true, missing: '请上传水路运输许可证' },
      { kind: 'day', key: 'waterTransportPermitEndtime', form: '许可证有效期', missing: '请填写许可证有效期' },
    ],
  },
  FLEET: {
    label: '车队',
    icon: '/static/icons/svg/fleet.svg',
    accountType: 'C',
    lines: [
      { kind: 'text', key: 'transLicenseNo', form: '道路运输经营许可证号(车队）', info: '道路运输经营许可证号(车队）', placeholder: '请填写道路运输许可证号', star: true },
      { kind: 'day', key: 'transLicenseEndtime', info: '有效期' },
      { kind: 'photo', key: 'transLicenseFile', form: '道路运输许可证', info: '道路运输经营许可证附件(车队）', star: true, missing },
      { kind: 'day', key: 'transLicenseEndtime', form: '道路运输许可证有效期', star: true, missing },
      validity,
      dangerousCargo,
      ...chemicalsPermit,
      ...certificate('highlyToxicChemicalsTransportPermit', '剧毒化学品公路运输通行证', { dangerous: true, optional: true }),
    ],
  },
  SHIP_COMPANY: {
    label: '船公司',
    icon: '/static/icons/svg/ship-company.svg',
    accountType: 'C',
    lines: [
      ...certificate('waterTransportPermit', '水路运输许可证'),
      ...certificate('safetyPermit', '安全生产许可证', { info: '安全许可证', ...unchecked, star: false, optional: true }),
      validity,
      { kind: 'photo', key: 'dangerousGoodsPackingCertificate', info: '危险货物适装证书', optional: true },
      { kind: 'day', key: 'dangerousGoodsPackingCertificateEndtime', info: '危险货物适装证书有效期', optional: true },
    ],
  },
  FREIGHT_FORWARDER: {
    label: '国际货运代理',
    icon: '/static/icons/svg/freight-forwarder.svg',
    accountType: 'C',
    lines: [
      ...certificate('safetyPermit', '安全生产许可证', { info: '安全许可证', ...unchecked }),
      ...certificate('internationalFreightForwardingCertificate', '国际货运代理资格证书', { infoDay: '国际货运代理资格有效期' }),
      ...certificate('customsFilingCertificate', '海关备案证', { infoDay: '海关备案有效期' }),
      validity,
    ],
  },
  SHIP_AGENCY: {
    label: '船舶代理公司',
    icon: '/static/icons/svg/ship-agency.svg',
    accountType: 'C',
    lines: [
      ...certificate('safetyPermit', '安全生产许可证', { formDay: '许可证有效期', ...unchecked }),
      ...certificate('waterTransportPermit', '水路运输许可证'),
      ...certificate('shipAgencyCertificate', '国际船舶代理经营资格登记证'),
      validity,
    ],
  },
  STATION: {
    label: '场站',
    icon: '/static/icons/svg/station.svg',
    accountType: 'C',
    lines: [
      ...certificate('roadTransportPermit', '道路运输站(场)经营许可(货运)', {
        formDay: '道路运输站(场)经营许可有效期(货运)',
        infoDay: '道路运输站(场)经营许可有效期(货运)',
      }),
      validity,
      dangerousCargo,
      ...chemicalsPermit,
    ],
  },
  QUAY: {
    label: '码头',
    icon: '/static/icons/svg/quay.svg',
    accountType: 'C',
    lines: [
      ...certificate('portOperationPermit', '港口经营许可证'),
      ...certificate('dockOperationPermit', '码头经营许可证'),
      ...certificate('safetyPermit', '安全生产许可证', { info: '安全许可证', ...unchecked }),
      validity,
    ],
  },
}

/** The values that the photos of a form's row fill. */
export const photosOf = ({ key, captured }: QualifyLine): Key[] => captured?.map(page => capturePages[page].key) ?? [key]

export function qualifyTypes(accountType: 'P' | 'C') {
  return (Object.keys(qualifications) as QualifyType[]).filter(type => qualifications[type].accountType === accountType)
}

/** The last valid day counts in full, in the user's own time. */
export function isValidityOver({ periodOfValidity }: QualificationApplication) {
  return Boolean(periodOfValidity) && dayjs(periodOfValidity).isBefore(dayjs(), 'day')
}

/** Only what was granted can expire. */
export function isQualifyExpired(application: QualificationApplication) {
  return application.auditFlag === '1' && isValidityOver(application)
}
