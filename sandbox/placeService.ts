/*
 * Answers place searches and descriptions from the sample data instead of a map service. Both
 * methods measure from a "longitude,latitude" string and consider Chinese places alone.
 */
import type { MapPlace, PlaceService } from '../src/orlet/platform/vendors'
import { places } from './data/places'

type Point = [longitude: number, latitude: number]
const pointOf = (location: string) => location.split(',').map(Number) as Point
/**
 * Straight-line distance in degrees, enough to rank places.
 */
const distance = ([x, y]: Point, { point }: typeof places[number]) => Math.hypot(x - point.lon, y - point.lat)

function toMapPlace({ name, areaName, areaCode, address, point }: typeof places[number], location = `${point.lon},${point.lat}`): MapPlace {
  // Missing parts become empty: `A-B` yields province A, city B and no district.
  const [province = '', city = '', district = ''] = areaName.split('-')
  return { name, province, city, district, address, adcode: areaCode, location }
}

/** Knows the sample places in China, and takes whatever lies elsewhere for the outskirts of the nearest one. */
export const placeService: PlaceService = {
  async search(text, near) {
    // Matches either way round: the text may contain the place's name, or be a part of its name,
    // area and address.
    return places.filter(({ name, areaName, address, countryCode }) => countryCode === 'CN' && (text.includes(name) || (name + areaName.replaceAll('-', '') + address).includes(text)))
      .toSorted((one, other) => distance(pointOf(near), one) - distance(pointOf(near), other))
      .map(place => toMapPlace(place))
  },
  async describe(location) {
    const point = pointOf(location)
    const nearest = places.filter(({ countryCode }) => countryCode === 'CN').toSorted((one, other) => distance(point, one) - distance(point, other))[0]!
    if (distance(point, nearest) < 0.001)
      return toMapPlace(nearest)
    // Counts a degree as 100 kilometres: 0.254 degrees reads as 25. The given location is kept
    // instead of the nearest place's.
    return { ...toMapPlace(nearest, location), name: '', address: `${nearest.name}以外 ${Math.round(distance(point, nearest) * 100)} 公里` }
  },
}
