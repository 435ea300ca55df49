import type { ApiReply } from '../api/request'
import { reactive, watch } from 'vue'
import { failureText, isOk } from '../api/request'
import { toast } from '../platform/dialogs'

export interface LoadedRecord<T> {
  /** Nothing until it is here, null when the gateway has none. */
  value?: T | null
  /** Why it could not be loaded: `SRecord` shows it. */
  failure?: string
  /** What is shown stays until the answer is here. */
  load: () => Promise<void>
  /** Asks for something else: what is shown goes at once. */
  anew: () => Promise<void>
}

/** The one record that a screen or a card shows. Only an answer makes it loaded; the latest `load` wins. */
export function useRecord<T>(call: () => Promise<ApiReply<T | null>>, fallback?: string): LoadedRecord<T> {
  let latest = 0
  const record: LoadedRecord<T> = reactive({
    value: undefined,
    failure: undefined,
    async load() {
      const own = ++latest
      record.failure = undefined
      const stays = Boolean(record.value)
      // What is no endpoint may reject, as a download does.
      const reply = await call().catch(error => void console.error(error))
      if (own !== latest)
        return
      if (isOk(reply)) {
        record.value = reply.data ?? null
        return
      }
      record.failure = failureText(reply, fallback)
      // Behind a value that stays, a failure shows nowhere.
      if (stays && reply?.cause !== 'expired')
        void toast(record.failure, { waits: true })
    },
    anew() {
      record.value = undefined
      return record.load()
    },
  }) as LoadedRecord<T>
  return record
}

/**
 * What belongs to another record: asked for each time that one has arrived, and at once when it is there already.
 * Nothing is asked where `call` returns nothing.
 */
export function useRecordOf<Owner, T>(owner: LoadedRecord<Owner>, call: (value: Owner) => Promise<ApiReply<T | null>> | undefined) {
  const record = useRecord<T>(() => call(owner.value!) ?? Promise.resolve({ code: 0, data: null }))
  watch(() => owner.value, value => value && record.load(), { immediate: true })
  return record
}
