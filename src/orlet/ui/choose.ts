import type { Component } from 'vue'
import { h, render } from 'vue'
import { toast } from '../platform/dialogs'
import { holdBackKey, topPage } from '../platform/pageStack'

/**
 * Pickers as a question: open, wait for what the user takes, nothing when they turn away.
 * The popup behind them loads with the first use.
 */
export interface Choice {
  text: string
  value: string
}

let lastAsked = 0

/** Shows a popup that answers with "choose" or "cancel", and takes it away when it has closed. */
export function openPopup<T>(popup: () => Promise<{ default: Component }>, props: object = {}): Promise<T | undefined> {
  const asked = ++lastAsked
  const page = topPage.value
  return new Promise((resolve) => {
    popup().then(({ default: view }) => {
      // Tapped again, or left, while it was loading.
      if (asked !== lastAsked || page !== topPage.value)
        return resolve(undefined)
      const place = document.body.appendChild(document.createElement('div'))
      const releaseBackKey = holdBackKey(() => close())

      function draw(show: boolean) {
        render(h(view, {
          ...props,
          show,
          onChoose: (choice: T) => close(choice),
          onCancel: () => close(),
          onClosed: () => {
            render(null, place)
            place.remove()
          },
        }), place)
      }
      function close(choice?: T) {
        releaseBackKey()
        draw(false)
        resolve(choice)
      }
      draw(true)
    }, () => {
      void toast('网络连接失败，请稍后重试')
      resolve(undefined)
    })
  })
}

export function chooseOption(title: string, options: Choice[], value?: string): Promise<Choice | undefined> {
  return openPopup(() => import('./OptionPopup.vue'), { title, options, value })
}

/** Days as "YYYY-MM-DD". */
export function chooseDay(title: string, { value, min, max }: { value?: string, min?: string, max?: string } = {}): Promise<string | undefined> {
  return openPopup(() => import('./DayPopup.vue'), { title, value, min, max })
}
