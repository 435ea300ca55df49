import type { OpenEntrust } from '@/orlet/api/tallyConfirm'

/** The three parts that the gateway joins in one text. */
export function readEntrust({ consign, consignInfo }: OpenEntrust) {
  const [vesselVoyage, cargo, wtno] = consignInfo.split('|')
  return { id: consign, vesselVoyage, cargo, wtno }
}
