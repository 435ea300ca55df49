import type { Hono } from 'hono'
import type { User } from '../data/users'
import { dayFromNow, ok, refuse } from '../core'
import { users } from '../data/users'

/**
 * The gateway's staff, who review what users apply for:
 *     POST /sandbox/gateway/sandbox/review
 *     { "account": "newcomer", "type": "ENTERPRISE", "decision": "reject", "remark": "营业执照不清晰" }
 */
const auditFlags = { approve: '1', reject: '-1', reopen: '-2' }

interface Application {
  auditFlag?: string
  auditRemark?: string
  auditor?: string
  auditorTime?: string
}

interface Review {
  /** The user's application that waits for a decision, or was decided last. */
  find: (user: User) => Application | undefined
  /** What an approval gives to the user. */
  approved?: (user: User) => void
}

const reviews = new Map<string, Review>()

/** Each type of application is registered by the file of its endpoints. */
export function registerReview(type: string, review: Review) {
  reviews.set(type, review)
}

export default (app: Hono) => {
  app.post('/sandbox/review', async (c) => {
    const { account, type, decision, remark = '' } = await c.req.json()
    const user = users.find(one => one.username === account)
    const review = reviews.get(type)
    const auditFlag = auditFlags[decision as keyof typeof auditFlags]
    if (!user || !review || !auditFlag)
      return c.json(refuse(`account: ${users.map(one => one.username)}; type: ${[...reviews.keys()]}; decision: ${Object.keys(auditFlags)}`))
    const application = review.find(user)
    if (!application)
      return c.json(refuse(`${account} has no application of the type ${type}`))
    Object.assign(application, { auditFlag, auditRemark: remark, auditor: '平台审核员', auditorTime: dayFromNow(0) })
    if (decision === 'approve')
      review.approved?.(user)
    return c.json(ok(application))
  })
}
