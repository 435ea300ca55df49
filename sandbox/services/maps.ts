import type { Hono } from 'hono'

type Point = readonly [longitude: number, latitude: number]

/** The sample work places lie along this coast, to the north of the water. */
const coast: Point[] = [[117.4, 38.98], [117.75, 38.986], [117.78, 38.967], [117.8, 38.962], [117.812, 38.97], [117.818, 38.951], [117.835, 38.95], [117.838, 38.966], [117.9, 38.97], [118.3, 39.1]]
const water: Point[] = [...coast, [118.3, 38.3], [117.4, 38.3]]
const tileSize = 256

/** Land, water and a grid of roads: enough to see where one is. */
function drawTile(zoom: number, column: number, row: number) {
  const world = tileSize * 2 ** zoom
  const place = ([longitude, latitude]: Point) => {
    const x = (longitude + 180) / 360 * world - column * tileSize
    const y = (1 - Math.asinh(Math.tan(latitude * Math.PI / 180)) / Math.PI) / 2 * world - row * tileSize
    return `${x.toFixed(1)} ${y.toFixed(1)}`
  }
  const west = column * tileSize / world * 360 - 180
  const north = Math.atan(Math.sinh(Math.PI * (1 - 2 * row * tileSize / world))) * 180 / Math.PI
  const span = tileSize / world * 360
  const step = span / 4
  const roads = [0, 1, 2, 3].map((at) => {
    const longitude = west + at * step
    const latitude = north - at * step * Math.cos(north * Math.PI / 180)
    return `<path d="M${place([longitude, north])}V256M${place([west, latitude])}H256" stroke-width="${at ? 3 : 9}"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><rect width="256" height="256" fill="#ece8df"/><g stroke="#fff">${roads.join('')}</g><path d="M${water.map(place).join('L')}z" fill="#a9cdea" stroke="#7aa7c9" stroke-width="3"/></svg>`
}

/** Map tiles, and the pages that plan routes. */
export default (app: Hono) => {
  app.get('/tiles/:zoom/:column/:row', (c) => {
    const { zoom, column, row } = c.req.param()
    return c.body(drawTile(Number(zoom), Number(column), Number(row)), 200, { 'Content-Type': 'image/svg+xml' })
  })
  app.get('/:provider/*', c => c.text(`${c.req.param('provider')}\n${decodeURIComponent(new URL(c.req.url).search)}`))
}
