import type { OutsideTarget } from '@/orlet/utils/outsideTarget'
import { formatDate } from '@/orlet/helper/date'
import { parseJson } from '@/orlet/platform/json'
import { readTarget } from '@/orlet/utils/outsideTarget'

/** What a code of the platform asks for. */
export type ScanOutcome = OutsideTarget | { problem: string }

interface ScanPayload {
  /** "kestrova" invites to a company, "kestrovaDriver" to a fleet. */
  code?: string
  type?: string
  /** The data of an invitation as a query text. */
  url?: string
  page?: string
  params?: Record<string, unknown>
  effectiveDate?: string
  expiringDate?: string
}

const invalid: ScanOutcome = { problem: '无效二维码' }

function asRecord(text: string): ScanPayload | undefined {
  try {
    const value: unknown = parseJson(text)
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? value : undefined
  }
  catch {
    return undefined
  }
}

function invitation(page: string, url?: string): ScanOutcome {
  try {
    const pairs = url!.split('&').map(pair => pair.split('=').slice(0, 2).map(decodeURIComponent))
    return { page, params: Object.fromEntries(pairs.map(([name, value = '']) => [name, value])) }
  }
  catch {
    return invalid
  }
}

/** No bound where there is no readable date. */
function isValidNow({ effectiveDate, expiringDate }: ScanPayload) {
  const bound = (date?: string) => Number(formatDate(date, '{y}{m}{d}{h}{i}{s}'))
  const now = bound(String(Date.now()))
  return now >= bound(effectiveDate) && now <= (bound(expiringDate) || Infinity)
}

/** Reads the application's own QR codes; the order of the kinds decides between codes that are several. */
export function readScanPayload(text: string): ScanOutcome {
  const payload = asRecord(text)
  const { code, type, url, page, params } = payload ?? {}
  if (code === 'kestrova' && type !== 'redirect')
    return invitation('/pages/user/invitation/innerInvitation', url)
  if (type === 'redirect')
    return readTarget(page, params) ?? invalid
  if (code === 'kestrovaDriver')
    return invitation('/pages/user/invitation/driverInvitation', url)
  if (type === 'shortHaulTakeOrders')
    return isValidNow(payload!) ? { page: '/pages/shortHaul/takeOrders', params: { rawData: text } } : { problem: '二维码已过期' }

  const plain = readTarget(text.trim()) ?? invalid
  return 'page' in plain ? { page: text.split('?')[0]!.trim(), params: { id: text.split('=')[1]?.trim() } } : plain
}
