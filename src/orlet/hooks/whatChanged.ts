import type { Id, Page, Paged } from '../api/endpoint'
import type { ApiReply } from '../api/request'
import type { LoadedRecord } from './useRecord'
import { allPages, reading } from '../api/answers'
import { failureText, isOk } from '../api/request'
import { hideLoading, showLoading } from '../platform/dialogs'

interface Look<T> {
  /** What the decision rests on. */
  terms: (value: T) => unknown
  text?: string
}
const changed = '内容已变更，请核对后重新提交'

/**
 * What was shown is what is sent. For the `check` of an action: looks once more at what the user decides upon, since
 * somebody else may have changed it. Nothing comes back when it is as it was; else the present is shown, what was
 * typed stays, and the user hears why nothing was sent.
 */
export async function whatChanged<T>({ shown, look, show, terms, text = changed }: Look<T> & {
  shown: T
  look: () => Promise<ApiReply<T | null>>
  /** Puts the present in its place; null when it is gone, or no longer the user's to see. */
  show: (present: T | null, differs: boolean) => unknown
}): Promise<string | undefined> {
  const before = JSON.stringify(terms(shown))
  void showLoading()
  const reply = await look()
  await hideLoading()
  if (!isOk(reply)) {
    if (!reply.cause)
      await show(null, true)
    return failureText(reply)
  }
  const differs = !reply.data || JSON.stringify(terms(reply.data)) !== before
  await show(reply.data, differs)
  return differs ? text : undefined
}

/** The same for what a `useRecord` shows. */
export async function recordChanged<T>(record: LoadedRecord<T>, { terms, text = changed }: Look<T>) {
  const before = JSON.stringify(terms(record.value!))
  void showLoading()
  await record.load()
  await hideLoading()
  if (record.failure)
    return record.failure
  return record.value && JSON.stringify(terms(record.value)) === before ? undefined : text
}

/** The same for the rows of a `useSelection`: those that have left their `list` are no longer chosen. */
export function choiceChanged<Row extends { id: Id }>(chosen: { rows: Row[] }, { list, reload, terms = () => undefined, text = '所选记录已变更，请核对后重新提交' }: Partial<Look<Row>> & {
  /** Shows the list as it is now, where it is shown. */
  reload?: () => unknown
  list: (query: Paged) => Promise<ApiReply<Page<Row>>>
}) {
  const holdsAll = (found: Row[]) => chosen.rows.every(({ id }) => found.some(one => one.id === id))
  return whatChanged({
    shown: chosen.rows,
    look: reading(() => allPages(list, holdsAll), present => chosen.rows.flatMap(({ id }) => present.find(one => one.id === id) ?? [])),
    show(rows, differs) {
      chosen.rows = rows ?? chosen.rows
      if (differs)
        void reload?.()
    },
    terms: rows => rows.map(row => [row.id, terms(row)]),
    text,
  })
}
