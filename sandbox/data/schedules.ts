/*
 * Lists transport lines between ports and works out their coming departures. A compact table holds
 * the lines, and mapping it adds ids and the nearest date; `sailings` then gives four weekly
 * departures for one line. The two share the same day offset, so they agree only if `sailings` is
 * given the line's position in the table.
 */
import { dayFromNow } from '../core'

/**
 * `coordinate` is text with the longitude first, then the latitude.
 */
interface Port { node: string, area: string, areaCode: string, country: string, coordinate: string }
const port = (node: string, area: string, areaCode: string, country: string, coordinate: string): Port => ({ node, area, areaCode, country, coordinate })

const home = port('澜汐港', '中国-天津市-滨海新区', '120116', 'CN', '117.7932,38.9846')
const yard = port('城东铁路货场', '中国-陕西省-西安市', '610100', 'CN', '108.9398,34.3416')
const river = port('江汐港区', '中国-江苏省-南通市', '320600', 'CN', '120.8943,31.9802')

/**
 * The position decides both the id and the nearest date, so a line inserted in the middle changes
 * those of the lines after it.
 */
const lines: [mode: string, start: Port, end: Port, days: number, frequency: string][] = [
  ['O', home, port('青屿港', '韩国-青屿', 'KR01', 'KR', '129.0756,35.1796'), 2, '每周三班'],
  ['O', home, port('松岬港', '韩国-松岬', 'KR02', 'KR', '126.7052,37.4563'), 2, '每周一班'],
  ['O', home, port('雪见港', '日本-雪见', 'JP01', 'JP', '139.7917,35.6226'), 4, '每周两班'],
  ['O', home, port('樱屿港', '日本-樱屿', 'JP02', 'JP', '135.4326,34.6413'), 3, '每周两班'],
  ['O', home, port('椰湾港', '越南-椰湾', 'VN01', 'VN', '106.72,10.76'), 9, '每周一班'],
  ['O', home, port('琥珀湾港', '美国-琥珀湾', 'US01', 'US', '-118.26,33.75'), 16, '每周一班'],
  ['O', home, port('灰石港', '美国-灰石', 'US02', 'US', '-74.04,40.67'), 34, '双周一班'],
  ['O', home, port('圣林港', '巴西-圣林', 'BR01', 'BR', '-46.3,-23.96'), 38, '双周一班'],
  ['O', home, port('北灯塔港', '荷兰-北灯塔', 'NL01', 'NL', '4.14,51.95'), 36, '每周一班'],
  ['O', port('青屿港', '韩国-青屿', 'KR01', 'KR', '129.0756,35.1796'), home, 2, '每周三班'],
  ['T', yard, port('草原站', '哈萨克斯坦-草原', 'KZ01', 'KZ', '76.95,43.25'), 8, '每周五列'],
  ['R', river, port('雪见港', '日本-雪见', 'JP01', 'JP', '139.7917,35.6226'), 5, '每周一班'],
  ['R', river, home, 3, '每日一班'],
]

/**
 * The offset runs from 1 to 4 days: position 5 gives id '7006' and a date two days ahead.
 */
export const schedules = lines.map(([businessType, start, end, minPrescription, frequency], at) => ({
  id: String(7001 + at),
  businessType,
  start,
  end,
  minPrescription,
  frequency,
  nearDate: dayFromNow(1 + at % 4).slice(0, 10),
}))

const vessels = ['望澜之星', '云帆明珠', '雁归号', '汐光轮']
/**
 * With `days` 2 and `at` 5 the ships leave 2, 9, 16 and 23 days from now and arrive on days 4, 11,
 * 18 and 25.
 */
export function sailings(days: number, at: number) {
  return [0, 1, 2, 3].map(week => ({
    waterInfo: {
      vesselCn: vessels[(at + week) % vessels.length],
      voyage: `0${31 + week}E`,
      planSailingTime: dayFromNow(1 + at % 4 + week * 7, '18:00:00'),
      arrivedTime: dayFromNow(1 + at % 4 + week * 7 + days, '06:00:00'),
      prescription: days + week % 2,
    },
  }))
}
