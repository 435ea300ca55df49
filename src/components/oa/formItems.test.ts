/*
 * Checks how approval form items become form rows, starting values, request parameters and
 * readable text. The cases centre on what counts as empty, because each type marks that
 * differently: an empty text, an empty list or no value at all.
 */
import type { FormItem, FormItemType } from '@/orlet/api/oa'
import { expect, it } from 'vitest'
import { failedCheck } from '@/orlet/config/formRules'
import { fieldOf, firstValue, paramMapOf, textOf } from './formItems'

/**
 * Required unless overridden; more is spread last, so it can replace the id and name.
 */
const item = (type: FormItemType, value?: unknown, more = {}): FormItem => ({ id: 'a', name: '项目', type, required: true, props: { value }, ...more })
/**
 * A group's value is a list of lines, each a list of items; this one has a single line.
 */
const group = item('Layout', [[item('Input', '变压器', { id: 'x', name: '部件' }), item('Number', '2', { id: 'y', name: '件数' })]])

// Types that only tell something pass even when empty. For the rest, a blank or an empty list
// fails, while the text '0' counts as filled.
it.each<[FormItemType, unknown, boolean]>([
  ['Sequence', undefined, true],
  ['Description', '', true],
  ['Layout', undefined, true],
  ['Input', ' ', false],
  ['Money', '0', true],
  ['MultiSelect', [], false],
  ['MultiSelect', [{ key: '1', value: '岸吊' }], true],
  ['SelectUser', [], false],
  ['Sign', '', false],
])('a required "%s" holding %j passes: %s', (type, value, passes) => {
  expect(failedCheck(fieldOf(item(type)).rule, value)).toBe(passes ? undefined : '请输入项目')
})

// For list types anything but a list becomes undefined, yet an empty list stays; a Number keeps
// its 0.
it.each<[FormItemType, unknown, unknown]>([
  ['SelectUser', '', undefined],
  ['MultiSelect', '', undefined],
  ['MultiSelect', [], []],
  ['SelectDept', [{ id: '1', name: '设备部' }], [{ id: '1', name: '设备部' }]],
  ['Number', 0, 0],
])('begins a "%s" that came with %j as %j', (type, value, first) => {
  expect(firstValue(item(type, value))).toEqual(first)
})

it('sends each line of a group as a record, everything else as it stands, and names what was left empty', () => {
  const people = [{ id: '1', realname: '李经理' }]
  // The Number has no value and must appear as null, not drop out.
  expect(paramMapOf([{ ...item('SelectUser', people), id: 'p' }, { ...item('Number'), id: 'n' }, group])).toEqual({ p: people, n: null, a: [{ x: '变压器', y: '2' }] })
})

it.each([
  [item('SelectUser', [{ id: '1', realname: '李经理' }, { id: '2', realname: '高工' }]), '李经理、高工'],
  [item('SelectDept', [{ id: '1', name: '设备部' }]), '设备部'],
  [item('MultiSelect', [{ key: '1', value: '岸吊' }, { key: '2', value: '绑扎队' }]), '岸吊、绑扎队'],
  [group, '部件：变压器，件数：2'],
  [item('Input'), ''],
])('tells a value in words', (one, words) => {
  expect(textOf(one)).toBe(words)
})
