import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { expect, vi } from 'vitest'
import App from '@/App.vue'
import { topPage } from '@/orlet/platform/pageStack'
import { loadView } from '@/pageViews'
import { openPuzzles } from './routes/captcha'

/** The whole application in a test, used as its users do: by what stands on the screen. */
export async function startApp(...paths: string[]) {
  await Promise.all([import('./gateway'), ...paths.map(loadView)])
  const pinia = createPinia()
  setActivePinia(pinia)
  mount(App, { attachTo: document.body, global: { plugins: [pinia] } })
}

export const screen = () => document.querySelector<HTMLElement>('.page:not([inert])')!
export const see = (text: string) => vi.waitFor(() => expect(document.body.textContent.replaceAll('\xA0', ' ')).toContain(text), 15_000)
export const arriveAt = (path: string) => vi.waitFor(() => expect(topPage.value?.path).toBe(path), 15_000)

export function find(name: string, within = screen()) {
  const found = [...within.querySelectorAll<HTMLElement>('button, input, .van-checkbox')].find(control =>
    [control.textContent?.trim(), control.getAttribute('placeholder'), control.getAttribute('aria-label')].includes(name))
  expect(found, name).toBeTruthy()
  return found!
}
export const tap = (name: string, within?: HTMLElement) => find(name, within).click()
export function type(placeholder: string, text: string, within?: HTMLElement) {
  const input = find(placeholder, within) as HTMLInputElement
  input.value = text
  input.dispatchEvent(new Event('input'))
}
export const valueOf = (placeholder: string, within?: HTMLElement) => (find(placeholder, within) as HTMLInputElement).value

/** Answers the question that stands there, not one that was answered and is still closing. */
export function answer(name: string) {
  return vi.waitFor(() => {
    const dialog = document.querySelector<HTMLElement>('.van-dialog:not([style*="display: none"], [class*="-leave-"])')
    expect(dialog, name).toBeTruthy()
    tap(name, dialog!)
  }, 15_000)
}

/** Taps what carries this text: a row of a list, a card, a button. */
export function tapText(text: string) {
  return vi.waitFor(() => {
    const row = [...screen().querySelectorAll<HTMLElement>('.picker__row, .s-detail__open, button')].find(one => one.textContent?.replace('·', '').includes(text))
    expect(row, text).toBeTruthy()
    row!.click()
  }, 15_000)
}
/** Opens the choice behind a field, once the answer of the picking screen before has arrived. */
export async function openField(key: string) {
  const control = await vi.waitFor(() => {
    const found = screen().querySelector<HTMLElement>(`[data-field=${key}] .van-field`)
    expect(found, key).toBeTruthy()
    return found!
  }, 15_000)
  await new Promise(resolve => setTimeout(resolve))
  control.click()
}

export async function solvePuzzle() {
  await see('向右拖动滑块')
  const slider = [...document.querySelectorAll<HTMLInputElement>('.s-captcha input')].at(-1)!
  slider.value = String([...openPuzzles.values()].at(-1)!.x)
  slider.dispatchEvent(new Event('input'))
  slider.dispatchEvent(new Event('change'))
}
