import { credentials } from './credentials'
import { isPhone } from './device'

/**
 * Settings and records that outlive a page, read and written at once.
 * A phone's web view may wipe its local storage when space is short, so there the values
 * live in the phone's own preferences, with a copy in memory that `loadStorage` fills at start.
 * In a browser only what no longer fits is held in memory.
 */
const memory = new Map<string, string>()

/** Whoever holds one of these acts in the user's name: the phone's vault keeps them, and no backup. */
const secrets = ['token', 'refresh_token', 'imCredentials']

type Preferences = typeof import('@capacitor/preferences').Preferences
let preferences: Preferences | undefined

export async function loadStorage() {
  if (!isPhone)
    return
  const plugin = (await import('@capacitor/preferences')).Preferences
  const { keys } = await plugin.keys()
  // A keychain outlives the application: one that was installed anew starts without a user.
  if (!keys.length)
    await credentials.clear()
  const fill = (key: string, value?: string | null) => value && memory.set(key, value)
  await Promise.all([
    ...keys.map(async key => fill(key, (await plugin.get({ key })).value)),
    ...secrets.map(async key => fill(key, await credentials.get(key))),
  ])
  preferences = plugin
}

function keepInBrowser(key: string, text: string) {
  memory.delete(key)
  try {
    localStorage.setItem(key, text)
  }
  catch {
    localStorage.removeItem(key)
    memory.set(key, text)
  }
}

/** The values as text, for those who write their own form (the stores). */
export const textStorage = {
  getItem: (key: string): string | null => memory.get(key) ?? (isPhone ? null : localStorage.getItem(key)),
  setItem(key: string, text: string) {
    if (!isPhone)
      return keepInBrowser(key, text)
    memory.set(key, text)
    void (secrets.includes(key) ? credentials.set(key, text) : preferences?.set({ key, value: text }))
  },
  removeItem(key: string) {
    memory.delete(key)
    if (!isPhone)
      return localStorage.removeItem(key)
    void (secrets.includes(key) ? credentials.remove(key) : preferences?.remove({ key }))
  },
}

export const storage = {
  get<T = string>(key: string): T | undefined {
    const text = textStorage.getItem(key)
    if (text === null)
      return undefined
    try {
      return JSON.parse(text) as T
    }
    catch {
      return text as T
    }
  },
  set(key: string, value: unknown) {
    textStorage.setItem(key, JSON.stringify(value))
  },
  remove: textStorage.removeItem,
  clear: () => storage.keys().forEach(key => textStorage.removeItem(key)),
  /** In bytes, as most letters take one. */
  size: () => storage.keys().reduce((sum, key) => sum + key.length + (textStorage.getItem(key)?.length ?? 0), 0),
  keys: (): string[] => [...memory.keys(), ...isPhone ? [] : Object.keys(localStorage)],
  /** Something will be gone when the page closes. */
  isFull: () => !isPhone && memory.size > 0,
}

/** Runs when another window of the browser has changed what is kept under this key. */
export function onChangedElsewhere(key: string, run: () => void) {
  window.addEventListener('storage', event => event.key === key && run())
}
