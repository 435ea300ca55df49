import type { ApiReply } from '@/orlet/api/request'
import { computed, ref, watch } from 'vue'
import { failureText, isOk } from '@/orlet/api/request'
import { useRecord } from '@/orlet/hooks/useRecord'
import { toast } from '@/orlet/platform/dialogs'

/**
 * A booking that begins as an earlier one was, where there is an id of one. Until that has come
 * `missing` stands in for the form, and nothing is a draft before `fill` has filled it. One that the gateway
 * does not show leaves the form empty.
 */
export function useEarlierBooking<T>(id: string | undefined, call: (id: string) => Promise<ApiReply<T | null>>, fill: (earlier: T) => unknown) {
  const begun = ref(!id)
  const earlier = useRecord(async () => {
    const reply = await call(id!)
    if (isOk(reply) || reply.cause)
      return reply
    void toast(failureText(reply, '原预约无法查看'))
    return { code: 0, data: null }
  })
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
