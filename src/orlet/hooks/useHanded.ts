import { onShow, usePage } from '../platform/pageStack'
import { redirect } from '../router'

/** The record that the screen before has handed over. An address that was shared has none: the work begins anew at `from`. */
export function useHanded<T extends object>(from: string, nothing: T): T {
  const { record } = usePage()
  if (!record)
    onShow(() => redirect(from))
  return (record as T | undefined) ?? nothing
}
