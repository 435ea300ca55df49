import type { Agreement } from '../api/login'
import { go } from '../router'

/** Opens the text of an agreement, to read and not to answer. */
export function openAgreement({ platformCode, protocolType, protocolName }: Pick<Agreement, 'platformCode' | 'protocolType' | 'protocolName'>) {
  go('/pages/public/contract-text', { platformCode, protocolType, protocolName, type: 'single', needAgree: false })
}
