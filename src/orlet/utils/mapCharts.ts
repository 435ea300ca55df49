import { EffectScatterChart, LinesChart } from 'echarts/charts'
import { GeoComponent } from 'echarts/components'
import { use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'
// Their screens need both: one file with the library's core comes sooner than two in a row.
import './charts'

use([GeoComponent, EffectScatterChart, LinesChart, CanvasRenderer])

export { getMap, registerMap } from 'echarts/core'
