/*
 * Takes drafts through hiding, loss of the session storage and restoring, with a map in place of
 * the keystore.
 */
import { expect, it, vi } from 'vitest'
import { drafts } from './drafts'

const vault = vi.hoisted(() => new Map<string, string>())
vi.mock('./credentials', () => ({
  credentials: {
    get: async (key: string) => vault.get(key),
    set: async (key: string, text: string) => void vault.set(key, text),
    remove: async (key: string) => void vault.delete(key),
  },
}))

function show(state: 'hidden' | 'visible') {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(state === 'hidden')
  document.dispatchEvent(new Event('visibilitychange'))
}

it('finds what was entered after the phone has ended the application in the background', async () => {
  drafts.keep('/car', { plate: '津C12345' })
  show('hidden')
  // Stands for the ended application: only the vault still has the entry.
  sessionStorage.clear()
  await drafts.restore()
  expect(drafts.read('/car')).toEqual({ plate: '津C12345' })

  show('visible')
  // Claiming for nobody drops the draft, so hiding again empties the vault and restore brings
  // nothing back.
  drafts.claim()
  show('hidden')
  await drafts.restore()
  expect(drafts.read('/car')).toBeUndefined()
})
