import type { AnyRecord } from './answers'
import type { ApiReply } from './request'
import { anyList } from './answers'
import { answer, GET, listOf, query } from './endpoint'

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
  legend?: string[]
}

/** Of the month and, with "all" in the name, of the year so far. */
export interface Completion {
  amount: number
  lastYearAmount: number
  rate: number
  allAmount: number
  lastYearAllAmount: number
  allRate: number
}

interface YearTotal { thisYear: number | string }
export interface Share { name?: string, value?: number }
/** One value for each month, channel or unit of its report. */
export interface Series { name?: string, value?: number[] }
export interface MonthReport { month: string[], MonthsData: Series[] }
export interface ChannelReport {
  channels: string[]
  /** Of the month: two series, and percent against last year. */
  channelData: Series[]
  yoyData: number[]
  /** The same of the year. */
  channelData2: Series[]
  yoyData2: number[]
}

/** What the cards of the dashboards show, by the `type` that asks for it; from 14 on it is a list of ships. */
interface ChartInfo {
  0: { data: { label: string, value: number }[] }
  1: { main: { month: string[], 业务档案: number[], 客户个数: number[] }, cust: MonthReport, custCount: YearTotal, busiCount: YearTotal }
  2: { area?: Share[], office?: Share[], total: YearTotal }
  3: MonthReport & { total: YearTotal }
  4: MonthReport & { total: YearTotal }
  5: { data: (Share & { children?: Share[] })[], total: YearTotal }
  6: { total: YearTotal }
  7: Record<'8%' | '8+%', MonthReport>
  8: MonthReport & { TotalData: Series }
  9: ChannelReport
  10: ChannelReport
  11: ChannelReport
  12: { units: string[], unitsData: Series[], yoyData: number[], unitsData2: Series[], yoyData2: number[] }
  13: MonthReport & { TotalData: Series, total: YearTotal }
}

const chartInfo = GET('/report/ctnMarket/getChartInfo', query('type'))
export function getChartInfo<Type extends number>(type: Type) {
  return chartInfo(type) as Promise<ApiReply<Type extends keyof ChartInfo ? ChartInfo[Type] : AnyRecord[]>>
}
/** A ship at work. */
export interface Job {
  vessel: string
  vessel_en?: string
  kgTime: string
  work_place: string
  finishedCtn: number
  finishedEctn: number
  finishedFctn: number
  voyage: string
  trade_cname: string
  ATD: string
}
export interface JobTotal { name: string, value: number | string }

export const getShipDynamics = GET('/report/ctnMarket/getShipDynamics', query<ShipDynamicsQuery>(), anyList)
/** The type is 1 for all jobs, 2 for loading, 3 for unloading. */
export const getDailyJobStatus = GET('/report/ctnMarket/getDailyJobStatus', query<{ type: number, terminalType?: 1 }>(), anyList)
export const getCtnExport = GET('/report/ctnMarket/getCtnExport', query(), answer<AnyRecord>())
export const getOceanRailData = GET('/report/oceanRail/getOceanRailData', query(), answer<SeaRailCompletion>())
export const getAllCountByStartAddress = GET('/report/oceanRail/getAllCountByStartAddress', query(), listOf<Completion & { startAddress: string }>())
export const getMonthCountByPackingPoint = GET('/report/bulkToContainer/getMonthCountByPackingPoint', query(), listOf<Completion & { packingPoint: string }>())
