/*
 * Holds the persisted display settings; an empty or missing theme is set as 'blue'.
 */
import { defineStore } from 'pinia'

export const useSysStore = defineStore('sys', {
  state: () => ({ theme: '', mode: 'light', modeAuto: false, fontSize: 1 }),
  actions: {
    setTheme(theme = '') {
      this.theme = theme || 'blue'
    },
  },
  persist: { key: 'sys-store' },
})
