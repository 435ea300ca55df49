import { formatDate } from '@/orlet/helper/date'
import { toast } from '@/orlet/platform/dialogs'
import { parseJson } from '@/orlet/platform/json'

/** Small helpers of the assistant's dialogues. */

/** Records by the text of one field, in the order of their first appearance; whole numbers come before all others, in rising order. */
export function groupByKey<T extends object>(records: T[] = [], key?: keyof T | ''): Record<string, T[]> {
  const groups: Record<string, T[]> = Object.create(null)
  for (const record of key ? records : [])
    (groups[String(record[key as keyof T])] ??= []).push(record)
  return groups
}

/** Whether a text holds a JSON object or list: numbers and quoted texts alone don't count. */
export function isJsonString(value: unknown): value is string {
  if (typeof value !== 'string' || !/^\s*(?:\{.*\}|\[.*\])\s*$/s.test(value))
    return false
  try {
    return Boolean(parseJson(value.trim()))
  }
  catch {
    return false
  }
}

export const currentDateTimeText = () => formatDate(new Date())!

export function showTextToast(text: string) {
  void toast(text)
}

/** What a data address holds, without what it says about it. */
export function stripDataUrlPrefix(value: unknown) {
  return typeof value === 'string' && value ? value.slice(value.indexOf('base64,') + 'base64,'.length) : null
}

/** Also 0, false, blanks alone, an empty list and a record without fields. */
export function isEmpty(value: unknown): boolean {
  if (typeof value === 'string')
    return !value.trim()
  return !value || (typeof value === 'object' && !(Array.isArray(value) ? value : Object.keys(value)).length)
}
