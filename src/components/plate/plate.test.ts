/*
 * Covers the plate rules and the two components that enter a plate and its colour. The first
 * tables give `isPlate` and `findPlate` texts at the edges of their patterns. The input is then
 * driven through `plateInput`, which taps cells and keys and reads the emitted texts, and the
 * popup through its own `open`, `close` and `confirm`. Teleports are stubbed so that the contents
 * stay within the mounted wrapper.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import BottomPopup from './BottomPopup.vue'
import CarNumberInput from './car-number-input.vue'
import { findPlate, isPlate } from './plate'

// The colour picks the pattern. 津AD12345 passes as 2 and as 3, while 津C12345 fails as 3 for want
// of an eighth character. 津AL12345 fails because the letter after the first may only run from A to
// K. Colour 5 takes plates without province or prefix.
it.each([
  ['津C12345', '2', true],
  [' 津C12345 ', '1', true],
  ['津C1234挂', '2', true],
  ['使A1234领', '1', true],
  ['澜汐A12345', '2', true],
  ['津C1234', '2', false],
  ['津C1234I', '2', false],
  ['津1C2345', '2', false],
  ['津C12 45', '2', false],
  ['津AD12345', '2', true],
  ['津AD12345', '3', true],
  ['津A12345F', '4', true],
  ['津A12345G', '4', false],
  ['津AL12345', '3', false],
  ['津C12345', '3', false],
  ['澜汐AD12345', '3', false],
  ['A1234', '5', true],
  ['A123456', '5', true],
  ['A123', '5', false],
  ['津A12345', '5', false],
  ['', undefined, false],
])('judges the plate "%s" of colour %s', (plate, color, passes) => {
  expect(isPlate(plate, color)).toBe(passes)
})

// Small letters are raised and the dot after the first letter dropped before the search. 号 is no
// province, so the booking number yields nothing.
it.each([
  ['车辆：津c·12345，13800000001', '津C12345'],
  ['津 AD12345', '津AD12345'],
  ['津C1234挂', '津C1234挂'],
  ['预约号 JZX2026', undefined],
])('finds the plate in "%s"', (text, plate) => {
  expect(findPlate(text)).toBe(plate)
})

function plateInput(props: { defaultStr?: string, showGreen?: boolean } = {}) {
  const input = mount(CarNumberInput, { props, global: { stubs: { teleport: true } } })
  const buttons = () => input.findAll('button')
  return {
    input,
    cell: (at: number) => input.findAll('.plate-cells > button')[at]!.trigger('click'),
    // Finds a key by its label, or else its text. The current cell is passed over, since it is a
    // button too and may show the same character.
    async type(...keys: string[]) {
      for (const key of keys)
        await buttons().find(button => (button.attributes('aria-label') ?? button.text()) === key && !button.classes('is-current'))!.trigger('click')
    },
    results: () => (input.emitted('numberInputResult') ?? []).map(([text]) => text),
    // Gives -1 when no cell is current, which is how the tests see that typing has ended.
    current: () => input.findAll('.plate-cells > button').findIndex(button => button.classes('is-current')),
  }
}

it.each([
  [false, '津C1234挂'],
  [false, '使A1234领'],
  [false, '京O8A9ZK'],
  [false, '津C1234学'],
  [true, '津AD12345'],
  [true, '津A12345F'],
])('types a plate, new energy %s: %s', async (showGreen, plate) => {
  const { cell, type, results, current } = plateInput({ showGreen })
  await cell(0)
  await type(...plate)
  // Results have eight cells, so a plate of seven characters ends in a blank.
  expect(results().at(-1)).toBe(plate.padEnd(8))
  expect(current()).toBe(-1)
})

it('types the port\'s prefix as one character', async () => {
  const { cell, type, results } = plateInput()
  await cell(0)
  await type('澜汐', ...'A12345')
  // The prefix fills one cell but counts two letters, so this text of eight cells is nine long.
  expect(results().at(-1)).toBe('澜汐A12345 ')
})

// Positions count from 0. A locked key emits nothing and leaves the current cell where it is.
it.each([
  [1, '1', '挂'],
  [2, 'O', '警'],
  [5, 'I', '学'],
  [6, 'I', 'O'],
])('locks at position %i what cannot stand there', async (position, ...keys) => {
  const { cell, type, results, current } = plateInput({ defaultStr: '津C12345' })
  await cell(position)
  await type(...keys)
  expect(results()).toEqual([])
  expect(current()).toBe(position)
})

it('deletes where it stands, then backwards, and closes at the beginning', async () => {
  const { cell, type, results, current } = plateInput({ defaultStr: '津C1' })
  await cell(2)
  await type('删除', '删除', '删除')
  // Starting at the third cell, each deletion blanks one cell and steps back: first 1, then C,
  // then 津.
  expect(results()).toEqual(['津C      ', '津       ', '        '])
  expect(current()).toBe(0)
  await type('删除')
  expect(results().at(-1)).toBe('        ')
  expect(current()).toBe(-1)
})

it('follows its caller: a shorter plate empties the eighth cell, an empty text nothing', async () => {
  const { input, cell, type, results } = plateInput({ defaultStr: '津AD12345', showGreen: true })
  await input.setProps({ defaultStr: '津C54321' })
  await input.setProps({ defaultStr: '' })
  await cell(0)
  await type('京')
  // The last cell is blank, so the longer plate's final 5 is gone; C54321 is still there, so the
  // empty text cleared nothing.
  expect(results()).toEqual(['京C54321 '])
})

it('counts an option only once it is confirmed', async () => {
  const options = [{ label: '两个', value: '2' }, { label: '一个', value: '1' }]
  const popup = mount(BottomPopup, { props: { list: options, modelValue: '1' }, global: { stubs: { teleport: true } } })
  const chosen = () => popup.findAll('[aria-checked=true]').map(option => option.text())
  popup.vm.open()
  await flushPromises()
  expect(chosen()).toEqual(['一个'])
  await popup.findAll('[role=radio]')[0]!.trigger('click')
  popup.vm.close()
  popup.vm.open()
  await flushPromises()
  // Closing keeps the tapped option marked for the next opening, yet nothing has been emitted as
  // confirmed.
  expect(chosen()).toEqual(['两个'])
  expect(popup.emitted()).not.toHaveProperty('confirm')
  popup.vm.confirm()
  expect(popup.emitted()).toMatchObject({ 'update:modelValue': [['2']], 'confirm': [['2', '']] })
})

it('names the plate colour that was tapped, and none that was not', async () => {
  const popup = mount(BottomPopup, { props: { type: 'plate', modelValue: '2' }, global: { stubs: { teleport: true } } })
  popup.vm.open()
  popup.vm.confirm()
  popup.vm.open()
  await flushPromises()
  await popup.findAll('[role=radio]')[3]!.trigger('click')
  popup.vm.confirm()
  // Confirming without a tap passes an empty name beside the preset '2'; tapping the fourth colour
  // passes its name along with '4'.
  expect(popup.emitted('confirm')).toEqual([['2', ''], ['4', '黄绿']])
})
