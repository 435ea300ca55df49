import { credentials } from './credentials'
import { storage, textStorage } from './storage'

/**
 * What users have entered and not sent yet. It may hold names and identity numbers, so it lives only
 * as long as the application does. Phones end applications in the background, such as during a call or
 * while a photo is taken: meanwhile the entries wait in the phone's keystore. A browser has none, so forms
 * without such data may have theirs `lasting`.
 */
const prefix = 'draft:'
const vaultKey = 'drafts'
const ownerKey = 'draftOwner'

document.addEventListener('visibilitychange', () => {
  const entries = document.hidden ? Object.entries(sessionStorage).filter(([key]) => key.startsWith(prefix)) : []
  void (entries.length ? credentials.set(vaultKey, JSON.stringify(entries)) : credentials.remove(vaultKey))
})

/** Each window of a browser has entries of its own, and may have slept while somebody else signed in. */
function dropForeign() {
  const owner = textStorage.getItem(ownerKey)
  if (!owner)
    return
  if ((sessionStorage.getItem(ownerKey) ?? owner) !== owner)
    Object.keys(sessionStorage).filter(key => key.startsWith(prefix)).forEach(key => sessionStorage.removeItem(key))
  sessionStorage.setItem(ownerKey, owner)
}

export const drafts = {
  /** The browser fetches this storage with its first use, which would hold up the first form. */
  prepare: () => void sessionStorage.length,
  /** What was entered before the phone ended the application. */
  async restore() {
    const entries: [string, string][] = JSON.parse(await credentials.get(vaultKey) ?? '[]')
    entries.forEach(([key, text]) => sessionStorage.getItem(key) ?? sessionStorage.setItem(key, text))
  },
  read(name: string): object | undefined {
    dropForeign()
    const text = sessionStorage.getItem(prefix + name) ?? textStorage.getItem(prefix + name)
    return text ? JSON.parse(text) : undefined
  },
  keep(name: string, entry: object, lasting = false) {
    (lasting ? textStorage : sessionStorage).setItem(prefix + name, JSON.stringify(entry))
  },
  forget(name: string) {
    sessionStorage.removeItem(prefix + name)
    textStorage.removeItem(prefix + name)
  },
  /** They wait for their writer to sign in again; when somebody else does, they go, and true comes back. */
  claim(userId: string | number) {
    const owner = String(userId)
    const isAnother = (textStorage.getItem(ownerKey) ?? owner) !== owner
    if (isAnother)
      drafts.forgetAll()
    textStorage.setItem(ownerKey, owner)
    dropForeign()
    return isAnother
  },
  forgetAll() {
    [...Object.keys(sessionStorage), ...storage.keys()].filter(key => key.startsWith(prefix)).forEach(key => drafts.forget(key.slice(prefix.length)))
  },
}
