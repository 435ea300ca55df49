/*
 * Serves articles, their tags, click counts and drawn pictures. Lists and single articles come
 * without their text, which has an endpoint of its own that insists on the token. A bad token is
 * answered with an error object in ordinary JSON, so callers must look at the body.
 */
import type { Context, Hono } from 'hono'
import { articles, tags } from '../data/articles'
import { draw } from '../drawings'

const token = 'sandbox-article-token'
const tokenError = { error: 'invalid appToken' }

/** Many questions need no token, but one that is sent must hold. */
function holds(c: Context) {
  // When both parameters are sent, appToken alone is judged.
  const sent = c.req.query('appToken') ?? c.req.query('articleToken')
  return sent === undefined || sent === token
}

const listed = ({ text, ...article }: typeof articles[number]) => article

function findArticles(c: Context) {
  // The date range excludes its start and includes its end. Any order type other than asc sorts
  // descending.
  const { categoryId, keyword, startPublishDate, endPublishDate, orderField = 'publishDate', orderType } = c.req.query()
  // The single and the repeated parameter are merged, and an empty result means no category
  // filter.
  const categories = [categoryId, ...c.req.queries('categoryIds') ?? []].filter(Boolean)
  const key = orderField as 'clicks' | 'publishDate'
  const direction = orderType === 'asc' ? 1 : -1
  // Filtering yields a new array, so the sort leaves the shared articles in place.
  return articles
    .filter(article => (!categories.length || categories.includes(article.categoryId))
      && (!keyword || article.title.includes(keyword))
      && (!startPublishDate || article.publishDate > startPublishDate)
      && (!endPublishDate || article.publishDate <= endPublishDate))
    .sort((a, b) => direction * (a[key] > b[key] ? 1 : a[key] < b[key] ? -1 : 0))
}

export default (app: Hono) => {
  app.get('/api/appToken', c => c.json({ appToken: token }))

  app.get('/api/directive/cms/contentList', (c) => {
    if (!holds(c))
      return c.json(tokenError)
    const found = findArticles(c)
    const size = Number(c.req.query('pageSize') ?? 10)
    // With 23 articles and size 10 there are 3 pages. With none found this is 0, and the page
    // index is still raised to 1.
    const totalPage = Math.ceil(found.length / size)
    // Whoever asks beyond the end gets the last page.
    const pageIndex = Math.max(1, Math.min(Number(c.req.query('pageIndex') ?? 1), totalPage))
    const list = found.slice((pageIndex - 1) * size, pageIndex * size).map(listed)
    return c.json({ page: { list, totalCount: found.length, totalPage, pageIndex } })
  })

  app.get('/api/directive/cms/content', (c) => {
    const article = articles.find(({ id }) => id === c.req.query('id'))
    return c.json(article ? { object: listed(article) } : {})
  })
  app.get('/api/directive/cms/tag', (c) => {
    const ids = c.req.query('ids')?.split(',') ?? []
    // Unknown ids are left out of the map.
    return c.json({ map: Object.fromEntries(ids.filter(id => tags[id]).map(id => [id, { id, name: tags[id] }])) })
  })
  app.get('/api/method/getContentAttribute', (c) => {
    const article = articles.find(({ id }) => id === c.req.query('parameters'))
    // Unlike the list, this refuses a request that sends no token.
    return c.json(c.req.query('appToken') === token ? { result: { text: article?.text ?? '' } } : tokenError)
  })
  app.get('/api/contentClick', (c) => {
    const article = articles.find(({ id }) => id === c.req.query('id'))
    if (article)
      article.clicks += 1
    return c.json({})
  })
  app.get('/upload/:name', c => c.body(draw(c.req.param('name')), 200, { 'Content-Type': 'image/svg+xml' }))
}
