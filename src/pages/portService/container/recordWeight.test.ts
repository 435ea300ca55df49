/*
 * Opens the page that records box weights for two appointments, one without box numbers and one
 * with them. Counting the requests shows that only valid weights are sent, and in a single
 * request.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { navigateTo } from '@/orlet/platform/pageStack'
import { containerAppointments } from '../../../../sandbox/data/containers'
import { screen, see, startApp, tap } from '../../../../sandbox/testScreen'

const path = '/pages/portService/container/recordWeight'
beforeAll(() => startApp(path), 60_000)

/**
 * Goes by the first box alone; the sandbox must hold an appointment of either sort.
 */
function openFor(hasBoxes: boolean) {
  const { id, appointNo, vehicle, zyplace } = containerAppointments.find(({ detailVOList }) => Boolean(detailVOList![0]!.ctnNo) === hasBoxes)!
  navigateTo(path, {}, { id, appointNo, vehicle, zyplace })
}
function weigh(text: string) {
  return screen().querySelectorAll<HTMLInputElement>('[name=weight]').forEach((input) => {
    input.value = text
    // Setting the value from a script fires no event, so without this the page would not notice
    // the text.
    input.dispatchEvent(new Event('input'))
  })
}

it('records the weights of all boxes, and nothing where there are none', async () => {
  // The spy only watches; requests still go through.
  const sent = vi.spyOn(globalThis, 'fetch')
  const records = () => sent.mock.calls.filter(([address]) => String(address).includes('recordCtnWeight'))

  openFor(false)
  await see('暂无数据')
  tap('确定')
  await vi.waitFor(() => expect(document.querySelector('.van-toast')?.textContent).toContain('暂无数据'), 15_000)

  openFor(true)
  await see('KG')
  weigh('0220')
  tap('确定')
  await see('请输入大于0的整数')
  expect(records()).toHaveLength(0)

  weigh('2200')
  tap('确定')
  await see('补录成功')
  expect(records()).toHaveLength(1)
})
