/*
 * Holds the cities and regions shown on the port's map and builds the ECharts option that draws
 * them. `group` gives each city its colour group, withCounts joins the containers won to it by
 * name, and mapOption turns the result into pins over the provinces. The group name ties the parts
 * together, as it selects the pin's colour, the text colour and the dry port remark.
 */
import type { ChartOption } from '@/orlet/utils/charts'

/**
 * The keys are the group names, and textColors must have the same ones, because mapOption looks up
 * both by a city's group.
 */
const colors = { red: '#d22', blue: '#1552c8', yellow: '#feb800' }
/** The same for words: yellow ones can't be read on white. */
export const textColors = { red: '#c62828', blue: '#0067d6', yellow: '#a85800' }

/**
 * The rest of the tuple becomes the position, longitude before latitude as ECharts expects on a
 * geo map. 徐州 turns into { name: '徐州', position: [117.220434, 34.364657], group: 'red' }.
 */
function group(name: keyof typeof colors, cities: [name: string, longitude: number, latitude: number][]) {
  return cities.map(([city, ...position]) => ({ name: city, position, group: name }))
}

/** Where the port wins containers; the yellow ones are dry ports. */
export const cities = [
  ...group('red', [
    ['徐州', 117.220434, 34.364657],
    ['临沂', 118.357788, 35.114215],
    ['日照', 119.531693, 35.421192],
    ['宿迁', 118.277551, 33.969427],
    ['淮安', 119.120341, 33.558353],
    ['郑州', 113.629691, 34.762574],
  ]),
  ...group('blue', [
    ['济宁', 116.594764, 35.421824],
    ['蚌埠', 117.389765, 32.923705],
    ['新乡', 113.934747, 35.313174],
    ['洛阳', 112.458274, 34.626403],
    ['漯河', 114.023419, 33.587951],
  ]),
  ...group('yellow', [
    ['兰州', 103.844548, 36.067935],
    ['银川', 106.236196, 38.496303],
  ]),
]

/**
 * These points only place the words of a region on the map; no pin is drawn for them.
 */
const areaNames: [name: string, longitude: number, latitude: number][] = [
  ['苏皖片区', 117.999906, 31.815008],
  ['连鲁片区', 117.890425, 37.034003],
  ['河南片区', 112.554307, 33.584623],
]

/** What the port has won in each city, where that is known. */
export const withCounts = (counts: Map<string, number>) => cities.map(city => ({ ...city, count: counts.get(city.name) }))

/**
 * The region names are a scatter series with symbols of size 0, so just their labels show. Map and
 * names are silent, which leaves the pins as the only thing that reacts to a tap, one selected at
 * a time. A pin's label appears on selection. Its second line is left out when the count is
 * undefined or 0: 兰州 with 120 reads '兰州', then '120 TEU(无水港)', and without a count '兰州(无水港)'.
 */
export function mapOption(marks: ReturnType<typeof withCounts>): ChartOption {
  return {
    animation: false,
    geo: {
      map: 'provinces',
      roam: 'move',
      center: [111.220434, 34.364657],
      zoom: 2,
      silent: true,
      itemStyle: { areaColor: '#6691ed', borderColor: '#fff', borderWidth: 1 },
      regions: [['山东省', '#feb904'], ['江苏省', '#97c876'], ['安徽省', '#97c876']].map(([name, areaColor]) => ({ name, itemStyle: { areaColor } })),
    },
    series: [
      {
        type: 'scatter',
        coordinateSystem: 'geo',
        silent: true,
        symbolSize: 0,
        label: { show: true, position: 'inside', formatter: '{b}', color: '#16202c', fontSize: 11, fontWeight: 'bold', textBorderColor: '#fff', textBorderWidth: 2 },
        data: areaNames.map(([name, ...value]) => ({ name, value })),
      },
      {
        type: 'scatter',
        coordinateSystem: 'geo',
        symbol: 'pin',
        symbolSize: 18,
        selectedMode: 'single',
        itemStyle: { borderColor: '#fff', borderWidth: 1, opacity: 1 },
        data: marks.map(({ name, position, group, count }) => ({
          name,
          value: position,
          itemStyle: { color: colors[group] },
          label: { formatter: `${name}${count ? `\n${count} TEU` : ''}${group === 'yellow' ? '(无水港)' : ''}` },
          select: { itemStyle: { borderColor: '#fff' }, label: { show: true, position: 'bottom', distance: -2, color: textColors[group], fontSize: 13, fontWeight: 'bold', backgroundColor: '#fff', borderRadius: 4, padding: 4 } },
        })),
      },
    ],
  }
}
