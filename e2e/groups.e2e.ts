/*
 * Lets two signed-in users change a group at the same time and checks that each window follows
 * what the other does. Rights move from the creator to the second user during the first test:
 * appointed as manager, then made owner, after which the creator leaves. The second test ends a
 * group while one of its members is busy on another page. The helpers tap on the current screen,
 * except `confirm`, which works in the page's dialog.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, screen, usePhones } from './phone'

usePhones()

const pages = '/pages/Velquo/pages'
const tap = (page: Page, name: string | RegExp) => screen(page).getByRole('button', { name }).tap()
const confirm = (page: Page, name = '确定') => page.getByRole('dialog').getByRole('button', { name }).tap()
const heading = (page: Page, name: string) => screen(page).getByRole('heading', { name, exact: true }).waitFor()

it('two people manage a group, each in their own window, until one hands it over and leaves', async () => {
  const [fleet, shipper] = await Promise.all([
    openPhone({ at: `${pages}/Contact/index`, user: 'fleet' }),
    openPhone({ at: `${pages}/Conversation/index`, user: 'shipper' }),
  ])
  await tap(fleet, '添加')
  await fleet.getByRole('button', { name: '创建群聊' }).tap()
  await tap(fleet, /李经理/)
  await tap(fleet, /周理货/)
  // The button counts the two people chosen, while the heading then says 3 because the creator
  // belongs to the group too.
  await tap(fleet, '创建(2)')
  await heading(fleet, '王调度、李经理、周理货(3)')

  async function openMembers() {
    await tap(shipper, /王调度、李经理、周理货/)
    await tap(shipper, '设置')
    await tap(shipper, /群成员/)
  }
  async function appoint() {
    await tap(fleet, '设置')
    await tap(fleet, '群管理')
    await tap(fleet, /管理管理员/)
    await tap(fleet, '添加成员')
    await tap(fleet, /李经理/)
    await tap(fleet, '确定')
  }
  // Both run side by side, so the appointment may arrive before or after the member list opens.
  // Either way 移除 has to turn up there without a reload.
  await Promise.all([openMembers(), appoint()])

  await tap(shipper, '移除')
  await confirm(shipper, '移除')
  await screen(shipper).getByText('周理货').waitFor({ state: 'detached' })

  await fleet.goBack()
  await tap(fleet, '转让群主')
  await tap(fleet, /李经理/)
  await confirm(fleet)
  await tap(fleet, '退出群聊')
  await confirm(fleet)
  await heading(fleet, '消息')
  // Only the first part of the group's name is searched for, so the match does not depend on the
  // removed member still being in it.
  expect(await screen(fleet).getByText('王调度、李经理').count()).toBe(0)

  await shipper.goBack()
  // The new owner's window was not reloaded, so this button shows that the handover reached it by
  // itself.
  await screen(shipper).getByRole('button', { name: '解散群组' }).waitFor()
})

it('a group that ends leaves alone what its member is doing over the conversation', async () => {
  const [terminal, tally] = await Promise.all([
    openPhone({ at: `${pages}/Group/group-set/index?id=t2`, user: 'terminal' }),
    openPhone({ at: `${pages}/Chat/index?id=team-t2`, user: 'tally' }),
  ])
  // The conversation has to be open before the page changes, so that it lies beneath the question
  // form when the group ends.
  await heading(tally, '北港夜班调度(4)')
  await tally.goto('#/pages/user/helpcenter/asks/add')
  const question = screen(tally).locator('textarea')
  await question.fill('夜间哪个闸口开放？')
  await tap(terminal, '解散群组')
  await confirm(terminal)
  await heading(terminal, '消息')
  // There is no event to wait for when nothing should happen, so a second is allowed for any
  // unwanted jump or dialog.
  await tally.waitForTimeout(1000)
  expect(await question.inputValue()).toBe('夜间哪个闸口开放？')

  await tally.goBack()
  await tally.getByText('该群聊已解散').waitFor()
  await confirm(tally)
  await heading(tally, '消息')
})
