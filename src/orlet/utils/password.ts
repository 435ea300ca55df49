import { settings } from '../config/settings'

/** The form in which the gateway takes passwords; Base64, as long as the password. */
export async function encryptPassword(password: string) {
  // The picture puzzle before has mostly brought it; the screen itself stands sooner without.
  const { cfb } = await import('@noble/ciphers/aes.js')
  const encoder = new TextEncoder()
  const key = encoder.encode(settings.passwordKey)
  return btoa(String.fromCharCode(...cfb(key, key).encrypt(encoder.encode(password))))
}
