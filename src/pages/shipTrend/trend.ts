import type { TrendEvent } from '@/orlet/api/ship-trend'

/** The events of a ship's voyage, with what was asked for. */
export interface ShipTrend {
  vessel: string
  voyage: string
  trends: TrendEvent[]
}

export const latestFirst = (trends: TrendEvent[]) => trends.map(({ eventTime, status }) => ({ time: eventTime, text: status })).toReversed()
