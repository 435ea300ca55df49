import type { Id } from './endpoint'
import { settings } from '../config/settings'
import { callGateway } from './request'

/** `error` in place of what was asked for: the article token is missing or has expired. */
export type ContentReply<T> = Partial<T> & { error?: unknown, cause?: string }

export interface Article {
  id: Id
  title: string
  /** Path under the content service's address; see `fixCmsUrl`. */
  cover?: string
  author?: string
  publishDate: string
  clicks?: number
  categoryId?: Id
  /** Ids, separated by blanks. */
  tagIds?: string
}

export interface ArticleQuery {
  appToken?: string
  articleToken?: string
  categoryId?: Id
  categoryIds?: Id | Id[]
  keyword?: string
  pageIndex?: number
  pageSize?: number
  advanced?: boolean
  orderField?: 'clicks' | 'publishDate'
  orderType?: 'asc'
  startPublishDate?: string
  endPublishDate?: string
}

export interface ArticlePage {
  page: { list: Article[], totalCount: number, totalPage: number, pageIndex: number }
}

function ask<T>(url: string, params: object) {
  return callGateway({
    url,
    params,
    baseURL: settings.contentService,
  }) as Promise<unknown> as Promise<ContentReply<T>>
}

/** The content service that news articles come from. It never sees the sign-in token. */
export default {
  appToken: () => ask<{ appToken: string }>('/api/appToken', { appKey: settings.contentAppKey, appSecret: settings.contentAppSecret }),
  contentList: (query: ArticleQuery) => ask<ArticlePage>('/api/directive/cms/contentList', query),
  content: (id: Id) => ask<{ object: Article }>('/api/directive/cms/content', { id }),
  /** `ids` joined by commas. */
  tag: (ids: string) => ask<{ map: Record<string, { id: Id, name: string }> }>('/api/directive/cms/tag', { ids }),
  /** The body of an article, as rich text. */
  getContentAttribute: (appToken: string, id: Id) => ask<{ result: { text?: string } }>('/api/method/getContentAttribute', { appToken, parameters: id }),
  contentClick: (id: Id) => ask('/api/contentClick', { id }),
}

/** The address under which a picture of the content service is shown, be it a cover or one within a text. */
export function fixCmsUrl(path = '') {
  const address = path.replaceAll('..', '')
  if (!address || /https?:\/\/|^data:/.test(address))
    return address
  if (address.includes('//'))
    return `https:${address}`
  return settings.contentService + (address.startsWith('/') ? address : `/${address}`)
}
