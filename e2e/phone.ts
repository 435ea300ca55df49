import type { Browser, BrowserContext, Locator, Page } from 'playwright-core'
import type { PreviewServer } from 'vite'
import type { Failure } from '../sandbox/failures'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { preview } from 'vite'
import { afterAll, afterEach, beforeAll, inject } from 'vitest'
import { users } from '../sandbox/data/users'

let browser: Browser
let server: PreviewServer
const contexts: BrowserContext[] = []

/**
 * For each file of journeys: one browser, a sandbox gateway of its own, whose records no other file
 * changes, and a fresh phone for every `openPhone`.
 */
export function usePhones() {
  beforeAll(async () => {
    const executablePath = inject('browser')
    // The process from which Linux forks others crashes now and then while browsers start side by side.
    const launch = () => chromium.launch({ executablePath, args: ['--no-zygote'] })
    if (!executablePath)
      throw new Error('The journeys need a browser: install Chrome, Edge or Chromium, or name one in the variable CHROMIUM.');
    [browser, server] = await Promise.all([
      launch().catch(launch),
      preview({ mode: 'sandbox', logLevel: 'error', build: { outDir: inject('builtFiles') }, preview: { port: 0, host: '127.0.0.1' } }),
    ])
  })
  afterEach(async () => {
    await Promise.all(contexts.splice(0).map(context => context.close()))
  })
  afterAll(() => Promise.all([browser?.close(), server?.close()]))
}

/** What a form's field holds: a long choice stands in lines of text. */
export function textIn(field: Locator) {
  return field.locator('input, textarea, .s-form__text').evaluate(one => ((one as HTMLInputElement).value ?? one.textContent).replaceAll('\xA0', ' '))
}

/** The screen that a tap opened stands before anybody looks at it. */
const pageTurned = (page: Page) => page.waitForFunction(() => !document.querySelector('.is-pressed'))

/** People go back from what they see: the screen they opened stands by then. */
function goBackAsPeopleDo(page: Page) {
  const { goBack } = page
  page.goBack = async (options) => {
    await pageTurned(page)
    return goBack.call(page, options)
  }
}

/** People look before they tap again; what comes sooner counts as a double tap. */
function tapAsPeopleDo(page: Page) {
  const controls: Pick<Locator, 'tap' | 'click'> & { isPaced?: boolean } = Object.getPrototypeOf(page.locator('body'))
  if (controls.isPaced)
    return
  controls.isPaced = true
  const { tap, click } = controls
  const lastTaps = new WeakMap<Page, number>()
  controls.tap = async function (this: Locator, options) {
    await this.waitFor()
    const page = this.page()
    await page.waitForTimeout(Math.max(0, (lastTaps.get(page) ?? 0) + 400 - Date.now()))
    await tap.call(this, options)
    lastTaps.set(page, Date.now())
    await pageTurned(page)
  }
  controls.click = async function (this: Locator, options) {
    await click.call(this, options)
    await pageTurned(this.page())
  }
}

function askSandbox(path: string, body: unknown) {
  return fetch(new URL(path, server.resolvedUrls!.local[0]), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  })
}

interface PhoneOptions {
  /** Hash address of the first screen. */
  at?: string
  /** Name of a sample user who is signed in already. */
  user?: string
}

export async function openPhone({ at = '', user }: PhoneOptions = {}): Promise<Page> {
  const context = await browser.newContext({
    baseURL: server.resolvedUrls!.local[0],
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  contexts.push(context)
  context.setDefaultTimeout(20_000)
  const person = users.find(one => one.username === user)
  if (person) {
    const token = `Bearer ${person.userId}.${Date.now() + 3_600_000}.${person.accountId}`
    await context.addInitScript(([token, refresh]) => {
      if (!localStorage.length) {
        localStorage.setItem('token', JSON.stringify(token))
        localStorage.setItem('refresh_token', JSON.stringify(refresh))
      }
    }, [token, `refresh.${person.userId}`])
  }
  const page = await context.newPage()
  tapAsPeopleDo(page)
  goBackAsPeopleDo(page)
  await page.goto(at ? `#${at}` : '')
  return page
}

/** For screens behind a gate: the gates know the user once the user centre has asked. */
export async function openSignedIn(user: string, at: string) {
  const page = await openPhone({ at: '/pages/index/user', user })
  await page.waitForFunction(() => localStorage.getItem('user-store')?.includes('"isPersonalAuth":true'))
  await page.goto(`#${at}`)
  return page
}

const paper = fileURLToPath(new URL('../public/static/portService/driver-front.jpg', import.meta.url))

/** Photographs papers, each until it is stored: whoever sends the form before is told to wait. */
export async function photograph(page: Page, ...names: string[]) {
  for (const name of names) {
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), screen(page).getByRole('button', { name: `拍摄${name}`, exact: true }).click()])
    await chooser.setFiles(paper)
    await screen(page).getByRole('button', { name: `${name}，已拍摄` }).waitFor()
    await screen(page).getByText('上传中').waitFor({ state: 'detached' })
  }
}

/** When nothing is loading any more. Browsers forget now and then to tell that a script has arrived. */
export const settled = (page: Page) => page.waitForLoadState('networkidle', { timeout: 4000 }).catch(() => {})

/** The next requests to these paths fail; see the sandbox's failures. */
export const planFailures = (...failures: Failure[]) => askSandbox('/sandbox/failures', failures)

/** After a lost answer: does not look yet what became of it. */
export const stay = (page: Page) => page.getByRole('button', { name: '留在此页' }).tap()

/** Sends once more what had no answer: the user says that nothing was done. */
export const insist = (page: Page) => page.getByRole('button', { name: '仍要提交' }).tap()

/** After a lost answer: looks where the outcome would show, and comes back to the form. */
export async function lookAndReturn(page: Page) {
  const form = page.url()
  await page.getByRole('button', { name: '去核对' }).tap()
  await page.waitForURL(url => url.href !== form)
  await page.goBack()
}

/** Plays the staff who review applications. */
export function decideReview(review: { account: string, type: string, decision: string, remark?: string }) {
  return askSandbox('/sandbox/gateway/sandbox/review', review)
}

/** Plays what happens to an order outside the application: its seller's quote, its departure. */
export function moveOrder(step: 'quote' | 'depart', orderId: string) {
  return askSandbox(`/sandbox/gateway/sandbox/orders/${step}/${orderId}`, {})
}

/** Lets the truck of a container appointment drive into the terminal, or out again. */
export const passGate = (appointNo: string) => askSandbox('/sandbox/gateway/sandbox/gate', { appointNo })

/** Uses one of what a value-added service's order holds. */
export const useService = (orderId: string) => askSandbox(`/sandbox/gateway/sandbox/rights/use/${orderId}`, {})

/** What the user sees: the screen on top, covered ones left out. */
export const screen = (page: Page) => page.locator('.page:not([inert])')
