/*
 * Simulates the certification of persons and companies, with its state in maps by user or account
 * id. For a person, the uploaded ID photos wait until getCertifyId joins them with the typed data;
 * the face report then marks the user as certified and stores the record. For a company, an
 * application becomes the account's current one with auditFlag 0, and the callback given to
 * registerReview turns it into the approved one. Both records are filled with samples on first
 * reading for users and accounts that are already certified.
 */
import type { Context, Hono } from 'hono'
import type { EnterpriseCertification, PersonalCertification } from '../../src/orlet/api/user'
import type { User } from '../data/users'
import { idOf, ok, refuse, userOf } from '../core'
import { users } from '../data/users'
import { registerReview } from './review'
import { storeFile } from './storedFiles'

type Person = Partial<PersonalCertification>

/**
 * The text is encoded because these file names are Chinese.
 */
const samplePhoto = (text: string) => `/admin/sys-file/show?fileName=${encodeURIComponent(text)}.jpg`

/** With the check digit that a real one has. */
function identityNumber({ userId }: User) {
  // Thirteen fixed digits and a user id padded to four make the 17 that the weights below expect,
  // so the id may have four digits at most.
  const digits = `1201161990071${userId.padStart(4, '0')}`
  // Each digit is weighted by a power of two modulo 11, from 7 for the first down to 2 for the
  // last. User id 1 gives the sum 202, which leaves 4, and position 4 of the string below is the
  // check digit 8.
  const sum = [...digits].reduce((total, digit, at) => total + Number(digit) * (2 ** (17 - at) % 11), 0)
  return digits + '10X98765432'[sum % 11]
}

/** By user id. */
const people = new Map<string, Person>()
/**
 * Both sides of the ID card, gathered over separate uploads until a face check is requested.
 */
const idPhotos = new Map<string, Person>()
/**
 * The path of the last uploaded licence, which the next company application picks up.
 */
const licences = new Map<string, string>()
/** By account id: the latest application, and what was approved last. */
const companies = new Map<string, { current?: EnterpriseCertification, approved?: EnterpriseCertification }>()
/** The latest face check of each user. */
const faceChecks = new Map<string, { certifyId: string, person: Person, passed?: boolean }>()

/**
 * Makes up a record once for a certified user who has none and keeps it, so later readings agree.
 * A passed face check replaces it.
 */
function personOf(user: User): Person {
  const known = people.get(user.userId)
  if (known)
    return known
  const person: Person = user.personCertifyFlag === '1'
    ? {
        personCertName: user.name,
        personCertNo: identityNumber(user),
        personCertEndTime: '2038-06-18 00:00:00',
        personCertFront: samplePhoto('身份证头像面'),
        personCertBack: samplePhoto('身份证国徽面'),
      }
    : {}
  people.set(user.userId, person)
  return person
}

/**
 * Works on the account the user is currently in, which must be among their accounts. An account
 * with a company name starts out approved; one without has neither record. The entry returned is
 * the stored one, so callers change it in place.
 */
function companyOf(user: User) {
  const account = user.accounts.find(one => one.accountId === user.accountId)!
  const known = companies.get(account.accountId)
  if (known)
    return known
  const approved: EnterpriseCertification | undefined = account.compName
    ? {
        id: account.compId,
        compName: account.compName,
        licenseNo: `91120116MA0${account.accountId}X2B`,
        legalType: '0',
        legalPersonName: user.name,
        legalPersonCertNo: identityNumber(user),
        siteId: 1,
        auditFlag: '1',
        auditRemark: '',
        licenseFile: samplePhoto('营业执照'),
        legalPersonCertFront: samplePhoto('身份证头像面'),
        legalPersonCertBack: samplePhoto('身份证国徽面'),
        authorizationFile: '',
        compLogo: samplePhoto(account.compName),
      }
    : undefined
  // Both start as the same object. That holds because a new application replaces current instead
  // of changing it.
  const company = { current: approved, approved }
  companies.set(account.accountId, company)
  return company
}

registerReview('ENTERPRISE', {
  find: user => companyOf(user).current,
  approved(user) {
    const company = companyOf(user)
    // The copy keeps later changes to the application out of the approved record.
    const { id, compName } = company.approved = { ...company.current! }
    const account = user.accounts.find(one => one.accountId === user.accountId)!
    // The account itself takes over the company's name and id, so whatever reads the user's
    // accounts sees the company too.
    Object.assign(account, { accountName: compName, accountType: 'C', compId: id, compName })
  },
})

/** For endpoints that need to know who asks. */
function asUser(answer: (user: User, c: Context) => unknown) {
  // Handlers return a plain reply and may be asynchronous. Without a user the code 424 goes into
  // both the body and the HTTP status; the cast only satisfies the type of the status argument.
  return async (c: Context) => {
    const user = userOf(c)
    return user ? c.json(await answer(user, c) as object) : c.json(refuse('', 424), 424 as 400)
  }
}

async function photoOf(c: Context, field: string) {
  const photo = (await c.req.parseBody())[field]
  // A missing field or plain text in its place gives undefined, which the callers turn into a
  // refusal.
  return photo instanceof File ? storeFile(photo) : undefined
}

function addPhotoReading(app: Hono) {
  // The personal and the company form have their own endpoints but share one store of photos.
  for (const purpose of ['', 'Enterprise']) {
    app.post(`/admin/register/idCardProfileIdentify${purpose}`, asUser(async (user, c) => {
      const path = await photoOf(c, 'idCardProfileFile')
      // Spreading the earlier entry keeps the other side of the card, so the two sides may arrive
      // in either order.
      idPhotos.set(user.userId, { ...idPhotos.get(user.userId), personCertFront: path })
      return path ? ok({ path, personCertName: user.name || '刘晓航', personCertNo: identityNumber(user) }) : refuse('请上传身份证正面照片')
    }))
    app.post(`/admin/register/idCardEmblemIdentify${purpose}`, asUser(async (user, c) => {
      const path = await photoOf(c, 'idCardEmblemFile')
      idPhotos.set(user.userId, { ...idPhotos.get(user.userId), personCertBack: path })
      return path ? ok({ path, personCertEndTime: '2038-06-18 00:00:00' }) : refuse('请上传身份证反面照片')
    }))
  }
  app.post('/admin/register/businessIdentification', asUser(async (user, c) => {
    const path = await photoOf(c, 'busLicenseFile')
    if (!path)
      return refuse('请上传营业执照')
    licences.set(user.userId, path)
    return ok({ socialcreditcode: '91120116MA06KJ7X2B', name: '澜汐晓航物流有限公司', legalperson: user.name })
  }))
}

function addPersonalCertification(app: Hono) {
  // An uncertified user gets null and not an empty record.
  const record = asUser(user => ok(user.personCertifyFlag === '1' ? personOf(user) : null))
  app.get('/admin/sysPersonalAuthApply/currentUserAuthInfo', record)
  app.get('/admin/sysPersonalAuthApply/currentUserInfo', record)

  app.post('/admin/register/getCertifyId', asUser(async (user, c) => {
    const { certName, certNo, personCertEndTime } = await c.req.json()
    if (!/^\d{17}[\dX]$/i.test(certNo))
      return refuse('身份证号格式不正确')
    const certifyId = idOf('face')
    // A new request replaces the user's earlier check, whose certifyId is then no longer found.
    faceChecks.set(user.userId, {
      certifyId,
      person: {
        personCertName: certName,
        personCertNo: certNo,
        personCertEndTime,
        ...idPhotos.get(user.userId),
      },
    })
    return ok(certifyId)
  }))
  app.get('/admin/register/getCertifyInfoById', asUser(user =>
    faceChecks.get(user.userId)?.passed ? ok() : refuse('人脸比对未通过，请本人重新操作')))

  /** The face service reports here what it found. */
  app.post('/sandbox/face', async (c) => {
    const { certifyId, passed } = await c.req.json()
    // The report carries only the certifyId, so the user is found by searching. The empty array
    // lets the destructuring work when nothing matches.
    const [userId, check] = [...faceChecks].find(([, one]) => one.certifyId === certifyId) ?? []
    if (!userId || !check)
      return c.json(refuse('没有这次认证'))
    check.passed = passed
    if (passed) {
      Object.assign(users.find(user => user.userId === userId)!, { personCertifyFlag: '1', name: check.person.personCertName })
      // Overwrites what personOf may have stored, so the record shows the data that was checked.
      people.set(userId, check.person)
    }
    return c.json(ok())
  })
}

function addEnterpriseCertification(app: Hono) {
  const flags = (user: User) => ({
    personalCertify: user.personCertifyFlag,
    enterpriseCertify: companyOf(user).approved ? '1' : '0',
  })
  app.get('/admin/register/isCertifySuccess', asUser(user => ok(flags(user))))
  app.get('/admin/sysEnterpriseAuthApply/isCertify', asUser(user => ok(flags(user))))
  app.get('/admin/sysEnterpriseAuthApply/currentEnterpriseInfo', asUser(user => ok(companyOf(user).current ?? null)))
  app.get('/admin/sysEnterpriseAuthApply/currentAuthSuccessInfo', asUser(user => ok(companyOf(user).approved ?? null)))

  const apply = asUser(async (user, c) => {
    const company = companyOf(user)
    // Only a waiting application blocks a new one; a rejected or approved one may be followed by
    // another.
    if (company.current?.auditFlag === '0')
      return refuse('企业认证正在审核中，请勿重复提交')
    const form = await c.req.json()
    // A whole new object leaves the approved record untouched. The id is carried over from the
    // previous application, and the licence picture comes from the earlier upload, or from a
    // sample when there was none.
    company.current = {
      id: company.current?.id ?? idOf(),
      compName: form.entName,
      licenseNo: form.licenseNo,
      legalType: form.isOperate,
      legalPersonName: form.legalPersonName,
      legalPersonCertNo: form.legalPersonCertNo,
      siteId: form.siteId,
      auditFlag: '0',
      auditRemark: '',
      licenseFile: licences.get(user.userId) ?? samplePhoto('营业执照'),
      legalPersonCertFront: form.idcardImgA,
      legalPersonCertBack: form.idcardImgB,
      authorizationFile: form.authorizationFile,
      compLogo: form.compLogo,
    }
    return ok()
  })
  app.post('/admin/register/enterpriseCertify', apply)
  app.post('/admin/register/changeEnterpriseCertify', apply)
}

export default (app: Hono) => {
  addPhotoReading(app)
  addPersonalCertification(app)
  addEnterpriseCertification(app)
}
