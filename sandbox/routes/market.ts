/*
 * Runs the freight market: shippers publish cargo sources, carriers quote on them or offer
 * capacity of their own. A quote is checked against its source when it is made and again when it
 * is changed, because the source may have been edited in between. Adopting a quote is the turning
 * point: it takes the source off the market and puts a market order in `marketOrders`. Changes of
 * state are declared to `records` as tables of starting statuses, checks and resulting changes,
 * while the other routes work on the shared arrays directly.
 */
import type { Context, Hono } from 'hono'
import { accountOf, dayFromNow, ok, page, refuse } from '../core'
import { capacities, capacity, cargoSource, mainNodes, marketOrder, marketOrders, marketQuote, marketTags, modelsOfStandard, quotes, sources, standardsOfModel, units, vehicleModels, vehicleStandards } from '../data/market'
import { ships } from '../data/ships'
import { vehicles } from '../data/vehicles'
import { records } from '../records'

type Row = Record<string, any>

/** Codes of areas begin with those of the level above, two digits for each. */
function passes({ startCode = '', startCodeLv, endCode = '', endCodeLv }: Record<string, string>, { startAreaCode, endAreaCode }: Row) {
  // Level 1 compares two digits and level 2 four, so 120116 at level 2 matches areas beginning
  // with 1201. Without a code, or at level 0, the prefix is empty and every area passes.
  return startAreaCode.startsWith(startCode.slice(0, Number(startCodeLv) * 2)) && endAreaCode.startsWith(endCode.slice(0, Number(endCodeLv) * 2))
}
const days = { NEAR_TODAY: 0, NEAR_THREE_DAYS: 2, NEAR_WEEK: 7, NEAR_MONTH: 30, NEAR_YEAR: 365 } as Record<string, number>
/**
 * Times are compared as text, counting from midnight. NEAR_THREE_DAYS goes back 2 days and so
 * covers today and the two days before; a missing or unknown period lets everything pass.
 */
const isNear = (time: string, period = '') => !(period in days) || time >= dayFromNow(-days[period]!, '00:00:00')
function isLoading(start: string, day?: string) {
  // An absent or unknown day gives -1 and doesn't filter. Today and tomorrow must match the date
  // itself, but AFTER_TOMORROW takes that day and everything later.
  const at = ['TODAY', 'TOMORROW', 'AFTER_TOMORROW'].indexOf(day ?? '')
  return at < 0 || (at > 1 ? start >= dayFromNow(2, '00:00:00') : start.slice(0, 10) === dayFromNow(at).slice(0, 10))
}
/** The market's filters name areas as records name their nodes. */
const withoutNodes = ({ startCode, startName, endCode, endName, ...row }: Row) => row

/**
 * A missing or zero limit is no limit, and a missing amount never exceeds one.
 */
const exceeds = (amount: unknown, limit: unknown) => Boolean(limit) && Number(amount) > Number(limit)
/** Why a quote can't stand on its source as that is by now. */
function quoteProblem({ totalPrice, ctnNum, totalWeight }: Row, { cftType, totalPrice: asked, cblDemandCftCargoBaseVO: cargo }: Row) {
  // For a `cftType` other than 0 the asking price is a ceiling, otherwise it must be met exactly:
  // against 5000 a quote of 4800 passes in the first case and is refused in the second.
  if (Number(cftType) ? Number(totalPrice) > Number(asked) : Number(totalPrice) !== Number(asked))
    return '货源价格已变更，请重新报价'
  if (exceeds(ctnNum, cargo.ctnNum) || exceeds(totalWeight, cargo.totalWeight))
    return '货源数量已变更，请重新报价'
}
/** Why an adoption doesn't fit what the carrier offers by now. The price comes in words. */
function adoptionProblem(offer: Row, { totalPrice, ctnNum, totalWeight }: Row) {
  // The adoption gives the price in whole units as text, the offer in hundredths. `parseFloat`
  // ignores text after the number, and rounding is needed because 19.99 × 100 comes out just below
  // 1999.
  if (Math.round(Number.parseFloat(totalPrice) * 100) !== Number(offer.totalPrice))
    return '报价已变更，请重新确认'
  if (exceeds(ctnNum, offer.ctnNum) || exceeds(totalWeight, offer.totalWeight))
    return '采用数量超过报价数量'
}

/**
 * Sources keep their owner in the nested base record, other rows at the top, hence the chain. It
 * takes the request first so that the result can be handed to `filter`.
 */
const isOwn = (c: Context) => (row: Row) => (row.cblDemandBaseVO?.createAccountId ?? row.accountId ?? row.createAccountId) === accountOf(c)?.accountId

export default (app: Hono) => {
  // Nodes are kept by province, the first two digits of the code.
  app.get('/sku/sysMainNode/getByAreaCode/:code', c => c.json(ok(mainNodes[c.req.param('code').slice(0, 2)] ?? [])))
  app.get('/sku/skuUnit/list', c => c.json(ok(units[c.req.query('cargoType') ?? ''] ?? [])))
  app.get('/order/cblTagLibrary/page', c => c.json(page(c, marketTags)))
  app.get('/industry/vehicleModel/list', c => c.json(ok(vehicleModels)))
  app.get('/industry/vehicleStandard/list', c => c.json(ok(vehicleStandards)))
  app.get('/industry/vehicleRelation/list/standardModel', c => c.json(ok(modelsOfStandard)))
  app.get('/industry/vehicleRelation/list/modelStandard', c => c.json(ok(standardsOfModel)))
  app.get('/industry/vehicle/check/judgeHaveVehicle', c => c.json(ok(vehicles.some(({ accountId }) => accountId === accountOf(c)?.accountId))))
  app.get('/industry/shipInfo/check/judgeHaveShipInfo', c => c.json(ok(ships.some(({ accountId }) => accountId === accountOf(c)?.accountId))))

  // Cargo sources
  const source = '/order/cblDemandCft'
  app.get(`${source}/checkSource/page`, (c) => {
    const { releasedTime, loadingTime, ...areas } = c.req.query()
    // Only sources with status 0 that have also passed the check are on public show; the owner's
    // list below has neither condition.
    return c.json(page(c, sources.filter(row => row.status === 0 && row.cblDemandBaseVO.checkStatus === 1
      && passes(areas, row) && isNear(row.cblDemandBaseVO.createTime, releasedTime) && isLoading(row.loadingTimeStart, loadingTime)).map(withoutNodes)))
  })
  app.get(`${source}/supplyDetails/accountId`, c => c.json(page(c, sources.filter(row => isOwn(c)(row) && (!c.req.query('isBidding') || row.countBiddingNum)))))
  app.post(`${source}/releaseSource`, async (c) => {
    const account = accountOf(c)
    // One of these three qualifications is enough. A request without an account is refused here as
    // well, so `account` is set from here on.
    if (!account?.qualifyList.some(type => ['FLEET', 'SHIP_COMPANY', 'FREIGHT_FORWARDER'].includes(type)))
      return c.json(refuse('未进行车队认证'))
    sources.unshift(cargoSource(await c.req.json(), account))
    return c.json(ok())
  })
  app.get(`${source}/getBidding/:id`, c => c.json(page(c, quotes.filter(({ cftId }) => cftId === c.req.param('id')))))
  app.get(`${source}/getMyBidding/:id`, c => c.json(page(c, quotes.filter(quote => quote.cftId === c.req.param('id') && isOwn(c)(quote)))))
  app.delete(`${source}/deleteSource`, async (c) => {
    // Only the first id of the list is deleted.
    const [id] = await c.req.json()
    const row = sources.find(row => row.cblDemandBaseVO.id === id && isOwn(c)(row))
    // The source stays in the array with status -1, so quotes made on it can still look it up.
    return c.json(row ? ok(Boolean(Object.assign(row, { status: -1 }))) : refuse('货源不存在'))
  })
  // Two of the GET routes here change state: `bidding` stops quoting through `rfqSwitch`, and the
  // plain `:id` route moves a source from status 1 to 2.
  records(app, sources)
    .steps({
      [`PUT ${source}/modifySource`]: {
        from: [0],
        // Contacts and amounts belong to nested records, so they are written there directly. Only
        // the remaining fields are returned as the change to the row itself, without `planTrip`.
        to: (row, { contacts, contactMobile, totalWeight, ctnNum, ctnType, planTrip, ...change }) => {
          Object.assign(row.cblDemandBaseVO, { contacts, contactMobile })
          Object.assign(row.cblDemandCftCargoBaseVO, { totalWeight, ctnNum, ctnType })
          return change
        },
      },
      [`POST ${source}/openBidding/:id`]: { to: { rfqSwitch: 0 } },
      [`GET ${source}/bidding/:id`]: { to: { rfqSwitch: 1 } },
      [`GET ${source}/:id`]: { from: [1], to: { status: 2 } },
    })
    .reads({ [`GET ${source}/supplyDetails/:id`]: row => row })

  // Quotes
  const quote = '/order/cftBidding'
  app.get(`${quote}/getMyCftBidding`, c => c.json(page(c, quotes.filter(isOwn(c)))))
  // Counts the quotes with status 1 on the caller's own sources, not the quotes the caller has
  // made.
  app.get(`${quote}/getEffectiveBiddingNum`, c => c.json(ok(quotes.filter(({ status, cftId }) => status === 1 && sources.some(row => row.id === cftId && isOwn(c)(row))).length)))
  app.get(`${quote}/adoptQuote/remainingNumber`, c => c.json(ok({ remainingTotalWeight: sources.find(({ id }) => id === c.req.query('cftId'))?.cblDemandCftCargoBaseVO.totalWeight ?? 0 })))
  app.post(quote, async (c) => {
    const body = await c.req.json()
    const row = sources.find(({ id }) => id === body.cftId)
    // Quoting ends when the source leaves status 0 or when `rfqSwitch` is set, which `openBidding`
    // resets to 0.
    if (!row || row.status !== 0 || row.rfqSwitch)
      return c.json(refuse('该货源已停止报价'))
    if (isOwn(c)(row))
      return c.json(refuse('不能对自己发布的货源报价'))
    // Comes after the check for a missing source because it reads the source's price and cargo.
    const problem = quoteProblem(body, row)
    if (problem)
      return c.json(refuse(problem))
    quotes.unshift(marketQuote(body, row, accountOf(c)!))
    return c.json(ok())
  })
  app.put(`${quote}/rejectOffer`, async (c) => {
    const ids: unknown[] = await c.req.json()
    // Quotes that are no longer at status 1 are passed over silently, so an adopted one can't be
    // rejected here.
    quotes.filter(({ id, status }) => status === 1 && ids.includes(id)).forEach(row => row.status = -1)
    return c.json(ok())
  })
  // An update goes through the same check as a new quote. `biddingId` and `cftId` are left out of
  // the change, so a quote can't move to another source.
  records(app, quotes).steps({
    [`PUT ${quote}/updateBidding`]: { from: [1], problem: (row, body) => quoteProblem(body, sources.find(({ id }) => id === row.cftId)!), to: (_, { biddingId, cftId, ...change }) => change },
    [`PUT ${quote}/closeBidding/:id`]: { from: [1, -1], to: { status: -3 } },
    [`PUT ${quote}/adoptQuote`]: {
      from: [1],
      problem: adoptionProblem,
      // Status 1 on the source stops further quotes, since those need 0. The order is built from
      // the quote, the source and the adoption together; other quotes on the source keep their
      // status.
      to: (row, adoption) => {
        const adopted = sources.find(({ id }) => id === row.cftId)!
        adopted.status = 1
        marketOrders.unshift(marketOrder(row, adopted, adoption))
        return { status: 2 }
      },
    },
  })

  // Capacity
  const offer = '/order/cblDemandTfc'
  app.get(`${offer}/allPage`, (c) => {
    const { addTime, vehicleCode, shipTypeCode, orderType, ...areas } = c.req.query()
    // A vehicle or ship type matches if one entry in the list has it; without such a filter the
    // lists are not looked at.
    const found = capacities.filter(row => passes(areas, row) && isNear(row.createTime, addTime)
      && (!vehicleCode || row.truckList.some((truck: Row) => truck.vehicleCode === vehicleCode))
      && (!shipTypeCode || row.shipList.some((ship: Row) => ship.shipTypeCode === shipTypeCode))).map(withoutNodes)
    // With PUBLISH_ASC the earlier row compares as -1 and comes first; any other value puts the
    // newest first. `found` is a new array, so sorting leaves `capacities` as it was.
    const direction = orderType === 'PUBLISH_ASC' ? 1 : -1
    return c.json(page(c, found.sort((a, b) => a.createTime < b.createTime ? -direction : direction)))
  })
  app.get(`${offer}/myPage`, c => c.json(page(c, capacities.filter(isOwn(c)))))
  app.post(offer, async (c) => {
    const account = accountOf(c)!
    const body = await c.req.json()
    // Capacity type 2 is for ships and everything else for trucks. Either the personal or the
    // company qualification will do.
    const [personal, company, name] = Number(body.capacityType) === 2 ? ['SHIP_OWNER', 'SHIP_COMPANY', '个人船东'] : ['TRUCKER', 'FLEET', '司机']
    if (!account.qualifyList.some(type => type === personal || type === company))
      return c.json(refuse(`未进行${name}认证`))
    capacities.unshift(capacity(body, account))
    return c.json(ok())
  })
  app.delete(`${offer}/:demandId`, (c) => {
    // Another account's capacity is treated as not found. The check for -1 below matters, because
    // `splice` would otherwise remove the last row.
    const at = capacities.findIndex(row => row.demandId === c.req.param('demandId') && isOwn(c)(row))
    return c.json(at < 0 ? refuse('运力不存在') : ok(capacities.splice(at, 1).length > 0))
  })
  records(app, capacities)
    .steps({ [`PUT ${offer}`]: { to: (_, change) => change } })
    .reads({ [`GET ${offer}/:id`]: row => row })
}
