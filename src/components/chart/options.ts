import type { Series, Share } from '@/orlet/api/report'
import type { ChartDrawing } from '@/orlet/utils/charts'
import { widthOf } from '@/orlet/components/table'

/**
 * What the charts of all dashboards have in common. Names and values come from the gateway: the library
 * writes them into its tooltips as text, unless a formatter is a function. Hence there is none.
 */

interface AxisChart {
  categories: (string | undefined | null)[]
  series: object[]
  /** Of the value axis. */
  unit?: string
  /** Names the series above the chart. */
  legend?: (string | undefined)[]
  /** Of the series, one after another. */
  color?: string[]
  /** Room above the plot, in per cent of the chart: more where legend and unit need it. */
  top?: number
  /** Categories in sight at first; the others come with a slider. */
  slider?: number
  /** Lines begin and end at the edges. */
  toEdges?: boolean
  /** Letters in a line of a category's name, where there is room for them. */
  letters?: number
  /** The categories can be tapped. */
  tappable?: boolean
  /** A second axis, for percentages. */
  percentAxis?: object
}

/** Lines that a legend takes. */
function legendLines(names: string[], width: number) {
  let [lines, end] = [0, Infinity]
  for (const name of names) {
    const item = 44 + widthOf(name) * 12
    if (end + item > width)
      [lines, end] = [lines + 1, 0]
    end += item
  }
  return lines
}

/** Breaks names that are longer than their place, all in the same way; numbers stay whole. */
export function inLines(names: string[], place: number, letters = Infinity) {
  const longest = Math.max(...names.map(widthOf))
  const length = place < Math.min(letters, longest) ? longest / Math.ceil(longest / place) + 0.1 : letters
  return (name: string) => (name.match(/[\d.]+-?|\D/gu) ?? ['']).reduce((lines, part) =>
    widthOf(lines.slice(lines.lastIndexOf('\n') + 1) + part) > length ? `${lines}\n${part}` : lines + part)
}

/** An empty plot would look like a broken one. */
const nothing = (show: boolean) => ({ show, text: '暂无数据', left: 'center', top: 'middle', textStyle: { color: '#51606f', fontSize: 15, fontWeight: 'normal' } })

export function axisChart({ categories: names, series, unit = '', legend: entries = [], color, top = 24, slider = Infinity, toEdges, letters = Infinity, tappable, percentAxis }: AxisChart): ChartDrawing {
  const categories = names.map(name => name ?? '')
  const legend = entries.filter((name): name is string => Boolean(name))
  const slides = categories.length > slider
  const valueAxis = { type: 'value', show: categories.length > 0, name: unit, splitLine: { lineStyle: { color: '#e0e0e0', width: 0.5 } } }
  return ({ width, height }) => {
    const head = legendLines(legend, width) * 26 + (unit ? 36 : 0)
    // What the values' labels leave.
    const place = (width * 0.93 - (percentAxis ? 76 : 40)) / Math.min(categories.length, slider)
    const fontSize = place < 24 ? 10 : 11
    return {
      animation: false,
      ...color && { color },
      title: nothing(!categories.length),
      legend: { show: legend.length > 0, data: legend, selectedMode: false, top: '2%', itemGap: 14 },
      tooltip: { trigger: 'axis', axisPointer: { type: 'shadow' }, confine: true },
      grid: { left: '3%', right: '4%', top: Math.max(height * top / 100, head), bottom: slides ? '13%' : '4%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
      xAxis: {
        type: 'category',
        show: categories.length > 0,
        data: categories,
        boundaryGap: !toEdges,
        splitLine: { show: toEdges },
        triggerEvent: tappable,
        axisLabel: { interval: 0, fontSize, formatter: inLines(categories, place / fontSize, letters) },
      },
      yAxis: percentAxis ? [valueAxis, { ...valueAxis, name: '同比%', alignTicks: true, splitLine: { show: false }, ...percentAxis }] : valueAxis,
      dataZoom: slides ? [{ type: 'slider', bottom: '2%', height: 24, startValue: 0, endValue: slider - 1, brushSelect: false, showDetail: false }] : [],
      series,
    }
  }
}

/** Readable on whatever stands behind it. */
const onPaper = { color: '#16202c', backgroundColor: 'rgba(255, 255, 255, 0.85)', borderRadius: 3, padding: [1, 3] }

interface Comparison extends Pick<AxisChart, 'categories' | 'unit' | 'slider' | 'letters' | 'percentAxis'> {
  bars: Series[]
  /** Per cent against last year. */
  rates: Series
}

/** Two bars for each category, and a point that tells the change between them. */
export function comparison({ bars, rates, percentAxis = {}, ...more }: Comparison) {
  return axisChart({
    ...more,
    percentAxis: { show: Boolean(rates.value?.length), ...percentAxis },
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
        label: { show: true, position: 'top', formatter: '{c}%', ...onPaper },
        tooltip: { valueFormatter: (value?: number) => value == null ? '--' : `${value}%` },
      },
    ],
  })
}

export const fade = (from: string, to: string) => ({ type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: [{ offset: 0, color: from }, { offset: 1, color: to }] })

export interface Ring {
  name?: string
  data: Share[]
  /** From the hole to the edge, in per cent. */
  radius: [number, number]
  label: { formatter?: string, [look: string]: unknown }
  color?: string[]
  itemStyle?: object
  emphasis?: object
  tooltip?: object
}

/** Rings one around the other, the outermost last: its labels stand around it. */
export function pie(rings: Ring[], more: object = {}): ChartDrawing {
  const { data, radius } = rings.at(-1)!
  // Nothing but 0 has no shares, and would be drawn as if each had the same.
  const isEmpty = !rings.some(({ data }) => data.some(({ value }) => value))
  return ({ width, height }) => {
    const full = Math.min(width, height) / 2 * radius[1] / 100
    // A narrow screen leaves less to the rings, for the labels are not to be cut: a share takes 5 em.
    const labels = 12 * Math.max(5, ...data.map(({ name }) => widthOf(name))) + 18
    const part = Math.min(1, Math.max(0.5, (width / 2 - labels) / full))
    return {
      animation: false,
      title: nothing(isEmpty),
      tooltip: { trigger: 'item', confine: true, formatter: '{b} : {c} ({d}%)' },
      series: (isEmpty ? [] : rings.filter(({ data }) => data.length)).map(({ radius, label, ...ring }) => ({
        type: 'pie',
        radius: radius.map(one => `${one * part}%`),
        // Words beside it are broken, not cut.
        labelLine: { length: 6, length2: 4 },
        label: { overflow: 'break', fontSize: 12, bleedMargin: 0, ...label, formatter: part < 1 ? label.formatter?.replace(' (', '\n(') : label.formatter },
        ...ring,
      })),
      ...more,
    }
  }
}

/** What each series counts in one month. */
export const sharesAt = (series: Series[], at: number): Share[] => series.map(({ name, value }) => ({ name, value: value?.[at] }))

/** Reports begin in an earlier year: this year's months, which are none at its start, and the same part of their series. */
export function monthsOf(year: number, months: string[]) {
  const first = months.findIndex(month => month.startsWith(String(year)))
  const from = first < 0 ? months.length : first
  return {
    months: months.slice(from),
    /** Without the year. */
    labels: months.slice(from).map(month => month.slice(5)),
    ofYear: ({ name, value }: Series): Series => ({ name, value: value?.slice(from) }),
  }
}
