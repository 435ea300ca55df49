/*
 * Runs the mall from searching goods to placing orders, with favourites and a small score shop
 * beside it. The price search works out fees for a chosen departure, and the order route adds up
 * fees of the same `Fee` shape, so the unit and currency names must be spelt alike in both. Orders
 * go to the front of the shared order lists, filled in by `orderOf` with the buyer and the account
 * that owns the shop. Favourites are lists of goods ids by user, which the detail route checks to
 * mark a product as kept.
 */
import type { Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { detailOf, favourites, goods, shops, transportLines } from '../data/mall'
import { orders, serviceOrders } from '../data/orders'

const find = (id?: string) => goods.find(one => one.id === id)
/**
 * Days to look back for each filter value; a missing or unknown value finds nothing here and
 * switches the filter off.
 */
const added: Record<string, number> = { NEAR_WEEK: 7, NEAR_MONTH: 30, NEAR_YEAR: 365 }
/**
 * Sorting is ascending, so ranks that should run from high to low are negated: sales of 9 and 5
 * become -9 and -5, and 9 comes first.
 */
const sorts: Record<string, (one: typeof goods[number]) => number> = { SEALED: one => -one.salesVolume, PRICE_ASC: one => one.showPrice, PRICE_DESC: one => -one.showPrice }

/** A country, or an area down to its level: two digits for each. */
function isIn(place: { country?: string, area?: string }, code = '', level = '') {
  // No code lets everything pass. Level 0 or none compares the country; level 2 compares four
  // digits, so 120116 finds whatever begins with 1201. Goods without a transport line have neither
  // and fail once a code is given.
  return !code || (Number(level) ? place.area?.startsWith(code.slice(0, Number(level) * 2)) : place.country === code)
}

const cargoTypes = [['01', '煤炭'], ['02', '矿石'], ['03', '粮食'], ['04', '钢材']].map(([currentCode, goodsName]) => ({ currentCode, goodsName }))
/**
 * Keeps the date and cuts off the time.
 */
const days = (...after: number[]) => after.map(day => dayFromNow(day).slice(0, 10))
const ships = ['潮平之星', '信风七号', '和谐之光']

interface Fee { feeCategoryName: string, feeName: string, currencyName: string, unitPriceTake: number, unitName: string }
function fee(feeName: string, unitPriceTake: number, unitName: string, currencyName = '人民币'): { skuPriceDetailEntity: Fee } {
  return { skuPriceDetailEntity: { feeCategoryName: '运输', feeName, currencyName, unitPriceTake, unitName } }
}

/**
 * Part of the base price charged for each container type. The keys are also the list of types
 * offered, so a new entry here shows up there too.
 */
const boxShare: Record<string, number> = { '40HQ': 1, '20GP': 0.7 }

const scoreGoods = {
  id: '1',
  title: '港区定制反光背心，夜间作业更安全',
  subtitle: '两个口袋，可机洗',
  images: ['/admin/picture/depot-1', '/admin/picture/yard-0'],
  price: ['10.00'],
  score: 500,
  original_price: '59.00',
  sales: 128,
  stock: 2,
  skus: [{ id: '11', goods_sku_text: '均码', price: '10.00', score: 500 }, { id: '12', goods_sku_text: '加大', price: '12.00', score: 500 }],
  service: [{ name: '码头自提' }, { name: '七天可换' }],
  params: [{ title: '材质', content: '涤纶' }, { title: '反光条', content: '双横双竖' }],
  content: '<p>凭兑换记录到客户服务中心领取。</p>',
}

export default (app: Hono) => {
  for (const path of ['/sku/skuMain/buyer/page', '/sku/skuMain/buyer/pageAll']) {
    app.get(path, (c) => {
      // Missing names become empty strings, which every name includes, so those filters then let
      // all goods through.
      const { name = '', keyword = '', addTime = '', startCode, startCodeLv, endCode, endCodeLv, orderType = '' } = c.req.query()
      const rank = sorts[orderType]
      const found = goods.filter((one) => {
        const line = transportLines.get(one.id)
        return one.skuName.includes(name) && one.skuName.includes(keyword)
          && (!added[addTime] || one.addedOn > dayFromNow(-added[addTime]))
          && isIn({ country: line?.startCountryCode, area: line?.startAreaCode }, startCode, startCodeLv)
          && isIn({ country: line?.endCountryCode, area: line?.endAreaCode }, endCode, endCodeLv)
      })
      // What is found does not tell which shop it belongs to.
      const rows = found.map(({ shopId, ...one }) => one)
      // `rows` is a new array, so sorting it leaves the order of `goods` alone. The casts are
      // needed because the rows have lost `shopId`, which no rank reads.
      return c.json(page(c, rank ? rows.sort((one, other) => rank(one as typeof goods[number]) - rank(other as typeof goods[number])) : rows))
    })
  }

  app.post('/sku/skuMain/getSkuIdDetail', (c) => {
    const one = find(c.req.query('skuId'))
    const isKept = one && favourites.get(userOf(c)?.userId ?? '')?.includes(one.id)
    return c.json(one ? ok({ ...detailOf(one), skuCollectVO: isKept ? { skuId: one.id } : null }) : refuse('商品已下架'))
  })
  app.get('/sku/sysGoodsType/list', c => c.json(ok(cargoTypes)))
  app.post('/sku/skuCollect/skuId/:id', (c) => {
    const { userId } = userOf(c)!
    favourites.set(userId, [c.req.param('id'), ...favourites.get(userId) ?? []])
    return c.json(ok())
  })
  app.put('/sku/skuCollect/cancel/:id', (c) => {
    const { userId } = userOf(c)!
    // Removes every entry of this id, however often it was added.
    favourites.set(userId, (favourites.get(userId) ?? []).filter(id => id !== c.req.param('id')))
    return c.json(ok())
  })

  app.get('/app/scoreShop/:id', c => c.json(c.req.param('id') === '1' ? { error: 0, msg: '', data: scoreGoods } : { error: 1, msg: '商品不存在', data: null }))
  app.post('/app/scoreShop/order', async (c) => {
    const { goods_list: [one] } = await c.req.json()
    // The stock begins at 2, so two orders succeed and the third is told that nothing is left.
    if (!scoreGoods.stock || !one)
      return c.json({ error: 1, msg: '已兑完', data: null })
    scoreGoods.stock -= 1
    return c.json({ error: 0, msg: '', data: null })
  })

  // What a transport line offers, and for how much.
  app.get('/sku/skuTransportDetail/ctnTypeList', c => c.json(ok(Object.keys(boxShare))))
  // Container cargo gets sailings 3, 5 and 7 days ahead, with voyages 261E to 263E; other cargo
  // gets the measurements of the ships instead.
  app.get('/sku/skuTransportDetail/shipDate', c => c.json(ok(ships.map((vessel, at) => c.req.query('cargoType') === 'C'
    ? { vessel, shipDate: days(3 + at * 2)[0], voyage: `26${at + 1}E` }
    : { vessel, shipLength: 98 + at * 12, draft: 5.6 + at, dwt: 6500 + at * 2000 }))))
  // The price search finds a chosen date by its position among these same offsets, so both lists
  // must change together.
  app.get('/sku/skuTransportDetail/getScheduleDate', c => c.json(ok(days(2, 5, 9))))
  app.get('/sku/skuTransportDetail/getShiftNo', c => c.json(ok([{ shiftNo: 'JG801', takeTime: '08:30', landingTime: '11:10' }, { shiftNo: 'JG805', takeTime: '19:45', landingTime: '22:20' }])))
  app.get('/sku/skuTransportDetail/vehicleData', c => c.json(ok([{ vehicleName: '平板半挂车', vehicleCode: 'H04', vehicleLength: '13' }, { vehicleName: '厢式货车', vehicleCode: 'H02', vehicleLength: '9.6' }])))
  app.get('/sku/skuPriceDetail/search', (c) => {
    const { skuTransportLineId = '', businessType = '', cargoType, ctnType = '', vessel = '', scheduleDate = '', shiftNo = '', vehicleCode = '' } = c.req.query()
    // The id of a transport line is the goods id behind one leading character. An unknown line
    // leaves `base` undefined.
    const { showPrice: base, showPriceCurrencyCode = '' } = find(skuTransportLineId.slice(1)) ?? {}
    // An empty list stands for having no price to offer.
    if (!base || vessel === '其他')
      return c.json(ok([]))
    const isBox = cargoType === 'C'
    // Counts how far down its list the chosen departure or vehicle stands. Whatever is not chosen
    // gives -1 or 0, and the largest value wins, so the first choice of each kind brings no
    // discount.
    const later = Math.max(0, ships.indexOf(vessel), days(2, 5, 9).indexOf(scheduleDate), Number(shiftNo === 'JG805'), Number(vehicleCode === 'H02'))
    // Each step takes off 5 percent. With a base of 100000, a 20GP on the third ship costs 100000
    // × 0.7 × 0.9 = 63000. A container type without a share counts 1.2, and other cargo pays 0.05
    // of the base per ton.
    const price = Math.round(base * (isBox ? boxShare[ctnType] ?? 1.2 : 0.05) * (1 - later * 0.05))
    // Cargo outside containers keeps only the first fee; `slice` with an undefined end keeps them
    // all.
    return c.json(ok([
      fee('干线运费', price, isBox ? '箱' : '吨', showPriceCurrencyCode === 'USD' ? '美元' : '人民币'),
      fee('提箱费', 12000, '箱'),
      ...businessType === 'W' ? [fee('燃油附加费', 3500, '箱', '美元'), fee('港杂费', -1, '票')] : [],
    ].slice(0, isBox ? undefined : 1)))
  })

  // An order goes to the account that owns the shop.
  function orderOf(skuId: string, account = { accountId: '', accountName: '' }) {
    // Callers check that the product exists before they come here, which is what the assertion
    // rests on.
    const one = find(skuId)!
    const { belongAccount, shopName } = shops.find(({ id }) => id === one.shopId)!
    return {
      skuId,
      skuName: one.skuName,
      shopId: one.shopId,
      belongAccountId: belongAccount,
      belongAccountName: shopName,
      createAccountId: account.accountId,
      createAccountName: account.accountName,
      status: 1,
      platformIntervene: 0,
      createTime: dayFromNow(0),
      log: [{ logName: '下单', updateTime: dayFromNow(0), updateAccountName: account.accountName, remark: '' }],
    }
  }
  app.post('/order/orderMain', async (c) => {
    // Only the first line is ordered. What remains in `order` is copied into the record as sent.
    const { skuId, cargoDTO, lineList: [line], ...order } = await c.req.json()
    if (!find(skuId) || !line)
      return c.json(refuse('商品已下架'))
    const prices: Fee[] = line.priceList
    // The first fee sets the currency of the order. With no fees `main` is undefined, and the
    // order waits for a quote.
    const [main] = prices
    // What is charged in another currency is no part of the total.
    const counted = prices.filter(({ currencyName }) => currencyName === main?.currencyName)
    // Fees per container or per ton are multiplied by these amounts; a fee in another unit, or a
    // missing or zero amount, counts once.
    const amounts: Record<string, unknown> = { 箱: cargoDTO.ctnNum, 吨: cargoDTO.totalWeight }
    // The transport numbers below reuse the eight characters after the prefix, so all three belong
    // together visibly.
    const orderId = `DD${idOf('').slice(-8)}`
    // The newest order lends its remaining fields, the body overrides them, and `orderOf` comes
    // later so that a body can't set the owner or the buyer. In the total a negative price counts
    // as 0: two containers at 63000 and 12000 with a harbour fee of -1 make 150000. A total of 0,
    // as with no prices at all, becomes -1. Ship and train details are listed only if one was
    // chosen.
    orders.unshift({
      ...orders[0]!,
      ...order,
      ...orderOf(skuId, accountOf(c)),
      orderId,
      orderTransportId: `YS${orderId.slice(2)}`,
      orderTransportLineId: orderId.slice(2),
      isRoutePlan: false,
      businessType: line.businessType,
      confirmStatus: prices.length ? 1 : 2,
      statusRemark: prices.length ? '待接单' : '待报价',
      currencyCode: main?.currencyName === '美元' ? 'USD' : 'CNY',
      totalPrice: counted.reduce((sum, { unitPriceTake, unitName }) => sum + Math.max(0, unitPriceTake) * (Number(amounts[unitName]) || 1), 0) || -1,
      startAreaName: line.startAreaName,
      startAddress: line.startAddr,
      endCountryName: line.endCountryName,
      endAreaName: line.endAreaName,
      endAddress: line.endAddr,
      orderTransportCargoVO: cargoDTO,
      orderTransportWaterageList: line.waterage.vessel ? [line.waterage] : [],
      orderTransportRailwayList: line.railway.scheduleDate ? [line.railway] : [],
    })
    return c.json(ok({ orderId }))
  })
  app.post('/order/orderMain/service', async (c) => {
    const { skuId, ...order } = await c.req.json()
    if (!find(skuId))
      return c.json(refuse('商品已下架'))
    const orderId = `FW${idOf('').slice(-8)}`
    // A service has no price when ordered, so the total and status set after the spreads override
    // whatever the body or the template holds.
    serviceOrders.unshift({ ...serviceOrders[0]!, ...order, ...orderOf(skuId, accountOf(c)), orderId, confirmStatus: 2, statusRemark: '待报价', totalPrice: -1, priceDetailList: null })
    return c.json(ok({ orderId }))
  })
}
