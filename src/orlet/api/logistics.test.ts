/*
 * Checks the route calls from the outside: only `fetch` is replaced, so building the request,
 * reading the reply and shaping the result run for real. Each test sets the server's answer first,
 * then calls the function and compares what comes back. The mock is global, so it is undone after
 * each test.
 */
import type { RouteLeg, RoutePlace } from './goods'
import { afterEach, expect, it, vi } from 'vitest'
import { dealRouteInfo, getRouteOptions } from './logistics'
import { buildPathQuery } from './routeOption'

/**
 * Partial data lets a path leave fields out, which brings the fallbacks into play.
 */
const node = (nodeData: Partial<RoutePlace>) => ({ type: 'node', nodeData })
const line = (lineData: Partial<RouteLeg>) => ({ type: 'line', lineData })
const params = buildPathQuery({})

/**
 * The same `Response` is handed out on each fetch and its body can be read only once, so one call
 * here serves one request.
 */
function serverAnswers(body: unknown, status = 200) {
  return vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json(body, { status }))
}

afterEach(() => void vi.restoreAllMocks())

it('shapes a found route into what the cards show', async () => {
  // Three nodes joined by two lines. The second line and the later nodes lack fields on purpose.
  const path = [
    node({ nodeName: '洛阳站', areaName: '中国-河南-洛阳', countryName: '中国', point: { lat: 34.6, lon: 112.4 } }),
    line({ businessTypeEnum: 'T', days: 2, distances: 812.456, showPrice: 268000, skuMain: { showPrice: 268010 }, skuTransportDetailAndPriceVos: [{ businessType: 'T' }] }),
    node({ areaName: '中国-天津-滨海新区' }),
    line({ businessTypeEnum: 'W', skuMain: { showPrice: '185005' } }),
    node({ countryName: '美国' }),
  ]
  serverAnswers({ code: 0, data: [path] })
  const { data } = await getRouteOptions(params)
  // The total adds the `skuMain` prices, 268010 + 185005 = 453015 fen, hence 4530.15; the text
  // price must count as a number. A step's cost comes from the line's own `showPrice`, so it is
  // 2680.00 for the first and 0 for the second.
  expect(data.routes).toEqual([{
    id: 1,
    origin: '中国-河南-洛阳',
    destination: '',
    totalDuration: '2天',
    totalCost: '4530.15',
    mapPoints: [
      { name: '洛阳站', latitude: 34.6, longitude: 112.4 },
      { name: '滨海新区', latitude: 0, longitude: 0 },
      { name: '美国', latitude: 0, longitude: 0 },
    ],
    steps: [
      { type: 'land', from: '洛阳站', to: '滨海新区', duration: '2天', distance: '812.46', cost: '2680.00', businessType: 'T', transportType: 'T' },
      { type: 'sea', from: '滨海新区', to: '美国', duration: '0天', distance: 0, cost: 0, businessType: 'W', transportType: '' },
    ],
    nodes: [
      { name: '洛阳站', areaName: '中国-河南-洛阳', countryName: '中国', coordinate: { latitude: 34.6, longitude: 112.4 } },
      { name: '滨海新区', areaName: '中国-天津-滨海新区', countryName: '', coordinate: { latitude: 0, longitude: 0 } },
      { name: '', areaName: '', countryName: '美国', coordinate: { latitude: 0, longitude: 0 } },
    ],
    sourceData: path,
    processedParams: params,
  }])
})

// An empty or null result still counts as success with code 0; a refusal keeps the server's code
// and message, and a 502 without a code yields the HTTP status.
it.each([
  ['nothing found', { code: 0, data: [] }, 200, 0, '获取成功'],
  ['no data', { code: 0, data: null }, 200, 0, '获取成功'],
  ['a refusal', { code: 5, msg: '线路维护中' }, 200, 5, '线路维护中'],
  ['a broken gateway', {}, 502, 502, '网络错误'],
])('gives no routes on %s', async (_, body, status, code, msg) => {
  serverAnswers(body, status)
  expect(await getRouteOptions(params)).toEqual({ code, msg, data: { routes: [] } })
})

it('sends only what is known of an utterance and makes the found parameters searchable', async () => {
  const abroad = { startCountryCode: 'US', startNodeId: '7', startName: '长滩港', startLon: 1, endCountryCode: 'US', endNodeId: '8', endAreaCode: '9', endName: '洛杉矶港' }
  const fetch = serverAnswers({ session_id: 's1', extracted_params: { validated_params: abroad } })
  const reply = await dealRouteInfo('从长滩到洛杉矶', null, 0)
  // The null session id is left out of the JSON, while a confidence of 0 is kept because it is a
  // real value.
  expect(JSON.parse(fetch.mock.calls[0]![1]!.body as string)).toEqual({ text: '从长滩到洛杉矶', confidence: 0 })
  expect(reply).toMatchObject({
    session_id: 's1',
    processedParams: { startNodeId: '7', startName: '长滩港', startLon: null, endNodeId: null, endAreaCode: null, endName: '', strategy: 'DEFAULT' },
  })
})

it('hands on a reply that asks back as it came', async () => {
  const question = { response_type: 'clarification', message: '请问目的地是哪里？' }
  serverAnswers(question)
  expect(await dealRouteInfo('运水果', 's1')).toEqual(question)
})
