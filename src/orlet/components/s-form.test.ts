/*
 * Mounts a form with an ID number and a password and checks that validating and submitting trim
 * the first in the caller's own object but leave the second alone.
 */
import type { Component } from 'vue'
import type { FormHandle } from './form'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { reactive } from 'vue'
import { formRules } from '../config/formRules'
import SForm from './s-form.vue'

it('takes what was pasted without the blanks around it, but a password as it is', async () => {
  const values = reactive({ idCard: ' 11010519491231002X ', password: ' Harbour#2026' })
  const form = mount(SForm as Component, { props: { modelValue: values, fields: [
    { key: 'idCard', label: '身份证号', rule: formRules.idCardNoRule },
    { key: 'password', label: '密码', kind: 'password' },
  ] } })
  // The ID rule wants 18 characters and the pasted value has 20, so trimming must precede the
  // checks.
  expect(await (form.vm as unknown as FormHandle).validate()).toBeUndefined()
  expect(values).toEqual({ idCard: '11010519491231002X', password: ' Harbour#2026' })

  values.idCard += ' '
  await form.trigger('submit')
  expect(values.idCard).toBe('11010519491231002X')
})
