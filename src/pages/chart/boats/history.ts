/*
 * Builds the reports on past ship work: finished containers by work place, the daily TEU of two
 * terminals, and the loading and unloading of one ship. Each function returns a description with a
 * `load` request and `draw` functions that turn the loaded rows into chart options. They all ask
 * the same service, getShipDynamics, and tell it by `type` which figures they want.
 */
import type { Report } from '@/components/chart/chartCard'
import type { AnyRecord } from '@/orlet/api/answers'
import type { Job } from '@/orlet/api/report'
import type { ApiReply } from '@/orlet/api/request'
import type { Days } from '@/orlet/ui/choose'
import { axisChart, fade } from '@/components/chart/options'
import { getShipDynamics } from '@/orlet/api/report'
import { isOk } from '@/orlet/api/request'
import { formatDate } from '@/orlet/helper/date'

/**
 * The days come with dashes and are sent without them: '2026-03-01' goes out as '20260301'. `more`
 * is spread last and adds further conditions to the request.
 */
export function askHistory(type: number, [first, last]: Days, more: { terminalType?: 1 } = {}) {
  return getShipDynamics({ type, starttime: first.replaceAll('-', ''), endtime: last.replaceAll('-', ''), ...more })
}

export function statistics(days: Days): Report<AnyRecord[]> {
  return {
    title: '作业统计',
    failure: '历史作业统计信息获取失败',
    load: () => askHistory(0, days),
    charts: [{
      height: 364,
      draw: places => axisChart({
        categories: places.map(({ work_place }) => work_place),
        top: 6,
        series: [{
          type: 'bar',
          barMaxWidth: 60,
          label: { show: true, position: 'top', distance: 2 },
          itemStyle: { color: fade('#00BFFF', '#54FF9F'), borderRadius: 10 },
          data: places.map(({ finishedCtn }) => finishedCtn),
        }],
      }),
    }],
  }
}

type TeuByDay = Map<string, number>
/**
 * Should a day occur twice in the rows, the later row wins; the values are not added up.
 */
const byDay = (rows: AnyRecord[]): TeuByDay => new Map(rows.map(({ WorkDate, TEU }) => [WorkDate, TEU]))

/**
 * Both requests run at once, and one failure fails the whole, with the first terminal's reply
 * taking precedence. The order of the two in `data` matters: trend gives names and colours by
 * position.
 */
async function askTerminals(days: Days): Promise<ApiReply<AnyRecord[][]>> {
  const [own, other] = await Promise.all([askHistory(4, days), askHistory(5, days)])
  if (!isOk(own))
    return own
  return isOk(other) ? { code: 0, data: [own.data, other.data] } : other
}

export function trend(days: Days): Report<AnyRecord[][]> {
  return {
    title: '作业趋势',
    failure: '历史作业趋势信息获取失败',
    load: () => askTerminals(days),
    charts: [{
      height: 364,
      draw(terminals) {
        // A terminal may have worked on days when the other one rested.
        const counts = terminals.map(byDay)
        // Without their year, the days of January follow those of December all the same.
        const isNextYear = (date: string) => Number(date < days[0].slice(-date.length))
        // The start is cut to the length of the date. From '2025-12-30' the short '12-31' compares
        // with '12-30' and stays in this year, while '01-01' is smaller and moves behind it. Full
        // dates are compared with the full start and simply sort upwards. The Set keeps a day on
        // which both terminals worked from appearing twice.
        const dates = [...new Set(counts.flatMap(teu => [...teu.keys()]))].sort((a, b) => isNextYear(a) - isNextYear(b) || (a < b ? -1 : 1))
        // Each series has one value for each date, undefined where the terminal has no row.
        // Leaving the gaps out would shift later bars to the wrong day.
        return axisChart({
          categories: dates,
          top: 8,
          slider: 4,
          legend: ['新港', '北港'],
          series: counts.map((teu, at) => ({ type: 'bar', name: ['新港', '北港'][at], color: ['#fac958', '#04baff'][at], data: dates.map(date => teu.get(date)) })),
        })
      },
    }],
  }
}

/** What was loaded into one ship, and unloaded from it. */
export function shipTrend({ vessel, vessel_en }: Job): Report<AnyRecord[]> {
  return {
    title: vessel,
    failure: '历史装卸船趋势获取失败',
    // Without a name the gateway would answer with all ships.
    load: async () => vessel_en ? getShipDynamics({ type: 2, shipEnName: vessel_en }) : { code: 0, data: [] },
    choice: {
      versions: ['装船', '卸船'],
      height: 364,
      // One drawing for loading and one for unloading, in the order of `versions`. The rows are
      // divided by filedesc, so a row with any other code appears in neither.
      draw: jobs => [{ name: '装船', code: 'SO' }, { name: '卸船', code: 'SI' }].map(({ name, code }) => {
        const own = jobs.filter(({ filedesc }) => filedesc === code)
        return {
          name,
          option: axisChart({
            categories: own.map(({ workdate }) => formatDate(workdate, '{m}.{d}') ?? ''),
            unit: '单位：TEU',
            top: 8,
            slider: 6,
            series: [{
              type: 'line',
              smooth: true,
              symbol: 'circle',
              symbolSize: 6,
              showSymbol: false,
              color: '#FF822E',
              areaStyle: { color: fade('rgba(255, 130, 46, 0.16)', 'rgba(255, 130, 46, 0)'), shadowColor: 'rgba(0, 0, 0, 0.1)', shadowBlur: 10 },
              data: own.map(({ ctnnum }) => ctnnum),
            }],
          }),
        }
      }),
    },
  }
}
