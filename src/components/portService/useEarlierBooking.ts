import type { ApiReply } from '@/orlet/api/request'
import { computed, ref, watch } from 'vue'
import { useRecord } from '@/orlet/hooks/useRecord'

/**
 * A booking that begins as an earlier one was, where there is an id of one. Until that has come
 * `missing` stands in for the form, and nothing is a draft before `fill` has filled it.
 */
export function useEarlierBooking<T>(id: string | undefined, call: (id: string) => Promise<ApiReply<T | null>>, fill: (earlier: T) => unknown) {
  const begun = ref(!id)
  const earlier = useRecord(() => call(id!))
  if (id)
    void earlier.load()
  // By then the form is there.
  watch(() => earlier.value, async (value) => {
    if (value)
      await fill(value)
    begun.value = Boolean(value)
  }, { flush: 'post' })
  return { begun, missing: computed(() => id && !earlier.value ? earlier : undefined) }
}
