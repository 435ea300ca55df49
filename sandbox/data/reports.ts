/*
 * Invents the port's statistics and ship lists without a random source, so the same name or
 * position gives the same figures on the same day. Monthly series start from a typical amount,
 * shaped by season, growth and a factor drawn from the name; totals, year sums and comparisons are
 * built on those series. Ship lists all draw on one array of vessels, whose positions serve as
 * seeds for times, berths and amounts. The month range is fixed at load, and every series has one
 * value for each of those months.
 */
import { cities } from '../../src/pages/chart/grid/cityMap'
import { dayFromNow } from '../core'

/** The port's figures for last year and this one, up to today: busy autumns, quiet winters, a little growth. */

const today = new Date()
/**
 * Read once at load: a process that runs past the end of a month keeps the old range until it is
 * restarted.
 */
const year = today.getFullYear()
/**
 * Twelve months of last year plus those begun this year. getMonth counts from 0, so March gives 13
 * + 2 = 15.
 */
const monthCount = 13 + today.getMonth()
export const months = Array.from({ length: monthCount }, (_, at) => `${year - 1 + Math.floor(at / 12)}-${String(at % 12 + 1).padStart(2, '0')}`)
/**
 * Index 0 is January. Looking up `month % 12` works only because `months` begins with a January.
 */
const seasons = [0.82, 0.7, 0.96, 1.02, 1.04, 1, 0.97, 1.01, 1.1, 1.12, 1.08, 0.98]

/** Between 0.9 and 1.1, the same for the same place. */
const chance = (seed: number) => 0.9 + Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 0.2

/** How much of this month is over. */
const passed = today.getDate() / 31

function countIn(month: number, typical: number, seed: number) {
  // In March of this year, index 14, a typical 1000 becomes 1000 * 0.96 * 1.084, about 1041,
  // before the chance factor. The last month is also cut to the part that has passed, as it is not
  // over yet.
  return typical * seasons[month % 12]! * (1 + month * 0.006) * chance(seed * 31 + month) * (month === monthCount - 1 ? passed : 1)
}

/** One value for each month. */
export function series(name: string, typical: number, decimals = 0) {
  // Adds up the character codes, so a name keeps its figures in every chart. Names made of the
  // same letters in another order share a seed.
  const seed = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)
  // toFixed returns text, hence the conversion back to a number.
  return { name, value: months.map((_, month) => Number(countIn(month, typical, seed).toFixed(decimals))) }
}

const sum = (values: number[]) => values.reduce((all, value) => all + value, 0)
const round = (value: number) => Number(value.toFixed(1))
export function totalOf(all: { value: number[] }[], name = '合计') {
  // Adds the series month by month. Each one needs a value for every month, or the total turns
  // into NaN; an empty list gives zeros.
  return { name, value: months.map((_, month) => round(sum(all.map(({ value }) => value[month]!)))) }
}
/** Of this year so far. */
export const yearOf = (values: number[]) => round(sum(values.slice(12)))
/**
 * A base of zero gives 0 rather than Infinity or NaN. 120 against 100 gives 20.
 */
const percent = (now: number, before: number) => before ? round((now / before - 1) * 100) : 0

/** A place's figures of this month and of the year so far, each beside those of a year earlier. */
function completion(name: string, typical: number) {
  const { value } = series(name, typical)
  // The same month last year is complete, so it is cut to the share of the month that has passed;
  // otherwise the running month would nearly always look like a fall. `at(-13)` exists even in
  // January, when there are exactly 13 values.
  const [now, before] = [value.at(-1)!, Math.round(value.at(-13)! * passed)]
  // Last year's side takes its full months before the current one and adds the shortened month. In
  // March that is slice(0, 2) plus `before`; in January the slice is empty. `year` here is an
  // amount and hides the calendar year above.
  const [year, yearBefore] = [yearOf(value), sum(value.slice(0, monthCount - 13)) + before]
  return { name, amount: now, lastYearAmount: before, rate: percent(now, before), allAmount: year, lastYearAllAmount: yearBefore, allRate: percent(year, yearBefore) }
}
export const completions = (places: Record<string, number>) => Object.entries(places).map(([name, typical]) => completion(name, typical))

/**
 * Typical amounts for one month, from which `completion` derives a whole series. A changed name
 * changes the seed and so all its figures.
 */
export const channels = { 西安: 2600, 郑州: 2150, 洛阳: 1480, 兰州: 920, 银川: 760, 徐州: 1320, 新乡: 540, 成都: 880 }
export const borderChannels = { 草原口岸: 46, 雪岭口岸: 31, 石城口岸: 18, 东林口岸: 12 }
export const riverChannels = { 江汐港区: 3900, 南浦港区: 2700, 芦洲港区: 1850, 青渡港区: 1240, 临江港区: 960, 石矶港区: 610 }
export const units = { 北港散货码头分公司: 1900, 矿石码头: 2600, 粮油码头: 840, 内陆场站运营管理中心: 1150, 潮平散货码头: 720 }

/** Two series for the month and two for the year, as the charts of channels want them. */
export function comparisonOf(places: Record<string, number>) {
  const rows = completions(places)
  const month = Number(months.at(-1)!.slice(5))
  // Last year's bar comes first. The values follow the key order of `places`, as `names` does, so
  // each value lines up with its label.
  const bars = (span: string, before: 'lastYearAmount' | 'lastYearAllAmount', now: 'amount' | 'allAmount') => [
    { name: `${year - 1}年${span}`, value: rows.map(row => row[before]) },
    { name: `${year}年${span}`, value: rows.map(row => row[now]) },
  ]
  // The year span reads '1-3月' in March but plain '1月' in January, where a range would make no
  // sense.
  return {
    names: Object.keys(places),
    month: bars(`${month}月`, 'lastYearAmount', 'amount'),
    year: bars(month > 1 ? `1-${month}月` : '1月', 'lastYearAllAmount', 'allAmount'),
    rates: rows.map(({ rate }) => rate),
    yearRates: rows.map(({ allRate }) => allRate),
  }
}

/**
 * Spreads the typical amounts between 90 and 449: city 3 gets 90 + 411 % 360 = 141.
 */
export const cityCounts = cities.map(({ name }, at) => ({ label: name, value: yearOf(series(name, 90 + (at * 137) % 360).value) }))

/**
 * The position is the seed for everything about a ship, so add names at the end; inserting one
 * shifts the times and amounts of all that follow.
 */
const vessels = ['望澜联航1', '望澜联航2', '云帆明珠', '雁归号', '汐光轮', '望澜之星', '青屿快航', '芦洲6', '江汐18', '松岬之风', '北灯塔', '琥珀湾', '南浦26', '石矶9', '晨风6', '潮平之春', '望澜联航3', '云帆晨星', '雁归2', '汐光8', '青屿2', '芦洲16', '江汐28', '松岬6', '南浦36', '石矶19', '晨风16', '潮平之秋', '鹤洲12', '青渡5']
export const portShips = vessels.map((name, at) => ({ name, english: `WANG LAN ${at + 1}`, at }))

/**
 * Seed 5 gives hour 25 % 24 = 1 and, being odd, '01:30'.
 */
const minutes = (at: number) => `${String(at * 5 % 24).padStart(2, '0')}:${at % 2 ? '30' : '10'}`
const at = (day: number, seed: number) => dayFromNow(day, minutes(seed))

/**
 * Stage numbers with their count of ships. Both the counters and the lists read this, so they
 * agree.
 */
const listed = { 14: 6, 15: 9, 16: 7, 17: 12 }
export type Stage = keyof typeof listed
export const stageCounts = { 锚地待靠泊: listed[14], 计划靠离泊: listed[15], 已靠泊作业: listed[16], 已离港船舶: listed[17] }

export function stageShips(stage: Stage) {
  // Each stage starts one ship later than the one before, so the lists overlap: 14 takes ships 0
  // to 5, 17 takes 3 to 14. `at` is renamed to `seed` because the function `at` is needed inside.
  return portShips.slice(stage - 14, stage - 14 + listed[stage]).map(({ name, at: seed }) => ({
    GROUPID: seed,
    中文船名: name,
    船名: name,
    内外贸: seed % 3 ? '内贸' : '外贸',
    抵锚时间: at(-1, seed),
    预计靠泊码头: seed % 2 ? '北港集装箱码头' : '望澜码头',
    船代: seed % 4 ? '澜汐船务代理' : '',
    饮水: seed % 2 ? '需要' : '',
    泊位: String(24 + seed % 9),
    预计靠泊: at(0, seed),
    靠泊日期: seed % 3 ? at(0, seed + 1) : '',
    实际抵港: at(-1, seed + 2),
    卸船开始: seed % 3 ? at(0, seed + 3) : '',
    靠泊时间: at(0, seed),
    离港时间: at(0, seed + 2),
  }))
}

/** The gateway wraps these keys in quotation marks, and begins with a record that is no ship. */
function quotedShips(berths: number[]) {
  // Berths are paired with ships by position, so there may be no more berths than vessels.
  return [{}, ...berths.map((berth, seed) => {
    const { name } = portShips[seed]!
    const row = {
      泊位: String(berth),
      船名: name,
      船舶编码: `WL${1001 + seed}`,
      MMSI: String(413000101 + seed),
      类型: seed % 4 ? '集装箱船' : '驳船',
      船代: seed % 3 ? '澜汐船务代理' : '',
      预计进港: at(-1, seed),
      靠泊时间: at(0, seed),
      靠泊日期: at(0, seed),
      预计靠泊: at(0, seed),
      预计离港: at(1, seed),
      实际抵港: at(-1, seed + 1),
      实际离港: '',
      装船开始: seed % 2 ? at(0, seed + 2) : '',
      装船结束: '',
      卸船开始: seed % 3 ? at(0, seed + 1) : '',
      卸船结束: '',
    }
    // `GROUPID` is added outside the mapping and stays without quotation marks.
    return { GROUPID: seed, ...Object.fromEntries(Object.entries(row).map(([key, value]) => [`'${key}'`, value])) }
  })]
}
export const berthedShips = quotedShips([24, 25, 27, 28, 30, 31, 33])
/**
 * A repeated number means that several ships are planned for that berth.
 */
export const plannedShips = quotedShips([24, 25, 25, 27, 28, 28, 28, 30, 31, 31, 33, 34])

/** Ships at work on some day; each is there every fourth day. */
export function jobsOn(days: number[], type: number) {
  // Day 0 takes ships 0, 4, 8 and so on, day 1 takes 3, 7, 11. Type 1 keeps them all, 2 only even
  // positions, 3 only odd ones; other types match none.
  return days.flatMap(day => portShips.filter(({ at }) => (at + day) % 4 === 0 && (type === 1 || at % 2 === type - 2)).map(({ name, english, at: seed }) => {
    const full = Math.round(240 * chance(seed * 3 + day) + seed * 11)
    const empty = Math.round(90 * chance(seed + day))
    // `day` counts backwards, so a ship of day 0 has not left yet and its `ATD` stays empty.
    return {
      vessel: name,
      vessel_en: english,
      kgTime: at(-day, seed),
      work_place: seed % 3 ? '新港' : '北港',
      finishedCtn: full + empty,
      finishedEctn: empty,
      finishedFctn: full,
      voyage: `${year % 100}${String(seed + 11).padStart(2, '0')}${seed % 2 ? 'E' : 'W'}`,
      trade_cname: seed % 3 ? '澜汐—江汐—南浦内贸线' : '澜汐—青屿近洋线',
      ATD: day ? at(1 - day, seed) : '',
    }
  }))
}
