/*
 * Takes a tally clerk through confirming shipments, binding entrusts and handing them over, with
 * late answers, refusals and lists that change between two steps. Each test starts from the home
 * page after a new sign-in. The sandbox's arrays are live and nothing here resets them: what one
 * test confirms, binds or removes is still so in the next, and cases that pick by index depend on
 * their order.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { navigateTo, reLaunch } from '@/orlet/platform/pageStack'
import { useUserStore } from '@/orlet/store/user'
import { issueToken } from '../../../sandbox/core'
import { bindings, clerks, confirmations, entrusts, trucks } from '../../../sandbox/data/tally'
import { users } from '../../../sandbox/data/users'
import { planFailure } from '../../../sandbox/failures'
import { answer, find, openField, screen, see, startApp, tap, tapText } from '../../../sandbox/testScreen'

const root = '/pages/portService/tallyingInspection'
const form = `${root}/shipmentConfirmation/step0`

/**
 * Polls until the text has left the screen, since a single look could come before the page is
 * drawn again.
 */
const gone = (text: string) => vi.waitFor(() => expect(screen().textContent).not.toContain(text), 5000)

beforeAll(async () => {
  await startApp(homePage, form, `${root}/shipmentConfirmation/step1`, `${root}/shipmentConfirmation/step2`, `${root}/delegateBinding/index`, `${root}/delegateBinding/entrust`)
}, 60_000)
beforeEach(async () => {
  reLaunch(homePage)
  await useUserStore().signIn(issueToken(users.find(({ username }) => username === 'tally')!))
})

it('confirms the load of the truck that was chosen last, whatever answers late', async () => {
  // Two trucks of one entrust, neither confirmed yet, so that both can be chosen without changing
  // the entrust.
  const [first, second] = trucks.filter(({ entrust, confirm }) => entrust === entrusts[0] && !confirm)
  navigateTo(form)
  await openField('consignInfo')
  await tapText(entrusts[0]!.wtno)
  // Slowed down so that the first truck's answer can still be on its way when the second truck is
  // chosen.
  planFailure({ path: '/getConfirmInfo', kind: 'slow', delay: 400 })
  await openField('vehicle')
  // The last character of `truck` is the colour of its plate; what is left is the plate itself.
  await tapText(first!.truck.slice(0, -1))
  await openField('vehicle')
  await tapText(second!.truck.slice(0, -1))
  await see('确认发货')
  // Outlasts the 400 ms delay: by now the late answer has come, and it must not have replaced the
  // load of the second truck.
  await new Promise(resolve => setTimeout(resolve, 500))
  tap('确认发货')
  await answer('确定')
  await vi.waitFor(() => expect(confirmations.SG[0]!.truck).toBe(second!.truck), 5000)
  expect(first!.confirm).toBe('')

  // The ship stays chosen for the next truck, and nothing of the last one.
  await vi.waitFor(() => expect(screen().querySelector('[data-field=vehicle]')).toBeNull(), 5000)
  navigateTo(form)
  await tapText(first!.truck.slice(0, -1))
  await see('确认发货')
  await openField('consignInfo')
  await tapText(entrusts[1]!.wtno)
  // Another entrust drops the truck that was chosen, and the button to confirm goes with its load.
  await gone('确认发货')
  expect(screen().textContent).toContain('暂无数据')
})

it('keeps only those entrusts chosen that could not be bound', async () => {
  // The first is already bound to another clerk and will be refused; the second is free.
  const [taken, free] = [entrusts[4]!, entrusts[6]!]
  navigateTo(`${root}/delegateBinding/entrust`)
  await tapText(taken.wtno)
  await tapText(free.wtno)
  tap('绑定委托')
  await see(`${taken.wtno}已由吴理货绑定`)
  // The free one is bound exactly once, although the other was refused in the same go.
  expect(bindings.filter(({ wtno }) => wtno === free.wtno)).toHaveLength(1)
  expect([...screen().querySelectorAll('.is-chosen')].map(card => card.textContent)).toEqual([expect.stringContaining(taken.wtno)])
})

it('hands over to the clerk who was chosen, though the list has changed', async () => {
  // `filter` makes a new array, so `own` still holds both records after one is cut out of
  // `bindings` below.
  const own = bindings.filter(({ username }) => username === 'tally')
  navigateTo(`${root}/delegateBinding/index`)
  await tapText(own[1]!.wtno)
  await tapText(own[0]!.wtno)
  const popup = () => document.querySelector<HTMLElement>('.su-popup[aria-label=交接班]')!
  await tapText('交接班(2)')
  await vi.waitFor(() => find('请选择交班理货人').click(), 5000)
  await vi.waitFor(() => expect(document.querySelector('.van-picker')).toBeTruthy(), 5000)
  // The popup behind has buttons too, so the tap is confined to the one that holds the picker.
  await vi.waitFor(() => tap('确定', document.querySelector('.van-picker')!.closest<HTMLElement>('.van-popup')!), 5000)
  await vi.waitFor(() => expect(popup().querySelector('input')?.value).toBe('吴理货'), 5000)
  // One of them was unbound from another phone.
  bindings.splice(bindings.indexOf(own[1]!), 1)
  tap('确认', popup())
  // The handover did not go through as asked; the popup now counts only the entrust that is still
  // bound.
  await see('已选中1条')
  tap('取消', popup())
  // Putting a clerk in at index 1 shifts those behind. A choice kept as a position would now name
  // somebody else, so the last check expects `tally02`.
  clerks.splice(1, 0, { username: 'tally09', nickname: '新理货' })
  await tapText('交接班(1)')
  // The popup stays in the document while hidden, so its `display` tells whether it is open again.
  await vi.waitFor(() => expect(popup().style.display).toBe(''), 5000)
  tap('确认', popup())
  await vi.waitFor(() => expect(own[0]).toMatchObject({ username: 'tally02', name: '吴理货' }), 5000)
})
