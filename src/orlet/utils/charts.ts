import type { EChartsCoreOption } from 'echarts/core'
import { BarChart, LineChart, PieChart, ScatterChart } from 'echarts/charts'
import { DataZoomSliderComponent, GridComponent, LegendComponent, TitleComponent, TooltipComponent } from 'echarts/components'
import { init, use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'
import { screenPainted } from '../platform/screen'

use([BarChart, LineChart, PieChart, ScatterChart, DataZoomSliderComponent, GridComponent, LegendComponent, TitleComponent, TooltipComponent, SVGRenderer])

export type ChartOption = EChartsCoreOption
/** A chart whose parts depend on the room that it has. */
export type ChartDrawing = (room: { width: number, height: number }) => ChartOption

export function createChart(place: HTMLElement, renderer: 'svg' | 'canvas' = 'svg', scale = 1) {
  return init(place, undefined, { renderer, devicePixelRatio: window.devicePixelRatio * scale })
}

let lastTurn = Promise.resolve()
/** Charts of one screen are drawn one after another, so that the first is on the glass before the next is begun. */
export function chartTurn() {
  const turn = lastTurn
  lastTurn = turn.then(screenPainted)
  return turn
}
