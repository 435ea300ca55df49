/*
 * Answers the port's report pages with figures put together on each request. A chart is picked by
 * its number from a table of functions, which shape series from the data module into the keys that
 * chart expects. Job and ship reports instead turn a date range into numbers of days ago and
 * compute rows from those. The small helpers at the top are shared by the chart functions.
 */
import type { Hono } from 'hono'
import type { Stage } from '../data/reports'
import { dayFromNow, ok } from '../core'
import { berthedShips, borderChannels, channels, cityCounts, comparisonOf, completions, jobsOn, months, plannedShips, portShips, riverChannels, series, stageCounts, stageShips, totalOf, units, yearOf } from '../data/reports'

/**
 * Each entry pairs a name with its typical figure, from which series builds that name's values.
 */
const monthly = (names: Record<string, number>, decimals?: number) => Object.entries(names).map(([name, typical]) => series(name, typical, decimals))
/**
 * Several series are first combined by totalOf, and yearOf then reduces the result to one figure.
 */
const thisYear = (...all: { value: number[] }[]) => ({ thisYear: yearOf(totalOf(all).value) })
/**
 * Keeps one yearly figure per name in place of the monthly values.
 */
const sharesOf = (names: Record<string, number>) => monthly(names).map(({ name, value }) => ({ name, value: yearOf(value) }))

function byMonth(names: Record<string, number>) {
  const MonthsData = monthly(names)
  return { month: months, MonthsData, total: thisYear(...MonthsData) }
}

/**
 * Only renames what comparisonOf returns: month and rates go to the first pair of keys, year and
 * yearRates to the second.
 */
function byChannel(places: Record<string, number>) {
  const { names, month, year, rates, yearRates } = comparisonOf(places)
  return { channels: names, channelData: month, yoyData: rates, channelData2: year, yoyData2: yearRates }
}

/** The whole port's throughput so far in the year, this year and last, and what it was to be. */
function cumulated(growth: number) {
  // The first twelve values are taken as last year and the rest as this year, the same split that
  // thisYearsMonths relies on.
  const { value } = series('全港', 48, 1)
  // Running sums: 48, 50, 47 become 48, 98, 145. Rounding to one decimal removes the noise of
  // floating point addition.
  const sums = (values: number[]) => values.map((_, at) => Number(values.slice(0, at + 1).reduce((all, one) => all + one, 0).toFixed(1)))
  const [before, now] = [sums(value.slice(0, 12)), sums(value.slice(12))]
  // The target is last year's running sum times growth, so it is cumulative too: 100 with a growth
  // of 1.08 gives 108.
  return {
    month: before.map((_, at) => `${at + 1}月`),
    MonthsData: [{ name: '去年累计', value: before }, { name: '今年累计', value: now }, { name: '今年目标', value: before.map(count => Number((count * growth).toFixed(1))) }],
  }
}

function thisYearsMonths() {
  const MonthsData = monthly({ 电动汽车: 620, 锂电池: 410, 光伏组件: 530 })
  // Drops the first twelve values. The months are cut at the same place, so labels and values stay
  // in step, and the total is cut likewise.
  const ofYear = ({ name, value }: { name: string, value: number[] }) => ({ name, value: value.slice(12) })
  return { month: months.slice(12), MonthsData: MonthsData.map(ofYear), TotalData: ofYear(totalOf(MonthsData)), total: { thisYear: 128 } }
}

/**
 * Entries are functions, so a chart is computed only when it is asked for. Numbers without an
 * entry, such as 14, fall through to stageShips in the getChartInfo handler.
 */
const reports: Record<number, () => unknown> = {
  0: () => ({ data: cityCounts, total: { thisYear: cityCounts.reduce((all, { value }) => all + value, 0) } }),
  1() {
    const [customers, archives] = [series('客户个数', 36), series('业务档案', 58)]
    return {
      main: { month: months, 客户个数: customers.value, 业务档案: archives.value },
      cust: { month: months, MonthsData: monthly({ 货主: 14, 货代: 12, 船公司: 4, 车队: 6 }) },
      custCount: thisYear(customers),
      busiCount: thisYear(archives),
    }
  },
  2() {
    // Held in a variable because the total is the sum of the offices alone; the areas are not
    // added to it.
    const office = sharesOf({ 西安办事处: 820, 郑州办事处: 1040, 徐州办事处: 760, 兰州办事处: 310 })
    return { area: sharesOf({ 河南: 1040, 苏皖: 760, 连鲁: 1130 }), office, total: { thisYear: office.reduce((all, { value }) => all + value, 0) } }
  },
  3: () => byMonth({ 货主: 32, 货代: 24, 船公司: 9, 铁路: 12, 车队: 15 }),
  4: () => byMonth({ 海关: 6, 海事: 5, 铁路局: 8 }),
  5: () => ({
    data: [
      { name: '市场动态', value: 64, children: [{ name: '运价', value: 31 }, { name: '货源', value: 33 }] },
      { name: '同行情况', value: 41, children: [{ name: '新航线', value: 17 }, { name: '新政策', value: 24 }] },
      { name: '客户需求', value: 52, children: [{ name: '仓储', value: 20 }, { name: '班列', value: 32 }] },
    ],
    total: { thisYear: 157 },
  }),
  6: () => ({ total: { thisYear: 86 } }),
  7: () => ({ '8%': cumulated(1.08), '8+%': cumulated(1.1) }),
  8() {
    const MonthsData = monthly({ 北港集装箱码头: 21, 望澜码头: 15, 鹤洲码头: 8, 青螺码头: 4 }, 1)
    return { month: months.map(month => month.replace('-', '年')), MonthsData, TotalData: totalOf(MonthsData) }
  },
  9: () => byChannel(channels),
  10: () => byChannel(borderChannels),
  11: () => byChannel(riverChannels),
  12() {
    const { names, month, year, rates, yearRates } = comparisonOf(units)
    return { units: names, unitsData: month, yoyData: rates, unitsData2: year, yoyData2: yearRates }
  },
  13: thisYearsMonths,
  18: () => [stageCounts],
  19: () => berthedShips,
  20: () => plannedShips,
}

/** Adds up a list's containers by terminal. */
function totals(jobs: ReturnType<typeof jobsOn>) {
  // Jobs at another work_place add 0. Jobs of 120 and 80 at 新港 and 50 at 北港 give '200' and '50',
  // as text, which the ship dynamics route turns back into numbers for type 0.
  return ['新港', '北港'].map(name => ({ name, value: String(jobs.reduce((all, job) => all + (job.work_place === name ? job.finishedCtn : 0), 0)) }))
}

/** How many days ago the days of a range are. */
function daysOf({ starttime = '', endtime = '' }: Record<string, string>) {
  // Tries today and the 729 days before it, so later or older dates are never found. The result
  // runs from the newest day to the oldest.
  return Array.from({ length: 730 }, (_, day) => day).filter((day) => {
    const date = dayFromNow(-day).slice(0, 10).replaceAll('-', '')
    // Both sides are compared as text, which orders dates correctly only if the range is written
    // as YYYYMMDD like date itself.
    return date >= starttime && date <= endtime
  })
}

export default (app: Hono) => {
  app.get('/report/ctnMarket/getChartInfo', (c) => {
    const type = Number(c.req.query('type'))
    // A number that has no report is passed on as a Stage.
    return c.json(ok(reports[type]?.() ?? stageShips(type as Stage)))
  })

  app.get('/report/ctnMarket/getDailyJobStatus', (c) => {
    const jobs = jobsOn([0], Number(c.req.query('type')))
    return c.json(ok(c.req.query('terminalType') ? totals(jobs) : jobs))
  })

  app.get('/report/ctnMarket/getShipDynamics', (c) => {
    const { shipEnName, terminalType, ...query } = c.req.query()
    const type = Number(query.type)
    if (shipEnName) {
      const seed = portShips.find(({ english }) => english === shipEnName)?.at ?? 0
      // Gives 24 rows four days apart, from 96 days ago to 4 days ago, alternating SO and SI. The
      // seed makes ships differ: row 1 with seed 2 gives 180 + (97 + 82) % 260 = 359.
      return c.json(ok(Array.from({ length: 24 }, (_, at) => ({ filedesc: at % 2 ? 'SI' : 'SO', workdate: dayFromNow((at - 24) * 4).slice(0, 10), ctnnum: 180 + (at * 97 + seed * 41) % 260 }))))
    }
    const days = daysOf(query)
    // Types above 3 get daily figures with the oldest day first, hence the reversal of daysOf's
    // order. For types other than 4, days 0, 3, 6 and so on are left out, today among them.
    if (type > 3) {
      // The second terminal rests every third day.
      const worked = days.toReversed().filter(day => type === 4 || day % 3)
      // The figure depends on the distance from today: for type 4, three days ago gives 3100 + 813
      // % 700 = 3213.
      return c.json(ok(worked.map(day => ({ WorkDate: dayFromNow(-day).slice(0, 10), TEU: (type === 4 ? 3100 : 1900) + (day * 271) % 700 }))))
    }
    // Type 0 uses the jobs of type 1 and differs only in being summed by terminal below. A missing
    // type becomes NaN and also falls back to 1.
    const jobs = jobsOn(days, type || 1)
    if (type === 0)
      return c.json(ok(totals(jobs).map(({ name, value }) => ({ work_place: name, finishedCtn: Number(value) }))))
    return c.json(ok(terminalType ? totals(jobs) : jobs))
  })

  app.get('/report/oceanRail/getOceanRailData', (c) => {
    const { names, month: [before, now], rates } = comparisonOf(channels)
    return c.json(ok({ names, lastYear: before!.value, thisYear: now!.value, rates, legend: [before!.name, now!.name, '同比'] }))
  })
  // The name is taken out and put back under the key this report uses; the other fields pass
  // through unchanged.
  app.get('/report/oceanRail/getAllCountByStartAddress', c => c.json(ok(completions(channels).map(({ name, ...row }) => ({ startAddress: name, ...row })))))
  app.get('/report/bulkToContainer/getMonthCountByPackingPoint', c => c.json(ok(completions(units).map(({ name, ...row }) => ({ packingPoint: name, ...row })))))
}
