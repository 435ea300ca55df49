import type { Transport } from './transport'
import type { Waybill } from '@/orlet/api/waybill'
import { openPopup } from '@/orlet/ui/choose'
import { forgetRejected } from './proofPhotos'
import { isRejected } from './transport'

/** Fetched ahead of need: the next step may be in a dead spot. */
export const prepareTransport = () => import('./TransportPopup.vue')

/** Opens the start or the end of a transport; true once the gateway has confirmed it, false when it has refused. */
export function runTransport(waybill: Waybill, transport: Transport): Promise<boolean | undefined> {
  if (isRejected(waybill))
    forgetRejected(waybill)
  return openPopup(prepareTransport, { waybill, transport })
}
