import type { Component } from 'vue'
import { homePage } from './orlet/config/pages'
import Home from './pages/index/index.vue'

/** The home page comes with the start-up script, every other screen when it is opened. */
const loaded = new Map<string, Component>([[homePage, Home]])

/** The table of all screens is long: the first one does not wait for it. */
const loadScreens = () => import('./screens')

/** A screen that was opened before comes at once. */
export const loadedView = (path: string) => loaded.get(path)

const lost = new Set<string>()
/** The latest try to load it has failed. */
export const isLost = (path: string) => lost.has(path)

export async function loadView(path: string): Promise<Component> {
  const known = loaded.get(path)
  if (known)
    return known
  lost.delete(path)
  try {
    const { screens } = await loadScreens()
    const screen = screens[`.${path}.vue`] ?? (() => import('./PendingPage.vue'))
    const view = (await screen()).default
    loaded.set(path, view)
    return view
  }
  catch (failure) {
    lost.add(path)
    throw failure
  }
}

/** Screens in the same folder: from a list one mostly goes on to its details, or adds to it. */
export async function neighbours(path: string) {
  const { screens } = await loadScreens()
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  return Object.keys(screens).map(file => file.slice(1, -4)).filter(other => other.startsWith(folder) && !other.includes('/', folder.length)).slice(0, 8)
}

/** Fetched ahead, so that the first tap finds its way at once. */
export function preloadScreens() {
  void Promise.all([loadScreens(), import('./orlet/ui/pullRefresh')]).catch(() => {})
}
