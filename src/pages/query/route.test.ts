import type { MapPlace } from '@/orlet/platform/vendors'
import { beforeAll, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { vendors } from '@/orlet/platform/vendors'
import { go } from '@/orlet/router'
import { find, screen, see, startApp, tapText, type } from '../../../sandbox/testScreen'

const page = '/pages/query/route'
beforeAll(() => startApp(homePage, page), 60_000)

it('keeps the place that was chosen when what was asked before is answered late, and when a search is lost', async () => {
  const place: MapPlace = { name: '城北物流园', province: '河北省', city: '石家庄市', district: '长安区', address: '12 号库', adcode: '130102', location: '114.5149,38.0428' }
  // Will hold the resolve function of the pending describe call, which lets the test answer it
  // after the choice was made.
  let answerLate = (_place: MapPlace) => {}
  vendors.places = { describe: () => new Promise(resolve => answerLate = resolve), search: async () => [place] }
  go(page)
  await vi.waitFor(() => type('搜索地点', '物流园'), 15_000)
  const search = () => screen().querySelector<HTMLFormElement>('.su-search')!.requestSubmit()
  search()
  await tapText('城北物流园')
  answerLate({ ...place, name: '港湾路' })
  // That nothing changes cannot be waited for, so the late answer gets a moment to do its harm
  // before the check.
  await new Promise(resolve => setTimeout(resolve, 50))
  await see('12 号库')
  expect(find('选择该地点')).toHaveProperty('disabled', false)

  vendors.places.search = () => Promise.reject(new Error('offline'))
  search()
  await see('网络连接失败')
  await see('12 号库')
  expect(find('选择该地点')).toHaveProperty('disabled', false)
})
