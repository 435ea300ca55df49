import { vendors } from './orlet/platform/vendors'

/**
 * The place for the makers' SDKs in a build for real phones: import them here and put their
 * adapters into `vendors`. What has no adapter is told to the user as not available.
 */
export async function loadVendors() {
  if (import.meta.env.VITE_SANDBOX)
    Object.assign(vendors, (await import('../sandbox/vendors')).sandboxVendors)
}
