import type { Component } from 'vue'
import type { ApiReply } from '@/orlet/api/request'
import type { ChartDrawing } from '@/orlet/utils/charts'
import { defineComponent, h } from 'vue'
import InfoCard from './InfoCard.vue'
import ReportCharts from './ReportCharts.vue'

interface Total<T> {
  label: string
  of: (report: T) => { thisYear: number | string }
  unit: string
}

// The library is on its way before the first card asks for it.
void import('@/orlet/utils/charts').catch(() => {})

/** It is asked for once, and what can't be drawn counts as a failure. */
export interface Report<T> {
  title: string
  load: () => Promise<ApiReply<T>>
  /** Said of a failure without a reason. */
  failure?: string
  /** Stand above the charts. */
  totals?: Total<T>[]
  /** One below the other. */
  charts?: { name?: string, height: number, draw: (report: T) => ChartDrawing }[]
  /** Several of which one shows: the first of these versions or, without them, the last month, until another is chosen. */
  choice?: { versions?: string[], height: number, draw: (report: T) => { name: string, option: ChartDrawing }[] }
}

/** Dashboards are lists of components; most of theirs are rows of a table. A row tells of the year in which its card is made. */
export function chartCard<T>(load: Report<T>['load'], rowOf: (year: number) => Omit<Report<T>, 'load'>) {
  return defineComponent((_, { slots }) => {
    const row = rowOf(new Date().getFullYear())
    return () => h(InfoCard, { title: row.title }, () => [h(ReportCharts as Component, { load, ...row }), slots.default?.()])
  })
}
