import type { Series, Share } from '@/orlet/api/report'
import type { ChartOption } from '@/orlet/utils/charts'

/**
 * What the charts of all dashboards have in common. Names and values come from the gateway: the library
 * writes them into its tooltips as text, unless a formatter is a function. Hence there is none.
 */

interface AxisChart {
  categories: string[]
  series: object[]
  /** Of the value axis. */
  unit?: string
  /** Names the series above the chart. */
  legend?: string[]
  /** Room for what stands above the chart, in per cent of it. */
  top?: number
  /** Categories in sight at first; the others come with a slider. */
  slider?: number
  /** Lines begin and end at the edges. */
  toEdges?: boolean
  categoryLabel?: object
  /** The categories can be tapped. */
  tappable?: boolean
  /** A second axis, for percentages. */
  percentAxis?: object
}

export function axisChart({ categories, series, unit = '', legend, top = 24, slider = Infinity, toEdges, categoryLabel, tappable, percentAxis }: AxisChart): ChartOption {
  const slides = categories.length > slider
  const valueAxis = { type: 'value', name: unit, splitLine: { lineStyle: { color: '#e0e0e0', width: 0.5 } } }
  return {
    animation: false,
    // An empty plot would look like a broken one.
    title: { show: !categories.length, text: '暂无数据', left: 'center', top: 'middle', textStyle: { color: '#51606f', fontSize: 15, fontWeight: 'normal' } },
    legend: { show: Boolean(legend), data: legend, selectedMode: false, top: '2%', itemGap: 14 },
    tooltip: { trigger: 'axis', axisPointer: { type: 'shadow' }, confine: true },
    grid: { left: '3%', right: '4%', top: `${top}%`, bottom: slides ? '13%' : '4%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    xAxis: { type: 'category', data: categories, boundaryGap: !toEdges, splitLine: { show: toEdges }, triggerEvent: tappable, axisLabel: { interval: 0, fontSize: 11, ...categoryLabel } },
    yAxis: percentAxis ? [valueAxis, { type: 'value', name: '同比%', alignTicks: true, splitLine: { show: false }, ...percentAxis }] : valueAxis,
    dataZoom: slides ? [{ type: 'slider', bottom: '2%', height: 24, startValue: 0, endValue: slider - 1, brushSelect: false, showDetail: false }] : [],
    series,
  }
}

interface Comparison extends Pick<AxisChart, 'categories' | 'unit' | 'slider' | 'categoryLabel' | 'percentAxis'> {
  bars: Series[]
  /** Per cent against last year. */
  rates: Series
}

/** Two bars for each category, and a point that tells the change between them. */
export function comparison({ bars, rates, percentAxis = {}, ...more }: Comparison) {
  return axisChart({
    ...more,
    percentAxis,
    legend: [...bars, rates].map(({ name }) => name),
    series: [
      ...bars.map(({ name, value }) => ({ type: 'bar', name, data: value })),
      {
        type: 'scatter',
        name: rates.name,
        data: rates.value,
        yAxisIndex: 1,
        clip: false,
        symbolSize: 8,
        itemStyle: { color: '#e02020', opacity: 1 },
        label: { show: true, position: 'top', formatter: '{c}%' },
        tooltip: { valueFormatter: (value: number) => `${value}%` },
      },
    ],
  })
}

export const fade = (from: string, to: string) => ({ type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: [{ offset: 0, color: from }, { offset: 1, color: to }] })

export function pie(rings: { label: object, [key: string]: unknown }[]): ChartOption {
  return {
    animation: false,
    tooltip: { trigger: 'item', confine: true, formatter: '{b} : {c} ({d}%)' },
    series: rings.map(({ label, ...ring }) => ({
      type: 'pie',
      // Words beside it are broken, not cut.
      labelLine: { length: 6, length2: 4 },
      label: { overflow: 'break', fontSize: 12, bleedMargin: 0, ...label },
      ...ring,
    })),
  }
}

/** What each series counts in one month. */
export const sharesAt = (series: Series[], at: number): Share[] => series.map(({ name, value }) => ({ name, value: value[at]! }))

/** Reports begin in an earlier year: this year's months, which are none at its start, and the same part of their series. */
export function monthsOf(year: number, months: string[]) {
  const first = months.findIndex(month => month.startsWith(String(year)))
  const from = first < 0 ? months.length : first
  return {
    months: months.slice(from),
    /** Without the year. */
    labels: months.slice(from).map(month => month.slice(5)),
    ofYear: ({ name, value }: Series): Series => ({ name, value: value.slice(from) }),
  }
}
