/*
 * Keeps the applications by which users and accounts prove what they are, from submission through
 * change and withdrawal to the qualification gained. On import it registers each type with the
 * review route, whose approval writes to the account's qualifyList. The endpoints then read both
 * the applications and that list. The order of applications matters, because new ones go to the
 * front and lookups take the first match.
 */
import type { Context, Hono } from 'hono'
import type { QualifyApplication } from '../data/qualifications'
import type { User } from '../data/users'
import { accountOf, dayFromNow, idOf, ok, refuse, userOf } from '../core'
import { applications } from '../data/qualifications'
import { registerReview } from './review'

const types = {
  P: ['TRUCKER', 'SHIP_OWNER'],
  C: ['FLEET', 'SHIP_COMPANY', 'FREIGHT_FORWARDER', 'SHIP_AGENCY', 'STATION', 'QUAY'],
}

/**
 * An application of accountType 'P' follows the user, while others follow the account and so are
 * shared by users who have the same accountId.
 */
function belongsTo({ accountType, userId, accountId }: QualifyApplication, user?: User) {
  return accountType === 'P' ? userId === user?.userId : accountId === user?.accountId
}

function latest(type: string | undefined, user?: User) {
  // Submissions are unshifted, so the first match is the one submitted last.
  return applications.find(one => one.qualifyApplyType === type && belongsTo(one, user))
}

function statusesOf(kind: 'P' | 'C') {
  // A type without an application has the value undefined, which JSON leaves out, so its key is
  // missing from the answer.
  return (c: Context) =>
    c.json(ok(Object.fromEntries(types[kind].map(type => [type, latest(type, userOf(c))]))))
}

for (const type of [...types.P, ...types.C]) {
  registerReview(type, {
    find: user => latest(type, user),
    approved(user) {
      const account = user.accounts.find(({ accountId }) => accountId === user.accountId)!
      // The Set keeps a type from being listed twice when it is approved again.
      account.qualifyList = [...new Set([...account.qualifyList, type])]
      // Only the types under C expire. The review route calls approved after find has returned an
      // application, so latest has a result here.
      if (types.C.includes(type))
        latest(type, user)!.periodOfValidity = dayFromNow(365).slice(0, 10)
    },
  })
}

export default (app: Hono) => {
  const path = '/admin/sysQualifyApply'
  app.get(`${path}/getQualifyApplyByType`, c => c.json(ok(latest(c.req.query('type'), userOf(c)) ?? null)))
  app.get(`${path}/userExistQualifyApply`, statusesOf('P'))
  app.get(`${path}/enterpriseExistQualifyApply`, statusesOf('C'))
  app.post(`${path}/getQualifyInfoByAccountId`, c => c.json(ok(accountOf(c)?.qualifyList.map((qualifyType) => {
    const { periodOfValidity } = latest(qualifyType, userOf(c)) ?? {}
    // Dates are compared as text by their first ten characters. An application is still valid on
    // its last day, and one without periodOfValidity does not expire.
    return { qualifyType, isExpired: Boolean(periodOfValidity && periodOfValidity < dayFromNow(0).slice(0, 10)) }
  }) ?? [])))

  const submitted = { auditFlag: '0', auditRemark: '', auditor: '', auditorTime: '' }
  app.post(path, async (c) => {
    const user = userOf(c)
    if (!user)
      return c.json(refuse('未登录'))
    // The body is spread first, so the review state, id, owner and creation time set below win
    // over values sent by the client.
    applications.unshift({
      ...await c.req.json(),
      ...submitted,
      id: idOf(),
      userId: user.userId,
      accountId: user.accountId,
      createTime: dayFromNow(0),
      createUserName: user.name || user.username,
    })
    return c.json(ok())
  })
  app.put(path, async (c) => {
    const change = await c.req.json()
    const application = applications.find(one => one.id === change.id && belongsTo(one, userOf(c)))
    // Applying submitted after the change sends the application back to waiting, whatever its
    // earlier decision was.
    return c.json(application ? ok(Boolean(Object.assign(application, change, submitted))) : refuse('申请不存在'))
  })
  app.put(`${path}/revokeQualify`, async (c) => {
    const { id } = await c.req.json()
    const at = applications.findIndex(one => one.id === id && one.auditFlag === '0' && belongsTo(one, userOf(c)))
    if (at < 0)
      return c.json(refuse('只能撤销审核中的申请'))
    applications.splice(at, 1)
    return c.json(ok())
  })
}
