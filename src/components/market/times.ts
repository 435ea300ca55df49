import dayjs from 'dayjs'

/** When a cargo source is loaded, and until when it takes quotes. */
export interface SourceTimes {
  loadingTimeStart: string
  loadingTimeEnd: string
  deadline: string
}

const format = 'YYYY-MM-DD HH:mm:ss'
/** Two hours on, cut to the whole hour. */
export const earliestAfter = (moment?: string) => dayjs(moment).add(2, 'hour').startOf('hour').format(format)
const dayOf = (moment: string) => moment.slice(0, 10)

/**
 * Moves times that can't stand together after one of them was chosen, and tells why.
 * Moments are texts of one form, so they compare as they are.
 */
export function settleTimes(times: SourceTimes, changed: keyof SourceTimes): SourceTimes & { note?: string } {
  const earliest = earliestAfter()
  if (changed === 'deadline')
    return times.deadline < earliest ? { ...times, deadline: earliest, note: '截止时间必须大于当前时间一小时' } : times

  let { loadingTimeStart: start, loadingTimeEnd: end } = times
  let note: string | undefined
  const onLastDay = dayOf(end) + start.slice(10)
  // An end that leaves no room for it on its day moves below instead: the chosen day stands.
  const isTooLate = changed === 'loadingTimeEnd' || (onLastDay >= earliest && end >= earliestAfter(onLastDay))
  if (start && end && dayOf(start) > dayOf(end) && isTooLate) {
    note = '装货开始时间不能晚于装货结束日期'
    if (changed === 'loadingTimeStart')
      start = onLastDay
    else
      end = dayOf(start) + end.slice(10)
  }
  if (changed === 'loadingTimeStart' && start < earliest) {
    note = '开始时间必须大于当前时间一小时'
    start = earliest
  }
  if (start && end && end < earliestAfter(start)) {
    note = '结束时间必须大于开始时间一小时'
    end = earliestAfter(start)
  }
  return { ...times, loadingTimeStart: start, loadingTimeEnd: end, note }
}
