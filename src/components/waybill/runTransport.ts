import type { Transport } from './transport'
import type { Waybill } from '@/orlet/api/waybill'
import { openPopup } from '@/orlet/ui/choose'

/** Opens the start or the end of a transport; true once the gateway has confirmed it. */
export function runTransport(waybill: Waybill, transport: Transport): Promise<true | undefined> {
  return openPopup(() => import('./TransportPopup.vue'), { waybill, transport })
}
