import { ref } from 'vue'
import { storage } from '@/orlet/platform/storage'

type Times = Record<string, number>

const isRecent = (time = 0) => Date.now() - time < 10 * 60_000

/**
 * Whether the provider has ended a payment of this order. The gateway may hear of it later, and the
 * user must not pay again meanwhile.
 */
export function useEndedPayment(id: string) {
  const times = ref(storage.get<Times>('endedPayments') ?? {})

  function keepEnded() {
    const recent = Object.entries(storage.get<Times>('endedPayments') ?? {}).filter(([, time]) => isRecent(time))
    times.value = { ...Object.fromEntries(recent), [id]: Date.now() }
    storage.set('endedPayments', times.value)
  }
  return { isUnsettled: () => isRecent(times.value[id]), keepEnded }
}
