/*
 * Checks the lines that a mounted timeline draws between its steps, and the steps that
 * `logEntries` makes of a job log. `draw` makes one step per time and hands each of them the whole
 * list of times, with the same status throughout, so that only the times can make a difference.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h } from 'vue'
import ProcessStep from './ProcessStep.vue'
import ProcessSteps from './ProcessSteps.vue'
import { logEntries } from './steps'

function draw(times: string[], index = (at: number): number | undefined => at) {
  const processData = times.map(operateTime => ({ operateTime }))
  return mount(ProcessSteps, { slots: { default: () => times.map((time, at) =>
    h(ProcessStep, { title: `第${at + 1}步`, description: time, status: 'finish', index: index(at), processData })) } })
}

it('joins the steps by lines that tell what lies behind, whatever the status says', () => {
  const lines = (...args: Parameters<typeof draw>) => draw(...args).findAll('.process-step__line').map(line => line.classes().at(-1))
  // Three steps have two lines. The first is done because the step before it has a time, though
  // the step after it is pending.
  expect(lines(['08:00', '待执行', '待执行'])).toEqual(['is-done', 'is-ahead'])
  expect(lines(['08:00'])).toEqual([])
  expect(lines(['08:00', '09:00'], () => undefined)).toEqual([])
})

it('makes steps of what the code list names, in the order of the log', () => {
  const statuses = [{ value: '00', label: '待确认' }, { value: '01', label: '预约成功' }]
  // "77" is missing from the code list and drops out; the others keep the order of the log, not
  // that of the list.
  const log = [{ status: '01', createTime: '09:00' }, { status: '77', createTime: '08:30' }, { status: '00', createTime: '08:00' }]
  expect(logEntries(log, statuses).map(({ label, operateTime }) => `${operateTime} ${label}`)).toEqual(['09:00 预约成功', '08:00 待确认'])
  expect(logEntries(null, statuses)).toEqual([])
})
