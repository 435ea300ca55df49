import type { DictItem } from '../store/dict'

/** One line of a detail screen. Lines without a value show "--", those whose `shown` is given and empty do not show. */
export interface DetailRow {
  label: string
  value?: unknown
  /** Stands behind a value that is there. */
  unit?: string
  /** What the value means: "info", "good", "wait", "bad" or "extra". */
  tone?: string
  /** A warning beside the value. */
  mark?: string
  shown?: unknown
  /** The code list that names `value`. */
  options?: DictItem[]
  /** `value` is one stored path or a list of them, joined by "," or not. */
  image?: boolean
  /** The value can be copied with a tap. A text is what is said then. */
  copy?: boolean | string
  /** Telephone number to call with a tap. */
  call?: boolean
  /** Lets the user correct the value. */
  edit?: () => unknown
  /** Shows on a map where the place lies. */
  locate?: () => unknown
}
