import type { Browser, BrowserContext, Page } from 'playwright-core'
import type { Failure } from '../sandbox/failures'
import { existsSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { afterAll, afterEach, beforeAll, inject } from 'vitest'
import { users } from '../sandbox/data/users'

const installed = ['/usr/bin/chromium', '/usr/bin/google-chrome', '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome']
const executablePath = process.env.CHROMIUM ?? installed.find(existsSync)

let browser: Browser
const contexts: BrowserContext[] = []

/** For each file of journeys: one browser, and a fresh phone for every `openPhone`. */
export function usePhones() {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath })
  })
  afterEach(async () => {
    await Promise.all(contexts.splice(0).map(context => context.close()))
  })
  afterAll(() => browser?.close())
}

interface PhoneOptions {
  /** Hash address of the first screen. */
  at?: string
  /** Name of a sample user who is signed in already. */
  user?: string
}

export async function openPhone({ at = '', user }: PhoneOptions = {}): Promise<Page> {
  const context = await browser.newContext({
    baseURL: inject('address'),
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  contexts.push(context)
  context.setDefaultTimeout(8000)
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
  await page.goto(at ? `#${at}` : '')
  return page
}

/** The next requests to these paths fail; see the sandbox's failures. */
export async function planFailures(...failures: Failure[]) {
  await fetch(new URL('/sandbox/failures', inject('address')), { method: 'POST', body: JSON.stringify(failures) })
}

/** What the user sees: the screen on top, covered ones left out. */
export const screen = (page: Page) => page.locator('.page:not([inert])')
