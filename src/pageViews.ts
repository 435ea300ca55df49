import type { Component } from 'vue'
import { homePage } from './orlet/config/pages'

const loaded = new Map<string, Component>()

/** The table of all screens is long: the first one does not wait for it. */
const loadScreens = () => import('./screens')

async function findScreen(path: string): Promise<{ default: Component }> {
  if (path === homePage)
    return import('./pages/index/index.vue')
  const { screens } = await loadScreens()
  return screens[`.${path}.vue`]?.() ?? import('./PendingPage.vue')
}

/** A screen that was opened before comes at once. */
export const loadedView = (path: string) => loaded.get(path)

export async function loadView(path: string): Promise<Component> {
  const view = (await findScreen(path)).default
  loaded.set(path, view)
  return view
}

/** Fetched ahead, so that the first tap finds its way at once. */
export function preloadScreens() {
  void Promise.all([loadScreens(), import('./orlet/ui/pullRefresh')]).catch(() => {})
}
