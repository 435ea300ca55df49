import type { Article, ArticleQuery, ContentReply } from '../api/content'
import type { ApiFailure, ApiReply } from '../api/request'
import contentService from '../api/content'
import { go } from '../router'
import { useUserStore } from '../store/user'

let renewal: Promise<void> | undefined

async function renewToken() {
  const reply = await contentService.appToken()
  if (reply.appToken)
    useUserStore().setArticleToken(reply.appToken)
}

/** Fetches the token that news articles are read with; the old one stays when that fails. */
export function fetchArticleToken() {
  renewal ??= renewToken().finally(() => renewal = undefined)
  return renewal
}

/** Asks with the article token; one that is missing or has expired is renewed once. */
export async function withArticleToken<T>(ask: (token: string) => Promise<ContentReply<T>>) {
  const user = useUserStore()
  if (!user.articleToken)
    await fetchArticleToken()
  const token = user.articleToken
  const reply = await ask(token)
  if (!reply.error)
    return reply
  // Another request may have renewed it meanwhile.
  if (user.articleToken === token)
    await fetchArticleToken()
  return ask(user.articleToken)
}

export function listArticles(query: Omit<ArticleQuery, 'appToken'>) {
  return withArticleToken(appToken => contentService.contentList({ ...query, appToken }))
}

/** Puts an answer of the content service into the gateway's form, which `useRecord` knows. */
export async function readContent<T, Value>(asked: Promise<ContentReply<T>>, read: (reply: Partial<T>) => Value | undefined): Promise<ApiReply<Value>> {
  const reply = await asked
  if ('cause' in reply)
    return reply as unknown as ApiFailure
  const data = read(reply)
  return data === undefined ? { code: 1, msg: '内容暂时无法显示' } : { code: 0, data }
}

let opened: Article | undefined

export function openArticle(article: Article) {
  opened = article
  go('/pages/index/news/new-detail', { id: article.id })
}

/** What the list already knew of the article that was tapped, to be shown until all of it is here. */
export const openedArticle = (id: string) => String(opened?.id) === id ? opened : undefined
