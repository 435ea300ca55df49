import type { ApiReply } from '@/orlet/api/request'
import { computed, ref, watch } from 'vue'
import { failureText, isOk } from '@/orlet/api/request'
import { useRecord } from '@/orlet/hooks/useRecord'
import { toast } from '@/orlet/platform/dialogs'

/** A booking to begin another one with. Without one that the gateway does not show, the form begins empty. */
export async function askEarlier<T>(call: () => Promise<ApiReply<T | null>>): Promise<ApiReply<T | null>> {
  const reply = await call()
  if (isOk(reply) || reply.cause)
    return reply
  void toast(failureText(reply, '原预约无法查看'))
  return { code: 0, data: null }
}

/**
 * A booking that begins as an earlier one was, where there is an id of one. Until that has come
 * `missing` stands in for the form, and nothing is a draft before `fill` has filled it.
 */
export function useEarlierBooking<T>(id: string | undefined, call: (id: string) => Promise<ApiReply<T | null>>, fill: (earlier: T) => unknown) {
  const begun = ref(!id)
  const earlier = useRecord(() => askEarlier(() => call(id!)))
  if (id)
    void earlier.load()
  // By then the form is there.
  watch(() => earlier.value, async (value) => {
    if (value)
      await fill(value)
    begun.value = value !== undefined
  }, { flush: 'post' })
  return { begun, missing: computed(() => id && earlier.value === undefined ? earlier : undefined) }
}
