import type { MapPlace } from '@/orlet/platform/vendors'

type Side = 'start' | 'end'

/** What the search form holds. The start lies in China; an end abroad is one of its main nodes. */
export interface RouteSearch {
  startCountryName: string
  startAddr: string
  endCountryCode: string
  endCountryName: string
  endAddr: string
  /** Of the node. */
  endName: string
  endNodeId: string
  endAddress: string
  endCoordinate: string
  cargoTypeEnum: string
  cargoTypeName: string
  /** Where the addresses came from. */
  places: Partial<Record<Side, MapPlace>>
}

const noNode = { endName: '', endNodeId: '', endAddress: '', endCoordinate: '' }

export function newSearch(): RouteSearch {
  return {
    startCountryName: '中国',
    startAddr: '',
    endCountryCode: 'CN',
    endCountryName: '中国',
    endAddr: '',
    ...noNode,
    cargoTypeEnum: 'C',
    cargoTypeName: '集装箱',
    places: {},
  }
}

/** Another country has other places; the same one again changes nothing. */
export function changeEnd(search: RouteSearch, country: Pick<RouteSearch, 'endCountryCode' | 'endCountryName'>) {
  if (country.endCountryCode !== search.endCountryCode)
    Object.assign(search, country, noNode, { endAddr: '' })
}

const addressOf = ({ province, city, district, address, name }: MapPlace) => province + city + district + address + name

export function setPlace(search: RouteSearch, side: Side, place: MapPlace) {
  search.places[side] = place
  search[`${side}Addr`] = addressOf(place)
}

/** An address that was changed by hand is no longer where the map had it. */
export function placeOf({ places, ...search }: RouteSearch, side: Side) {
  const place = places[side]
  return place && addressOf(place) === search[`${side}Addr`] ? place : undefined
}

function endOf<Of extends Side>(side: Of, { address = '', location = '', area = '', nodeId = '', name = '' }: Record<string, string | undefined>) {
  const [lon = '', lat = ''] = location.split(',')
  const end = { Addr: address, Coordinate: location, Lon: lon, Lat: lat, AreaCode: area, AreaName: '', NodeId: nodeId, Name: name }
  return Object.fromEntries(Object.entries(end).map(([key, value]) => [side + key, value])) as Record<`${Of}${keyof typeof end}`, string>
}

/** The question as the path search takes it. */
export function toQuery(search: RouteSearch) {
  const { endCountryCode, endCountryName, cargoTypeEnum, cargoTypeName } = search
  const toAbroad = endCountryCode !== 'CN'
  const [start, end] = [placeOf(search, 'start'), placeOf(search, 'end')]
  return {
    startCountryCode: 'CN',
    startCountryName: '中国',
    fromAbroad: false,
    ...endOf('start', { address: search.startAddr, location: start?.location, area: start?.adcode }),
    endCountryCode,
    endCountryName,
    toAbroad,
    ...toAbroad
      ? { ...endOf('end', { address: search.endAddress, location: search.endCoordinate, nodeId: search.endNodeId, name: search.endName }), endAddress: search.endAddress }
      : endOf('end', { address: search.endAddr, location: end?.location, area: end?.adcode }),
    strategy: 'DEFAULT',
    cargoTypeEnum,
    cargoTypeName,
    unExpectBusinessTypes: '',
    unExpectAccountIds: '',
    unExpectSkuIds: '',
  }
}
export type RouteQuery = ReturnType<typeof toQuery>
