/*
 * Answers searches over shops, lists a shop's goods by kind, and keeps track of who follows which
 * shop. Follow lists sit in a shared map under the user's id, newest first, and a change stores a
 * new list instead of altering the old one. Reading works without a signed-in user and gives an
 * empty list, while following and unfollowing need one.
 */
import type { Context, Hono } from 'hono'
import { accountOf, cut, ok, page, refuse, userOf } from '../core'
import { favourites, followed, goods, modes, services, shops } from '../data/mall'
import { users } from '../data/users'

/**
 * A range includes its lower end and leaves out its upper end, so 4.5 belongs to 2 and not to 3.
 * The 6 lets a score of 5 still fall into 1.
 */
const scores: Record<string, [from: number, below: number]> = { 1: [4.8, 6], 2: [4.5, 4.8], 3: [4, 4.5], 4: [0, 4] }
type Shop = typeof shops[number]
/** 0 begins with the most, the best or the oldest, 1 with the others. */
const orders: Record<string, (one: Shop, other: Shop) => number> = {
  orderNumber: (one, other) => other.orderNumber - one.orderNumber,
  scoreOrder: (one, other) => other.score - one.score,
  shopOpenTime: (one, other) => one.openedOn.localeCompare(other.openedOn),
}

export default (app: Hono) => {
  const followedBy = (c: Context) => followed.get(userOf(c)?.userId ?? '') ?? []

  app.get('/search/shopInfo/getShopInfo', (c) => {
    const { shopName = '', qualification, score = '', ...query } = c.req.query()
    const [from, below] = scores[score] ?? [0, 6]
    const found = shops.filter(shop => shop.shopName.includes(shopName) && (!qualification || shop.qualifications.includes(qualification)) && shop.score >= from && shop.score < below)
    // Each pass sorts the whole list and the sort is stable, so the last key of orders that the
    // query names decides first, and the earlier ones only settle ties. Sorting in place leaves
    // shops alone, as filter made a new array.
    for (const [key, compare] of Object.entries(orders)) {
      // Swapping the arguments turns the order round. For orderNumber 5 and 9, '0' gives 9 - 5 = 4
      // and puts 9 first, while '1' gives -4 and keeps 5 first. The text '0' is truthy, so it
      // sorts too.
      if (query[key])
        found.sort((one, other) => query[key] === '1' ? compare(other, one) : compare(one, other))
    }
    return c.json(cut(c, found))
  })
  app.get('/shop/shopTag/getByShopIdForUser/:id', c => c.json(ok({ tagDetails: shops.find(({ id }) => id === c.req.param('id'))?.shopTagEntities ?? [] })))
  app.get('/admin/account/getMerchantInfo/:id', (c) => {
    const shop = shops.find(({ belongAccount }) => belongAccount === c.req.param('id'))
    return c.json(shop
      ? ok({
          sysCompany: { compCode: `HC${shop.belongAccount}`, compName: shop.shopName, licenseNo: `91120116MA0${shop.belongAccount}XX`, licenseAddress: '天津市滨海新区港湾路 1 号', legalWay: '0', legalPersonName: users.find(({ accountId }) => accountId === shop.belongAccount)?.name ?? '钱经理', status: '0', licenseScope: '道路货物运输；国内货物运输代理；装卸搬运；仓储服务' },
          qualifyList: shop.qualifications,
        })
      : refuse('商家不存在'))
  })

  // Adds the users whose lists hold the shop to a base of 120: two followers give 122.
  app.get('/shop/shopCollection/getAmountByShopId/:id', c => c.json(ok(120 + [...followed.values()].filter(ids => ids.includes(c.req.param('id'))).length)))
  app.get('/shop/shopCollection/getByShopId/:id', c => c.json(ok({ status: Number(followedBy(c).includes(c.req.param('id'))) })))
  app.get('/shop/shopCollection/getShopByUserId', c => c.json(page(c, followedBy(c).map(id => shops.find(shop => shop.id === id)!))))
  app.post('/shop/shopCollection', async (c) => {
    const { shopInfoId } = await c.req.json()
    // Dropping the id before putting it in front keeps the list free of duplicates: following B
    // again in [A, B] gives [B, A].
    followed.set(userOf(c)!.userId, [shopInfoId, ...followedBy(c).filter(id => id !== shopInfoId)])
    return c.json(ok())
  })
  app.delete('/shop/shopCollection/deleteByShopId', async (c) => {
    const gone = await c.req.json()
    followed.set(userOf(c)!.userId, followedBy(c).filter(id => !gone.includes(id)))
    return c.json(ok())
  })

  const ofShop = (id?: string) => goods.filter(({ shopId }) => shopId === id)
  app.get('/sku/skuTransportLine/getShopTransportList/:id', (c) => {
    const own = ofShop(c.req.param('id'))
    const kinds = ([[1, '运输类', modes], [2, '服务类', services]] as const).flatMap(([category, desc, names]) => {
      // The Set keeps one entry per businessType in the order in which the goods first show it. A
      // category without goods yields an empty array, so flatMap leaves out its heading as well.
      const types = [...new Set(own.filter(one => one.category === category).map(({ businessType }) => businessType))]
      return types.length ? [{ desc, category }, ...types.map(businessType => ({ desc: names[businessType], category, businessType }))] : []
    })
    // Ids are positions as text, so they hold only for this shop's present goods: with two kinds
    // of service and no transport, the entries run from "0" for everything to "3".
    return c.json(ok([{ desc: '全部商品' }, ...kinds].map((kind, id) => ({ id: String(id), ...kind }))))
  })
  app.get('/sku/skuMain/shop/page', c => c.json(page(c, ofShop(c.req.query('shopId')))))
  app.get('/sku/skuMain/leftRecommend/:id', c => c.json(page(c, ofShop(c.req.param('id')).filter(({ salesVolume }) => salesVolume > 100))))

  // Keeps the order of the stored ids, and relies on each of them naming an existing item.
  const kept = (c: Context) => (favourites.get(userOf(c)?.userId ?? '') ?? []).map(id => goods.find(one => one.id === id)!)
  app.get('/sku/skuCollect/page', c => c.json(page(c, kept(c).map(skuDetail => ({ id: `8${skuDetail.id}`, skuId: skuDetail.id, skuName: skuDetail.skuName, skuDetail })))))
  app.get('/sku/skuMain/privateSku', c => c.json(page(c, accountOf(c)?.accountId === '2003' ? goods.slice(8, 11) : [])))
}
