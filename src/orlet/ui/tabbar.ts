import type { InjectionKey } from 'vue'

export interface TabbarContext {
  readonly value: string | number
  readonly activeColor: string
  readonly inactiveColor: string
  /** Takes the next position; an item without a name is known by it. */
  join: () => number
  select: (value: string | number) => void
}

export const tabbarKey: InjectionKey<TabbarContext> = Symbol('tabbar')
