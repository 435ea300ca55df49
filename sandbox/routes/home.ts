import type { Hono } from 'hono'
import { areaList } from '@vant/area-data'
import { ok, page } from '../core'
import { goods, shops } from '../data/mall'
import { draw } from '../drawings'

/**
 * The picture name is free text inside a path, so it has to be encoded; the route parameter gives
 * it back decoded.
 */
function advert(locationCode: string, picture: string, materialLinkType: string, materialLinkPage = '', materialName = '') {
  return { locationCode, adMaterialUrl: `/admin/picture/${encodeURIComponent(picture)}`, materialLinkType, materialLinkPage, materialName }
}

const adverts = [
  advert('Carousel2', 'truck-1-秋季运力保障-提前一天预约，优先提箱', '1', '/sandbox/gateway/admin/picture/yard-1', '秋季运力保障'),
  advert('Carousel3', 'ship-2-近洋航线加班-每周二、周五开航', '2', '/admin/sysPlatformProtocol/open/detail?platformCode=KJXH_YAJ'),
]

type Names = Record<string, string>

/** Codes begin with those of the level above: two digits for the province, four for the city. */
function areasUnder(levels: Names[], prefix = ''): object[] {
  // With no level left `names` is undefined, and the empty object in its place ends the recursion
  // with an empty list.
  const [names, ...below] = levels
  // The prefix grows by two digits a level: province 120000 passes on '12', its city 120100 passes
  // on '1201', and the counties beginning with '1201' fall under it.
  return Object.entries(names ?? {}).filter(([code]) => code.startsWith(prefix)).map(([areaCode, areaName]) => ({
    areaCode,
    areaName,
    list: areasUnder(below, areaCode.slice(0, prefix.length + 2)),
  }))
}

const { province_list, city_list, county_list } = areaList
const countries = [
  { id: '1', countryCode: 'CN', areaCode: 'CN', areaName: '中国', list: areasUnder([province_list, city_list, county_list]) },
  { id: '2', countryCode: 'KR', areaCode: 'KR', areaName: '韩国', list: [{ areaCode: 'KR01', areaName: '青屿', list: [] }, { areaCode: 'KR02', areaName: '松岬', list: [] }] },
  { id: '3', countryCode: 'JP', areaCode: 'JP', areaName: '日本', list: [{ areaCode: 'JP01', areaName: '雪见', list: [] }, { areaCode: 'JP02', areaName: '樱屿', list: [] }] },
]

export default (app: Hono) => {
  app.get('/admin/picture/:name', c => c.body(draw(c.req.param('name')), 200, { 'Content-Type': 'image/svg+xml' }))
  app.get('/advertisement/adMaterial/getMaterialUrl', (c) => {
    const { origin } = new URL(c.req.url)
    // Links into the sandbox need the origin of the current request; other links, empty ones
    // included, stay as they are.
    const complete = (link: string) => link.startsWith('/sandbox/') ? origin + link : link
    // Each advert is copied for the answer, so the stored links stay relative and suit the next
    // request's origin.
    return c.json(ok(c.req.query('belongSiteId') === '3' ? [] : adverts.map(one => ({ ...one, materialLinkPage: complete(one.materialLinkPage) }))))
  })
  app.get('/sku/skuMain/public/page', c => c.json(page(c, goods)))
  app.post('/search/shopInfo/getByBusinessId', c => c.json(ok(shops)))
  // An unknown shop is answered with success and null data.
  app.get('/shop/shopInfo/getById/:id', c => c.json(ok(shops.find(({ id }) => id === c.req.param('id')) ?? null)))
  app.get('/sku/sysArea/list', c => c.json(ok(countries)))
}
