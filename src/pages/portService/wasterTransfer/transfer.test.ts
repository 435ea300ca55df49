/*
 * Drives the waste transfer screens in a running app against the sandbox data: a record that fails
 * to load, a change to a stored record, and the choice of an appointment. The app starts once for
 * the whole run, while each test begins on the home page with a fresh sign-in as the fleet user.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { reLaunch } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../../sandbox/core'
import { wasteTransfers } from '../../../../sandbox/data/appointments'
import { users } from '../../../../sandbox/data/users'
import { planFailure } from '../../../../sandbox/failures'
import { arriveAt, screen, see, startApp, tap } from '../../../../sandbox/testScreen'

const path = (name: string) => `/pages/portService/wasterTransfer/${name}`
const buttons = () => [...screen().querySelectorAll('button')].map(button => button.textContent?.trim())

beforeAll(() => startApp(homePage, path('add'), path('list')), 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(user => user.username === 'fleet')!))
})

it('never makes a new transfer of one that did not load', async () => {
  // The two plans for one path are used up in turn: the first load is refused, and the reload then
  // finds an empty answer. Neither may leave a submit button, or an unread record could be
  // overwritten or filed anew.
  planFailure({ path: '/appointWasteTransfer/96001', kind: 'refuse', msg: '记录已锁定' }, { path: '/appointWasteTransfer/96001', kind: 'empty' })
  go(path('add'), { id: '96001' })
  await see('记录已锁定')
  expect(buttons()).not.toContain('提交信息')
  expect(buttons()).not.toContain('修改信息')
  tap('重新加载')
  await see('暂无数据')
  expect(buttons()).not.toContain('修改信息')
})

it('changes a stored transfer, and nothing else of it', async () => {
  const stored = wasteTransfers[0]!
  go(path('add'), { id: stored.id })
  await see('QT202640001')
  // A copy, so that the comparison still holds the old values if saving alters the stored object
  // in place.
  const known = { ...stored }
  screen().querySelector<HTMLElement>('[data-field=isWeighed] .van-radio:last-child')!.click()
  // The photo field vanishes once the form has taken the new choice, so the change is in before it
  // is submitted.
  await vi.waitFor(() => expect(screen().textContent).not.toContain('过磅单照片'), 15_000)
  tap('修改信息')
  await see('修改成功')
  expect(wasteTransfers[0]).toMatchObject({ ...known, isWeighed: '0' })
  expect(wasteTransfers[0]).not.toHaveProperty('appointment')
})

it('takes one appointment, which a second tap gives back', async () => {
  go(path('add'))
  await see('提交信息')
  screen().querySelector<HTMLElement>('[data-field=appointId] .van-field')!.click()
  await arriveAt(path('list'))
  await see('QT202640008')
  // Looked up anew at each tap, since the list may have drawn the element again.
  const first = () => screen().querySelector<HTMLElement>('.s-detail__open')!
  first().click()
  // The second tap undoes the first, so confirming asks for a choice. Only the third tap leaves
  // one selected to carry back to the form.
  first().click()
  tap('确定')
  await see('请选择预约')
  first().click()
  tap('确定')
  await arriveAt(path('add'))
  await vi.waitFor(() => expect(screen().textContent).toContain('QT202640008'), 15_000)
})
