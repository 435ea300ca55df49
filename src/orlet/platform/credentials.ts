import { isPhone } from './device'

/**
 * The user's secrets, kept by the phone's own keychain or keystore and only on this phone.
 * A browser has no such place and keeps none.
 */
const vault = () => import('@aparajita/capacitor-secure-storage')

export const credentials = {
  available: isPhone,
  /** Nothing, too, when the phone will not open the entry: the user types it again. */
  async get(key: string): Promise<string | undefined> {
    if (!isPhone)
      return
    const { SecureStorage } = await vault()
    const value = await SecureStorage.get(key, false).catch(() => undefined)
    return typeof value === 'string' ? value : undefined
  },
  async set(key: string, secret: string) {
    if (!isPhone)
      return
    const { KeychainAccess, SecureStorage } = await vault()
    await SecureStorage.set(key, secret, false, false, KeychainAccess.whenUnlockedThisDeviceOnly).catch(() => {})
  },
  async remove(key: string) {
    if (isPhone)
      await (await vault()).SecureStorage.remove(key).catch(() => {})
  },
  async clear() {
    if (isPhone)
      await (await vault()).SecureStorage.clear().catch(() => {})
  },
}
