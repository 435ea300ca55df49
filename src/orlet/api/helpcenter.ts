/*
 * Serves the help pages: articles and users' questions can be listed, opened and counted as
 * viewed, and articles can be collected. The `id` of a list row is what the detail and view-count
 * calls take. Opening a detail and counting the view are separate requests, so a screen that wants
 * both makes both.
 */
import type { Id, Paged } from './endpoint'
import { answer, body, GET, listOf, pageOf, POST, query } from './endpoint'

export interface Article {
  id: string
  title: string
  summary?: string
  tag?: string
  pageViews?: number
  /** How many users collected it. */
  collect?: number
}

export interface Question {
  id: string
  questions: string
  tag?: string
  pageViews?: number
  createTime?: string
  answerTime?: string
  answersUserName?: string
  answers?: string
}

export const fetchTree = GET('/chat/faqCategory/treeToUser', query(), listOf<{ id: string, name: string }>())
export const fetchArticleList = GET('/chat/faqArticle/pageToUser', query<Paged<{ keyword?: string, cid?: Id, title?: string }>>(), pageOf<Article>())
export const getArticleObj = GET('/chat/faqArticle/user/{id}', answer<{ title: string, content: string }>())
/**
 * The id travels in the query although this is a POST; no body is sent.
 */
export const viewArticle = POST('/chat/faqArticle/insertPageViews', query<{ id: Id }>())
export const getIsCollect = GET('/chat/faqArticle/isCollect', query<{ id: Id }>(), answer<boolean>())
export const doCollect = POST('/chat/faqCollection', body<{ articleId: Id }>())
/**
 * Takes the bare id, so `cancelCollect('5')` asks for `?articleId=5`, whereas `doCollect` wants
 * the record `{ articleId: '5' }`. It changes data although it is a GET.
 */
export const cancelCollect = GET('/chat/removeByArticleId', query('articleId'))
/**
 * Rows wrap the article in `articleEntity`, so they cannot stand in for the rows of
 * `fetchArticleList`.
 */
export const getPersonalCollection = GET('/chat/faqCollection/pageToUser', query<Paged>(), pageOf<{ articleEntity: Article, tag?: string }>())
export const getCollectionCount = GET('/chat/faqCollection/getCollectNumber/{id}', answer<number>())

export const fetchQuestionList = GET('/chat/questionsAndAnswers/pageToUser', query<Paged<{ keyword?: string, cid?: Id, questions?: string }>>(), pageOf<Question>())
export const fetchPersonalList = GET('/chat/questionsAndAnswers/pageToUserSelf', query<Paged>(), pageOf<Question>())
export const getQuestionObj = GET('/chat/questionsAndAnswers/user/{id}', answer<Question>())
export const viewQuestion = POST('/chat/questionsAndAnswers/insertPageViews', query<{ id: Id }>())
export const userAddQustion = POST('/chat/questionsAndAnswers/question', query<{ question: string }>())
