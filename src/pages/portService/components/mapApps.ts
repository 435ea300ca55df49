/*
 * Builds links that plan a route to a place, for three map providers. Each link is put together by
 * address, which encodes the values. Points come in as GCJ-02: only Baidu's application link
 * converts them, while its web link names the coordinate type instead.
 */
import type { MapPoint } from '@/orlet/components/map'
import { settings } from '@/orlet/config/settings'
import { phoneSystem } from '@/orlet/platform/device'

interface Destination extends MapPoint { name: string }

/** Addresses that plan the way to a place: in the provider's application, and on its pages. */
interface MapApp {
  label: string
  application: (to: Destination) => string
  web: (to: Destination) => string
}

/**
 * About 52.36; scales the degrees inside the sine and cosine of the conversion.
 */
const bearing = Math.PI * 3000 / 180

/** From the coordinates of all Chinese maps (GCJ-02) to those that one provider keeps for itself (BD-09). */
export function toBaidu({ latitude, longitude }: MapPoint): MapPoint {
  // The point is taken as distance and angle from 0,0, both are shifted slightly, and the way back
  // adds fixed offsets. 116.404, 39.915 becomes about 116.41037, 39.92134.
  const distance = Math.hypot(longitude, latitude) + 0.00002 * Math.sin(latitude * bearing)
  const angle = Math.atan2(latitude, longitude) + 0.000003 * Math.cos(longitude * bearing)
  return { longitude: distance * Math.cos(angle) + 0.0065, latitude: distance * Math.sin(angle) + 0.006 }
}

/**
 * Only values are encoded, so a comma becomes %2C and a bar %7C. Keys are written as they are.
 */
function address(start: string, query: Record<string, string | number>) {
  return `${start}?${Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join('&')}`
}

const { routes, referer } = settings.map
const tencentQuery = ({ name, latitude, longitude }: Destination) => ({ type: 'drive', to: name, tocoord: `${latitude},${longitude}`, referer })

export const mapApps: MapApp[] = [
  {
    label: '高德地图',
    application: ({ name, latitude, longitude }) => address(phoneSystem === 'ios' ? 'iosamap://path' : 'androidamap://route', { sourceApplication: 'app', dlat: latitude, dlon: longitude, dname: name, dev: 0, t: 0 }),
    // Longitude comes first here, unlike in the other providers' links.
    web: ({ name, latitude, longitude }) => address(`${routes.amap}/navigation`, { to: `${longitude},${latitude},${name}`, mode: 'car', policy: 1, coordinate: 'gaode' }),
  },
  {
    label: '百度地图',
    application({ name, ...point }) {
      // This link names no coordinate type, so the point has to be converted beforehand.
      const { latitude, longitude } = toBaidu(point)
      return address('baidumap://map/direction', { destination: `name:${name}|latlng:${latitude},${longitude}`, mode: 'driving', src: 'app' })
    },
    web: ({ name, latitude, longitude }) => address(`${routes.baidu}/direction`, { destination: `latlng:${latitude},${longitude}|name:${name}`, mode: 'driving', coord_type: 'gcj02', output: 'html' }),
  },
  {
    label: '腾讯地图',
    application: to => address('qqmap://map/routeplan', tencentQuery(to)),
    web: to => address(`${routes.tencent}/uri/v1/routeplan`, tencentQuery(to)),
  },
]
