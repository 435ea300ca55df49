/*
 * Checks what the start-up data change in the stores, and which error screen a failed start leaves
 * on top. Replies are steered by template id, by a spy on `appApi.init` or by a failure planned
 * for its path. The screens outlive a test, so each one starts again from the home page.
 */
import type { ShopTemplate } from '../api/app'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { planFailure } from '../../../sandbox/failures'
import appApi from '../api/app'
import { reLaunch, topPage } from '../platform/pageStack'
import { useAppStore } from './app'
import { useDictStore } from './dict'
import { useSysStore } from './sys'

beforeEach(() => {
  setActivePinia(createPinia())
  reLaunch('/pages/index/index')
})

it('takes the start-up data of a shop template', async () => {
  const app = useAppStore()
  expect(await app.init('5')).toBe(true)
  expect(app.platform.payment).toEqual(['wechat', 'alipay', 'money', 'offline'])
  expect(useSysStore().theme).toBe('blue')
  expect(topPage.value!.path).toBe('/pages/index/index')
})

it('tells of a missing template, and takes the rest', async () => {
  const app = useAppStore()
  // An empty template is reported but does not end `init`, which still takes the platform data and
  // returns true.
  expect(await app.init('0')).toBe(true)
  expect(app.platform.payment).toEqual(['wechat', 'alipay', 'money', 'offline'])
  expect(topPage.value).toMatchObject({ path: '/pages/public/error', query: { errCode: 'TemplateError' } })
})

it('keeps what it knows by itself where the start-up data has nothing', async () => {
  // Undefined fields vanish in the JSON round trip of `withoutGaps`, so `payment` and `share` keep
  // their defaults while `recharge_payment` is replaced.
  vi.spyOn(appApi, 'init').mockResolvedValue({ code: 0, data: { platform: { payment: undefined, recharge_payment: ['wechat'], share: undefined } } as unknown as ShopTemplate })
  const app = useAppStore()
  await app.loadPlatform()
  expect(app.platform).toMatchObject({ payment: [], recharge_payment: ['wechat'], share: { methods: ['poster'] } })
  // Otherwise the planned failures below would never be reached.
  vi.restoreAllMocks()
})

it.each([
  ['odd', true, { query: { errCode: 'InitError' }, record: { errMsg: '维护中' } }],
  ['drop', true, { query: { errCode: 'InitError' }, record: { errMsg: '网络连接失败，请稍后重试' } }],
  ['drop', false, { query: { errCode: 'NetworkError' } }],
] as const)('tells a start-up that failed: %s, online %s', async (kind, online, told) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(online)
  planFailure({ path: '/init', kind, msg: '维护中' })
  expect(await useAppStore().init()).toBeUndefined()
  // When offline, `init` reports twice, first the network and then the failed request; the first
  // has to stay on top.
  expect(topPage.value).toMatchObject({ path: '/pages/public/error', ...told })
})

it('keeps the first list of a dictionary until it is removed', () => {
  const dict = useDictStore()
  const item = { label: '箱', value: '1' }
  expect(dict.getDict('unit')).toBeNull()
  dict.setDict('unit', [item])
  // Appended behind the first entry, but `getDict` returns the first match.
  dict.setDict('unit', [])
  expect(dict.getDict('unit')).toEqual([item])
  expect([dict.removeDict('unit'), dict.removeDict('other')]).toEqual([true, false])
})
