import { storage, textStorage } from './storage'

/**
 * What users have entered and not sent yet. It may hold names and identity numbers, so it lives only
 * as long as the application does. Forms without any may have theirs `lasting`: phones end applications
 * in the background, such as during a call.
 */
const prefix = 'draft:'

export const drafts = {
  /** The browser fetches this storage with its first use, which would hold up the first form. */
  prepare: () => void sessionStorage.length,
  read(name: string): object | undefined {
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
  /** Nobody else may find them. */
  forgetAll() {
    [...Object.keys(sessionStorage), ...storage.keys()].filter(key => key.startsWith(prefix)).forEach(key => drafts.forget(key.slice(prefix.length)))
  },
}
