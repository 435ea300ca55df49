/*
 * Defines the cards on port throughput and on the completion of rail, river-sea and
 * bulk-to-container transport. Each hands chartCard a numbered report request and a function that
 * describes title and charts, given the year where it needs it. The four completion cards bring
 * their differently named fields into one Completion shape, from which `pair` draws a month chart
 * and a year chart.
 */
import type { ChannelReport, Series } from '@/orlet/api/report'
import { chartCard } from '@/components/chart/chartCard'
import { axisChart, comparison, monthsOf } from '@/components/chart/options'
import { getChartInfo } from '@/orlet/api/report'

/**
 * These are the keys of the report as well as the labels, so they must match the server's
 * spelling; `as const` lets them index the typed report.
 */
const targets = ['8%', '8+%'] as const

export const yearThroughput = chartCard(() => getChartInfo(7), () => ({
  title: '全港吞吐量累计同比情况',
  choice: {
    versions: targets.map(name => `${name}指标`),
    height: 340,
    // Returns one drawing for each target, in the same order as `versions`. Inside, the `name` of
    // a series hides the target's `name`.
    draw: report => targets.map((name) => {
      const { month, MonthsData } = report[name]
      return {
        name: `${name}指标`,
        option: axisChart({
          categories: month,
          unit: '万TEU',
          legend: MonthsData.map(({ name }) => name),
          toEdges: true,
          series: MonthsData.map(({ name, value }) => ({ type: 'line', name, data: value })),
        }),
      }
    }),
  },
}))

export const monthThroughput = chartCard(() => getChartInfo(8), year => ({
  title: `${year}年各码头月度吞吐量完成情况`,
  charts: [{
    height: 312,
    draw({ month, MonthsData, TotalData = {} }) {
      const { labels, ofYear } = monthsOf(year, month)
      // Total and terminals go through the same ofYear that belongs to `labels`, so months of
      // another year drop out of both alike. For 2026, the months 2025-11, 2026-01 and 2026-02
      // with values 3, 4, 5 leave 4 and 5.
      const [total, terminals] = [ofYear(TotalData), MonthsData.map(ofYear)]
      return axisChart({
        categories: labels,
        unit: '万TEU',
        legend: [...terminals, total].map(({ name }) => name),
        top: 28,
        series: [
          ...terminals.map(({ name, value }) => ({ type: 'bar', stack: 'total', name, data: value })),
          { type: 'line', name: total.name, data: total.value },
        ],
      })
    },
  }],
}))

/**
 * In each pair the bars come first and the year-on-year rates second; `pair` takes them apart by
 * that position.
 */
interface Completion { categories: string[], month: [Series[], number[]], year: [Series[], number[]] }

/** The month's completion above the year's; `slider` tells how many categories are in sight at first. */
function pair<T>(unit: string, slider: number | undefined, read: (report: T) => Completion, letters?: number) {
  // `span` doubles as the key into Completion, which is why the list is `as const`. A chart with a
  // slider is 390 high instead of 338.
  return ([['月度统计', 'month'], ['年度统计', 'year']] as const).map(([name, span]) => ({
    name,
    height: slider ? 390 : 338,
    draw(report: T) {
      const { categories, [span]: [bars, rates] } = read(report)
      return comparison({ categories, unit, slider, letters, bars, rates: { name: '同比', value: rates } })
    },
  }))
}
/**
 * The fields without a number belong to the month, those ending in 2 to the year.
 */
const byChannel = ({ channels, channelData, yoyData, channelData2, yoyData2 }: ChannelReport): Completion => ({ categories: channels, month: [channelData, yoyData], year: [channelData2, yoyData2] })

export const domesticExpress = chartCard(() => getChartInfo(9), () => ({
  title: '国内班列各通道当月完成情况展示',
  charts: pair('TEU', 5, byChannel),
}))

export const foreignExpress = chartCard(() => getChartInfo(10), () => ({
  title: '国际班列各通道当月完成情况展示',
  failure: '国际班列各通道当月完成情况数据获取失败',
  charts: pair('列', undefined, byChannel),
}))

export const sea = chartCard(() => getChartInfo(11), () => ({
  title: '海河联运各通道当月完成情况',
  charts: pair('TEU', 5, byChannel),
}))

/**
 * This report calls its categories units, so it has a reader of its own. The final 5 is the
 * `letters` limit that `pair` passes on to comparison for the names.
 */
export const change = chartCard(() => getChartInfo(12), () => ({
  title: '散改集各主体单位当月完成情况展示',
  charts: pair('TEU', 4, ({ units, unitsData, yoyData, unitsData2, yoyData2 }) => ({ categories: units, month: [unitsData, yoyData], year: [unitsData2, yoyData2] }), 5),
}))
