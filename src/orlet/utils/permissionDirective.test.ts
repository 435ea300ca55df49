/*
 * Mounts a paragraph with the real directive and reads its display style twice: signed out, when
 * it is hidden whatever the codes, and then signed in with "ai" as the only permission.
 */
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useUserStore } from '../store/user'
import { permissionDirective } from './permissionDirective'

it.each([
  [undefined, true],
  ['', true],
  ['ai', true],
  ['pay', false],
  [['pay', 'ai'], true],
  [[], false],
])('shows an element for %j: %s', async (codes, shown) => {
  setActivePinia(createPinia())
  const wrapper = mount({ template: '<p v-permission="codes" :title="title" />', props: ['codes', 'title'] }, {
    props: { codes, title: '' },
    global: { directives: { permission: permissionDirective } },
  })
  const display = () => (wrapper.element as HTMLElement).style.display
  expect(display()).toBe('none')
  useUserStore().$patch({ isLogin: true, permissions: ['ai'] })
  // The template doesn't read the store, so the sign-in alone redraws nothing; the new title
  // forces the update that runs the directive again.
  await wrapper.setProps({ title: 'updated' })
  expect(display()).toBe(shown ? '' : 'none')
})
