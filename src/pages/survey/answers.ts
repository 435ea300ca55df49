import type { Id } from '@/orlet/api/endpoint'
import type { SurveyAnswer, SurveyQuestion } from '@/orlet/api/survey'

export const kinds = { one: 1, several: 2, text: 3, scale: 4 }

/** A text, the id of the chosen option, or the ids of several. */
export type Answer = string | string[]

/** What the gateway holds of an earlier visit. */
export function storedAnswer({ questionType, surveyAnswer = [] }: SurveyQuestion): Answer {
  if (questionType === kinds.several)
    return surveyAnswer.map(({ optionId }) => String(optionId))
  return String((questionType === kinds.text ? surveyAnswer[0]?.answerContent : surveyAnswer[0]?.optionId) ?? '')
}

/** One entry for each chosen option; one for each text, also an empty one. */
export function entriesOf(surveyId: Id, questions: SurveyQuestion[], answers: Record<string, Answer>): SurveyAnswer[] {
  return questions.flatMap(({ id: questionId, questionType, optionInserts = [] }): SurveyAnswer[] => {
    const answer = answers[questionId] ?? ''
    if (questionType === kinds.text)
      return [{ surveyId, questionId, answerContent: String(answer) }]
    return optionInserts
      .filter(({ id }) => [answer].flat().includes(String(id)))
      .map(({ id: optionId, optionName: optionChoose }) => ({ surveyId, questionId, optionId, optionChoose }))
  })
}
