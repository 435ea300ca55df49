/*
 * Mounts the number box with a handler that writes each emitted amount back as its model, then
 * types, blurs and presses the stepper buttons as a user would. The tests look at the amount in
 * the model and the text in the field separately, because the two may differ until the field loses
 * focus.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import SuNumberBox from './su-number-box.vue'

function box(props: object) {
  // The handler does the work of `v-model`: without it the prop would keep its first amount and
  // `value()` would not follow the typing.
  const view = mount(SuNumberBox, { props: { 'modelValue': 1, 'onUpdate:modelValue': (modelValue: number) => view.setProps({ modelValue }), ...props } })
  const input = view.find('input')
  return {
    input,
    value: () => view.props('modelValue'),
    type: (text: string) => input.setValue(text),
    press: async (sign: 'plus' | 'minus') => {
      await nextTick()
      await view.find(`.van-stepper__${sign}`).trigger('click')
      await nextTick()
    },
  }
}

it('holds what is typed to its own bounds, at any moment', async () => {
  const { input, type, value } = box({ min: 1, max: 99999 })
  for (const [text, amount] of [['5000', 5000], ['', 1], ['0', 1], ['250000', 99999]] as const) {
    await type(text)
    expect(value(), text).toBe(amount)
  }
  await input.trigger('blur')
  expect(input.element.value).toBe('99999')
})

it('leaves the field empty until the next digit', async () => {
  const { input, type, value } = box({ min: 1, modelValue: 7 })
  await type('')
  expect([input.element.value, value()]).toEqual(['', 1])
  await input.trigger('blur')
  expect(input.element.value).toBe('1')
})

it('rounds a fraction of a whole amount, whose point does not get lost', async () => {
  const { input, type, value } = box({ min: 1 })
  // The field starts at 1, so the keys make 12, then "12." and then 12.6, which rounds to 13. Were
  // the point lost on the way, the field would hold 126.
  for (const key of '2.6')
    await type(input.element.value + key)
  expect(value()).toBe(13)
  await input.trigger('blur')
  await nextTick()
  await nextTick()
  expect(input.element.value).toBe('13')
})

it('counts in steps with decimals, and no further than its bounds', async () => {
  const { input, press, value } = box({ min: 0, max: 2, step: 0.5 })
  await press('plus')
  expect([value(), input.element.value]).toEqual([1.5, '1.5'])
  await press('plus')
  await press('plus')
  expect(value()).toBe(2)
})
