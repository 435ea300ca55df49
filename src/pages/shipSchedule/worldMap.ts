/*
 * Turns routes and land outlines into a chart of the world that is cut at -30 degrees. Land and
 * pins go through the same shift, so they fit together only if the outlines have been through
 * shiftOutlines before the chart gets them. Routes pass through endOf, which checks and places
 * each end, then through pinsOf, which sorts the pins and leaves out repeated ones, and mapOption
 * makes the series from the result.
 */
import type { MapRoute } from '@/orlet/api/route'
import type { ChartOption } from '@/orlet/utils/charts'
import type { Outlines } from '@/orlet/utils/mapFiles'
import { settings } from '@/orlet/config/settings'

/** The world with the Pacific in its middle: cut in the Atlantic, where no route is torn. */
const seam = -30
/**
 * Results lie between -210 and 150. Both 180 and -180 become 0, so the Pacific has no gap; the
 * seam itself goes to the right edge, at 150.
 */
export const shifted = (longitude: number) => longitude > seam ? longitude - 180 : longitude + 180

type Polygon = [longitude: number, latitude: number][][]

/** A land on both sides of the seam is drawn at both ends of the map, each half up to the edge. */
function shiftPolygon(polygon: Polygon): Polygon[] {
  const longitudes = polygon[0]!.map(([longitude]) => longitude)
  const move = (to: (longitude: number) => number) => polygon.map(ring => ring.map(([longitude, latitude]): [number, number] => [to(longitude), latitude]))
  // The outer ring, the first one, is enough to tell the side, as holes lie within it.
  if (Math.min(...longitudes) > seam || Math.max(...longitudes) <= seam)
    return [move(shifted)]
  // Each copy pins the points beyond the seam to it: for -60 and -10 the first gives 120 and 150,
  // the second -210 and -190. Holes are treated in the same way.
  return [move(longitude => Math.min(longitude, seam) + 180), move(longitude => Math.max(longitude, seam) - 180)]
}

export function shiftOutlines(outlines: Outlines): Outlines {
  return {
    ...outlines,
    features: outlines.features.map(({ geometry, ...shape }) => {
      // Wraps a single polygon so that both kinds of geometry are a list of polygons. The result
      // is a MultiPolygon in either case, because one polygon may become two.
      const polygons = geometry.type === 'Polygon' ? [geometry.coordinates] : geometry.coordinates
      return { ...shape, geometry: { type: 'MultiPolygon', coordinates: polygons.flatMap(shiftPolygon) } }
    }),
  }
}

export interface MapPin { name: string, value: [longitude: number, latitude: number] }

const { homePort } = settings

/** One end of a route; nothing where its coordinate is missing. */
function endOf(route: MapRoute, side: 'start' | 'end') {
  const coordinate = route[`${side}Coordinate`] ?? ''
  // Number('') would be 0 and put a blank part on the equator or the prime meridian, so blanks
  // become NaN and are refused below.
  const [longitude, latitude] = coordinate.split(',').map(part => part.trim() ? Number(part) : Number.NaN)
  if (!Number.isFinite(longitude) || !Number.isFinite(latitude))
    return
  const name = route[`${side}NodeName`]
  // Compared as text, so a numeric area code matches too.
  const isHome = String(route[`${side}AreaCode`]) === homePort.areaCode
  const pin: MapPin = isHome
    ? { name: homePort.name, value: [shifted(homePort.longitude), homePort.latitude] }
    : { name, value: [shifted(longitude!), latitude!] }
  // All nodes in the home district share one id and so one pin. Elsewhere the name and the
  // coordinate as written must both agree for two ends to count as one node.
  return { pin, isHome, id: isHome ? 'home' : `${name}-${coordinate}` }
}

/** Each node once, in the colour of the first route that names it; the home port has a sign of its own. */
export function pinsOf(routes: MapRoute[]) {
  const pins = { home: [] as MapPin[], O: [] as MapPin[], T: [] as MapPin[], other: [] as MapPin[] }
  const lines: { coords: [MapPin['value'], MapPin['value']] }[] = []
  const seen = new Set<string>()

  for (const route of routes) {
    const { businessType: mode } = route
    const [start, end] = [endOf(route, 'start'), endOf(route, 'end')]
    for (const one of [start, end]) {
      if (one && !seen.has(one.id))
        pins[one.isHome ? 'home' : mode === 'O' || mode === 'T' ? mode : 'other'].push(one.pin)
      // Marked after the check, so the first route decides the colour. A missing end adds only an
      // empty id, which no real end can have.
      seen.add(one?.id ?? '')
    }
    // Lines are drawn for mode O alone, and also between nodes whose pins were placed by earlier
    // routes.
    if (mode === 'O' && start && end)
      lines.push({ coords: [start.pin.value, end.pin.value] })
  }
  return { ...pins, lines }
}

function ripples(data: MapPin[], color: string, fontSize: number) {
  return {
    type: 'effectScatter',
    coordinateSystem: 'geo',
    // The land below is not drawn anew with every ripple.
    zlevel: 1,
    data,
    itemStyle: { color },
    rippleEffect: { period: 4, brushType: 'stroke', scale: 4 },
    emphasis: { label: { show: true, formatter: '{b}', position: 'top', color, fontWeight: 'bold', fontSize, backgroundColor: '#fff', padding: [2, 4], borderRadius: 2 } },
  }
}

export function mapOption(routes: MapRoute[]): ChartOption {
  const { home, O, T, other, lines } = pinsOf(routes)
  return {
    backgroundColor: '#b7cefa',
    geo: {
      map: 'world',
      roam: true,
      layoutCenter: ['50%', '50%'],
      layoutSize: '100%',
      zoom: 1.8,
      itemStyle: { areaColor: '#fff', borderColor: '#fff' },
      emphasis: { label: { show: false }, itemStyle: { borderWidth: 0.5, borderColor: '#4b0082', areaColor: '#ffdead' } },
      selectedMode: false,
    },
    series: [
      { type: 'lines', coordinateSystem: 'geo', silent: true, data: lines, lineStyle: { color: '#0073ec', type: 'dashed', width: 1, opacity: 0.6, curveness: 0.15 } },
      { type: 'scatter', coordinateSystem: 'geo', zlevel: 1, data: home, symbol: 'image:///static/icons/svg/home-port.svg', symbolSize: 36 },
      ripples(O, '#0073ec', 12),
      ripples(T, '#f59e0b', 14),
      ripples(other, '#36a44b', 14),
    ],
  }
}
