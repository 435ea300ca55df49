import type { StepName } from './steps'

const shared: StepName[] = ['attach', 'relateContract', 'intervene', 'withdraw']

/** The buttons of each detail; `steps` tells when they show. */
export const profiles = {
  buyer: ['confirmQuote', 'log', ...shared],
  /** The buyer's screen in the seller's eyes. */
  buyerSeenBySeller: ['log', ...shared],
  seller: ['accept', 'confirmReceipt', 'close', 'log', ...shared],
  serviceBuyer: ['confirmServiceQuote', 'serviceLog', ...shared],
  serviceSeenBySeller: ['serviceLog', ...shared],
  serviceSeller: ['acceptService', 'startService', 'endService', 'closeService', 'serviceLog', ...shared],
  /** A part into which the seller has split an order. */
  part: ['publishFreight', 'log', 'attach'],
  shipper: ['confirmQuote', 'log', 'cancel', ...shared],
  carrier: ['take', 'assign'],
  /** The carrier's screen in the shipper's eyes. */
  carrierSeenByShipper: [],
} satisfies Record<string, StepName[]>
