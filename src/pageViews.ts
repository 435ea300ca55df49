import type { Component } from 'vue'
import { homePage } from './orlet/config/pages'
import Home from './pages/index/index.vue'

/** The home page comes with the start-up script, every other screen when it is opened. */
const loaded = new Map<string, Component>([[homePage, Home]])

/** The table of all screens is long: the first one does not wait for it. */
const loadScreens = () => import('./screens')

/** A screen that was opened before comes at once. */
export const loadedView = (path: string) => loaded.get(path)

export async function loadView(path: string): Promise<Component> {
  const { screens } = await loadScreens()
  const screen = screens[`.${path}.vue`] ?? (() => import('./PendingPage.vue'))
  const view = (await screen()).default
  loaded.set(path, view)
  return view
}

/** Fetched ahead, so that the first tap finds its way at once. */
export function preloadScreens() {
  void Promise.all([loadScreens(), import('./orlet/ui/pullRefresh')]).catch(() => {})
}
