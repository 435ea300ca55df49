import { reactive, toRaw, watch } from 'vue'
import { drafts } from '../platform/drafts'
import { toAddress, usePage } from '../platform/pageStack'

export interface Draft {
  /** The form shows an earlier entry: `SDraftNote` says so and offers to start over. */
  restored: boolean
  startOver: () => void
  /** What the form fills in by itself, late, is no entry: it belongs to the beginning, unless that has a value of its own. */
  begin: (late: object) => void
  /** After a save. */
  forget: () => void
}

/** Without the proxies, which cost a long form a part of its opening. */
const copy = <T>(value: T): T => JSON.parse(JSON.stringify(toRaw(value)))

/**
 * Keeps what is entered in a long form until it is saved, also when its screen is left or the application
 * loads anew. `read` gives the form's values, or nothing until a stored record has come.
 * Only what differs from the beginning is kept: the rest may have changed at the gateway meanwhile.
 * A form that is no screen of its own needs a `name`; a `lasting` entry outlives the application.
 */
export function useDraft<Values extends object>(read: () => Values | null | undefined, { name = toAddress(usePage()), lasting = false } = {}): Draft {
  let initial: Record<string, unknown> | undefined
  let saved = false

  const draft: Draft = reactive({
    restored: false,
    startOver() {
      const values = read() as Record<string, unknown>
      Object.keys(values).filter(key => !(key in initial!)).forEach(key => delete values[key])
      Object.assign(values, copy(initial))
      draft.restored = false
    },
    begin(late) {
      // Without a stored record yet, the form will begin with it anyway.
      for (const [key, value] of Object.entries(initial ? late : {}))
        initial![key] ||= value
    },
    forget() {
      saved = true
      drafts.forget(name)
    },
  })

  watch(read, (values) => {
    initial = values ? copy(values) as Record<string, unknown> : undefined
    const entry = drafts.read(name)
    if (values && entry) {
      Object.assign(values, entry)
      draft.restored = true
    }
  }, { immediate: true, flush: 'sync' })

  watch(read, (values) => {
    if (!values || saved)
      return
    // JSON knows no "undefined", which is what a choice becomes that was taken back.
    const changes = Object.entries(toRaw(values)).filter(([key, value]) => JSON.stringify(value) !== JSON.stringify(initial![key])).map(([key, value]) => [key, value ?? null])
    if (changes.length)
      drafts.keep(name, Object.fromEntries(changes), lasting)
    else
      drafts.forget(name)
  }, { deep: true })

  return draft
}
