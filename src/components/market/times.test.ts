/*
 * Checks how chosen times are moved to fit the clock and each other, and which past times the
 * form's rules let through. The clock is faked wherever times are settled, since the earliest
 * moment counts from now.
 */
import { expect, it, vi } from 'vitest'
import { failedCheck } from '@/orlet/config/formRules'
import { timeRows } from './sourceRows'
import { settleTimes } from './times'

const start = 'loadingTimeStart'
const end = 'loadingTimeEnd'

// Each row gives the clock, the time that changed, start and end before, start and end after, and
// the note. Days are short for March 2027. A start on 08 12:00 moves back to the end's day, 06,
// since 12:00 to 18:00 fits there. A start on 06 20:00 stands against an end on 05 08:00, which
// leaves no room that day, so the end moves to 06 22:00.
it.each([
  ['10:20', start, '05 11:30', '', '05 12:00', '', '开始时间必须大于当前时间一小时'],
  ['10:20', start, '05 12:00', '', '05 12:00', '', undefined],
  ['22:40', start, '05 23:30', '', '06 00:00', '', '开始时间必须大于当前时间一小时'],
  ['10:20', end, '05 12:30', '05 13:30', '05 12:30', '05 14:00', '结束时间必须大于开始时间一小时'],
  ['10:20', end, '07 12:00', '06 18:00', '07 12:00', '07 18:00', '装货开始时间不能晚于装货结束日期'],
  ['10:20', start, '08 12:00', '06 18:00', '06 12:00', '06 18:00', '装货开始时间不能晚于装货结束日期'],
  ['10:20', start, '06 20:00', '05 08:00', '06 20:00', '06 22:00', '结束时间必须大于开始时间一小时'],
  ['10:20', start, '06 20:00', '05 18:00', '06 20:00', '06 22:00', '结束时间必须大于开始时间一小时'],
  ['10:20', start, '05 15:00', '05 16:00', '05 15:00', '05 17:00', '结束时间必须大于开始时间一小时'],
] as const)('at %s, moves what can\'t stand after %s was chosen: %s to %s', (now, changed, from, to, newFrom, newTo, note) => {
  // Without a zone the text is read as local time, as dayjs reads the moments.
  vi.useFakeTimers({ now: new Date(`2027-03-05T${now}:00`) })
  // An empty text stays empty and stands for a time not chosen.
  const moment = (text: string) => text && `2027-03-${text}:00`
  const settled = settleTimes({ loadingTimeStart: moment(from), loadingTimeEnd: moment(to), deadline: '' }, changed)
  expect(settled).toEqual({ loadingTimeStart: moment(newFrom), loadingTimeEnd: moment(newTo), deadline: '', note })
  vi.useRealTimers()
})

it('closes a source no earlier than the next whole hours', () => {
  vi.useFakeTimers({ now: new Date('2027-03-05T22:40:00') })
  // 22:40 plus two hours, cut to the hour, is midnight, so 23:00 is too early.
  const times = { loadingTimeStart: '', loadingTimeEnd: '', deadline: '2027-03-05 23:00:00' }
  expect(settleTimes(times, 'deadline')).toEqual({ ...times, deadline: '2027-03-06 00:00:00', note: '截止时间必须大于当前时间一小时' })
  vi.useRealTimers()
})

it('refuses times of yesterday\'s draft, but not the begun loading of a source that is changed', () => {
  const over = '2020-01-01 08:00:00'
  // The argument is what the form opened with; the time checked against the rules is always the
  // one in 2020.
  const problems = (before: string) => {
    const rows = timeRows({ loadingTimeStart: before, loadingTimeEnd: before, deadline: before })
    return rows.map(({ rule }) => failedCheck(rule, over))
  }
  expect(problems('')).toEqual(['装货开始时间已过，请重新选择', '装货结束时间已过，请重新选择', '截止时间已过，请重新选择'])
  expect(problems(over)).toEqual([undefined, undefined, '截止时间已过，请重新选择'])
})
