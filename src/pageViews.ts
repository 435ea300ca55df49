import type { Component } from 'vue'

type Loader = () => Promise<{ default: Component }>

/** Screens are the files whose name begins in lower case; what only they need lies beside them. */
const screens = import.meta.glob<{ default: Component }>([
  './pages/**/[a-z]*.vue',
  './orlet/components/*-picker/*-picker.vue',
])
const loaded = new Map<string, Component>()

/** A screen that was opened before comes at once. */
export const loadedView = (path: string) => loaded.get(path)

export async function loadView(path: string): Promise<Component> {
  const loader: Loader = screens[`.${path}.vue`] ?? (() => import('./PendingPage.vue'))
  const view = (await loader()).default
  loaded.set(path, view)
  return view
}
