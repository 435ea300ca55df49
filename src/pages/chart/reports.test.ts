/*
 * Checks the calculations behind the chart reports: narrowing months to a year, lining up two
 * terminals by date, the legend and labels of a comparison, the headings of the time spans, and
 * the breaking of long names. The drawing functions return a function of the chart's size, so the
 * tests call that with 300 by 300 and inspect the plain option.
 */
import { expect, it } from 'vitest'
import { comparison, inLines, monthsOf } from '@/components/chart/options'
import { trend } from './boats/history'
import { spansOf } from './logistics/spans'

it.each([
  [2026, [4, 5]],
  [2027, []],
])('takes the months of %i and their values together', (year, values) => {
  // The year begins in the middle of the list, so taking values from the start would give 3 and 4
  // instead of 4 and 5. For 2027 nothing is left, and the labels must be empty too.
  const { labels, ofYear } = monthsOf(year, ['2025-11', '2026-01', '2026-02'])
  expect(ofYear({ name: '客户', value: [3, 4, 5] }).value).toEqual(values)
  expect(labels).toHaveLength(values.length)
})

it.each([
  [['2026-03-01', '2026-03-02', '2026-03-03']],
  [['12-30', '12-31', '01-01']],
] as [string, string, string][][])('stands the bars of the second terminal at their own dates: %s', ([first, second, third]) => {
  const days = (...rows: [string, number][]) => rows.map(([WorkDate, TEU]) => ({ WorkDate, TEU }))
  // trend needs a full first day even when the rows have short dates: '12-30' becomes
  // '2025-12-30', against which '01-01' counts as the next year.
  const from = first.length < 10 ? `2025-${first}` : first
  const chart = trend([from, '']).charts![0]!.draw([days([first, 10], [second, 11]), days([second, 20], [third, 21])])({ width: 300, height: 300 }) as any
  expect(chart.xAxis.data).toEqual([first, second, third])
  // Each terminal lacks one of the three days, and the undefined has to stay in that place.
  expect(chart.series.map(({ data }: { data: number[] }) => data)).toEqual([[10, 11, undefined], [undefined, 20, 21]])
})

it('draws what has a name beside what has none', () => {
  // The second bar has no name and must stay out of the legend; the null category must come out as
  // an empty label.
  const chart = comparison({ categories: ['洛阳', null], bars: [{ name: '去年', value: [1, 2] }, { value: [3, 4] }], rates: { name: '同比' } })({ width: 300, height: 300 }) as any
  expect(chart.legend.data).toEqual(['去年', '同比'])
  expect(chart.xAxis.data.map(chart.xAxis.axisLabel.formatter)).toEqual(['洛阳', ''])
})

it.each([
  ['2026-01-31', ['2026年01月', '2025年01月', '2026年01月', '2025年01月']],
  ['2026-03-31', ['2026年03月', '2025年03月', '2026年1月-03月', '2025年1月-03月']],
])('heads the figures of %s with their months', (day, heads) => {
  // Noon without a zone is read as local time, so the day and month hold wherever the test runs.
  expect(spansOf(new Date(`${day}T12:00`))).toEqual(heads)
})

it.each([
  ['a unit, five letters to a line', ['内陆场站运营管理中心公司'], 9, 5, '内陆场站运\n营管理中心\n公司'],
  ['a channel that fits', ['江汐港区'], 4, undefined, '江汐港区'],
  ['a channel on a narrow phone', ['江汐港区'], 3.5, undefined, '江汐\n港区'],
  ['a month like the longest of them', ['1月', '12月'], 2, undefined, '1\n月'],
])('writes %s', (_, names, place, letters, text) => {
  // The break depends on all the names, not just the one written: '1月' has two letters and a place
  // of 2, but is broken because '12月' beside it is longer.
  expect(inLines(names, place, letters)(names[0]!)).toBe(text)
})
