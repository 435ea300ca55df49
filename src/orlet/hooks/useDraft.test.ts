/*
 * Mounts `useDraft` on a form whose record comes after the mount, and checks what a later opening
 * finds again. An entry goes from the reactive values through the hook's deep watcher into
 * `drafts`, under the page's address. That watcher runs with the next tick, so a change needs
 * `nextTick` before another opening can see it.
 */
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { nextTick, reactive, shallowRef } from 'vue'
import { homePage } from '../config/pages'
import { drafts } from '../platform/drafts'
import { navigateTo, pageKey, reLaunch } from '../platform/pageStack'
import { useUserStore } from '../store/user'
import { useDraft } from './useDraft'

const stored = { id: '7', plate: '津C12345', phone: '13900001001' }

beforeEach(() => {
  sessionStorage.clear()
  drafts.claim('1001')
  reLaunch(homePage)
})

/** Opens the form of a record anew, as after a reload. */
function openForm(id: string, record: object = stored) {
  const page = navigateTo('/pages/user/customer/edit', { id })
  const values = shallowRef<Record<string, unknown>>()
  const draft = { now: undefined as unknown as ReturnType<typeof useDraft> }
  mount({ setup: () => void (draft.now = useDraft(() => values.value)), render: () => null }, { global: { provide: { [pageKey as symbol]: page } } })
  // The hook's sync watcher merges the draft within this assignment, so the caller can read
  // `restored` at once.
  values.value = reactive({ ...record })
  return { values: values.value, draft: draft.now }
}

it('brings back what was entered, over what the gateway has by now', async () => {
  const first = openForm('7')
  expect(first.draft.restored).toBe(false)
  Object.assign(first.values, { plate: '津C99999', colour: '2' })
  await nextTick()

  expect(openForm('8').values.plate).toBe('津C12345')
  // Only `plate` and `colour` differed from the beginning and were kept, so the newer phone comes
  // through.
  const second = openForm('7', { ...stored, phone: '13700000000' })
  expect(second.values).toEqual({ id: '7', plate: '津C99999', colour: '2', phone: '13700000000' })
  expect(second.draft.restored).toBe(true)

  second.draft.startOver()
  await nextTick()
  expect(second.values).toEqual({ ...stored, phone: '13700000000' })
  expect(openForm('7').draft.restored).toBe(false)
})

it('takes what the form filled in by itself for no entry', async () => {
  const { values, draft } = openForm('7', { ...stored, unit: '' })
  // The empty `unit` begins with 箱 from here on; the phone keeps its stored value, as `begin`
  // fills only what is empty.
  draft.begin({ unit: '箱', phone: '' })
  values.unit = '箱'
  await nextTick()
  expect(openForm('7', { ...stored, unit: '' }).draft.restored).toBe(false)
  values.plate = '津C99999'
  draft.startOver()
  expect(values).toEqual({ ...stored, unit: '箱' })
})

it('keeps nothing after a save, and what is unsaved only for its writer', async () => {
  const saved = openForm('7')
  saved.values.plate = '津C99999'
  // Comes before the tick: the watcher still has the new plate to look at, and must not keep it
  // again.
  saved.draft.forget()
  await nextTick()
  expect(openForm('7').draft.restored).toBe(false)

  openForm('7').values.plate = '津C99999'
  await nextTick()
  setActivePinia(createPinia())
  useUserStore().resetUserData()
  expect(openForm('7').draft.restored).toBe(true)
  // Until a slow profile tells who has signed in.
  drafts.release()
  // Without a claimed user the entry is hidden, not erased: claiming 1001 again brings it back.
  expect(openForm('7').draft.restored).toBe(false)
  drafts.claim('1001')
  expect(openForm('7').draft.restored).toBe(true)
  drafts.claim('1002')
  expect(openForm('7').draft.restored).toBe(false)
})
