import type { Agreement } from '../api/login'
import { go, pick } from '../router'

type Name = Pick<Agreement, 'platformCode' | 'protocolType' | 'protocolName'>

function viewerOf({ platformCode, protocolType, protocolName }: Name, more: object) {
  return ['/pages/public/contract-text', { platformCode, protocolType, protocolName, type: 'single', ...more }] as const
}

/** Opens the text of an agreement, to read and not to answer. */
export function openAgreement(agreement: Name) {
  go(...viewerOf(agreement, { needAgree: false }))
}

/** Opens it to be answered; nothing when the user turns back without. */
export function askAgreement(agreement: Name, forLoc: string) {
  return pick(...viewerOf(agreement, { needAgree: true, forLoc }))
}
