import type { Invitation } from '@/orlet/api/invitation'

/**
 * Reads what a scanned code brought. Anybody can print one, so it may name the company and
 * carry the gateway's own texts, but never decide which vehicles the driver brings along.
 */
export function readInvitation(source: unknown): Invitation | undefined {
  if (typeof source !== 'object' || !source || !Object.values(source).every(value => typeof value === 'string'))
    return
  const { isCarJoin, vehicleIds, ...invitation } = source as Invitation
  return invitation.compName?.trim() ? invitation : undefined
}
