/**
 * What users have entered and not sent yet. It may hold names and identity numbers, so it lives only
 * as long as the application does, apart from the settings that outlive it.
 */
const prefix = 'draft:'

export const drafts = {
  read(name: string): object | undefined {
    const text = sessionStorage.getItem(prefix + name)
    return text ? JSON.parse(text) : undefined
  },
  keep: (name: string, entry: object) => sessionStorage.setItem(prefix + name, JSON.stringify(entry)),
  forget: (name: string) => sessionStorage.removeItem(prefix + name),
  /** Nobody else may find them. */
  forgetAll() {
    Object.keys(sessionStorage).filter(key => key.startsWith(prefix)).forEach(key => sessionStorage.removeItem(key))
  },
}
