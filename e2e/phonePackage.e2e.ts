/*
 * Runs the application as if it were installed on a phone: Capacitor's own bridge script is put
 * into the page, and the native side behind it is played by plain maps and sets in the test.
 * `joinNativeSide` has to be called before the page under test is opened, because its script runs
 * while a page loads. The journeys then look directly into the vault, the preferences and the
 * files, to see what signing out or a lost sign-in leaves behind.
 */
import type { BrowserContext } from 'playwright-core'
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { openPhone, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * The script comes from the installed package, so the page talks through the real bridge code and
 * only the answers are played.
 */
const bridge = readFileSync(new URL('../node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', import.meta.url), 'utf8')

/** Plays the phone's side of the bridge: its vault, its preferences, its files, and its own client for requests. */
async function joinNativeSide(context: BrowserContext, vault: Map<string, string>, files = new Set<string>()) {
  const preferences = new Map([['privacyAgreed', 'true']])
  const plugins: Record<string, Record<string, (options: any) => unknown>> = {
    Preferences: {
      keys: () => ({ keys: [...preferences.keys()] }),
      get: ({ key }) => ({ value: preferences.get(key) ?? null }),
      // `void` drops the map that `set` returns. The call then yields undefined, and the page gets
      // `{}` as its answer.
      set: ({ key, value }) => void preferences.set(key, value),
      remove: ({ key }) => void preferences.delete(key),
    },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }) => ({ data: vault.get(prefixedKey) ?? null }),
      internalSetItem: ({ prefixedKey, data }) => void vault.set(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }) => ({ success: vault.delete(prefixedKey) }),
      clearItemsWithPrefix: () => vault.clear(),
      getPrefixedKeys: () => ({ keys: [...vault.keys()] }),
    },
    Filesystem: {
      // `add` returns the set itself, which is truthy, so the address is always given. Writing one
      // path twice counts as one file.
      writeFile: ({ path }) => ({ uri: files.add(path) && `file:///cache/${path}` }),
      // The slash keeps neighbours apart: removing `papers` deletes `papers/a.pdf` but not
      // `papers2/a.pdf`.
      rmdir: ({ path }) => files.forEach(file => file.startsWith(`${path}/`) && files.delete(file)),
    },
    FileOpener: { open: () => {} },
    CapacitorHttp: {
      request: async ({ url, method, headers, data }) => {
        // This request is sent by the test's own process and not by the page, so the browser's
        // cross-origin rules do not apply to it.
        const answer = await fetch(url, { method, headers, body: data })
        return { status: answer.status, headers: Object.fromEntries(answer.headers), data: await answer.text() }
      },
    },
  }
  // Only text crosses between page and test. The `callbackId` goes back unchanged, so that the
  // bridge can match the answer to its call. A plugin or method missing from the table is answered
  // with success and `{}`, so a forgotten one does not show up as an error.
  await context.exposeFunction('askNativeSide', async (text: string) => {
    const { callbackId, pluginId, methodName, options } = JSON.parse(text)
    const data = await plugins[pluginId]?.[methodName]?.(options)
    return JSON.stringify({ callbackId, pluginId, methodName, success: true, data: data ?? {} })
  })
  // The page learns from these headers which methods exist. They are derived from the table, so a
  // method added there is announced as well.
  const headers = Object.entries(plugins).map(([name, methods]) => ({ name, methods: Object.keys(methods).map(name => ({ name, rtype: 'promise' })) }))
  // The order within the script counts: the headers and `androidBridge` must stand before the
  // bridge code that follows them runs.
  await context.addInitScript(`
    window.Capacitor = { Plugins: {}, PluginHeaders: ${JSON.stringify(headers)} }
    window.WEBVIEW_SERVER_URL = location.origin
    window.androidBridge = { postMessage: async text => androidBridge.onmessage({ data: await askNativeSide(text) }) }
    ${bridge}`)
  return preferences
}

const tokenOf = (userId: string, accountId: string) => `Bearer ${userId}.${Date.now() + 3_600_000}.${accountId}`

/** A vault that holds a sign-in. */
function vaultOf(token: string, refresh: string) {
  // The value is encoded twice: `abc` becomes `"abc"` and then `"\"abc\""`. The inner layer is the
  // one that `openPhone` writes to the browser's storage as well.
  return new Map(Object.entries({ token, refresh_token: refresh })
    .map(([key, value]) => [`capacitor-storage_${key}`, JSON.stringify(JSON.stringify(value))]))
}

it('leaves no paper that was opened on the phone after signing out', async () => {
  // Only the context of this phone is used. Its first page was loaded before the native side
  // joined, so the journey opens another.
  const context = (await openPhone()).context()
  const files = new Set<string>()
  await joinNativeSide(context, vaultOf(tokenOf('1002', '2002'), 'refresh.1002'), files)
  const page = await context.newPage()
  await page.goto('#/pages/index/user')
  await screen(page).getByText('王调度').first().waitFor()
  await page.goto('#/pages/portService/longTermCard/attachUpload')
  await screen(page).getByRole('button', { name: '点此下载模板' }).tap()
  await expect.poll(() => files.size).toBe(1)

  await page.goto('#/pages/public/setting')
  await screen(page).getByRole('button', { name: '退出登录' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.waitForURL('**/#/pages/index/user')
  await expect.poll(() => files.size).toBe(0)
})

it('starts signed in from the phone\'s vault, and leaves nothing there when the sign-in has ended', async () => {
  const context = (await openPhone()).context()
  const token = tokenOf('1001', '2001')
  const vault = vaultOf(token, 'refresh.1001')
  const preferences = await joinNativeSide(context, vault)
  const page = await context.newPage()
  await page.goto('#/pages/index/user')
  await screen(page).getByText('陈师傅').waitFor()
  // A new token has been fetched at the start.
  await expect.poll(() => vault.get('capacitor-storage_token')).not.toContain(token)

  // Planned before the reload, so that the new start is refused a token and the sign-in ends.
  await planFailures({ path: '/auth/oauth2/token', kind: 'refuse' })
  await page.reload()
  await page.getByText('用户身份过期，请重新登录').waitFor()
  // The ending `token` covers both entries, `token` and `refresh_token`.
  await expect.poll(() => [...vault.keys()].filter(key => key.endsWith('token'))).toEqual([])
  expect([...preferences.keys()]).toContain('user-store')
  // The user's record may stay in the preferences, but neither token may: the first pattern finds
  // `1001.` followed by the digits of a time, the second the refresh token.
  expect(JSON.stringify([...preferences])).not.toMatch(/1001\.\d|refresh\.1001/)
})
