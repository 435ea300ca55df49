import { EffectScatterChart, LinesChart } from 'echarts/charts'
import { GeoComponent } from 'echarts/components'
import { use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

use([GeoComponent, EffectScatterChart, LinesChart, CanvasRenderer])

export { getMap, registerMap } from 'echarts/core'
