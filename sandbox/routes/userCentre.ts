import type { Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { goods } from '../data/mall'

const seenGoods = goods.map((skuDetail, at) => ({ id: String(at + 1), skuId: skuDetail.id, skuName: skuDetail.skuName, createTime: dayFromNow(-at), skuDetail }))

/** Codes of dispatched work orders that still wait for a driver; any other code is refused. */
const openDispatches = new Set(['1893745520118046721', '1893745520118046722'])

export default (app: Hono) => {
  app.get('/sku/skuHistory/page', c => c.json(page(c, userOf(c) ? seenGoods : [])))
  app.get('/ivas/advanceAccountInfo/getAdvanceAccountInfo/:accountId', (c) => {
    const account = accountOf(c)
    return c.json(account?.accountId === c.req.param('accountId')
      ? ok({ balance: account.compName ? 1_286_450 : 32_000 })
      : refuse('没有权限查看该账户'))
  })
  app.post('/order/workOrderDispatch/agree', async (c) => {
    const { id } = await c.req.json()
    return c.json(openDispatches.delete(id) ? ok({ waybillNo: idOf('YD') }) : refuse('派工单不存在或已被承接'))
  })
}
