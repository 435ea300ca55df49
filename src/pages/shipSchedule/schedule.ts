/*
 * Holds the starting filters for the three kinds of trade and turns a filter into what the gateway
 * is asked. A kind is known by its position: ioFlag1 picks the entry in the list of trades and is
 * also the value of the menu option. The form keeps the world under a code of its own until
 * toQuery empties it.
 */
import type { ScheduleFilter } from '@/orlet/api/route'
import { settings } from '@/orlet/config/settings'

const { homePort } = settings
const china = { code: 'CN', name: '中国' }
const world = { code: '全球', name: '全球' }
const home = { code: homePort.cityCode, name: homePort.cityName }
const anywhere = { code: '', name: '' }

function between([startCountry, startArea]: [typeof china, typeof home], [endCountry, endArea]: [typeof china, typeof home]) {
  return {
    startCountryCode: startCountry.code,
    startCountryName: startCountry.name,
    startAreaCode: startArea.code,
    startAreaName: startArea.name,
    endCountryCode: endCountry.code,
    endCountryName: endCountry.name,
    endAreaCode: endArea.code,
    endAreaName: endArea.name,
  }
}

/** What each kind of trade begins with. */
const trades = [
  { ...between([china, anywhere], [china, anywhere]), tradeType: '0', ioFlag: '' },
  { ...between([world, anywhere], [china, home]), tradeType: '1', ioFlag: 'I' },
  { ...between([china, home], [world, anywhere]), tradeType: '1', ioFlag: 'O' },
]
/**
 * The labels have to stand in the order of the trades above, since the index becomes the value: 2
 * is 外贸出口 in both.
 */
export const tradeOptions = ['内贸', '外贸进口', '外贸出口'].map((label, value) => ({ label, value: value as ScheduleFilter['ioFlag1'] }))
/**
 * Spreads the entry into a new object, so a change to one filter leaves the starting values as
 * they are.
 */
export const filterOf = (ioFlag1: ScheduleFilter['ioFlag1'] = 2): ScheduleFilter => ({ ...trades[ioFlag1]!, ioFlag1 })

/** The gateway knows the whole world as no country. */
export function toQuery(filter: ScheduleFilter): ScheduleFilter {
  const countryOf = (code: string) => code === world.code ? '' : code
  return { ...filter, startCountryCode: countryOf(filter.startCountryCode), endCountryCode: countryOf(filter.endCountryCode) }
}

/**
 * A name that is missing, empty or just "中国" ends as "--".
 */
export const areaName = (name = '') => name.replace('中国', '').replace(/^-/, '') || '--'

/** White words on these stay readable in the sun. */
export const modes: Record<string, { name: string, color: string } | undefined> = {
  O: { name: '海运', color: '#2a5cf2' },
  R: { name: '河运', color: '#2b7d39' },
  T: { name: '铁路', color: '#d51b21' },
}
