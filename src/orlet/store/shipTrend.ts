import type { TrendEvent } from '../api/ship-trend'
import { defineStore } from 'pinia'

/** Carries a ship's trend from its card to the detail page. */
export const useShipTrendStore = defineStore('shipTrend', {
  state: () => ({ vessel: '', voyage: '', trends: [] as TrendEvent[] }),
  actions: {
    setDetailData({ vessel = '', voyage = '', trends = [] }: { vessel?: string, voyage?: string, trends?: TrendEvent[] }) {
      Object.assign(this, { vessel, voyage, trends })
    },
    clearDetailData() {
      this.$reset()
    },
  },
})
