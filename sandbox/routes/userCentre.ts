import type { Hono } from 'hono'
import { accountOf, dayFromNow, ok, page, refuse, userOf } from '../core'
import { goods } from '../data/mall'

const seenGoods = goods.map((skuDetail, at) => ({ id: String(at + 1), skuId: skuDetail.id, skuName: skuDetail.skuName, createTime: dayFromNow(-at), skuDetail }))

export default (app: Hono) => {
  app.get('/sku/skuHistory/page', c => c.json(page(c, userOf(c) ? seenGoods : [])))
  app.get('/ivas/advanceAccountInfo/getAdvanceAccountInfo/:accountId', (c) => {
    const account = accountOf(c)
    return c.json(account?.accountId === c.req.param('accountId')
      ? ok({ balance: account.compName ? 1_286_450 : 32_000 })
      : refuse('没有权限查看该账户'))
  })
}
