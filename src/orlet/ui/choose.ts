import type { Component } from 'vue'
import type { Area } from '../api/address'
import { h, provide, ref, render } from 'vue'
import { toast } from '../platform/dialogs'
import { pageKey, topPage } from '../platform/pageStack'

/**
 * Pickers as a question: open, wait for what the user takes, nothing when they turn away.
 * The popup behind them loads with the first use.
 */
export interface Choice<Value = string> {
  label: string
  value: Value
}

/** What a table of names offers. */
export function choicesOf<Code extends string>(names: Record<Code, string>) {
  return Object.entries<string>(names).map(([value, label]) => ({ value, label }) as Choice<Code>)
}

let lastAsked = 0

/**
 * Shows a popup that answers with "choose" or "cancel", over the page that is on top.
 * It is drawn with `SuPopup`, so it goes with that page and takes the back key.
 */
export function openPopup<T>(popup: () => Promise<{ default: Component }>, props: object = {}): Promise<T | undefined> {
  const asked = ++lastAsked
  const page = topPage.value
  return new Promise((resolve) => {
    popup().then(({ default: view }) => {
      // Tapped again, or left, while it was loading.
      if (asked !== lastAsked || !page || page !== topPage.value)
        return resolve(undefined)
      const place = document.createElement('div')
      const show = ref(true)

      function close(choice?: T) {
        show.value = false
        resolve(choice)
      }
      function remove() {
        page!.whenClosed.delete(remove)
        render(null, place)
        resolve(undefined)
      }
      page.whenClosed.add(remove)
      render(h({
        setup() {
          provide(pageKey, page)
          return () => h(view, { ...props, show: show.value, onChoose: close, onCancel: () => close(), onClosed: remove })
        },
      }), place)
    }, () => {
      void toast('网络连接失败，请稍后重试')
      resolve(undefined)
    })
  })
}

/** With a `searchHint` the option can be looked for by its name. */
export function chooseOption<Value extends string | number>(title: string, options: Choice<Value>[], value?: string, searchHint?: string): Promise<Choice<Value> | undefined> {
  return openPopup(() => import('./OptionPopup.vue'), { title, options, value, searchHint })
}

/** Several of the options; `values` are those chosen before. */
export function chooseSeveral(title: string, options: Choice<string | number>[], values: string[]): Promise<string[] | undefined> {
  return openPopup(() => import('./SeveralPopup.vue'), { title, options, values })
}

interface Limits { value?: string, min?: string, max?: string }

/** "YYYY-MM-DD". */
export function chooseDay(title: string, limits: Limits = {}): Promise<string | undefined> {
  return openPopup(() => import('./DayPopup.vue'), { title, ...limits })
}

/** The first and the last day, each as "YYYY-MM-DD". */
export type Days = [from: string, to: string]

export function chooseDays(title: string, limits: { value?: Days, min?: string, max?: string } = {}): Promise<Days | undefined> {
  return openPopup(() => import('./DaysPopup.vue'), { title, ...limits })
}

/** "YYYY-MM-DD HH:mm:00". */
export function chooseMoment(title: string, limits: Limits & { halfHours?: boolean } = {}): Promise<string | undefined> {
  return openPopup(() => import('./MomentPopup.vue'), { title, ...limits })
}

/** "HH:mm:00", or with the seconds that were chosen. */
export function chooseTime(title: string, value?: string, { seconds = false } = {}): Promise<string | undefined> {
  return openPopup(() => import('./TimePopup.vue'), { title, value, seconds })
}

/** The chosen area with those above it, province first: down to the last level, unless any will do. `search` is looked for at first. */
export async function chooseArea(title: string, { anyLevel = false, search = '' } = {}): Promise<Area[] | undefined> {
  const path = await openPopup<Area[]>(() => import('./AreaPopup.vue'), { title, anyLevel, search })
  // The gateway's list may hold numbers; what is sent and compared are texts.
  return path?.map(area => ({ ...area, areaCode: String(area.areaCode) }))
}

/** The position of the one that was tapped. `present` names the one that is in force. */
export function chooseAction(names: string[], present?: string): Promise<number | undefined> {
  return openPopup(() => import('./ActionPopup.vue'), { names, present })
}

export interface TextQuestion {
  /** What stands there already. */
  value?: string
  maxlength?: number
  /** Said when nothing was entered. */
  missing?: string
  /** The text stays on screen until this has succeeded. */
  send?: (text: string) => Promise<boolean>
  /** Ends the question when it turns false: meanwhile it was answered. */
  isWanted?: () => boolean
}

/** A reason or a remark, which can't be empty. */
export function askText(title: string, label: string, question: TextQuestion = {}): Promise<string | undefined> {
  return openPopup(() => import('./TextPopup.vue'), { title, label, ...question })
}
