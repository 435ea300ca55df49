import { credentials } from './credentials'
import { onChangedElsewhere, storage, textStorage } from './storage'

/**
 * What users have entered and not sent yet. It may hold names and identity numbers, so it lives only
 * as long as the application does. Phones end applications in the background, such as during a call or
 * while a photo is taken: meanwhile the entries wait in the phone's keystore. A browser has none, so forms
 * without such data may have theirs `lasting`.
 * They belong to a user and the account they worked for. Each window of a browser knows its own: it may
 * still show one user's screens when somebody else has signed in beside it.
 */
const prefix = 'draft:'
const vaultKey = 'drafts'
const ownerKey = 'draftsOf'

let owner: string | undefined
const knownOwner = () => textStorage.getItem(ownerKey) ?? ''
const currentOwner = () => owner ??= knownOwner()
const keyOf = (name: string) => `${prefix}${currentOwner()}:${name}`

document.addEventListener('visibilitychange', () => {
  const entries = document.hidden ? Object.entries(sessionStorage).filter(([key]) => key.startsWith(prefix)) : []
  void (entries.length ? credentials.set(vaultKey, JSON.stringify(entries)) : credentials.remove(vaultKey))
})

const ofWindow = {
  keys: () => Object.keys(sessionStorage),
  remove: (key: string) => sessionStorage.removeItem(key),
}

/** What was entered before anybody was known is nobody's, either. */
function dropForeign({ keys, remove }: typeof ofWindow) {
  keys().filter(key => key.startsWith(prefix) && !(owner && key.startsWith(keyOf('')))).forEach(remove)
}

export const drafts = {
  /** User and account, as far as this window knows; empty for nobody. */
  owner: currentOwner,
  /** The browser fetches this storage with its first use, which would hold up the first form. */
  prepare: () => void sessionStorage.length,
  /** What was entered before the phone ended the application. */
  async restore() {
    const entries: [string, string][] = JSON.parse(await credentials.get(vaultKey) ?? '[]')
    entries.forEach(([key, text]) => sessionStorage.getItem(key) ?? sessionStorage.setItem(key, text))
  },
  read(name: string): object | undefined {
    const text = sessionStorage.getItem(keyOf(name)) ?? textStorage.getItem(keyOf(name))
    return text ? JSON.parse(text) : undefined
  },
  keep(name: string, entry: object, lasting = false) {
    (lasting ? textStorage : sessionStorage).setItem(keyOf(name), JSON.stringify(entry))
  },
  forget(name: string) {
    sessionStorage.removeItem(keyOf(name))
    textStorage.removeItem(keyOf(name))
  },
  /** Somebody signs in: until the profile tells who, nobody sees any. They wait for their writer, who comes back. */
  release() {
    const former = currentOwner()
    owner = ''
    return former
  },
  /** For who works here now, nobody after a sign-out: all others' go. True when there were others. */
  claim(next = '') {
    const former = knownOwner()
    owner = next
    textStorage.setItem(ownerKey, next)
    dropForeign(ofWindow)
    dropForeign(storage)
    return Boolean(former) && former !== next
  },
  /**
   * Another window may have claimed them: true when that ended the work of this one's user.
   * Writes nothing that windows share, as this one may have slept since.
   */
  follow() {
    const former = currentOwner()
    owner = knownOwner()
    dropForeign(ofWindow)
    return Boolean(former) && former !== owner
  },
  onClaimedElsewhere: (run: () => void) => onChangedElsewhere(ownerKey, run),
}
