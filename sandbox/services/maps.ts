/*
 * Draws map tiles and route pictures as SVG from longitude and latitude pairs. Tiles project the
 * fixed outlines below into their own pixels, while route pictures scale themselves to the points
 * in the request. Other paths with a provider name get a text page that echoes the query.
 */
import type { Hono } from 'hono'

type Point = readonly [longitude: number, latitude: number]

/** The sample work places lie along this coast, to the north of the water. */
const coast: Point[] = [[117.4, 38.98], [117.75, 38.986], [117.78, 38.967], [117.8, 38.962], [117.812, 38.97], [117.818, 38.951], [117.835, 38.95], [117.838, 38.966], [117.9, 38.97], [118.3, 39.1]]
/**
 * Two southern corners close the coastline into an area that can be filled.
 */
const water: Point[] = [...coast, [118.3, 38.3], [117.4, 38.3]]
/** Off the river mouth that the electronic fences guard. */
const bay: Point[] = [[119.43, 34.74], [119.41, 34.7], [119.426, 34.65], [119.43, 34.65], [119.465, 34.67], [119.45, 34.71], [119.6, 34.72], [119.6, 34.9], [119.42, 34.9]]
const tileSize = 256

/** Land, water and a grid of roads: enough to see where one is. */
function drawTile(zoom: number, column: number, row: number) {
  const world = tileSize * 2 ** zoom
  // Web Mercator projection into the pixels of this tile. At zoom 0 the point 0, 0 lands on 128,
  // 128. Points beyond the tile fall outside 0 to 256 and are cut off by the view box.
  const place = ([longitude, latitude]: Point) => {
    const x = (longitude + 180) / 360 * world - column * tileSize
    const y = (1 - Math.asinh(Math.tan(latitude * Math.PI / 180)) / Math.PI) / 2 * world - row * tileSize
    return `${x.toFixed(1)} ${y.toFixed(1)}`
  }
  const west = column * tileSize / world * 360 - 180
  // The inverse of the projection above, for the tile's upper edge.
  const north = Math.atan(Math.sinh(Math.PI * (1 - 2 * row * tileSize / world))) * 180 / Math.PI
  const span = tileSize / world * 360
  const step = span / 4
  const roads = [0, 1, 2, 3].map((at) => {
    const longitude = west + at * step
    // Mercator stretches latitudes, so the step shrinks by the cosine to keep the grid roughly
    // square. At 60 degrees it is half the longitude step.
    const latitude = north - at * step * Math.cos(north * Math.PI / 180)
    return `<path d="M${place([longitude, north])}V256M${place([west, latitude])}H256" stroke-width="${at ? 3 : 9}"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><rect width="256" height="256" fill="#ece8df"/><g stroke="#fff">${roads.join('')}</g><path d="M${water.map(place).join('L')}zM${bay.map(place).join('L')}z" fill="#a9cdea" stroke="#7aa7c9" stroke-width="3"/></svg>`
}

/** A route on a picture, seen from far away. */
function drawRoute(path: string) {
  // Only what follows the last colon is read, as points split by semicolons.
  const points = path.split(':').at(-1)!.split(';').map(point => point.split(',').map(Number) as [number, number])
  const xs = points.map(([longitude]) => longitude)
  // Latitude is negated because y grows downwards in SVG.
  const ys = points.map(([, latitude]) => -latitude)
  // The factor 2.5 is the picture's 750 by 300 ratio, 1.4 leaves a margin, and the minimum of 1
  // avoids dividing by zero for a single point. A route 10 degrees wide and 2 high gets a span of
  // 14.
  const span = Math.max(Math.max(...xs) - Math.min(...xs), 2.5 * (Math.max(...ys) - Math.min(...ys)), 1) * 1.4
  const place = ([longitude, latitude]: [number, number]) => [
    375 + (longitude - (Math.max(...xs) + Math.min(...xs)) / 2) / span * 750,
    150 + (-latitude - (Math.max(...ys) + Math.min(...ys)) / 2) / span * 750,
  ].map(Math.round).join(' ')
  const marks = points.map(point => `<circle r="9" transform="translate(${place(point)})"/>`).join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1500" height="600" viewBox="0 0 750 300"><rect width="750" height="300" fill="#e6ecf1"/><path d="M${points.map(place).join('L')}" fill="none" stroke="#00f" stroke-opacity=".5" stroke-width="5"/><g fill="#d22">${marks}</g></svg>`
}

/** Map tiles, pictures of routes, and the pages that plan them. */
export default (app: Hono) => {
  app.get('/v3/staticmap', c => c.body(drawRoute(c.req.query('paths') ?? ''), 200, { 'Content-Type': 'image/svg+xml' }))
  app.get('/tiles/:zoom/:column/:row', (c) => {
    const { zoom, column, row } = c.req.param()
    return c.body(drawTile(Number(zoom), Number(column), Number(row)), 200, { 'Content-Type': 'image/svg+xml' })
  })
  // Must stay after the two routes above, since its pattern matches their paths as well and
  // handlers run in order of registration.
  app.get('/:provider/*', c => c.text(`${c.req.param('provider')}\n${decodeURIComponent(new URL(c.req.url).search)}`))
}
