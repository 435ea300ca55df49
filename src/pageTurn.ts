import { ref } from 'vue'
import { frontPage, showChangesBy, topPage } from './orlet/platform/pageStack'
import { screenPainted } from './orlet/platform/screen'
import { loadedView, loadView } from './pageViews'

/** The next screen's file is still on its way. */
export const isComing = ref(false)

interface Scheduler { postTask: (task: () => void, options: { priority: 'user-blocking' }) => unknown }
const { scheduler } = globalThis as { scheduler?: Scheduler }

/** What waits for the frame goes first after it, where the browser can be told so. */
function framePainted() {
  return new Promise<void>(resolve => requestAnimationFrame(() =>
    scheduler ? scheduler.postTask(resolve, { priority: 'user-blocking' }) : setTimeout(resolve)))
}

/**
 * The answer to a tap comes in two steps: the very next frame shows what was tapped as pressed, and only
 * then is the next screen built. The old one stays until that stands, however long its file takes.
 */
export function turnPages() {
  /** Only while the tap itself is being answered: what follows later, such as the gateway's reply, has no use for the wait. */
  let tapped: Element | null = null
  let isTurning = false
  let goOn = () => {}
  document.addEventListener('click', ({ target }) => {
    tapped = (target as Element).closest('button, a, [role=button], [role=tab], [role=link]') ?? target as Element
    setTimeout(() => tapped = null)
  }, true)

  async function turn(draw: () => void, follow: () => void) {
    isTurning = true
    const pressed = tapped
    if (pressed) {
      pressed.classList.add('is-pressed')
      await framePainted()
    }
    for (let next = topPage.value!; !loadedView(next.path); next = topPage.value!) {
      isComing.value = true
      // The back key turns away from a screen that doesn't come.
      follow()
      await Promise.race([loadView(next.path).catch(() => {}), new Promise<void>(resolve => goOn = resolve)])
      if (next === topPage.value)
        break
    }
    isComing.value = false
    isTurning = false
    draw()
    // The browser takes its time for its history: the screen's own first frames go first.
    await screenPainted()
    follow()
    pressed?.classList.remove('is-pressed')
  }

  showChangesBy((draw, follow) => {
    if (isTurning)
      return goOn()
    if (frontPage.value && !document.hidden && (tapped || !loadedView(topPage.value!.path)))
      return void turn(draw, follow)
    draw()
    follow()
  })
}
