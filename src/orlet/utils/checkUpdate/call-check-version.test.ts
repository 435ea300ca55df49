/*
 * Checks the update lookup against the sandbox, with the installed version mocked and the page
 * stack and storage real. `checkWith` plays one whole lookup, including the delay before the
 * update page opens.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { planFailure } from '../../../../sandbox/failures'
import { gatewayAddress } from '../../api/request'
import { openPages, reLaunch, topPage } from '../../platform/pageStack'
import { storage } from '../../platform/storage'
import { installedVersion } from '../../platform/version'
import { callCheckVersion, isTrustedPackage } from './call-check-version'

vi.mock('../../platform/version')

beforeEach(() => {
  vi.useFakeTimers()
  reLaunch('/pages/index/index')
})
afterEach(() => vi.useRealTimers())

async function checkWith(code: string) {
  vi.mocked(installedVersion).mockResolvedValue({ name: '1.0.0', code })
  await callCheckVersion()
  // The page opens from a one-second timer, so without this step the stack would still show the
  // start page.
  vi.advanceTimersByTime(1000)
}

it('shows a newer version', async () => {
  await checkWith('1')
  expect(topPage.value).toMatchObject({ path: '/pages/public/upgrade', query: { local_storage_key: '__package_info__' } })
  expect(storage.get('__package_info__')).toMatchObject({ url: `${gatewayAddress()}/static/app.apk`, title: '发现新版本', is_mandatory: false })
})

it('shows it once, however often it is looked for', async () => {
  await checkWith('1')
  await checkWith('1')
  // The start page and one update page: the second lookup finds the page open and adds none.
  expect(openPages).toHaveLength(2)
})

// In the last row the text before the @ is user information and the host is stranger.example, so
// an address that merely begins like the gateway is refused.
it.each([
  ['https://port.example/a.apk', 'https://port.example', true],
  ['http://port.example/a.apk', 'http://port.example', false],
  ['http://localhost:3000/a.apk', 'http://localhost:3000', true],
  ['https://port.example@stranger.example/a.apk', 'https://port.example', false],
])('trusts %s from the gateway %s: %s', (url, gateway, trusted) => {
  expect(isTrustedPackage(url, gateway)).toBe(trusted)
})

it('says nothing when there is none, or when nobody answers', async () => {
  // No newer version exists for this code, so a package stored earlier is removed. The refused
  // lookup after it returns before storing anything.
  await checkWith('1000')
  planFailure({ path: '/checkVersion', kind: 'refuse' })
  await checkWith('1')
  expect(topPage.value!.path).toBe('/pages/index/index')
  expect(storage.get('__package_info__')).toBeUndefined()
})
