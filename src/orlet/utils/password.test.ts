import { expect, it } from 'vitest'
import { encryptPassword } from './password'

// Made with OpenSSL: aes-128-cfb, key and IV "sandboxsandbox16".
it.each([
  ['Harbour#2026', 'i29LhIPcvqtvDxlV'],
  ['港口Harbour#2026密码长于一块', 'JbaWA2MKhOkvXUQWfZ0AHX1nanft8OGgaihEswOV/Wxi8UJJ'],
])('encrypts "%s" as the gateway expects it', async (password, cipher) => {
  expect(await encryptPassword(password)).toBe(cipher)
})
