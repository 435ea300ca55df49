import type { ContactAddress } from '@/orlet/api/address'

/** Where a goods is taken or brought: a country, and within China a province, a city or a district. */
export interface Region { countryCode: string, areaCode: string }

/** Codes have two digits for each level; those of a province and of a city end in zeros. */
export function isWithin({ countryCode, areaCode }: Region, address: Pick<ContactAddress, 'countryCode' | 'areaCode'>) {
  if (address.countryCode !== countryCode)
    return false
  // Addresses abroad have no area.
  return countryCode !== 'CN' || String(address.areaCode ?? '').startsWith(String(areaCode).replace(/(?:00){1,2}$/, ''))
}
