/** What a payment sets in motion, by the number that the gateway gave it. */
const waiting = new Map<string, () => void>()

/** The parameters with which the provider's screens are opened. */
export function preparePayment(whenPaid: () => void) {
  const prepayId = `wx${Date.now()}${waiting.size}`
  waiting.set(prepayId, whenPaid)
  return { appId: 'sandbox', prepayId }
}

/** The provider tells the gateway that money has moved. */
export function settlePayment(prepayId: string) {
  waiting.get(prepayId)?.()
  return waiting.delete(prepayId)
}
