/*
 * Mounts a form row and checks how it cleans pasted numbers and counts letters. Separators, wide
 * digits and a country code are resolved; what stays unclear leaves the old value.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import SFormRow from './s-form-row.vue'

it.each([
  ['decimal', '50,000', '50000'],
  ['decimal', '1,234,567.5', '1234567.5'],
  ['decimal', '24,5', '24.5'],
  ['decimal', '0,125', '0.125'],
  ['decimal', '２４。５', '24.5'],
  ['decimal', '1e2', '7'],
  ['decimal', '1234567890.5', '7'],
  ['digits', '1,200', '1200'],
  ['digits', '１２', '12'],
  ['digits', '12.5', '7'],
  ['digits', '1e2', '7'],
  ['mobile', '138 0000 12', '138000012'],
  ['mobile', '\u202D+86 138 0000 1234\u202C', '13800001234'],
] as const)('takes what was pasted as it was meant, or not at all: %s %s', async (kind, pasted, value) => {
  const row = mount(SFormRow, { props: { field: { key: 'amount', label: '数量', kind, maxlength: 11 }, values: {}, modelValue: '7' } })
  const input = row.find('input')
  await input.setValue(pasted)
  // Without an event the initial '7' stands. The input must show the same value, so a refused text
  // may not linger on screen.
  expect([row.emitted('update:modelValue')?.at(-1)?.[0] ?? '7', input.element.value]).toEqual([value, value])
})

it('counts an emoji as the one letter that it is', () => {
  // The emoji takes two units in a JavaScript string, so `length` would give 5 here.
  const row = mount(SFormRow, { props: { field: { key: 'remark', label: '备注', kind: 'textarea', maxlength: 4, counts: true }, values: {}, modelValue: '货已到😀' } })
  expect(row.find('.van-field__word-limit').text()).toBe('4/4')
})
