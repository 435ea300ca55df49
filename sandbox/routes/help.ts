/*
 * Serves help articles, questions and notices, and keeps the articles each user has collected.
 * Favourites are stored as article ids alone: `ofUser` reads the list, `keep` replaces it, and the
 * articles are joined in when the list is shown. The detail routes and the view counters share
 * `find`, which picks a row by the id in the request.
 */
import type { Context, Hono } from 'hono'
import { dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { articles, categories, favourites, notices, questions } from '../data/help'

/** The first category holds everything. */
function listed(c: Context) {
  // A missing category reads as an empty string, which lets every article through just as '0'
  // does.
  const { cid = '' } = c.req.query()
  // Rows of the list go out without `content` and `cid`; the detail route sends the article whole.
  return articles.filter(article => ['', '0', article.cid].includes(cid)).map(({ content, cid, ...article }) => article)
}

export default (app: Hono) => {
  const ofUser = (c: Context) => favourites.get(userOf(c)?.userId ?? '') ?? []
  const keep = (c: Context, ids: string[]) => favourites.set(userOf(c)!.userId, ids)
  // The path comes first and the query second, because the view counters have no id in their path.
  const find = <Row extends { id: string }>(rows: Row[], c: Context) => rows.find(({ id }) => id === (c.req.param('id') ?? c.req.query('id')))

  app.get('/chat/faqCategory/treeToUser', c => c.json(ok(categories)))
  app.get('/chat/faqArticle/pageToUser', c => c.json(page(c, listed(c))))
  app.get('/chat/faqArticle/user/:id', c => c.json(find(articles, c) ? ok(find(articles, c)) : refuse('文章已下架')))
  app.get('/chat/faqArticle/isCollect', c => c.json(ok(ofUser(c).includes(c.req.query('id')!))))
  app.post('/chat/faqCollection', async (c) => {
    const { articleId } = await c.req.json()
    // Filtering before adding keeps an id in the list once and moves it to the front: c added to
    // [a, b, c] gives [c, a, b].
    keep(c, [articleId, ...ofUser(c).filter(id => id !== articleId)])
    return c.json(ok())
  })
  app.get('/chat/removeByArticleId', (c) => {
    keep(c, ofUser(c).filter(id => id !== c.req.query('articleId')))
    return c.json(ok())
  })
  // Keeps the order of the favourites, latest first. Every stored id must belong to an article,
  // since the result is destructured at once.
  app.get('/chat/faqCollection/pageToUser', c => c.json(page(c, ofUser(c).map((id) => {
    const { tag, ...articleEntity } = articles.find(article => article.id === id)!
    return { id, articleEntity, tag }
  }))))

  app.get('/chat/questionsAndAnswers/pageToUser', c => c.json(page(c, questions)))
  app.get('/chat/questionsAndAnswers/user/:id', c => c.json(find(questions, c) ? ok(find(questions, c)) : refuse('问题已删除')))
  app.post('/chat/questionsAndAnswers/question', (c) => {
    questions.unshift({ id: idOf(), questions: c.req.query('question')!, tag: '', pageViews: 0, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  for (const [path, rows] of [['faqArticle', articles], ['questionsAndAnswers', questions]] as const) {
    app.post(`/chat/${path}/insertPageViews`, (c) => {
      // The spread copies the array but not its rows, so the count below changes the stored row.
      // An unknown id is passed over and still answered with success.
      const row = find<{ id: string, pageViews: number }>([...rows], c)
      if (row)
        row.pageViews += 1
      return c.json(ok())
    })
  }

  app.post('/feedback', c => c.json({ error: 0, msg: '' }))
  app.get('/data/faq', c => c.json({ error: 0, data: notices.map(({ id, title }) => ({ id, title })) }))
  app.get('/data/richtext/:id', c => c.json(find(notices, c) ? { error: 0, data: find(notices, c) } : { error: 1, msg: '内容不存在' }))
}
