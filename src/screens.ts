import type { Component } from 'vue'

/** Screens are the files whose name begins in lower case; what only they need lies beside them. */
export const screens = import.meta.glob<{ default: Component }>([
  './pages/**/[a-z]*.vue',
  // Menus of the gateway know these by their capitals.
  './pages/accountPayment/*List.vue',
  './orlet/components/*-picker/*-picker.vue',
  '!./pages/index/index.vue',
])
