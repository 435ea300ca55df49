/*
 * Mounts a list without rows and compares its text: emptyText when given, otherwise just what the
 * default slot renders.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h } from 'vue'
import SRecord from './s-record.vue'

it('has words for an empty list, or leaves it to the screen that shows more than the rows', () => {
  const shown = (emptyText?: string) => mount(() => h(SRecord, { record: { value: [], load: async () => {} }, emptyText }, { default: () => '共0条' })).text()
  expect([shown(), shown('暂无地址')]).toEqual(['共0条', '暂无地址'])
})
