/*
 * Checks how the back key and page changes end pictures, questions and pickers. A promise still
 * waiting must settle with undefined, or its caller would hang.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { homePage } from '../config/pages'
import { modal } from '../platform/dialogs'
import { previewImages } from '../platform/images'
import { navigateTo, pressBack, reLaunch, topPage } from '../platform/pageStack'
import { chooseOption } from './choose'

const page = '/pages/public/faq'

// Two pages deep, so that leaving the screen shows as a return to the home page.
beforeEach(() => {
  reLaunch(homePage)
  navigateTo(page)
})

/** The first press closes what lies over the screen, the second one leaves the screen. */
async function expectTwoPresses() {
  pressBack()
  await nextTick()
  expect(topPage.value!.path).toBe(page)
  pressBack()
  expect(topPage.value!.path).toBe(homePage)
}

it('closes pictures that were tapped twice with one press', async () => {
  // Two taps may leave one layer at most, or the second press would still be closing pictures.
  await Promise.all([previewImages(['/a.png']), previewImages(['/a.png'])])
  await expectTwoPresses()
})

it('answers a question that another one replaces', async () => {
  const first = modal({ content: '1' })
  const second = modal({ content: '2' })
  expect(await first).toBeUndefined()
  await expectTwoPresses()
  expect(await second).toBeUndefined()
})

it('opens no picker over a screen that was not asking', async () => {
  const choice = chooseOption('车型', [{ label: '集卡', value: '1' }])
  // Pressed while the popup is still loading: openPopup then finds another page on top and draws
  // nothing.
  pressBack()
  expect(await choice).toBeUndefined()
  expect(topPage.value!.path).toBe(homePage)
  expect(document.querySelector('.van-popup:not([style*="display: none"])')?.textContent ?? '').not.toContain('车型')
})

it('takes a picker away with its screen', async () => {
  const place = document.body.appendChild(document.createElement('div'))
  // Stands in for the page's own element, where the popup is drawn.
  place.id = `page-${topPage.value!.id}`
  const choice = chooseOption('车型', [{ label: '集卡', value: '1' }])
  await vi.waitFor(() => expect(place.textContent).toContain('集卡'), 15_000)
  // Closing the page runs the `remove` that openPopup left in whenClosed, which clears the popup
  // and settles the choice.
  reLaunch(homePage)
  expect(await choice).toBeUndefined()
  expect(place.textContent).toBe('')
})
