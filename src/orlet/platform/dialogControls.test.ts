import { expect, it, vi } from 'vitest'
import { hideLoading, showLoading, toast } from './dialogs'

const shown = () => document.querySelector('.van-toast')?.textContent
const isMasked = () => document.body.classList.contains('van-toast--unclickable')

it('leaves the mask to the work under way, and the note to its reader', async () => {
  await showLoading('提交中')
  const first = toast('网络不稳定', { duration: 5000 })
  await vi.waitFor(() => expect(shown()).toBe('网络不稳定'), 15_000)
  expect(isMasked()).toBe(true)

  const second = toast('已保存', { duration: 300 })
  await first
  await hideLoading()
  await vi.waitFor(() => expect([shown(), isMasked()]).toEqual(['已保存', false]), 15_000)

  await showLoading('加载中')
  await second
  await vi.waitFor(() => expect([shown(), isMasked()]).toEqual(['加载中', true]), 15_000)
  await hideLoading()
  await vi.waitFor(() => expect(isMasked()).toBe(false), 15_000)
})
