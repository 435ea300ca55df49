/*
 * Provides three completion cards for logistics. The first describes a comparison chart for
 * chartCard, while the other two render CompletionCard and differ in title, place field and
 * request.
 */
import { h } from 'vue'
import { chartCard } from '@/components/chart/chartCard'
import { comparison } from '@/components/chart/options'
import { getAllCountByStartAddress, getMonthCountByPackingPoint, getOceanRailData } from '@/orlet/api/report'
import CompletionCard from './CompletionCard.vue'

export const sea = chartCard(() => getOceanRailData(), () => ({
  title: '各通道当月完成情况展示',
  failure: '各通道当月完成情况数据获取失败',
  charts: [{
    height: 364,
    // The legend is read by position: last year, this year, change. If it is missing, the three
    // names are empty strings and the figures are still drawn.
    draw: ({ names, lastYear, thisYear, rates, legend: [before = '', now = '', change = ''] = [] }) => comparison({
      categories: names,
      unit: 'TEU',
      slider: 4,
      percentAxis: { max: 100 },
      bars: [{ name: before, value: lastYear }, { name: now, value: thisYear }],
      rates: { name: change, value: rates },
    }),
  }],
}))

/**
 * The request is passed on uncalled, so CompletionCard decides when to load and with what.
 */
export function domestic() {
  return h(CompletionCard, {
    title: '国内班列分通道完成情况',
    place: { key: 'startAddress', label: '通道' },
    load: getAllCountByStartAddress,
  })
}

export function change() {
  return h(CompletionCard, {
    title: '散改集分主体单位完成情况',
    place: { key: 'packingPoint', label: '场站' },
    load: getMonthCountByPackingPoint,
  })
}
