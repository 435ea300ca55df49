/*
 * Mounts the tag with a code list and a value, then checks the text and the number of green
 * blocks. The number 2 finds '2', and [2, 1] comes out in the order of the list.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import HcDictTag from './hc-dict-tag.vue'

const sites = [{ label: '澜汐', value: '1' }, { label: '北湾港', value: '2', elTagType: 'success', elTagClass: 'is-green' }]

it.each([
  [sites, '1', '澜汐', 0],
  [sites, 2, '北湾港', 1],
  [sites, [2, 1], '澜汐北湾港', 1],
  [['散货', '集装箱'], '散货', '散货', 0],
  [sites, undefined, '', 0],
])('names the codes that its list knows (%#)', (options, value, text, blocks) => {
  const tag = mount(HcDictTag, { props: { options, value } })
  expect(tag.text()).toBe(text)
  expect(tag.findAll('div.is-green')).toHaveLength(blocks)
})
