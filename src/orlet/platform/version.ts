/*
 * Tells the running version: from the settings in a browser, from the installed application itself
 * on a phone.
 */
import { settings } from '../config/settings'
import { isPhone } from './device'

export interface InstalledVersion {
  name: string
  /** Rises with every published version. */
  code: string
}

export async function installedVersion(): Promise<InstalledVersion> {
  if (!isPhone)
    return settings.version
  const { App } = await import('@capacitor/app')
  const { version, build } = await App.getInfo()
  return { name: version, code: build }
}
