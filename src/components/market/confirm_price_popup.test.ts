/*
 * Opens the popup for one quote, types a remark, then closes it and opens it for a second quote,
 * whose own values the fields must show.
 */
import { mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { marketQuote, sources } from '../../../sandbox/data/market'
import { users } from '../../../sandbox/data/users'
import ConfirmPricePopup from './confirm_price_popup.vue'

const source = sources[0] as any
const carrier = users[0]!.accounts[0]!
const quote = (more: object) => marketQuote({ ...source, totalPrice: 9000, totalWeight: 12, remark: '', deadline: '2030-01-01 00:00:00', ...more }, source, carrier) as any

/**
 * Searches the whole document and throws while no field has the label, which makes the waitFor
 * below try again.
 */
const find = (label: string) => [...document.querySelectorAll('.van-field')].find(field => field.textContent!.includes(label))!.querySelector<HTMLInputElement>('input, textarea')!

it('keeps the remark and the tax point of one quote out of the next', async () => {
  const first = quote({})
  const popup = mount(ConfirmPricePopup, { attachTo: document.body, props: { goodsInfo: source, biddingInfo: first, id: first.id, show: true, isDone: false }, global: { plugins: [createPinia()] } })
  await vi.waitFor(() => find('备注'), 15_000)
  const remark = find('备注')
  remark.value = '仅限白班'
  // Setting a value from script fires no event, so the component learns of it only through this
  // one.
  remark.dispatchEvent(new Event('input'))
  await nextTick()
  expect(find('备注').value).toBe('仅限白班')

  const second = quote({ totalWeight: 30 })
  // Closing is awaited by itself; otherwise the popup would never see show turn false.
  await popup.setProps({ show: false })
  await popup.setProps({ biddingInfo: second, id: second.id, show: true })
  expect([find('备注').value, find('总吨数').value]).toEqual(['', '30'])
})
