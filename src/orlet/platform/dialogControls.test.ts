/*
 * Runs the real toast and dialog controls against the document and reads the result from the DOM.
 * The first test follows the mask and the text while notes and the busy indicator overlap, the
 * second the order of a question, a note and a note that waits.
 */
import { expect, it, vi } from 'vitest'
import { hideLoading, modal, showLoading, toast } from './dialogs'
import { pressBack } from './pageStack'

const shown = () => document.querySelector('.van-toast')?.textContent
const isMasked = () => document.body.classList.contains('van-toast--unclickable')

it('leaves the mask to the work under way, and the note to its reader', async () => {
  await showLoading('提交中')
  const first = toast('网络不稳定', { duration: 5000 })
  await vi.waitFor(() => expect(shown()).toBe('网络不稳定'), 15_000)
  expect(isMasked()).toBe(true)

  const second = toast('已保存', { duration: 300 })
  // Resolves long before its 5000 ms are over, because the second note has taken its place.
  await first
  await hideLoading()
  await vi.waitFor(() => expect([shown(), isMasked()]).toEqual(['已保存', false]), 15_000)

  await showLoading('加载中')
  await second
  await vi.waitFor(() => expect([shown(), isMasked()]).toEqual(['加载中', true]), 15_000)
  await hideLoading()
  await vi.waitFor(() => expect(isMasked()).toBe(false), 15_000)
})

it('covers neither a question nor another note with what can wait', async () => {
  const failure = '网络连接失败，请稍后重试'
  const [question, note] = [modal({ content: '去核对？' }), toast('已派单', { duration: 200 })]
  await vi.waitFor(() => expect(shown()).toBe('已派单'), 15_000)
  const late = toast(failure, { waits: true, duration: 200 })
  await note
  // The first note has ended, but the question is still open and holds the waiting one back.
  expect(shown()).not.toBe(failure)
  pressBack()
  await question
  await vi.waitFor(() => expect(shown()).toBe(failure), 15_000)
  await late
})
