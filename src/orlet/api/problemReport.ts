import type { ApiReply } from './request'
import { settings } from '../config/settings'
import { http } from '../platform/http'

export interface ProblemReport {
  /** 1 a fault in a text, 2 a breach of the rules. */
  feedbackType: number | null
  reportLink: string
  description: string
  screenshot: string
  contactName: string
  contactPhone: string
  questionimg: string[]
}

/** Goes to a server of its own, which knows nothing of the gateway's users. */
export async function submitFeedback(report: ProblemReport): Promise<ApiReply> {
  if (!settings.problemReportService)
    return { code: 1, msg: '提交失败' }
  const answer = await http({ url: `${settings.problemReportService}/api/submitFeedback`, method: 'POST', headers: {}, body: report }).catch(() => undefined)
  if (!answer)
    return { code: -1, cause: 'unanswered', mayHaveWorked: true }
  return answer.status === 200 ? { code: 0, data: undefined } : { code: answer.status, msg: '提交失败' }
}
