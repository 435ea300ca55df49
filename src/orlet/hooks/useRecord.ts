import type { ApiReply } from '../api/request'
import { reactive } from 'vue'
import { failureText, isOk } from '../api/request'

export interface LoadedRecord<T> {
  /** Nothing until it is here, null when the gateway has none. */
  value?: T | null
  /** Why it could not be loaded. */
  failure?: string
  load: () => Promise<void>
}

/** The one record that a screen shows. Only an answer makes it loaded; the latest `load` wins. */
export function useRecord<T>(call: () => Promise<ApiReply<T | null>>, fallback?: string): LoadedRecord<T> {
  let latest = 0
  const record: LoadedRecord<T> = reactive({
    value: undefined,
    failure: undefined,
    async load() {
      const own = ++latest
      record.failure = undefined
      const reply = await call().catch((refusal: ApiReply<null>) => refusal)
      if (own !== latest)
        return
      if (isOk(reply))
        record.value = reply.data ?? null
      else
        record.failure = failureText(reply, fallback)
    },
  }) as LoadedRecord<T>
  return record
}
