import { GeoComponent } from 'echarts/components'
import { use } from 'echarts/core'

use([GeoComponent])

/** Outlines for the component "geo" of a chart, by name. */
export { registerMap } from 'echarts/core'
