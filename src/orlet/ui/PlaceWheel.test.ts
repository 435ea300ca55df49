/*
 * Opens the country, station and region pickers, which share PlaceWheel, and compares what the
 * wheel emits. The popups are looked up in the document, so a test unmounts its picker before
 * another one opens.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import EndCountry from '../components/s-endCountry-picker/s-endCountry-picker.vue'
import StartNode from '../components/s-startNode-picker/s-startNode-picker.vue'
import PlaceWheel from './PlaceWheel.vue'
import SuRegionPicker from './su-region-picker.vue'

const countryData = ['几内亚', '日本', '巴布亚新几内亚', '几内亚比绍'].map((areaName, at) => ({ id: String(at), areaName, areaCode: '', countryCode: `C${at}` }))

/**
 * Retries until the button is there, as clicking null throws. Returns the first answer, or
 * undefined when none was emitted.
 */
async function confirm(picker: ReturnType<typeof mount>) {
  await vi.waitFor(() => document.querySelector<HTMLElement>('.van-picker__confirm')!.click(), 15_000)
  await picker.vm.$nextTick()
  return picker.findComponent(PlaceWheel).emitted('choose')?.[0]?.[0]
}
const open = (component: any, props: object) => mount(component, { props: { show: true, ...props }, attachTo: document.body })

// Three names contain "几内亚", yet the exact one wins (C0). "内亚" equals none, and the last name that
// contains it is taken (C3). "冰岛" matches nothing and leaves the wheel at the first country.
it.each([
  ['几内亚', 'C0'],
  ['内亚', 'C3'],
  ['日', 'C1'],
  ['冰岛', 'C0'],
])('a search for "%s" moves the wheel to the country', async (text, code) => {
  const picker = open(EndCountry, { countryData })
  const input = document.querySelector<HTMLInputElement>('.su-search input')!
  input.value = text
  input.dispatchEvent(new Event('input'))
  document.querySelector<HTMLElement>('.option-popup__search button')!.click()
  await picker.vm.$nextTick()
  expect(await confirm(picker)).toMatchObject({ endCountryCode: code })
  picker.unmount()
})

it('begins at what was chosen before, and answers in the names of its side', async () => {
  const node = (id: string) => ({ id, nodeName: `站${id}`, areaCoordinate: '117,39', address: `${id}号` })
  // The earlier choice is given by its name, not by its id.
  const picker = open(StartNode, { nodeData: [node('1'), node('2')], value: '站2' })
  expect(await confirm(picker)).toEqual({ startName: '站2', startNodeId: '2', startCoordinate: '117,39', startAddress: '2号' })
  picker.unmount()
})

it('offers the whole world only when asked to, and nothing from an empty list', async () => {
  // The whole world comes first, so confirming without turning the wheel takes it.
  const all = open(SuRegionPicker, { countryData, showAll: true })
  expect(await confirm(all)).toEqual({ countryName: '全球', countryCode: '全球' })
  all.unmount()
  const none = open(SuRegionPicker, { countryData: [] })
  expect(await confirm(none)).toBeUndefined()
  none.unmount()
})
