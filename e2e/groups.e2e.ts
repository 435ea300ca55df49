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
  expect(await screen(fleet).getByText('王调度、李经理').count()).toBe(0)

  await shipper.goBack()
  await screen(shipper).getByRole('button', { name: '解散群组' }).waitFor()
})
