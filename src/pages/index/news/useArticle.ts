/*
 * Loads an article, its text and the sections around it for one screen. An article that
 * openedArticle already knows is put in place at once, and the rest waits until the caller runs
 * load. The text loads beside the article, while tags, recommendations and neighbours start after
 * it because they need its fields.
 */
import type { Article } from '@/orlet/api/content'
import { shallowReactive } from 'vue'
import contentService from '@/orlet/api/content'
import { useRecord } from '@/orlet/hooks/useRecord'
import { openedArticle, readContent, withArticleToken } from '@/orlet/utils/articles'

interface Around {
  tags: string[]
  recommended: Article[]
  previous?: Article
  next?: Article
}

/** An article, its text, and what stands around it: those sections stay empty when they do not come. */
export function useArticle(id: string) {
  const article = useRecord(() => readContent(contentService.content(id), ({ object }) => object))
  const body = useRecord(() => readContent(
    withArticleToken(token => contentService.getContentAttribute(token, id)),
    ({ result }) => result && (result.text ?? ''),
  ))
  // Only the fields themselves are watched, so a list has to be replaced as a whole; pushing into
  // it would not redraw anything.
  const around = shallowReactive<Around>({ tags: [], recommended: [] })
  article.value = openedArticle(id)

  async function list(query: Parameters<typeof contentService.contentList>[0]) {
    const reply = await contentService.contentList(query)
    return (reply && reply.page) || undefined
  }

  async function loadTags({ tagIds }: Article) {
    if (!tagIds)
      return
    // Ids parted by blanks become a comma list: "3 7" is asked for as "3,7".
    const reply = await contentService.tag(tagIds.replaceAll(' ', ','))
    around.tags = Object.values((reply && reply.map) || {}).map(({ name }) => name)
  }

  async function loadRecommended({ categoryId }: Article) {
    const articles = (await list({ categoryId, pageSize: 10 }))?.list ?? []
    // The id of this article came as a string and those in the list may be numbers, so both are
    // compared as text.
    around.recommended = articles.filter(one => String(one.id) !== id)
  }

  // The two requests run one after the other: if the first one throws, the next article stays
  // unset as well.
  async function loadNeighbours({ categoryId, publishDate }: Article) {
    const query = { categoryId, pageSize: 1, orderField: 'publishDate' } as const
    // Newest first up to this article, which is the first itself. Beyond the end the service repeats page 1.
    const before = await list({ ...query, pageIndex: 2, endPublishDate: publishDate })
    around.previous = before && before.pageIndex > 1 ? before.list[0] : undefined
    const after = await list({ ...query, pageIndex: 1, startPublishDate: publishDate, orderType: 'asc' })
    around.next = after?.list[0]
  }

  async function loadArticle() {
    // The sections read article.value, so they may start only after this. Each then fails by
    // itself without holding up or rejecting the others.
    await article.load()
    if (!article.failure)
      await Promise.allSettled([loadTags, loadRecommended, loadNeighbours].map(load => load(article.value!)))
  }

  const load = () => Promise.all([loadArticle(), body.load()])

  return { article, body, around, load }
}
