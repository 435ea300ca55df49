import { cfb } from '@noble/ciphers/aes.js'
import { settings } from '../config/settings'

/** The form in which the gateway takes passwords; Base64, as long as the password. */
export function encryptPassword(password: string) {
  const encoder = new TextEncoder()
  const key = encoder.encode(settings.passwordKey)
  return btoa(String.fromCharCode(...cfb(key, key).encrypt(encoder.encode(password))))
}
