import type { Vendors } from '../src/orlet/platform/vendors'

/** What plays the part of the makers' SDKs in development. */
export const sandboxVendors: Partial<Vendors> = {}
