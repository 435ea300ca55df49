/*
 * Describes the calls about a person's account: profile, certification, qualifications, passwords,
 * invoice titles and payment accounts. Calls with a path written out here are exported by name,
 * while those whose path comes from `chosenPaths.user` are gathered in the default export. Two of
 * the latter, the profile and the password check, also serve to find out whether a change went
 * through when its answer was lost. For that a caller hands the running change to
 * `confirmByProfile` or `confirmFirstPassword` and gets a reply it can treat like any other.
 */
import type { InvoiceTitle } from './compInvoice'
import type { Id, Paged } from './endpoint'
import type { TokenAnswer } from './login'
import type { ApiFailure, ApiReply } from './request'
import { chosenPaths } from '../config/chosenPaths'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from './endpoint'
import { isOk } from './request'

export { delObjs as deleteBill, getById as getSingleCompInvoice, getCompInfo as getSupCompInfo, putObj as updateCompInvoice } from './compInvoice'

/**
 * Read once, when the module loads. The descriptions below are built from these texts at that
 * moment, so a later change to `chosenPaths` does not reach them.
 */
const paths = chosenPaths.user

export interface UserRecord {
  userId: string
  username: string
  phone: string
  /** Stored path. */
  avatar: string
  nickname: string
  name: string
  email: string
  siteId?: string | number
  /**
   * Lets further fields through as `unknown`. The price is that a misspelt field name compiles too
   * and shows up only as an `unknown` value.
   */
  [key: string]: unknown
}

export interface ActiveAccount {
  accountId: string
  accountName: string
  /** "P" personal, "C" company. */
  accountType: string
  /** "0" for the account's main user. */
  accountUserType: string
  compId: string
  compName: string
}

/**
 * The fields of the active account lie directly on the profile, those of the person under
 * `sysUser`: `profile.accountId`, but `profile.sysUser.userId`.
 */
export interface Profile extends ActiveAccount {
  sysUser: UserRecord
  qualifyList: string[]
  permissions: string[]
  roles: unknown[]
  /** "1" when the person is certified. */
  personCertifyFlag: string
}

/** Flags are "1" when certified. */
export interface CertifyFlags {
  /**
   * Compare with "1" and do not test for truth: a text such as "0" is truthy as well, and a
   * missing flag is `undefined`.
   */
  personalCertify?: string
  enterpriseCertify?: string
}

export interface PersonalCertification {
  personCertName: string
  personCertNo: string
  /** "YYYY-MM-DD HH:mm:ss" */
  personCertEndTime: string
  /** Stored path of the side with the portrait. */
  personCertFront: string
  /** Stored path of the side with the emblem. */
  personCertBack: string
}

export interface EnterpriseCertification {
  id: string
  compName: string
  licenseNo: string
  /** "1" an agent with a letter of authorisation, else the legal person. */
  legalType: string
  legalPersonName: string
  legalPersonCertNo: string
  /** "0" under review, "1" approved, "-1" rejected, "-2" to be sent anew. */
  auditFlag: string
  auditRemark: string
  /** Stored paths, like the four below. */
  licenseFile: string
  legalPersonCertFront: string
  legalPersonCertBack: string
  authorizationFile: string
  compLogo: string
  siteId: Id
}

/** Each is the stored path of a photo; its last valid day has the same name with `Endtime` behind it. */
export type Certificate
  = | 'portOperationPermit' | 'dockOperationPermit' | 'safetyPermit' | 'roadTransportPermit'
    | 'hazardousChemicalsPermit' | 'highlyToxicChemicalsTransportPermit' | 'internationalFreightForwardingCertificate'
    | 'customsFilingCertificate' | 'waterTransportPermit' | 'shipAgencyCertificate' | 'dangerousGoodsPackingCertificate'
    | 'shipInspectionCertificate' | 'shipNationalityCertificate' | 'shipSafeManningCertificate' | 'shipOperationCertificate'
    | 'driverLicense'

/**
 * The template type gives every certificate two optional fields, for example `safetyPermit` and
 * `safetyPermitEndtime`. A name added to `Certificate` brings its date along without a change
 * here.
 */
export interface QualificationApplication extends Partial<Record<Certificate | `${Certificate}Endtime`, string>> {
  id?: string
  qualifyApplyType?: string
  qualifyApplyName?: string
  accountType?: string
  accountId?: Id
  accountCode?: string
  accountName?: string
  userId?: Id
  siteId?: Id
  /** "0" under review, "1" approved, "-1" rejected. */
  auditFlag?: string
  auditRemark?: string
  auditor?: string
  auditorTime?: string
  periodOfValidity?: string
  /** "1" when dangerous goods are carried. */
  existDangerousCargo?: string
  transLicenseNo?: string
  /**
   * Written out by hand because the photo's name ends in `File` and its date's does not, which the
   * pattern of `Certificate` cannot express. The same holds for `professionalQualificationFile`.
   */
  transLicenseFile?: string
  transLicenseEndtime?: string
  driverLicenseFront?: string
  driverLicenseBack?: string
  professionalQualificationNo?: string
  professionalQualificationFile?: string
  professionalQualificationEndtime?: string
  createBy?: string
  createTime?: string
  createUserName?: string
  updateBy?: string
  updateTime?: string
  delFlag?: string
}

/** The latest application of each type, by its code. */
export type QualificationStatuses = Partial<Record<string, QualificationApplication>>

export interface PaymentAccount {
  id: string
  /** 32 bank, 72 WeChat, 71 Alipay. */
  paymentMeans: Id
  recipientName: string
  recipientAccount: string
}

/** What the shop's own invoices are made out to. */
export interface ShopInvoiceTitle {
  id?: string
  type: 'person' | 'company'
  name: string
  mobile: string
  tax_no: string
  bank_name: string
  bank_no: string
  address: string
}

export interface WithdrawalAccount {
  /** "wechat", "alipay" or "bank". */
  type: string
  account_header?: string
  account_name?: string
  account_no?: string
}

/**
 * A successful reply may still carry `null` here, as in the two calls below, so `isOk` alone does
 * not permit reading a field.
 */
export const getPersonInfo = GET('/admin/sysPersonalAuthApply/currentUserInfo', answer<PersonalCertification | null>())
export const getCompAuthInfo = GET('/admin/sysEnterpriseAuthApply/currentEnterpriseInfo', answer<EnterpriseCertification | null>())
export const getCompInfo = GET('/admin/sysEnterpriseAuthApply/currentAuthSuccessInfo', answer<EnterpriseCertification | null>())
export const isCertifySuccess = GET('/admin/register/isCertifySuccess', answer<CertifyFlags>())
export const getQualifyInfo = GET('/admin/sysQualifyApply/getQualifyApplyByType', query('type'), answer<QualificationApplication | null>())
export const getUserQualifyStatus = GET('/admin/sysQualifyApply/userExistQualifyApply', query('type'), answer<QualificationStatuses>())
export const getEnterpriseQualifyStatus = GET('/admin/sysQualifyApply/enterpriseExistQualifyApply', query('type'), answer<QualificationStatuses>())
export const getQualifyInfoByAccountId = POST('/admin/sysQualifyApply/getQualifyInfoByAccountId', listOf<{ qualifyType: string, isExpired: unknown }>())
export const addQualifyApply = POST('/admin/sysQualifyApply', body<QualificationApplication>())
/**
 * Shares its path with `addQualifyApply`; only the method tells a new application from a changed
 * one.
 */
export const editQualifyApply = PUT('/admin/sysQualifyApply', body<QualificationApplication>())
export const revokeQualifyApply = PUT('/admin/sysQualifyApply/revokeQualify', body<QualificationApplication>())

/** `accountInfos` maps account ids to names. */
export const getAccounts = GET('/admin/auth/getAccounts', answer<{ accountInfos?: Record<string, string> }>())
export const switchAccount = GET('/admin/auth/switchAccount/{accountId}')
export const editInfo = PUT('/admin/user/personal/edit', body<Pick<UserRecord, 'userId' | 'avatar' | 'username'>>())
export const updateEmail = GET('/admin/sysUserConfig/changeUserEmail', query<{ emailCode: string }>())
export const updateUserPhone = PUT('/admin/sysUserConfig/updateUserPhone', query(), { loadingMsg: '提交中' })
export const findPassword = POST('/admin/register/retrievePassword', body<{ phone: string, code: string, password: string }>())
export const bindingUser = POST('/admin/social/bind', query('state', 'code'))
export const unbindingUser = POST('/admin/user/unbinding', query('type'))
/** Counts by the number of the message category. */
export const getUnReadNum = GET('/event/messageEvent/notRead', answer<Record<string, number>>())
/**
 * Both the company and each of its files may be missing, hence `sysCompany?.licenseFile` and a
 * fallback.
 */
export const getAccountAndCompanyInfo = GET('/admin/sysCompany/getCompanyInfo', answer<{
  sysCompany?: Partial<Record<'licenseAddress' | 'legalPersonCertFront' | 'legalPersonCertBack' | 'licenseFile' | 'transLicenseFile', string>>
}>())

/**
 * Not exported, because the body must already be an encoded form; `setUserPassword` sees to that.
 */
const sendPassword = PUT('/admin/sysUserConfig/setUserPassword', body<string>(), { header: { 'Content-Type': 'application/x-www-form-urlencoded' } })

/** The gateway reads the fields of a form here: an old password that was left empty is one of them. */
export function setUserPassword(password: string, oldPassword?: string) {
  // Encoding keeps special characters within their field: "a&b" is sent as `password=a%26b`. An
  // `oldPassword` of `undefined` is left out, since it would otherwise be sent as the word
  // "undefined", whereas an empty one stays: `password=new&oldPassword=`.
  return sendPassword(new URLSearchParams({ password, ...(oldPassword !== undefined && { oldPassword }) }).toString())
}

export const getCompInvoice = GET('/settlement/compInvoice/getCompInvoicePage', query<Paged>(), pageOf<InvoiceTitle>())
/**
 * The data is a boolean of its own, so a caller that checks only `isOk` does not notice a `false`.
 */
export const addCompInvoice = POST('/settlement/compInvoice/insertCompInvoiceOne', body<Partial<InvoiceTitle>>(), answer<boolean>())
export const getPayInvoice = GET('/settlement/compRecipient/getUserCompRecipientList', query<{ paymentMeans: Id }>(), listOf<PaymentAccount>())
export const getSinglePayInvoice = GET('/settlement/compRecipient/{id}', answer<PaymentAccount>())
export const addPayInfo = POST('/settlement/compRecipient/insertCompRecipientInfo', body<Partial<PaymentAccount>>(), answer<boolean>())
export const updatePayInfo = PUT('/settlement/compRecipient/updateCompRecipient', body<Partial<PaymentAccount>>(), answer<boolean>())
export const delPayInfo = DELETE('/settlement/compRecipient/deleteCompRecipient', query<{ ids: Id }>())

/**
 * Stands apart from the default export because `confirmByProfile` needs it too.
 */
const profile = GET(paths.profile, answer<Profile>())

/** True while no password is set yet, whatever the name says. */
const isExistPassword = GET(paths.isExistPassword, answer<boolean | null>())

/** Where the answer to a change was lost, `look` tells whether it was made, or nothing when it fails as well. */
async function confirmBy<T>(look: () => Promise<boolean | undefined>, change: Promise<ApiReply<T>>): Promise<ApiReply<T | undefined>> {
  // The change is already running when it is passed in, while `look` is a function so that it
  // starts only after the change has settled. Looking earlier could read the old state.
  const reply = await change
  // Success and definite failures go back untouched and cost no second request.
  if (isOk(reply) || !(reply as ApiFailure).mayHaveWorked)
    return reply
  const isMade = await look()
  // Nothing was learnt, so the reply keeps its `mayHaveWorked` and the outcome stays open for the
  // caller.
  if (isMade === undefined)
    return reply
  // A confirmed change becomes a success without data, since the real answer is lost; callers must
  // therefore expect `data` to be `undefined`. Otherwise the failure keeps its message but is now
  // certain.
  return isMade ? { code: 0, data: undefined } : { ...reply, mayHaveWorked: false }
}

/**
 * `isMade` should look for the new value, say `now => now.sysUser.phone === phone`. This proves
 * something only if the value was different before the change.
 */
export function confirmByProfile<T>(change: Promise<ApiReply<T>>, isMade: (profile: Profile) => boolean) {
  return confirmBy(async () => {
    const now = await profile()
    // A reply without a profile counts as not knowing, not as a change that failed.
    return isOk(now) && now.data ? isMade(now.data) : undefined
  }, change)
}

/** Whoever had no password and has one now has set it. */
export function confirmFirstPassword<T>(change: Promise<ApiReply<T>>) {
  // Usable only where no password existed before; with an older one in place, the look would
  // report success whatever became of the change.
  return confirmBy(async () => {
    const now = await isExistPassword()
    // Turned round, because `true` means that no password is set: `true` confirms the failure,
    // `false` or `null` the change.
    return isOk(now) ? !now.data : undefined
  }, change)
}

/**
 * Under `invoice`, `list` and `create` share one path and the other three add the id to it;
 * `account` uses a single path for reading and saving.
 */
export default {
  getNimInfo: GET(paths.nimInfo, answer<{ accid: string, imToken: string }>()),
  profile,
  logout: DELETE(paths.logout),
  accountLogin: POST(paths.accountLogin, body<{ account: string, password: string }>(), answer<TokenAnswer>()),
  smsLogin: POST(paths.smsLogin, body<{ mobile: string, code: string }>(), answer<TokenAnswer>()),
  smsRegister: POST(paths.smsRegister, body<{ mobile: string, code: string, password: string, shareInfo: object }>(), answer<TokenAnswer>()),
  resetPassword: POST(paths.resetPassword, body<{ mobile: string, code: string, password: string }>()),
  changeUsername: PUT(paths.changeUsername, body<{ username: string }>()),
  currentUserAuthInfo: GET(paths.currentUserAuthInfo, answer<Partial<PersonalCertification> | null>()),
  getIsCertify: GET(paths.isCertify, answer<Pick<CertifyFlags, 'enterpriseCertify'>>()),
  isExistPassword,
  thirdOauthInfo: GET(paths.thirdOauthInfo),
  setUserPassword,
  invoice: {
    list: GET(paths.invoice, listOf<ShopInvoiceTitle>()),
    create: POST(paths.invoice, body<ShopInvoiceTitle>()),
    update: PUT(`${paths.invoice}/{id}`, body<ShopInvoiceTitle>()),
    delete: DELETE(`${paths.invoice}/{id}`),
    detail: GET(`${paths.invoice}/{id}`, answer<ShopInvoiceTitle>()),
  },
  account: {
    info: GET(paths.account, query<{ type: string }>(), answer<WithdrawalAccount | null>()),
    save: POST(paths.account, body<WithdrawalAccount>(), answer<WithdrawalAccount>()),
  },
}
