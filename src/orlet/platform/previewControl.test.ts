/*
 * Checks that an open image preview goes away when the screen changes or the back key is pressed.
 * Showing and hiding take a while, so the page's elements are polled.
 */
import { expect, it, vi } from 'vitest'
import { homePage } from '../config/pages'
import { navigateTo, pressBack, reLaunch, topPage } from './pageStack'
import { openPreview } from './previewControl'

const isOpen = () => [...document.querySelectorAll<HTMLElement>('.van-image-preview')].some(({ style }) => style.display !== 'none')

it('closes with its screen, also when the application starts over, and by the back key', async () => {
  reLaunch(homePage)
  // The order matters: the second way out leaves the info page on top, where the back key is
  // tried.
  for (const leave of [() => reLaunch(homePage), () => navigateTo('/pages/user/info')]) {
    openPreview(['/a.png'], 0)
    await vi.waitFor(() => expect(isOpen()).toBe(true), 15_000)
    leave()
    await vi.waitFor(() => expect(isOpen()).toBe(false), 15_000)
  }
  openPreview(['/a.png'], 0)
  pressBack()
  expect(topPage.value!.path).toBe('/pages/user/info')
  await vi.waitFor(() => expect(isOpen()).toBe(false), 15_000)
  pressBack()
  expect(topPage.value!.path).toBe(homePage)
})
