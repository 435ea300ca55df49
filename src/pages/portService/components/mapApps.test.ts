/*
 * Checks the links that mapApps builds for one place, and the conversion of coordinates behind one
 * of them. The name holds Chinese characters, a space and a bar, so a value that isn't encoded
 * would show.
 */
import { expect, it } from 'vitest'
import { mapApps, toBaidu } from './mapApps'

const place = { latitude: 38.9657, longitude: 117.8043 }
/**
 * Relies on the order of mapApps; each provider becomes a pair, application first and web pages
 * second.
 */
const [amap, baidu, tencent] = mapApps.map(({ application, web }) => [application, web].map(link => link({ ...place, name: '北港 | 2号' })))
const name = '%E5%8C%97%E6%B8%AF%20%7C%202%E5%8F%B7'

it('names the place to each map application and its web pages', () => {
  expect(amap).toEqual([
    `androidamap://route?sourceApplication=app&dlat=38.9657&dlon=117.8043&dname=${name}&dev=0&t=0`,
    expect.stringContaining(`/navigation?to=117.8043%2C38.9657%2C${name}&mode=car`),
  ])
  expect(baidu![1]).toContain(`/direction?destination=latlng%3A38.9657%2C117.8043%7Cname%3A${name}&mode=driving&coord_type=gcj02`)
  expect(tencent![0]).toBe(`qqmap://map/routeplan?type=drive&to=${name}&tocoord=38.9657%2C117.8043&referer=`)
})

it('converts coordinates as precisely as the provider itself', () => {
  // A point that is known in both.
  const { longitude, latitude } = toBaidu({ longitude: 116.404, latitude: 39.915 })
  expect([longitude, latitude]).toEqual([expect.closeTo(116.41036949, 6), expect.closeTo(39.92133699, 6)])
})
