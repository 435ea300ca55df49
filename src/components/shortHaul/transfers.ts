import type { TransferWaybill } from '@/orlet/api/shortHaul'

/** The box that came on the same truck. */
export function pairOf(transfers: TransferWaybill[], { waybillNo, ctnNo }: TransferWaybill) {
  return transfers.find(one => waybillNo && one.waybillNo === waybillNo && one.ctnNo !== ctnNo)
}

/** When the first of these transfers was seen at a gate. */
export function arrivalOf(transfers: TransferWaybill[], numbers: (string | undefined)[]) {
  return transfers
    .filter(({ waybillNo }, at) => waybillNo && numbers.includes(waybillNo) && transfers.findIndex(one => one.waybillNo === waybillNo) === at)
    .flatMap(({ gateInTime, gateOutTime }) => [gateInTime, gateOutTime])
    .filter(Boolean)
    .sort()[0]
}
