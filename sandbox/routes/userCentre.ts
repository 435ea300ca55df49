/*
 * Answers with a page of goods, each dated one day before the previous, and none without a user.
 */
import type { Hono } from 'hono'
import { dayFromNow, page, userOf } from '../core'
import { goods } from '../data/mall'

const seenGoods = goods.map((skuDetail, at) => ({ id: String(at + 1), skuId: skuDetail.id, skuName: skuDetail.skuName, createTime: dayFromNow(-at), skuDetail }))

export default (app: Hono) => {
  app.get('/sku/skuHistory/page', c => c.json(page(c, userOf(c) ? seenGoods : [])))
}
