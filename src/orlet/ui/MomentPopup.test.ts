/*
 * Mounts the moment picker and confirms its two steps, to check which moment it proposes and what
 * it answers after the hour wheel was turned.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import MomentPopup from './MomentPopup.vue'

// Without a usable choice, the later of now and `min` is taken on to the next full hour: 08:10
// gives way to the clock's 10:20 and becomes 11:00, while 13:30 two days later becomes 14:00. A
// choice of 10:40 stays as it is.
it.each([
  ['the next full hour', undefined, '05 10:20', '05 11:00'],
  ['the next full hour on a screen that was open for long', undefined, '05 08:10', '05 11:00'],
  ['what was chosen', '05 10:40', '05 10:20', '05 10:40'],
  ['nothing that was chosen yesterday', '04 10:40', '05 10:20', '05 11:00'],
  ['an hour after what comes first', undefined, '07 13:30', '07 14:00'],
])('proposes %s', async (_, value, min, proposed) => {
  // Timers stay real, or waitFor would not go on.
  vi.useFakeTimers({ now: new Date('2027-03-05T10:20:30'), toFake: ['Date'] })
  const moment = (text?: string) => text && `2027-03-${text}:00`
  const popup = mount(MomentPopup, { props: { show: true, title: '装货时间', value: moment(value), min: moment(min) }, global: { stubs: { teleport: true } } })
  await vi.waitFor(() => popup.get('.van-picker__confirm'))
  for (const _step of ['下一步', '确定'])
    await popup.get('.van-picker__confirm').trigger('click')
  expect(popup.emitted('choose')).toEqual([[moment(proposed)]])
  vi.useRealTimers()
})

it('answers with the hour at which a turning wheel was stopped', async () => {
  const popup = mount(MomentPopup, { props: { show: true, title: '时间', value: '2030-05-06 08:00:00' }, global: { stubs: { teleport: true } } })
  const confirm = await vi.waitFor(() => popup.get('.van-picker__confirm'))
  await confirm.trigger('click')

  // The hours come fourth, after the three columns of the date.
  const hours = popup.findAll('.van-picker-column')[3]!
  const at = (clientY: number) => ({ touches: [{ clientX: 0, clientY }] })
  await hours.trigger('touchstart', at(0))
  // Far more than eight rows downwards, so the wheel ends at its first hour, 00.
  await hours.trigger('touchmove', at(4400))
  await hours.trigger('touchend')
  await confirm.trigger('click')
  await expect.poll(() => popup.emitted('choose')).toEqual([['2030-05-06 00:00:00']])
})
