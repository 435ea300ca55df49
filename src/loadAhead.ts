import { watch } from 'vue'
import { pageMetaTable, signInPage } from './orlet/config/pages'
import { sparesData } from './orlet/platform/device'
import { topPage } from './orlet/platform/pageStack'
import { useUserStore } from './orlet/store/user'
import { loadView, neighbours } from './pageViews'

/** What leads to a screen names it in `data-path`. A visitor comes to the sign-in first. */
function load(link: string) {
  const path = link.split('?')[0]!
  const page = pageMetaTable.get(path)
  const isClosed = page?.meta?.auth && !useUserStore().isLogin
  return page && loadView(isClosed ? signInPage : path).catch(() => {})
}

const links = () => [...document.querySelectorAll<HTMLElement>('.page:not([inert]) [data-path]')].map(link => link.dataset.path!)
const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** Loads screens before they are asked for: a touched one at once, those within reach while the phone is idle. */
export function loadAhead() {
  document.addEventListener('pointerdown', ({ target }) => {
    const link = (target as Element).closest<HTMLElement>('[data-path]')
    if (link)
      void load(link.dataset.path!)
  }, { passive: true })

  // The icons of the controls.
  void document.fonts.load('1em vant-icon').catch(() => {})

  watch(topPage, async (page) => {
    await pause(1000)
    if (sparesData())
      return
    for (const path of new Set([...links(), ...await neighbours(page!.path)])) {
      if (page !== topPage.value)
        return
      await load(path)
      await pause(100)
    }
  }, { immediate: true })
}
