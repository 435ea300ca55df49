/*
 * Checks that loading the home page hands back the component registered at start and leaves it in
 * place.
 */
import { expect, it } from 'vitest'
import { homePage } from './orlet/config/pages'
import { loadedView, loadView } from './pageViews'

it('keeps the home page when that is loaded ahead', async () => {
  const home = loadedView(homePage)
  expect(await loadView(homePage)).toBe(home)
  expect(loadedView(homePage)).toBe(home)
})
