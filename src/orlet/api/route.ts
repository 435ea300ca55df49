import type { Id } from './endpoint'
import { GET, listOf, pageOf, query } from './endpoint'

export interface ScheduleFilter {
  startCountryCode: string
  startCountryName: string
  startAreaCode: string
  startAreaName: string
  endCountryCode: string
  endCountryName: string
  endAreaCode: string
  endAreaName: string
  /** 0 within China, 1 imports, 2 exports. */
  ioFlag1: 0 | 1 | 2
  /** "I" imports, "O" exports. */
  ioFlag: string
  /** "0" within China, "1" foreign trade. */
  tradeType: string
}

/** Two areas, and how many routes lead from one to the other. */
export interface AreaPair {
  startArea?: string
  endArea?: string
  count: number
}

export interface RouteSummary {
  id: string
  businessType: string
  /** Days of the fastest passage. */
  minPrescription: Id
  startNodeName: string
  endNodeName: string
  frequency: string
  nearDate: string
}

export interface Sailing {
  waterInfo: {
    vesselCn: string
    voyage: string
    planSailingTime: string
    arrivedTime: string
    prescription: Id
  }
}

export interface MapRoute {
  startNodeName: string
  /** Longitude and latitude, joined by ",". */
  startCoordinate: string
  startAreaCode: string
  endNodeName: string
  endCoordinate: string
  endAreaCode: string
  /** "O" sea, "T" rail, "R" river. */
  businessType: string
}

export const getRouteAreaCount = GET('/industry/route/areaCount', query<ScheduleFilter>(), listOf<AreaPair>())
export const getRouteRoute = GET('/industry/route/route', query<ScheduleFilter & Pick<AreaPair, 'startArea' | 'endArea'>>(), listOf<RouteSummary>())
export const getScheduleDateByRouteId = GET('/industry/route/scheduleDate/{id}', listOf<Sailing>())
export const getScheduleDateMap = GET('/industry/route/map', query<{ pageNo: number, size: number, tradeType?: string }>(), pageOf<MapRoute>())
