type DateValue = Date | number | string | null | undefined

/** Dates as the gateway sends them. */
export function toDate(value: Date | number | string) {
  if (value instanceof Date)
    return value
  if (typeof value === 'string' && !/^\d+$/.test(value)) {
    // Written like this, phones read a date as local time.
    return new Date(value.replace(/-/g, '/').replace('T', ' ').replace(/\.\d{3}/g, ''))
  }
  const time = Number(value)
  return new Date(/^\d{10}$/.test(String(time)) ? time * 1000 : time)
}

const twoDigits = (part: number) => String(part).padStart(2, '0')

const fields: Record<string, (date: Date) => string> = {
  y: date => String(date.getFullYear()),
  m: date => twoDigits(date.getMonth() + 1),
  d: date => twoDigits(date.getDate()),
  h: date => twoDigits(date.getHours()),
  i: date => twoDigits(date.getMinutes()),
  s: date => twoDigits(date.getSeconds()),
  a: date => '日一二三四五六'.charAt(date.getDay()),
}

/**
 * Fills a pattern: {y} year, {m} month, {d} day, {h} hour, {i} minute, {s} second, {a} weekday.
 * Takes what the gateway sends: date texts, seconds (ten digits) and milliseconds.
 * Null when there is no date.
 */
export function formatDate(value: DateValue, pattern = '{y}-{m}-{d} {h}:{i}:{s}') {
  const date = value ? toDate(value) : undefined
  if (!date || Number.isNaN(date.getTime()))
    return null
  return pattern.replace(/\{([ymdhisa])+\}/g, (_, field: string) => fields[field]!(date))
}

/** Days from a picker as list filters want them: from the first moment of the first to the last one of the last. */
export function dayRange(days?: [from: string, to: string]) {
  return days && { startTime: `${days[0]} 00:00:00`, endTime: `${days[1]} 23:59:59` }
}
