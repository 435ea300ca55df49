/*
 * Runs the ship trend page in the sandbox app and checks that the heading names the ship whose
 * events are shown. It must change neither while another name is typed nor when the search for
 * that name is refused.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { reLaunch } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { screen, see, startApp, tap, type } from '../../../sandbox/testScreen'

const page = '/pages/shipTrend/index'
beforeAll(() => startApp(homePage, page), 60_000)

it('heads the events with the ship that they belong to, whatever is typed next', async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(user => user.username === 'shipowner')!))
  go(page)
  await see('查看更多...')
  type('请输入船名', '汐远驳9')
  tap('查询')
  const title = () => screen().querySelector('.s-detail h2')?.textContent?.trim()
  await vi.waitFor(() => expect(title()).toBe('汐远驳9'), 15_000)
  type('请输入船名', '澜江运21')
  expect(title()).toBe('汐远驳9')
  planFailure({ path: 'getListByVesselAndVoyage', kind: 'refuse', msg: '查询过于频繁', times: 1 })
  tap('查询')
  // Waiting for the message makes sure that the refusal has reached the page before the heading is
  // read again.
  await see('查询过于频繁')
  expect(title()).toBe('汐远驳9')
})
