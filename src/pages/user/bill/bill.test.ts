/*
 * Runs the payment account pages in the sandbox app: who may add an account, and when one counts
 * as stored. Both tests start at the list, whose type parameter picks the tab, and follow the
 * button for a new entry.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { topPage } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../../sandbox/core'
import { users } from '../../../../sandbox/data/users'
import { planFailure } from '../../../../sandbox/failures'
import { arriveAt, see, startApp, tap, type } from '../../../../sandbox/testScreen'

const signIn = (name: string) => useUserStore().signIn(issueToken(users.find(({ username }) => username === name)!))
const list = '/pages/user/bill/list'

beforeAll(() => startApp(homePage, list, '/pages/user/bill/info-edit'), 60_000)

it('lets only the main user change payment accounts', async () => {
  await signIn('tally')
  go(list, { type: '32' })
  await see('6200 0000 0000 2006')
  tap('新增信息')
  await see('请联系管理员修改')
  // The message alone is not enough: the user must still be on the list, not on the form.
  expect(topPage.value?.path).toBe(list)
})

it('has stored an account when the gateway says so, and shows it on its tab', async () => {
  await signIn('fleet')
  go(list, { type: '72' })
  await see('暂无该支付信息')
  tap('新增信息')
  await arriveAt('/pages/user/bill/info-edit')
  await vi.waitFor(() => type('请输入微信号名称', '车队结算'), 15_000)
  type('请输入微信账号', 'fleet-settle')
  planFailure({ path: '/compRecipient/insert', kind: 'empty' })
  tap('确定')
  await see('保存失败')
  // The planned failure is used up by the first attempt. Confirming again without typing anything
  // works only if the form has kept its entries.
  tap('确定')
  await arriveAt(list)
  await see('fleet-settle')
})
