/*
 * Lets users search shipping routes, from counts per pair of areas down to single routes and their
 * sailing dates, and feeds a map. The counts and the route list use the same search, so a pair's
 * count equals the number of routes listed for it under the same query.
 */
import type { Hono } from 'hono'
import { ok, page, refuse } from '../core'
import { sailings, schedules } from '../data/schedules'

type Schedule = typeof schedules[number]

/** Codes of areas in China begin with those of the level above. */
const isIn = (wanted = '', code: string) => code.startsWith(/^\d/.test(wanted) ? wanted.replace(/(?:00)+$/, '') : wanted)
/**
 * One end outside China is enough to make a route foreign.
 */
const isForeign = ({ start, end }: Schedule) => start.country !== 'CN' || end.country !== 'CN'

/**
 * A tradeType of 0 finds routes within China, any other or none the foreign ones. Both ends must
 * then match by country and area. Trailing pairs of zeros are cut from numeric codes, so 310000
 * becomes 31 and matches 310115.
 */
function found(query: Record<string, string>) {
  return schedules.filter(one => isForeign(one) === (query.tradeType !== '0')
    && (['start', 'end'] as const).every(side => isIn(query[`${side}CountryCode`], one[side].country) && isIn(query[`${side}AreaCode`], one[side].areaCode)))
}

export default (app: Hono) => {
  const path = '/industry/route'
  app.get(`${path}/areaCount`, (c) => {
    const pairs = new Map<string, { startArea: string, endArea: string, count: number }>()
    for (const { start, end } of found(c.req.query())) {
      const key = start.area + end.area
      const pair = pairs.get(key) ?? { startArea: start.area, endArea: end.area, count: 0 }
      // Three routes between the same two areas end as one pair with count 3. The Map keeps pairs
      // in the order they were first met.
      pairs.set(key, { ...pair, count: pair.count + 1 })
    }
    return c.json(ok([...pairs.values()]))
  })
  app.get(`${path}/route`, (c) => {
    const { startArea, endArea } = c.req.query()
    return c.json(ok(found(c.req.query()).filter(({ start, end }) => start.area === startArea && end.area === endArea)
      .map(({ start, end, ...one }) => ({ ...one, startNodeName: start.node, endNodeName: end.node }))))
  })
  app.get(`${path}/scheduleDate/:id`, (c) => {
    const at = schedules.findIndex(({ id }) => id === c.req.param('id'))
    // The route's position in the list, not its id, is passed to sailings along with its
    // minPrescription.
    return c.json(at < 0 ? refuse('航线不存在') : ok(sailings(schedules[at]!.minPrescription, at)))
  })
  // Shows foreign routes only and does not apply the search filters.
  app.get(`${path}/map`, c => c.json(page(c, schedules.filter(isForeign).map(({ start, end, businessType }) => ({
    businessType,
    startNodeName: start.node,
    startCoordinate: start.coordinate,
    startAreaCode: start.areaCode,
    endNodeName: end.node,
    endCoordinate: end.coordinate,
    endAreaCode: end.areaCode,
  })))))
}
