/*
 * The name is edited between snapshot and answer, so one form shows a kept, a replaced and an
 * unanswered field.
 */
import { expect, it } from 'vitest'
import { fillUntouched } from './untouched'

it('takes a late answer except where the user has typed meanwhile', () => {
  const form = { name: '', idNo: '旧', city: '津' }
  const fill = fillUntouched(form)
  form.name = '本人输入'
  fill({ name: '识别结果', idNo: '新', city: undefined })
  expect(form).toEqual({ name: '本人输入', idNo: '新', city: '津' })
})
