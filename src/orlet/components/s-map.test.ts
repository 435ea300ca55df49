/*
 * Drives a map by props and by mouse and counts its "moved" events: moves asked for through center
 * add none, a finished drag adds one.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import SMap from './s-map.vue'

it('tells of the moves of its user, not of those that it was asked for', async () => {
  // Time stands still: what glides does so until the map is moved again.
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(360)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(400)
  const [port, station] = [{ latitude: 38.9887, longitude: 117.7861 }, { latitude: 38.9846, longitude: 117.7932 }]
  const map = mount(SMap, { props: { label: '地图', center: port, pinned: true }, attachTo: document.body })
  const frame = map.find('.s-map__frame')
  async function drag(to: number, rest: number) {
    await frame.trigger('mousedown', { which: 1, clientX: 100 })
    for (const clientX of [150, to]) {
      await frame.trigger('mousemove', { clientX })
      vi.setSystemTime(Date.now() + 10)
    }
    // A rest before the release separates a drag that has stopped from one let go in motion.
    vi.setSystemTime(Date.now() + rest)
    await frame.trigger('mouseup')
    await new Promise(requestAnimationFrame)
  }

  await map.setProps({ center: station })
  await frame.trigger('dblclick', { clientX: 20, clientY: 20 })
  await drag(104, 100)
  // The glide to the station was caught at its start, so the position is still the port's, to
  // within 0.0005 degrees.
  expect(map.emitted('moved')).toEqual([[{ latitude: expect.closeTo(port.latitude, 3), longitude: expect.closeTo(port.longitude, 3) }]])

  await drag(200, 0)
  await map.setProps({ center: port })
  expect(map.emitted('moved')).toHaveLength(1)
  map.unmount()
})
