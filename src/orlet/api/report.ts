import type { AnyRecord } from './answers'
import { anyList } from './answers'
import { answer, GET, query } from './endpoint'

export interface ShipDynamicsQuery {
  /** 0 by work place, 1 by ship, 2 loading, 3 unloading, 4 and 5 the trends. */
  type: number
  /** "YYYYMMDD", both or `shipEnName`. */
  starttime?: string
  endtime?: string
  shipEnName?: string
  terminalType?: 1
}

export interface SeaRailCompletion {
  names: string[]
  lastYear: number[]
  thisYear: number[]
  /** Percent against last year. */
  rates: number[]
  legend: string[]
}

/** Of the month and, with "all" in the name, of the year so far. */
interface Completion {
  amount: number
  lastYearAmount: number
  rate: number
  allAmount: number
  lastYearAllAmount: number
  allRate: number
}

/** Each card of the dashboard has its `type`; the answer is a record for some, a list for others. */
export const getChartInfo = GET('/report/ctnMarket/getChartInfo', query<{ type: number }>(), answer<any>())
export const getShipDynamics = GET('/report/ctnMarket/getShipDynamics', query<ShipDynamicsQuery>(), anyList)
/** The type is 1 for all jobs, 2 for loading, 3 for unloading. */
export const getDailyJobStatus = GET('/report/ctnMarket/getDailyJobStatus', query<{ type: number, terminalType?: 1 }>(), anyList)
export const getCtnExport = GET('/report/ctnMarket/getCtnExport', query(), answer<AnyRecord>())
export const getOceanRailData = GET('/report/oceanRail/getOceanRailData', query(), answer<SeaRailCompletion>())
export const getAllCountByStartAddress = GET('/report/oceanRail/getAllCountByStartAddress', query(), answer<(Completion & { startAddress: string })[]>())
export const getMonthCountByPackingPoint = GET('/report/bulkToContainer/getMonthCountByPackingPoint', query(), answer<(Completion & { packingPoint: string })[]>())
