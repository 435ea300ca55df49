import type { ArticleQuery } from '../api/content'
import contentService from '../api/content'
import { useUserStore } from '../store/user'

let renewal: Promise<void> | undefined

async function renewToken() {
  const reply = await contentService.appToken().catch(() => undefined)
  if (reply && reply.appToken)
    useUserStore().setArticleToken(reply.appToken)
}

/** Fetches the token that news articles are read with; the old one stays when that fails. */
export function fetchArticleToken() {
  renewal ??= renewToken().finally(() => renewal = undefined)
  return renewal
}

/** Lists articles as someone who may; a token that has expired is renewed once. */
export async function listArticles(query: Omit<ArticleQuery, 'appToken'>) {
  const ask = () => contentService.contentList({ ...query, appToken: useUserStore().articleToken })
  const reply = await ask()
  if (!reply || !reply.error)
    return reply
  await fetchArticleToken()
  return ask()
}
