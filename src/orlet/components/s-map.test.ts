import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import SMap from './s-map.vue'

it('tells of the moves of its user, not of those that it was asked for', async () => {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(360)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(400)
  const map = mount(SMap, { props: { label: '地图', center: { latitude: 38.9887, longitude: 117.7861 } }, attachTo: document.body })
  // So near that it glides there, and ends a part of a pixel beside it.
  await map.setProps({ center: { latitude: 38.9846, longitude: 117.7932 } })
  await new Promise(resolve => setTimeout(resolve, 600))
  await map.find('.s-map__frame').trigger('dblclick', { clientX: 20, clientY: 20 })
  await new Promise(resolve => setTimeout(resolve, 600))
  expect(map.emitted('moved')).toBeUndefined()
  map.unmount()
})
