import type { Payment } from '@/orlet/platform/vendors'
import { ref } from 'vue'
import { topPage, usePage } from '@/orlet/platform/pageStack'
import { storage } from '@/orlet/platform/storage'
import { vendors } from '@/orlet/platform/vendors'

type Times = Record<string, number>

const isRecent = (time = 0) => Date.now() - time < 10 * 60_000

/**
 * Whether the provider has ended a payment of this order. The gateway may hear of it later, and the
 * user must not pay again meanwhile.
 */
export function useEndedPayment(id: string) {
  const page = usePage()
  const times = ref(storage.get<Times>('endedPayments') ?? {})

  function keepEnded() {
    const recent = Object.entries(storage.get<Times>('endedPayments') ?? {}).filter(([, time]) => isRecent(time))
    times.value = { ...Object.fromEntries(recent), [id]: Date.now() }
    storage.set('endedPayments', times.value)
  }
  /** Opens the provider's screens, unless the user has left while the payment was being prepared. */
  async function payBy(...payment: Parameters<Payment['pay']>) {
    return topPage.value === page ? vendors.payment!.pay(...payment).catch(() => 'failed' as const) : 'cancelled'
  }
  return { isUnsettled: () => isRecent(times.value[id]), keepEnded, payBy }
}
