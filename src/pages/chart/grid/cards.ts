/*
 * Defines the cards on customers, container volume, visits, market information and new products,
 * each from a numbered report and the year shown. Reports by month are mostly narrowed with
 * monthsOf, whose labels and ofYear must come from the same call so that values stay under their
 * months. Two cards also offer a choice of month, for which piesByMonth turns the same kind of
 * series into one pie for each month.
 */
import type { Ring } from '@/components/chart/options'
import type { MonthReport, Series } from '@/orlet/api/report'
import { chartCard } from '@/components/chart/chartCard'
import { axisChart, monthsOf, pie, sharesAt } from '@/components/chart/options'
import { getChartInfo } from '@/orlet/api/report'

const named = ({ name }: Series) => name

/** A pie for each month of the year. */
function piesByMonth(year: number, { month, MonthsData }: MonthReport, look: Omit<Ring, 'name' | 'data'>) {
  // `months` and the narrowed series share their index: `at` picks the month's name and, through
  // sharesAt, the values of that month. Series that were not narrowed would show another month's
  // figures.
  const { months, ofYear } = monthsOf(year, month)
  const series = MonthsData.map(ofYear)
  return months.map((name, at) => ({ name, option: pie([{ name, data: sharesAt(series, at), ...look }]) }))
}

/**
 * The report holds two sets by month: `main` feeds the bars and `cust` the pies of the choice.
 */
export const archives = chartCard(() => getChartInfo(1), year => ({
  title: '本年度客户业务档案',
  totals: [
    { label: `${year}年客户总数`, of: report => report.custCount, unit: '个，' },
    { label: '业务总数', of: report => report.busiCount, unit: '个' },
  ],
  charts: [{
    height: 286,
    draw({ main }) {
      const { labels, ofYear } = monthsOf(year, main.month)
      // The two rows of figures come under Chinese keys without a name of their own, so they are
      // given one here for the legend and the bars.
      const series = [
        ofYear({ name: '客户个数', value: main.客户个数 }),
        ofYear({ name: '客户业务档案', value: main.业务档案 }),
      ]
      return axisChart({
        categories: labels,
        unit: '（个）',
        legend: series.map(named),
        color: ['#31a1db', '#393ec3'],
        series: series.map(({ name, value }) => ({ type: 'bar', name, data: value })),
      })
    },
  }],
  choice: {
    height: 312,
    // In the label ECharts replaces {b} with the name, {c} with the value and {d} with the
    // percentage of the pie.
    draw: ({ cust }) => piesByMonth(year, cust, {
      radius: [18, 60],
      itemStyle: { borderRadius: 4 },
      label: { formatter: '{b} : {c}\n({d}%)' },
    }),
  },
}))

export const container = chartCard(() => getChartInfo(2), year => ({
  title: '本年度箱量开发',
  totals: [{ label: `${year}年合计`, of: report => report.total, unit: 'TEU' }],
  charts: [{
    height: 312,
    draw({ area = [], office = [], total }) {
      // Number takes the total as text or as a number. When it is zero, empty or unreadable there
      // is no share, which avoids a division by zero. A value of 50 out of 200 gives （25.00%）.
      const shareOf = (value: number) => Number(total.thisYear) ? `（${(value / Number(total.thisYear) * 100).toFixed(2)}%）` : ''
      // The areas fill the disc in the middle and the offices the ring around it. Only the ring's
      // tooltip adds the share, measured against the year's total and not against the sum of the
      // ring.
      return pie([
        { radius: [0, 20], data: area, label: { position: 'inner', width: 26, overflow: 'break', color: '#16202c', textBorderColor: '#fff', textBorderWidth: 2 } },
        {
          name: '办事处',
          radius: [30, 55],
          data: office,
          label: { formatter: '{c}\n{b}', backgroundColor: '#F6F8FC', borderColor: '#8C8D8E', borderWidth: 1, borderRadius: 4, padding: 3, fontSize: 11, align: 'center' },
          tooltip: { valueFormatter: (value: number) => `${value}${shareOf(value)}` },
        },
      ], { tooltip: { trigger: 'item', confine: true } })
    },
  }],
}))

export const interview = chartCard(() => getChartInfo(3), year => ({
  title: '本年度走访情况展示',
  totals: [{ label: `${year}年合计`, of: report => report.total, unit: '次' }],
  charts: [{
    height: 338,
    draw({ month, MonthsData }) {
      const { labels, ofYear } = monthsOf(year, month)
      // With a common `stack` the areas are piled up: the upper edge shows the sum of the series,
      // not the value of the topmost one.
      return axisChart({
        categories: labels,
        unit: '次',
        legend: MonthsData.map(named),
        top: 32,
        toEdges: true,
        series: MonthsData.map(ofYear).map(({ name, value }) => ({ type: 'line', stack: 'Total', symbol: 'circle', symbolSize: 2, areaStyle: {}, emphasis: { focus: 'series' }, name, data: value })),
      })
    },
  }],
}))

/**
 * Shared by the lines and the monthly pies below, so both draw from the same palette. Colours go
 * by position, so the order of the offices decides which one they get.
 */
const officeColors = ['#8dc1a8', '#393ec5', '#33a0db']

export const department = chartCard(() => getChartInfo(4), year => ({
  title: '本年度相关部门走访',
  totals: [{ label: `${year}年合计`, of: report => report.total, unit: '次' }],
  charts: [{
    height: 312,
    draw({ month, MonthsData }) {
      const { labels, ofYear } = monthsOf(year, month)
      return axisChart({
        categories: labels,
        unit: '次',
        legend: MonthsData.map(named),
        color: officeColors,
        tappable: true,
        series: MonthsData.map(ofYear).map(({ name, value }) => ({ type: 'line', smooth: true, symbol: 'circle', name, data: value })),
      })
    },
  }],
  choice: {
    height: 312,
    // The report itself has the month and MonthsData that piesByMonth reads, so it is passed
    // whole.
    draw: report => piesByMonth(year, report, {
      radius: [0, 50],
      color: officeColors,
      label: { formatter: '{b}\n{c} ({d}%)' },
      emphasis: { itemStyle: { shadowBlur: 10, shadowColor: 'rgba(0, 0, 0, 0.5)' } },
    }),
  },
}))

export const condition = chartCard(() => getChartInfo(5), year => ({
  title: '本年度情报信息展示',
  totals: [{ label: `${year}年合计`, of: report => report.total, unit: '次' }],
  charts: [{
    height: 416,
    draw({ data }) {
      const colors = ['#5b7ad8', '#96d479', '#fac858', '#ff994d', '#0ca8df']
      const look = { itemStyle: { borderRadius: 10, borderColor: '#fff', borderWidth: 2 } }
      // The parts of a group take the group's colour by its index: all children of the second
      // entry become '#96d479'. A group without children adds nothing to the outer ring.
      const parts = data.flatMap(({ children = [] }, at) => children.map(({ name, value }) => ({ name, value, itemStyle: { color: colors[at] } })))
      // The groups are reduced to name and value for the inner disc, since their children are
      // drawn separately outside. The legend lists the groups alone and can't be used to hide
      // them; an entry without a name is left out of it.
      return pie([
        { ...look, radius: [0, 40], color: colors, data: data.map(({ name, value }) => ({ name, value })), label: { position: 'inner', formatter: '{c}' } },
        { ...look, radius: [42, 50], data: parts, label: { formatter: '{b}\n{c}' } },
      ], { legend: { data: data.flatMap(({ name }) => name ?? []), selectedMode: false, top: '5%' } })
    },
  }],
}))

export const newTrio = chartCard(() => getChartInfo(13), year => ({
  title: `${year}年新三样完成情况`,
  totals: [{ label: `${year}合计`, of: report => report.total, unit: '条' }],
  charts: [{
    height: 286,
    // The months are taken as they come and not narrowed to the year, so values need no cutting
    // either. Their text is expected as '2026-03': from the sixth character on it reads '03',
    // which Number turns into 3 for '3月'. Without TotalData the line has neither name nor values.
    draw: ({ month, MonthsData, TotalData = {} }) => axisChart({
      categories: month.map(text => `${Number(text.slice(5))}月`),
      unit: 'TEU',
      legend: [...MonthsData, TotalData].map(named),
      series: [
        ...MonthsData.map(({ name, value }) => ({ type: 'bar', stack: 'total', name, data: value })),
        { type: 'line', name: TotalData.name, data: TotalData.value },
      ],
    }),
  }],
}))
