/*
 * Checks both directions between a survey form and the gateway: the entries made from answers, and
 * the answers taken up from stored entries.
 */
import type { SurveyQuestion } from '@/orlet/api/survey'
import { expect, it } from 'vitest'
import { entriesOf, storedAnswer } from './answers'

/**
 * One id is contained in the other, so matching by part of the text would show: the answer "11"
 * must not also choose "1".
 */
const optionInserts = [{ id: '11', optionName: 'A' }, { id: '1', optionName: 'B' }]
const question = (questionType: number, more = {}) => ({ id: 'q', questionName: '', questionRequired: 1, questionType, optionInserts, ...more }) as SurveyQuestion
const choice = (optionId: string, optionChoose: string) => ({ surveyId: 's', questionId: 'q', optionId, optionChoose })

it.each([
  [1, '1', [choice('1', 'B')]],
  [1, '', []],
  [1, 'gone', []],
  [2, ['11', '1'], [choice('11', 'A'), choice('1', 'B')]],
  [2, [], []],
  [3, '', [{ surveyId: 's', questionId: 'q', answerContent: '' }]],
  [4, '11', [choice('11', 'A')]],
])('sends for a question of type %i the answer %j', (type, answer, entries) => {
  expect(entriesOf('s', [question(type)], { q: answer })).toEqual(entries)
})

// A stored id may be a number, but the form gets text. Without a stored answer, several choices
// begin as an empty list and the rest as an empty text.
it.each([
  [1, [{ optionId: 1 }], '1'],
  [2, [{ optionId: '11' }, { optionId: '1' }], ['11', '1']],
  [2, undefined, []],
  [3, [{ answerContent: '快一点' }], '快一点'],
  [4, undefined, ''],
])('takes up the stored answer to a question of type %i', (type, surveyAnswer, answer) => {
  expect(storedAnswer(question(type, { surveyAnswer }))).toEqual(answer)
})
