import type { AnyRecord } from './answers'
import type { Id, Paged } from './endpoint'
import { anyList, anyPage, anyRecord } from './answers'
import { answer, body, DELETE, GET, pageOf, POST, PUT, query } from './endpoint'

export interface PushedSurvey {
  id: string
  surveyName: string
  surveyDescription: string
  /** Date and time from which it may be answered. */
  starTime?: string
}

export interface SurveyQuestion {
  id: string
  questionName: string
  /** 1 one choice, 2 several, 3 free text, 4 scale. */
  questionType: number
  /** 2 when it must be answered. */
  questionRequired: number
  /** Of a scale, one for each point. */
  optionInserts: { id: string, optionName: string }[]
  scaleQuestionType?: number
  scaleQuestionLeftDescription?: string
  scaleQuestionRightDescription?: string
  /** What the user answered before. */
  surveyAnswer?: { optionId?: string, answerContent?: string }[]
}

export interface Survey {
  surveyName: string
  /** Rich text. */
  surveyDescription: string
  /** 1 once the answers were stored without being submitted, which is possible once. */
  temporaryStorage: number
  surveyAnswerQuestion: SurveyQuestion[]
}

/** One for each chosen option, or one with the text. */
export interface SurveyAnswer {
  surveyId: Id
  questionId: Id
  optionId?: Id
  /** The option's name. */
  optionChoose?: string
  answerContent?: string
}

export const getSurvey = GET('/comment/surveyInfo/mandatory/pageUser', query<Paged<{ pushCompulsion: 1 }>>(), pageOf<PushedSurvey>())
export const getMyAnswer = GET('/comment/surveyAnswer/surveyId', query<{ surveyId: Id }>(), answer<Survey>())
export const recordAnswer = POST('/comment/surveyAnswer/temporaryStorage', body<SurveyAnswer[]>())
export const submitAnswer = POST('/comment/surveyAnswer/submit', body<SurveyAnswer[]>())

export const fetchList = GET('/comment/surveyInfo/page', query(), anyPage)
export const getObj = GET('/comment/surveyInfo/detail/{id}', anyRecord)
export const addObj = POST('/comment/surveyInfo/insert/survey', body<AnyRecord>())
export const putObj = PUT('/comment/surveyInfo', body<AnyRecord>())
export const delObjs = DELETE('/comment/surveyInfo/delete/survey', body<Id[]>())
export const pushObj = POST('/comment/surveyInfo/push/survey', body<AnyRecord>())
export const getRead = GET('/comment/surveyInfo/getReadMan', query(), anyList)
export const getContent = GET('/comment/surveyAnswer/platform/surveyId', query(), anyRecord)
