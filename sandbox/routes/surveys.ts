/*
 * Offers questionnaires to signed-in users and keeps their answers, either as a draft or as a
 * final submission. Answers sit in one map under user and questionnaire, and the submitted flag
 * there both takes a questionnaire off the user's list and closes it to further changes.
 */
import type { Hono } from 'hono'
import { dayFromNow, ok, page, refuse, userOf } from '../core'

interface Question { id: string, questionType: number, [key: string]: unknown }

/**
 * Ids count from 1 as text, so options('a', 'b') gives the ids '1' and '2'.
 */
const options = (...names: string[]) => names.map((optionName, at) => ({ id: String(at + 1), optionName }))
const degrees = options('很不满意', '不太满意', '一般', '比较满意', '非常满意')

const questions: Question[] = [
  { id: '1', questionType: 1, questionRequired: 2, questionName: '您平时从哪个闸口进港？', optionInserts: options('3 号闸口', '5 号闸口', '不固定') },
  { id: '2', questionType: 2, questionRequired: 1, questionName: '等候时间主要花在哪里？', optionInserts: options('闸口排队', '地磅称重', '堆场等吊', '查验') },
  { id: '3', questionType: 4, questionRequired: 2, questionName: '您对进港速度的满意程度', optionInserts: degrees, scaleQuestionType: 5, scaleQuestionLeftDescription: '很不满意', scaleQuestionRightDescription: '非常满意' },
  { id: '4', questionType: 3, questionRequired: 1, questionName: '您还有哪些建议？', optionInserts: [] },
]

const surveys = [
  { id: '1871000000000000001', surveyName: '北港闸口服务满意度调查', surveyDescription: '<p>约需 2 分钟，帮助我们缩短您的等候时间。</p>', starTime: dayFromNow(-1, '09:00:00'), questions },
  { id: '1871000000000000002', surveyName: '预约功能使用反馈', surveyDescription: '<p>三个问题，告诉我们预约好不好用。</p>', starTime: dayFromNow(-12, '10:30:00'), questions: questions.slice(1) },
]

interface Answers { entries: { questionId: string }[], temporaryStorage: number, submitted?: boolean }
/** By user and questionnaire. */
const answered = new Map<string, Answers>()

export default (app: Hono) => {
  const keyOf = (userId = '', surveyId = '') => `${userId} ${surveyId}`

  app.get('/comment/surveyInfo/mandatory/pageUser', (c) => {
    const user = userOf(c)
    // A stored draft has submitted false, so its questionnaire stays on the list.
    const open = user ? surveys.filter(({ id }) => !answered.get(keyOf(user.userId, id))?.submitted) : []
    // The list leaves the questions out; they come with the single questionnaire.
    return c.json(page(c, open.map(({ questions, ...survey }) => survey)))
  })
  app.get('/comment/surveyAnswer/surveyId', (c) => {
    const survey = surveys.find(({ id }) => id === c.req.query('surveyId'))
    if (!survey)
      return c.json(refuse('问卷已结束'))
    // Without earlier answers the defaults give an empty list and 0, so the client gets the same
    // shape either way.
    const { entries = [], temporaryStorage = 0 } = answered.get(keyOf(userOf(c)?.userId, survey.id)) ?? {}
    return c.json(ok({
      ...survey,
      temporaryStorage,
      surveyAnswerQuestion: survey.questions.map(question => ({ ...question, surveyAnswer: entries.filter(({ questionId }) => questionId === question.id) })),
    }))
  })
  // Both endpoints store answers alike and differ only in the submitted flag.
  for (const step of ['temporaryStorage', 'submit']) {
    app.post(`/comment/surveyAnswer/${step}`, async (c) => {
      const entries = await c.req.json()
      // The questionnaire is known only from the first entry, so the list must not be empty and
      // has to belong to one questionnaire.
      const key = keyOf(userOf(c)?.userId, entries[0]?.surveyId)
      // This guards drafts too; otherwise a late draft would reset the flag and reopen a submitted
      // questionnaire.
      if (answered.get(key)?.submitted)
        return c.json(refuse('您已提交过该问卷'))
      // Replaces the earlier entries as a whole, so a client must send all its answers each time,
      // not just the changed ones.
      answered.set(key, { entries, temporaryStorage: 1, submitted: step === 'submit' })
      return c.json(ok())
    })
  }
}
