/*
 * Finds the start and end of a transport in what is said, matching the text against the known
 * places. What one sentence leaves open is kept under the session id and completed by the next.
 * Once both ends are known the result is returned and the talk forgotten; until then the reply
 * says which end is lacking. A question about sailings is answered at once from a fixed table.
 */
import type { Hono } from 'hono'
import type { Place } from '../data/places'
import { dayFromNow, idOf } from '../core'
import { places } from '../data/places'

/** Stands for the server that reads where goods are to go out of what people say. */
interface Need { start?: Place, end?: Place, country?: string, ctnType?: string }
const talks = new Map<string, Need>()

/**
 * Built once on loading, so the days count from then: the first foreign place sails two days
 * later, the next one three.
 */
const sailings = {
  tableColumns: [{ title: '船名', key: 'vessel' }, { title: '开航', key: 'day' }, { title: '到港', key: 'port' }],
  tableData: places.filter(({ countryCode }) => countryCode !== 'CN').map(({ name }, at) => ({ vessel: `雁归${at + 1}号`, day: dayFromNow(at + 2).slice(0, 10), port: name })),
}

const countries = [...new Set(places.map(({ countryName }) => countryName))].filter(name => name !== '中国')

function read(text: string, known: Need): Need {
  // Sorted by where they stand in the text, because places without a preposition are assigned by
  // their order.
  const named = places.filter(({ name }) => text.includes(name)).toSorted((one, other) => text.indexOf(one.name) - text.indexOf(other.name))
  // The preposition must stand directly before the place name to decide its side.
  const behind = (word: RegExp) => named.find(({ name }) => new RegExp(`${word.source}${name}`).test(text))
  const start = behind(/[从由在]/)
  const end = behind(/[到去往至]/)
  const [first, second] = named.filter(one => one !== start && one !== end)
  const size = /([24]0)尺/.exec(text.replace(/四十/, '40').replace(/二十/, '20'))?.[1]
  // With nothing known, two bare names A and B become start and end. If the start is known
  // already, a single bare name becomes the end. What isn't mentioned keeps its earlier value.
  return {
    start: start ?? known.start ?? first,
    // A place alone answers the question that is open.
    end: end ?? (start || known.start ? first : second) ?? known.end,
    country: countries.find(name => text.includes(name)) ?? known.country,
    ctnType: size ? size + (text.includes('高') ? 'HQ' : 'GP') : known.ctnType,
  }
}

function endOf(side: 'start' | 'end', { name, areaName, areaCode, address, countryCode, countryName, point }: Place) {
  const fields = { Name: name, AreaName: areaName, AreaCode: areaCode, Address: address, CountryCode: countryCode, CountryName: countryName, Lon: point.lon, Lat: point.lat, Coordinate: `${point.lon},${point.lat}`, Locode: '' }
  // Puts the side before each field, so Name becomes startName or endName.
  return Object.fromEntries(Object.entries(fields).map(([field, value]) => [side + field, value]))
}

export default (app: Hono) => {
  app.post('/api/extract/v2/route-parameters', async (c) => {
    const { text, session_id } = await c.req.json()
    // Returns before the session is touched, so a half-finished talk can go on afterwards.
    if (text.includes('船期'))
      return c.json({ session_id, response_type: 'answer', message: '近期的船期如下：', type: 'tables', dataStr: JSON.stringify(sailings) })
    const id = session_id ?? idOf()
    const need = read(text, talks.get(id) ?? {})
    const { start, end, country, ctnType } = need
    // Forgotten once complete, so the next sentence under this id starts afresh.
    if (start && end) {
      talks.delete(id)
      const found = { ...endOf('start', start), ...endOf('end', end), ctnType, cargoTypeEnum: 'C', fromAbroad: start.countryCode !== 'CN', toAbroad: end.countryCode !== 'CN' }
      return c.json({ session_id: id, response_type: 'result', extracted_params: { validated_params: found } })
    }
    talks.set(id, need)
    // If only a country was named, its ports are offered as examples in the question about the
    // end.
    const ports = places.filter(({ countryName }) => countryName === country).map(({ name }) => name)
    return c.json({
      session_id: id,
      response_type: 'clarification',
      start_is_specific_enough: Boolean(start),
      start_specificity_issue: '请问货物从哪里出发？',
      end_is_specific_enough: Boolean(end),
      end_specificity_issue: ports.length ? `请问运到${country}的哪个港口？例如${ports.join('、')}` : '请问货物运到哪里？',
    })
  })
}
